import { TimerManager } from '#core/schedule/TimerManager';
import { ClothConfig } from '#data/roles/ClothConfig';
import { ClothHeightConfig } from '#data/roles/ClothHeightConfig';
import { LiveThingType } from '#data/roles/LiveThingType';
import { type Listener, later, type Rect, type Skeleton } from '#engine';
import { SceneConst } from '#tables/SceneConst';
import { BorrowedBone } from '#ui/animation/BorrowedBone';
import type { BodyOwner } from './BodyOwner';

const PRIORITY = 1;
const LONGEST_ACTION_MS = 8000;
/** How long an action takes whose skeleton is lost. */
const UNSEEN_ACTION_MS = 600;
const HIT_RATE = 1.5;
const HORSE_HEIGHT = 250;
const HALF_WIDTH = 100;
const MAIN_SCENE = 'BgTile';

interface BodyPart {
  /** The picture shown; 0 for none. */
  id: number;
  /** What it was last given: a shadow keeps it while it is hidden. */
  givenId: number;
  readonly borrowed: BorrowedBone;
}

/** Draws an actor's body: a skeleton each for shadow, mount and clothes, which take the same pose and direction. */
export class BodyAnimator {
  // Parts, the lowest first.
  static readonly SHADOW = 0;
  static readonly HORSE = 1;
  static readonly CLOTH = 2;

  static readonly DIRNUM = 8;
  static readonly ACTNUM = 30;
  // Poses.
  static readonly STAND = 0;
  static readonly WALK = 1;
  static readonly RUN = 2;
  static readonly ATTACK = 3;
  static readonly MAGIC = 4;
  static readonly ATTACK_STAND = 5;
  static readonly HIT = 6;
  static readonly HIT_OFF = 7;
  static readonly DIE = 8;
  static readonly RIDE_STAND = 10;
  static readonly RIDE_WALK = 11;
  static readonly RIDE_RUN = 12;
  static readonly RIDE_ATTACK = 13;
  static readonly RIDE_MAGIC = 14;
  static readonly RIDE_ATTACK_STAND = 15;
  static readonly RIDE_HIT = 16;
  static readonly RIDE_DIE = 18;
  static readonly RIDE_BT_ATTACK = 19;
  static readonly FLY_STAND = 20;
  static readonly FLY_RUN = 22;

  /** The animation of each pose. An action number is put behind it. */
  static readonly num2pos: Readonly<Record<number, string | undefined>> = {
    0: 'stand',
    1: 'walk',
    2: 'run',
    3: 'attack',
    4: 'stand2',
    5: 'attack_stand',
    6: 'hit',
    7: 'hit_off',
    8: 'die',
    10: 'ride_stand',
    11: 'ride_walk',
    12: 'ride_run',
    13: 'ride_attack',
    14: 'ride_magic',
    15: 'ride_attack_stand',
    16: 'ride_hit',
    18: 'ride_die',
    20: 'stand3',
    22: 'fly_run',
    23: 'attack3',
    24: 'attack1',
    25: 'attack2',
    26: 'attack_hold',
    27: 'attack1_pre',
    28: 'attack1_rec',
    29: 'entrance',
  };

  /** Bodies are drawn as they are for the first four directions and mirrored for the others. */
  static scaleXOf(direction: number): number {
    return direction < BodyAnimator.DIRNUM / 2 ? 1 : -1;
  }

  /** How far a mount lifts its rider, in pixels of the body; up is negative. */
  static liftOn(horseId: number): number {
    return -(ClothConfig.getInstance().horseHeight.get(horseId) ?? HORSE_HEIGHT);
  }

  owner: BodyOwner | null = null;
  /** How much faster than usual the owner's present action is. */
  actSpeed = 1;
  /** How far the rider is lifted, in pixels of the body; up is negative. */
  rideChangeH = 0;
  /** The owner has come to the tile to which it was going. */
  reachTile = true;
  /** An effect that begins with the body's action. */
  dependCallBack: Listener | null = null;

