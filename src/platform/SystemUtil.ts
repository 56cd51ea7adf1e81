import { GameGlobal } from '#launch/GameGlobal';
import { messages } from './messages';

/** What the game asks of the system that it runs on. */
export class SystemUtil {
  static #area: HTMLTextAreaElement | null = null;

  /** Copies a text, and gives whether that worked. Safari allows it only while the page still handles the player's tap. */
  static setClipboard(text: string): boolean {
    if (GameGlobal.onMiniGame) {
      GameGlobal.swan?.setClipboardData?.({ data: text });
      return true;
    }
    const area = (SystemUtil.#area ??= SystemUtil.#makeArea());
    const frame = area.parentElement!;
    frame.style.visibility = 'visible';
    area.value = text;
    const copied = SystemUtil.#copy(area);
    frame.style.visibility = 'hidden';
    if (copied) messages.debug('复制成功');
    else messages.notice('该浏览器不支持复制');
    return copied;
  }

  /** Pages without a secure address have no other way to the clipboard than the copy command. */
  static #copy(area: HTMLTextAreaElement): boolean {
    area.focus({ preventScroll: true });
    // On iPhones `select` leaves out a text that cannot be edited.
    area.setSelectionRange(0, area.value.length);
    try {
      return document.execCommand('copy');
    } catch {
      return false; // The browser forbids it.
    }
  }

  static #makeArea(): HTMLTextAreaElement {
    const frame = document.createElement('div');
    frame.id = 'wqcopydiv';
    frame.style.cssText = 'position:absolute;visibility:hidden;z-index:100;left:-10px;top:-10px;width:10px;height:10px';
    const area = document.createElement('textarea');
    area.id = 'wqcopyArea';
    // Phones show no keyboard for it.
    area.readOnly = true;
    area.style.cssText = 'position:absolute;font-size:2px;width:inherit;height:inherit';
    frame.append(area);
    document.body.append(frame);
    return area;
  }
}
