import { DebugAlert } from '#core/DebugAlert';
import { DebugLog } from '#core/DebugLog';
import { catalogText, log, notice1 } from '#core/globals';
import { single } from '#core/Singleton';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { runGuarded } from '#core/schedule/runGuarded';
import { SeparateFrame } from '#core/schedule/SeparateFrame';
import { TimeUtil } from '#core/text/TimeUtil';
import { clock, frames, type Listener, Socket } from '#engine';
import { GameParams } from '#launch/GameParams';
import { Cmd } from '#tables/Cmd';
import { GlobalFlags } from '#tables/GlobalFlags';
import { ModuleCommand } from '#tables/ModuleCommand';
import { CommandMap } from './CommandMap';
import type { MessageType } from './codec';
import { withoutSecrets } from './hostHooks';
import type { FieldsOf, MessageOf, Received, SocketHandler, SocketKey } from './messageTypes';
import { namesakesOf, OpenRequests, REPLY_LIMIT } from './OpenRequests';
import type { ProtocolLibrary } from './ProtocolLibrary';
import { MsgBuf } from './records/MsgBuf';
import { SocketDispatcher } from './SocketDispatcher';
import { SocketEvent } from './SocketEvent';

/** While the stage is visible, messages wait for the next frame when the present one has lasted longer, in ms. */
const FRAME_BUDGET = 50;
/** A burst of messages is spread over frames: one pass over them begins no further one after so many ms. */
const PASS_BUDGET = 5;
const LINES_KEPT = 200;
/** Handled as soon as they arrive: the time of the heartbeat's reply counts. */
const AT_ONCE: ReadonlySet<number> = new Set([Cmd.Idle_C]);
/** Whoever waits for something else must learn of these at once. */
const ENDS_WAITING: ReadonlySet<number> = new Set([Cmd.Exception_C, Cmd.OfflineEvent]);
/** Too frequent for the log. */
const NOT_LOGGED: ReadonlySet<number> = new Set([
  Cmd.TimingRequest_S,
  Cmd.TimingRequest_C,
  Cmd.ChatFreeLabaNum_C,
  5120,
]);

type Delivered = Required<Received>;

/** Whatever shows the answer to a question. */
export interface Popup {
  readonly onStage: boolean;
}

function logLine(text: string): void {
  log(DebugLog.protocol, text, LINES_KEPT);
}

function logMessage(cmd: number, name: string): void {
  if (!NOT_LOGGED.has(cmd)) logLine(`${cmd}|${name}|${TimeUtil.getHMMM()}`);
}

function encode(type: MessageType, message: object): Uint8Array {
  try {
    return type.encode(message as Record<string, unknown>);
  } catch (fault) {
    throw new Error((fault as Error).message + catalogText(3198), { cause: fault });
  }
}

/** Popups ask again, while they are open, whenever what they show may be old. */
class PopupQuestions {
  /** What each has asked for last. */
  readonly #last = new Map<Popup, { readonly message: object; readonly cmd: number }>();
  /** By the reply: the popup that was open already when it asked. */
  readonly #renewed = new Map<number, Popup | undefined>();

  constructor() {
    this.#listen();
  }

  note(message: object, cmd: number, popup?: Popup): void {
    for (const reply of namesakesOf(cmd)) this.#renewed.set(reply, popup?.onStage ? popup : undefined);
    if (!popup) return;
    this.#last.set(popup, { message, cmd });
    this.#listen();
  }

  /** Whether a message was to renew a popup that has closed since. */
  isTooLate(heard: number): boolean {
    return this.#renewed.get(heard)?.onStage === false;
  }

  /** Behind the page from which the popup was opened: it may reckon with what that shows. */
  #listen(): void {
    DispatchManager.removeEventListener(ModuleCommand.CONTENTS_OLD, this.#askAgain, this);
    DispatchManager.addEventListener(ModuleCommand.CONTENTS_OLD, this.#askAgain, this);
  }

  #askAgain(): void {
    for (const [popup, { message, cmd }] of [...this.#last]) {
      if (popup.onStage) Connection.getInstance().askFor(message, cmd, popup);
      else this.#last.delete(popup);
    }
  }
}

/** The connection in use. Each reconnect puts a new one in its place. */
class InUse {
  connection = new Connection();
  readonly popups = new PopupQuestions();
}

/** The link to the game server: one binary frame carries one message, which stands in an envelope with its number. */
export class Connection {
  static getInstance(): Connection {
    return single(InUse).connection;
  }

  /** Puts a connection in place of the present one. It takes over handlers, protocol, questions and doubts, and is captured alike. */
  static changeSocket(next: Connection): void {
    const inUse = single(InUse);
    const { dispatcher, protoRoot, wqShareData, wqjson } = inUse.connection;
    Object.assign(next, { dispatcher, protoRoot, wqjson });
    next.wqShareData ||= wqShareData;
    next.#requests.follow(inUse.connection.#requests);
    inUse.connection.dispose();
    inUse.connection = next;
  }

