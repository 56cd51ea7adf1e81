/*
 * Shows the contestants of a stage and group and takes the player's bets on them. A choice of tab
 * or group goes through `#ask` to the module, and the reply returns to `showInfo`, which shows it
 * only if it fits the selected tab. `#asked` and `#shown` keep the request apart from what is on
 * screen, as the two differ while a reply is on its way. The reply to a bet goes to `showBet`,
 * which leaves tabs and groups alone.
 */
import { TimeUtil } from '#core/text/TimeUtil';
import { green } from '#core/text/wording';
import { openById } from '#data/openById';
import type { LunDaoGuess_C, LunDaoGuessVO } from '#proto';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { TabFrame2 } from '#ui/frames/TabFrame2';
import { showItemIcon } from '#ui/items/showItemIcon';
import { bringUp } from '#ui/layers/bringUp';
import { RewardState } from '#ui/rewards/RewardState';
import { FINAL_STAGE, groupsIn, stageLabel } from '../../bracket';
import { LunDaoConfig } from '../../LunDaoConfig';
import type { LunDaoSubWindowModule } from '../../LunDaoSubWindowModule';
import { Ranking } from '../rank/rankings';
import { LunDaoGuessingUI } from '../ui/guessing/LunDaoGuessingUI';
import { LunDaoGuessItem2 } from './LunDaoGuessItem2';
import { LunDaoGuessVote } from './LunDaoGuessVote';

/**
 * Cuts the list into matches of neighbours: [a, b, c] becomes [a, b] and [c], and an empty list
 * gives no match.
 */
const pairsOf = (all: readonly LunDaoGuessVO[]) =>
  all.flatMap((_, index) => (index % 2 ? [] : [all.slice(index, index + 2)]));

/** The contestants of a stage and group of the bracket, and the coins that the player may stake on them. */
export class LunDaoGuessing extends LunDaoGuessingUI {
  readonly vote: TabFrame2<LunDaoGuessVote>;

  /** The stage that was asked for last. With 0 the server chooses the one that is played. */
  #asked = 0;
  /**
   * The stage being played, taken only from replies shown while `#asked` is 0, so looking at
   * another stage does not change it.
   */
  #played = 0;
  #shown = { day: 0, group: 0 };

  constructor(private readonly module: LunDaoSubWindowModule) {
    super();
    this.vote = new TabFrame2({ titleSkin: 'lunDao/img_zcgdy.png', panelView: new LunDaoGuessVote(module) });
    this.lblHours.text = `竞猜时间:${green('00:05-19:00')}`;
    this.lblCoinTime.format = seconds => `${green(TimeUtil.getTime0(seconds))}分<br/>后可领取`;
    this.lblCoinTime.endText = '可领取';
    // The coins become claimable by time alone, so the cell is redrawn here without waiting for a
    // message.
    this.lblCoinTime.endHandler = () => this.#showCoinCell();
    this.coinBox.btn_add.visible = false;
    showItemIcon(this.coinBox.icon, LunDaoConfig.getInstance().jingCaiItemVO);
    this.list.cell = LunDaoGuessItem2;
    this.list.onButton(
      cell => cell.btnVote,
      contestant => this.#offerBet(contestant),
    );
    this.listFinal.onButton(
      row => row.first.btnVote,
      ([first]) => this.#offerBet(first!),
    );
    // The second side is hidden when a contestant stands alone, so a click on its button means
    // that `second` exists.
    this.listFinal.onButton(
      row => row.second.btnVote,
      ([, second]) => this.#offerBet(second!),
    );
    this.stageTabs.chooseHandler = () => this.#ask();
    this.cmbGroup.selectHandler = () => this.#ask();
    this.coinCell.btn_claim.on('click', module, module.collectCoins);
    this.btnShop.on('click', this, () => openById(FunctionUIConst.UI_LUN_DAO_SHOP));
    this.btnHeat.on('click', this, () => openById(FunctionUIConst.UI_LUN_DAO_RANK, Ranking.HEAT));
  }

  open(): void {
    // Reset before asking, so that the tab follows the stage in the reply and not the one selected
    // last time.
    this.#asked = 0;
    this.module.askForContestants();
  }

