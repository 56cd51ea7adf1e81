/*
 * Shows one of two line lists at a time in a scrolling panel and sends what stands in the input
 * field. Incoming lines go to a list by channel, whether or not that list is shown, and the list's
 * `UPDATED` event leads to a delayed scroll to the end if the list is on stage. Entering selects
 * tab 0 and leaving selects -1, which also stops the emoticons and the timers. The module is told
 * to send without being given the text.
 */
import { notice1 } from '#core/globals';
import { StringUtil } from '#core/text/StringUtil';
import { WordFilter } from '#core/text/WordFilter';
import { type KeyInfo, timers } from '#engine';
import type { Chat_C } from '#proto';
import { ChatType } from '#tables/Enumerations';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import type { ChatModule } from '../ChatModule';
import { InputHistory } from '../InputHistory';
import { ChatLineList } from './ChatLineList';
import { ChatViewUI } from './ui/ChatViewUI';

const AFTER_LINES_MS = 100;
const AFTER_SCROLL_MS = 200;
/** So near to the end the player counts as following the talk. */
const NEAR_END = 2;

/**
 * Each tab owns its list, so the lines of the hidden tab are kept and go on growing.
 */
const tabOf = (channel: ChatType, title: string) => ({ channel, title, list: new ChatLineList() });

/** The talk of the world and of the guild, and the field to join in. */
export class ChatView extends ChatViewUI {
  readonly _param = FunctionUIConst.UI_CHAT;

  readonly #module: ChatModule;
  readonly #history = new InputHistory();
  readonly #world = tabOf(ChatType.WORLD, '世界');
  readonly #guild = tabOf(ChatType.LEGION, '帮派');
  #shown = this.#world;
  /** New lines scroll into sight, unless the player has gone up to read. */
  #followsEnd = true;

  constructor(module: ChatModule) {
    super();
    this.#module = module;
    const tabs = [this.#world, this.#guild];
    // The list is passed along as the argument, so that `#linesAdded` can tell which of the two
    // has grown.
    for (const { list } of tabs) list.on(ChatLineList.UPDATED, this, this.#linesAdded, [list]);
    // The index -1 that `#leave` sets has no tab and must not reach `#showTab`.
    this.tab.selectHandler = index => index >= 0 && this.#showTab(tabs[index]!);
    this.panel.vScrollBar.elastic = false;
    this.panel.vScrollBar.on('change', this, this.#scrolled);
    this.btn_send.clickHandler = () => this.#send();
    this.chatInput.on('keyDown', this, this.#keyDown).on('keyUp', this, this.#keyUp);
    this.on('enter', this, this.#enter).on('leave', this, this.#leave);
  }

  get currentChannelIndex(): ChatType {
    return this.#shown.channel;
  }

  /** The lines of the chosen tab. */
  get list(): ChatLineList {
    return this.#shown.list;
  }

  /** What would be sent now. */
  get chatSendMessage(): string {
    return WordFilter.getInstance().replaceHtml(StringUtil.trim(this.chatInput.text));
  }

  setChannelData(line: Chat_C): void {
    // Whatever is not a guild line lands in the world list, other channels included.
    (line.channelType === ChatType.LEGION ? this.#guild : this.#world).list.appendText(line);
  }

  forgetGuild(): void {
    this.#guild.list.clear();
  }

  #enter(): void {
    this.tab.selectedIndex = 0;
  }

  #leave(): void {
    this.tab.selectedIndex = -1;
    // Without a rectangle no line counts as seen, so every emoticon stops. The timers go as well,
    // or a waiting one would start them again.
    this.list.checkMoviePlay();
    timers.clear(this);
  }

  #showTab(tab: ReturnType<typeof tabOf>): void {
    // This must come before `#shown` changes, because `list` reads that field and would otherwise
    // stop the wrong emoticons.
    this.list.checkMoviePlay();
    this.#shown = tab;
    this.txt_title.text = tab.title;
    this.panel.removeChildren();
    this.panel.addChild(tab.list);
    this.#playFaces();
    this.#linesAdded(tab.list);
  }

  #linesAdded(list: ChatLineList): void {
    // Only the list in the panel is on stage, so lines for the other tab do not move the scroll
    // bar.
    if (list.onStage) timers.once(AFTER_LINES_MS, this, this.#follow);
  }

  #follow(): void {
    const bar = this.panel.vScrollBar;
    if (this.#followsEnd) bar.value = bar.max;
    this.#playFaces();
  }

  #scrolled(): void {
    const { value, max } = this.panel.vScrollBar;
    // With a maximum of 500, the value 498 still follows the end and 497 does not.
    this.#followsEnd = max - value <= NEAR_END;
    // A further change sets the timer anew, so the emoticons are chosen again once the scrolling
    // has rested.
    if (this.onStage) timers.once(AFTER_SCROLL_MS, this, this.#playFaces);
  }

  #playFaces(): void {
    this.list.checkMoviePlay(this.panel.visibleRect);
  }

  #keyDown(event: KeyInfo): void {
    const { key } = event;
    const text = key === 'ArrowUp' ? this.#history.older() : key === 'ArrowDown' ? this.#history.newer() : undefined;
    // Other keys, and a history that gives no text, leave the field and the key's own effect
    // alone.
    if (!text) return;
    this.chatInput.text = text;
    event.preventDefault?.();
  }

  #keyUp({ key }: KeyInfo): void {
    // Enter in an empty field is passed over silently, while blanks alone reach `#send` and bring
    // up the notice there.
    if (key === 'Enter' && this.chatInput.text) this.#send();
  }

  #send(): void {
    const text = StringUtil.trim(this.chatInput.text);
    if (!text) {
      notice1('请输入聊天内容');
      return;
    }
    // The history keeps the trimmed words as typed, not the filtered ones that `chatSendMessage`
    // gives.
    this.#history.add(text);
    this.#module.onChat_send();
  }
}
