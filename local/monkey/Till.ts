import { REPLY_LIMIT } from '#core/net/OpenRequests';
import { clock, reportMistake } from '#engine';
import { commandNames } from '#tables/Cmd';
import type { GameServer } from '../GameServer';
import type { Wire } from './Wire';

const names = commandNames();
/** It costs money, which no bag shows. */
const ORDER = 'RechargeArgs_S';

/** Digs and fights are the game's pulse: they wait less long for a reply than a purchase does. In ms. */
const PATIENCE: Readonly<Record<string, number>> = {
  StoneDig_S: 3000,
  TurnbaseFight_S: 3000,
  TurnbaseMultiFight_S: 3000,
};

interface Request {
  readonly sentAt: number;
  hasPaid: boolean;
  isAnswered: boolean;
}

/** Watches the requests for one that pays, and goes out again before the player could see what came of it. */
export class Till {
  /** The last of each, by connection, and by command and content. */
  readonly #last = new WeakMap<Wire, Map<string, Request>>();

  constructor(private readonly server: GameServer) {}

  sent(frame: Uint8Array, hear: () => void, wire: Wire): () => void {
    const { cmd, data } = this.server.protocol.message('MsgBuf').decode(frame);
    const last = this.#last.get(wire) ?? new Map<string, Request>();
    const key = `${cmd} ${data.join()}`;
    const request = { sentAt: clock.steady(), hasPaid: false, isAnswered: false };
    const before = last.get(key);
    const isTooSoon =
      before && !before.isAnswered && request.sentAt - before.sentAt < (PATIENCE[names[cmd]!] ?? REPLY_LIMIT);
    this.#last.set(wire, last.set(key, request));
    return () => {
      const payments = this.#payments;
      hear();
      request.hasPaid = this.#payments > payments || names[cmd] === ORDER;
      wire.behindReplies(() => (request.isAnswered = true));
      if (isTooSoon && before.hasPaid) reportMistake(`${names[cmd]} pays, and went out again before its reply.`);
    };
  }

  get #payments(): number {
    return [...this.server.players].find(player => player.loggedIn)?.deeds.total('paid') ?? Number.NaN;
  }
}
