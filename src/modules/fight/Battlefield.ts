import { RunScope } from '#core/schedule/RunScope';
import { SettingManager } from '#data/SettingManager';
import { SkillIdConst } from '#data/skills/SkillIdConst';
import type { TurnbaseStateVO } from '#proto';
import { Avatar } from '#world/actors/Avatar';
import { MagicManager } from '#world/magic/MagicManager';
import { dieInPlace } from '#world/magic/play/deaths';
import { ticketFor } from '#world/magic/ticket';
import type { BitmapSceneMap } from '#world/map/BitmapSceneMap';
import { NumberKind } from '#world/overhead/NumberKind';
import type { GameScene } from '#world/scene/GameScene';
import { SceneController } from '#world/scene/SceneController';
import { findThing } from '#world/scene/sceneThings';
import { FighterSprites } from './FighterSprites';
import { type Battle, type Fighter, idOf } from './fighters';
import type { FightFrame } from './view/FightFrame';

const NUMBER_DELAY_MS = 400;

/** Those of one side. */
interface Side {
  readonly isLeft: boolean;
  readonly all: readonly Fighter[];
  present: readonly Fighter[];
}

const waveOf = ({ all }: Side, round: number) => all.filter(fighter => fighter.round === round);

/** One battle on the fight scene: who stands there, and what can be shown on them. */
export class Battlefield {
  /** Owns all that the battle has set going. */
  readonly scope = new RunScope();
  readonly sprites: FighterSprites;
  readonly #sides: readonly [left: Side, right: Side];

  constructor(
    readonly battle: Battle,
    readonly scene: GameScene,
    readonly frame: FightFrame,
    /** The skills of a recording are played as they are named. */
    readonly isVideo: boolean,
  ) {
    this.sprites = new FighterSprites((scene.sceneBG as BitmapSceneMap).fabaoLayer);
    this.#sides = [
      { isLeft: true, all: battle.attackers, present: [] },
      { isLeft: false, all: battle.targets, present: [] },
    ];
  }

  /** The first wave of each side enters, the attackers first. */
  lineUp(): void {
    for (const side of this.#sides) this.#enter(side, waveOf(side, Math.min(...side.all.map(({ round }) => round))));
  }

  /** Lets those who are due in a round take the place of their side. False when there are none. */
  relieve(round: number): boolean {
    const due = this.#sides.filter(side => waveOf(side, round).some(fighter => !side.present.includes(fighter)));
    for (const side of due) {
      if (side.isLeft) this.frame.clearLeft();
      else this.frame.clearRight();
      for (const fighter of side.present) this.#leave(fighter);
      this.#enter(side, waveOf(side, round));
    }
    return due.length > 0;
  }

  actorOf(id: string): Avatar | undefined {
    const actor = findThing(this.scene, id, Avatar);
    return actor?.liveVO && actor;
  }

  isLeft(id: string): boolean {
    return id === this.battle.attackerId || (this.actorOf(id)?.liveVO?.mX ?? 0) < 0;
  }

  /** Who leads a side now. */
  leaderOf(isLeft: boolean): Avatar | undefined {
    const ids = this.#sides[isLeft ? 0 : 1].present.map(idOf);
    return this.actorOf(ids.find(id => id === this.battle.attackerId) ?? ids[0] ?? '');
  }

  /** Waits for a time that the play speed shortens. */
  wait(ms: number, then: () => void): void {
    this.scope.after(SettingManager.getTime(ms), then);
  }

  showState(state: TurnbaseStateVO | undefined): void {
    if (state) MagicManager.getInstance().onPlayStateEffect(this.actorOf(state.targetId), state, this.scene);
  }

  /** A number, or with 0 the mark of its kind. */
  showNumber(actor: Avatar, value: number, kind: number = NumberKind.plain): void {
    this.scene.sceneBG.topLayer.hurtTextTip(undefined, actor, value, kind);
  }

  /** A change of hit points that no skill shows: its number, the bar, and for a heal its effect. */
  showChange(actor: Avatar, value: number, kind?: number): void {
    this.showNumber(actor, value, kind);
    actor.liveVO?.dispatchHpChange();
    if (value <= 0) return;
    MagicManager.getInstance().onPlayMagicEffect({ player: actor, effId: SkillIdConst.huixue, scene: this.scene });
  }

  delayFlyBlood(actor: Avatar, value: number): void {
    const stillThere = ticketFor(actor);
    this.wait(NUMBER_DELAY_MS, () => stillThere() && this.showChange(actor, value));
  }

  /** Shows how somebody stands after a blow. Who is to be revived only lies down. */
  showHealth(actor: Avatar, attacker?: Avatar): void {
    const { hp, remainBlood } = actor.liveVO!;
    if (hp <= 0 && remainBlood <= 0) SceneController.getInstance().onDieHandler(actor, attacker);
    else actor.liveVO!.dispatchHpChange();
    if (hp <= 0 && !actor.isPlayDie) actor.onDead();
  }

  /** The same where no skill shows it, and so none would let him die either. */
  showOwnHealth(actor: Avatar): void {
    this.showHealth(actor);
    const { hp, remainBlood } = actor.liveVO!;
    if (hp <= 0 && remainBlood <= 0) dieInPlace(actor);
  }

  #enter(side: Side, wave: readonly Fighter[]): void {
    const { refresher } = SceneController.getInstance();
    side.present = wave;
    for (const fighter of wave) refresher.addTurnbaseRole(fighter, this.scene, side.isLeft);
  }

  #leave(fighter: Fighter): void {
    this.sprites.remove(idOf(fighter));
    for (const id of [...fighter.plist.map(hero => hero.id), idOf(fighter)]) this.actorOf(id)?.dispose();
  }
}
