import { timers } from '#engine';
import { GameGlobal } from '#launch/GameGlobal';
import { messages } from './messages';

/** How long the page needs to show or hide the text area, in ms. */
const PAGE_MS = 100;

/** What the game asks of the system that it runs on. */
export class SystemUtil {
  static #area: HTMLTextAreaElement | null = null;

  /** Copies a text. While a copy is under way, a further one is left out. */
  static setClipboard(text: string): void {
    if (GameGlobal.onMiniGame) {
      GameGlobal.swan?.setClipboardData?.({ data: text });
      return;
    }
    const area = (SystemUtil.#area ??= SystemUtil.#makeArea());
    const frame = area.parentElement!;
    if (frame.style.visibility !== 'hidden') return;
    frame.style.visibility = 'visible';
    area.value = text;
    timers.delay(PAGE_MS, () => {
      SystemUtil.#copy(area);
      timers.delay(PAGE_MS, () => {
        frame.style.visibility = 'hidden';
      });
    });
  }

  /** Pages without a secure address have no other way to the clipboard than the copy command. */
  static #copy(area: HTMLTextAreaElement): void {
    area.focus();
    area.select();
    let copied = false;
    try {
      copied = document.execCommand('copy');
    } catch {
      // The browser forbids it.
    }
    if (copied) messages.debug('复制成功');
    else messages.notice('该浏览器不支持复制');
  }

  static #makeArea(): HTMLTextAreaElement {
    const frame = document.createElement('div');
    frame.id = 'wqcopydiv';
    frame.style.cssText = 'position:absolute;visibility:hidden;z-index:100;left:-10px;top:-10px;width:10px;height:10px';
    const area = document.createElement('textarea');
    area.id = 'wqcopyArea';
    area.style.cssText = 'position:absolute;font-size:2px;width:inherit;height:inherit';
    frame.append(area);
    document.body.append(frame);
    return area;
  }
}
