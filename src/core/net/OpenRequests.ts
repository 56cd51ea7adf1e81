import { clock, DOUBLE_TAP_MS } from '#engine';
import { Cmd } from '#tables/Cmd';
import { CommandMap } from './CommandMap';
import type { SocketKey } from './messageTypes';
import { SocketEvent } from './SocketEvent';

/** After so many ms a reply is no longer waited for. */
export const REPLY_LIMIT = 8000;

/** A lost link answers nothing. */
const ENDS_ALL: ReadonlySet<SocketKey> = new Set([SocketEvent.CLOSE, SocketEvent.IO_ERROR]);

/** These use items up, and may go out as often as the player likes. */
const USES: ReadonlySet<number> = new Set([Cmd.UseProps_S, Cmd.UseExpItem_S, Cmd.UseOptionalProps_S]);

/** With these the server sends the player to pay. So long he may take for it, in ms. */
const ORDERS: ReadonlySet<SocketKey> = new Set([Cmd.RechargeArgs_C, Cmd.QQMiniPayInfo_C]);
const PAYMENT_LIMIT = 600_000;

/** Not questions for contents, but deeds of the player: they count for his role, whatever becomes of the session. */
const DEEDS: ReadonlySet<number> = new Set([Cmd.AD_END_S, Cmd.HangSaveSetting_S, Cmd.KillDemonTowerAutoSet_S]);

/** The server neither answers nor refuses these. */
const FOR_ITS_INFORMATION: ReadonlySet<number> = new Set([
  Cmd.ArcaneNew_S,
  Cmd.DongtianClose_S,
  Cmd.FinishFunctionGuide_S,
  Cmd.GuildTreasureShopClose_S,
  Cmd.HuntingDie_S,
  Cmd.HuntingTime_S,
  Cmd.QxhClose_S,
]);

/** They change nothing about the role, although nobody asks them again. */
const WITHOUT_EFFECT: ReadonlySet<number> = new Set([
  Cmd.AD_Start_S,
  Cmd.Chat_S,
  Cmd.Create_S,
  Cmd.Idle_S,
  Cmd.LegionFightMain_S,
  Cmd.LimitReachTypeData_S,
  Cmd.Login_S,
  Cmd.Reload_S,
  Cmd.TiandaoMain_S,
]);

/** A question for contents, or whatever else may go out twice. */
interface Question {
  readonly cmd: number;
  readonly message: object;
}

interface Request {
  readonly cmd: number;
  /** What it was sent with, if it is a question. */
  readonly message?: object;
  /** None where they are not known: then anything that nobody else expects may be the reply. */
  replies: readonly SocketKey[];
  /** What it is about, if it keeps its command from going out again for that. */
  subject?: string;
  readonly due: number;
}

/** `X_S` is answered by `X_C`, where there is one. */
export function namesakesOf(cmd: number): number[] {
  const name = CommandMap.dictCommand[cmd]?.replace(/_S$/, '_C');
  const reply = (Cmd as Record<string, number | undefined>)[name ?? ''];
  return reply === undefined ? [] : [reply];
}

/** Whatever is not known to leave the role as it is may have changed it. What is sent again tells of its effect then. */
function isDeed({ cmd, message }: Request): boolean {
  // But for an ad, which pays only once.
  return message ? cmd === Cmd.AD_END_S : !WITHOUT_EFFECT.has(cmd);
}

/** One that names its subject may go out again: the server meets it once. */
function spends(request: Request): boolean {
  return isDeed(request) && (request.subject === '' || USES.has(request.cmd));
}

/**
 * The requests that wait for their replies, the oldest first. A refusal does not say what it refuses, but the server
 * answers in order. So all requests are listed: that of a window's contents may be refused just before a purchase is met.
 */
export class OpenRequests {
  /** What is overdue stays until the server speaks again: it may have fallen silent. */
  #open: Request[] = [];
  /** Lost links have taken deeds with them: nobody knows whether the server has met them. */
  #isInDoubt = false;
  /** One of those spends something, and the player has yet to be warned. */
  #mustWarn = false;
  /** Until then he may be paying in another app, for which a phone cuts the link. The news of it comes only once. */
  #paysUntil = 0;
  /** By command: a tap before then may be the second half of the one that the last reply has answered. */
  readonly #restsUntil = new Map<number, number>();
  /** Questions that a lost link has taken with it, or that have found none. */
  #lost: readonly Question[] = [];

  /** What the client knows of the role may be old, or would be if the link were lost now. Only another login tells all. */
  get isRoleInDoubt(): boolean {
    return this.#isInDoubt || this.#mayBePaying || this.#open.some(isDeed);
  }

  /** Whether the player may have paid for something without seeing it. Of lost requests he is warned once. */
  takeWarning(): boolean {
    const mustWarn = this.#mustWarn || this.#mayBePaying;
    this.#mustWarn = false;
    return mustWarn;
  }

