import { HtmlUtil } from '#core/text/HtmlUtil';
import { LanguageManager } from '#core/text/LanguageManager';
import { clock } from '#engine';
import { messages } from '#platform/messages';
import { DebugAlert } from './DebugAlert';
import { DebugLog } from './DebugLog';

const GOOD_NEWS = '#0ff30b';

/** The catalogue text of a number, with its places "{0}", "{1}" ... filled. */
export function catalogText(id: number | string, ...args: unknown[]): string {
  return LanguageManager.getMessage(id, ...args);
}

/** The catalogue text of a number as it stands. */
export function getLang(id: number | string): string {
  return LanguageManager.getLang(id);
}

/** Adds a line to a channel of the developers' log and returns it. The channel keeps 100 lines unless told otherwise. */
export function log(channel: string, text: string, keep = 0): string {
  return DebugLog.getInstance().addPrint(channel, text, keep);
}

/** Lets a short notice float over the game. It may hold markup, so outside text in it must be escaped. */
export function notice1(html: string): void {
  messages.notice(html);
}

/** Lets a notice tell that something has succeeded. Others are red. */
export function goodNews(html: string): void {
  notice1(HtmlUtil.fontColor(html, GOOD_NEWS));
}

/** Says how notices are shown. Until then they are dropped. The host's services speak the same way from now on. */
export function useNotice(show: (html: string) => void): void {
  Object.assign(messages, { notice: show, log, debug: DebugAlert.alert_message });
}

/** The wall clock, in ms. */
export function getTimer(): number {
  return clock.now();
}

export function isNumber(value: unknown): value is number {
  return Number.isFinite(value);
}
