import { catalogText, getTimer } from '#core/globals';
import { FrameManager } from '#core/schedule/FrameManager';
import { clock } from '#engine';
import { NumberUtil } from './NumberUtil';
import { StringUtil } from './StringUtil';

const SECOND = 1000;
const MINUTE = 60 * SECOND;
const DAY = 24 * 60 * MINUTE;
const UTC8 = 8 * 60 * MINUTE;

/** Days, hours, minutes and seconds. */
type Parts = [days: number, hours: number, minutes: number, seconds: number];

function partsOf(seconds: number): Parts {
  const left = Math.max(0, Math.floor(seconds));
  return [Math.floor(left / 86400), Math.floor(left / 3600) % 24, Math.floor(left / 60) % 60, left % 60];
}

const hoursOf = ([days, hours]: Parts) => days * 24 + hours;

/** Two digits each, joined by ":". */
const clockText = (...values: number[]) => values.map(NumberUtil.timeFormat).join(':');

/** The parts that are above 0, each with its unit. */
const namedParts = (parts: Parts, units: readonly string[]) =>
  parts.flatMap((value, i) => (value > 0 && units[i] ? [`${value}${units[i]}`] : []));

const midnightOf = (ms: number) => new Date(ms).setHours(0, 0, 0, 0);
const dayOf = (date: Date) => [date.getFullYear(), date.getMonth() + 1, date.getDate()] as const;
const timeOf = (date: Date) => [date.getHours(), date.getMinutes(), date.getSeconds()] as const;
const twoDigits = (values: readonly number[]) => values.map(NumberUtil.timeFormat);

/** "9:5:3 27", for log lines. */
function tersely(ms: number): string {
  const date = new Date(ms);
  return `${timeOf(date).join(':')} ${date.getMilliseconds()}`;
}

/**
 * The game server's clock, and the texts of times and dates.
 *
 * Durations are in seconds, moments in ms since 1970 unless a method says otherwise, dates in the player's time zone.
 */
export class TimeUtil {
  /** A time above it is a moment in seconds since 1970, others are durations. */
  static readonly CHUO2020 = 1_576_800_000;

  /** The server's time at the login, and the device's at that moment. */
  static loginServerTime = 0;
  static loginBrowerTime = 0;

  /** By how much the server's time is ahead of the steady clock, once it is known. */
  static #lead: number | undefined;
  static #openTime = 0;

  static setServerTime(ms: number): void {
    TimeUtil.#lead = ms - clock.steady();
  }

  /** The server's time. Until it is known, the device's. */
  static getMilliseconds(): number {
    return TimeUtil.#lead === undefined ? getTimer() : Math.round(clock.steady() + TimeUtil.#lead);
  }

  /** The server's time in whole seconds. */
  static getServerTime(): number {
    return Math.floor(TimeUtil.getMilliseconds() / SECOND);
  }

  /** The server's time at the present tick. */
  static getFrameMilliSec(): number {
    return TimeUtil.getMilliseconds() + FrameManager.currentTimer - clock.steady();
  }

  static getServerDate(): Date {
    return new Date(TimeUtil.getMilliseconds());
  }

  /** When the server was opened, in seconds. */
  static setStartServerTime(seconds: number): void {
    TimeUtil.#openTime = seconds;
  }

  static getStartServerTime(): number {
    return TimeUtil.#openTime;
  }

