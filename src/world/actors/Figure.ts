import { TweenMin } from '#core/tween/TweenMin';
import { ClothHeightConfig } from '#data/roles/ClothHeightConfig';
import type { LiveThingVO } from '#data/roles/LiveThingVO';
import { DisplayNode, type Handler, later } from '#engine';
import { SceneConst } from '#tables/SceneConst';
import { FilterUtil } from '#ui/animation/FilterUtil';
import { SharedTextures } from '#ui/animation/SharedTextures';
import { BodyAnimator } from '#ui/bodies/BodyAnimator';
import type { BodyOwner } from '#ui/bodies/BodyOwner';
import { UIEffectManager } from '#ui/effects/UIEffectManager';
import { LiveThing } from '#world/things/LiveThing';
import type { ThingMap } from '#world/things/ThingMap';
import { Footing } from './Footing';
import { SlowTurn } from './SlowTurn';

/** What follows when a body's action has ended. */
export const EndAct = { stand: 0, loop: 1, hold: 2, attackStand: 3 } as const;

const { STAND, WALK, RUN, ATTACK, ATTACK_STAND, HIT, DIE, RIDE_STAND, RIDE_ATTACK } = BodyAnimator;
/** Each pose on a mount is so many after that on foot. */
const RIDING = RIDE_STAND - STAND;
const DOWN = 4;

/**
 * The body of an actor: its poses, its mount, where it faces, and its shadow.
 *
 * `pose` is what the actor is doing and `animal.pose` what is played. They differ while an attack locks the body.
 */
export class Figure extends LiveThing implements BodyOwner {
  readonly bodyLayer = this.addChild(Object.assign(new DisplayNode(), { name: 'bodyLayer' }));
  readonly animal = new BodyAnimator();
  selfScale = 1;
  /** The next layout measures the body. */
  needCalHeight = false;
  flyState = false;

  /** An `EndAct`. */
  endAct: number = EndAct.loop;
  /** No attack locks the body. */
  animUnLock = true;
  /** A skill holds it, whatever `canControl` was set to. */
  playAttack = false;
  /** Run with the actor and whether it was played out, when an attack or a death has ended. */
  attackPlayEndHandler: Handler | null = null;

  rideHorseId = 0;
  /** Its mount has motions for a rider. On any other the rider stands. */
  hasRideAct = false;

  shadowTexture = SharedTextures.miniShadow;
  readonly footing = new Footing();

  readonly #turn = new SlowTurn(this.animal);
  #pose = STAND;
  #canControl = true;
  #isStone = false;
  #rideChangeH = 0;
  #shadowAlpha = 1;
  #hidesShadow = false;

  override init(record?: LiveThingVO, zoom = 1): void {
    super.init(record);
    if (!record) return;
    this.animal.init(this);
    this.animal.actSpeed = this.alpha = 1;
    this.#turn.face(record.dir);
    this.pose = STAND;
    this.endAct = EndAct.loop;
    this.selfScale = zoom;
    this.bodyLayer.y = 0;
  }

  override setBG(map: ThingMap): void {
    super.setBG(map);
    this.bodyLayer.scale((this.onFightMap ? SceneConst.fightScale : SceneConst.mainScale) * this.selfScale);
    this.animal.playSpeed = map.sceneVO?.beiSpeed ?? 1;
    this.footing.enter(map.floorLayer);
    this.invalidateShadow();
  }

  override removeFromScene(): void {
    this.footing.leave();
    super.removeFromScene();
  }

