import { MagicConst } from '#tables/MagicConst';
import type { Player } from '#world/actors/Player';
import type { Hurt } from '../data/Hurt';
import type { TargetFork } from '../data/MagicArgs';
import { ContinuousData } from '../data/specialRecords';
import { MagicController } from '../MagicController';
import { actorOn, isControlled } from '../MagicScene';
import { MagicUtil } from '../MagicUtil';
import { isPictureMap, spotOf } from '../places';
import { ticketFor } from '../ticket';
import { anchorOf, stretch } from './beams';

/** A skill that needs a living target, and one that falls back on its caster. */
const NEEDS_TARGET = 1;
const HEALS = 7;

const hasChildFork = (forks: readonly TargetFork[]) => forks.some(({ childs }) => childs?.length);

const idsIn = (forks: readonly TargetFork[]): string[] =>
  forks.flatMap(({ uuid, childs = [] }) => [uuid, ...idsIn(childs)]);

function addLastForkChild(forks: readonly TargetFork[], uuid: string): void {
  for (const fork of forks) {
    if (fork.childs?.length) addLastForkChild(fork.childs, uuid);
    else fork.childs = [{ uuid }];
  }
}

/** A chain jumps from the caster to target after target, with a beam along each link. */
export class ContinuousMagic extends MagicController<ContinuousData> {
  static override readonly classType: string = 'com.scene.magic.controller.ContinuousMagic';
  static override readonly classData = ContinuousData;

  /** Hook: by how much a beam is widened, if it is. */
  protected readonly thickness?: number = 2;

  /** Since the last link, in ms. */
  protected passTime = 0;
  /** The server has answered the last hit that was asked for. */
  protected hasResponse = true;
  /** The chain has nowhere to go until it has. */
  protected isWaiting = false;

  /** The ends from which the next links go out. */
  #front: readonly TargetFork[] = [];
  /** Who is in the chain, and whom it has reached. */
  #linked = new Set<string>();
  #reached: string[] = [];
  /** The hurts that are still to be shown. */
  #hurtDic = new Map<string, Hurt>();
  #hits = 0;

  /** The cast is for all targets, and each stage after it for the one that the chain has reached. */
  override get targets(): Player[] {
    const last = this.#reached.at(-1);
    return last ? [actorOn(this.play.scene, last) ?? []].flat() : super.targets;
  }

