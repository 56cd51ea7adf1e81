import { Connection, type Popup } from '#core/net/Connection';
import type { FieldsOf, SocketHandler, SocketKey } from '#core/net/messageTypes';
import { DispatchManager, type EventListener, type EventPayload } from '#core/schedule/DispatchManager';
import type { Listener } from '#engine';
import { ModuleCommand } from '#tables/ModuleCommand';

/** How a module talks: to the game server, and by events to other features. */
export abstract class ModuleMessages {
  #isOpening = false;
  /** Take back the listeners that were added while the window opened. */
  #forget: (() => void)[] = [];

  /** Hears a command of the game server. */
  addSocketListener<Key extends SocketKey>(cmd: Key, fn: SocketHandler<Key>, caller: object = this): void {
    Connection.getInstance().addSocketListener(cmd, fn, caller);
    if (this.#isOpening) this.#forget.push(() => this.removeSocketListener(cmd, fn, caller));
  }

  removeSocketListener(cmd: SocketKey, fn: Listener, caller: object = this): void {
    Connection.getInstance().removeSocketListener(cmd, fn, caller);
  }

  /** For deeds of the player: if the link is lost before the answer, he has to log in anew. */
  sendSocketMessage<Key extends number>(message: FieldsOf<Key>, cmd: Key): void {
    Connection.getInstance().sendMessage(message, cmd);
  }

  /**
   * For all questions, and for what else may go out twice: if the link is lost before the answer, they are sent again. If
   * a popup shows the answer, name it: while it is open, it asks again whenever that may be old.
   */
  askFor<Key extends number>(message: FieldsOf<Key>, cmd: Key, popup?: Popup): void {
    Connection.getInstance().askFor(message, cmd, popup);
  }

  /** For whatever pays, draws or claims: until one of the replies comes, the same command is not sent again. */
  sendOnce<Key extends number>(message: FieldsOf<Key>, cmd: Key, ...replies: [number, ...number[]]): boolean {
    return Connection.getInstance().sendOnce(message, cmd, ...replies);
  }

  /** The same for what may cost diamonds: it rests for a moment after the reply, too, so that no double tap pays. */
  payOnce<Key extends number>(message: FieldsOf<Key>, cmd: Key, ...replies: [number, ...number[]]): boolean {
    return Connection.getInstance().payOnce(message, cmd, ...replies);
  }

  /** The same for what names one of many, a mail or a mission: a request for another one goes out. */
  sendOnceEach<Key extends number>(message: FieldsOf<Key>, cmd: Key, ...replies: [number, ...number[]]): boolean {
    return Connection.getInstance().sendOnceEach(message, cmd, ...replies);
  }

  /** Hears an event of other features. */
  addMessageListener<Name extends string, Bound extends unknown[] | [] = []>(
    name: Name,
    fn: NoInfer<EventListener<Name, Bound>>,
    caller: object = this,
    args?: Bound,
  ): void {
    DispatchManager.addEventListener(name, fn, caller, args);
    if (this.#isOpening) this.#forget.push(() => this.removeMessageListener(name, fn, caller));
  }

  removeMessageListener(name: string, fn: Listener, caller: object = this): void {
    DispatchManager.removeEventListener(name, fn, caller);
  }

  /** Asks the server now, and again whenever what is shown may be old. */
  protected keepFresh(ask: () => void): void {
    this.addMessageListener(ModuleCommand.CONTENTS_OLD, ask);
    ask.call(this);
  }

  /** Raises an event. A list as payload is spread over the listeners' parameters. */
  dispatch<Name extends string>(name: Name, ...payload: EventPayload<Name>): void {
    DispatchManager.dispatchEvent(name, ...payload);
  }

  /** Runs a hook of the opening: the listeners that it adds go when the window closes. */
  protected runOpening(hook: () => void): void {
    const wasOpening = this.#isOpening;
    this.#isOpening = true;
    try {
      hook();
    } finally {
      this.#isOpening = wasOpening;
    }
  }

  protected dropOpeningListeners(): void {
    for (const forget of this.#forget.splice(0)) forget();
  }
}
