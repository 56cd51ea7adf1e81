import { later, type Rect, VBox } from '#engine';
import type { Chat_C } from '#proto';
import { ChatLineItem } from './ChatLineItem';

const MOST_LINES = 30;

/** The newest lines of a channel, one below the other. Raises `UPDATED` when it has built new ones. */
export class ChatLineList extends VBox {
  static readonly UPDATED = 'CHAT_UPDATE_COMPLETE';

  /** The oldest first. */
  readonly lines: ChatLineItem[] = [];
  readonly #pending: Chat_C[] = [];

  /** All that come in one frame are built at its end. */
  appendText(line: Chat_C): void {
    if (this.#pending.push(line) > MOST_LINES) this.#pending.shift();
    later.add(this, this.#build);
  }

  clear(): void {
    this.#pending.length = 0;
    for (const line of this.lines.splice(0)) line.destroy();
  }

  /** Lets the emoticons move in the part of the list that is seen, and no others. */
  checkMoviePlay(seen?: Rect): void {
    for (const { y, height, richText } of this.lines) {
      richText.moviePlay = !!seen && y < seen.y + seen.height && y + height > seen.y;
    }
  }

  /** In a full list the oldest line becomes the newest. */
  #build(): void {
    for (const line of this.#pending.splice(0)) {
      const item = this.lines.length < MOST_LINES ? new ChatLineItem() : this.lines.shift()!;
      this.lines.push(this.addChild(item));
      item.showLine(line);
    }
    this.raise(ChatLineList.UPDATED);
  }
}
