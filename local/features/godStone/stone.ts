/*
 * Keeps the role's stone and runs its timed upgrade. No timer ends an upgrade: stoneOf compares
 * the stored end with the clock on each call and raises the level then, so the other functions
 * read the stone through it. Payment starts an upgrade, while videos, items and guild help move
 * its end forward. The told level records what the client has heard, and tellEnd reports the
 * difference.
 */
import { MINUTE, SECOND } from '#local/Clock';
import type { Answers } from '#local/Feature';
import type { Player } from '#local/Player';
import { ClientConst } from '#tables/ClientConst';
import { matesOf, ownGuild } from '../legion/guilds';
import { HIGHEST_LEVEL, stoneBase, stoneUp } from './stoneRows';

interface Stone {
  level: number;
  /** The level that the client knows. */
  toldLevel: number;
  /** When the upgrade that runs will end. */
  endsAt?: number;
  /**
   * The clock time from which a video may be watched again; 0 leaves the first one open at once.
   */
  nextAdAt: number;
  /**
   * One request for help per upgrade; stoneOf clears this when the upgrade ends.
   */
  hasAssist: boolean;
}

const GROWN_LEVEL = 6;
/** The members of the guild answer a request one by one. */
const HELP = { every: 4 * SECOND, saves: 5 * MINUTE, most: 10 };
const AD_PAUSE = 10 * MINUTE;
/** The `type` of a speed-up that is as large as a video's. */
const AS_VIDEO = 1;

/** The role's stone as it stands now: an upgrade whose time is over has ended. */
export function stoneOf({ store, role, clock }: Player): Stone {
  const level = role.isGrown ? GROWN_LEVEL : 1;
  const stone = store.part<Stone>('stone', () => ({ level, toldLevel: level, nextAdAt: 0, hasAssist: false }));
  // However long ago the end was, one upgrade gives one level, and clearing endsAt keeps the next
  // call from raising it again. The told level stays behind on purpose, since tellEnd looks for
  // that gap.
  if (stone.endsAt !== undefined && stone.endsAt <= clock.now) {
    Object.assign(stone, { level: stone.level + 1, endsAt: undefined, hasAssist: false });
  }
  return stone;
}

/** The level, for a message from which the client takes it. */
export function tellLevel(player: Player): number {
  const stone = stoneOf(player);
  stone.toldLevel = stone.level;
  return stone.level;
}

const isUpgrading = (player: Player) => stoneOf(player).endsAt !== undefined;
export const mayWatchAd = (player: Player) => isUpgrading(player) && stoneOf(player).nextAdAt <= player.clock.now;

/**
 * The row of the present level holds the price of leaving it: at level 1 it is the first row, with
 * 300 seconds and 150 coins.
 */
const rowOf = (player: Player) => stoneUp[stoneOf(player).level - 1]!;
const costOf = (player: Player) => ({ templateId: ClientConst.COIN, count: rowOf(player).stoneUpExp });
const isReady = (player: Player) => !isUpgrading(player) && stoneOf(player).level < HIGHEST_LEVEL;

export const canUpgrade = (player: Player) => isReady(player) && player.canPay(costOf(player));

function timesOf(player: Player) {
  const { endsAt = 0, nextAdAt } = stoneOf(player);
  return { remainTime: player.clock.secondsUntil(endsAt), adTime: player.clock.secondsUntil(nextAdAt) };
}

function tellState(player: Player): void {
  const { level, hasAssist } = stoneOf(player);
  player.send('StoneMain_C', { level, hasAssist: Number(hasAssist), ...timesOf(player) });
}

/**
 * The end moves before the reply is built, so tellLevel may already find the upgrade over. With 20
 * minutes left, a cut of 1800 seconds puts the end 10 minutes into the past, and this reply
 * carries the new level. That also marks it as told, so tellEnd stays silent about it.
 */
function shorten(player: Player, seconds: number, by: { num?: number; type?: number }): void {
  const stone = stoneOf(player);
  if (stone.endsAt) stone.endsAt -= seconds * SECOND;
  player.send('StoneSpeedUp_C', { ...by, level: tellLevel(player), ...timesOf(player) });
}

function takeHelp(player: Player): void {
  const stone = stoneOf(player);
  // Once the upgrade has ended both fields are cleared, so help still on its way is dropped, even
  // if another upgrade runs for which none was asked.
  if (!stone.endsAt || !stone.hasAssist) return;
  stone.endsAt -= HELP.saves;
  // If this help finished the upgrade, nothing is sent here and the new level is left for tellEnd.
  if (isUpgrading(player)) tellState(player);
}

export function grantAd(player: Player): void {
  // The pause is set before the reply, which carries the time until the next video.
  stoneOf(player).nextAdAt = player.clock.now + AD_PAUSE;
  shorten(player, stoneBase.adReduceTime, { type: AS_VIDEO });
}

export function tellEnd(player: Player): void {
  const { level, toldLevel } = stoneOf(player);
  if (level !== toldLevel) player.send('StoneEnd_C', { level: tellLevel(player) });
}

export const stoneAnswers: Answers = {
  StoneMain_S: tellState,

  StoneUp_S(player) {
    if (!isReady(player)) player.refuse(isUpgrading(player) ? '藏兵阁正在升级中' : '藏兵阁已达最高等级');
    player.pay(costOf(player));
    const { upTime } = rowOf(player);
    stoneOf(player).endsAt = player.clock.now + upTime * SECOND;
    player.send('StoneUp_C', { remainTime: upTime });
  },

  /** A client whose countdown was early learns what is left. */
  StoneEnd_S(player) {
    if (isUpgrading(player)) tellState(player);
    else player.send('StoneEnd_C', { level: tellLevel(player) });
  },

  StoneSpeedUp_S(player, { num, type }) {
    if (!isUpgrading(player)) player.refuse('藏兵阁未在升级中');
    if (type === AS_VIDEO) {
      // Paying buys the same cut as a video but leaves nextAdAt alone, so the wait for the next
      // video is unchanged.
      player.pay({ templateId: ClientConst.DIAMOND_BIND, count: stoneBase.xianYu });
      return shorten(player, stoneBase.adReduceTime, { type });
    }
    player.pay({ templateId: stoneBase.propId, count: 1 }, num);
    // Items add up: 4 of them take off 4 * 300 = 1200 seconds.
    shorten(player, num * stoneBase.propReduceTime, { num });
  },

  GuildAssistStart_S(player) {
    const stone = stoneOf(player);
    if (!ownGuild(player) || !isUpgrading(player) || stone.hasAssist) player.refuse('当前无法请求协助');
    stone.hasAssist = true;
    player.send('GuildAssistStart_C');
    // The index sets the delay: the first mate helps after 4 seconds, the tenth after 40, and ten
    // together save 50 minutes.
    for (const index of matesOf(player).slice(0, HELP.most).keys()) {
      player.clock.after(HELP.every * (index + 1), () => takeHelp(player));
    }
  },
};
