import { DebugAlert } from '#core/DebugAlert';
import { ObjectPool } from '#core/objects/ObjectPool';
import { RunScope } from '#core/schedule/RunScope';
import { TimerManager } from '#core/schedule/TimerManager';
import { TimeUtil } from '#core/text/TimeUtil';
import { clock, type DisplayNode, type PointerInfo } from '#engine';
import type { animalVo, HuntingRefresh_C } from '#proto';
import { ClientConst } from '#tables/ClientConst';
import { ClipUtil } from '#ui/controls/ClipUtil';
import { type GroundRow, groundPicture, HuntConfig, type PreyRow } from '../../HuntConfig';
import { HuntGameUI } from '../ui/HuntGameUI';
import { Bow } from './Bow';
import { Fate, HuntAnimal } from './HuntAnimal';
import { HuntBlock } from './HuntBlock';
import { HuntMarks } from './HuntMarks';

/** What the game tells of itself. */
export interface HuntReports {
  second(): void;
  /** The type is a `Fate`. */
  gone(uid: number, type: number): void;
  timeUp(): void;
}

/** The text that asks before the player leaves without his rewards. */
export const ASK_LEAVE = 7050702;

const USUAL_SECONDS = 60;
const COUNTDOWN = 3;
const TICK_MS = 1000;
const HIT_ODDS = 0.9;

/** A game of the hunt: the clock, the scene with its prey, and the bow. */
export class HuntGame extends HuntGameUI {
  /** The countdown is over, and the time is not. */
  isPlaying = false;
  /** The prey in the scene, by the server's ids. */
  readonly prey = new Map<number, HuntAnimal>();

  readonly #config = HuntConfig.getInstance();
  readonly #bow = new Bow(this.boxScene);
  readonly #marks = new HuntMarks(this.flyLayer);
  /** Owns all that the running game has started. */
  #run: RunScope | undefined;
  #limit = USUAL_SECONDS;
  #seconds = 0;
  #kills: number[] = [];
  #waiting: HuntingRefresh_C | undefined;
  #lastShot = Number.NEGATIVE_INFINITY;

  constructor(private readonly reports: HuntReports) {
    super();
    this.boxScene.on('move', this, this.#aim).on('press', this, this.#shoot);
  }

  /** The time is up, or the player has left. */
  get isOver(): boolean {
    return !this.#run;
  }

  onStartGame(ground: GroundRow): void {
    this.clear();
    const run = (this.#run = new RunScope());
    const hasCard = !!this.#config.mainMesg?.buyTq;
    const mark = hasCard
      ? { text: '(已激活)', color: ClientConst.GREEN }
      : { text: '(未激活)', color: ClientConst.RED };
    for (const label of [this.lblActive1, this.lblActive2]) Object.assign(label, mark);
    this.bg.skin = groundPicture(ground);
    for (const piece of this.#config.getBlockByMap(ground.sceneId)) this.things.addChild(HuntBlock.take(piece, run));
    this.#sortByDepth();
    this.kills.show((this.#kills = []));
    this.#limit = ground.condition || USUAL_SECONDS;
    this.#showTime(this.#limit);
    this.#seconds = COUNTDOWN;
    this.#showCountdown();
    TimerManager.setInterval(this.#tick, this, TICK_MS);
  }

  /** What comes during the countdown waits for its end; what comes after the game is dropped. */
  onRefresh(refresh: HuntingRefresh_C): void {
    if (!this.isPlaying) {
      this.#waiting = this.#run && refresh;
      return;
    }
    for (const prey of refresh.vos) this.#spawn(prey);
    this.#sortByDepth();
  }

  /** Empties the scene, and tells nobody. */
  clear(): void {
    TimerManager.clearInterval(this.#tick, this);
    this.#run?.end();
    this.#run = this.#waiting = undefined;
    this.isPlaying = false;
    this.prey.clear();
    this.btnShoot.onCountDownEnd();
  }

  #tick(): void {
    this.#seconds--;
    if (this.isPlaying) this.#playOn();
    else if (this.#seconds > 0) this.#showCountdown();
    else this.#begin();
  }

  #begin(): void {
    this.isPlaying = true;
    this.imgStart.visible = false;
    this.#seconds = this.#limit;
    if (this.#waiting) this.onRefresh(this.#waiting);
    this.#waiting = undefined;
  }

  #playOn(): void {
    this.#showTime(this.#seconds);
    if (this.#seconds > 0) {
      this.reports.second();
      return;
    }
    this.clear();
    this.reports.timeUp();
  }

  #showCountdown(): void {
    this.imgStart.visible = true;
    this.imgStart.skin = `huntGame/${this.#seconds}.png`;
  }

  #showTime(seconds: number): void {
    this.lblPro.text = TimeUtil.getTime5(seconds);
    ClipUtil.setRectMask(this.pro, this.pro, seconds / this.#limit);
  }

  #spawn({ uid, templateId, point }: animalVo): void {
    const kind = this.#config.getAnimById(templateId);
    const place = this.#config.getPointById(point);
    if (this.prey.has(uid)) DebugAlert.alert_message(`重复添加猎物 uid:${uid}`);
    else if (kind && place) {
      const prey = this.things.addChild(ObjectPool.getObject(HuntAnimal));
      this.prey.set(uid, prey);
      prey.appear(kind, place, this.#run!, fate => this.#onGone(uid, kind, fate));
    }
  }

  /** What stands lower on the screen covers what stands higher. */
  #sortByDepth(): void {
    const things = this.things.children as readonly (HuntAnimal | HuntBlock)[];
    this.things.orderChildren([...things].sort(({ place: a }, { place: b }) => a.y - b.y || a.x - b.x));
  }

  #onGone(uid: number, { quality }: PreyRow, fate: number): void {
    this.prey.delete(uid);
    if (fate === Fate.KILLED) this.#kills[quality - 1] = (this.#kills[quality - 1] ?? 0) + 1;
    this.kills.show(this.#kills);
    this.reports.gone(uid, fate);
  }

  #aim({ stageX: x, stageY: y }: PointerInfo): void {
    if (this.isPlaying) this.imgGong.rotation = this.#bow.angleTo(this.boxScene.fromStage({ x, y }));
  }

  /** Scenery neither takes nor stops an arrow. */
  #shoot(event: PointerInfo): void {
    const { shootCD } = this.#config.base;
    if (!this.isPlaying || clock.steady() - this.#lastShot < shootCD) return;
    const point = { x: event.stageX, y: event.stageY };
    const isHit = (thing: DisplayNode): thing is HuntAnimal => thing instanceof HuntAnimal && thing.isUnder(point);
    const target = this.things.children.filter(isHit).at(-1);
    const life = target?.life;
    this.#lastShot = clock.steady();
    this.#aim(event);
    this.gongEff.play(1);
    this.btnShoot.startCooling(shootCD, this.btnShoot.skin);
    this.#bow.shoot(this.#run!, this.boxScene.fromStage(point), target?.place.scale, () => {
      if (target && target.life === life && target.hp > 0) this.#strike(target);
    });
  }

  #strike(prey: HuntAnimal): void {
    if (Math.random() >= HIT_ODDS) {
      prey.dodge();
      this.#marks.showMiss(this.#run!, prey);
      return;
    }
    prey.onHit();
    if (!prey.hp) this.#marks.showKill(this.#run!, prey);
  }
}