  get pose(): number {
    return this.#pose;
  }
  set pose(value: number) {
    if (value === this.#pose) return;
    this.#pose = value;
    this.invalidateHeight();
  }

  /** It takes orders. */
  get canControl(): boolean {
    return this.#canControl && !this.playAttack;
  }
  set canControl(value: boolean) {
    this.#canControl = value;
  }

  get isAlive(): boolean {
    return (this.liveVO?.hp ?? 0) > 0;
  }

  /** The dead do not stand up. */
  onStand(): void {
    if (this.isAlive) this.takePose(STAND, this.standingPose);
  }

  onAttackStand(): void {
    if (this.liveVO) this.takePose(ATTACK_STAND, ATTACK_STAND + (this.isRideHorse ? RIDING : 0), EndAct.stand);
  }

  toWalk(): void {
    this.takePose(WALK, this.#movingPose(WALK));
  }

  toRun(): void {
    if (this.pose !== RUN || this.animal.pose !== RUN) this.takePose(RUN, this.#movingPose(RUN));
  }

  /** Plays an action whether the body is locked or not. What the actor is doing stays as it is. */
  playAction(pose: number, actionId: number, speed: number, endAct: number = EndAct.stand): void {
    this.#playBody(this.#mounted(pose), actionId, speed);
    this.endAct = endAct;
    this.needCalHeight = true;
  }

  toHit(): void {
    this.playAction(HIT, 0, 1);
  }

  onAttack(): void {
    this.pose = ATTACK;
    this.#playBody(ATTACK);
    this.endAct = EndAct.stand;
  }

  /** Falls and stays down. */
  onDead(): void {
    this.pose = DIE;
    this.#playBody(DIE, 0, this.animal.actSpeed);
    this.endAct = EndAct.hold;
  }

  /** Counts as dead from now on. */
  toDie(): void {
    this.pose = DIE;
    this.isMouseTarget = false;
  }

  /** Freezes at the end of its present action, or comes to life again. */
  toStone(on = true, gray = true, standFirst = true): void {
    if (!this.liveVO) return;
    this.#isStone = false;
    if (!on) this.animUnLock = true;
    if (!on || standFirst) this.onStand();
    this.#isStone = on;
    this.endAct = on ? EndAct.hold : EndAct.loop;
    if (on) this.animal.draw();
    if (on && gray) this.addFilter(FilterUtil.GRAY_MATRIX);
    else this.cleanFilter(FilterUtil.GRAY_MATRIX);
  }

  /** The body's action has ended. */
  play(): void {
    const ended = this.endedPose;
    if (ended === ATTACK || ended === DIE) {
      this.attackPlayEndHandler?.run(this, true);
      if (!this.canControl || !this.animUnLock) return;
    }
    if (!this.#isStone) this.goOn();
  }

  /** Faces a direction, slowly through those between. False for an actor that never turns. */
  toturn(direction: number, slow = false): boolean {
    const dir = direction >= 0 && direction < BodyAnimator.DIRNUM ? direction : DOWN;
    const record = this.liveVO;
    if (slow && record?.dir !== dir) this.#turn.start(dir);
    else this.#turn.face(dir);
    if (record) record.dir = dir;
    return true;
  }

  /** Dresses a part of the body; 0 takes it off. */
  setEquipId(part: number, id: number): void {
    if (part === BodyAnimator.HORSE) this.setRideHorse(id);
    this.animal.setEquipId(part, id);
    if (part === BodyAnimator.SHADOW) this.invalidateShadow();
  }

  getEquipId(part: number): number {
    return this.animal.getEquipId(part);
  }

  /** Where the body is drawn beside its place. */
  set bodyOffset(offset: readonly [x: number, y: number] | null | undefined) {
    this.bodyLayer.move(offset?.[0] ?? 0, offset?.[1] ?? 0);
  }

  get isRideHorse(): boolean {
    return this.rideHorseId > 0;
  }

  /** It is carried by a mount, on which it stands still. */
  get driveState(): boolean {
    return this.isRideHorse && !this.hasRideAct;
  }

  /** How far its mount lifts it; up is negative. */
  get rideChangeH(): number {
    return this.#rideChangeH;
  }
  set rideChangeH(value: number) {
    if (value !== this.#rideChangeH) this.invalidateHeight();
    this.#rideChangeH = value;
  }

  setRideHorse(id: number): void {
    const { animal, pose } = this;
    if (id === this.rideHorseId) return;
    this.rideHorseId = id;
    this.hasRideAct = !ClothHeightConfig.isHorseSpec(id);
    if (pose !== ATTACK && pose !== RIDE_ATTACK) animal.actionID = 0;
    if (pose === RUN || pose === WALK) animal.pose = this.#movingPose(pose);
    else if (animal.pose >= RIDE_STAND !== this.#usesRidePoses) animal.pose = this.#mounted(pose);
    if (!this.isRideHorse) this.rideChangeH = animal.rideChangeH = 0;
    animal.refreshRideState();
    this.invalidateShadow();
    this.invalidateHeight();
  }

  /** Below 1 the flat shadow is not seen. */
  get shadowAlpha(): number {
    return this.#shadowAlpha;
  }
  set shadowAlpha(value: number) {
    this.#shadowAlpha = value;
    this.refreshShadow();
  }

  /** A body that draws no shadow of its own gets a flat one. */
  refreshShadow(): void {
    const casts = !!this.liveVO && this.visible && !this.#hidesShadow;
    const drawsItsOwn = this.getVisible() && this.getEquipId(BodyAnimator.SHADOW) > 0;
    this.footing.showShadow(casts && !drawsItsOwn && this.#shadowAlpha >= 1 ? this.shadowTexture : undefined);
    if (casts) this.animal.refreshShadow();
  }

  /** For the rest of this use. */
  hideShadow(): void {
    this.#hidesShadow = true;
    this.footing.dropMarker();
    this.refreshShadow();
  }

  /** Marks the floor under a boss. */
  setFront(): void {
    this.footing.addMarker();
    this.footing.floorEff!.visible = this.visible && this.getVisible();
  }

  removeFloorEff(): void {
    this.footing.dropMarker();
  }

  protected get standingPose(): number {
    return this.#mounted(STAND);
  }

  /** The pose by which `play` tells what has ended. */
  protected get endedPose(): number {
    return this.animal.pose;
  }

  /** How tall it counts while its body's size is not known. */
  protected get guessedHeight(): number {
    return SceneConst.DefaultBodyHeight;
  }

  /** Begins what follows an action. */
  protected goOn(): void {
    if (this.pose === STAND || this.endAct === EndAct.stand) this.onStand();
    else if (this.endAct === EndAct.attackStand) this.onAttackStand();
  }

  /** Says what the actor does now. A locked body goes on with its attack, and one of stone stays as it is. */
  protected takePose(pose: number, bodyPose: number, endAct: number = EndAct.loop, actionId = 0): void {
    this.pose = pose;
    if (this.#isStone) return;
    if (this.animUnLock) this.#playBody(bodyPose, actionId);
    this.endAct = endAct;
  }

  protected invalidateHeight(): void {
    this.needCalHeight = true;
    this.invalidateDisplayList();
  }

  protected invalidateShadow(): void {
    later.add(this, this.refreshShadow);
  }

  /** The sizes of bodies are those that they have in a fight. It can be picked from its head down to the floor. */
  protected measureBody(): void {
    const share = this.bodyLayer.scaleX / SceneConst.fightScale;
    const height = this.animal.getClothHeight() * share;
    this.needCalHeight = !(height > 0);
    this.bodyHeight = height > 0 ? height : this.guessedHeight;
    this.bodyHalfWidth = this.animal.clothHalfWidth;
    const half = this.bodyHalfWidth * share;
    const top = this.rideChangeH - this.bodyHeight;
    this.boundRect = { x: -half, y: top, width: 2 * half, height: -top };
  }

  protected override moved(): void {
    this.footing.moveTo(this.pixx, this.pixy);
  }

  /** Filters colour the body only. */
  protected override filtersChanged(): void {
    this.bodyLayer.filters = this.filterArr;
  }

  protected override renew(): void {
    const { bodyLayer } = this;
    this.attackPlayEndHandler?.release();
    this.attackPlayEndHandler = null;
    this.#turn.face(0);
    this.animal.dispose();
    this.footing.dropMarker();
    TweenMin.kill(bodyLayer);
    UIEffectManager.getInstance().breakShake(bodyLayer);
    Object.assign(bodyLayer, { x: 0, y: 0, alpha: 1, rotation: 0, visible: true });
    super.renew();

    this.#pose = STAND;
    this.#canControl = this.animUnLock = true;
    this.#isStone = this.#hidesShadow = this.playAttack = this.flyState = this.hasRideAct = this.needCalHeight = false;
    this.#rideChangeH = this.rideHorseId = 0;
    this.#shadowAlpha = 1;
  }

  get #usesRidePoses(): boolean {
    return this.isRideHorse && this.hasRideAct;
  }

  #mounted(pose: number): number {
    return this.#usesRidePoses ? pose + RIDING : pose;
  }

  #movingPose(pose: number): number {
    return this.driveState ? STAND : this.#mounted(pose);
  }

  #playBody(pose: number, actionId = 0, speed = 1): void {
    this.animal.actionID = actionId;
    this.animal.actSpeed = speed;
    this.animal.pose = pose;
  }
}
