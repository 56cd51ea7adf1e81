import { DebugAlert } from '#core/DebugAlert';
import { DispatchManager } from '#core/schedule/DispatchManager';
import type { FuncIconConfigVO } from '#data/progress/FuncIconConfigVO';
import { FuncOpenManager } from '#data/progress/FuncOpenManager';
import { GuideID } from '#data/progress/GuideID';
import { Box, Button, type DisplayNode, reportFault, timers } from '#engine';
import { FunctionConst as F } from '#tables/FunctionConst';
import { GlobalFlags } from '#tables/GlobalFlags';
import { ModuleCommand } from '#tables/ModuleCommand';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { ICON_RED_POINTS } from '../iconRedPoints';
import { RedPointModule } from '../RedPointModule';
import { FuncIcon, iconFile } from './FuncIcon';
import { FuncIconProgress } from './FuncIconProgress';
import { FuncIconTimer } from './FuncIconTimer';
import { SecIconPanel } from './SecIconPanel';

const IN_A_ROW = 6;
const STEP = { x: 113, y: 100 };
const SWITCH_OFFSET = 50;
const SWITCH_DOT = 14;
/** The icons of other lines are on no bar. */
const SHOWN_LINE = 0;
const ICONS_Y = 125;
const STAR_BUFFS = { x: 260, y: 430, width: 420, height: 70 };

const WITH_PROGRESS = 1;
const WITH_TIMER = [F.FUNCTION_LIMIT_TASK, F.FUNCTION_TRIED, F.FUNCTION_LIMIT_TARGET];

function isRed({ id, isOpen }: FuncIconConfigVO): boolean {
  return isOpen && ICON_RED_POINTS.has(id) && RedPointModule.instance.checkUIHasRed(ICON_RED_POINTS.get(id)!);
}

/** An icon that cannot be registered must not keep the others from showing. */
function orComplain(complaint: string, register: () => void): void {
  try {
    register();
  } catch (fault) {
    DebugAlert.alert_message(complaint);
    reportFault(fault);
  }
}

function switchButton(name: string, scaleX: number): Button {
  return Object.assign(new Button(), {
    name,
    skin: 'mainUI/btn_fun_switch.png',
    stateNum: 1,
    pivotX: 40,
    pivotY: 36,
    scaleX,
  });
}

/** The icons of the open functions, at the top of the main screen. Left alone, it folds down to a few. */
export class FuncIconBar extends Box {
  readonly topIcons = this.addChild(Object.assign(new Box(), { width: 1, height: 70, mouseThrough: true }));
  /** The star buffs of the role, from the right edge of the stage. */
  readonly topBuffIcon = this.addChild(Object.assign(new Box(), STAR_BUFFS, { mouseThrough: true }));
  readonly btnCollapse = switchButton('btnCollapse', 1);
  readonly btnExpand = switchButton('btnExpand', -1);

  readonly #functions = FuncOpenManager.getInstance();
  /** By function. An icon is kept when its function closes, with all that was registered for it. */
  readonly #icons = new Map<number, FuncIcon>();
  readonly #secondary = new SecIconPanel();
  #isExpanded = true;

