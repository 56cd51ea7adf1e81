import { catalogText } from '#core/globals';
import { ConvertUtil } from '#core/text/ConvertUtil';
import type { JunxianRanking_C, JunxianRankingVO } from '#proto';
import { CommonDescPanel } from '#ui/messages/CommonDescPanel';
import { lookAtPlayer } from '#ui/players/lookAtPlayer';
import { isTopPlace, rankNameOf, showBadge, showFigure, showMeritSource, suppressionOf } from '../junXianRules';
import { JunXianRankItem, VACANT } from './JunXianRankItem';
import { JunXianUpTip } from './JunXianUpTip';
import { JunXianRankPanelUI, type MeritRow } from './ui/JunXianRankPanelUI';

const HELP = { merit: 7022201, suppression: 7022202 };
/** A short list is filled up with those of these places that nobody holds. */
const LISTED = [2, 3, 4, 5, 6, 7, 8, 9, 10];

function filledUp(rows: readonly MeritRow[]): MeritRow[] {
  const vacant = rows.length < LISTED.length ? LISTED.filter(place => rows.every(row => row.ranking !== place)) : [];
  return [...rows, ...vacant.map(ranking => ({ ranking }))];
}

/** The first in merit as a figure, the others in a list, and the player's own place. */
export class JunXianRankPanel extends JunXianRankPanelUI {
  #first: JunxianRankingVO | undefined;
  #upTip?: JunXianUpTip;

  constructor() {
    super();
    const explain = (text: number, title: string) => CommonDescPanel.getInstance().showInfo(catalogText(text), title);
    this._list.cell = JunXianRankItem;
    this._list.follow(({ userId, ranking }) => userId ?? ranking);
    this.btn_xiang_jg.clickHandler = () => explain(HELP.merit, '军功说明');
    this.btn_xiang_zy.clickHandler = () => explain(HELP.suppression, '镇压说明');
    this.body.on('click', this, () => lookAtPlayer(this.#first?.userId ?? ''));
    this.txt_get.on('click', this, showMeritSource);
  }

  showInfo({ rankingList, myRanking, myScore, openRanking }: JunxianRanking_C): void {
    this.#showFirst(rankingList.find(({ ranking }) => ranking === 1));
    this._list.array = filledUp(rankingList.filter(({ ranking }) => ranking !== 1));
    this.txt_myRank.text = `我的排行:${myRanking > 0 ? myRanking : '未上榜'}`;
    this.txt_junXian.text = rankNameOf(myRanking, myScore);
    this.txt_myJg.text = ConvertUtil.tranWanAndYi(myScore);
    this.txt_myZy.text = suppressionOf(myRanking);
    if (!isTopPlace(myRanking) || myRanking >= openRanking) return;
    this.#upTip ??= new JunXianUpTip();
    this.#upTip.showInfo(myRanking);
  }

  #showFirst(first: JunxianRankingVO | undefined): void {
    this.#first = first;
    showBadge(this.box3, first ? 1 : 0);
    showFigure(this.body, first?.logo?.clothesId);
    this.txt_name.text = first?.name || VACANT;
    this.txt_jg.text = `玩家军功:${ConvertUtil.tranWanAndYi(first?.score ?? 0)}`;
  }
}
