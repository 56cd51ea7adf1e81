import { inUnits } from '#core/text/wording';
import { GameData } from '#data/GameData';
import { QunXianHuiConfig } from '#data/progress/QunXianHuiConfig';
import { pathBadge } from '#modules/contest/pathBadge';
import type { QxhRankingVO } from '#proto';
import { lookAtPlayer } from '#ui/players/lookAtPlayer';
import { showStageOrTitle } from '#ui/rows/showStageOrTitle';
import { idToLookAt, sweepCount } from '../ladderRules';
import type { QunXianHuiModule } from '../QunXianHuiModule';
import type { MainFightItemUI } from './ui/MainFightItemUI';

/** An entry on the ladder's path: the role, somebody above it to challenge, or somebody below it to sweep. */
export class MainFightItemRender {
  #entry: QxhRankingVO | undefined;
  #clearNum = 0;

  constructor(
    readonly target: MainFightItemUI,
    module: QunXianHuiModule,
  ) {
    target.visible = false;
    target.anim.on('click', this, () => lookAtPlayer(idToLookAt(this.#entry!)));
    target.btnFight.on('click', this, () => module.challenge(this.#entry!));
    target.btnClear1.on('click', this, () => module.sweep(this.#entry!, 1));
    target.btnClear2.on('click', this, () => module.sweep(this.#entry!, this.#clearNum));
  }

  show(entry: QxhRankingVO | undefined, tickets: number): void {
    const { target } = this;
    this.#entry = entry;
    this.#clearNum = sweepCount(tickets);
    target.visible = !!entry;
    if (!entry) return;
    target.lblRank.text = entry.ranking;
    target.fontPower.text = inUnits(entry.power);
    target.lblName.text = entry.name;
    target.lblServer.text = entry.serverName;
    target.zdType.skin = pathBadge(entry.zdType);
    target.anim.updateLogo(entry.logo ?? {});
    showStageOrTitle(target, entry.stage);
    this.#showButtons(entry);
  }

  #showButtons({ userId, ranking }: QxhRankingVO): void {
    const { imgMe, btnFight, btnClear1, btnClear2 } = this.target;
    const { myRank } = QunXianHuiConfig;
    const isOwn = userId === GameData.roleUUID;
    const isBelow = myRank > 0 && ranking > myRank;
    imgMe.visible = isOwn;
    btnFight.visible = !isOwn && !isBelow;
    btnClear1.visible = btnClear2.visible = !isOwn && isBelow;
    btnClear2.label = `扫荡${this.#clearNum}次`;
  }
}