  /** The day of the server's life; the opening day is day 1. */
  static getOpenServerDay(): number {
    return TimeUtil.getDateGapDay(TimeUtil.#openTime * SECOND, TimeUtil.getMilliseconds());
  }

  /** How many days of the calendar two moments span, both included. Where clocks change, some have 23 or 25 hours. */
  static getDateGapDay(fromMs: number, toMs: number): number {
    return Math.max(1, Math.round((midnightOf(toMs) - midnightOf(fromMs)) / DAY) + 1);
  }

  /** The seconds until a moment, or a duration as it is. */
  static getRemainTime(time: number): number {
    return time > TimeUtil.CHUO2020 ? Math.max(0, time - TimeUtil.getServerTime()) : time;
  }

  /** When a moment or duration runs out, on the device's clock. */
  static getExpireTime(time: number): number {
    return getTimer() + TimeUtil.getRemainTime(time) * SECOND;
  }

  static getNumTimeGap(from: number, to: number): number {
    return Math.max(0, to - from);
  }

  static greaterThan(one: number, other: number): boolean {
    return one > other;
  }

  /** The server's time at the present tick, "9:5:3 27". */
  static getHMMM(): string {
    return tersely(TimeUtil.getFrameMilliSec());
  }

  static getClientTime(): string {
    return tersely(getTimer());
  }

  static timeFrom(value: number): string {
    return NumberUtil.timeFormat(value);
  }

  /** 25:01:01 */
  static getTime0(time: number): string {
    const parts = partsOf(time);
    return clockText(hoursOf(parts), parts[2], parts[3]);
  }

  /** 01:01, without days and seconds */
  static getTime1(time: number): string {
    const [, hours, minutes] = partsOf(time);
    return clockText(hours, minutes);
  }

  /** 01:01:01, without days */
  static getTime2(time: number): string {
    return clockText(...partsOf(time).slice(1));
  }

  /** 1天1时1分1秒, from the largest unit that is not empty */
  static getTime3(time: number): string {
    const [days, ...rest] = partsOf(time);
    if (days > 0) return catalogText(3106, days, ...rest);
    return rest[0] > 0 ? catalogText(3099, ...rest) : TimeUtil.#underAnHour(time);
  }

  /** 1天1小时1分1秒, without what is 0 */
  static getTime4(time: number): string {
    return namedParts(partsOf(time), ['天', '小时', '分', '秒']).join('') || '0秒';
  }

  /** 01:01, minutes and seconds */
  static getTime5(time: number): string {
    return clockText(...partsOf(time).slice(2));
  }

  /** The two largest units; under a minute a text of its own */
  static getTime6(time: number): string {
    const [days, hours, minutes] = partsOf(time);
    if (days > 0) return catalogText(3102, days, hours > 0 ? hours + catalogText(2806) : '');
    if (hours > 0) return catalogText(3103, hours, minutes > 0 ? minutes + catalogText(3098) : '');
    return minutes > 0 ? catalogText(3104, minutes) : catalogText(3105);
  }

  /** 01:01:27, minutes, seconds and ms of a duration in ms */
  static getTime7(ms: number): string {
    return `${TimeUtil.getTime5(ms / SECOND)}:${Math.floor(ms) % SECOND}`;
  }

  /** Hours, minutes and seconds, from the largest that is not empty */
  static getTime8(time: number): string {
    const [, ...rest] = partsOf(time);
    return rest[0] > 0 ? catalogText(3492, ...rest) : TimeUtil.#underAnHour(time);
  }

  /** 1天01:01:01 */
  static getTime9(time: number): string {
    const [days] = partsOf(time);
    return (days > 0 ? `${days}天` : '') + TimeUtil.getTime2(time);
  }

  /** 1天1时1分, without what is 0; at least a minute */
  static getTime10(time: number): string {
    return namedParts(partsOf(time), ['天', '时', '分']).join('') || '1分';
  }

  /** 剩余1天, and under a day 1:01:01 */
  static getTime11(time: number, form = '剩余{0}天'): string {
    const [days, hours, ...rest] = partsOf(time);
    return days > 0 ? StringUtil.replace(form, days) : `${hours}:${clockText(...rest)}`;
  }

  /** 1天1小时1分, and under an hour minutes and seconds */
  static getTime12(time: number): string {
    const [days, hours, minutes] = partsOf(time);
    if (days > 0) return `${days}天${hours}小时${minutes}分`;
    return hours > 0 ? `${hours}小时${minutes}分` : TimeUtil.#underAnHour(time);
  }

  /** 1天1:01:01 */
  static getTime13(time: number, form = '{0}天'): string {
    const [days, hours, ...rest] = partsOf(time);
    return `${days > 0 ? StringUtil.replace(form, days) : ''}${hours}:${clockText(...rest)}`;
  }

  /** Hours, minutes and seconds with two digits each */
  static getTime21(time: number): string {
    return catalogText(3099, ...twoDigits(partsOf(time).slice(1)));
  }

  /** Hours and minutes, or minutes and seconds, or seconds */
  static getTime22(time: number): string {
    const [, hours, minutes] = partsOf(time);
    return hours > 0 ? catalogText(3100, hours, minutes) : TimeUtil.#underAnHour(time);
  }

  /** The largest unit alone: 1天, 1小时, 1分钟, 1秒 */
  static getTime23(time: number): string {
    return namedParts(partsOf(time), ['天', '小时', '分钟', '秒'])[0] ?? '0秒';
  }

  /** The same in short: 1天, 1时, 1分, 1秒 */
  static getTime24(time: number): string {
    return namedParts(partsOf(time), ['天', '时', '分', '秒'])[0] ?? '0秒';
  }

  /** Days, hours, minutes, seconds. */
  static getTimeList(time: number): Parts {
    return partsOf(time);
  }

  /** Minutes and seconds, without hours. */
  static getTimeList1(time: number): [minutes: number, seconds: number] {
    const [, , minutes, seconds] = partsOf(time);
    return [minutes, seconds];
  }

  /** All hours, then minutes and seconds. */
  static getTimeList2(time: number): [hours: number, minutes: number, seconds: number] {
    const parts = partsOf(time);
    return [hoursOf(parts), parts[2], parts[3]];
  }

  /** All minutes, then seconds. */
  static getTimeList3(time: number): [minutes: number, seconds: number] {
    const parts = partsOf(time);
    return [hoursOf(parts) * 60 + parts[2], parts[3]];
  }

  /** Month and day. */
  static getDateToString(ms: number): string {
    const [, month, day] = dayOf(new Date(ms));
    return catalogText(3108, month, day);
  }

  /** To the minute. */
  static transDate(ms: number): string {
    const date = new Date(ms);
    return catalogText(3118, ...dayOf(date), ...twoDigits(timeOf(date).slice(0, 2)));
  }

  static transData2(ms: number): string {
    const date = new Date(ms);
    return catalogText(3119, ...dayOf(date), ...twoDigits(timeOf(date)));
  }

  static transDate3(ms: number): string {
    const date = new Date(ms);
    return catalogText(3120, ...dayOf(date), ...twoDigits(timeOf(date)));
  }

  static transDate4(ms: number): string {
    return catalogText(3121, ...dayOf(new Date(ms)));
  }

  /** 02-01 09:05 */
  static transData3(ms: number): string {
    const date = new Date(ms);
    return `${twoDigits(dayOf(date).slice(1)).join('-')} ${clockText(...timeOf(date).slice(0, 2))}`;
  }

  /** 09:05:03 */
  static transData5(ms: number): string {
    return clockText(...timeOf(new Date(ms)));
  }

  /** 2021-2-1 09:05:03 */
  static transData6(ms: number): string {
    return `${dayOf(new Date(ms)).join('-')} ${TimeUtil.transData5(ms)}`;
  }

  /** 2021/2/1 09:05:03 */
  static transData7(ms: number): string {
    return `${dayOf(new Date(ms)).join('/')} ${TimeUtil.transData5(ms)}`;
  }

  /** The device's time now, 09:05 */
  static transData8(): string {
    return clockText(...timeOf(new Date(getTimer())).slice(0, 2));
  }

  static serverDate(seconds: number): string {
    return catalogText(3122, ...dayOf(new Date(seconds * SECOND)));
  }

  static mindeDate(seconds: number): string {
    const date = new Date(seconds * SECOND);
    return catalogText(3123, ...dayOf(date).slice(1), ...twoDigits(timeOf(date).slice(0, 2)));
  }

  /** 09:05:03, of a moment in seconds */
  static toLocalTime(seconds: number): string {
    return TimeUtil.transData5(seconds * SECOND);
  }

  /** 2021-02-01 09:05:03.027, now, eight hours ahead of UTC */
  static toLocalISOString(): string {
    return new Date(getTimer() + UTC8).toISOString().replace('T', ' ').replace('Z', '');
  }

  /** How long ago something was. */
  static getRelativeTiem(nowMs: number, thenMs: number): string {
    const minutes = Math.floor((nowMs - Math.max(0, thenMs)) / MINUTE);
    if (minutes === 0) return catalogText(3109);
    if (minutes < 0) return catalogText(3110, 365);
    if (minutes < 60) return catalogText(3112, minutes);
    const days = Math.floor(minutes / 1440);
    if (days === 0) return catalogText(3114, Math.floor(minutes / 60));
    if (days < 3) return catalogText(days === 1 ? 3115 : 3116);
    return catalogText(3110, days);
  }

  /** Forgets the server, for tests. */
  static reset(): void {
    TimeUtil.#lead = undefined;
    TimeUtil.#openTime = 0;
    TimeUtil.loginServerTime = TimeUtil.loginBrowerTime = 0;
  }

  static #underAnHour(time: number): string {
    const [, , minutes, seconds] = partsOf(time);
    return minutes > 0 ? catalogText(3101, minutes, seconds) : catalogText(2226, seconds);
  }
}