  /** Gone once the connection is disposed. */
  dispatcher: SocketDispatcher | undefined = new SocketDispatcher();
  protoRoot: ProtocolLibrary | undefined;
  /** Set once the protocol is compiled. Frames that come earlier are dropped. */
  isReady = false;
  /** The role has asked for its login, and the server takes nothing else of it until that is answered. */
  isLoggingIn = false;
  /** The envelope that every message to the server uses. */
  readonly sendMsg = new MsgBuf();
  /** Decoded messages that wait for their handlers. */
  readonly delayMesgList: Delivered[] = [];

  /** Every message is raised on the event bus too, for the protocol tester. */
  wqShareData = false;
  /** Set by the protocol tester to swallow the message that it has just seen. */
  wqInterrupt = false;
  /** The protocol tester's messages are printed as JSON text. */
  wqjson = false;

  readonly #socket = new Socket();
  readonly #requests = new OpenRequests();
  /** The requests that the present message answers. */
  #answered: readonly number[] = [];
  /** The message that is being heard. */
  #heard = 0;
  /** By a message that waits: the replies that came behind it and did not wait. */
  readonly #overtakers = new WeakMap<Delivered, number[]>();
  #suspension: { readonly awaited: number; readonly end: number } | undefined;
  #sent = 0;
  #place = '';

  constructor() {
    this.#socket.on('open', this, this.#openHandler);
    this.#socket.on('message', this, this.#receiveHandler);
    this.#socket.on('close', this, this.#closeHandler);
    this.#socket.on('error', this, this.#errorHandler);
  }

  get connected(): boolean {
    return this.#socket.connected;
  }

