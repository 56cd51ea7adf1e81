import { DebugAlert } from '#core/DebugAlert';
import { DebugLog } from '#core/DebugLog';
import { catalogText, log, notice1 } from '#core/globals';
import { Connection } from '#core/net/Connection';
import { SeparateFrame } from '#core/schedule/SeparateFrame';
import { ConvertUtil } from '#core/text/ConvertUtil';
import { TimeUtil } from '#core/text/TimeUtil';
import { GameData } from '#data/GameData';
import { GameParams } from '#launch/GameParams';
import { BaseModule } from '#modules/base/BaseModule';
import type { Chat_C } from '#proto';
import { Cmd } from '#tables/Cmd';
import { ChatType } from '#tables/Enumerations';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { GlobalFlags } from '#tables/GlobalFlags';
import { ModuleCommand } from '#tables/ModuleCommand';
import { LayerManager } from '#ui/layers/LayerManager';
import { SingleAlert } from '#ui/messages/SingleAlert';
import { ActivityNoticeQueue } from '../notices/ActivityNoticeQueue';
import { BroadcastNotice } from '../notices/BroadcastNotice';
import { FlowerNotice } from '../notices/FlowerNotice';
import { MiddleDownNotify } from '../notices/MiddleDownNotify';
import { VerticalNoticeQueue } from '../notices/VerticalNoticeQueue';
import { CHANNEL_NAMES, summaryOf } from './chatTexts';
import { ChatView } from './view/ChatView';

const FIRST_NOTICE_CHANNEL = 10;
const MOST_WAITING = 101;
const LOGGED_NOTICES = 50;
const COMMAND = '@@';
const MUTED = 8001065;
const NO_GUILD = 8012305;

const unseen = () => {};

/** Sends what the player says, and hands what the server tells to the chat window or to a notice. */
export class ChatModule extends BaseModule<ChatView> {
  /** Lines that the window has not got yet. */
  readonly #waiting: Chat_C[] = [];
  readonly #alert = new SingleAlert();
  /** Whose words the guild's tab holds. */
  #guildId = 0;

