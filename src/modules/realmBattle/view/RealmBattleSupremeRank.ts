import { inUnits } from '#core/text/wording';
import { GameData } from '#data/GameData';
import { GameParams } from '#launch/GameParams';
import { seatsOf } from '#modules/contest/view/ui/podium';
import type { RealmBattleSupreme_C, RealmBattleVO } from '#proto';
import type { Occupant } from '#ui/players/Seat';
import type { RealmBattleModule } from '../RealmBattleModule';
import { Homage, idAcrossServers } from '../realmRules';
import { RealmBattleSupremeRankItem } from './RealmBattleSupremeRankItem';
import type { SupremeEntry } from './ui/RealmBattleSupremeRankItemUI';
import { RealmBattleSupremeRankUI } from './ui/RealmBattleSupremeRankUI';

const PODIUM = 3;
const DOMINANT = 10;

function occupantOf(entry: RealmBattleVO | undefined): Occupant | undefined {
  if (!entry) return undefined;
  const { name, userId, logo, petId, power, score } = entry;
  return {
    name,
    logo,
    petId,
    userId: idAcrossServers(userId),
    value: `战力：${inUnits(power[0])}\n积分：${inUnits(score)}`,
  };
}

function unrankedRole(): SupremeEntry {
  const { name, power, head, frame, headGrade: grade } = GameData.roleVO;
  return { name, power: [`${power}`], head: { head, frame, grade }, serverName: GameParams.serverName };
}

/** The best of the last week, to whom the player may pay homage. */
export class RealmBattleSupremeRank extends RealmBattleSupremeRankUI {
  readonly myRank = this.addChild(new RealmBattleSupremeRankItem());

  constructor(module: RealmBattleModule) {
    super();
    this.list.cell = RealmBattleSupremeRankItem;
    Object.assign(this.myRank, { centerX: 0, bottom: 58, dataSource: unrankedRole() });
    Object.assign(this.myRank.bg, { skin: 'common/img_rankbgMy.png', sizeGrid: '20,20,20,20' });
    this.btnClose.on('click', this, this.removeSelf);
    this.btnZan.on('click', module, module.payHomage);
  }

  showList({ list }: RealmBattleSupreme_C): void {
    const entries = list.map((entry, index): SupremeEntry => {
      const { ranking, userId, name, head, power, score, serverName } = entry;
      return { ranking, userId, name, head, power, score, serverName, zhiba: index < DOMINANT };
    });
    for (const [index, seat] of seatsOf(this).entries()) seat.show(occupantOf(list[index]));
    this.list.array = entries.slice(PODIUM);
    this.myRank.dataSource = entries.find(({ userId }) => userId === GameData.roleUUID) ?? unrankedRole();
    this.btnZan.visible ||= list.length > 0;
  }

  refreshZan(zan: number): void {
    this.btnZan.skin = `realmBattle/btn_${zan === Homage.PAID ? 'yichaobai' : 'chaobai'}.png`;
  }
}
