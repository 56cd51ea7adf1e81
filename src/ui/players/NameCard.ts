import { image, layout, part } from '#engine';
import { movieBone } from '#ui/animation/parts';
import { BodyAnimator } from '#ui/bodies/BodyAnimator';
import { RoleDisplay } from '#ui/bodies/RoleDisplay';
import { NamePlate } from './NamePlate';

export interface CardLook {
  readonly name: string;
  readonly quality: number;
  /** The `resourceId` of a hero, who stands there. */
  readonly body?: number | string;
  /** The address of the skeleton of a weapon or a treasure, which floats there. */
  readonly skeleton?: string;
}

/** A hero, weapon or treasure on a pedestal, with its name beside it. */
export class NameCard extends layout(
  { width: 400, height: 340, mouseEnabled: false },
  image('imgPedestal', { skin: 'res/bg/img_cgBg.png', centerX: 0, y: 264, width: 228, height: 76 }),
  part(RoleDisplay)('figure', { x: 200, y: 288, bodyScale: 0.8 }),
  movieBone('thing', { x: 200, y: 150 }),
  part(NamePlate)('plate', { x: 10, y: 10 }),
) {
  show({ name, quality, body = 0, skeleton = '' }: CardLook): void {
    this.plate.show(name, quality);
    this.figure.setEquipId(BodyAnimator.CLOTH, body);
    this.figure.startPlay();
    this.thing.source = skeleton;
    if (skeleton) this.thing.play();
    else this.thing.stop();
  }
}
