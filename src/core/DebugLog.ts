import { single } from './Singleton';

const DEFAULT_KEEP = 100;

/** Lines that the game writes for its developers, by channel. Nothing of it leaves the program. */
export class DebugLog {
  /** Messages to and from the game server. */
  static readonly protocol = '协议';
  static readonly guide = 'guide';
  /** Why the own role stopped. */
  static readonly stopTag = 'stopTag';

  /** The stored key that holds a value while the protocol tester shows. It is no account's: it is read before the login. */
  static readonly testerKey = 'showProto';

  /** A developer has opened the console. Until then nobody need build a costly line. */
  static isOpenPanel = false;
  /** Runs a command that begins with "@@". */
  static runCommand: (text: string, caller: object) => void = () => {};

  static getInstance(): DebugLog {
    return single(DebugLog);
  }

  /** In the order in which they were first written to; the oldest line first. */
  readonly channels = new Map<string, string[]>([[DebugLog.protocol, []]]);
  /** Follows the lines as they come. */
  onPrint?: (channel: string, text: string) => void;

  addPrint(channel: string, text: string, keep = 0): string {
    let lines = this.channels.get(channel);
    if (!lines) this.channels.set(channel, (lines = []));
    lines.push(text);
    lines.splice(0, lines.length - (keep > 0 ? keep : DEFAULT_KEEP));
    this.onPrint?.(channel, text);
    return text;
  }

  /** Forgets a channel. That of the protocol stays, empty. */
  clear(channel: string): void {
    if (channel === DebugLog.protocol) this.channels.set(channel, []);
    else this.channels.delete(channel);
  }
}
