import { DebugAlert } from '#core/DebugAlert';
import { MathUtil } from '#core/objects/MathUtil';
import { ObjectPool } from '#core/objects/ObjectPool';
import { SoundPlayer } from '#core/resources/SoundPlayer';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { FrameManager } from '#core/schedule/FrameManager';
import { RunScope } from '#core/schedule/RunScope';
import { runGuarded } from '#core/schedule/runGuarded';
import { TweenMin } from '#core/tween/TweenMin';
import { SettingManager } from '#data/SettingManager';
import type { SkillDataVO } from '#data/skills/SkillDataVO';
import type { SkillLevelVO } from '#data/skills/SkillLevelVO';
import { later } from '#engine';
import { GlobalFlags } from '#tables/GlobalFlags';
import { MagicConst } from '#tables/MagicConst';
import { Avatar } from '#world/actors/Avatar';
import { PkRule } from '#world/actors/PkRule';
import type { Player } from '#world/actors/Player';
import { AvatarPlan } from './ActionVO';
import type { MagicArgs } from './data/MagicArgs';
import type { MagicData, MagicDataClass } from './data/MagicData';
import type { MagicSound } from './data/MagicSound';
import { type BulletData, specialRecords } from './data/specialRecords';
import { actorOn } from './MagicScene';
import { MagicUtil } from './MagicUtil';
import { Actions } from './play/Actions';
import { CasterAttack } from './play/CasterAttack';
import { DamageDisplay, DamageState } from './play/DamageDisplay';
import { EffectPlacement } from './play/EffectPlacement';
import { endEffectsIn, Units } from './play/Units';
import type { SkillActionVO } from './SkillActionVO';
import type { Bullet } from './unit/Bullet';

const { JUST, ARROW_END } = MagicConst;
const WIND_DOWN_MS = 3000;

/**
 * Plays one definition for one caster: actions, effects and sounds with the cast and on arrival, then the damage.
 * The kinds of magic add their motion in `start`. All that a play begins belongs to its `scope` and its `units`, so no
 * kind has to clean up, and however a play ends its use is called back once and its caster's attack completes once.
 */
export abstract class MagicController<Data extends MagicData | undefined = MagicData | undefined> {
  static readonly classType: string;
  /** The special record that the editor offers for the kind. */
  static readonly classData?: MagicDataClass;

  inPool = false;
  /** Tells it from the caster's other plays: the id of the use, below 0 for effects. */
  id = 0;
  /** When the caster took it into its list. */
  addTime = 0;
  /** Until when its lasting effects hold an end back that is not forced. */
  endTime = 0;
  /** It has begun before its use, or as an effect. */
  awaitsUse = false;
  /** Hook: each pose of a joined action follows the one before. Otherwise only the first is played. */
  readonly chainsPoses: boolean = false;

  /** Hook: without its special record the kind has nothing to play. */
  protected readonly needsRecord: boolean = true;

  // Of the present play, or of the last.
  play!: MagicArgs;
  skillVO!: SkillDataVO;
  beiSpeed = 1;
  scope!: RunScope;
  units!: Units;
  effects!: EffectPlacement;
  actions!: Actions;
  damage!: DamageDisplay;
  attack!: CasterAttack;
  /** Whom the play is for while the use names nobody. */
  protected targetIds: readonly string[] = [];

  #isRunning = false;
  #endsByForce = true;

  get isRunning(): boolean {
    return this.#isRunning;
  }

  /** The record of the play, absent once that is over. */
  get args(): MagicArgs | undefined {
    return this.#isRunning ? this.play : undefined;
  }

  get isLasting(): boolean {
    return this.endTime > FrameManager.currentTimer && this.units.timeOutEffects.length > 0;
  }

  get level(): SkillLevelVO | undefined {
    return MagicUtil.levelOf(this.skillVO);
  }

  get target(): Player | undefined {
    return this.play.target;
  }

  /** Those of the targets that are on the scene. */
  get targets(): Player[] {
    return this.#namedTargets().flatMap(id => actorOn(this.play.scene, id) ?? []);
  }

