/*
 * Supplies the chat's ready-made talk: the lines that stand there on entering, those of a guild,
 * loose sentences, and the news of a rare find. Spoken lines go through `lineOf`, which joins a
 * message to its speaker, while system lines and news carry no user. Messages are markup, with
 * links and `#eip` codes inside the text.
 */
import { itemRow } from '#local/itemRows';
import type { Person } from '#local/Person';
import type { Player } from '#local/Player';
import { MARKUP_NAME, people } from '#local/people';
import { type Chat_C, ChatClickEvent, ChatType, type Part } from '#proto';
import { ClientConst } from '#tables/ClientConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';

type Line = Part<Chat_C>;

/**
 * Works in a single pass, so the `&` of a new reference is not escaped again: `<` becomes `&#60;`.
 */
const escaped = (text: string) => text.replace(/[<>&@]/g, char => `&#${char.charCodeAt(0)};`);
/**
 * Inserts both arguments as they are; here they are built from constants.
 */
const link = (words: string, target: string) => `<u><a color='#2c925b' href='event:${target}'>${words}</a></u>`;
const mailbox = link('邮件', `${ChatClickEvent.OPEN_WIN}_${FunctionUIConst.UI_EMAIL}`);
const token = link('[玄铁令]', `chatItem_${ClientConst.digProps}_0_0`);

export function lineOf(person: Readonly<Person>, message: string, channelType: number = ChatType.WORLD): Line {
  const { userId: senderId, nickName: senderName, head, level, stageVO: stage } = person;
  return { message, channelType, user: { senderId, senderName, head, level, stage } };
}

/** What has just been said when the role enters. */
export const firstLines = (): Line[] => [
  { channelType: ChatType.SYSTEAM, message: `欢迎来到修真界，别忘了查看${mailbox}。` },
  lineOf(people[4]!, '各位道友早#eip01'),
  lineOf(
    people.find(({ nickName }) => nickName === MARKUP_NAME)!,
    `谁还有多的${token}？我砸了一早上，一件好装备都没见着#eip07`,
  ),
  { ...lineOf(people[0]!, '我开通了月卡，每日都有仙玉可领，道友不来一张吗？'), card: { type: 2 } },
  lineOf(people[11]!, '#c8802f$恭喜恭喜#eip12#eip12'),
  lineOf(people[7]!, '今晚一起去打妖王'),
];

/**
 * Spoken in this order, one sentence to a mate. Three mates say the first three, and an empty
 * guild says nothing.
 */
const GUILD_TALK = [
  '试炼开了，大家记得先结阵',
  '藏宝阁还差几刀，快来砍价',
  '砍过了，今天手气不错#eip03',
  '协助都点了，不用谢',
  '今晚帮派战，不见不散',
];

/** What has just been said in a guild. */
export const firstGuildLines = (mates: readonly Readonly<Person>[]): Line[] =>
  mates.slice(0, GUILD_TALK.length).map((mate, index) => lineOf(mate, GUILD_TALK[index]!, ChatType.LEGION));

export const SMALL_TALK = [
  '终于突破了#eip03',
  '有没有帮派收人？每天都在',
  '这一层的妖王也太硬了#eip18',
  '连击和吸血哪个好？',
  `攒了一百个${token}，今晚全砸了`,
  '藏兵阁记得升级，出的装备好得多',
  '冒险卡关了，回去接着砸石',
  '集市的免费玄铁令别忘了领',
  '刚结识一位侠客，战力涨了一大截',
  '擂台上哪位道友手下留情#eip07',
  '坐骑养到几阶才换模样？',
  '闭关去了，诸位回见#eip21',
];

/** From this quality on a find is news. */
export const RARE = 6;

/** Tells everybody who plays that somebody has found a rare thing. */
export function announceFind(player: Player, templateId: number, finder: Readonly<Person> = player.role): void {
  const { name, quality } = itemRow(player.server, templateId);
  // A quality without a colour in the table is shown in white.
  const color = ClientConst.ITEM_QUALITY_COLOR[quality] ?? 'ffffff';
  const message = `恭喜<span color='#ffe08a'>${escaped(finder.nickName)}</span>砸开神石，获得了<span color='#${color}'>${name}</span>！`;
  // Compares by identity: the player's own record means news for the whole server, while any other
  // finder, even an equal copy, is announced to this player alone.
  for (const listener of finder === player.role ? player.server.players : [player]) {
    if (listener.loggedIn) listener.send('Chat_C', { channelType: ChatType.MSG_MIDDLE_SCROLL, message });
  }
}
