import { catalogText, goodNews, notice1 } from '#core/globals';
import { HtmlUtil } from '#core/text/HtmlUtil';
import { GameData } from '#data/GameData';
import { LegionConfig } from '#data/guild/LegionConfig';
import { SystemUtil } from '#platform/SystemUtil';
import type { GuildVO, MemberVO } from '#proto';

/** Texts of the catalogue. */
export const GuildText = {
  FULL: 7040104,
  APPLIED: 7040106,
  WELCOME: 7040107,
  NAME_MISSING: 7040109,
  ASK_REFUSE_ALL: 7040114,
  NOT_ALLOWED: 7040115,
  RENAMED: 7040116,
  ID_COPIED: 7040117,
  CONTACT_COPIED: 7040118,
  ASK_DISSOLVE: 7040124,
  ASK_LEAVE: 7040125,
  ASK_EXPEL: 7040126,
  ASK_HAND_OVER: 7040127,
  HELP: 7040131,
  NO_TRIAL: 8000028,
  EMPTY_INPUT: 8040204,
} as const;

/** Whether the player can help with a member's upgrade. */
export const AssistState = { OPEN: 0, HELPED: 1, CLOSED: 2 } as const;

const HIGHEST_ID = 2 ** 31 - 1;

export const isLeader = () => GameData.roleVO.corpsPosition === LegionConfig.LEADER;

/** Whether the player holds a position or a higher one. If not, he is told so. */
export function checkPosition(lowest: number): boolean {
  const { corpsPosition } = GameData.roleVO;
  const isAllowed = corpsPosition >= LegionConfig.LEADER && corpsPosition <= lowest;
  if (!isAllowed) notice1(catalogText(GuildText.NOT_ALLOWED));
  return isAllowed;
}

export const badgeOf = (job: number) => (job > 0 && job < LegionConfig.MEMBER ? `legion/img_job${job}.png` : '');
export const flagOf = ({ flag }: Pick<GuildVO, 'flag'>) => LegionConfig.getInstance().getFlagRes(flag);
export const headcountOf = ({ num, maxNum }: GuildVO) => `${num}/${maxNum}`;
export const nameAndLevel = ({ name, level }: GuildVO) => `${name} ${level}级`;

/** A question of the catalogue about a member. */
export const questionAbout = (textId: number, { name }: MemberVO) => catalogText(textId, HtmlUtil.escape(name));

const lastSeen = ({ offline }: MemberVO) => (Number(offline) > 0 ? Number(offline) : Number.MAX_SAFE_INTEGER);

/** Those who are online first, then the latest to have left; of equals who has contributed most. */
export function inHallOrder(members: readonly MemberVO[]): MemberVO[] {
  return [...members].sort((a, b) => lastSeen(b) - lastSeen(a) || b.contributeTotal - a.contributeTotal);
}

/** The guild number that the player has typed. When it is none, he is told so. */
export function readGuildId(typed: string): number | undefined {
  const text = typed.trim();
  const id = /^\d+$/.test(text) ? Number(text) : 0;
  if (id >= 1 && id <= HIGHEST_ID) return id;
  notice1(text ? '请输入数字编号' : '请输入帮派编号');
  return undefined;
}

function copy(text: string | number | undefined, doneId: number): void {
  if (text !== undefined && SystemUtil.setClipboard(`${text}`)) goodNews(catalogText(doneId));
}

export const copyGuildId = () => copy(LegionConfig.getInstance().mainMesg?.guild?.id, GuildText.ID_COPIED);
export const copyContact = () => copy(LegionConfig.getInstance().mainMesg?.vx, GuildText.CONTACT_COPIED);
