import { DebugAlert } from '#core/DebugAlert';
import { FrameManager } from '#core/schedule/FrameManager';
import { LiveThingType } from '#data/roles/LiveThingType';
import { attempt } from '#engine';
import { MagicConst } from '#tables/MagicConst';
import type { Player } from '#world/actors/Player';
import type { DemageVO } from '../data/DemageVO';
import { type Hurt, lifeAfter } from '../data/Hurt';
import type { SplitHurt } from '../data/SplitHurt';
import type { MagicController } from '../MagicController';
import { actorOn, isOwn } from '../MagicScene';
import { isPictureMap } from '../places';
import { playBloodTxt } from './bloodText';
import { playDieAction } from './deaths';
import { isForCaster } from './EffectPlacement';

export const DamageState = { idle: 0, splitting: 1, shown: 2, awaited: 3 } as const;

/** Shows what a skill use does to its targets, in one go or hit by hit: their life, numbers, effects and deaths. */
export class DamageDisplay {
  demagePlayState: number = DamageState.idle;
  /** The hits of the split, and which of them is next. */
  demages: DemageVO[] = [];
  demageInx = 0;

  /** The hurts of the present use have been shown, or are being split. */
  #isShown = false;
  readonly #magic: MagicController;

  constructor(magic: MagicController) {
    this.#magic = magic;
  }

