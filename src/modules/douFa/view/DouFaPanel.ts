import { catalogText } from '#core/globals';
import { inUnits } from '#core/text/wording';
import { GameData } from '#data/GameData';
import { GuideID } from '#data/progress/GuideID';
import { ContestSummary, scoreWithChange } from '#modules/contest/view/ContestSummary';
import { seatsOf } from '#modules/contest/view/ui/podium';
import type { FightResultVO } from '#modules/fight/FightResultVO';
import type { DoufaChallengeList_C, DoufaLogList_C, DoufaMain_C, DoufaRankingVO, DoufaResultVO } from '#proto';
import { RedID } from '#tables/RedID';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { bringUp } from '#ui/layers/bringUp';
import { CommonDescPanel } from '#ui/messages/CommonDescPanel';
import { lookAtPlayer } from '#ui/players/lookAtPlayer';
import type { Occupant } from '#ui/players/Seat';
import type { DouFaModule } from '../DouFaModule';
import { placesBelowPodium } from '../duelRules';
import { DouFaFightPanel } from './DouFaFightPanel';
import { DouFaGiftPanel } from './DouFaGiftPanel';
import { DouFaLogPanel } from './DouFaLogPanel';
import { DouFaRankItem } from './DouFaRankItem';
import { DouFaPanelUI } from './ui/DouFaPanelUI';

const HELP = 7060203;
const CHALLENGE_GUIDE = 54;

function occupantOf(place: DoufaRankingVO | undefined): Occupant | undefined {
  if (!place?.logo) return undefined;
  const { name, userId, logo, pet, stage, score } = place;
  return { name, userId, logo, stage, petId: pet?.templateId, value: `积分：${inUnits(score)}` };
}

/** The ranking of the duel. It also has the duel's smaller windows, and says when they show. */
export class DouFaPanel extends DouFaPanelUI {
  readonly rivals: DouFaFightPanel;
  readonly log: DouFaLogPanel;
  readonly gifts = new DouFaGiftPanel();
  readonly endInfo = new ContestSummary({ record: 'DoufaResultVO', scoreText: scoreWithChange, showsRewards: true });

  /** The rivals that are shown when the result of a fight has been closed. */
  #challengeMsg: DoufaChallengeList_C | undefined;

  constructor(module: DouFaModule) {
    super();
    this.rivals = new DouFaFightPanel(module);
    this.log = new DouFaLogPanel(module);
    this._list.cell = DouFaRankItem;
    this._list.pickHandler = ({ userId = '' }) => lookAtPlayer(userId);
    this.btn_help.on('click', this, () => CommonDescPanel.getInstance().showInfo(catalogText(HELP), '斗法说明'));
    this.btn_gift.on('click', this, () => bringUp(this.gifts));
    this.btn_log.on('click', module, module.onDoufaLogList_S);
    this.btn_fight.on('click', module, module.onDoufaChallengeList_S);
    this.endInfo.on('leave', this, this.#onEndUndisplayEvent);
    RedPointUtil.regUI(RedID.v800011, this.btn_log);
    RedPointUtil.regUI(RedID.v800012, this.btn_fight);
    GuideID.regiestUI(CHALLENGE_GUIDE, this.btn_fight);
  }

  showInfo({ list: places, myRanking, myScore }: DoufaMain_C): void {
    const byRanking = new Map(places.map(place => [place.ranking, place]));
    const isListed = places.some(({ userId }) => userId === GameData.roleUUID);
    for (const seat of seatsOf(this)) seat.show(occupantOf(byRanking.get(seat.place)));
    this._list.array = placesBelowPodium(places);
    this.txt_myRank.text = `我的排行：${isListed ? myRanking : '未上榜'}`;
    this.txt_myScore.text = myScore;
  }

  showChallengeInfo(rivals: DoufaChallengeList_C): void {
    this.#challengeMsg = rivals;
    if (!this.endInfo.parent) bringUp(this.rivals).showInfo(rivals);
  }

  showLog(log: DoufaLogList_C): void {
    bringUp(this.log).showInfo(log);
  }

  showEndInfo(result: FightResultVO): DoufaResultVO | undefined {
    this.rivals.removeSelf();
    return this.endInfo.showInfo(result);
  }

  #onEndUndisplayEvent(): void {
    if (this.#challengeMsg && this.onStage) bringUp(this.rivals).showInfo(this.#challengeMsg);
    this.#challengeMsg = undefined;
  }
}
