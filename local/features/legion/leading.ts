/*
 * Answers the requests of members about their own guild, chiefly those for which a position is
 * needed. Each change begins with membership or subordinate, which refuses a role of too low a
 * position, and then alters the stored Guild directly. Checks stand before payments and lasting
 * changes. Many of the changes are also noted in the guild's log, which GuildAction_S returns.
 */
import { LegionConfig } from '#data/guild/LegionConfig';
import { isReserved } from '#local/Accounts';
import type { Answers } from '#local/Feature';
import type { Player } from '#local/Player';
import { ClientConst } from '#tables/ClientConst';
import { guildBase, SEATS } from './guildRows';
import { byPower, guildVO, membership, memberVO, ownGuild } from './guilds';
import { checkName, flagsAt } from './joining';
import { trialSeconds } from './trial';

const { LEADER, VICE_LEADER, MEMBER } = LegionConfig;
/**
 * Indexed by job number, so the empty first entry keeps the titles in step with positions that
 * start at 1.
 */
const POSITIONS = ['', '盟主', '副盟主', '精英', '成员'];
const Verdict = { ADMIT: 1, REFUSE_ALL: 2 };

/** A member below the role, who holds at least some position. */
function subordinate(player: Player, userId: string, lowest: number) {
  const { guild, own } = membership(player, lowest);
  const member = guild.memberOf(userId) ?? player.refuse('该玩家不在帮派中');
  return member.job > own.job ? { guild, own, member } : player.refuse('你的职位权限不足');
}

export const leadingAnswers: Answers = {
  GuildMain_S(player) {
    const { guild } = membership(player);
    const { declaration, vx, exp } = guild;
    player.send('GuildMain_C', {
      guild: guildVO(player, guild),
      declaration,
      vx,
      exp: `${exp}`,
      trialTime: trialSeconds(player),
    });
  },

  GuildRanking_S(player) {
    const guilds = byPower(player).map(guild => guildVO(player, guild));
    player.send('GuildRanking_C', { guild: guildVO(player, membership(player).guild), guilds });
  },

  GuildAction_S: player => player.send('GuildAction_C', { acts: membership(player).guild.log }),

  // A role without a guild gets the flags of level 1, which are those it may choose when founding
  // one.
  GuildFlag_S: player => player.send('GuildFlag_C', { ids: flagsAt(ownGuild(player)?.level ?? 1) }),

  /** The flag comes alone, the texts together. */
  GuildChange_S(player, { flag, notice, declaration, vx }) {
    // Changing the flag takes the leader, while a vice leader may edit the texts.
    const { guild } = membership(player, flag ? LEADER : VICE_LEADER);
    if (flag && !flagsAt(guild.level).includes(flag)) player.refuse('该帮派旗帜未获得');
    if ([notice, declaration].some(isReserved)) player.refuse('内容不合规范');
    // Only one group is written, so a request for a flag leaves the texts as they are, whatever
    // else it carries.
    Object.assign(guild, flag ? { flag } : { notice, declaration, vx });
    player.send('GuildChange_C');
  },

  GuildChangeName_S(player, { name }) {
    const { guild } = membership(player, LEADER);
    checkName(player, name);
    // The name is checked before the payment, so a taken or unfit one costs nothing.
    player.pay({ templateId: ClientConst.DIAMOND_BIND, count: guildBase.renameConsume });
    guild.name = name;
    guild.note(player.clock.seconds, `帮派更名为${name}`);
    player.send('GuildChangeName_C', { name });
  },

  GuildJobChange_S(player, { targetId, Job }) {
    const { guild, own, member } = subordinate(player, targetId, LEADER);
    const seats = SEATS[Job] ?? player.refuse('职位不存在');
    // The only leader's seat has to be freed before the count below: otherwise 1 >= 1 would refuse
    // each handover.
    if (Job === LEADER) own.job = MEMBER;
    // Seats are counted before the member moves. With two vice leaders already there, 2 >= 2
    // refuses a third.
    if (guild.members.filter(({ job }) => job === Job).length >= seats) player.refuse('该职位人数已满');
    member.job = Job;
    guild.note(player.clock.seconds, `${member.person.nickName}成为了${POSITIONS[Job]}`);
    player.send('GuildJobChange_C', { targetId, Job });
  },

  GuildExpel_S(player, { id }) {
    // A vice leader may expel too, but only members ranked below it.
    const { guild, member } = subordinate(player, id, VICE_LEADER);
    guild.remove(member);
    guild.note(player.clock.seconds, `${member.person.nickName}被逐出了帮派`);
    player.send('GuildExpel_C', { id });
  },

  GuildPutInList_S(player) {
    const { applicants, rules } = membership(player, LEADER).guild;
    player.send('GuildPutInList_C', {
      list: applicants.map(memberVO),
      vo: rules,
      todayNum: player.deeds.today('guild.admitted'),
    });
  },

  GuildPutInChange_S(player, { vo }) {
    const { guild } = membership(player, LEADER);
    // A request without rules keeps the present ones.
    guild.rules = vo ?? guild.rules;
    player.send('GuildPutInChange_C', { vo });
  },

  GuildPutInExamine_S(player, { userId, examine }) {
    const { guild } = membership(player, LEADER);
    // REFUSE_ALL selects all applicants, and other verdicts the one with the given user id. If
    // nobody matches, the request is refused, even when it meant to refuse all.
    const judged = guild.applicants.filter(({ person }) => examine === Verdict.REFUSE_ALL || person.userId === userId);
    const applicant = judged[0] ?? player.refuse('该申请已失效');
    if (examine === Verdict.ADMIT) {
      if (!guild.hasRoom) player.refuse('帮派人数已满');
      // The applicant's own record moves into the members and keeps its position, but made-up
      // contributions go back to 0.
      guild.members.push(Object.assign(applicant, { contribute: 0, contributeTotal: 0 }));
      guild.note(player.clock.seconds, `${applicant.person.nickName}加入了帮派`);
      player.deeds.add('guild.admitted');
    }
    // Whoever was judged leaves the list, admitted or not, so a verdict that is neither ADMIT nor
    // REFUSE_ALL turns down just the one applicant.
    guild.applicants = guild.applicants.filter(one => !judged.includes(one));
    player.send('GuildPutInExamine_C', { list: guild.applicants.map(memberVO) });
  },
};
