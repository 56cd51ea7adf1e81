import { BagType } from '#data/bag/BagType';
import { ItemConfig } from '#data/items/ItemConfig';
import { ItemGridVO } from '#data/items/ItemGridVO';
import { openById } from '#data/openById';
import { FuncOpenManager } from '#data/progress/FuncOpenManager';
import { PetDataManager } from '#data/roles/PetDataManager';
import { PetModeVO } from '#data/roles/PetModeVO';
import { Picture } from '#engine';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { TabFrame2 } from '#ui/frames/TabFrame2';
import { LayerManager } from '#ui/layers/LayerManager';
import { skillOf } from '../petRules';
import { PetCallSelectItem } from './PetCallSelectItem';
import { PetCallSelectPanelUI } from './ui/petCall/PetCallSelectPanelUI';

const offered = (template: PetModeVO, lock: boolean) =>
  Object.assign(PetModeVO.clone(new PetModeVO(), template), { lock });

/** The heroes of whom one can be made the target of recruiting. The dragon gift adds some. */
export class PetCallSelectPanel extends PetCallSelectPanelUI {
  readonly #frame = new TabFrame2({ titleSkin: 'pet/img_selectPet.png', panelView: this });
  #heroes: PetModeVO[] = [];
  /** Stays selected when the page gets other contents, and when a hero is pressed who is locked. */
  #chosenId = 0;

  constructor(private readonly choose: (id: number) => void) {
    super();
    this.list.selectHandler = index => this.#select(index);
    this.list.renderHandler = ({ selectBox }) => {
      const tick = { skin: 'common/img_gou.png', centerX: 0, centerY: 0 };
      if (!selectBox.numChildren) selectBox.addChild(Object.assign(new Picture(), tick));
    };
    this.list2.cell = PetCallSelectItem;
    this.list2.onButton(
      row => row.btn_go,
      () => openById(FunctionUIConst.UI_QIAN_LONG_GIFT),
    );
    this.btnSubmit.on('click', this, this.#submit);
  }

  show(targetId: number): void {
    this.#chosenId = targetId;
    this.rebuild();
    LayerManager.subPanel.addChild(this.#frame);
  }

  rebuild(): void {
    const { petCallMode, hadPetIds, isBuyGift } = PetDataManager.getInstance();
    const isBought = isBuyGift === 1;
    const isOnSale = FuncOpenManager.getInstance().checkFuncOpen(FunctionConst.FUNCTION_QIAN_LONG_GIFT);
    const added = petCallMode.monthBaodiPets.map(hero => offered(hero, !isBought || !hadPetIds.includes(hero.uId)));
    const activated = isBought && added.every(({ lock }) => !lock);
    this.#heroes = [...petCallMode.baodiPets.map(hero => offered(hero, false)), ...(isOnSale || isBought ? added : [])];
    this.list.array = this.#heroes.map(itemVO =>
      Object.assign(new ItemGridVO(), { fromType: BagType.STORAGE, itemVO }),
    );
    this.box.visible = isOnSale || activated;
    this.#showGiftRows(added, activated);
    this.#select(this.#chosenId > 0 ? this.#chosenPlace : 0);
  }

  get #chosenPlace(): number {
    return this.#heroes.findIndex(({ uId }) => uId === this.#chosenId);
  }

  #showGiftRows(heroes: readonly PetModeVO[], activated: boolean): void {
    const text = `购买[潜龙礼包]后，该侠客加入卡池${activated ? '(已激活)' : ''}`;
    const items = heroes.flatMap(({ uId }) => ItemConfig.getInstance().getPetItem(uId) ?? []);
    this.list2.array = items.map(item => ({ item, activated, text }));
  }

  #select(wanted: number): void {
    const isFree = (index: number) => this.#heroes[index]?.lock === false;
    const index = wanted < 0 ? -1 : ([wanted, this.#chosenPlace, ...this.#heroes.keys()].find(isFree) ?? -1);
    const hero = this.#heroes[index];
    this.list.intSelectIndex = index;
    if (!hero) return;
    this.#chosenId = hero.uId;
    this.itemHead.showItem(hero);
    this.lblName.text = hero.name;
    this.htmlSkill.text = skillOf(hero.uId, 1)?.desc ?? `不存在技能${hero.skillId}`;
  }

  #submit(): void {
    const hero = this.#heroes[this.list.selectedIndex];
    if (!hero) return;
    this.choose(hero.uId);
    this.#frame.removeSelf();
  }
}
