import { DebugAlert } from '#core/DebugAlert';
import { catalogText, log } from '#core/globals';
import { ConfigManager } from '#core/resources/ConfigManager';
import { ResPath } from '#core/resources/ResPath';
import { numberOf } from '#core/resources/rows';
import { TimerManager } from '#core/schedule/TimerManager';
import { TimeUtil } from '#core/text/TimeUtil';
import { Button, type DisplayNode, later, parseXml } from '#engine';
import { GameParams } from '#launch/GameParams';
import { BaseModule } from '#modules/base/BaseModule';
import { Cmd } from '#tables/Cmd';
import { ModuleCommand } from '#tables/ModuleCommand';
import { type RedPointEntry, RedPointEvent } from '#ui/controls/RedPointEvent';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { type RedNode, RedPointTree } from './RedPointTree';

/** A window registers its controls before it has laid them out. */
const REGISTER_MS = 110;
const DOT_FROM_RIGHT = 14;
const DOT_FROM_TOP = 12;

const keyOf = ({ id, idTwo }: RedPointEntry) => `${idTwo || id}`;
const isSelected = (control?: DisplayNode & { selected?: boolean }) => !!control?.selected;

/** Knows what is red, and puts the dots on the controls that lead there. Windows talk to it through `RedPointUtil`. */
export class RedPointModule extends BaseModule {
  static get instance(): RedPointModule {
    return RedPointModule.getInstance();
  }

  readonly #tree = new RedPointTree();
  readonly #controls = new Map<number, DisplayNode[]>();
  readonly #red = new Set<RedNode>();
  /** The nodes whose state has changed, and those with new controls, since they were last drawn. */
  readonly #changed = new Set<RedNode>();
  readonly #registered = new Set<RedNode>();
  #isRead = false;

  protected override initListeners(): void {
    this.addSocketListener(Cmd.SmallRedIconAdd_C, this.onSmallRedIconAdd_C);
    this.addMessageListener(ModuleCommand.LOGIN_SUCCESS, this.onLoginSuccess);
    this.addMessageListener(RedPointEvent.add, this.onSmallRedIconAdd_C);
    this.addMessageListener(RedPointEvent.remove, this.onSmallRedIconRemove);
    this.addMessageListener(RedPointEvent.registerUI, this.onRegisterUI);
    this.addMessageListener(RedPointEvent.removeRegUI, this.onRemoveRegUI);
    this.addMessageListener(RedPointEvent.has, this.hasRedId);
  }

  /** Reads the tree, once. A control that is registered before is lost. */
  initRedPointXml(): void {
    const text = this.#isRead ? undefined : ConfigManager.getConfig(ResPath.REDPOINT_XML);
    if (!text) return;
    this.#isRead = true;
    this.#tree.read(parseXml(text));
  }