  readonly #parts: readonly BodyPart[] = Array.from({ length: 3 }, () => ({
    id: 0,
    givenId: 0,
    borrowed: new BorrowedBone(
      bone => this.#join(bone),
      () => this.#drawLater(),
    ),
  }));
  #partCount = 3;
  #isHorse = false;
  #pose = BodyAnimator.STAND;
  #actionID = 0;
  #dir = 0;
  #playSpeed = 1;
  /** The time of the clothes' animation that is shown still. */
  #heldTime = -1;
  #restarts = false;
  #changed = false;
  #box: Rect = { x: 0, y: 0, width: 0, height: 150 };

  /** Begins to draw an actor. */
  init(owner: BodyOwner, partCount = 3): void {
    this.owner = owner;
    this.#partCount = partCount;
    this.#pose = BodyAnimator.STAND;
    this.rideChangeH = 0;
    this.refreshRideState();
    this.#giveBack();
  }

  dispose(): void {
    TimerManager.clearTimeout(this.#endAction, this);
    this.#giveBack();
    for (const part of this.#parts) part.id = part.givenId = 0;
    this.owner = this.dependCallBack = null;
    this.#pose = BodyAnimator.STAND;
    this.#actionID = this.#dir = this.rideChangeH = 0;
    this.#heldTime = -1;
    this.#changed = false;
    this.actSpeed = 1;
  }

  /** Dresses a part; 0 takes it off. */
  setEquipId(part: number, id: number | string): void {
    const dressed = this.#parts[part]!;
    const picture = Number(id);
    if (picture !== dressed.id) {
      dressed.id = dressed.givenId = picture;
      dressed.borrowed.giveBack(SceneConst.sceneResDispDelay);
    }
    this.#changed = true;
    this.#drawLater();
  }

  /** What a part was given. */
  getEquipId(part: number): number {
    return this.#parts[part]!.givenId;
  }

  /** What a part shows: a flying body has no shadow. */
  getWeaponEquipId(part: number): number {
    return this.#parts[part]!.id;
  }

  /** The owner has taken off or landed. The next drawing shows it. */
  refreshShadow(): void {
    const shadow = this.#parts[BodyAnimator.SHADOW]!;
    if (!shadow.givenId) return;
    shadow.id = this.owner?.flyState ? 0 : shadow.givenId;
    this.#changed = true;
  }

  /** The owner has another record, which may be that of a mount without a rider. */
  refreshRideState(): void {
    this.#isHorse = this.owner?.liveVO?.mType === LiveThingType.HORSE;
  }

  get pose(): number {
    return this.#pose;
  }
  set pose(value: number) {
    const { DIE, HIT, ATTACK, RIDE_ATTACK } = BodyAnimator;
    const isDeadMonster = value === DIE && this.owner?.mType === LiveThingType.MONTYPE;
    const pose = isDeadMonster ? HIT : value;
    const isAttack = pose === ATTACK || pose === RIDE_ATTACK;
    if (isDeadMonster) this.#restarts = true;
    if (pose === this.#pose && !isAttack) return;
    this.#pose = pose;
    this.#restarts = true;
    if (this.owner?.bg?.name === MAIN_SCENE) this.#lock(this.owner, isAttack);
    this.#drawLater();
  }

  /** Which of the pose's animations is played; 0 for the plain one. */
  get actionID(): number {
    return this.#actionID;
  }
  set actionID(value: number) {
    this.#actionID = value;
    this.#drawLater();
  }

  get dir(): number {
    return this.#dir;
  }
  set dir(value: number) {
    this.#dir = Math.trunc(value);
    for (const bone of this.#bones) bone.scaleX = BodyAnimator.scaleXOf(this.#dir);
  }

  /** How much faster than usual the scene plays. */
  get playSpeed(): number {
    return this.#playSpeed;
  }
  set playSpeed(value: number) {
    this.#playSpeed = value;
    this.#drawLater();
  }

  /** How far the clothes' animation has come, in ms. Writing it holds the clothes still there. */
  get currentTime(): number {
    return this.#clothBone?.currentTime ?? 0;
  }
  set currentTime(value: number) {
    this.#heldTime = value;
    if (this.#clothBone) this.#clothBone.currentTime = value;
  }

  /** Shows the parts in the present pose. What is not loaded yet follows when it is. */
  draw(): void {
    const { owner } = this;
    if (!owner?.getVisible()) return;
    const changed = this.#changed;
    this.#changed = false;
    this.#drawParts(owner);
    later.clear(this, this.draw);
    this.#restarts = false;
    this.#lift(owner);
    if (!changed) return;
    owner.needCalHeight = true;
    owner.invalidateDisplayList();
  }

  stop(): void {
    for (const bone of this.#bones) bone.stop();
  }

  getClothHeight(): number {
    return this.#measure().height;
  }

  get clothHalfWidth(): number {
    return Math.floor(this.#measure().width / 2) || HALF_WIDTH;
  }

  /** The box of the whole body, or null while its size is not known. */
  getEquipRect(part = -1): Rect | null {
    if (part >= 0 || !ClothHeightConfig.getClothHeight(this.#clothId)) return null;
    return this.#measure();
  }

  get left(): number {
    return this.#measure().x;
  }
  get top(): number {
    return this.#measure().y;
  }
  get width(): number {
    return this.#measure().width;
  }
  get height(): number {
    return this.#measure().height;
  }

  get #clothId(): number {
    return this.#parts[BodyAnimator.CLOTH]!.id;
  }

  get #clothBone(): Skeleton | null {
    return this.#parts[BodyAnimator.CLOTH]!.borrowed.bone;
  }

  get #bones(): Skeleton[] {
    return this.#parts.map(part => part.borrowed.bone).filter(bone => bone !== null);
  }

  #drawLater(): void {
    later.add(this, this.draw);
  }

  #giveBack(): void {
    for (const part of this.#parts) part.borrowed.giveBack(SceneConst.sceneResDispDelay);
  }

  #join(bone: Skeleton): void {
    bone.on('stopped', this, this.#endAction);
    this.#drawLater();
  }

  /** In the main scene nothing interrupts an attack but another pose, which ends it. */
  #lock(owner: BodyOwner, isAttack: boolean): void {
    owner.animUnLock = !isAttack;
    if (!isAttack) owner.attackPlayEndHandler?.run(owner, false);
  }

  #drawParts(owner: BodyOwner): void {
    const { HORSE, STAND } = BodyAnimator;
    let action = this.#actionID;
    for (const [place, part] of this.#parts.slice(0, this.#partCount).entries()) {
      const carries = place === HORSE && this.#pose !== STAND;
      if (!part.id) {
        part.borrowed.giveBack(SceneConst.sceneResDispDelay);
      } else if (!carries || !owner.hasRideAct) {
        // A mount without motions for its rider's actions stands, and its rider has only the plain ones.
        if (carries) action = 0;
        this.#drawPart(owner, place, carries ? STAND : this.#pose, action);
      }
    }
  }

  #drawPart(owner: BodyOwner, place: number, pose: number, action: number): void {
    const { id, borrowed } = this.#parts[place]!;
    borrowed.ask(this.#folderOf(place) + id, id, PRIORITY);
    if (place === BodyAnimator.HORSE) this.rideChangeH = BodyAnimator.liftOn(id);
    if (borrowed.isLost && place === BodyAnimator.CLOTH) this.#endActionWithin(UNSEEN_ACTION_MS);
    if (!borrowed.bone) return;
    owner.bodyLayer.addChildAt(borrowed.bone, place);
    this.#play(borrowed.bone, borrowed.lacks(pose) ? BodyAnimator.STAND : pose, action);
  }

  #folderOf(part: number): string {
    const isMount = this.#isHorse && part !== BodyAnimator.SHADOW;
    return isMount ? SceneConst.SingleHorsePathName[0]! : SceneConst.EquipPathName[part]!;
  }

  #play(bone: Skeleton, pose: number, action: number): void {
    const { STAND, RIDE_STAND, ATTACK, HIT, num2pos } = BodyAnimator;
    const loops = this.owner!.endAct === 1;
    const restarts = this.#restarts || (pose !== STAND && pose !== RIDE_STAND);
    bone.playbackRate = this.#pose === HIT ? HIT_RATE : this.#playSpeed * this.actSpeed;
    bone.scaleX = BodyAnimator.scaleXOf(this.#dir);
    try {
      bone.play(`${num2pos[pose] ?? ''}${action > 0 ? action : ''}`, loops && pose !== ATTACK, restarts);
    } catch (fault) {
      console.warn(`${bone.template?.url},${num2pos[pose]} ${(fault as Error).message}`);
    }
    if (bone === this.#clothBone && this.#heldTime >= 0) bone.currentTime = this.#heldTime;
    this.#endActionWithin(LONGEST_ACTION_MS);
  }

  /** An action must end even if no skeleton tells of it. */
  #endActionWithin(ms: number): void {
    if (this.owner!.endAct !== 1)
      TimerManager.setTimeout(this.#endAction, this, Math.floor(ms / this.#playSpeed), null, true);
  }

  #lift(owner: BodyOwner): void {
    const horse = this.#parts[BodyAnimator.HORSE]!.borrowed.bone;
    for (const bone of this.#bones) if (bone !== horse) bone.y = this.rideChangeH;
    owner.rideChangeH = this.rideChangeH * owner.bodyLayer.scaleX;
  }

  #endAction(): void {
    const { owner } = this;
    TimerManager.clearTimeout(this.#endAction, this);
    if (!owner) return;
    if (owner.endAct === 2) this.stop();
    else owner.animUnLock = true;
    owner.play();
  }

  #measure(): Rect {
    const size = ClothHeightConfig.getClothHeight(this.#clothId);
    if (size) {
      const { width, height } = size;
      this.#box = { x: -Math.floor(width / 2), y: -height, width, height };
    }
    return this.#box;
  }
}
