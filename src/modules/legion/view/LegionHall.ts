import { inUnits } from '#core/text/wording';
import { LegionConfig } from '#data/guild/LegionConfig';
import type { MemberVO } from '#proto';
import { SingleAlert } from '#ui/messages/SingleAlert';
import { copyContact, copyGuildId, GuildText, inHallOrder, isLeader, questionAbout } from '../guildRules';
import type { LegionModule } from '../LegionModule';
import { LegionHallRender } from './LegionHallRender';
import { showGuildCard } from './showGuildCard';
import { LegionHallUI } from './ui/LegionHallUI';

const AFTER_NAME = 6;

/** The player's guild and its members. */
export class LegionHall extends LegionHallUI {
  readonly #question = new SingleAlert(this);

  constructor(private readonly module: LegionModule) {
    super();
    this.list.cell = LegionHallRender;
    this.list.onButton(
      row => row.btnPostion,
      member => this.#manage(member),
    );
    this.btnManager.clickHandler = () => module.windows.openManager();
    this.btnChangeName.clickHandler = () => module.windows.editName('name');
    this.btnCopyid.clickHandler = copyGuildId;
    this.btnCopyWx.clickHandler = copyContact;
    this.boxNotice.on('click', this, () => module.windows.editAim('notice'));
    this.imgFlag.on('click', this, () => module.windows.openFlagSelect());
  }

  showMembers(members: readonly MemberVO[]): void {
    this.list.array = inHallOrder(members);
  }

  protected override onData(): void {
    const { guild, vx, exp } = this.dataSource;
    if (!guild) return;
    showGuildCard(this, guild);
    const { x, width, textWidth } = this.lblLegionName;
    this.btnChangeName.x = x + Math.min(textWidth, width) + AFTER_NAME;
    this.txtWeixin.text = `帮主微信：${vx}`;
    this.txtNotice.text = guild.notice;
    const needed = LegionConfig.getInstance().getUpgradeVo(guild.level)?.exp ?? 0;
    if (needed > 0) this.bar.show(Number(exp), needed, `${inUnits(exp)}/${inUnits(needed)}`);
    else this.bar.show(1, 1, '');
  }

  /** A vice leader can only expel. */
  #manage(member: MemberVO): void {
    if (isLeader()) this.module.windows.openAppoint(member);
    else this.#question.show(questionAbout(GuildText.ASK_EXPEL, member), { yesHandler: () => this.#expel(member) });
  }

  #expel({ id }: MemberVO): void {
    this.module.onGuildExpel_S(id);
    this.list.array = this.list.array.filter(member => member?.id !== id);
  }
}
