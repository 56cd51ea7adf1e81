import { MonsterConfig } from '#data/scene/MonsterConfig';
import type { MonsterModeVO } from '#data/scene/MonsterModeVO';
import { BodyAnimator } from './BodyAnimator';
import { RoleDisplay } from './RoleDisplay';

/** A monster that stands in a window. */
export class MonsterFigure extends RoleDisplay {
  /** Whom it shows. */
  monster: MonsterModeVO | undefined;

  constructor() {
    super();
    this.mouseEnabled = false;
  }

  /** A template that nobody knows leaves the figure as it is. */
  showMonster(templateId: number | undefined): void {
    const monster = templateId ? MonsterConfig.getInstance().getMonsterMode(templateId) : undefined;
    if (!monster) return;
    this.monster = monster;
    this.setEquipId(BodyAnimator.CLOTH, monster.resourceId);
    this.startPlay();
  }
}
