import { NumberUtil } from '#core/text/NumberUtil';
import { Shortfall } from '#data/bag/Shortfall';
import { GongFaConfig } from '#data/growth/GongFaConfig';
import { ItemConfig } from '#data/items/ItemConfig';
import { GuideID } from '#data/progress/GuideID';
import { AttrUtil } from '#data/roles/AttrUtil';
import { MaoXianAttrPanel } from '#modules/common/view/MaoXianAttrPanel';
import { ClientConst } from '#tables/ClientConst';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { followBag } from '#ui/items/followBag';
import { bringUp } from '#ui/layers/bringUp';
import type { JianFaModule } from '../JianFaModule';
import { byQuality, familyOf, skillTextOf, type Techniques } from '../jianFaRules';
import { JianFaBaseItem } from './JianFaBaseItem';
import { JianFaChangePanel } from './JianFaChangePanel';
import { JianFaSuccessPanel } from './JianFaSuccessPanel';
import { PracticeControls } from './PracticeControls';
import { PracticeShow } from './PracticeShow';
import { TechniqueLine } from './TechniqueLine';
import { JianFaUI } from './ui/JianFaUI';

/** The current family with its manuals, between the practice ground above and the technique line below. */
export class JianFaView extends JianFaUI {
  readonly #config = GongFaConfig.getInstance();
  readonly #show = new PracticeShow(this);
  readonly #line = new TechniqueLine(this);
  readonly #controls: PracticeControls;
  #msg: Techniques | undefined;
  #changePanel?: JianFaChangePanel;
  #successPanel?: JianFaSuccessPanel;

  constructor(module: JianFaModule) {
    super();
    this.#controls = new PracticeControls(this, module, this.#show);
    this._list.cell = JianFaBaseItem;
    this._list.follow(({ pzVO }) => pzVO.id, { select: manuals => manuals.findIndex(manual => manual?.sxzState) });
    this._list.selectHandler = () => this.#showManual();
    this.btn_xiang.clickHandler = () => MaoXianAttrPanel.getInstance().showTotals(this.#msg?.attrs ?? [], '详细属性');
    for (const control of [this.btn_jt, this.nowIcon]) control.on('click', this, this.#openChangePanel);
    this.activeItemBox.on('click', this, () => this._list.selectedItem && Shortfall.showSource(this.#learnItem.tempId));
    GuideID.regiestUI(GuideID.ID89, this.btn_jt);
    followBag(this, () => this.refresh(), { currencies: false });
    this.on('leave', this, this.hideChangePanel);
  }

  /** Animated, it shows what a practice has changed. */
  showInfo(msg: Techniques, animated = false): void {
    this.#msg = msg;
    this.#showBonus(msg);
    this.#showFamily(msg);
    this.#line.show(msg.line, animated);
    this.#controls.show(msg.line, animated);
    if (this.#changePanel?.onStage) this.#showFamilies(this.#changePanel, msg);
    this.refresh();
  }

  /** Shows what depends on the bag. */
  refresh(): void {
    const learned = this.#msg?.learned;
    if (!learned) return;
    const canLearn = this.#config.manuals.some(({ id, propCsm }) => !learned.has(id) && ItemConfig.propEnough(propCsm));
    RedPointUtil.showRedOn(this.btn_jt, canLearn);
    this._list.refresh();
    this.#controls.refresh();
  }

  onLwBack(exp: number, hasRisen: boolean): void {
    const landed = () => this.#msg && this.showInfo(this.#msg, true);
    this.#show.play({ exp, hasRisen, isTenfold: this.btn_check.selected }, landed);
  }

  celebrate(manualId: number): void {
    this.#successPanel ??= new JianFaSuccessPanel();
    this.#successPanel.showInfo(manualId);
  }

  hideChangePanel(): void {
    this.#changePanel?.removeSelf();
  }

  get #learnItem() {
    return ItemConfig.getInstance().getItemVoByStr(this._list.selectedItem?.pzVO.propCsm);
  }

  #showBonus({ attrs }: Techniques): void {
    const bonus = this.#config.attList.map(key => AttrUtil.getAttributeVO(key, attrs) ?? { key, value: '0' });
    this.txt_attr.show(bonus);
  }

  /** The last manual of the table that the player has learned is the one in effect. */
  #showFamily(msg: Techniques): void {
    const family = familyOf(msg);
    if (!family) return;
    const manuals = this.#config.baseDic.get(Number(family.type)) ?? [];
    const inEffect = manuals.filter(({ id }) => msg.learned.has(id)).at(-1);
    this._list.array = byQuality(manuals).map(pzVO => {
      return { pzVO, bool: msg.learned.has(pzVO.id), showTips: false, showName: true, sxzState: pzVO === inEffect };
    });
    this.nowIcon.skin = `jianFa/${family.type}.png`;
    this.txt_name.text = family.name;
    this.#showManual();
  }

  #showManual(): void {
    if (!this._list.selectedItem) return;
    const { pzVO, bool: isLearned } = this._list.selectedItem;
    this.txt_js.text = `角色\n攻防血\n+${NumberUtil.performat(pzVO.attUp)}`;
    this.txt_state.text = isLearned ? '(已激活)' : '(学习激活)';
    this.txt_state.color = isLearned ? ClientConst.GREEN : ClientConst.RED;
    this.txt_descName.text = `${pzVO.name}·${pzVO.name2}`;
    this.txt_desc.text = skillTextOf(pzVO);
    this.activeItemBox.visible = !isLearned;
    if (!isLearned) this.needIcon.skin = `res/icon/big/${this.#learnItem.icon}.png`;
  }

  #openChangePanel(): void {
    if (this.#msg) this.#showFamilies(bringUp((this.#changePanel ??= new JianFaChangePanel())), this.#msg);
  }

  #showFamilies(panel: JianFaChangePanel, msg: Techniques): void {
    panel.showInfo(msg, Number(familyOf(msg)?.type));
  }
}
