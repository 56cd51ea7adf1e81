import { SettingManager } from '#data/SettingManager';
import type { Avatar } from '#world/actors/Avatar';
import type { AnQi } from './AnQi';
import { Attack, type AttackOrder } from './Attack';
import type { Battlefield } from './Battlefield';
import { ANQI_SEAT } from './FighterSprites';

/** A weapon's skill is this and its sub-type. */
const FIRST_SKILL = 4000;
/** From where it strikes, seen from its owner. */
const RAISED = { x: 66, y: -100 };
const FLIGHT_MS = 100;

/** The strike of a hidden weapon, for which it leaves its owner. */
export class WeaponAttack extends Attack<AnQi> {
  protected readonly skillId = FIRST_SKILL + Number(this.attacker.mode?.subType);

  constructor(
    field: Battlefield,
    weapon: AnQi,
    order: AttackOrder,
    private readonly owner: Avatar,
  ) {
    super(field, weapon, order);
  }

  protected approach(complete: () => void): void {
    const { attacker: weapon, owner, field } = this;
    owner.removeWidget(weapon);
    weapon.setBG(field.scene.sceneBG);
    weapon.setPix(owner.pixx + weapon.pixx, owner.pixy + weapon.pixy);
    field.scope.tween(weapon, { pixx: owner.pixx + RAISED.x, pixy: owner.pixy + RAISED.y }, FLIGHT_MS, { complete });
  }

  protected withdraw(complete: () => void): void {
    const { attacker: weapon, owner, field } = this;
    weapon.removeFromScene(false);
    weapon.setPix(weapon.pixx - owner.pixx, weapon.pixy - owner.pixy);
    owner.addWidget(weapon);
    field.scope.tween(weapon, { pixx: ANQI_SEAT.x, pixy: ANQI_SEAT.y }, SettingManager.getTime(FLIGHT_MS), {
      complete,
    });
  }
}
