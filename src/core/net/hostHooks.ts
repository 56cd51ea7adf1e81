/** What a page that hosts the game may define to follow its messages. */
declare global {
  /** Called before messages are handled. */
  var onGameEnterFrame: (() => void) | undefined;
  /** Told of every message in both directions. */
  var cmdLog: ((cmd: number, name: string, message: object, time: string) => void) | undefined;
}

/** Fields that prove who the player is. */
const SECRET = ['sign', 'extraData'];

/** A message as it may be logged or shown: without what proves who the player is. */
export function withoutSecrets(message: object): object {
  return Object.fromEntries(Object.entries(message).filter(([name]) => !SECRET.includes(name)));
}
