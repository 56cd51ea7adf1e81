/*
 * Creates the guilds of a role's world and answers questions about them. firstGuilds fills the
 * store from the sample people, and the other functions read and change those same Guild objects.
 * Membership follows from the member lists: ownGuild searches them, and noteMembership copies the
 * result into role.guild. After a change to the lists that copy is stale until noteMembership or
 * tellMembership runs.
 */
import { LegionConfig } from '#data/guild/LegionConfig';
import { Chance } from '#local/Chance';
import type { Person } from '#local/Person';
import type { Player } from '#local/Player';
import { guilds, people } from '#local/people';
import type { GuildVO, MemberVO, Part } from '#proto';
import { Guild, type Member } from './Guild';
import { capacityAt, FLAG_LEVELS } from './guildRows';

const { LEADER, VICE_LEADER, MEMBER } = LegionConfig;

/** Guilds by their place among those of the people. A grown role leads the first. */
const Place = { home: 3, open: 6, full: 9 };
const HOUR_SECONDS = 3600;

const NOTICES = [
  '每晚八点帮派试炼，先结阵再挑战！',
  '藏宝阁记得砍价，三日不上线者请离。',
  '修仙路远，同门互助，共证大道。',
];

/**
 * Keeps the person itself, not a copy. matesOf tells the role from its mates by comparing objects,
 * so a copied role would be counted as its own mate.
 */
export function newMember(person: Readonly<Person>, job = MEMBER): Member {
  return { person, job, contribute: 0, contributeTotal: 0, offline: 0 };
}

/**
 * A person without a guild has no position, and the undefined passed on makes newMember fall back
 * to MEMBER. The total grows with power: 6000 gives 120 + 100 = 220. An offline of 0 means no
 * absence; otherwise it is a moment between five minutes and sixty hours ago, in seconds.
 */
function madeUpMember(person: Readonly<Person>, now: number): Member {
  const chance = new Chance(`member${person.userId}`);
  return {
    ...newMember(person, person.guild?.corpsPosition),
    contribute: 10 * chance.between(0, 12),
    contributeTotal: 120 + Math.round(person.power / 60),
    offline: chance.hits(0.5) ? 0 : now - chance.between(300, 60 * HOUR_SECONDS),
  };
}

/**
 * The flag is the highest that the level allows, or one lower at odd places: level 5 owns five
 * flags, so an even place shows 5 and an odd one 4.
 */
function madeUpGuild({ corpsId, corpsName, level }: (typeof guilds)[number], place: number, now: number): Guild {
  const guild = Object.assign(new Guild(corpsId, corpsName), {
    level,
    exp: 430 * level,
    flag: Math.max(FLAG_LEVELS.filter(needed => needed <= level).length - (place % 2), 1),
    notice: NOTICES[place % NOTICES.length],
    declaration: '广纳贤才，来者皆是道友。',
    vx: `xiuxian${corpsId}`,
    admitsAtOnce: place === Place.open,
    members: people.filter(person => person.guild?.corpsId === corpsId).map(person => madeUpMember(person, now)),
  });
  // The first member is noted as the founder, 15300 seconds ago, and each later one 1700 seconds
  // after the one before.
  for (const [index, { person }] of guild.members.entries()) {
    guild.note(now - (9 - index) * 1700, index ? `${person.nickName}加入了帮派` : `${person.nickName}创建了帮派`);
  }
  guild.note(now - 3000, `帮派升到了${level}级`);
  return guild;
}

/**
 * People without a guild are shared out in order: one goes to the full guild, three to the home
 * guild, and the rest apply there. This relies on the sample having guilds at the indexes in
 * Place.
 */
function firstGuilds({ role, clock }: Player): Guild[] {
  const all = guilds.map((row, place) => madeUpGuild(row, place, clock.seconds));
  const [filler, ...free] = people.filter(({ guild }) => !guild).map(person => madeUpMember(person, clock.seconds));
  const home = all[Place.home]!;
  all[Place.full]!.members.push(filler!);
  home.members.push(...free.slice(0, 3));
  home.applicants = free.slice(3).reverse();
  if (!role.isGrown) return all;
  // The former leader steps down before the role enters as LEADER, so the guild does not hold two.
  home.leader!.job = VICE_LEADER;
  home.members.unshift({ ...newMember(role, LEADER), contribute: 60, contributeTotal: 8600 });
  return all;
}

/** All guilds of the role's world. */
export const guildsOf = (player: Player) => player.store.part('guilds', () => ({ all: firstGuilds(player) }));

/**
 * Sorts a copy, since sorting in place would reorder the stored list.
 */
export const byPower = (player: Player) => [...guildsOf(player).all].sort((a, b) => b.power - a.power);

export const ownGuild = (player: Player) => guildsOf(player).all.find(guild => guild.memberOf(player.role.userId));

export const guildWith = (player: Player, id: number) =>
  guildsOf(player).all.find(guild => guild.id === id) ?? player.refuse('帮派不存在');

/** The role's guild and its place there. Without one, or below a position, it is refused. */
export function membership(player: Player, lowest = MEMBER): { guild: Guild; own: Member } {
  const guild = ownGuild(player) ?? player.refuse('尚未加入帮派');
  const own = guild.memberOf(player.role.userId)!;
  return own.job <= lowest ? { guild, own } : player.refuse('你的职位权限不足');
}

/** The other members of the role's guild. */
export const matesOf = (player: Player) =>
  ownGuild(player)?.members.filter(({ person }) => person !== player.role) ?? [];

/** Writes the guild into the role, and returns what of it travels by key. */
export function noteMembership(player: Player) {
  const guild = ownGuild(player);
  const corpsPosition = guild?.memberOf(player.role.userId)?.job ?? 0;
  const keyed = { corpsId: guild?.id ?? 0, corpsName: guild?.name ?? '', corpsPosition };
  player.role.guild = guild && { ...keyed, level: guild.level };
  return keyed;
}

/**
 * Sends nothing when news yields no pairs, so it may be called on each refresh.
 */
export function tellMembership(player: Player): void {
  const attributeVOs = player.news('guild', noteMembership(player)).map(([key, value]) => ({ key, value: `${value}` }));
  if (attributeVOs.length) player.send('AttributeRefresh_C', { targetId: player.role.userId, attributeVOs });
}

/**
 * The ranking is worked out afresh from all guilds. One that is not in the stored list would get
 * 0, so a new guild must be added before it is described.
 */
export function guildVO(player: Player, guild: Guild): GuildVO {
  const { id, name, level, flag, notice, members, leader, power } = guild;
  const ranking = byPower(player).indexOf(guild) + 1;
  const president = leader?.person.nickName ?? '';
  return {
    id,
    name,
    level,
    flag,
    notice,
    ranking,
    president,
    num: members.length,
    maxNum: capacityAt(level),
    power: `${power}`,
  };
}

/**
 * The position and both contributions pass through unchanged; power and offline are sent as text.
 */
export function memberVO({ person, offline, ...member }: Member): Part<MemberVO> {
  const { userId: id, nickName: name, stageVO: stage, head, power } = person;
  return { ...member, id, name, stage, head, power: `${power}`, offline: `${offline}` };
}