  /** The hit with which the use begins, from 1. */
  protected get firstHit(): number {
    return this.play.vo?.combo || 1;
  }

  /** Hook: the kind is still moving the caster, whose attack must not complete yet. */
  get holdsCaster(): boolean {
    return false;
  }

  /** The play owns the record from now on. A play that is run again keeps the time of its end. */
  run(args: MagicArgs): void {
    if (this.#isRunning) this.units.clear();
    else this.#open(args);
    this.awaitsUse = args.vo?.type !== AvatarPlan.ACT;
    this.attack.begin();
    this.id = args.vo ? args.vo.id || args.vo.skillId : args.skillId;
    this.beiSpeed = args.scene.sceneVo.beiSpeed;
    if (args.timeOut > 0) this.endTime = FrameManager.currentTimer + args.timeOut;
    if (this.#lacksRecord) this.dispose(true);
    else this.start();
  }

  /** Goes on with another use, such as the server's answer for a further hit. */
  takeUse(use: SkillActionVO): void {
    if (use.attackNum) this.damage.makeWay();
    this.finishUse();
    this.play.vo = use;
    this.awaitsUse = false;
    this.attack.takeUse();
  }

  /** The play has been given a use, or new values for its special record. */
  onServiceBack(): void {
    if (this.damage.demagePlayState === DamageState.awaited) this.damage.showTargetsDemage();
    else this.showFurtherHit();
  }

  /** A time of the definition at the speed of the scene. */
  scaled(ms: number): number {
    return ms / this.beiSpeed;
  }

  /** The actions, effects and sounds of the cast, or those of the arrival. */
  executeMagic(stage: typeof JUST | typeof ARROW_END): void {
    const { play } = this;
    if (!this.#isRunning) return;
    const isCast = stage === JUST;
    for (const action of (isCast ? play.actions : play.arrowEndactions) ?? []) this.actions.execute(action);
    if (this.isHidden) return;
    this.effects.placeStage((isCast ? play.effects : play.arrowEndeffects) ?? []);
    this.showTargetSounds(isCast ? play.sounds : play.arrowEndsounds);
  }

  /** Hook: a projectile is about to fly. */
  optimizeBullet(_bullet: Bullet, _record: BulletData): void {}

  /** Hook: the angle for effects that are turned at random. */
  drawAngle(): number {
    return MathUtil.random(-180, 180);
  }

  /** Hook: hurts have been shown. A skill of several hits is over with its last, or with one that was split. */
  checkDemageEnd(wasSplit: boolean): void {
    if (wasSplit) this.finishUse();
    if (wasSplit || !this.play.isMutiAttack || this.#isMutiAtkLastDemage) this.onDemageEnd();
  }

  /** Ends the play, forced, some ms from now and no sooner. */
  resetTimeOutDispose(ms: number): void {
    this.endTime = FrameManager.currentTimer + ms;
    this.#endAfter(ms, true);
  }

  /** Its lasting effects, and the play with them, go on for some ms from now. None ends sooner than it would have. */
  prolong(ms: number): void {
    const endTime = FrameManager.currentTimer + ms;
    if (endTime <= this.endTime) return;
    this.endTime = endTime;
    for (const unit of this.units.timeOutEffects) unit.resetOutTime(ms);
    if (this.scope.has('end')) this.#endAfter(ms, this.#endsByForce);
  }

  forceComplete(force = true): void {
    if (force) this.dispose(true);
  }

  /** Ends the play, and all effects of the definition on its target and on the ground, whoever has placed them. */
  removeEffAddDispose(): void {
    if (this.#isRunning) MagicUtil.removeEffects(this.play);
    this.dispose(true);
  }

  /** Ends the play; unless forced, not before its lasting effects. `clearMeddle` takes their likes off the caster too. */
  dispose(force = false, clearMeddle = false): void {
    if (!this.#isRunning) return;
    const left = this.endTime - FrameManager.currentTimer;
    if (force || left <= 0) {
      this.#close(clearMeddle);
      return;
    }
    this.scope.stop('split');
    this.finishUse();
    if (this.scope.has('end')) this.#endsByForce = false;
    else this.#endAfter(left, false);
  }

  /** The first of the definition's special records. */
  protected get data(): Data {
    const { magicData } = this.play;
    return (Array.isArray(magicData) ? magicData[0] : magicData) as Data;
  }

  protected get isHidden(): boolean {
    return PkRule.isHideEffectChk(this.play);
  }

  /** Hook: what the kind does. This is what most begin with: the cast, the damage at its time, and the end at its. */
  protected start(): void {
    const { play } = this;
    if (play.lasts) {
      this.targetIds = play.caster ? [play.caster.mParam] : [];
      this.executeMagic(JUST);
      this.executeMagic(ARROW_END);
      return;
    }
    if (!play.vo && !play.target && (this.skillVO.castCondition || play.reqType === 1)) {
      this.buildTargetVOs();
      play.target = this.targets[0];
    }
    if (play.demageStartType === JUST) this.showDamageAfter(this.scaled(play.damageDelay));
    else if (play.magicType === MagicConst.MeleeAttack) {
      DebugAlert.alert_message(`${play.skillId}magic.xml配置错误，普通近战必须demageStartType=0`);
    }
    this.attack.awaitPose();
    this.endInTime();
    this.executeMagic(JUST);
  }

  /** Hook: the play ends. Its scope still runs and its units are still there. */
  protected onEnd(): void {}

  protected buildTargetVOs(): void {
    this.targetIds = MagicUtil.getTargets(this.play).map(record => record.UUID);
  }

  protected showDamageAfter(ms: number): void {
    this.scope.after(ms, () => this.damage.showTargetsDemage(), 'damage');
  }

  /** The cast shows the damage of the first hit only. */
  protected showFurtherHit(): void {
    const { vo, demageStartType, damageDelay } = this.play;
    if (vo?.attackNum && demageStartType === JUST) this.showDamageAfter(this.scaled(damageDelay));
  }

  /** Nothing can fly, so the hit comes with the cast. */
  protected lackBullet(): void {
    DebugAlert.alert_message(`magic.xml配置错误，技能${this.play.skillId}弹道数据不能为空`);
    this.showArrowEnd();
  }

  /** Something has arrived: the second stage, and the damage if it waits for that. */
  protected showArrowEnd(): void {
    this.executeMagic(ARROW_END);
    if (this.play.demageStartType === ARROW_END) this.damage.showTargetsDemage();
  }

  /** A use without a callback stays, so that its hurts can be shown again. */
  protected onDemageEnd(): void {
    this.damage.demagePlayState = DamageState.shown;
    if (this.play.vo?.callBack) this.finishUse();
    this.attack.settle();
  }

  /** Calls the use back and lets it go. Its targets stay those of the play. */
  protected finishUse(): void {
    const use = this.play.vo;
    if (!use) return;
    this.targetIds = this.#namedTargets();
    this.play.vo = undefined;
    if (use.type === AvatarPlan.CASE_ACT && this.#isRunning) use.dispose();
    else runGuarded(() => use.finish(), false);
  }

  /** Lets a use go whose damage this kind has no moment for, without calling it back. */
  protected dropLateUse(): void {
    if (this.play.demageStartType <= ARROW_END) return;
    this.play.vo?.dispose();
    this.play.vo = undefined;
  }

  /** Only one delayed sound waits at a time, in the whole game. */
  protected showTargetSounds(sounds: readonly MagicSound[] = []): void {
    const isCovered = GlobalFlags.isTurnFight || GlobalFlags.hasBigPanel;
    if (!SettingManager.openSound || (isCovered && this.play.scene.name === 'mainScene')) return;
    for (const { id, delay } of sounds) {
      if (id && delay) TweenMin.delayCall(this.scaled(delay), SoundPlayer.playSound, SoundPlayer).push(id);
      else if (id) SoundPlayer.playSound(id);
    }
  }

  /** Enters the caster's list: further hits find it there, and it ends with the caster. */
  protected joinCaster(): void {
    if (this.#isRunning) this.play.caster?.addMagic(this);
  }

  protected leaveCaster(): void {
    this.play.caster?.removeMagic(this);
  }

  /** Listens for as long as the play runs, or until `scope.stop` of the event's name. */
  protected listen(event: string, listener: (...values: unknown[]) => void): void {
    this.scope.stop(event);
    DispatchManager.addEventListener(event, listener, this);
    this.scope.onEnd(() => DispatchManager.removeEventListener(event, listener, this), event);
  }

  /** Asks for a further hit of the skill. */
  protected requestHit(hit: number, spot: { x: number; y: number } = this.play.destPointVO): void {
    const { caster } = this.play;
    if (caster instanceof Avatar) caster.continueUseSkill(this, spot, hit);
  }

  /** The play ends after the definition's duration at the latest. */
  protected endInTime(): void {
    if (!this.scope.has('end')) this.#endAfter(this.scaled(this.play.duration), true);
  }

  /** The kind has done its part. The play ends as soon as the damage and the caster's pose are through. */
  protected finish(force = false): void {
    const endIfThrough = () => {
      if (this.scope.has('damage') || this.scope.has('split') || this.attack.isFramePlaying) return;
      stop();
      this.dispose(force);
    };
    const stop = this.scope.everyFrame(endIfThrough, 'finish');
    endIfThrough();
  }

  /** The kind asks for nothing more. The play ends when what is still in the air has had time to arrive. */
  protected windDown(ms = WIND_DOWN_MS): void {
    this.leaveCaster();
    this.scope.stop('tick');
    if (!this.scope.has('windDown')) this.scope.after(ms, () => this.dispose(true), 'windDown');
  }

  get #lacksRecord(): boolean {
    return this.needsRecord && this.play.magicType in specialRecords && !this.data;
  }

  get #isMutiAtkLastDemage(): boolean {
    const { data, play } = this;
    return this.skillVO.isMutiAtk && !!data && !!play.vo && play.vo.combo >= Number(Reflect.get(data, 'demageCount'));
  }

  #namedTargets(): readonly string[] {
    const hurts = this.play.vo?.attackHurts;
    return hurts?.length ? hurts.map(hurt => hurt.targetId) : this.targetIds;
  }

  #endAfter(ms: number, force: boolean): void {
    this.#endsByForce = force;
    this.scope.after(ms, () => this.#timeIsUp(), 'end');
  }

  #timeIsUp(): void {
    if (this.scope.has('split')) DebugAlert.alert_message('伤害延迟时间太长，技能早已播放完成并销毁');
    this.dispose(this.#endsByForce);
  }

  #open(args: MagicArgs): void {
    this.#isRunning = true;
    this.play = args;
    this.skillVO = MagicUtil.getSkillVO(args);
    this.targetIds = [];
    this.scope = new RunScope();
    this.units = new Units();
    this.effects = new EffectPlacement(this);
    this.actions = new Actions(this);
    this.damage = new DamageDisplay(this);
    this.attack = new CasterAttack(this);
  }

  #close(clearMeddle: boolean): void {
    const { caster } = this.play;
    const meddling = clearMeddle ? this.units.timeOutEffects.map(unit => unit.resId) : [];
    this.#isRunning = false;
    this.endTime = 0;
    this.leaveCaster();
    runGuarded(() => this.onEnd(), false);
    this.units.end();
    for (const resId of meddling) {
      for (const layer of caster ? [caster.topEffectLayer, caster.bottomEffectLayer] : []) endEffectsIn(layer, resId);
    }
    this.finishUse();
    this.scope.end();
    this.attack.end();
    // Whoever has ended the play may still be inside one of its calls, so nobody may run it again before the frame ends.
    later.add(this, this.#recycle);
  }

  #recycle(): void {
    this.units.end();
    this.play.dispose();
    ObjectPool.disposeObject(this);
  }
}
