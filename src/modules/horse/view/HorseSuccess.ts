import { HorseConfig } from '#data/growth/HorseConfig';
import { baseAttributesOf, showStage } from '../horseRules';
import { HorseSuccessUI } from './ui/HorseSuccessUI';

export interface MountLevel {
  readonly stage: number;
  readonly level: number;
}

const AROUND_ATTRIBUTES = 320;
const LEAST_HEIGHT = 481;

const attributesAt = ({ stage, level }: MountLevel) =>
  baseAttributesOf(HorseConfig.getInstance().mountAttrDic.get(stage)?.get(level));

/** Celebrates a new stage of the mount. */
export class HorseSuccess extends HorseSuccessUI {
  showInfo(before: MountLevel, now: MountLevel): void {
    this.titleSkin = 'res/bg/img_jjcg2.png';
    showStage(this.boxName1, before.stage, before.level);
    showStage(this.boxName2, now.stage, now.level);
    this.attributes.setLinkData(attributesAt(before), attributesAt(now));
    this.height = Math.max(LEAST_HEIGHT, AROUND_ATTRIBUTES + this.attributes.height);
    this.popUp();
  }
}
