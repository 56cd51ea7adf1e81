/*
 * Keeps the goals of both sides and lists those of the side on show, in claim order. showInfo
 * stores a side's list and makes it current. A row's button sends the claim through the module,
 * and onGetBack updates the stored goal, redraws the list and announces the reward.
 */
import type { LegionFightSuccess_C, LegionFightSuccessGet_C, LegionFightSuccessVO } from '#proto';
import { ModuleCommand } from '#tables/ModuleCommand';
import { inClaimOrder, RewardState } from '#ui/rewards/RewardState';
import type { LegionFightModule } from '../LegionFightModule';
import { stateOfSuccess } from '../warRules';
import { LegionFightSuccessItem } from './LegionFightSuccessItem';
import { LegionFightSuccessPanelUI } from './ui/LegionFightSuccessPanelUI';

/** Rewards for the sorties of the player, or of his whole guild. */
export class LegionFightSuccessPanel extends LegionFightSuccessPanelUI {
  /** Of both sides: a claim may be confirmed after the tab has changed. */
  readonly #goals = new Map<number, readonly LegionFightSuccessVO[]>();
  /**
   * The side whose goals are on show, set by showInfo alone; a confirmation does not switch it.
   */
  #side = 0;

  constructor(private readonly module: LegionFightModule) {
    super();
    this._list.cell = LegionFightSuccessItem;
    this._list.onButton(
      row => row.btn_get,
      ({ type, id }) => module.onLegionFightSuccessGet_S(type, id),
    );
    this._list.onButton(
      row => row.btn_go,
      () => module.windows.successes.removeSelf(),
    );
  }

  showInfo({ type, list }: LegionFightSuccess_C): void {
    this.#side = type;
    this.#goals.set(type, list);
    this.#showGoals();
  }

  onGetBack({ type, id }: LegionFightSuccessGet_C): void {
    const goal = this.#goals.get(type)?.find(one => one.id === id);
    // A confirmation for a goal that was never loaded changes nothing and announces nothing.
    if (!goal) return;
    // Changed in place inside the stored list, so the redraw must follow for the goal to move to
    // its new position.
    goal.state = RewardState.CLAIMED;
    this.#showGoals();
    this.module.dispatch(ModuleCommand.OPEN_CONGRATULATE_GET, [goal.reward]);
  }

  #showGoals(): void {
    // A side without a stored list shows as empty.
    this._list.array = inClaimOrder(this.#goals.get(this.#side) ?? [], stateOfSuccess);
  }
}
