import { DirectUtil } from '#core/objects/DirectUtil';
import type { Point } from '#core/objects/MathUtil';
import { BuffConfig } from '#data/skills/BuffConfig';
import type { Player } from '#world/actors/Player';
import { PlayType } from '../data/MagicArgs';
import { isOwnRole } from '../MagicScene';
import { along, angleTo, eitherWay, upTo } from '../places';
import type { Bullet } from '../unit/Bullet';
import { chestOf, FlyingSword, STRIKE_SHARE, TURN_SHARE } from './FlyingSword';
import type { SwordUse } from './SwordUse';

/** Only the player's role has a sword, and only under this buff. */
const SWORD_BUFF = 101;
/** The play ends this long after its last use. */
const LIFE_MS = 8000;
const DRAW_HEIGHT = 160;
const APPROACH_SHARE = 0.2;
/** A sword that heads within this angle of where it is to strike swings out this far first. */
const DETOUR = { within: 30, pixels: 600 };

/** A flying sword that curves from target to target, with one use waiting at most. No magic type plays it. */
export class MagicSword extends FlyingSword {
  static override readonly classType: string = 'com.scene.magic.controller.MagicSword';

  #nextUse?: SwordUse;
  #isStabing = false;

  protected override start(): void {
    this.#nextUse = undefined;
    this.#isStabing = false;
    super.start();
  }

  protected override take(use: SwordUse): void {
    const { type, caster, target } = use.play;
    this.scope.after(LIFE_MS, () => this.dispose(true), 'end');
    if (type !== PlayType.use || !caster) {
      console.log('魔剑技能数据不对');
      use.dispose(true);
    } else if (!this.#isArmed(caster)) this.#strikeUnarmed(use);
    else if (this.#isStabing) {
      this.#nextUse?.dispose(true);
      this.#nextUse = use;
    } else if (this.bullet) this.#goFor(use);
    else if (target) this.#createSubMagic(use, target);
    else this.#strikeUnarmed(use);
  }

  protected override onStartAtk(heading: number, reach: number): void {
    this.#isStabing = true;
    super.onStartAtk(heading, reach);
  }

  protected override onEndAtk(): void {
    const next = this.#nextUse;
    this.#isStabing = false;
    this.#nextUse = undefined;
    if (next) this.#goFor(next);
    else this.rest();
  }

  protected override onEnd(): void {
    super.onEnd();
    this.#nextUse?.dispose(true);
  }

  #isArmed(caster: Player): boolean {
    return isOwnRole(caster) && !!BuffConfig.allBuffedLiveDict.get(caster.mParam)?.isAddBuff(SWORD_BUFF);
  }

  /** A sword that is out goes with the play. */
  #strikeUnarmed(use: SwordUse): void {
    use.strike();
    this.dispose(true);
  }

  #createSubMagic(use: SwordUse, target: Player): void {
    const sword = this.draw(this.play.scene.sceneBG.topLayer);
    const complete = () => this.onPullEnd(APPROACH_SHARE * this.moveTime);
    this.use = use;
    this.cp = chestOf(target);
    const rise = this.scope.tween(
      sword,
      { y: sword.y - DRAW_HEIGHT, scaleX: 1, scaleY: 1 },
      STRIKE_SHARE * this.moveTime,
      { complete },
    );
    this.scope.onEnd(rise, 'motion');
  }

  #goFor(use: SwordUse): void {
    const { target } = use.play;
    this.use?.strike();
    this.use = use;
    this.interrupt();
    if (target) this.#turnCorner(this.bullet!, chestOf(target));
    else this.inSheath();
  }

  /** With `linkDir` it strikes from the caster's side, else more or less from where it was heading. */
  #turnCorner(sword: Bullet, chest: Point): void {
    const { linkDir, caster } = this.play;
    const heading = sword.rotation;
    const reach = this.drawReach();
    const angle = linkDir
      ? angleTo(chestOf(caster!), chest)
      : heading + 180 + 45 * eitherWay() + upTo(22.5) * eitherWay();
    const isInLine = linkDir && Math.abs(DirectUtil.rotaionIn180(angle - heading)) <= DETOUR.within;
    const detour = isInLine ? [along(chest, heading + 90 * eitherWay(), DETOUR.pixels)] : [];
    const path = [
      along(sword, heading, reach / 2),
      ...detour,
      along(chest, angle, -1.5 * reach),
      along(chest, angle, -reach),
    ];
    this.cp = chest;
    this.curve(path, TURN_SHARE * this.moveTime, () => this.onStartAtk(angle, reach));
  }
}
