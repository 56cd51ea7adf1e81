import { ObjectPool, type PooledClass } from '#core/objects/ObjectPool';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { IdGenerator } from '#core/schedule/IdGenerator';
import { TimerManager } from '#core/schedule/TimerManager';
import { TweenMin } from '#core/tween/TweenMin';
import { tweenTo } from '#core/tween/tweenTo';
import { SettingManager } from '#data/SettingManager';
import { type DisplayNode, stage, textures } from '#engine';
import type { HPVO } from '#proto';
import { ModuleCommand } from '#tables/ModuleCommand';
import { SharedTextures } from '#ui/animation/SharedTextures';
import type { LiveThing } from '#world/things/LiveThing';
import { LiveThingLayer } from '#world/things/LiveThingLayer';
import { FIGHT_MAP } from '#world/things/ThingMap';
import { BloodFont } from './BloodFont';
import { BloodIconBmp } from './BloodIconBmp';
import { BloodPrefixDigit } from './BloodPrefixDigit';
import { BloodText } from './BloodText';
import type { BloodUI } from './BloodUI';
import { NumberKind } from './NumberKind';
import { lookOf, markOf } from './numberLooks';

/** What a hit does besides its own damage, to its target or to somebody else. */
export interface ExtraHurt {
  readonly type: number;
  readonly changeValue: string | number;
  readonly targetId?: string;
  readonly hp?: HPVO;
}

/** An actor that may sit on a mount. */
type Rider = LiveThing & { readonly rideChangeH?: number };

const UNSEEN_EXTRA = 5;
const EXTRA_GAP_MS = 100;
const STACK = { rise: 120, higher: 40, step: 50, steps: 5 };
const QUEUE = { rise: 130, step: 20, riseMs: 200, stayMs: 2000 };
const FADE_MS = 500;
const GAIN_EFFECT = 100;
const LOSS_EFFECT = 101;

const facesRight = (dir = 0) => dir < 4;

/** The top layer of a map, in which numbers and texts rise from the actors and fade. */
export class HurtTextLayer extends LiveThingLayer {
  /** Takes the texts in its place: the fight's window, so that they are not hidden by it. */
  txtLayer: DisplayNode | undefined;

  /** By fighter: its last number while that is seen, and how many were stacked up to it. */
  readonly #stacks = new Map<LiveThing, { readonly last: BloodUI; readonly count: number }>();
  /** By fighter: its texts, the oldest first. */
  readonly #queues = new Map<LiveThing, readonly BloodText[]>();

  /** Puts an object from its pool in front of the others, or with anything but 1 behind them. */
  getObject<T extends BloodUI>(kind: PooledClass<T>, front = 1): T {
    return this.addChildAt(ObjectPool.getObject(kind), front === 1 ? this.numChildren : 0);
  }

  /** How long something takes here: fights may play faster. */
  getTime(ms: number): number {
    return this.parent?.name === FIGHT_MAP ? SettingManager.getTime(ms) : ms;
  }

  /** Shows damage (below 0), a heal or, for 0, the mark of a `NumberKind`. */
  hurtTextTip(
    caster: LiveThing | undefined,
    target: LiveThing,
    value: number,
    kind: number = NumberKind.plain,
    extras: readonly ExtraHurt[] = [],
  ): void {
    for (let place = extras.length - 1; place >= 0; place--) this.#showExtra(caster, target, extras[place]!, place);
    const shown = value ? this.#number(value, kind, target.onMainMap) : this.#mark(kind);
    if (!shown) return;
    shown.owner = target;
    if (target.onMainMap) this.#hop(shown, target, facesRight(caster?.liveVO?.dir) ? 1 : -1);
    else this.#stack(shown, target, value);
  }

  /** Lets a text rise over a fighter, after those that are still on their way. Without one only the effect plays. */
  onStringBlood(actor: Rider, markup: string, gain: boolean): void {
    if (!markup) {
      this.#playEffect(actor, gain);
      return;
    }
    const text = Object.assign(ObjectPool.getObject(BloodText), { owner: actor, zengyi: gain, moveEnd: false });
    const { x, y } = this.#textStart(actor);
    const queue = this.#queues.get(actor) ?? [];
    const newestFirst = [...queue].reverse();
    const risen = newestFirst.findIndex(earlier => earlier.moveEnd);
    for (const [i, earlier] of newestFirst.entries()) this.#rise(earlier, x, y - QUEUE.rise - QUEUE.step * (i + 1));

    text.text = markup;
    text.moveDelay = this.getTime(QUEUE.riseMs * (risen < 0 ? queue.length : risen));
    (this.txtLayer ?? this).addChild(text).move(x, y).visible = false;
    this.#rise(text, x, y - QUEUE.rise, () => (text.moveEnd = true));
    if (!text.moveDelay) this.#reveal(text);
    this.#queues.set(actor, [...queue, text]);
  }