  /** Who shows the notices of a channel. All others float. */
  readonly #notices: Readonly<Record<number, ((text: string, channel: number) => unknown) | undefined>> = {
    [ChatType.MSG_MIDDLE_SCROLL]: text => BroadcastNotice.getInstance().DDMessage(text),
    [ChatType.MSG_MIDDLE_DOWN]: text => MiddleDownNotify.getInstance().DDMessage(text),
    [ChatType.MSG_MIDDLE_DOWN_SCROLL]: text => this.#floatAndLog(text),
    [ChatType.MSG_ITEM_CHANGE]: unseen,
    [ChatType.MSG_MIDDLE_VERTICAL_SCROLL]: text => VerticalNoticeQueue.getInstance().DDMessage(text),
    [ChatType.MSG_KF_SCROLL]: unseen,
    [ChatType.MSG_ACT_SCROLL]: (text, channel) => ActivityNoticeQueue.getInstance().DDMessage(text, channel),
    [ChatType.MSG_SEND_FLOWERS]: text => FlowerNotice.getInstance().DDMessage(text),
    [ChatType.MSG_ALERT]: text => this.#alert.show(text, { showClose: true }),
    [ChatType.MSG_WINE_DRINK]: (text, channel) => ActivityNoticeQueue.getInstance().DDMessage(text, channel),
  };

  protected override initListeners(): void {
    this.addSocketListener(Cmd.Chat_C, this.onRecivChatMessage);
    this.addSocketListener(Cmd.Log_C, unseen);
    this.addMessageListener(ModuleCommand.CHAT, this.onRecivChatMessage);
    this.addMessageListener(ModuleCommand.CORPS_ID_CHANGE, this.#followGuild);
    this.addMessageListener(ModuleCommand.Login_Enter_Scene, this.#followGuild);
    this.addMessageListener(ModuleCommand.SEND_CHAT_INFORMATION, this.onChat_send);
  }

  protected override onInit(): void {
    this.parentLayer = LayerManager.subPanel;
    this.UIResUrls = ['res/ui/smile.json'];
    // Lines are still built while the window is closed.
    this.disposeOnClose = false;
    this.addOpenWindowIds(FunctionUIConst.UI_CHAT);
  }

  protected override onActive(): void {
    this.moduleUI ??= new ChatView(this);
  }

  protected override onOpen(): void {
    this.#handOverWaiting();
  }

  /** Sends what stands in the window's input. It is shown when the server sends it back. */
  onChat_send(): void {
    const view = this.moduleUI;
    const text = view?.chatSendMessage;
    if (!view || !text) return;
    if (text.startsWith(COMMAND)) {
      view.chatInput.text = '';
      this.#runCommand(text);
      return;
    }
    const refusal = this.#refusalOn(view.currentChannelIndex);
    if (refusal) {
      notice1(catalogText(refusal));
      return;
    }
    // What finds no link stays, to be sent again.
    if (Connection.getInstance().connected) view.chatInput.text = '';
    this.requestChatS(text);
  }

  requestChatS(msg: string, channelType = this.moduleUI?.currentChannelIndex ?? ChatType.WORLD, args = '0'): void {
    this.sendSocketMessage({ msg, channelType, receiverId: '', args }, Cmd.Chat_S);
  }

  private onRecivChatMessage(line: Chat_C): void {
    const { channelType: channel, message } = line;
    if (channel >= FIRST_NOTICE_CHANNEL) (this.#notices[channel] ?? notice1)(message, channel);
    else if (CHANNEL_NAMES[channel]) this.#showLine(line);
    else if (GameParams.debugMode) DebugAlert.alert_message(`聊天类型${channel}:${message}`);
  }

  #showLine(line: Chat_C): void {
    const { message, user } = line;
    if (user?.senderId) {
      line.message = ConvertUtil.replaceSpace(message);
      user.senderName = ConvertUtil.trim(user.senderName);
    }
    // Who founds a guild is not told that he has joined it.
    this.#guildId ||= GameData.roleVO.corpsId;
    const isSummed = line.channelType === ChatType.WORLD || line.channelType === ChatType.LEGION;
    if (isSummed) this.dispatch(ModuleCommand.ADD_CHAT_INFO, summaryOf(line));
    if (this.moduleUI && !this.#waiting.length) this.moduleUI.setChannelData(line);
    else if (this.#waiting.push(line) > MOST_WAITING) this.#waiting.shift();
  }

  /** The words of a guild stay with it. The player may have left it while he was away. */
  #followGuild(): void {
    const { corpsId } = GameData.roleVO;
    if (this.#guildId && this.#guildId !== corpsId) {
      const others = this.#waiting.filter(({ channelType }) => channelType !== ChatType.LEGION);
      this.#waiting.splice(0, this.#waiting.length, ...others);
      this.moduleUI?.forgetGuild();
    }
    this.#guildId = corpsId;
  }

  /** One in each frame. */
  #handOverWaiting(): void {
    const line = this.#waiting.shift();
    if (line) this.moduleUI!.setChannelData(line);
    if (this.#waiting.length) SeparateFrame.pushOnceNextFrame(this.#handOverWaiting, this);
  }

  /** The catalogue text that tells why the player cannot speak there, or 0. */
  #refusalOn(channel: number): number {
    if (GlobalFlags.doNotSay) return MUTED;
    return channel === ChatType.LEGION && !GameData.roleVO.corpsId ? NO_GUILD : 0;
  }

  #runCommand(text: string): void {
    DebugLog.runCommand(text, this);
    this.close();
  }

  #floatAndLog(text: string): void {
    notice1(text);
    log('提示', `${TimeUtil.getHMMM()}-${text}`, LOGGED_NOTICES);
  }
}