  /** The key of the first red node of a control id, 0 when there is none. */
  checkUIHasRedById(controlId: number): number {
    return numberOf(this.#tree.nodesOf(controlId).find(node => this.#isLit(node))?.key);
  }

  checkUIHasRed(controlId: number): boolean {
    return this.checkUIHasRedById(controlId) > 0;
  }

  /** The same for a registered control. */
  checkHasRedByUI(control: DisplayNode): number {
    const ids = [...this.#controls].filter(([, controls]) => controls.includes(control)).map(([id]) => id);
    return ids.length ? this.checkUIHasRedById(Math.min(...ids)) : 0;
  }

  /** What a click on a red control should open in place of its usual window, 0 for nothing. */
  checkOpenIdByRed(control: DisplayNode): number {
    const node = this.#tree.byKey.get(`${this.checkHasRedByUI(control)}`);
    const targets = node?.opensChild ? [...node.children].sort((a, b) => a.order - b.order) : [];
    return targets.find(({ ui }) => this.checkUIHasRed(ui))?.openId ?? 0;
  }

  /** After a login the server names what is red, and nothing that no longer is. */
  private onLoginSuccess(): void {
    for (const { key } of this.#red) this.#switch(key, false);
    this.dispatch(ModuleCommand.RED_POINT_CHANGE);
  }

  /** Of two entries for one key the earlier counts. */
  private onSmallRedIconAdd_C({ list }: { readonly list: readonly RedPointEntry[] }): void {
    this.initRedPointXml();
    const entries = [...list].reverse();
    for (const entry of entries) this.#switch(keyOf(entry), entry.status > 0);
    log(
      '红点',
      `${entries.map(entry => `${entry.status > 0 ? '+' : '-'}${keyOf(entry)},0 `).join('')} ${TimeUtil.getHMMM()}`,
    );
    this.dispatch(ModuleCommand.RED_POINT_CHANGE);
  }

  private onSmallRedIconRemove(entry: RedPointEntry): void {
    this.#switch(keyOf(entry), false);
  }

  private hasRedId(key: number | string, answer: { has: boolean }): void {
    const node = this.#tree.byKey.get(`${key}`);
    answer.has = !!node && this.#isLit(node);
  }

  private onRegisterUI(controlId: number, control: DisplayNode, replace = false): void {
    const nodes = this.#tree.nodesOf(controlId);
    if (!nodes.length) return;
    const others = replace ? [] : this.#controlsOf(controlId);
    this.#controls.set(controlId, others.includes(control) ? others : [...others, control]);

    if (nodes.some(({ isHead }) => isHead)) control.on('select', this, this.onHeadSelectChanged, [controlId]);
    if (nodes.some(({ parent }) => parent?.followsSelection)) {
      if (control instanceof Button) control.on('change', this, this.onBtnSelectChanged, [controlId, control]);
      else control.on('select', this, this.onUISelected, [controlId]);
    }
    for (const node of nodes) this.#registered.add(node);
    TimerManager.instance.setTimeout(this.onNewUIUpdateView, this, REGISTER_MS);
  }

  private onRemoveRegUI(controlId: number, control: DisplayNode): void {
    this.#controls.set(
      controlId,
      this.#controlsOf(controlId).filter(other => other !== control),
    );
  }

  private onHeadSelectChanged(controlId: number): void {
    this.#draw(new Set(this.#tree.byHead.get(controlId)));
  }

  private onBtnSelectChanged(controlId: number, button: Button): void {
    if (button.selected) this.onUISelected(controlId);
  }

  /** The parent's controls follow the child that has just been selected. */
  private onUISelected(controlId: number): void {
    const nodes = this.#tree.nodesOf(controlId);
    const isRed = nodes.some(node => this.#isLit(node));
    for (const { parent } of nodes) if (parent) this.#show(parent, isRed);
  }

  private onNewUIUpdateView(): void {
    this.#draw(this.#registered);
  }

  private onUpdateRedView(): void {
    this.#draw(this.#changed);
  }

  #controlsOf(controlId: number): DisplayNode[] {
    return this.#controls.get(controlId) ?? [];
  }

  #switch(key: string, isRed: boolean): void {
    const node = this.#tree.byKey.get(key);
    if (!node) {
      if (GameParams.debugMode) DebugAlert.alert_message(catalogText(2256) + key);
      return;
    }
    if (isRed) this.#red.add(node);
    else this.#red.delete(node);
    this.#changed.add(node);
    later.add(this, this.onUpdateRedView);
  }

  #hasRedBelow(node: RedNode): boolean {
    return node.children.some(child => this.#red.has(child) || this.#hasRedBelow(child));
  }

  #isLit(node: RedNode): boolean {
    return this.#red.has(node) || (!node.isScoped && this.#hasRedBelow(node));
  }

  #isSelectedChildRed({ followsSelection, children }: RedNode): boolean {
    return (
      followsSelection && children.some(child => this.#red.has(child) && isSelected(this.#controlsOf(child.ui)[0]))
    );
  }

  /** Draws some nodes and all above them, and empties the set. A control that several share is red when any is. */
  #draw(nodes: Set<RedNode>): void {
    for (const node of nodes) {
      // Those above have the last word, since they may share a control with those below.
      if (node.parent) {
        nodes.delete(node.parent);
        nodes.add(node.parent);
      }
      this.#show(
        node,
        this.#tree.nodesOf(node.ui).some(one => this.#isLit(one) || this.#isSelectedChildRed(one)),
      );
    }
    nodes.clear();
  }

  #show({ ui, isHead, hidesControl, place }: RedNode, isRed: boolean): void {
    if (isHead) return;
    for (const control of this.#controlsOf(ui)) {
      const [x = control.width - DOT_FROM_RIGHT, y = DOT_FROM_TOP] = place ?? [];
      if (hidesControl) control.visible = isRed;
      else if (isRed) RedPointUtil.addRedToUI(control, x, y);
      else RedPointUtil.removeRedFromUI(control);
    }
  }
}
