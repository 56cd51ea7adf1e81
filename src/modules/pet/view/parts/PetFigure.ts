import { ClothHeightConfig } from '#data/roles/ClothHeightConfig';
import { PetDataManager } from '#data/roles/PetDataManager';
import { BodyAnimator } from '#ui/bodies/BodyAnimator';
import { RoleDisplay } from '#ui/bodies/RoleDisplay';

/** The body of a hero. */
export class PetFigure extends RoleDisplay {
  /** How high it may reach. A taller body sinks, so that its head stays in sight. */
  headroom = Number.POSITIVE_INFINITY;

  constructor() {
    super();
    this.mouseEnabled = false;
  }

  show(tid: number): void {
    const body = PetDataManager.getInstance().getPetMode(tid)?.resourceId ?? 0;
    const height = this.bodyScale * (ClothHeightConfig.getClothHeight(body)?.height ?? 0);
    this.body.y = Math.max(0, height - this.headroom);
    this.setEquipId(BodyAnimator.CLOTH, body);
    this.startPlay();
  }
}
