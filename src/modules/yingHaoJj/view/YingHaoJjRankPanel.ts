import { inUnits } from '#core/text/wording';
import { GameData } from '#data/GameData';
import type { AssembleGuildDataVO, AssembleMain_C, AssembleUserDataVO } from '#proto';
import { lookAtPlayer } from '#ui/players/lookAtPlayer';
import { showStageOrTitle } from '#ui/rows/showStageOrTitle';
import { Ranking } from '../assembleRules';
import { type RankEntry, YingHaoJjRankItemUI, YingHaoJjRankPanelUI } from './ui/YingHaoJjRankPanelUI';

const SEATS = 3;
const LEAST_ROWS = 6;

const pointsOf = (score: string | number = 0) => `积分:${inUnits(score)}`;
const standingOf = ({ score, serverName }: AssembleUserDataVO | AssembleGuildDataVO) =>
  `${pointsOf(score)}\n【${serverName}】`;

function entryOfPlayer(player: AssembleUserDataVO): RankEntry {
  const { ranking: rank, userId, name, logo, head, stage, petId } = player;
  return userId || logo
    ? { rank, userId: logo && userId, name, logo, head, stage, petId, value: standingOf(player) }
    : { rank };
}

function entryOfGuild(guild: AssembleGuildDataVO): RankEntry {
  const { ranking: rank, name, flag } = guild;
  return flag ? { rank, name, emblem: `res/ui/legion/flag/img_flag${flag}.png`, value: standingOf(guild) } : { rank };
}

class YingHaoJjRankItem extends YingHaoJjRankItemUI {
  protected override onData(): void {
    const { rank, name = '虚位以待', head, stage, emblem = '', value = '' } = this.dataSource;
    this.place.show(rank);
    this.portrait.show(head);
    this.portrait.visible = !!head;
    this.imgFlag.skin = emblem;
    this.lblName.text = name;
    this.lblName.y = stage ? 16 : 35;
    this.txt_value.text = value;
    showStageOrTitle(this, stage);
  }
}

/** The best three on a podium, the others below, and the player's own place. */
export class YingHaoJjRankPanel extends YingHaoJjRankPanelUI {
  constructor() {
    super();
    this._list.cell = YingHaoJjRankItem;
    this._list.pickHandler = ({ userId = '' }) => lookAtPlayer(userId);
  }

  showInfo(type: number, { rank }: AssembleMain_C): void {
    const ofPlayers = type === Ranking.PLAYERS;
    const entries = (ofPlayers ? rank?.uvo?.list.map(entryOfPlayer) : rank?.gvo?.list.map(entryOfGuild)) ?? [];
    for (const seat of [this.first, this.second, this.third]) {
      const entry = entries.find(one => one.rank === seat.place);
      seat.show(entry?.name === undefined ? undefined : { ...entry, name: entry.name });
    }
    const rows = entries.filter(entry => entry.rank > SEATS);
    while (rows.length < LEAST_ROWS) rows.push({ rank: SEATS + rows.length + 1 });
    this._list.array = rows;

    const own = ofPlayers ? rank?.uvo : rank?.gvo;
    const takesPart = ofPlayers || GameData.roleVO.corpsId;
    this.txt_type.text = ofPlayers ? '玩家' : '帮派';
    this.txt_rank.text = `我的${ofPlayers ? '排行' : '帮派'}:${takesPart ? own?.myRanking || '未上榜' : '未加入帮派'}`;
    this.txt_fen.text = takesPart ? pointsOf(own?.myScore) : '积分:未加入帮派';
  }
}
