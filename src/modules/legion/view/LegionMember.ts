import { inUnits } from '#core/text/wording';
import { GameData } from '#data/GameData';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import type { LegionModule } from '../LegionModule';
import { LegionMemberRender } from './LegionMemberRender';
import { showGuildCard } from './showGuildCard';
import { LegionMemberUI } from './ui/LegionMemberUI';

const LIST_END = { aboveButton: 104, alone: 34 };

/** A look at any guild and its members. Who has no guild can apply. */
export class LegionMember extends LegionMemberUI {
  readonly _param = FunctionUIConst.UI_LEGION_MEMBER;

  constructor(module: LegionModule) {
    super();
    this.list.cell = LegionMemberRender;
    this.list.follow(({ id }) => id);
    this.btnApply.clickHandler = () => {
      module.onCorpsApply_S(this.dataSource.guild!.id);
      this.close();
    };
  }

  protected override onData(): void {
    const { guild, lists } = this.dataSource;
    if (!guild) return;
    showGuildCard(this, guild);
    this.fontPower.text = `战力 ${inUnits(guild.power)}`;
    this.txtAnd.text = guild.notice;
    this.btnApply.visible = !GameData.roleVO.corpsId;
    this.list.bottom = this.btnApply.visible ? LIST_END.aboveButton : LIST_END.alone;
    this.list.array = lists;
  }
}