  startConnect(host: string, port: number | string, path = ''): void {
    this.#place = `${host}:${port}`;
    const address = `${GameParams.sl}://${this.#place}${path}`;
    console.log(`startConnect.... ${address}`);
    try {
      this.#socket.connect(address);
    } catch (fault) {
      console.warn(fault);
      DebugAlert.alert_message(catalogText(3192) + this.#place + catalogText(3193));
    }
  }

  close(): void {
    this.#socket.close();
  }

  /**
   * Sends a command with its message, given by its fields. Without a connection the player is told and it is lost. If the
   * link is lost before the answer, the role logs in anew to learn what has become of it: questions go by `askFor`.
   */
  sendMessage<Key extends number>(message: FieldsOf<Key>, cmd: Key): void {
    if (this.connected) this.#requests.add(cmd);
    this.#sendGuarded(message, cmd);
  }

  /**
   * For what may go out twice, above all questions for contents: if no link brings the answer, `askAgain` repeats it. The
   * popup that shows the answer goes on asking while it is open.
   */
  askFor<Key extends number>(message: FieldsOf<Key>, cmd: Key, popup?: Popup): void {
    single(InUse).popups.note(message, cmd, popup);
    this.#ask(message, cmd);
  }

  /** The role is back over a new link: asks again what has no answer. */
  askAgain(): void {
    for (const { message, cmd } of this.#requests.takeQuestions()) this.#ask(message, cmd);
  }

  /** Whoever has asked for contents is gone. What the player has done goes out all the same. */
  forgetContents(): void {
    this.#requests.forgetContents();
  }

  /**
   * Sends a request that must not go out twice, and tells whether it went. The same command is dropped until one of its
   * replies comes, its refusal, the end of the link or a time limit. Handlers of the reply may already send the next.
   */
  sendOnce<Key extends number>(message: FieldsOf<Key>, cmd: Key, ...replies: [number, ...number[]]): boolean {
    return this.#sendHolding('', message, cmd, replies);
  }

  /** As `sendOnce`, for what may cost diamonds: a double tap must not pay again, or pay after what was free. */
  payOnce<Key extends number>(message: FieldsOf<Key>, cmd: Key, ...replies: [number, ...number[]]): boolean {
    return !this.#requests.wasJustAnswered(cmd) && this.sendOnce(message, cmd, ...replies);
  }

  /** As `sendOnce`, but drops the command only while its fields are the same. */
  sendOnceEach<Key extends number>(message: FieldsOf<Key>, cmd: Key, ...replies: [number, ...number[]]): boolean {
    return this.#sendHolding(JSON.stringify(message), message, cmd, replies);
  }

  /** Whether a payment, or a deed without an answer, may have changed the role without the client's knowing how. */
  get isRoleInDoubt(): boolean {
    return this.#requests.isRoleInDoubt;
  }

  /** Whether the player may have paid or the like without seeing it. Of lost requests he is warned once. */
  takeWarning(): boolean {
    return this.#requests.takeWarning();
  }

  /** The server tells anew all that there is to know of the role. */
  endDoubt(): void {
    this.#requests.endDoubt();
  }

  /** What was ordered is paid for. */
  endPayment(): void {
    this.#requests.endPayment();
  }

  /** Another role plays: whatever was asked, done or paid for is not its business. */
  forgetRole(): void {
    this.#requests.forgetRole();
  }

  /** Whether a request still waits for its reply. Who hears a refusal learns by this whether it was another's. */
  isWaitingOn(cmd: number): boolean {
    return this.#requests.has(cmd);
  }

  /** For handlers: whether the message that they hear answers a request. Otherwise the server has sent it unasked. */
  isAnswerTo(cmd: number): boolean {
    return this.#answered.includes(cmd);
  }

  /** For handlers: whether a request has named the message that they hear among its replies. */
  get isAwaited(): boolean {
    return this.#answered.length > 0;
  }

  /** For handlers: whether what they hear was to renew a popup that has closed since. So `bringUp` does nothing. */
  get isTooLate(): boolean {
    return single(InUse).popups.isTooLate(this.#heard);
  }

  /** Sends ready bytes as one frame. */
  sendBuffer(cmd: number, bytes: Uint8Array<ArrayBuffer>): void {
    if (this.#socket.send(bytes)) logLine(`${cmd}|${TimeUtil.getHMMM()}`);
    else notice1('socket连接已经断开。。');
  }

  /** Listens to a command or to one of the link's own events, now and on every later connection. */
  addSocketListener<Key extends SocketKey>(cmd: Key, fn: SocketHandler<Key>, caller: object): void {
    this.dispatcher?.addEventListener(cmd, fn, caller);
  }

  removeSocketListener(cmd: SocketKey, fn: Listener, caller: object): void {
    this.dispatcher?.removeEventListener(cmd, fn, caller);
  }

  hasSocketListener(cmd: SocketKey): boolean {
    return !!this.dispatcher?.hasEventListeners(cmd);
  }

  /** Hands a message that the client made itself to the command's handlers. */
  dispatchEvent<Key extends SocketKey>(cmd: Key, message?: MessageOf<Key>): void {
    this.#answered = this.#requests.settle(cmd);
    this.dispatcher?.dispatchEvent(cmd, message);
  }

  /** Ends the connection without a word. Messages that still wait are lost: see `hearOut`. */
  dispose(): void {
    SeparateFrame.delNextFrame(this.onHandDelayMessage, this);
    this.dispatcher = undefined;
    this.#socket.offCaller(this);
    try {
      this.#socket.close();
    } catch (fault) {
      console.warn(fault);
    }
  }

  /**
   * From now on messages wait, but for the awaited one, which overtakes them. `resume` ends this, and so do a refusal,
   * the player's being put out, the end of the link and the time limit of replies.
   */
  suspend(awaited: number): void {
    this.#suspension = { awaited, end: clock.steady() + REPLY_LIMIT };
  }

  /** Hands on at once what `suspend` has held up. A message that is being heard comes to its end before the next one. */
  resume(): void {
    if (this.#suspension) this.hearOut();
  }

  /** Hands on at once all that waits. What came before the end of a link counts: it may say why the server has ended it. */
  hearOut(): void {
    const dispatcher = this.dispatcher!;
    this.#suspension = undefined;
    for (const message of this.delayMesgList.splice(0)) this.#handOn(message, dispatcher);
  }

  /**
   * Hands on the messages that wait, as long as the frame has time. Nobody watches a hidden stage, so it has. So many come
   * in any case: where every frame is slow, they would wait for ever.
   */
  onHandDelayMessage(inAnyCase = 0): void {
    const end = clock.steady() + PASS_BUDGET;
    const isLate = () => frames.elapsed() > FRAME_BUDGET || clock.steady() > end;
    for (let count = 0; this.dispatcher && this.delayMesgList.length; count++) {
      if (GlobalFlags.stageVisible && (this.isSuspended || (count >= inAnyCase && isLate()))) {
        SeparateFrame.pushOnceNextFrame(this.onHandDelayMessage, this, [1]);
        return;
      }
      this.#handOn(this.delayMesgList.shift()!, this.dispatcher);
    }
  }

  /** Messages wait. */
  get isSuspended(): boolean {
    return !!this.#suspension && clock.steady() < this.#suspension.end;
  }

  #ask(message: object, cmd: number): void {
    if (this.connected && !this.isLoggingIn) this.#requests.add(cmd, message);
    else this.#requests.defer(cmd, message);
    if (!this.isLoggingIn) this.#sendGuarded(message, cmd);
  }

  #sendGuarded(message: object, cmd: number): void {
    runGuarded(() => this.#send(message, cmd), GameParams.debugMode, '函数执行错误');
  }

  #sendHolding<Key extends number>(subject: string, message: FieldsOf<Key>, cmd: Key, replies: number[]): boolean {
    if (this.#requests.holdsBack(cmd, subject)) return false;
    this.sendMessage(message, cmd);
    if (this.connected) this.#requests.holdBack(cmd, replies, subject);
    return this.connected;
  }

  #handOn(message: Delivered, dispatcher: SocketDispatcher): void {
    this.#answered = this.#requests.settle(message.__token);
    for (const cmd of this.#overtakers.get(message) ?? []) this.#requests.settle(cmd);
    this.#heard = message.__token;
    dispatcher.dispatchEvent(message.__token, message);
    this.#heard = 0;
    globalThis.cmdLog?.(message.__token, message.clazz, message, TimeUtil.getHMMM());
  }

  #openHandler(): void {
    console.log('socket连接成功');
    this.dispatchEvent(SocketEvent.CONNECT);
  }

  #closeHandler(code: number): void {
    console.log(`socket连接关闭:${code} ${this.#place}`);
    log('socket', `socket连接关闭:${code}`);
    this.hearOut();
    this.dispatchEvent(SocketEvent.CLOSE);
  }

  #errorHandler(): void {
    console.log('socket连接报错');
    this.dispatchEvent(SocketEvent.IO_ERROR);
  }

  #receiveHandler(data: Uint8Array | string): void {
    if (!this.isReady || typeof data === 'string') {
      console.warn(`接收数据错误：${data.length} ${this.isReady}`);
      return;
    }
    globalThis.onGameEnterFrame?.();
    runGuarded(() => this.#decode(data), false, '函数执行错误');
    if (!this.wqInterrupt) this.onHandDelayMessage();
    this.wqInterrupt = false;
  }

  #decode(frame: Uint8Array): void {
    const { cmd, data } = this.protoRoot!.message('MsgBuf').decode(frame);
    const name = CommandMap.dictCommand[cmd];
    if (!name) {
      this.#reportUnknown(cmd);
      return;
    }
    logMessage(cmd, name);
    if (this.wqShareData) DispatchManager.dispatchEvent('bytes_recive', [cmd, data, this]);
    if (this.wqInterrupt) return;
    if (this.hasSocketListener(cmd)) this.#deliver(cmd, name, data);
    else this.#passOver(cmd);
  }

