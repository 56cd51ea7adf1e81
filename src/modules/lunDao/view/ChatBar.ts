/*
 * A bar along the bottom edge that shows one line of chat markup and opens the chat window when
 * clicked.
 */
import { openById } from '#data/openById';
import { box, image, layout } from '#engine';
import { contestLook } from '#modules/contest/view/ui/contestLook';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { mhtml } from '#ui/text/parts';

/** The newest line of the chat. A click opens the chat. */
export class ChatBar extends layout(
  { left: 0, right: 0, bottom: 0, height: 46 },
  image('', contestLook.shade),
  image('', { skin: 'lunDao/img_chat.png', x: 10, centerY: 0, width: 38, height: 38 }),
  box(
    '',
    { x: 56, y: 8, width: 654, height: 32, clip: { x: 0, y: 0, width: 654, height: 32 } },
    mhtml('txt_chat', { color: '#fbf9fa', fontSize: 21, width: 2000 }),
  ),
) {
  constructor() {
    super();
    this.on('click', this, () => openById(FunctionUIConst.UI_CHAT));
  }

  /**
   * The text field is 2000 wide but its box clips at 654, so a long line is cut at the edge
   * instead of wrapping there.
   */
  show(line: string): void {
    this.txt_chat.text = line;
  }
}
