import { Shortfall } from '#data/bag/Shortfall';
import { HorseConfig } from '#data/growth/HorseConfig';
import { ItemConfig } from '#data/items/ItemConfig';
import { AttrUtil } from '#data/roles/AttrUtil';
import { MaoXianAttrPanel } from '#modules/common/view/MaoXianAttrPanel';
import { followBag } from '#ui/items/followBag';
import type { HorseModule } from '../HorseModule';
import {
  activationItemOf,
  bonusOf,
  isLocked,
  LookAction,
  type LookEntry,
  LookStatus,
  skillTextOf,
} from '../horseRules';
import { HorseHuaXingItem } from './HorseHuaXingItem';
import { HorseHuaXingPanelUI } from './ui/HorseHuaXingPanelUI';

const attributesOf = (skinId: number) => AttrUtil.getAttrVoList(bonusOf(skinId)?.attr) ?? [];

/** The looks of the mount: the player tries them on, activates them, and puts one in use. */
export class HorseHuaXingPanel extends HorseHuaXingPanelUI {
  readonly #config = HorseConfig.getInstance();

  constructor(private readonly module: HorseModule) {
    super();
    this._list.cell = HorseHuaXingItem;
    this._list.follow(({ pzVO }) => pzVO.skinId, {
      select: (looks, place) => {
        const inUse = looks.map(look => look?.clothVO?.status).lastIndexOf(LookStatus.IN_USE);
        return inUse < 0 ? place : inUse;
      },
    });
    this._list.selectHandler = () => this.#showSelected();
    this.btn_active.clickHandler = () => this.#activate();
    this.btn_hh.clickHandler = () => this.#act(LookAction.USE);
    this.btn_cancl.clickHandler = () => this.#act(LookAction.CANCEL);
    this.btn_jc.on('click', this, this.#showTotals);
    followBag(this, () => this._list.refresh(), { currencies: false });
  }

  showInfo(): void {
    const records = this.#config.msg?.list ?? [];
    this._list.array = this.#config.getHuaXingPzList().map((pzVO): LookEntry => {
      return { pzVO, clothVO: records.find(({ tempId }) => tempId === pzVO.skinId) };
    });
    this.#showSelected();
  }

  #showSelected(): void {
    const look = this._list.selectedItem;
    if (!look) return;
    const { pzVO, clothVO } = look;
    this.body.source = `res/atlas/hum/horse/${pzVO.res}.skel`;
    this.body.play();
    this.txt_name.text = pzVO.name;
    this.attrList.owner = pzVO.skinId;
    this.attrList.show(attributesOf(pzVO.skinId));
    this.txt_desc.text = skillTextOf(look);
    this.btn_active.visible = isLocked(look);
    this.btn_hh.visible = clothVO?.status === LookStatus.ACTIVE;
    this.btn_cancl.visible = clothVO?.status === LookStatus.IN_USE;
    this.needBox.visible = isLocked(look) && activationItemOf(look) > 0;
    if (this.needBox.visible) this.needBox.showCost(activationItemOf(look), 1);
  }

  #activate(): void {
    const look = this._list.selectedItem;
    if (!look) return;
    const item = activationItemOf(look);
    if (item && !ItemConfig.getNumByTempId(item)) Shortfall.offer(item);
    else this.module.onClothSoulGet_S(look.pzVO.skinId);
  }

  #act(action: number): void {
    const look = this._list.selectedItem;
    if (look) this.module.onClothSoulAction_S(look.pzVO.skinId, action);
  }

  #showTotals(): void {
    const active = this.#config.msg?.list.filter(({ status }) => status >= LookStatus.ACTIVE) ?? [];
    const attributes = active.flatMap(({ tempId }) => attributesOf(tempId));
    MaoXianAttrPanel.getInstance().showTotals(attributes, '累计加成');
  }
}
