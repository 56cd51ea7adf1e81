import { inUnits } from '#core/text/wording';
import { GameData } from '#data/GameData';
import type { AssembleMain_C, AssembleRankingRewardVO } from '#proto';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { RewardState } from '#ui/rewards/RewardState';
import { Ranking, rankRewardOf } from '../assembleRules';
import type { YingHaoJjModule } from '../YingHaoJjModule';
import { YingHaoJjRankGiftItemUI, YingHaoJjRankGiftPanelUI } from './ui/YingHaoJjRankGiftPanelUI';

const firstRankOf = ({ ranking }: AssembleRankingRewardVO) => Number.parseInt(ranking, 10);

class YingHaoJjRankGiftItem extends YingHaoJjRankGiftItemUI {
  protected override onData(): void {
    this.txt_title.text = `第${this.dataSource.ranking.replace(',', '-')}名`;
    this._list.dataSource = this.dataSource.rewards;
  }
}

/** What each rank earns, and the claim of the player's own. */
export class YingHaoJjRankGiftPanel extends YingHaoJjRankGiftPanelUI {
  constructor(private readonly module: YingHaoJjModule) {
    super();
    this._list.cell = YingHaoJjRankGiftItem;
  }

  isRed(type: number, state: AssembleMain_C): boolean {
    return rankRewardOf(state, type)?.status === RewardState.CLAIMABLE;
  }

  showInfo(type: number, state: AssembleMain_C): void {
    const { list = [], myRanking = 0, myScore = 0, status = RewardState.LOCKED } = rankRewardOf(state, type) ?? {};
    const withoutGuild = GameData.roleVO.corpsId ? '' : type === Ranking.PLAYERS ? '未上榜' : '未加入帮派';
    this.txt_rank.text = `我的排名:${withoutGuild || myRanking || '未上榜'}`;
    this.txt_point.text = `我的积分:${withoutGuild || inUnits(myScore)}`;
    this.imgClaimed.visible = status === RewardState.CLAIMED;
    Object.assign(this.btn_get, { visible: !this.imgClaimed.visible, disabled: status === RewardState.LOCKED });
    this.btn_get.clickHandler = () => this.module.onAssembleRankingGet_S(type);
    RedPointUtil.showRedOn(this.btn_get, this.isRed(type, state));
    this._list.array = [...list].sort((a, b) => firstRankOf(a) - firstRankOf(b));
  }
}
