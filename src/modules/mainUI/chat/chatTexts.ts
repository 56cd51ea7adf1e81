import { HtmlUtil } from '#core/text/HtmlUtil';
import { cutText, isWellFormed } from '#engine';
import type { Chat_C } from '#proto';
import { ChatType } from '#tables/Enumerations';
import { EmoticonManager } from '#ui/text/EmoticonManager';

/** The channels of conversation. What comes on others is a notice, or is dropped. */
export const CHANNEL_NAMES: Readonly<Record<number, string | undefined>> = {
  [ChatType.SPEAKER]: '喇叭',
  [ChatType.WORLD]: '世界',
  [ChatType.LEGION]: '军团',
  [ChatType.SYSTEAM]: '系统',
  [ChatType.TEAM]: '队伍',
  [ChatType.WHISPER]: '私聊',
  [ChatType.NEARBY]: '附近',
};

const SUMMARY_LENGTH = 10;
/** Laying out a text takes time and memory by its length, and a client of somebody's own sends what it likes. */
const LONGEST = 2000;

const COLOR = "color='#[\\da-f]{6}'";
const ANCHOR = `<a (?:${COLOR} )?href='[\\w:,]*'>[^<>]*</a>`;
/** The forms in which `HtmlUtil` writes links. */
const LINK = new RegExp(`(<u>${ANCHOR}</u>|<span ${COLOR}>${ANCHOR}</span>|${ANCHOR})`, 'i');

/** Changes the links of a text, and what lies between them. */
const rewrite = (text: string, link: (markup: string) => string, rest: (words: string) => string) =>
  text
    .split(LINK)
    .map((part, index) => (index % 2 ? link(part) : rest(part)))
    .join('');

const shorten = (text: string) => (text.length > SUMMARY_LENGTH ? `${cutText(text, SUMMARY_LENGTH)}...` : text);

/** Without links, and without emoticons, whose codes begin with "#". */
const plain = (text: string) => text.split('#').map(HtmlUtil.escape).join('&#35;');

/** The game's own lines may hold any markup. In a player's line all is text but its links. */
export function markupOf({ message, user }: Chat_C): string {
  if (!user?.senderId) return message;
  return message.length > LONGEST ? plain(cutText(message, LONGEST)) : rewrite(message, String, HtmlUtil.escape);
}

function beginningOf({ message, user }: Chat_C): string {
  if (user?.senderId) {
    const words = rewrite(cutText(message, LONGEST), HtmlUtil.filterHtml, EmoticonManager.withoutCodes);
    return HtmlUtil.escape(shorten(words));
  }
  const cut = shorten(message);
  return isWellFormed(cut) ? cut : HtmlUtil.escape(shorten(HtmlUtil.filterHtml(message)));
}

/** The line in short, for the chat strip of the main screen. */
export function summaryOf(line: Chat_C): string {
  const name = line.user?.senderName;
  const channel = HtmlUtil.font(`【${CHANNEL_NAMES[line.channelType]}】`, '#21aff1', 20);
  return channel + (name ? HtmlUtil.font(`${HtmlUtil.escape(name)}:`, '#fbf9fa', 20) : '') + beginningOf(line);
}
