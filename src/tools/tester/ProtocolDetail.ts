/*
 * Edits one message as JSON text and sends it, alone or as a queue, once or repeatedly. A message
 * comes in from a captured record or as the default for a typed id or name, and both paths end in
 * `#show`, which sets the command, the object and the three texts together. Text becomes an object
 * again on blur or just before sending. Sending hands a `Volley` the closure that delivers the
 * messages.
 */
import { notice1 } from '#core/globals';
import { CommandMap } from '#core/net/CommandMap';
import { Connection } from '#core/net/Connection';
import { SystemUtil } from '#platform/SystemUtil';
import { Cmd } from '#tables/Cmd';
import { decoded, defaultMessage, indented, parseMessage } from './messageText';
import { type Captured, ProtocalListModule } from './ProtocalListModule';
import { ProtocolDetailUI } from './ui/ProtocolDetailUI';
import { Volley } from './Volley';

type Command = Pick<Captured, 'cmdId' | 'name'>;

const TEXT_PAGE = 1;
const isCommand = (name: string) => Object.hasOwn(Cmd, name);

/** The name says whether it goes to the server, or to the client as if the server had sent it. */
function deliver({ cmdId, name }: Command, message: object): void {
  const connection = Connection.getInstance();
  // Without a class for the name nothing is made, and both branches are skipped silently.
  const made = CommandMap.getProtoClass(name)?.create(message) as never;
  if (made && /s$/i.test(name)) connection.sendMessage(made, cmdId);
  else if (made) connection.dispatchEvent(cmdId, made);
}

/** The page on which a message is edited and sent. */
export class ProtocolDetail extends ProtocolDetailUI {
  /**
   * The command and message in hand. `selectMesg` can lag behind the text: JSON that does not
   * parse leaves the last good object here.
   */
  selectObj: Command | undefined;
  selectMesg: object | undefined;
  readonly sendList: object[] = [];

  constructor() {
    super();
    // The module's own set, not a copy: what is added or cleared here counts for the next message
    // it captures.
    const { interruptList } = ProtocalListModule.getInstance();
    this.tab.selectHandler = index => {
      this.txtMessage.visible = index === TEXT_PAGE;
      this.boxTable.visible = index !== TEXT_PAGE;
    };
    this.txtId.on('enterKey', this, () =>
      this.#showDefault(CommandMap.dictCommand[Number(this.txtId.text)], '协议号不存在'),
    );
    this.txtName.on('enterKey', this, () => this.#showDefault(this.txtName.text, '协议类不存在'));
    this.txtMessage.on('blur', this, this.#takeText);
    // Queues the object itself. Pressing twice queues it twice, while a later edit parses into a
    // new object and leaves the queued one alone.
    this.btnAdd.clickHandler = () => this.selectMesg && this.sendList.push(this.selectMesg);
    this.btnInterrupt.clickHandler = () => this.selectObj && interruptList.add(this.selectObj.cmdId);
    this.btnCopy.clickHandler = () => SystemUtil.setClipboard(this.txtMessage.text);
    this.btnSend.clickHandler = () => this.#send();
    this.btnClear.clickHandler = () => {
      this.sendList.length = 0;
      interruptList.clear();
    };
  }

  edit(record: Captured): void {
    this.#show(record, decoded(record));
  }

  #show(command: Command, message: object | undefined): void {
    this.selectObj = command;
    this.selectMesg = message;
    this.txtId.text = command.cmdId;
    this.txtName.text = command.name;
    this.txtMessage.text = message ? indented(message) : '';
  }

  /**
   * An unknown id finds no name, so `name` falls back to '' and ends in the complaint like a
   * mistyped name.
   */
  #showDefault(name = '', complaint: string): void {
    if (isCommand(name)) this.#show({ cmdId: Cmd[name as keyof typeof Cmd], name }, defaultMessage(name));
    else notice1(complaint);
  }

  #takeText(): boolean {
    const message = parseMessage(this.txtMessage.text);
    if (message) this.selectMesg = message;
    else notice1('json格式错误');
    return !!message;
  }

  #takeInputs(): boolean {
    // `parseInt` reads leading digits, so "12x" counts as 12, while text without them gives NaN
    // and is refused.
    const command = { cmdId: Number.parseInt(this.txtId.text, 10), name: this.txtName.text };
    if (Number.isNaN(command.cmdId) || !isCommand(command.name)) {
      notice1('不存在这样的协议');
      return false;
    }
    this.selectObj = command;
    return this.#takeText();
  }

  /** A queue goes out from its end, under the command that is being edited. */
  #send(): void {
    // The inputs are read only when the queue is empty. A filled queue goes out whatever the text
    // holds.
    if (!this.sendList.length && !this.#takeInputs()) return;
    const command = this.selectObj;
    if (!command) return;
    // Copied, so emptying `sendList` during a volley does not change what it still sends. The
    // queue itself stays for another sending until `btnClear` empties it.
    const messages = this.sendList.length ? [...this.sendList].reverse() : [this.selectMesg!];
    const count = Number.parseInt(this.txtCount.text, 10);
    const fire = () => {
      for (const message of messages) deliver(command, message);
    };
    this.btnSend.disabled = true;
    new Volley(
      Number.isNaN(count) ? 1 : count,
      Number(this.txtGap.text) || 0,
      fire,
      () => (this.btnSend.disabled = false),
    );
  }
}
