import { log } from '#core/globals';
import { LoadPriority } from '#core/resources/LoadPriority';
import { wqResManager } from '#core/resources/wqResManager';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { ConvertUtil } from '#core/text/ConvertUtil';
import { BagData } from '#data/bag/BagData';
import { Shortfall } from '#data/bag/Shortfall';
import { GameData } from '#data/GameData';
import { ItemConfig } from '#data/items/ItemConfig';
import { AdventureConfig } from '#data/progress/AdventureConfig';
import { TextLinkParser } from '#data/progress/TextLinkParser';
import { type Label, timers } from '#engine';
import { MaoXianAttrPanel } from '#modules/common/view/MaoXianAttrPanel';
import { ClientConst } from '#tables/ClientConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { GlobalFlags } from '#tables/GlobalFlags';
import { ModuleCommand } from '#tables/ModuleCommand';
import { UIEffectManager } from '#ui/effects/UIEffectManager';
import { followBag } from '#ui/items/followBag';
import { showItemIcon } from '#ui/items/showItemIcon';
import { type TalentRow, TianFuConfig } from '../TianFuConfig';
import type { TianFuModule } from '../TianFuModule';
import { pathRows, rowInFocus } from '../talentPath';
import { TianFuJdItem } from './TianFuJdItem';
import { TianFuTipBox } from './TianFuTipBox';
import { TianFuUI } from './ui/TianFuUI';

const FAILURE = { url: 'res/animation/success/jhsb.json', x: 300, y: 300, ms: 800 };
const REBUILD_MS = 500;
const CIRCLES = 3;

function showCount(label: Label, count: number): void {
  label.text = ConvertUtil.tranWanAndYi(count);
  label.color = count > 0 ? '#fbf9fa' : ClientConst.RED;
}

/** Both lines of talents as a path that climbs with the stages, and what they add up to. */
export class TianFuPanel extends TianFuUI {
  tipBox: TianFuTipBox | undefined;
  readonly #config = TianFuConfig.getInstance();
  readonly #rows = pathRows(this.#config);
  /** What the adventure yields for the talents. */
  readonly #materialId = Number(AdventureConfig.getInstance().mxBaseObj.propId);

  constructor(private readonly module: TianFuModule) {
    super();
    this._list.cell = TianFuJdItem;
    this._list.follow(({ index }) => index, {
      top: rows => rows.length - 1 - rowInFocus(this.#config, this.#rows, module._key),
    });
    showItemIcon(this.icon, ItemConfig.getInstance().itemVO(ClientConst.QI_BLOOD));
    if (this.#materialId) showItemIcon(this.icon2, ItemConfig.getInstance().itemVO(this.#materialId));
    this.#bindButtons();
    this.on('leave', this, this.#rest);
    followBag(this, () => this.refresh(), { currencies: false });
    if (GlobalFlags.wxiosHide) for (const offer of [this.btn_go, this.imgTianfuka]) offer.removeSelf();
    for (const { arr = [] } of this.#rows) if (arr.length > CIRCLES) log('warn', `境界${arr[0]!.hLevel}的天赋超过三个`);
    this.refresh();
  }

  /** Builds the list from the player's talents. With `goesOn` it goes to those of interest, as at each opening. */
  showInfo(goesOn = false): void {
    const { stage, qx } = GameData.roleVO;
    DispatchManager.dispatchEventN(ModuleCommand.TIAN_FU_PLAY_EFF, stage);
    this.max.visible = stage === this.#config.maxTianFuLv1;
    this.needBox.visible = this.needBox2.visible = !this.max.visible;
    showCount(this.txt_num, qx);
    this.refresh();
    if (goesOn) this._list.startOver();
    this._list.array = [...this.#rows].reverse();
    this.showAttr();
  }

  refresh(): void {
    if (this.#materialId) showCount(this.txt_num2, BagData.getInstance().getItemTotalNumByTempId(this.#materialId));
    this.yjh.visible = !!GameData.roleVO.monthPrivilege;
    this.btn_go.visible = !this.yjh.visible;
  }

  showAttr(): void {
    this._attrList.show(this.#config.getAttrVoList(1));
  }

  showTip(talent: TalentRow): void {
    this.tipBox ??= this.subBox.addChild(new TianFuTipBox(this.module));
    this.tipBox.showInfo(talent);
    this.subBox.visible = true;
    // It shows too briefly to be fetched when a try has failed, and nothing else tells of that.
    wqResManager.instance.add(FAILURE.url, 'atlas', LoadPriority.THING_EFFECT);
  }

  onStageLvChange(): void {
    this.showInfo();
  }

  /** The list waits for the effect. */
  onActiveBack(talent: TalentRow | undefined, isSuccess: boolean): void {
    if (isSuccess) this.showAttr();
    else this.#showFailure();
    if (!talent) return;
    this.tipBox?.showInfo(talent);
    if (isSuccess) DispatchManager.dispatchEventN(ModuleCommand.TIAN_FU_PLAY_EFF2, talent.uid);
    this.#soon(REBUILD_MS, this.#rebuild);
  }

  #bindButtons(): void {
    this.tanHao.on('click', this, this.#showAllAttributes);
    this.btn_go.on('click', this, () => TextLinkParser.openWin(`${FunctionUIConst.UI_TIAN_FU_CARD}`));
    this.btn_add1.on('click', this, () => Shortfall.showSource(ClientConst.QI_BLOOD));
    this.btn_add2.on('click', this, () => this.#materialId && Shortfall.showSource(this.#materialId));
    this.subBox.on('click', this, this.#closeTip);
  }

  #showAllAttributes(): void {
    if (this.#config._msg) MaoXianAttrPanel.getInstance().showInfo(this.#config.getAttrVoList(2), '详细属性');
  }

  /** What is due already stays due at its time. */
  #soon(ms: number, step: () => void): void {
    if (!timers.has(this, step)) timers.once(ms, this, step);
  }

  #rebuild(): void {
    this.showInfo(true);
  }

  #showFailure(): void {
    const { url, x, y, ms } = FAILURE;
    UIEffectManager.addUIEff(url, this, 0, { x, y });
    this.#soon(ms, this.#endFailure);
  }

  #endFailure(): void {
    UIEffectManager.removeUIEff(FAILURE.url, this);
  }

  #closeTip(): void {
    if (!this.tipBox?.isUnseen) this.#hideTip();
  }

  #hideTip(): void {
    this.subBox.visible = false;
  }

  #rest(): void {
    timers.clear(this);
    this.#endFailure();
    this.#hideTip();
  }
}
