import { ClothHeightConfig } from '#data/roles/ClothHeightConfig';
import { DisplayNode, later, type Rect, type Skeleton } from '#engine';
import { SceneConst } from '#tables/SceneConst';
import { BorrowedBone } from '#ui/animation/BorrowedBone';
import { MovieBitmap } from '#ui/animation/MovieBitmap';
import type { AnimEffect } from '#ui/effects/AnimEffect';
import type { AvatarEffectVO } from '#ui/effects/AvatarEffectVO';
import { BodyEffects } from '#ui/effects/BodyEffects';
import { BodyAnimator } from './BodyAnimator';

/** What one wears, as the server says it. */
interface Logo {
  readonly clothesId?: number;
  readonly horseId?: number;
}

export interface DoubleEffectLook {
  /** Between two frames, in ms. */
  frameGap?: number;
  x?: number;
  y?: number;
}

const { SHADOW, HORSE, CLOTH, STAND, ATTACK, RIDE_STAND, RIDE_ATTACK, ACTNUM, DIRNUM } = BodyAnimator;
const ROLE = 1;
const PRIORITY = 2;
const PET = { y: 10, scale: 0.9 };
const UPPER_HALF: Rect = { x: -350, y: -700, width: 700, height: 470 };

function looping(rateGapTime: number): MovieBitmap {
  return Object.assign(new MovieBitmap(), { rateGapTime, alignCenter: true, mouseEnabled: false });
}

/**
 * A body in a window: clothes on a mount, perhaps with a hero beside it and effects round it. Nothing is loaded or
 * shown before `startPlay`, nor off the stage.
 *
 * Raises "loaded" when something of the body has come to show, and "stopped" with the pose at the end of an action.
 */
export class RoleDisplay extends DisplayNode {
  readonly body = this.addChild(new DisplayNode());

  // How the pose is played. The next drawing shows it.
  /** Which of the pose's animations; 0 for the plain one. */
  actionID = 0;
  loop = true;
  /** With 0 the body stands when its action is over, else it stays in the last pose. */
  endAct = 0;
  /** Shows poses without moving. */
  pause = false;

  /** How far the rider is lifted, in pixels of the body; up is negative. */
  rideChangeH = 0;
  /** Where the hero beside the body stands. */
  _petPosX = -40;

  readonly #parts = [SHADOW, HORSE, CLOTH].map(() => ({ id: 0, borrowed: this.#borrow() }));
  readonly #pet = this.#borrow();
  readonly #effects = new BodyEffects(this);
  readonly #footMovie = looping(100);
  readonly #titleMovie = looping(120);
  #type = 0;
  #job = 0;
  #pose = STAND;
  #dir = 0;
  #playSpeed = 1;
  #bodyScale = 0.5;
  #half: Rect | null = null;
  #petMode: { readonly res: number | string } | null = null;
  #isPlaying = false;

