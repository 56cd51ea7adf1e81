import { LoadPriority } from '#core/resources/LoadPriority';
import { FrameManager } from '#core/schedule/FrameManager';
import { TimerManager } from '#core/schedule/TimerManager';
import type { DrawCommand, Listener } from '#engine';
import { SceneConst } from '#tables/SceneConst';
import { BorrowedBone } from '#ui/animation/BorrowedBone';
import { GraphicsCmdUtil } from '#ui/animation/GraphicsCmdUtil';
import { SharedTextures } from '#ui/animation/SharedTextures';
import { SheetData } from '#ui/animation/SheetData';
import type { Spritesheet } from '#ui/animation/Spritesheet';
import { SpritesheetManager } from '#ui/animation/SpritesheetManager';
import { EffBase, StartType } from './EffBase';
import { type EffectEntry, type EffectTarget, placeInActor, placeOnGround } from './placeOn';
import { type FrameTime, fitTimetable, timetableFrom } from './timetable';

const FOLDER = 'res/atlas/eff/';
const SKELETON_SCALE = 0.4;
const SKELETON_PRIORITY = 3;
/** The last pose of a skeleton shows for a moment. */
const LAST_POSE_MS = 20;
/** Effects with fewer rounds left do not wait for their pictures. */
const MANY_ROUNDS = 9999;

/** The direction whose pictures show each direction, by how many are drawn; mirrored where the two differ. */
const DRAWN: Readonly<Record<number, readonly number[]>> = {
  3: [1, 1, 2, 3, 3, 3, 2, 1],
  5: [0, 1, 2, 3, 4, 3, 2, 1],
  8: [0, 1, 2, 3, 4, 5, 6, 7],
};

/** Plays an effect from a sprite sheet for each direction, or from a skeleton. */
export class AnimEffect extends EffBase {
  static override readonly classType: string = 'com.scene.effect.AnimEffect';

  /** Whoever has made it, and what it keeps with it. */
  owner: object | null = null;
  params: unknown;
  /** Of what the direction depends, for the owner. */
  hasDir = 0;

  resId: number | string = 0;
  /** It is a skeleton. */
  sk = false;
  /** Which of the skeleton's animations. */
  actId = 0;
  /** Begins when its pictures are there, in place of ending at once. */
  waitLoad = false;
  /** How it moves with a target that rides: 1 by as much, another number by so many pixels up. */
  rideUp = 1;
  /** It stands where it is to stand. */
  hasPosed = false;
  target: EffectTarget | null = null;
  magicEff: EffectEntry | null = null;

  /** The next frame. */
  currentFram = 0;
  frameArr: FrameTime[] = [];
  sheet: Spritesheet | null = null;

  /** Called once, at the end of a round. */
  completeCallBack: Listener | null = null;
  completeCaller: object | null = null;
  completeParams: readonly unknown[] | null = null;

