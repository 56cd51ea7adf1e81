/*
 * Hosts the four ranking tabs. Choosing a tab asks the module for that type, and the reply comes
 * back through showRanking into one of two views, each built on first use and then kept.
 */
import { numbersOf } from '#core/resources/rows';
import type { LunDaoRank_C } from '#proto';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import type { LunDaoSubWindowModule } from '../../LunDaoSubWindowModule';
import { TypeTabFrame } from '../TypeTabFrame';
import { LunDaoRank } from './LunDaoRank';
import { LunDaoRank2 } from './LunDaoRank2';
import { Ranking } from './rankings';

/** The tournament's four rankings. */
export class LunDaoRankFrame extends TypeTabFrame {
  override _param = FunctionUIConst.UI_LUN_DAO_RANK;
  rank: LunDaoRank | undefined;
  rank2: LunDaoRank2 | undefined;

  constructor(private readonly module: LunDaoSubWindowModule) {
    super('lunDao/img_title2.png', [1, 2, 3, 4]);
    this.btnTab.skin = 'common/tab_plus3.png';
  }

  showRanking(ranking: LunDaoRank_C): void {
    // Drops a reply for a tab that has since been left, or one that arrives while the frame is
    // closed.
    if (ranking.type !== this.type || !this.onStage) return;
    // The type is read when a group is picked, not when the view is built, because one LunDaoRank
    // serves three of the tabs.
    const choose = (grade: string) => this.module.askForRanking(this.type, numbersOf(grade)[0]);
    const view =
      ranking.type === Ranking.BRACKET
        ? (this.rank2 ??= new LunDaoRank2(choose))
        : (this.rank ??= new LunDaoRank(choose));
    this.boxUI.addChild(view).dataSource = ranking;
  }

  protected override onChosen(): void {
    this.module.askForRanking(this.type);
  }
}
