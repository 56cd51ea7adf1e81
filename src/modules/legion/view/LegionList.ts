import { catalogText, notice1 } from '#core/globals';
import { GameData } from '#data/GameData';
import { type DisplayNode, DOUBLE_TAP_MS } from '#engine';
import { Arrivals } from '#ui/layers/Arrivals';
import { GuildText, readGuildId } from '../guildRules';
import type { LegionModule } from '../LegionModule';
import { LegionListRender } from './LegionListRender';
import type { OfferedGuild } from './ui/LegionListRenderUI';
import { LegionListUI } from './ui/LegionListUI';

/** The guilds that a player without one can join, and the way to found his own. */
export class LegionList extends LegionListUI {
  constructor(private readonly module: LegionModule) {
    super();
    this.list.cell = LegionListRender;
    this.list.onButton(
      row => row.imgBg,
      ({ guild }) => module.onGuildQuery_S(guild.id),
    );
    this.list.onButton(
      row => row.btnHandler,
      (offered, index) => this.#pressed(offered, this.list.cellAt(index)!),
    );
    this.btnSearch.clickHandler = () => this.#search();
    this.btnRadom.clickHandler = () => module.onGuildRandom_S();
    this.btnCreate.clickHandler = () => module.windows.openFounding();
    this.on('enter', this, this.#begin);
  }

  protected override onData(): void {
    const { lists, ids } = this.dataSource;
    const ranked = [...lists].sort((a, b) => a.ranking - b.ranking);
    this.list.array = ranked.map(guild => ({ guild, isApplied: ids.includes(guild.id) }));
    this.lblTip.visible = !lists.length;
  }

  #begin(): void {
    this.btnCreate.visible = !GameData.roleVO.corpsId;
    this.btnRadom.centerX = this.btnCreate.visible ? -this.btnCreate.centerX! : 0;
    this.list.scrollTo(0);
  }

  #search(): void {
    const id = readGuildId(this.txtSearch.text);
    if (id) this.module.onGuildQuery_S(id);
  }

  /** The next tap on this button takes back what the last one has done. */
  #pressed(offered: OfferedGuild, row: DisplayNode): void {
    if (Arrivals.isNew(row, DOUBLE_TAP_MS)) return;
    Arrivals.note(row);
    this.#apply(offered);
  }

  #apply({ guild, isApplied }: OfferedGuild): void {
    if (GameData.roleVO.corpsId) return;
    if (isApplied) this.module.onCorpsCancelApply_S(guild.id);
    else if (guild.num < guild.maxNum) this.module.onCorpsApply_S(guild.id);
    else notice1(catalogText(GuildText.FULL));
  }
}
