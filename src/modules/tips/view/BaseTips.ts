import { Connection } from '#core/net/Connection';
import { GameData } from '#data/GameData';
import { EquipVO } from '#data/items/EquipVO';
import { ItemConfig } from '#data/items/ItemConfig';
import { ItemGridVO } from '#data/items/ItemGridVO';
import type { ItemVO } from '#data/items/ItemVO';
import { type DisplayNode, stage, TIP_CLICKED, TooltipManager } from '#engine';
import { GameParams } from '#launch/GameParams';
import { Cmd } from '#tables/Cmd';
import { ChatType } from '#tables/Enumerations';
import { BodyAnimator } from '#ui/bodies/BodyAnimator';
import { RoleDisplay } from '#ui/bodies/RoleDisplay';
import { LayerManager } from '#ui/layers/LayerManager';
import { actionOf } from './itemActions';
import { BaseTipsUI } from './ui/BaseTipsUI';
import { TipsFootUI } from './ui/TipsFootUI';

const HEAD_GAP = 8;
const SCREEN_MARGIN = 5;
const BOTTOM = 20;
/** How many of the item developers get by what they do to its number. */
const ORDERS = { click: 1, doubleClick: 999, rightClick: 99_999_999 };

/** Tells about an item: its picture and name, then what a subclass says of it, then what can be done with it. */
export class BaseTips extends BaseTipsUI {
  /** Whether a tooltip was opened by a click on a control. Only then it offers actions. */
  static checkStatus2(node: DisplayNode | null): boolean {
    for (let one = node; one; one = one.parent) {
      if (one instanceof TooltipManager) return one.tipState === TIP_CLICKED;
    }
    return false;
  }

  /** What is shown. */
  vo: ItemVO | undefined;

  readonly #cell = Object.assign(new ItemGridVO(), { showTip: false });
  #foot?: TipsFootUI;
  #body?: RoleDisplay;

  constructor() {
    super();
    this._contentBox.on('resize', this, this.refreshAfter);
    for (const [event, count] of Object.entries(ORDERS)) this.testIDTxt.on(event, this, this.#order, [count]);
  }

  /** Draws everything anew. */
  setDataSource(item: ItemVO): void {
    this.refreshHead();
    this._contentBox.removeChildren();
    this.drawContent(item);
    this.refreshFoot();
    this.refreshAfter();
  }

  refreshHead(): void {
    const { vo, txtName, testIDTxt } = this;
    if (!vo) return;
    this.refreshIcon();
    ItemConfig.colorName(txtName, vo.quality, true);
    txtName.text = vo instanceof EquipVO && vo.level > 0 ? `${vo.name}  ${vo.level}级` : vo.name;
    testIDTxt.text = GameParams.debug ? `ID:${vo.tempId}` : '';
  }

  refreshIcon(): void {
    this.setDefaultIcon();
    this.icon.dataSource = Object.assign(this.#cell, { num: 0, itemVO: this.vo });
  }

  /** Shows the item's picture. */
  setDefaultIcon(): void {
    this.#showPicture(this.icon);
  }

  /** Shows a body in place of the picture, in some clothes or in the player's own. */
  refreshRoleBody(clothId = 0): void {
    this.#body ??= this.tipBox.addChild(Object.assign(new RoleDisplay(), { x: 65, y: 110, mouseEnabled: false }));
    this.#showPicture(this.#body);
    this.#body.setEquipId(BodyAnimator.CLOTH, clothId || GameData.roleVO.clothId);
    this.#body.startPlay();
  }

  /** Leaves the picture's place to something else. */
  refreshMovieImage(): void {
    this.#showPicture(null);
  }

  refreshFoot(): void {
    this.#foot?.removeSelf();
    if (BaseTips.checkStatus2(this)) this.setMobileBtns(this.vo);
  }

  /** Offers what can be done with an item, if anything. */
  setMobileBtns(item: ItemVO | undefined): void {
    const action = item && actionOf(item);
    if (!action) return;
    const foot = (this.#foot ??= new TipsFootUI());
    foot.btn.label = action.label;
    foot.btn.clickHandler = () => {
      LayerManager.tip.closeAll();
      action.act(item);
    };
    this._contentBox.addChild(foot);
  }

  /** Makes the tooltip as high as its content. What the screen has no room for scrolls. */
  refreshAfter(): void {
    const { panel, _contentBox } = this;
    panel.y = this.contentTop;
    const room = Math.min(GameParams.designHeight, stage.height) - panel.y - SCREEN_MARGIN;
    panel.height = Math.min(_contentBox.height, room);
    this.height = Math.floor(panel.y + panel.height + BOTTOM);
  }

  protected get contentTop(): number {
    return this.boxCom.y + this.boxCom.height + HEAD_GAP;
  }

  /** Hook: put what there is to say about the item into `_contentBox`. */
  protected drawContent(_item: ItemVO): void {}

  protected override onData(): void {
    if (!this.dataSource) return;
    this.vo = this.dataSource;
    this.setDataSource(this.vo);
  }

  #showPicture(picture: DisplayNode | null): void {
    this.icon.visible = picture === this.icon;
    if (this.#body) this.#body.visible = picture === this.#body;
  }

  #order(count: number): void {
    if (!GameParams.debugMode || !this.vo) return;
    const msg = `@props ${this.vo.tempId} ${count}`;
    Connection.getInstance().sendMessage({ channelType: ChatType.WORLD, msg }, Cmd.Chat_S);
  }
}
