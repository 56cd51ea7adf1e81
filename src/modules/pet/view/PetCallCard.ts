import { DebugAlert } from '#core/DebugAlert';
import { PetDataManager } from '#data/roles/PetDataManager';
import { Tween } from '#engine';
import type { PetCallViewVo } from '#proto';
import { recruitCostOf } from '../petRules';
import { PetCallCardUI } from './ui/petCall/PetCallCardUI';

const GROW_MS = 300;
/** Between one card and the next. */
const DEAL_MS = 200;

/** A hero who can be recruited. */
export class PetCallCard extends PetCallCardUI {
  #dealt: PetCallViewVo | undefined;

  constructor() {
    super();
    this.on('leave', this, this.#lieStill);
  }

  /** The hero of the selected card may stand out of it. */
  set selected(value: boolean) {
    this.box.clip = value ? null : { x: 0, y: 0, width: this.box.width, height: this.box.height };
    this.zOrder = Number(value);
    this.effSelect.source = value ? 'res/animation/petCallSelect.json' : '';
    if (value) this.effSelect.play();
  }

  /** A card that is new grows when its turn has come. */
  deal(index: number): void {
    if (this.dataSource === this.#dealt) return;
    this.#dealt = this.dataSource;
    this.imgBg.scale(0);
    Tween.to(this.imgBg, { scaleX: 1, scaleY: 1 }, GROW_MS, { delay: DEAL_MS * index });
  }

  protected override onData(): void {
    const { petId, isBuy } = this.dataSource;
    const store = PetDataManager.getInstance();
    const template = store.getPetMode(petId);
    this.imgBg.visible = !!template;
    if (!template) {
      DebugAlert.alert_message(`不存在侠客模板${petId}`);
      return;
    }
    this.imgBg.skin = `res/ui/pet/cardBg${template.quality}.png`;
    this.imgQua.skin = `pet/imgQ${template.quality}.png`;
    this.lblPetName.text = template.name;
    this.sp.show(petId);
    this.cost.dataSource = recruitCostOf(petId);
    this.costBg.visible = !isBuy;
    this.imgHasGet.visible = !!isBuy;
    this.imgHasNot.visible = !store.hadPetIds.includes(petId);
  }

  #lieStill(): void {
    Tween.clear(this.imgBg);
    this.imgBg.scale(1);
  }
}