  /** Ends what floats over an actor. */
  onRemoveBloodTxt(actor: LiveThing, shown: BloodUI): void {
    if (this.#stacks.get(actor)?.last === shown) this.#stacks.delete(actor);
    const left = this.#queues.get(actor)?.filter(text => text !== shown);
    if (left?.length) this.#queues.set(actor, left);
    else this.#queues.delete(actor);
    shown.dispose();
  }

  /** Keeps a number on the stage, at the edge that lies behind its fighter. */
  bloodXRang(x: number, dir: number, width: number): number {
    if (width <= 0) return x;
    return facesRight(dir) ? Math.max(x, width / 2) : Math.min(x, stage.width - width / 2);
  }

  #showExtra(caster: LiveThing | undefined, hit: LiveThing, extra: ExtraHurt, place: number): void {
    const { type, changeValue, targetId, hp } = extra;
    const isOther = !!targetId && targetId !== hit.mParam;
    const target = isOther ? hit.elementLayer?.playerDic(targetId) : hit;
    if (type === UNSEEN_EXTRA || !target) return;
    if (isOther && hp) {
      target.liveVO?.updateHPVO(hp);
      target.liveVO?.dispatchHpChange();
    }
    // By then the actor may have gone, or be somebody else.
    const { life } = target;
    const show = () => target.life === life && this.hurtTextTip(caster, target, +changeValue, NumberKind.extra + type);
    TimerManager.setTimeout(show, this, this.getTime(EXTRA_GAP_MS * place), IdGenerator.newTimeOutId());
  }

  #number(value: number, kind: number, onMainMap: boolean): BloodUI {
    const { prefix, digits, isFont, spacing } = lookOf(value, kind, onMainMap);
    const number = isFont ? this.getObject(BloodFont) : this.getObject(BloodPrefixDigit);
    if (number instanceof BloodFont) number.setDataProvider(textures.find(prefix), digits, spacing);
    else number.setDataProvider(textures.find(prefix), SharedTextures.getDigitalVect(digits), spacing);
    number.num = value;
    return number;
  }

  #mark(kind: number): BloodUI | undefined {
    const url = markOf(kind);
    const picture = url && textures.find(url);
    return picture ? Object.assign(this.getObject(BloodIconBmp), { textBmpd: picture }) : undefined;
  }

  /** In the main scene a number hops up and falls away to one side. */
  #hop(shown: BloodUI, target: LiveThing, side: number): void {
    const { x } = target;
    const start = target.y + target._headHeight + 20;
    const y = start - 30 - 10 * Math.random();
    const done = () => this.onRemoveBloodTxt(target, shown);
    const fall = () => tweenTo(shown, FADE_MS, { factor: 1, scaleX: 0.4, scaleY: 0.4, alpha: 0.1 }, { done });
    shown.move(x, start).curve = [
      { x, y },
      { x: x + 6 * side, y: y - 20 },
      { x: x + 26 * side, y: y + 8 },
    ];
    tweenTo(shown, 200, { y, scaleX: 1.2, scaleY: 1.2 }, { delay: 50, done: fall });
  }

  /** In a fight it rises straight, above those that are still there. */
  #stack(shown: BloodUI, target: LiveThing, value: number): void {
    const count = (this.#stacks.get(target)?.count ?? -1) + 1;
    const rise = STACK.rise + (value >= 0 ? STACK.higher : 0) + (count % STACK.steps) * STACK.step;
    this.#stacks.set(target, { last: shown, count });
    shown.move(this.bloodXRang(target.x, target.liveVO?.dir ?? 0, shown.mWidth), target.y + target._headHeight + 30);
    tweenTo(shown, this.getTime(600), { y: shown.y - rise });
    this.#fade(shown, this.getTime(800));
  }

  #textStart(actor: Rider): { x: number; y: number } {
    const head = { x: actor.x, y: actor.y - actor.bodyHeight + (actor.rideChangeH ?? 0) };
    return this.txtLayer && actor.parent ? this.txtLayer.fromStage(actor.parent.toStage(head)) : head;
  }

  /** Sends a text to its place in the queue. One that is still to show stays as long from then on. */
  #rise(text: BloodText, x: number, y: number, done?: () => void): void {
    const delay = text.visible ? 0 : text.moveDelay;
    TweenMin.kill(text);
    tweenTo(text, this.getTime(QUEUE.riseMs), { x, y }, { delay, begin: () => this.#reveal(text), done });
    if (text.visible) return;
    TweenMin.kill(text.fading);
    this.#fade(text, delay + this.getTime(QUEUE.stayMs));
  }

  #reveal(text: BloodText): void {
    if (text.visible) return;
    text.visible = true;
    this.#playEffect(text.owner!, text.zengyi);
  }

  #playEffect(actor: LiveThing, gain: boolean): void {
    if (!actor.bg) return;
    DispatchManager.dispatchEventN(ModuleCommand.PLAY_MAGIC_EFFECT, actor, gain ? GAIN_EFFECT : LOSS_EFFECT);
  }

  #fade(shown: BloodUI, delay: number): void {
    const done = () => this.onRemoveBloodTxt(shown.owner!, shown);
    tweenTo(shown.fading, this.getTime(FADE_MS), { alpha: 0.1 }, { delay, done });
  }
}
