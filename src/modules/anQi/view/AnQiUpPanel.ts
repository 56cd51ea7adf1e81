import { Connection } from '#core/net/Connection';
import { ConvertUtil } from '#core/text/ConvertUtil';
import { AnQiConfig } from '#data/growth/AnQiConfig';
import type { HiddenWeaponDetailsVO, HiddenWeaponResetMain_C } from '#proto';
import { Cmd } from '#tables/Cmd';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { UIEffectManager } from '#ui/effects/UIEffectManager';
import { cardOf, costOf, type Entry, skillsOf, weaponOf } from '../weapons';
import { AnQiAttrPanel, GrowthPage } from './AnQiAttrPanel';
import { AnQiResetPanel } from './AnQiResetPanel';
import { AnQiSkillGrid } from './AnQiSkillGrid';
import { AnQiUpPanelUI } from './ui/AnQiUpPanelUI';

const SKILLS = { pitch: 118, gap: 5, room: 590 };

/** One weapon with its skills and attributes. Here it is levelled and reset. */
export class AnQiUpPanel extends AnQiUpPanelUI {
  #entry!: Entry;
  #details!: HiddenWeaponDetailsVO;
  #growth: AnQiAttrPanel | undefined;
  #reset: AnQiResetPanel | undefined;

  constructor() {
    super();
    this._list.cell = AnQiSkillGrid;
    this.card.thing.scale(0.8);
    this.moneyBox.format = amount => (Number.isInteger(amount) ? ConvertUtil.tranWanAndYi(amount) : `${amount}`);
    this.btn_up.clickHandler = () => this.#levelUp();
    this.btn_cz.clickHandler = () => Connection.getInstance().askFor(this.#place, Cmd.HiddenWeaponResetMain_S);
    this.btn_xiang1.clickHandler = () => this.#showGrowth(GrowthPage.skills);
    this.btn_xiang2.clickHandler = () => this.#showGrowth(GrowthPage.attributes);
    this.on('enter', this, this.#listen).on('leave', this, this.#leave);
  }

  showInfo(entry: Entry, details: HiddenWeaponDetailsVO): void {
    const weapon = weaponOf(entry);
    this.#entry = entry;
    this.#details = details;
    if (!weapon) return;
    this.card.show(cardOf(weapon));
    this.btn_cz.disabled = details.lv === 0;
    this.txt_anQiLv.text = this.txt_lv.text = `${details.lv}级`;
    this.#showSkills(skillsOf(weapon));
    this.#showAttributes();
    this.#showCost();
  }

  showLevelUpEff(): void {
    UIEffectManager.addUIEff('res/animation/realmEffUp.json', this, 1, { x: this.width / 2, y: 170 });
  }

  get #place(): { id: number; grid: number } {
    return { id: this.#entry.id, grid: this.#entry.grid };
  }

  #showSkills(ids: readonly number[]): void {
    this._list.width = Math.min(ids.length * SKILLS.pitch - SKILLS.gap, SKILLS.room);
    this._list.array = ids.map(id => {
      const owned = this.#details.skillVO.find(skill => skill.id === id);
      return { id, lv: owned?.lv ?? 1, isOwned: !!owned };
    });
  }

  #showAttributes(): void {
    const config = AnQiConfig.getInstance();
    const { type, id, lv } = this.#entry;
    const isHighest = lv >= config.maxLv;
    this.txt_attr3.visible = this.max.visible = isHighest;
    this.txt_attr1.visible = this.btn_up.visible = !isHighest;
    const attributes = config.getAttrDesc(type, id, lv);
    this.txt_attr1.compare(attributes, config.getAttrDesc(type, id, lv + 1, true));
    this.txt_attr3.text = attributes;
  }

  #showCost(): void {
    const material = AnQiConfig.getInstance().costItemVO;
    const needed = costOf(this.#entry);
    this.moneyBox.visible = !!material && needed !== undefined;
    if (this.moneyBox.visible) this.moneyBox.showCost(material!.tempId, needed!);
    RedPointUtil.showRedOn(this.btn_up, this.moneyBox.visible && this.moneyBox.enough);
  }

  #levelUp(): void {
    if (!this.moneyBox.visible) return;
    if (!this.moneyBox.enough) this.moneyBox.openGetWay();
    else Connection.getInstance().sendOnce(this.#place, Cmd.HiddenWeaponUp_S, Cmd.HiddenWeaponUp_C);
  }

  #showGrowth(page: number): void {
    const { lv: level, skillVO: skills } = this.#details;
    this.#growth ??= new AnQiAttrPanel();
    this.#growth.showInfo(page, { weapon: weaponOf(this.#entry)!, level, skills });
  }

  #askToReset(reply: HiddenWeaponResetMain_C): void {
    this.#reset ??= new AnQiResetPanel();
    this.#reset.showInfo(reply);
  }

  #listen(): void {
    Connection.getInstance().addSocketListener(Cmd.HiddenWeaponResetMain_C, this.#askToReset, this);
  }

  #leave(): void {
    Connection.getInstance().removeSocketListener(Cmd.HiddenWeaponResetMain_C, this.#askToReset, this);
    this.#reset?.removeSelf();
    this.#growth?.removeSelf();
  }
}
