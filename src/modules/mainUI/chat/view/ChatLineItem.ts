import { HtmlUtil } from '#core/text/HtmlUtil';
import { GameData } from '#data/GameData';
import { openById } from '#data/openById';
import { textDefaults } from '#engine';
import type { Chat_C } from '#proto';
import { FunctionConst } from '#tables/FunctionConst';
import { lookAtPlayer } from '#ui/players/lookAtPlayer';
import { ChatRichText } from '#ui/text/ChatRichText';
import { markupOf } from '../chatTexts';
import { ChatHeadItem } from './ChatHeadItem';
import { ChatItemUI } from './ui/ChatItemUI';

/** Where the parts stand for others, and mirrored for the player himself. */
const OTHER = { head: 0, name: { x: 130, align: 'left' }, bubble: 99, text: 99, card: { left: 130 }, way: 1 } as const;
const OWN = {
  head: 437,
  name: { x: 69, align: 'right' },
  bubble: 471,
  text: 477,
  card: { right: 136 },
  way: -1,
} as const;
type Side = typeof OTHER | typeof OWN;

const PLAIN_BUBBLE = 1_120_000;
const HEIGHT = { card: 193, empty: 140 };
/** On a card, above its link. */
const CARD_WORDS = 76;

/** What a card of a kind offers. */
const CARD_TARGETS: Readonly<Record<number, number | undefined>> = {
  2: FunctionConst.FUNCTION_MONTH_CARD,
  3: FunctionConst.FUNCTION_LIFE_CARD,
  4: FunctionConst.FUNCTION_TIAN_FU_CARD,
  5: FunctionConst.FUNCTION_QIAN_LONG_GIFT,
  6: FunctionConst.FUNCTION_RECHARGE_FIRST,
  7: FunctionConst.FUNCTION_MONTH_CARD,
  8: FunctionConst.FUNCTION_LIFE_CARD,
};

/** A line of the chat: head and name of the speaker, and his words in a bubble or on a card. */
export class ChatLineItem extends ChatItemUI {
  readonly headItem = this.addChild(new ChatHeadItem());
  readonly richText = this.addChild(new ChatRichText());
  /** Whose details a click on the head shows. */
  #senderId = '';
  #cardType = 0;

  constructor() {
    super();
    this.headItem.on('click', this, () => lookAtPlayer(this.#senderId));
    this.txt_buy.on('click', this, this.#buy);
  }

  showLine(line: Chat_C): void {
    const sender = line.user?.senderId ? line.user : undefined;
    const side = sender && sender.senderId === GameData.roleUUID ? OWN : OTHER;
    this.#cardType = line.card?.type ?? 0;
    this.#senderId = this.#cardType ? '' : (sender?.senderId ?? '');
    this.headItem.x = side.head;
    this.headItem.dataSource = sender;
    Object.assign(this.html_name, side.name);
    this.html_name.text = sender ? HtmlUtil.escape(sender.senderName) : HtmlUtil.font('【系统】', '#e74444', 24);

    const isEmpty = !this.#cardType && !!sender && !!line.card?.args;
    this.img_card.visible = !!this.#cardType;
    this.img_bg.visible = !this.#cardType && !isEmpty;
    this.richText.visible = !isEmpty;
    if (this.#cardType) this.#showCard(line, side);
    else if (isEmpty) this.height = HEIGHT.empty;
    else this.#showBubble(line, side);
  }

  #showBubble(line: Chat_C, side: Side): void {
    const { user } = line;
    const text = Object.assign(this.addChild(this.richText), { width: 346, fontSize: textDefaults.size });
    text.htmlDivElement.height = undefined;
    text.htmlText = markupOf(line);
    const { textWidth } = text.htmlDivElement;
    const width = Math.max(textWidth + 103, 147);
    const height = Math.max(text.height + 56, 83);
    const skin = user?.senderId ? `res/head/${user.head?.popId || PLAIN_BUBBLE}.png` : 'common/img_chatleftbg2.png';
    Object.assign(this.img_bg, { skin, x: side.bubble, scaleX: side.way, width, height });
    text.move(Math.floor(side.text + (side.way * width - textWidth) / 2), 72);
    this.height = this.img_bg.y + height + 20;
  }

  #showCard(line: Chat_C, side: Side): void {
    const skin = `res/head/card${this.#cardType}.png`;
    Object.assign(this.img_card, { skin, left: undefined, right: undefined, ...side.card });
    Object.assign(this.img_card.addChildAt(this.richText, 0), { x: 120, y: 9, width: 287, fontSize: 18 });
    this.richText.htmlDivElement.height = CARD_WORDS;
    this.richText.htmlText = markupOf(line);
    this.height = HEIGHT.card;
  }

  #buy(): void {
    const target = CARD_TARGETS[this.#cardType];
    if (target) openById(target);
  }
}
