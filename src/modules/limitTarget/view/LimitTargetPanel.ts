import type { LimitReachTypeData_C } from '#proto';
import { MissionStatus } from '#tables/Enumerations';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { missionsInOrder } from '#ui/rewards/MissionRow';
import { RewardState } from '#ui/rewards/RewardState';
import { RankType } from '../../common/RankingRecord';
import { PersonRankView } from '../../common/view/PersonRankView';
import type { LimitTargetModule } from '../LimitTargetModule';
import {
  conditionsOf,
  firstRungInSight,
  giftsInOrder,
  isFree,
  progressName,
  progressText,
  rungsOf,
  type TargetEvent,
} from '../targetRules';
import { countToEnd } from './eventClock';
import { LimitTargetDaBiaoItem } from './LimitTargetDaBiaoItem';
import { LimitTargetGiftItem } from './LimitTargetGiftItem';
import { LimitTargetRankItem } from './LimitTargetRankItem';
import { LimitTargetUI } from './ui/LimitTargetUI';

const Tab = { RANKING: 0, RANK_REWARDS: 1, MISSIONS: 2, LADDER: 3, GIFTS: 4 };

/** One event, with a tab for each of its parts. */
export class LimitTargetPanel extends LimitTargetUI {
  readonly rankView = new PersonRankView();
  #data!: LimitReachTypeData_C;

  constructor(module: LimitTargetModule) {
    super();
    this._rankRewardList.cell = LimitTargetRankItem;
    this._daBiaoList.cell = LimitTargetDaBiaoItem;
    this._liBaoList.cell = LimitTargetGiftItem;
    this._rankRewardList.follow(({ rank }) => rank);
    this._taskList.follow(({ missionId }) => missionId);
    this._daBiaoList.follow(({ vo }) => vo.id, { top: firstRungInSight });
    this._liBaoList.hold(({ id }) => id);
    this._taskList.onButton(
      row => row.btn_get,
      () => module.claimMissions(),
    );
    this._taskList.onButton(
      row => row.btn_go,
      mission => module.goToMission(mission),
    );
    this._daBiaoList.onButton(
      row => row.rewards,
      ({ state }) => state === RewardState.CLAIMABLE && module.claimThresholds(),
    );
    this._liBaoList.onButton(
      row => row.btn_buy,
      gift => module.takeGift(gift),
    );
    this.btn_pay.clickHandler = () => module.goToProgress();
    this.content.addChild(this.rankView);
    this.subTab.selectHandler = tab => this.onSubTabSelect(tab);
    this.on('leave', this, () => (this.subTab.intSelectIndex = -1));
  }

  showDataInfo(data: LimitReachTypeData_C, event: TargetEvent): void {
    this.#data = data;
    countToEnd(this.txt_topTime, event);
    this.#showRanking();
    this.onShowMission();
    this.#fillLadder();
    this.onShowGift();
    if (this.subTab.selectedIndex < 0) this.subTab.selectedIndex = Tab.RANKING;
  }

  onSubTabSelect(tab: number): void {
    this.rankView.visible = tab === Tab.RANKING;
    this._rankRewardList.visible = tab === Tab.RANK_REWARDS;
    this.orgLimitTarget.visible = tab >= Tab.MISSIONS;
    if (tab < Tab.MISSIONS) return;
    this.img_top.skin = `res/ui/limitTarget/${this.#data.type}_${tab - 1}.png`;
    this._taskList.visible = tab === Tab.MISSIONS;
    this._daBiaoList.visible = this.btn_pay.visible = this.bg2.visible = tab === Tab.LADDER;
    this._liBaoList.visible = tab === Tab.GIFTS;
    this.bg1.visible = !this.bg2.visible;
  }

  onShowMission(): void {
    const { mlist } = this.#data;
    this._taskList.array = missionsInOrder(mlist);
    this.#light(
      Tab.MISSIONS,
      mlist.some(({ status }) => status === MissionStatus.COMPLETE),
    );
  }

  /** The player has claimed what was due: the ladder goes on. */
  onShowDaBiao(): void {
    this._daBiaoList.startOver();
    this.#fillLadder();
  }

  #fillLadder(): void {
    const rungs = rungsOf(this.#data);
    this._daBiaoList.array = [...rungs].reverse();
    this.#light(
      Tab.LADDER,
      rungs.some(({ state }) => state === RewardState.CLAIMABLE),
    );
  }

  onShowGift(): void {
    const { rlist } = this.#data;
    this._liBaoList.array = giftsInOrder(rlist);
    this.#light(
      Tab.GIFTS,
      rlist.some(gift => isFree(gift) && gift.remainNum > 0),
    );
  }

  #showRanking(): void {
    const { type: subType, rankings, rankRewards, myRanking, myProgress } = this.#data;
    const conditions = conditionsOf(this.#data);
    const type = RankType.TARGET;
    const records = rankings.map(row => ({ ...row, type, subType, progress: progressText(subType, row.progress) }));
    this.rankView.setDataSource(records, myRanking, progressText(subType, myProgress), type, { conditions });
    // An empty ranking has no record that could tell it.
    this.rankView.lblContent.text = progressName(subType);
    this._rankRewardList.array = rankRewards.map(({ rank, rewards }, place) => ({
      rank,
      rewards,
      condition: conditions[place] ?? '',
    }));
  }

  #light(tab: number, isLit: boolean): void {
    RedPointUtil.showRedOn(this.subTab.items[tab]!, isLit);
  }
}