  constructor(private readonly saveTime: ReadonlyMap<number, number>) {
    super();
    Object.assign(this, { width: 100, height: 100, left: 26, top: 0, mouseThrough: true });
    this.btnCollapse.on('click', this, this.showView, [false]);
    this.btnExpand.on('click', this, this.showView, [true]);
    this.on('press', this, this.#foldLater).on('move', this, this.#foldLater);
    this.showView(true);
  }

  showView(expanded: boolean): void {
    this.#isExpanded = expanded;
    this.btnCollapse.visible = expanded;
    this.btnExpand.visible = !expanded;
    this.#secondary.removeSelf();
    this.addIcons();
    GlobalFlags.funIconShow = expanded;
    DispatchManager.dispatchEvent(ModuleCommand.FUN_ICON_SWITCH, expanded);
  }

  /** Shows the icons of the functions that are open now. */
  addIcons(): void {
    const { showIconAreaDic, hideIconAreaDic, secIconDic } = this.#functions.icons;
    const records = (this.#isExpanded ? showIconAreaDic : hideIconAreaDic).get(SHOWN_LINE) ?? [];
    const isEmpty = (id: number) => !!secIconDic.get(id)?.every(({ isOpen }) => !isOpen);
    const open = records.filter(({ id, isOpen }) => isOpen && !isEmpty(id)).sort((a, b) => a.number - b.number);
    for (const { id, isOpen } of records) if (!isOpen) this.#icons.get(id)?.removeSelf();
    const icons = open.map(record => this.#iconOf(record));
    this.#place(icons.filter(icon => !icon.record?.parentIcon));
    this.#foldLater();
    this.resizeView();
    this.updateRedPoint();
  }

  resizeView(): void {
    this.topIcons.y = ICONS_Y;
  }

  /** What hides red icons is red itself: an icon that holds them, and the switch of the folded bar. */
  updateRedPoint(): void {
    const { secIconDic, hideIconDic } = this.#functions.icons;
    for (const [id, held] of secIconDic) {
      const holder = this.#icons.get(id);
      if (holder && !ICON_RED_POINTS.has(id)) RedPointUtil.showRedOn(holder, held.some(isRed));
    }
    const hidesRed = [...hideIconDic.values()].some(record => record.line === SHOWN_LINE && isRed(record));
    if (hidesRed && !this.#isExpanded) RedPointUtil.addRedToUI(this.btnExpand, SWITCH_DOT, SWITCH_DOT);
    else RedPointUtil.removeRedFromUI(this.btnExpand);
  }

  getIconBySysId(id: number): FuncIcon | undefined {
    return this.#icons.get(id);
  }

  /** The picture lasts until the icons are laid out again. */
  updataSkin(functionId: number, resourceId: number): void {
    const icon = this.#icons.get(functionId);
    if (icon) icon.image.skin = iconFile(resourceId);
  }

  addSecIconPanel(holder: FuncIcon, records: readonly FuncIconConfigVO[]): void {
    const icons = records.filter(({ isOpen }) => isOpen).map(record => this.#iconOf(record));
    this.#secondary.showUnder(holder, icons, this);
  }

  #iconOf(record: FuncIconConfigVO): FuncIcon {
    const { id } = record;
    const Kind = this.#kindOf(id);
    let icon = this.#icons.get(id);
    if (!(icon instanceof Kind)) {
      icon = new Kind(id, this.saveTime);
      this.#register(icon);
    }
    icon.show(record);
    return icon;
  }

  #kindOf(id: number): new (id: number, saveTime: ReadonlyMap<number, number>) => FuncIcon {
    if (id === WITH_PROGRESS) return FuncIconProgress;
    return WITH_TIMER.includes(id) || this.#functions.getFuncIconTime(id) ? FuncIconTimer : FuncIcon;
  }

  #register(icon: FuncIcon): void {
    const id = icon.functionId;
    this.#icons.set(id, icon);
    const redId = ICON_RED_POINTS.get(id);
    if (redId) orComplain('添加红点报错，请检查图标配置', () => RedPointUtil.regUI(redId, icon));
    if (id === F.FUNCTION_RECHARGE_FIRST) orComplain('添加指引报错', () => GuideID.regiestUI(GuideID.ID63, icon));
  }

  /** Icons that stay never leave the stage, so a guide that points at one goes on. */
  #place(icons: readonly FuncIcon[]): void {
    const { topIcons, btnCollapse, btnExpand } = this;
    const count = icons.length;
    const shown: DisplayNode[] = [...icons, ...(this.#isExpanded && count > IN_A_ROW ? [btnCollapse] : []), btnExpand];
    for (const child of topIcons.children.filter(one => !shown.includes(one))) child.removeSelf();
    for (const child of shown) topIcons.addChild(child);
    // Folded, it must keep the way back.
    topIcons.visible = count > 0 || !this.#isExpanded;
    icons.forEach((icon, index) => {
      icon.move((index % IN_A_ROW) * STEP.x, Math.floor(index / IN_A_ROW) * STEP.y);
    });
    const [column, row] = [count % IN_A_ROW, Math.floor((count + 1) / IN_A_ROW)];
    for (const button of [btnCollapse, btnExpand]) {
      button.move(column * STEP.x + SWITCH_OFFSET, row * STEP.y + SWITCH_OFFSET);
    }
  }

  #foldLater(): void {
    const isLarge = this.#isExpanded && this.topIcons.numChildren > IN_A_ROW;
    if (isLarge) timers.once(this.#functions.hideWaitTime, this, this.#fold);
    else timers.clear(this, this.#fold);
  }

  #fold(): void {
    this.showView(false);
  }
}