  readonly #borrowed = new BorrowedBone(
    () => this.#isShown && this.#playBone(),
    () => this.#onLost(),
  );
  #isShown = false;
  #dir = 0;
  #command?: DrawCommand;

  /** Chooses what to play. Without an id it takes up again what it had. A skeleton may be given a scale. */
  init(resId: number | string = 0, sk: boolean | number = false, scale = 0): void {
    if (resId) Object.assign(this, { resId, sk: !!sk, visible: true });
    if (!this.resId) return;
    this.isActive = true;
    this.#giveBack();
    if (this.sk) {
      this.scale(scale || SKELETON_SCALE);
      this.#borrowed.ask(FOLDER + this.resId, this.resId, SKELETON_PRIORITY);
      return;
    }
    const { MAGIC_EFFECT: proType } = LoadPriority;
    const sheetData = new SheetData({ url: `${FOLDER}${this.resId}_`, resId: Number(this.resId) || 0, proType });
    this.sheet = SpritesheetManager.instance.getSpritesheet(sheetData, this.resDir);
  }

  /** Has it stand on an actor, as its entry says. */
  initPosParam(target: EffectTarget | null, entry: EffectEntry | null): void {
    this.target = target;
    this.magicEff = entry;
  }

  /** Clockwise from up, 0 to 7. */
  get dir(): number {
    return this.#dir;
  }
  set dir(value: number) {
    this.#dir = Math.max(0, value);
    this.#mirror();
  }

  /** The direction whose pictures are shown. */
  get resDir(): number {
    return (DRAWN[SceneConst.effDir] ?? DRAWN[3]!)[this.#dir] ?? 0;
  }

  /** The present round is the last. */
  endAfterRound(): void {
    const { bone } = this.#borrowed;
    this.playCount = 1;
    if (bone?.playing) bone.play(this.#animation, false, false);
  }

  /** Skeletons have no frames that they could share with others. */
  override start(type: number = StartType.withCast): void {
    super.start(this.sk && type === StartType.dependent ? StartType.withCast : type);
  }

  override pause(): void {
    super.pause();
    this.#isShown = false;
    this.#borrowed.bone?.stop();
  }

  override rePlay(): void {
    this.currentFram = 0;
    super.rePlay();
    if (this.sk) this.show();
  }

  /** Begins an effect that depends on another, at a frame of the timetable that both share. */
  startDependPlay(frame: number, timetable: FrameTime[]): void {
    const { sheet } = this;
    if (!sheet?.endFrame || frame >= sheet.endFrame) {
      this.playComplete();
      return;
    }
    this.currentFram = frame + 1;
    this.frameArr = timetable;
    fitTimetable(timetable, this.#durations(sheet), FrameManager.currentTimer);
    this.#place();
    this.run();
    this.#drawTimed(sheet);
  }

  protected override get staysAtEnd(): boolean {
    return !!this.magicEff?.stopLast;
  }

  protected override show(): void {
    this.#isShown = true;
    if (this.#borrowed.bone) this.#playBone();
  }

  protected override step(now: number): void {
    const { sheet, startType } = this;
    if (!sheet) return;
    if (startType !== StartType.placed && startType >= StartType.byTimetable) this.#stepByTimetable(now, sheet);
    else this.#stepByRound(now, sheet);
  }

  protected override onClearHander(): void {
    super.onClearHander();
    TimerManager.clearTimeout(this.playComplete, this);
    this.#giveBack();
    if (this.#command) this.#command.texture = SharedTextures.emptyTexture;
    this.owner = this.target = this.magicEff = null;
    this.completeCallBack = this.completeCaller = this.completeParams = null;
    this.params = undefined;
    this.resId = this.actId = this.hasDir = this.currentFram = this.dir = 0;
    this.sk = this.waitLoad = this.hasPosed = this.#isShown = false;
    this.rideUp = 1;
    this.frameArr = [];
  }

  /** Draws the frames of a sheet. */
  protected get bmp(): DrawCommand {
    this.#command ??= GraphicsCmdUtil.addTexture(this.graphics, SharedTextures.emptyTexture, 0, 0, true);
    return this.#command;
  }

  #giveBack(): void {
    this.#borrowed.giveBack(SceneConst.sceneResDispDelay);
    this.sheet = null;
  }

  #place(inActor = false): void {
    const { target, magicEff } = this;
    if (this.hasPosed || !target || !magicEff) return;
    this.hasPosed = true;
    if (inActor) placeInActor(this, target, magicEff, this.rideUp);
    placeOnGround(this, target, magicEff, this.rideUp);
  }

  #stepByRound(now: number, sheet: Spritesheet): void {
    if (this.startType >= 0) this.#place(true);
    if (!this.#hasFrames(sheet)) return;
    if (this.currentFram >= sheet.endFrame && !this.#nextRound()) return;
    this.#drawFrame(sheet, this.currentFram++);
    this.nextTime = now + this.frameGap;
  }

  /** While there are none, an effect that does not wait for them ends. */
  #hasFrames(sheet: Spritesheet): boolean {
    if (sheet.endFrame) return true;
    // A sheet that was lost is asked for again.
    if (this.waitLoad || this.playCount >= MANY_ROUNDS) sheet.loadSheet(this.resDir);
    else this.playComplete();
    return false;
  }

  /** False when the last round is over. */
  #nextRound(): boolean {
    this.playCount--;
    const goesOn = this.playCount > 0;
    if ((goesOn || this.startType < 0) && !this.survives(() => this.#tellRound())) return false;
    if (goesOn) this.currentFram = 0;
    else this.#endRounds();
    return goesOn;
  }

  #endRounds(): void {
    this.nextTime = Number.POSITIVE_INFINITY;
    this.playComplete();
  }

  #tellRound(): void {
    const { completeCallBack, completeCaller, completeParams } = this;
    this.completeCallBack = this.completeCaller = this.completeParams = null;
    completeCallBack?.apply(completeCaller, (completeParams ?? []) as never[]);
  }

  #stepByTimetable(now: number, sheet: Spritesheet): void {
    if (!this.#hasFrames(sheet)) return;
    const { endFrame } = sheet;
    if (this.currentFram >= endFrame) {
      this.#endRounds();
      return;
    }
    if (!this.frameArr.length) {
      this.#place();
      this.frameArr = timetableFrom(this.currentFram++, this.#durations(sheet), now);
    }
    while (this.currentFram < endFrame && this.frameArr[this.currentFram]!.startTime < now) this.currentFram++;
    this.#drawTimed(sheet);
  }

  /** Draws the frame before the next one until that is due. */
  #drawTimed(sheet: Spritesheet): void {
    const frame = this.currentFram - 1;
    const { startTime, delayTime } = this.frameArr[frame]!;
    this.#drawFrame(sheet, frame);
    this.nextTime = startTime + delayTime;
  }

  #durations({ frames }: Spritesheet): readonly number[] {
    return this.frameGap ? frames.map(() => this.frameGap) : frames;
  }

  #drawFrame(sheet: Spritesheet, frame: number): void {
    const { resDir } = this;
    sheet.play(resDir, frame, this.bmp, resDir === this.#dir ? 1 : -1);
  }

  get #animation(): number {
    return this.magicEff?.actId || this.actId;
  }

  /** A skeleton is drawn for the right only. */
  #mirror(): void {
    const { bone } = this.#borrowed;
    if (bone) bone.scaleX = this.#dir < 4 ? 1 : -1;
  }

  #playBone(): void {
    const bone = this.addChild(this.#borrowed.bone!);
    const { target } = this;
    this.#place(true);
    bone.on('stopped', this, this.#onSkPlayEnd);
    this.#mirror();
    if (target) bone.playbackRate = (target.animal?.playSpeed ?? 1) * (this.frameGap || 1);
    try {
      bone.play(this.#animation, this.playCount >= MANY_ROUNDS);
    } catch (fault) {
      console.warn((fault as Error).message);
    }
  }

  /** What plays once would wait for its skeleton for ever. */
  #onLost(): void {
    if (!this.timeOut) TimerManager.setTimeout(this.playComplete, this, LAST_POSE_MS, null, true);
  }

  #onSkPlayEnd(): void {
    this.playCount--;
    if (this.playCount <= 0) {
      TimerManager.setTimeout(this.playComplete, this, LAST_POSE_MS, null, true);
      return;
    }
    this.#borrowed.bone?.play(this.#animation);
    this.#tellRound();
  }
}