  constructor(type = ROLE, job = 1, bodyScale = 0.5) {
    super();
    this.hitArea = { x: -80, y: -200, width: 160, height: 200 };
    this.on('enter', this, this.#enter).on('leave', this, this.#leave);
    this.init(type, job, bodyScale);
  }

  /** Takes everything off if it becomes another kind of body: 1 is a role, any other a mount alone. */
  init(type = 0, job = 1, bodyScale = 0.5): void {
    this.bodyScale = bodyScale;
    if (type === this.#type && job === this.#job) return;
    this.#type = type;
    this.#job = job;
    this.#giveBack();
    for (const part of this.#parts) part.id = 0;
    this.rideChangeH = 0;
    this.#pose = type === ROLE ? STAND : RIDE_STAND;
  }

  /** Dresses a part of the body; 0 takes it off. */
  setEquipId(part: number, id: number | string): void {
    const dressed = this.#parts[part]!;
    if (Number(id) === dressed.id) return;
    dressed.id = Number(id);
    dressed.borrowed.giveBack();
    if (part === HORSE) this.rideChangeH = 0;
    this.#drawLater();
  }

  getWeaponEquipId(part: number): number {
    return this.#parts[part]!.id;
  }

  updateLogo({ clothesId = 0, horseId = 0 }: Logo): void {
    this.setEquipId(CLOTH, clothesId);
    this.setEquipId(HORSE, horseId);
  }

  get pose(): number {
    return this.#pose;
  }
  set pose(value: number) {
    this.#pose = value >= 0 && value < ACTNUM ? value : STAND;
    this.#drawLater();
  }

  /** Clockwise from up, 0 to 7. */
  get dir(): number {
    return this.#dir;
  }
  set dir(value: number) {
    this.#dir = value >= 0 && value < DIRNUM ? value : 0;
    this.#drawLater();
  }

  /** 1 is the usual speed. */
  get playSpeed(): number {
    return this.#playSpeed;
  }
  set playSpeed(value: number) {
    this.#playSpeed = value;
    this.#drawLater();
  }

  get bodyScale(): number {
    return this.#bodyScale;
  }
  set bodyScale(value: number) {
    this.#bodyScale = value;
    this.body.scale(value);
    this.#placeBody();
  }

  /** The hero beside the body. */
  get petMode(): { readonly res: number | string } | null {
    return this.#petMode;
  }
  set petMode(value: { readonly res: number | string } | null | undefined) {
    this.#petMode = value ?? null;
    this.#drawLater();
  }

  playAction(pose: number, actionID: number, endAct = 0, loop = false): void {
    Object.assign(this, { pose, actionID, endAct, loop });
  }

  startPlay(): void {
    if (!this.#isPlaying && this.onStage) this.#resume();
    this.#isPlaying = true;
    this.#drawLater();
  }

  /** Halts the body and its effects as they are. */
  stopPlay(): void {
    this.#isPlaying = false;
    for (const { borrowed } of this.#parts) borrowed.bone?.stop();
    this.#pet.bone?.stop();
    this.#rest();
  }

  /** Shows only what lies in a part of the body, and puts that part's lower edge to the display's place. */
  drawHalfBody(part = UPPER_HALF): void {
    this.#half = part;
    this.body.clip = part;
    this.body.clipShifts = true;
    this.#placeBody();
  }

  /** Adds an effect, or begins it anew. */
  addEffect(record: AvatarEffectVO): AnimEffect {
    return this.#effects.add(record);
  }

  /** Takes an effect away, or all of them. */
  removeEffect(effId: number | string = 0): void {
    this.#effects.remove(effId);
  }

  /** Plays several effects together, the first of them in front of the body, with a pause after each round, in ms. */
  setDoubleEffs(effIds: readonly string[] | null, gap = 0, look: DoubleEffectLook = {}): void {
    const { frameGap = 120, x: offsetX = 0, y: offsetY = 0 } = look;
    this.#effects.setDouble(effIds, gap, { frameGap, offsetX, offsetY });
  }

  /** Loops an atlas under the body; "" takes it away. */
  setFootMovie(url: string): void {
    this.#showMovie(this.#footMovie, url, 0);
  }

  /** Loops an atlas over the body; "" takes it away. */
  setTitle(url: string, y = -50): void {
    this.#titleMovie.y = y;
    this.#showMovie(this.#titleMovie, url, this.numChildren);
  }

  protected override measureWidth(): number {
    return 0;
  }
  protected override measureHeight(): number {
    return 0;
  }

  protected override destroyed(): void {
    this.#giveBack();
  }

  #borrow(): BorrowedBone {
    return new BorrowedBone(bone => {
      bone.on('stopped', this, this.#endAction);
      this.#drawLater();
    });
  }

  #giveBack(): void {
    for (const { borrowed } of this.#parts) borrowed.giveBack();
    this.#pet.giveBack();
  }

  #placeBody(): void {
    const scale = this.#bodyScale;
    if (this.#half) this.body.move(this.#half.x * scale, -this.#half.height * scale);
  }

  #showMovie(movie: MovieBitmap, url: string, index: number): void {
    const isOther = url !== movie.source;
    movie.source = url;
    if (!url) movie.removeSelf();
    else if (isOther) this.addChildAt(movie, index);
    if (isOther && url) movie.play();
  }

  #enter(): void {
    if (!this.#isPlaying) return;
    this.#drawLater();
    this.#resume();
  }

  #leave(): void {
    this.#rest();
    this.#giveBack();
  }

  #resume(): void {
    this.#effects.play();
    if (this.#footMovie.parent) this.#footMovie.play();
  }

  #rest(): void {
    this.#effects.pause();
    this.#footMovie.stop();
  }

  #drawLater(): void {
    later.add(this, this.#draw);
  }

  #draw(): void {
    if (!this.#isPlaying || !this.onStage) return;
    for (const part of this.#type === ROLE ? [SHADOW, HORSE, CLOTH] : [HORSE]) this.#drawPart(part);
    this.#drawPet();
    const bones = this.#parts.map(part => part.borrowed.bone);
    for (const bone of bones) if (bone && bone !== bones[HORSE]) bone.y = this.rideChangeH;
    if (bones.some(bone => bone)) this.raise('loaded');
  }

  #drawPart(part: number): void {
    const { id, borrowed } = this.#parts[part]!;
    const rides = this.#pose >= RIDE_STAND || ClothHeightConfig.isHorseSpec(id);
    if (!id || (part === HORSE && !rides)) return;
    borrowed.ask(SceneConst.EquipPathName[part]! + id, id, PRIORITY);
    if (part === HORSE) this.rideChangeH = BodyAnimator.liftOn(id);
    if (borrowed.bone) this.#play(this.body.addChildAt(borrowed.bone, part));
  }

  #play(bone: Skeleton): void {
    const { actionID, loop, pause } = this;
    const restarts = this.#pose === ATTACK || this.#pose === RIDE_ATTACK;
    bone.scaleX = BodyAnimator.scaleXOf(this.#dir);
    bone.playbackRate = this.#playSpeed;
    try {
      bone.play(`${BodyAnimator.num2pos[this.#pose]}${actionID > 0 ? actionID : ''}`, loop, restarts);
    } catch (fault) {
      console.warn((fault as Error).message);
    }
    if (pause) bone.currentTime = 0;
  }

  #drawPet(): void {
    const pet = this.#petMode;
    if (!pet) {
      this.#pet.giveBack();
      return;
    }
    this.#pet.ask(SceneConst.EquipPathName[CLOTH]! + pet.res, pet.res, PRIORITY);
    const { bone } = this.#pet;
    if (!bone) return;
    this.addChild(bone)
      .move(this._petPosX, PET.y)
      .scale(PET.scale * this.#bodyScale);
    bone.playbackRate = this.#playSpeed;
    bone.play('stand', true, false);
  }

  /** The first part whose action is over ends it for all. */
  #endAction(): void {
    const { pose } = this;
    if (this.loop || this.endAct) return;
    this.playAction(STAND, 0, 0, true);
    this.raise('stopped', pose);
  }
}
