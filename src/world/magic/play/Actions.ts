import { MagicConst } from '#tables/MagicConst';
import { EndAct } from '#world/actors/Figure';
import { LeadRole } from '#world/actors/LeadRole';
import type { Player } from '#world/actors/Player';
import type { MagicActId } from '../data/MagicActId';
import type { MagicAction } from '../data/MagicAction';
import type { MagicController } from '../MagicController';
import { upTo } from '../places';
import { type Ticket, ticketFor } from '../ticket';
import { isForCaster } from './EffectPlacement';

/** In a joined action: no pose, but the effects that open it. */
const OPENING = -1;

interface Pose {
  readonly id: number;
  readonly effects?: MagicActId;
}

interface Chain {
  readonly action: MagicAction;
  readonly executer: Ticket<Player>;
  readonly poses: readonly number[];
  next: number;
}

const isJoined = ({ exeType }: MagicAction) =>
  exeType === MagicConst.EXE_JOINED || exeType === MagicConst.EXE_JOINED_LOOP;
const loops = ({ exeType }: MagicAction) => exeType === MagicConst.EXE_JOINED_LOOP;

/** The poses that one play has its caster and its targets take, with the effects that belong to each. */
export class Actions {
  /** The action that was played last. */
  magicAct?: MagicAction;

  readonly #magic: MagicController;
  #chain?: Chain;

  constructor(magic: MagicController) {
    this.#magic = magic;
  }

  /** A joined action has poses left, or loops. */
  get hasNextPose(): boolean {
    const chain = this.#chain;
    return !!chain?.poses.length && (chain.next < chain.poses.length || loops(chain.action));
  }

  /** Has the caster play it, or every target. Of the delayed ones only the newest plays. */
  execute(action: MagicAction): void {
    const magic = this.#magic;
    const actors = action.executer === MagicConst.EXECUTE_SELF ? [magic.play.caster] : magic.targets;
    const plays = actors.flatMap(actor => (actor ? this.#prepare(action, actor) : []));
    const playAll = () => {
      for (const play of plays) play();
    };
    if (action.actionDelay) magic.scope.after(action.actionDelay, playAll, 'action');
    else playAll();
  }

  /** The next pose of the joined action; past its end, the last one again. */
  playJoinAction(): void {
    const chain = this.#chain;
    const actor = chain?.executer();
    if (!chain?.poses.length || !actor) return;
    const { action, poses } = chain;
    if (chain.next >= poses.length) actor.canControl = true;
    const id = poses[Math.min(chain.next++, poses.length - 1)]!;
    const { chainsPoses, attack } = this.#magic;
    // Where nobody waits for the end of a pose, as in a lasting effect, none follows.
    const isHeld = chainsPoses && attack.isFramePlaying && this.hasNextPose;
    this.playActEffect(action.actIds?.get(id));
    actor.playAction(action.actionType, id, action.speed, isHeld ? EndAct.hold : action.endAct);
  }

  playActEffect(pose: MagicActId | undefined): void {
    const { effects, play } = this.#magic;
    for (const effect of pose?.effects ?? [])
      effects.executeEffect(effect, isForCaster(effect) ? play.caster : play.target);
  }

  /** Chooses now what the call that it returns will play. */
  #prepare(action: MagicAction, actor: Player): () => void {
    const executer = ticketFor(actor);
    const ids = (actor.isRideHorse && action.actionHorseIds) || action.actionIds || [];
    const pose = isJoined(action) ? undefined : this.#choose(action, actor, ids);
    return () => {
      if (!executer() || (actor instanceof LeadRole && actor.collectId)) return;
      this.magicAct = action;
      if (pose) {
        this.playActEffect(pose.effects);
        actor.playAction(action.actionType, pose.id, action.speed, action.endAct);
        return;
      }
      this.#chain = { action, executer, poses: ids.filter(id => id !== OPENING), next: 0 };
      this.playActEffect(action.actIds?.get(OPENING));
      this.playJoinAction();
    };
  }

  #choose(action: MagicAction, actor: Player, ids: readonly number[]): Pose {
    const place = this.#placeIn(action, actor, ids);
    return { id: ids[place] ?? 0, effects: action.actIds?.get(place + 1) };
  }

  #placeIn({ exeType, actionHorseIds }: MagicAction, actor: Player, ids: readonly number[]): number {
    // On a mount all hits have one pose.
    if (exeType === MagicConst.EXE_BY_HIT) return ids === actionHorseIds ? 0 : this.#magic.damage.demageInx;
    const count = ids.length;
    if (!count) return 0;
    if (exeType === MagicConst.EXE_RANDOM) return (actor.actIndex = Math.floor(upTo(count)));
    if (exeType !== MagicConst.EXE_IN_TURN) return 0;
    return (actor.actIndex = actor.actIndex + 1 < count ? actor.actIndex + 1 : 0);
  }
}