  /** The server tells anew all that there is to know of the role. What he has yet to pay for is not in it. */
  endDoubt(): void {
    this.#isInDoubt = false;
  }

  /** What was ordered is paid for. */
  endPayment(): void {
    this.#paysUntil = 0;
  }

  /** Another role plays: whatever was asked, done or paid for is not its business. */
  forgetRole(): void {
    this.takeQuestions();
    this.endDoubt();
    this.endPayment();
    this.#mustWarn = false;
  }

  has(cmd: number): boolean {
    return this.#inTime.some(request => request.cmd === cmd);
  }

  holdsBack(cmd: number, subject = ''): boolean {
    return this.#inTime.some(request => request.cmd === cmd && request.subject === subject);
  }

  /** A question comes with its message. */
  add(cmd: number, message?: object): void {
    if (FOR_ITS_INFORMATION.has(cmd)) return;
    this.#open = [...this.#open, { cmd, message, replies: namesakesOf(cmd), due: clock.steady() + REPLY_LIMIT }];
  }

  /** There is no link for a question now: replies to others do not settle it. */
  defer(cmd: number, message: object): void {
    this.#lost = [...this.#lost, { cmd, message }];
  }

  /**
   * The questions without an answer, for whoever asks them again. They are no longer waited for. Each comes once, where
   * it was asked last: a page may show whatever is answered last.
   */
  takeQuestions(): readonly Question[] {
    const isQuestion = (request: Request): request is Request & Question => !!request.message;
    const questions = [...this.#lost, ...this.#open.filter(isQuestion)];
    this.#lost = [];
    this.#open = this.#open.filter(request => !isQuestion(request));
    const keys = questions.map(({ cmd, message }) => JSON.stringify([cmd, message]));
    return questions.filter((_, place) => keys.lastIndexOf(keys[place]!) === place);
  }

  /** Whoever has asked for contents is gone. What the player has done goes out all the same. */
  forgetContents(): void {
    this.#lost = this.takeQuestions().filter(({ cmd }) => DEEDS.has(cmd));
  }

  /** Takes over the questions and doubts of the link before. */
  follow(before: OpenRequests): void {
    before.#end();
    this.#lost = before.#lost;
    this.#isInDoubt = before.#isInDoubt;
    this.#mustWarn = before.#mustWarn;
    this.#paysUntil = before.#paysUntil;
  }

  /** The request that has just been added holds back its command, for its subject, until one of these replies comes. */
  holdBack(cmd: number, replies: readonly number[], subject = ''): void {
    const request = this.#open.at(-1);
    if (request?.cmd === cmd) Object.assign(request, { replies, subject });
  }

  /** Ends those that waited for this message or event of the link, and gives the commands to which it is the reply. */
  settle(heard: SocketKey): number[] {
    const before = this.#open;
    if (ENDS_ALL.has(heard)) this.#end();
    else if (heard === Cmd.Exception_C) this.#open = this.#inTime.slice(1);
    else this.#open = this.#leftAfter(heard);
    const met = before.filter(one => one.replies.includes(heard) && !this.#open.includes(one)).map(({ cmd }) => cmd);
    for (const cmd of met) this.#restsUntil.set(cmd, clock.steady() + DOUBLE_TAP_MS);
    if (ORDERS.has(heard)) this.#paysUntil = clock.steady() + PAYMENT_LIMIT;
    // What needs no money is answered by its success. An order before it may still be paid.
    else if (heard === Cmd.RechargeSuccess_C && !met.length) this.endPayment();
    return met;
  }

  wasJustAnswered(cmd: number): boolean {
    return clock.steady() < (this.#restsUntil.get(cmd) ?? 0);
  }

  get #mayBePaying(): boolean {
    return clock.steady() < this.#paysUntil;
  }

  #end(): void {
    this.#isInDoubt ||= this.#open.some(isDeed);
    this.#mustWarn ||= this.#open.some(spends);
    this.#lost = this.takeQuestions();
    this.#open = [];
  }

  /** Some requests get no reply: the server is through with them once it answers a later one. */
  #leftAfter(heard: SocketKey): Request[] {
    const open = this.#inTime;
    const expecting = open.findIndex(({ replies }) => replies.includes(heard));
    const answered = expecting < 0 && !open[0]?.replies.length ? 0 : expecting;
    const met = new Set<number>();
    // One reply meets the oldest request of a command. Others of that may be about something else.
    const isMet = ({ cmd, replies }: Request) => replies.includes(heard) && !met.has(cmd) && !!met.add(cmd);
    return open.filter((request, place) => (request.subject === undefined ? place > answered : !isMet(request)));
  }

  get #inTime(): Request[] {
    return this.#open.filter(({ due }) => clock.steady() < due);
  }
}
