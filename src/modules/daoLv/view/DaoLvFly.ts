import { GameData } from '#data/GameData';
import { BodyAnimator } from '#ui/bodies/BodyAnimator';
import { DaoLvFlyUI } from './ui/DaoLvFlyUI';

/** The role on his travels, on his mount if he has one. */
export class DaoLvFly extends DaoLvFlyUI {
  constructor() {
    super();
    this.on('enter', this, this.#dress);
  }

  face(left: boolean): void {
    this.bodySp.scaleX = (left ? -1 : 1) * this.bodySp.scaleY;
  }

  #dress(): void {
    const { clothId, horseId } = GameData.roleVO;
    this.bodySp.updateLogo({ clothesId: clothId, horseId });
    this.bodySp.pose = horseId ? BodyAnimator.RIDE_STAND : BodyAnimator.STAND;
    this.bodySp.startPlay();
  }
}