  /** Shows the hurts of the use, or some of them. Without a use it is only noted that they are due. */
  showTargetsDemage(some?: readonly Hurt[]): void {
    const magic = this.#magic;
    const { vo, demages } = magic.play;
    if (!magic.isRunning) return;
    if (!vo) {
      this.demagePlayState = DamageState.awaited;
      return;
    }
    this.#isShown = true;
    const hurts = some ?? vo.attackHurts ?? [];
    if (some) this.#playHitsDue(Number.POSITIVE_INFINITY);
    if ((demages?.demageVOs.length ?? 0) < 2) this.singleDemage(hurts);
    else if (this.jisuanSplitDemages(hurts)) {
      this.demagePlayState = DamageState.splitting;
      magic.scope.everyFrame(() => this.#splitDemage(), 'split');
    }
  }

  /** A further hit takes the place of the use. What has not been shown of that by now shows at once. */
  makeWay(): void {
    const { play, scope } = this.#magic;
    if (!this.#isShown) this.#showHurts(play.vo?.attackHurts ?? []);
    this.#isShown = false;
    scope.stop('damage');
  }

  singleDemage(hurts: readonly Hurt[]): void {
    this.#showHurts(hurts);
    this.#magic.checkDemageEnd(false);
  }

  #showHurts(hurts: readonly Hurt[]): void {
    const magic = this.#magic;
    for (const hurt of hurts) {
      const actor = actorOn(magic.play.scene, hurt.targetId);
      if (!actor) continue;
      const record = actor.liveVO!;
      record.hp = lifeAfter(hurt) ?? record.hp;
      if (hurt.changeHp !== undefined) playBloodTxt(magic, actor, hurt, hurt.changeHp, true);
      this.#placeHitEffects(actor);
      if (record.hp <= 0) this.#dieLater(actor);
    }
  }

  /** Shares the hurts out over the hits, of which there are at most so many. False when that has ended the play. */
  jisuanSplitDemages(hurts: readonly Hurt[], most = Number.POSITIVE_INFINITY): boolean {
    const magic = this.#magic;
    if (hurts.some(hurt => hurt.changeHp === undefined)) {
      DebugAlert.alert_message('changeHp==null');
      magic.dispose(true);
      return false;
    }
    const hits = magic.play.demages?.demageVOs.slice(0, most) ?? [];
    for (const [index, hit] of hits.entries()) {
      hit.playTime = FrameManager.currentTimer + hit.delay;
      hit.hurts = hurts.map(hurt => this.#shareOf(hurt, index, hits.length));
    }
    this.demages = hits;
    this.demageInx = 0;
    return true;
  }

  /** Plays the hit that is next, whatever its time, and lets those die whom it leaves without life. */
  executeSplitDemage(): DemageVO | undefined {
    const hit = this.demages[this.demageInx];
    if (hit) this.#playHit(this.demageInx);
    for (const { targetId, blood } of hit?.hurts ?? []) {
      const actor = actorOn(this.#magic.play.scene, targetId);
      if (actor && blood <= 0 && actor.liveVO!.remainBlood <= 0) this.#dieLater(actor);
    }
    return hit;
  }

  /** Every hit but the last takes one part in `count` + 1, so that the last is the heaviest. */
  #shareOf(attHurtVO: Hurt, index: number, count: number): SplitHurt {
    const { targetId, changeHp = 0, damageType = 0 } = attHurtVO;
    const actor = actorOn(this.#magic.play.scene, targetId);
    const now = actor?.liveVO?.hp ?? 0;
    if (damageType < 0) return { targetId, attHurtVO, change: 0, blood: now, showTxt: false };
    const left = lifeAfter(attHurtVO) ?? now;
    const share = changeHp && (Math.floor(changeHp / (count + 1)) || -1);
    const isLast = index === count - 1;
    const change = isLast ? changeHp - share * index : share;
    const blood = isLast ? left : left - changeHp + share * (index + 1);
    return { targetId, attHurtVO, change, blood, showTxt: !!actor && this.#concernsPlayer(actor) };
  }

  #concernsPlayer(actor: Player): boolean {
    const { scene, caster } = this.#magic.play;
    return isPictureMap(scene.sceneBG) || isOwn(caster) || isOwn(actor) || actor.mType === LiveThingType.SNPC;
  }

  #splitDemage(): void {
    this.#playHitsDue(FrameManager.currentTimer);
    if (this.demageInx < this.demages.length) return;
    this.#magic.scope.stop('split');
    this.demagePlayState = DamageState.shown;
    this.#magic.checkDemageEnd(true);
  }

  #playHitsDue(now: number): void {
    const isDue = (hit?: DemageVO) => !!hit && hit.playTime <= now && this.#magic.isRunning;
    while (isDue(this.demages[this.demageInx])) this.#playHit(this.demageInx++);
  }

  #playHit(index: number): void {
    const magic = this.#magic;
    if (!magic.play.caster) return;
    for (const { targetId, attHurtVO, change, blood, showTxt } of this.demages[index]!.hurts) {
      const actor = actorOn(magic.play.scene, targetId);
      if (!actor) continue;
      actor.liveVO!.hp = blood;
      if (showTxt) playBloodTxt(magic, actor, attHurtVO, change, index === 0);
      if (actor.mType === LiveThingType.PLAYERTYPE) continue;
      this.#placeHitEffects(actor);
      if (index === this.demages.length - 1 && blood <= 0 && this.#startsDeaths)
        attempt(() => playDieAction(actor, magic.play));
    }
  }

  #placeHitEffects(actor: Player): void {
    const { effects, play } = this.#magic;
    for (const record of play.demages?.effects ?? []) {
      if (record.addToType < MagicConst.ADDTO_SRC_ONCE)
        effects.executeEffect(record, isForCaster(record) ? play.caster : actor);
    }
  }

  get #startsDeaths(): boolean {
    return this.#magic.play.targetDeathType < MagicConst.NO_DEATH;
  }

  /** After the definition's delay; sooner if the play ends first, for nobody may stay standing without life. */
  #dieLater(actor: Player): void {
    if (!this.#startsDeaths || actor.isPlayDie) return;
    const magic = this.#magic;
    const { life } = actor;
    const die = magic.scope.onEnd(
      () => actor.life === life && actor.liveVO!.hp <= 0 && playDieAction(actor, magic.play),
    );
    magic.scope.after(magic.scaled(magic.play.targetDeathDelay), die);
  }
}
