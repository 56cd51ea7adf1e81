import type { KillDemonTowerRanking_C } from '#proto';
import { TabFrame2 } from '#ui/frames/TabFrame2';
import { RankType } from '../RankingRecord';
import { PersonRankView } from './PersonRankView';

/** The ranking of the demon tower in its window. */
export class PersonRankFrame extends TabFrame2<PersonRankView> {
  constructor() {
    super({ titleSkin: 'common/img_personRank.png', panelView: new PersonRankView() });
  }

  showInfo({ rankingList, myRanking, myData }: KillDemonTowerRanking_C): void {
    this.panelView.setDataSource(rankingList, myRanking, myData, RankType.DEMON_TOWER);
  }
}
