import { ItemConfig } from '#data/items/ItemConfig';
import { timers } from '#engine';
import type { DragonBoatRacingVO } from '#proto';
import { UIEffectManager } from '#ui/effects/UIEffectManager';
import { showItemIcon } from '#ui/items/showItemIcon';
import { isBig, StageState } from '../raceRules';
import { SlzStageBoxUI } from './ui/SlzStageBoxUI';

const SWAY = 30;
const SWAY_MS = 1200;

/** A stage's reward in the column beside the river. */
export class SlzStageBox extends SlzStageBoxUI {
  constructor() {
    super();
    this.visible = false;
    this.on('leave', this, this.#rest);
  }

  showStage(stage: DragonBoatRacingVO | undefined, isLast: boolean): void {
    this.visible = !!stage;
    if (!stage) return void this.#rest();
    const [stack] = stage.reward;
    const item = stack && ItemConfig.getInstance().getItemVoByPropsVO(stack);
    const isFinal = isLast && isBig(stage);
    const waits = !!item && stage.state === StageState.CLAIMABLE;
    showItemIcon(this.icon, item);
    this.num.text = item?.num ?? '';
    this.ylq.visible = stage.state === StageState.CLAIMED;
    this.txt_val.text = `第${stage.id}段${isFinal ? '终极' : ''}${isBig(stage) ? '大奖' : ''}`;
    this.txt_val.color = isFinal ? '#ed8907' : '#faf1dd';
    this.imgPlate.width = this.txt_val.textWidth + 12;
    if (waits) this.#beckon();
    else this.#rest();
  }

  #beckon(): void {
    const effects = UIEffectManager.getInstance();
    this.icon.tooltip = null;
    effects.showCircleTo(this.boxRing, true);
    effects.stopRotationLeftRight(this.icon);
    effects.startRotationLeftRight(this.icon, SWAY);
    if (!timers.has(this, this.#stopSway)) timers.once(SWAY_MS, this, this.#stopSway);
  }

  #stopSway(): void {
    timers.clear(this, this.#stopSway);
    UIEffectManager.getInstance().stopRotationLeftRight(this.icon);
  }

  #rest(): void {
    this.#stopSway();
    UIEffectManager.getInstance().showCircleTo(this.boxRing, false);
  }
}