  /** Tells whether it shows the reply, which the player may have turned from. Day 0 stands for no stage at all. */
  showInfo(reply: LunDaoGuess_C): boolean {
    const { day, group, groupNum, time } = reply;
    // Comes before the check of the stage, because the time for the coins counts even when the
    // contestants are not shown.
    this.onUpateGetCoinTime(time);
    if (!day) this.#asked = 0;
    if (!this.#asked) this.#played = day;
    this.#showStages(this.#asked ? (this.stageTabs.selected?.index ?? 0) : day);
    // If the player asked for stage 3 and a late reply for stage 2 arrives, the tab stays on 3 and
    // the reply is turned down here.
    if (day !== (this.stageTabs.selected?.index ?? 0)) return false;
    this.#shown = { day, group };
    this.cmbGroup.visible = day > 0 && day !== FINAL_STAGE;
    // Cleared before the labels change, so that the old index never points into the new list.
    // Groups count from 1, places from 0.
    this.cmbGroup.intSelectIndex = -1;
    this.cmbGroup.labels = Array.from({ length: groupNum }, (_, index) => `第${index + 1}组`);
    this.cmbGroup.intSelectIndex = group - 1;
    this.#showContestants(reply);
    return true;
  }

  /** A bet has changed the coins and one of the contestants. */
  showBet(reply: LunDaoGuess_C): void {
    this.#showContestants(reply);
    if (!this.vote.onStage) return;
    const { panelView } = this.vote;
    const chosen = panelView.dataSource;
    // The window needs the contestant's new stake for its sums. If the reply does not name him,
    // the old data stays.
    panelView.dataSource = reply.list.find(({ userId }) => userId === chosen.userId) ?? chosen;
  }

  onUpateGetCoinTime(seconds: number): void {
    this.lblCoinTime.countDown(seconds);
    this.#showCoinCell();
  }

  #showStages(chosen: number): void {
    const config = LunDaoConfig.getInstance();
    const played = config.getTabData();
    const stages = played.length ? played : config.getKnownStages();
    // Without the tournament's dates, all that is known is which stage is being played.
    this.stageTabs.show(stages, stage => stage.index > this.#played && (!config.msg || config.isLocked(stage)));
    this.stageTabs.select(chosen);
  }

  #showContestants({ day, list: contestants, coin }: LunDaoGuess_C): void {
    const isFinal = day === FINAL_STAGE;
    this.coinBox.txt_count.text = coin;
    this.imgEmpty.visible = !contestants.length;
    this.list.visible = !isFinal;
    // The list that is not in use is emptied as well as hidden, so it keeps no contestants of
    // another stage.
    this.list.array = isFinal ? [] : contestants;
    this.listFinal.visible = isFinal;
    this.listFinal.array = isFinal ? pairsOf(contestants) : [];
  }

  #showCoinCell(): void {
    // CLAIMED here means only that the next coins are not due yet.
    const state = this.lblCoinTime.secondsLeft > 0 ? RewardState.CLAIMED : RewardState.CLAIMABLE;
    this.coinCell.show(LunDaoConfig.getInstance().jingCaiItemVO, state);
  }

  /** The reply may be lost. Until it comes, the list names the group that is shown, so that the other can be chosen again. */
  #ask(): void {
    const stage = this.stageTabs.selected!;
    const { day, group } = this.#shown;
    // With no group selected the index is -1, and the result 0 is raised to group 1.
    const chosen = Math.max(this.cmbGroup.selectedIndex + 1, 1);
    // Another stage may have fewer groups: coming from group 5 to a stage with 4, the player gets
    // group 1.
    const wanted = stage.index === day || chosen <= groupsIn(stage) ? chosen : 1;
    this.cmbGroup.intSelectIndex = group - 1;
    const isShown = stage.index === day && wanted === group;
    // Nothing is asked if the wanted group is on screen and no other stage was requested since.
    // After going from stage 2 to 3 and straight back, `#asked` is still 3, so stage 2 is asked
    // for again.
    if (isShown && (!this.#asked || this.#asked === day)) return;
    this.#asked = stage.index;
    this.module.askForContestants(stage.index, wanted);
  }

  #offerBet(contestant: LunDaoGuessVO): void {
    const { panelView } = bringUp(this.vote);
    panelView.lblStage.text = stageLabel(this.stageTabs.selected!);
    panelView.dataSource = contestant;
  }
}
