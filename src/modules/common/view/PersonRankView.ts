import { ArrayUtil } from '#core/objects/ArrayUtil';
import { inUnits } from '#core/text/wording';
import { QunXianHuiConfig } from '#data/progress/QunXianHuiConfig';
import { PersonRankType } from '../PersonRankType';
import { playerOf, type RankingRecord, RankType } from '../RankingRecord';
import { PersonRankItem } from './PersonRankItem';
import { PersonRankTopRender } from './PersonRankTopRender';
import { PersonRankUI } from './ui/PersonRankUI';

type Amount = string | number;

const PODIUM = 3;

/** How the player's own value is written. Rankings without a line here have none. */
const OWN_VALUES: Readonly<Record<number, ((value: Amount) => string) | undefined>> = {
  [RankType.CHAPTER]: String,
  [RankType.GUILD_TRIAL]: inUnits,
  [RankType.REALM_CONTEST]: inUnits,
  [RankType.DEMON_TOWER]: value => `${value}层`,
  [RankType.TARGET]: String,
};

/** The page of the targets is lower and less wide. */
const TARGET_LOOK = {
  width: 588,
  height: 840,
  page: 'res/bg/img_publicBg1.png',
  title: 'common/img_gridTitleBg.png',
  list: 'common/img_shopBg.png',
};

/** A ranking of players: the first three on a podium, the others in a list, and where the player himself stands. */
export class PersonRankView extends PersonRankUI {
  readonly #podium = [this.rankItem1, this.rankItem2, this.rankItem3].map(
    (view, index) => new PersonRankTopRender(view, index + 1),
  );
  readonly #plainLook = {
    width: this.listBg.width,
    height: this.height,
    page: this.bg.skin,
    title: this.gridTitleBg.skin,
    list: this.listBg.skin,
  };

  constructor() {
    super();
    this.list.cell = PersonRankItem;
    this.list.follow(record => `${record.type},${record.subType},${playerOf(record).userId}`);
  }

  /**
   * Shows a ranking. Its kind stands on the records, or else in `type`. The conditions say what it takes to reach the
   * places on the podium that nobody holds, from the first on.
   */
  setDataSource(
    list: readonly RankingRecord[],
    myRank = 0,
    myValue?: Amount,
    type = -1,
    { conditions = [] }: { readonly conditions?: readonly string[] } = {},
  ): void {
    const ranked = list[0]?.ranking ? [...list].sort(ArrayUtil.ascendingAttr<RankingRecord>('ranking')) : list;
    this.#podium.forEach((place, index) => {
      const record = ranked.find(({ ranking }) => ranking === index + 1);
      if (record) place.showPlayer(record);
      else place.showVacancy(conditions[index]);
    });
    const first = ranked.findIndex(({ ranking = Number.POSITIVE_INFINITY }) => ranking > PODIUM);
    this.list.array = first < 0 ? [] : ranked.slice(first);
    const kind = ranked[0]?.type ?? type;
    this.#dress(kind === RankType.TARGET ? TARGET_LOOK : this.#plainLook);
    this.#showOwn(kind, myRank, myValue);
    if (kind === RankType.TARGET) {
      this.lblContent.text = PersonRankType.getInstance().getProgName(ranked[0]?.subType ?? 0) ?? '';
    }
  }

  #dress({ width, height, page, title, list }: typeof TARGET_LOOK): void {
    this.height = height;
    this.bg.skin = page;
    this.gridTitleBg.skin = title;
    this.listBg.skin = list;
    for (const bar of [this.gridTitleBg, this.listBg, this.bottomBg]) bar.width = width;
  }

  /** The ladder knows by itself where the player stands. */
  #showOwn(kind: number, myRank: number, myValue: Amount | undefined): void {
    const write = OWN_VALUES[kind];
    const rank = write ? myRank : QunXianHuiConfig.myRank;
    this.lblContent.visible = !!write;
    this.myRank.text = `我的排行：${rank > 0 ? rank : '未上榜'}`;
    this.myGkId.text = write?.(myValue || 0) ?? '';
  }
}