  /** A reply that nobody hears any more has still answered its request. */
  #passOver(cmd: number): void {
    this.#settleInTurn(cmd);
    if (GameParams.debugMode) console.log(`前端未监听的返回协议：${cmd}`);
  }

  /** Only in the server's order do replies tell whose a refusal is. */
  #settleInTurn(cmd: number): void {
    const last = this.delayMesgList.at(-1);
    if (last) this.#overtakers.set(last, [...(this.#overtakers.get(last) ?? []), cmd]);
    else this.#requests.settle(cmd);
  }

  #deliver(cmd: number, name: string, data: Uint8Array): void {
    const type = CommandMap.getProtoClass(name);
    if (!type) return;
    const message = Object.assign(type.decode(data), { __token: cmd, clazz: name });
    if (this.wqShareData && !globalThis.cmdLog && !NOT_LOGGED.has(cmd)) this.#print(cmd, name, withoutSecrets(message));
    const overtakes = AT_ONCE.has(cmd) || (this.isSuspended && cmd === this.#suspension?.awaited);
    if (ENDS_WAITING.has(cmd)) this.#suspension = undefined;
    if (!overtakes) return void this.delayMesgList.push(message);
    this.#settleInTurn(cmd);
    this.dispatcher?.dispatchEvent(cmd, message);
  }

  #print(cmd: number, name: string, message: unknown): void {
    console.log(cmd, name, this.wqjson ? JSON.stringify(message) : message);
  }

  #reportUnknown(cmd: number): void {
    const text = `前端还未解析加载的协议:${cmd}`;
    logLine(text);
    DebugAlert.alert_message(text);
    console.warn(text);
  }

  #send(message: object, cmd: number): void {
    if (!this.connected) {
      notice1('游戏已经断开连接');
      DispatchManager.dispatchEvent(ModuleCommand.SOCKET_RECONNECT);
      return;
    }
    const name = CommandMap.dictCommand[cmd];
    const type = name && CommandMap.getProtoClass(name);
    if (!type) {
      console.error(catalogText(3199) + cmd);
      return;
    }
    const data = encode(type, message);
    Object.assign(this.sendMsg, { cmd, data, v: `${++this.#sent}` });
    this.#socket.send(this.protoRoot!.message('MsgBuf').encode(this.sendMsg) as Uint8Array<ArrayBuffer>);
    logMessage(cmd, name);
    globalThis.cmdLog?.(cmd, name, withoutSecrets(message), TimeUtil.getHMMM());
    if (this.wqShareData) DispatchManager.dispatchEvent('bytes_send', [cmd, data]);
  }
}
