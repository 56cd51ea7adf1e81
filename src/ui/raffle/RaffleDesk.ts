/*
 * Shows a raffle's ticket counts and reward track, and turns clicks into calls on `requests`,
 * which has to be set from outside. `show` keeps its arguments in `#shown`, and a click on a draw
 * button checks the tickets against them before it asks for a draw. `lock` disables both buttons
 * once a request is out. Whoever starts playing the reply calls `lock.run`, and `lock.release`
 * when it is over.
 */
import { Shortfall } from '#data/bag/Shortfall';
import type { ItemVO } from '#data/items/ItemVO';
import { box, button, checkBox, type FreeName, image, label, layout } from '#engine';
import { look } from '#ui/controls/look';
import { showItemIcon } from '#ui/items/showItemIcon';
import { boxTrack } from '#ui/rewards/parts';
import { stateOfGoal } from '#ui/rewards/RewardState';
import { DrawLock } from './DrawLock';
import { type RaffleState, trackFill } from './raffleRules';

const CLAIMED = 2;
const SHORT = '#e74444';
const ENOUGH = '#faf1dd';

const need = <Icon extends string, Count extends string>(icon: FreeName<Icon>, count: FreeName<Count>, x: number) =>
  box(
    '',
    { x, y: 196, width: 170, height: 40 },
    image('', { ...look.moneyPlate, left: 16, right: 8, centerY: 0 }),
    image(icon, { x: 4, y: -3, width: 45, height: 45 }),
    label(count, { left: 46, right: 14, centerY: 0, align: 'center' }),
  );

/** What the player is shown a raffle by. */
export interface RaffleRequests {
  /** Tells whether the request went out. */
  draw(times: number): boolean;
  claim(draws: number): void;
}

/** What stands below a raffle's board or wheel: the rewards for so many draws, and the buttons that draw. */
export class RaffleDesk extends layout(
  { width: 660, height: 322 },
  image('', { skin: 'common/img_tipsBg2.png', sizeGrid: '10,14,10,12', width: 660, height: 322, alpha: 0.88 }),
  boxTrack('track', { centerX: 0, y: 18, textColor: ENOUGH }),
  checkBox('btn_check', { ...look.checkBox, label: '跳过动画', labelColors: ENOUGH, centerX: 0, y: 152 }),
  need('icon1', 'txt_val1', 100),
  need('icon2', 'txt_val2', 390),
  button('btn_one', { ...look.sideButton, label: '抽一次', x: 100, y: 242 }),
  button('btn_ten', { ...look.mainButton, label: '抽十次', x: 390, y: 242 }),
) {
  /**
   * Reading `lock` inside its own callback works because `DrawLock` calls it on a change of phase,
   * not from its constructor.
   */
  readonly lock: DrawLock = new DrawLock(() => (this.btn_one.disabled = this.btn_ten.disabled = this.lock.isLocked));
  requests: RaffleRequests | undefined;

  #shown: { readonly state: RaffleState; readonly ticket: ItemVO } | undefined;

  constructor() {
    super();
    this.btn_one.clickHandler = () => this.#draw(1);
    this.btn_ten.clickHandler = () => this.#draw(10);
    this.track.claimHandler = draws => this.requests?.claim(draws);
    this.on('leave', this.lock, this.lock.stopWaiting);
  }

  /** The ticket's count is the price of one draw. */
  show(state: RaffleState, ticket: ItemVO): void {
    const { haveNum, num, rewardVO } = state;
    this.#shown = { state, ticket };
    // A new state ends the wait for a reply, but a draw that is being played keeps the buttons
    // disabled until its release.
    this.lock.stopWaiting();
    for (const [icon, count, times] of [
      [this.icon1, this.txt_val1, 1],
      [this.icon2, this.txt_val2, 10],
    ] as const) {
      showItemIcon(icon, ticket);
      count.text = `${haveNum}/${times}`;
      count.color = haveNum >= times ? ENOUGH : SHORT;
    }
    const steps = rewardVO.map(step => {
      // Claimed wins over reached: at 45 draws, goals of 10 (claimed), 30 and 60 come out as
      // claimed, claimable and locked.
      return { goal: step.num, item: step.reward, state: stateOfGoal(step.num <= num, step.state === CLAIMED) };
    });
    const goals = steps.map(({ goal }) => goal);
    // With goals 10, 30, 60, 100, 200 and 45 draws, the fill is halfway along the third stretch:
    // 210 + 18 * 0.5 = 219.
    this.track.show(steps, num, trackFill(goals, num));
    showItemIcon(this.track.quan, ticket);
  }

  #draw(times: number): void {
    // Before the first `show` there is no ticket to check, so a click does nothing.
    if (!this.#shown) return;
    const { state, ticket } = this.#shown;
    if (state.haveNum < ticket.num * times) Shortfall.showSource(ticket.tempId);
    else if (this.requests?.draw(times)) this.lock.wait();
  }
}
