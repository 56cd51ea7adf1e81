import { notice1 } from '#core/globals';
import { LegionConfig } from '#data/guild/LegionConfig';
import { SingleAlert } from '#ui/messages/SingleAlert';
import { badgeOf, GuildText, questionAbout } from '../guildRules';
import type { LegionModule } from '../LegionModule';
import { LegionAppointUI } from './ui/LegionAppointUI';

const { LEADER, VICE_LEADER, OFFICE, MEMBER } = LegionConfig;

/** The leader gives a member another position, or expels him. */
export class LegionAppoint extends LegionAppointUI {
  readonly #question = new SingleAlert(this);
  /** The positions that only so many may hold. */
  readonly #offices = [
    { job: VICE_LEADER, name: '副盟主', button: this.btnViceLeader },
    { job: OFFICE, name: '精英', button: this.btnOffice },
  ];

  constructor(private readonly module: LegionModule) {
    super();
    for (const { job, name, button } of this.#offices) {
      button.clickHandler = () =>
        this.#seatsOf(job).isFull ? notice1(`【${name}】任命已达到上限`) : this.#appoint(job);
    }
    this.btnCommon.clickHandler = () => this.#appoint(MEMBER);
    this.btnLeader.clickHandler = () => this.#ask(GuildText.ASK_HAND_OVER, () => this.#appoint(LEADER));
    this.btnKickout.clickHandler = () => this.#ask(GuildText.ASK_EXPEL, () => this.#expel());
  }

  protected override onData(): void {
    const member = this.dataSource;
    this.portrait.show(member.head);
    this.imgPosition.skin = badgeOf(member.job);
    this.lblName.text = member.name;
    this.btnCommon.disabled = member.job === MEMBER;
    for (const { job, name, button } of this.#offices) {
      const { taken, cap, isFull } = this.#seatsOf(job);
      button.label = cap === undefined ? name : `${name}(${taken}/${cap})`;
      button.disabled = isFull || member.job === job;
    }
  }

  #seatsOf(job: number) {
    const taken = this.module.myLegionInfo?.lists.filter(member => member.job === job).length ?? 0;
    const cap = LegionConfig.getInstance().getPositionVo(job)?.contributionMember;
    return { taken, cap, isFull: cap !== undefined && taken >= cap };
  }

  #ask(textId: number, yesHandler: () => void): void {
    this.#question.show(questionAbout(textId, this.dataSource), { yesHandler });
  }

  #appoint(job: number): void {
    this.module.onCorpsAppoint_S(this.dataSource.id, job);
    this.close();
  }

  #expel(): void {
    this.module.onGuildExpel_S(this.dataSource.id);
    this.close();
  }
}
