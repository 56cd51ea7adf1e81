/*
 * Offers a filtered list of the player's heroes, shows details of the selected one and hands the
 * submitted one to a callback. Both entry methods build a Purpose and pass it to #show, which
 * filters the cells, fills the list and adds the frame to a layer. The shared instance holds one
 * Purpose at a time, so a later opening replaces the earlier callback.
 */
import { notice1 } from '#core/globals';
import { single } from '#core/Singleton';
import { HtmlUtil } from '#core/text/HtmlUtil';
import { NumberUtil } from '#core/text/NumberUtil';
import { ItemConfig } from '#data/items/ItemConfig';
import type { ItemGridVO } from '#data/items/ItemGridVO';
import { PetDataManager } from '#data/roles/PetDataManager';
import type { PetInfo, PetModeVO } from '#data/roles/PetModeVO';
import { TabFrame2 } from '#ui/frames/TabFrame2';
import { LayerManager } from '#ui/layers/LayerManager';
import { skillLevelAt, skillOf } from '../petRules';
import { isAssistSlot } from '../squad';
import { showExtraAttributes } from './parts/extraAttributes';
import { PetTogeterSelectUI } from './ui/pet/PetTogeterSelectUI';

/** What a hero is chosen for. */
interface Purpose {
  /** Without one he is going to be devoured. */
  readonly slot?: number;
  fits(hero: PetInfo): boolean;
  chosen(hero: PetInfo): void;
}

/**
 * Relies on each cell holding a PetModeVO with its infoVO set; the casts do not check this.
 */
const heroOf = (cell: ItemGridVO) => (cell.itemVO as PetModeVO).infoVO!;

/** Lets the player choose one of his heroes. Only who has opened it last is told. */
export class PetTogeterSelect extends PetTogeterSelectUI {
  static get instance(): PetTogeterSelect {
    return single(PetTogeterSelect);
  }

  readonly #frame = new TabFrame2({ titleSkin: 'pet/img_selectPet.png', panelView: this });
  #purpose: Purpose | undefined;

  constructor() {
    super();
    this.list.selectHandler = () => this.#showChosen();
    this.btnSubmit.on('click', this, this.#submit);
  }

  /** Offers all but the hero who stands in the slot. */
  chooseForSlot(slot: number, present: PetInfo | undefined, chosen: Purpose['chosen']): void {
    this.#show({ slot, chosen, fits: ({ id }) => id !== present?.id });
  }

  /**
   * A twin has the same tid but another id. No slot is given, so locked heroes are listed but
   * refused on submit.
   */
  chooseTwin(hero: PetInfo, chosen: Purpose['chosen']): void {
    this.#show({ chosen, fits: ({ id, tid }) => tid === hero.tid && id !== hero.id });
  }

  #show(purpose: Purpose): void {
    const cells = PetDataManager.getInstance()
      .getPetItemVOs()
      .filter(cell => purpose.fits(heroOf(cell)));
    // Leaves before the purpose is replaced, so an empty result does not disturb an earlier
    // choice.
    if (!cells.length) {
      notice1('没有其他侠客可以选择');
      return;
    }
    this.#purpose = purpose;
    this.list.array = cells.map(cell => Object.assign(cell, { type: 1 }));
    this.list.scrollTo(0);
    this.list.intSelectIndex = 0;
    // Called directly, so the details are drawn for the new purpose even when the selected index
    // was 0 before.
    this.#showChosen();
    LayerManager.subPanel.addChild(this.#frame);
  }

  #showChosen(): void {
    const cell = this.list.selectedItem;
    if (!cell) return;
    const hero = heroOf(cell);
    const { name, quality, skillId } = cell.itemVO as PetModeVO;
    const skillLevel = skillLevelAt(hero.level);
    const skill = skillOf(hero.tid, skillLevel);
    this.itemHead.dataSource = cell;
    this.lblName.text = `${HtmlUtil.fontColor(name, ItemConfig.getQualityColor(quality))}(${hero.level}级)`;
    this.htmlSkill.text = skill ? `参战技能（Lv.${skillLevel}）：${skill.desc}` : `不存在技能${skillId}`;
    this.#showAssisting(quality);
    showExtraAttributes(this, hero);
  }

  #showAssisting(quality: number): void {
    // Falsy outside an assist slot or for a quality without a row. The texts are then emptied,
    // since the shared view would otherwise keep those of an earlier purpose.
    const row = isAssistSlot(this.#purpose?.slot) && PetDataManager.getInstance().getPetQuality(quality);
    this.lblSkillRate.text = row ? `${NumberUtil.performat(row.assistSkill)}概率释放` : '';
    this.lblPaissAttr.text = row
      ? `${row.qualityName}品质的侠客额外属性有${NumberUtil.performat(row.assistExtraAtt)}生效`
      : '';
    this.lblBottom.text = row ? '协战侠客品质将决定释放技能概率以及被动技能有效属性' : '';
  }

  #submit(): void {
    const cell = this.list.selectedItem;
    if (!cell || !this.#purpose) return;
    // The lock matters only for devouring. The test is against undefined because slot 0 is a real
    // slot.
    if (this.#purpose.slot === undefined && heroOf(cell).lock) {
      notice1('该侠客已上锁，需要解锁后才能操作');
      return;
    }
    this.#purpose.chosen(heroOf(cell));
    this.#frame.removeSelf();
  }
}
