/*
 * Fills the hero page with three squad slots, the attribute totals and two lists of cards, one for
 * the heroes that count and one for the rest. refreshBagPet refills the lists and ends in
 * refreshTopPet, which can also run alone when only the slots or totals need drawing. Both read
 * PetDataManager anew at each call. A pick in either list marks the card and opens the training
 * page, and a slot reaches the same page through the callback it is given.
 */
import { green, inUnits } from '#core/text/wording';
import { openById } from '#data/openById';
import { GuideID } from '#data/progress/GuideID';
import { AttrUtil } from '#data/roles/AttrUtil';
import { PetDataManager } from '#data/roles/PetDataManager';
import type { PetInfo } from '#data/roles/PetModeVO';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { PetBagCard } from './PetBagCard';
import { PetSlot } from './PetSlot';
import { PetBattleItem1UI } from './ui/pet/PetBattleItem1UI';
import { PetBattleItemUI } from './ui/pet/PetBattleItemUI';
import { PetPanelUI } from './ui/pet/PetPanelUI';

const BONUSES = ['gongJiPer', 'fangYuPer', 'hpMaxPer'];
const ROW_HEIGHT = 227;

function train(hero: PetInfo): void {
  openById(FunctionUIConst.UI_PET_UP, [hero]);
}

/** The squad, what all heroes add to the role, and a card for each of them. */
export class PetPanel extends PetPanelUI {
  readonly slots = [
    this.boxMain.addChild(new PetBattleItemUI()),
    this.boxHelp1.addChild(new PetBattleItem1UI()),
    this.boxHelp2.addChild(new PetBattleItem1UI()),
  ].map((item, slot) => new PetSlot(item, slot, train));

  /**
   * Kept as an id, so the mark can still be matched after the lists are refilled.
   */
  #selectedId: string | undefined;

  constructor() {
    super();
    for (const list of this.#lists) {
      list.cell = PetBagCard;
      list.selectEnable = false;
      list.pickHandler = hero => this.#pick(hero);
      list.renderHandler = (card: PetBagCard, index) => {
        card.selected = card.dataSource.id === this.#selectedId;
        if (list === this.listPetBag1 && index === 0) GuideID.regiestUI(GuideID.ID53, card);
      };
    }
  }

  refreshBagPet(): void {
    const { dataProvider1: effective, dataProvider2: others, allPetList } = PetDataManager.getInstance();
    this.htmlShengxiao.text = `已生效${green(`(${effective.length})`)}`;
    this.htmlWeiSX.text = `未生效(${others.length})`;
    this.imgNobody.visible = !allPetList.length;
    for (const [index, list] of this.#lists.entries()) {
      list.array = [...(index ? others : effective)];
      const rows = Math.ceil(list.array.length / list.repeatX);
      // Each row brings one gap and the last gap is taken off again: 2 rows with a spaceY of 10
      // give 2 * 237 - 10 = 464. Without rows the sum would be -spaceY, hence the floor of 0.
      list.height = Math.max(0, rows * (ROW_HEIGHT + list.spaceY) - list.spaceY);
    }
    this.refreshTopPet();
  }

  refreshTopPet(): void {
    const { topProvider, petMain } = PetDataManager.getInstance();
    for (const [index, slot] of this.slots.entries()) slot.show(topProvider.find(({ mindex }) => mindex === index));
    const total = (key: string) => AttrUtil.getAttributeVO(key, petMain?.attrs ?? []);
    // A key without a total becomes an empty array, which flatMap drops.
    const bonuses = BONUSES.flatMap(key => total(key) ?? []);
    this.lblMainAttr.text = AttrUtil.getAttrDes2(bonuses, '+', '  ') || '暂无属性加成';
    this.fontPower.text = inUnits(total('power')?.value ?? 0);
  }

  get #lists() {
    return [this.listPetBag1, this.listPetBag2];
  }

  #pick(hero: PetInfo): void {
    this.#selectedId = hero.id;
    // Both are redrawn, because the card marked before may sit in the other list.
    for (const list of this.#lists) list.refresh();
    train(hero);
  }
}
