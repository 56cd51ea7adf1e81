/*
 * Greets a player with opening lines, keeps the world talking on a timer and passes on what
 * players write. The greeting and the timer run only in a lively world; elsewhere the situations
 * push such lines on demand. Lines are shaped by lineOf and finds announced by announceFind, while
 * Chat_S checks a message before handing it to the listeners of its channel.
 */
import { Chance } from '#local/Chance';
import { SECOND } from '#local/Clock';
import type { Feature } from '#local/Feature';
import type { ItemRow } from '#local/itemRows';
import type { Player } from '#local/Player';
import { people } from '#local/people';
import { ChatType, SmallMessageType } from '#proto';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { matesOf } from '../legion/guilds';
import { pictures } from './pictures';
import { announceFind, firstGuildLines, firstLines, lineOf, RARE, SMALL_TALK } from './talk';

const LONGEST_LINE = 40;
/** Somebody speaks so often, and at every so many lines somebody else finds something. */
const TALK = { ms: 60 * SECOND, findEvery: 5 };

const NOTICES: readonly [channel: ChatType, message: string][] = [
  [ChatType.MSG_MIDDLE_DOWN, '妖王即将现身，请做好准备'],
  [ChatType.MSG_MIDDLE_DOWN_SCROLL, '今日首次登录，修为获取提升'],
  [ChatType.MSG_MIDDLE_VERTICAL_SCROLL, '凌霄阁在帮派战中拔得头筹'],
  [ChatType.MSG_ACT_SCROLL, '龙舟赛已经开始，快来擂鼓助威'],
  [ChatType.MSG_ACT_SCROLL, '听雨楼的龙舟率先过半'],
  [ChatType.MSG_SEND_FLOWERS, '云中客向白素衣送出了九十九朵桃花'],
];

/**
 * The equipment good enough to be announced as a find. It is read from the server's table at each
 * call.
 */
const rareThings = ({ server }: Player) => server.rows<ItemRow>('equip').filter(({ quality }) => quality >= RARE);

function tellFirstLines(player: Player): void {
  for (const line of firstLines()) player.send('Chat_C', line);
}

/** It has luck of its own, so that the role's does not hang on how long it has played. */
function keepTalking(player: Player): void {
  const chance = new Chance(player.clock.seconds);
  let lines = 0;
  player.clock.every(TALK.ms, () => {
    // Small talk goes through its list in order and starts over at the end; just the speaker is
    // drawn by lot.
    player.send('Chat_C', lineOf(chance.pick(people), SMALL_TALK[lines % SMALL_TALK.length]!));
    // The count is raised before the test, so finds come with the 5th, 10th and 15th line and not
    // with the first.
    if (++lines % TALK.findEvery === 0) announceFind(player, chance.pick(rareThings(player)).id, chance.pick(people));
  });
}

function pushNotices(player: Player): void {
  announceFind(player, rareThings(player)[0]!.id, people[5]);
  for (const [channelType, message] of NOTICES) player.send('Chat_C', { channelType, message });
}

function pushSmallMessages(player: Player): void {
  const list = [
    { type: SmallMessageType.SMALL_MAIL },
    { type: SmallMessageType.SMALL_TREASURE_MAP, args: ['90'] },
    { type: SmallMessageType.STEAL_EGGS, args: ['2'] },
    { type: SmallMessageType.RED_PACKET, args: ['1', '2', '3'] },
  ];
  player.send('SmallMessageADD_C', { list });
}

/** What players say to each other, and what the world announces. */
export const chat: Feature = {
  pictures,
  texts: { 8001065: '你已被禁言', 8012305: '加入帮派后才能在帮派频道发言' },

  situations: {
    chatLines: {
      about: 'A line of each kind, also in tests',
      window: FunctionUIConst.UI_CHAT,
      // In a lively world greet has already sent these lines, so they are pushed only where it did
      // not.
      push: player => void (player.server.isLively || tellFirstLines(player)),
    },
    chatGuild: {
      about: 'A line from the guild',
      window: FunctionUIConst.UI_CHAT,
      push: player => player.send('Chat_C', lineOf(people[0]!, '今晚帮派战，记得上线', ChatType.LEGION)),
    },
    chatNotices: { about: 'A notice of each kind', push: pushNotices },
    chatAlert: {
      about: 'A notice that must be confirmed',
      push: player => player.send('Chat_C', { channelType: ChatType.MSG_ALERT, message: '服务器将于十分钟后维护' }),
    },
    chatSmallMessages: { about: 'Small messages with a count and a time', push: pushSmallMessages },
  },

  greet(player) {
    if (!player.server.isLively) return;
    // The guild's lines go first, then the general ones, and the timer starts last so that its
    // talk follows the greeting.
    for (const line of firstGuildLines(matesOf(player).map(({ person }) => person))) player.send('Chat_C', line);
    tellFirstLines(player);
    keepTalking(player);
  },

  answers: {
    Chat_S(player, { msg, channelType }) {
      const guildId = player.role.guild?.corpsId;
      const toGuild = channelType === ChatType.LEGION;
      // A line of 40 passes and one of 41 is refused, as is an empty one. The length counts UTF-16
      // units, so an emoji takes two or more.
      if (!msg || msg.length > LONGEST_LINE) player.refuse('发言内容有误');
      if (!toGuild && channelType !== ChatType.WORLD) player.refuse('不能在该频道发言');
      // The check also guards the comparison below: with no guild on either side, undefined would
      // equal undefined, and the line would reach everybody without a guild.
      if (toGuild && !guildId) player.refuse('尚未加入帮派');
      // Turns '<b>hi' into '*b*hi', so that clients don't read a message as markup. Each sign is
      // swapped for one other, which keeps the length.
      const line = lineOf(player.role, msg.replace(/[<>&]/g, '*'), channelType);
      for (const listener of player.server.players) {
        // World lines go to everyone logged in, guild lines to those of the same guild. The sender
        // is not left out and gets the line back the same way.
        if (listener.loggedIn && (!toGuild || listener.role.guild?.corpsId === guildId)) listener.send('Chat_C', line);
      }
    },
  },
};
