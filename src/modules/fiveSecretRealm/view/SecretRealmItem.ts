import { RunScope } from '#core/schedule/RunScope';
import { ConvertUtil } from '#core/text/ConvertUtil';
import { WuxinCopyConfig } from '#data/contests/WuxinCopyConfig';
import { GameData } from '#data/GameData';
import { PetDataManager } from '#data/roles/PetDataManager';
import type { PetModeVO } from '#data/roles/PetModeVO';
import type { DisplayNode } from '#engine';
import { MovieBitmap } from '#ui/animation/MovieBitmap';
import { BodyAnimator } from '#ui/bodies/BodyAnimator';
import { SecretRealmItemUI, type ShownFloor } from './ui/SecretRealmItemUI';

const EFFECTS = {
  bolt: 'res/atlas/eff/110300_0.json',
  hit: 'res/atlas/eff/110301_0.json',
  death: 'res/atlas/eff/1_0.json',
};
const BOLT = { above: 55, delay: 250, ms: 250 };
const LONGEST_MS = 1000;

/** A floor of the tomb with its guard, and on the lowest the player and what he can win. */
export class SecretRealmItem extends SecretRealmItemUI {
  readonly #ground = this.leftRole.y;

  protected override onData(): void {
    const shown = this.dataSource;
    const isCurrent = shown?.power !== undefined;
    this.visible = !!shown;
    this.fightCeng.visible = this.leftRole.visible = isCurrent;
    if (shown) this.#showFloor(shown);
    if (isCurrent) {
      this.#showFight(shown);
      return;
    }
    this.leftRole.stopPlay();
    this.effFight.stop();
  }

  /** The player strikes the guard down. Then, or when the effects take too long, the move goes on. */
  playFight(move: RunScope, goOn: () => void): void {
    const strike = new RunScope();
    const { leftRole, rightRole } = this;
    const finish = () => {
      strike.end();
      rightRole.visible = false;
      goOn();
    };
    const vanish = () => {
      rightRole.visible = false;
      this.#playEffect(strike, EFFECTS.death, rightRole, finish);
    };
    const bolt = this.#playEffect(strike, EFFECTS.bolt, leftRole);
    const hit = () => {
      bolt.visible = false;
      this.#playEffect(strike, EFFECTS.hit, rightRole, vanish);
    };
    move.onEnd(() => strike.end());
    leftRole.playAction(BodyAnimator.ATTACK, 0);
    strike.tween(bolt, { x: rightRole.x }, BOLT.ms, { delay: BOLT.delay, complete: hit });
    strike.after(LONGEST_MS, finish);
  }

  #showFloor({ floor, monsterId }: ShownFloor): void {
    const { rightRole } = this;
    this.imgCopy.skin = `fiveSecretRealm/chapter${Math.min(floor.chapter, WuxinCopyConfig.getInstance().cMaxChapter)}.png`;
    this.fontCeng.text = floor.nume2;
    rightRole.visible = true;
    rightRole.showMonster(monsterId);
    rightRole.petMode = heroOf(Number(rightRole.monster?.petId));
  }

  #showFight({ floor, power = 0 }: ShownFloor): void {
    const { leftRole } = this;
    const { clothId: clothesId, horseId } = GameData.roleVO;
    this.fontPower.text = ConvertUtil.tranWanAndYi(power);
    this.itemGrid.dataSource = floor.checkpoint;
    this.effFight.play();
    leftRole.y = this.#ground;
    leftRole.updateLogo({ clothesId, horseId });
    leftRole.petMode = heroOf(GameData.battlePet?.tid);
    leftRole.playAction(BodyAnimator.STAND, 0, 0, true);
    leftRole.startPlay();
  }

  /** Plays once when something is to follow, else until the strike is over. */
  #playEffect(strike: RunScope, source: string, { x, y }: DisplayNode, next?: () => void): MovieBitmap {
    const movie = Object.assign(new MovieBitmap(), {
      source,
      x,
      y: y - BOLT.above,
      alignCenter: true,
      rateGapTime: 20,
    });
    strike.onEnd(() => movie.destroy());
    if (next) movie.completeCallBack = () => strike.ended || next();
    this.addChild(movie).play(next ? 1 : 0);
    return movie;
  }
}

function heroOf(templateId: number | undefined): PetModeVO | undefined {
  return templateId ? PetDataManager.getInstance().getPetMode(templateId) : undefined;
}
