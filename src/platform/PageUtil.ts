import { reportFault } from '#engine';
import { messages } from './messages';

declare global {
  /** The host page opens an address, in its own window or beside the game. */
  var wqcallUrl: ((url: string) => void) | undefined;
}

/** Reaches the page that holds the game. */
export class PageUtil {
  /** Opens an address at once: Safari allows that only while the page still handles the player's tap. */
  static callWindowOpen(url: string): void {
    if (!globalThis.wqcallUrl) {
      messages.notice('没有网页充值pay方法');
      return;
    }
    messages.log('跳转', `请求跳转地址：${url}`);
    try {
      globalThis.wqcallUrl(url);
    } catch (fault) {
      messages.log('tryCatch', String(fault));
      messages.notice('调用网页js方法pay报错');
    }
  }

  /** The same for an address that a server has sent: anything but a web page could run code in the player's name. */
  static openWebPage(url: string): void {
    if (/^https?:\/\//i.test(url)) PageUtil.callWindowOpen(url);
  }

  /** Calls a function of the page, if the page has it. */
  static callWindowFun(name: string): void {
    const call = (globalThis as Record<string, unknown>)[name];
    if (typeof call !== 'function') return;
    try {
      call();
    } catch (fault) {
      console.warn(`window方法出错${name}`);
      reportFault(fault);
    }
  }
}