  override onServiceBack(): void {
    const { demageGap } = this.data;
    const hurts = this.play.vo?.attackHurts ?? [];
    if (this.isWaiting) this.passTime = this.passTime > demageGap ? demageGap : demageGap - this.passTime;
    this.hasResponse = true;
    this.isWaiting = false;
    this.showFurtherHit();
    for (const hurt of hurts) this.#hurtDic.set(hurt.targetId, hurt);
    for (const { targetId } of hurts) {
      if (this.play.reqType === 0) this.#append(targetId);
      else if (this.#reached.includes(targetId) || !this.#linked.has(targetId)) this.#showHurtOf(targetId);
    }
  }

  /** The use is over when the chain has reached the last of its targets. */
  override checkDemageEnd(): void {
    if (!this.#hurtDic.size || this.play.demageStartType !== MagicConst.ARROW_END) this.onDemageEnd();
  }

  protected override start(): void {
    const { caster, targetsFork, vo, reqType } = this.play;
    const hurts = this.inOrder(vo?.attackHurts ?? []);
    this.#reached = [];
    this.#hurtDic = new Map(hurts.map(hurt => [hurt.targetId, hurt]));
    super.start();
    this.joinCaster();
    this.#front = [targetsFork ?? { uuid: caster?.mParam ?? '' }];
    this.#linked = new Set(idsIn(this.#front));
    this.#hits = this.firstHit;
    this.passTime = this.data.demageGap;
    this.hasResponse = reqType !== 1 || !this.awaitsUse;
    this.isWaiting = false;
    if (!targetsFork)
      for (const id of hurts.length ? hurts.map(hurt => hurt.targetId) : this.#firstTarget()) this.#append(id);
    this.scope.after(this.data.delay, () => this.scope.everyFrame(elapsed => this.#onTick(elapsed), 'tick'), 'delay');
  }

  /** Hook: the hurts in the order of the chain. */
  protected inOrder(hurts: readonly Hurt[]): readonly Hurt[] {
    return hurts;
  }

  /** Hook: it is time for the next link. */
  protected get isDue(): boolean {
    return !this.isWaiting && this.passTime >= this.data.demageGap;
  }

  /** Hook: this client looks for the caster's further targets. */
  protected searchesFor(caster: Player | undefined): boolean {
    return isControlled(caster);
  }

  /** Hook: shows one link. The source is absent when it has left, or is the target itself. */
  protected link(source: Player | undefined, target: Player): void {
    if (source && !this.isHidden) this.#showBeam(source, target);
    this.strike(target);
  }

  /** The chain has reached an actor. */
  protected strike(target: Player): void {
    const id = target.mParam;
    this.play.target = target;
    this.#reached.push(id);
    this.executeMagic(MagicConst.ARROW_END);
    this.#showHurtOf(id);
  }

  #showHurtOf(id: string): void {
    const hurt = this.#hurtDic.get(id);
    this.#hurtDic.delete(id);
    if (hurt && this.play.demageStartType === MagicConst.ARROW_END) this.damage.showTargetsDemage([hurt]);
  }

  #append(id: string): void {
    this.#linked.add(id);
    addLastForkChild(this.#front, id);
  }

  #firstTarget(): string[] {
    const { play } = this;
    const { caster, target, scene } = play;
    if (target) return [target.mParam];
    if (!caster || this.skillVO.castCondition !== NEEDS_TARGET) return [];
    const found = this.#nextFrom(caster);
    play.target = actorOn(scene, found) ?? caster;
    return found || this.skillVO.target2 === HEALS ? [play.target.mParam] : [];
  }

  #nextFrom(end: Player): string | undefined {
    const options = { maxDist: this.level?.distance, around: spotOf(end), exclude: this.#linked };
    return MagicUtil.getTargets(this.play, options).find(({ UUID }) => !this.#linked.has(UUID))?.UUID;
  }

  #onTick(elapsed: number): void {
    this.passTime += elapsed;
    if (!this.isDue || !(hasChildFork(this.#front) || this.#grow())) return;
    this.#createSubMagic();
    this.passTime = 0;
    this.isWaiting = !hasChildFork(this.#front) && !this.hasResponse;
  }

  /**
   * Finds a further target and asks for its hit. A chain that the server drives grows only by its answers, and one in a
   * fight has them all from the beginning.
   */
  #grow(): boolean {
    const { play } = this;
    const hasHitsLeft = this.#hits < this.data.demageCount;
    const searches = play.reqType === 1 && !isPictureMap(play.scene.sceneBG) && this.searchesFor(play.caster);
    if (hasHitsLeft && !searches) return false;
    const [end] = this.#front.flatMap(({ uuid }) => actorOn(play.scene, uuid) ?? []);
    const next = hasHitsLeft && end ? this.#nextFrom(end) : undefined;
    if (!next) {
      this.scope.stop('tick');
      return false;
    }
    this.#append(next);
    play.target = actorOn(play.scene, next);
    this.hasResponse = false;
    this.requestHit(++this.#hits);
    return true;
  }

  #createSubMagic(): void {
    const { scene } = this.play;
    const front = this.#front;
    this.#front = front.flatMap(({ childs = [] }) => childs);
    for (const { uuid, childs = [] } of front) {
      for (const child of childs) {
        const target = actorOn(scene, child.uuid);
        if (target && this.isRunning) this.link(uuid === child.uuid ? undefined : actorOn(scene, uuid), target);
        else this.#showHurtOf(child.uuid);
      }
    }
  }

  /** The beam starts at the target and reaches back, wherever the two go while it lasts. */
  #showBeam(source: Player, target: Player): void {
    const { data } = this;
    const beam = this.units.show(data, target.topEffectLayer, target, data.timeOut);
    const tickets = [beam, source, target].map(ticketFor);
    beam.scaleY = this.thickness ?? beam.scaleY;
    const refresh = () => {
      if (tickets.every(ticket => ticket())) {
        stretch(beam, [target, anchorOf(target, data)], [source, anchorOf(source, data)], data.lineWidth);
        return;
      }
      stop();
      if (tickets[0]!()) beam.dispose();
    };
    const stop = this.scope.everyFrame(refresh);
    refresh();
  }
}
