/*
 * Covers how a role enters and leaves guilds: by application, at random, by founding one or by
 * quitting. An application that is not admitted at once waits in a stored map until admitWhenDue
 * finds its time reached. These ways in end in join, which drops the remaining applications and
 * adds the role to the members. Callers of join must make sure that the role is free, since join
 * does not check it.
 */
import { LegionConfig } from '#data/guild/LegionConfig';
import { isReserved } from '#local/Accounts';
import { SECOND } from '#local/Clock';
import type { Answers } from '#local/Feature';
import type { Player } from '#local/Player';
import { ClientConst } from '#tables/ClientConst';
import { Guild } from './Guild';
import { FLAG_LEVELS, guildBase } from './guildRows';
import {
  byPower,
  guildsOf,
  guildVO,
  guildWith,
  membership,
  memberVO,
  newMember,
  ownGuild,
  tellMembership,
} from './guilds';

/** After this time the leader of another guild has seen the application. */
export const ADMISSION_MS = 8 * SECOND;
/**
 * Ids of founded guilds start here, raised by the number of GuildCreate_S deeds.
 */
const FOUNDED_ID = 201;
/**
 * The reply type which tells the client that the role is already a member.
 */
const AT_ONCE = 2;

/** When each guild that the role has applied to will admit it. */
const applicationsOf = (player: Player) => player.store.part('guildApplications', () => new Map<number, number>());

/**
 * Flag ids count from 1, and the empty arrays vanish in flatMap: level 3 gives 1, 2, 3 and 4.
 */
export const flagsAt = (level: number) => FLAG_LEVELS.flatMap((needed, index) => (needed <= level ? index + 1 : []));

/**
 * Serves founding and renaming alike. Nine characters are the most, with surrounding spaces
 * counted; a name of spaces alone is refused.
 */
export function checkName(player: Player, name: string): void {
  if (!name.trim() || name.length > 9 || isReserved(name)) player.refuse('帮派名称不合规范');
  if (guildsOf(player).all.some(guild => guild.name === name)) player.refuse('该帮派名称已被使用');
}

function checkFree(player: Player): void {
  if (ownGuild(player)) player.refuse('你已加入帮派');
}

/**
 * Clearing the applications keeps a later refresh from adding the role to a second guild. Passing
 * a job also marks the role as founder in the log; without one it enters as a plain member.
 */
function join(player: Player, guild: Guild, job?: number): void {
  applicationsOf(player).clear();
  guild.members.push(newMember(player.role, job));
  guild.note(player.clock.seconds, `${player.role.nickName}${job ? '创建' : '加入'}了帮派`);
}

/** The role leaves its guild, if it has one. The next in rank takes over its lead. */
export function leave(player: Player): void {
  const guild = ownGuild(player);
  if (!guild) return;
  guild.remove(guild.memberOf(player.role.userId)!);
  // The smallest job number comes first, and among equals the earlier in the list. If the leader
  // is still there, it is its own heir and nothing changes. An emptied guild has no heir.
  const [heir] = [...guild.members].sort((a, b) => a.job - b.job);
  if (heir) heir.job = LegionConfig.LEADER;
}

/**
 * Takes the first application that is due, in the order of the map. Joining clears the others, so
 * one call admits to one guild at most.
 */
export function admitWhenDue(player: Player): void {
  const due = [...applicationsOf(player)].find(([, time]) => time <= player.clock.now);
  if (due) join(player, guildWith(player, due[0]));
}

export const joiningAnswers: Answers = {
  GuildSelectMain_S(player) {
    const lists = byPower(player).map(guild => guildVO(player, guild));
    player.send('GuildSelectMain_C', { lists, ids: [...applicationsOf(player).keys()] });
  },

  GuildQuery_S(player, { id }) {
    const guild = guildWith(player, id);
    player.send('GuildQuery_C', { guild: guildVO(player, guild), lists: guild.members.map(memberVO) });
  },

  GuildPutIn_S(player, { id, type }) {
    const guild = guildWith(player, id);
    checkFree(player);
    // Room matters only to an application; with type 0 the role can withdraw even from a full
    // guild.
    if (type && !guild.hasRoom) player.refuse('该帮派人数已满');
    if (!type) applicationsOf(player).delete(id);
    else if (guild.admitsAtOnce) join(player, guild);
    else applicationsOf(player).set(id, player.clock.now + ADMISSION_MS);
    // checkFree has shown that the role had no guild, so finding one here means that this request
    // admitted it.
    player.send('GuildPutIn_C', { id, type: ownGuild(player) ? AT_ONCE : type, name: guild.name });
  },

  GuildRandom_S(player) {
    checkFree(player);
    // A guild must have room and also allow random entry through its rules.
    const open = guildsOf(player).all.filter(({ hasRoom, rules }) => hasRoom && rules.canRandom);
    const guild = open.length ? player.chance.pick(open) : player.refuse('暂无可加入的帮派');
    join(player, guild);
    player.send('GuildRandom_C', { name: guild.name });
  },

  GuildCreate_S(player, { name, notice, declaration, id: flag, canRandom }) {
    checkFree(player);
    checkName(player, name);
    if (!flagsAt(1).includes(flag)) player.refuse('该帮派旗帜未获得');
    // Payment follows the checks on membership, name and flag, so a refused request costs nothing.
    player.pay({ templateId: ClientConst.DIAMOND_BIND, count: guildBase.createConsume });
    const id = FOUNDED_ID + player.deeds.total('GuildCreate_S');
    const guild = Object.assign(new Guild(id, name), { notice, declaration, flag, isNew: true });
    guild.rules.canRandom = canRandom;
    // The guild enters the list before guildVO runs, which needs it there for the ranking.
    guildsOf(player).all.push(guild);
    join(player, guild, LegionConfig.LEADER);
    player.send('GuildCreate_C', { guild: guildVO(player, guild) });
  },

  /** The role learns that it has no guild before the reply, after which the client shows the list. */
  GuildQuit_S(player, { dissolution }) {
    const { guild, own } = membership(player, dissolution ? LegionConfig.LEADER : LegionConfig.MEMBER);
    const guilds = guildsOf(player);
    // Dissolving takes the guild out of the list, so none of its members is found in it any more.
    // The filter makes a new array, so it must be written back to the stored record.
    if (dissolution) guilds.all = guilds.all.filter(other => other !== guild);
    else if (own === guild.leader) player.refuse('请先转让盟主之位');
    else leave(player);
    tellMembership(player);
    player.send('GuildQuit_C');
  },
};
