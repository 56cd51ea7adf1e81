import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { GameGlobal } from '#launch/GameGlobal';
import { GameParams } from '#launch/GameParams';
import { LocalStorageUtil } from './LocalStorageUtil';
import { messages } from './messages';
import { PageUtil } from './PageUtil';
import { SystemUtil } from './SystemUtil';

let notices: string[];

beforeEach(() => {
  GameGlobal.reset();
  notices = [];
  const { notice } = messages;
  messages.notice = text => notices.push(text);
  onTestFinished(() => {
    messages.notice = notice;
    globalThis.wqcallUrl = undefined;
  });
});

test('addresses open through the page while it handles the tap, and the player hears when they cannot', () => {
  const opened: string[] = [];
  globalThis.wqcallUrl = url => {
    if (!url) throw new Error('no address');
    opened.push(url);
  };
  // The empty address makes the page's function throw, so the loop leaves two opened addresses and
  // one notice. The call after it finds no function and adds the other notice.
  for (const url of ['a', 'b', '']) PageUtil.callWindowOpen(url);
  globalThis.wqcallUrl = undefined;
  PageUtil.callWindowOpen('c');
  expect([opened, notices]).toEqual([
    ['a', 'b'],
    ['调用网页js方法pay报错', '没有网页充值pay方法'],
  ]);
});

test('the page copies while it handles the tap, and the player hears when it cannot', () => {
  let selected = '';
  class PageElement {
    style = { visibility: 'hidden' };
    value = '';
    parentElement?: PageElement;
    append(child: PageElement): void {
      child.parentElement = this;
    }
    focus(): void {}
    setSelectionRange(start: number, end: number): void {
      // A selection counts only inside a visible parent, and the body starts out hidden.
      if (this.parentElement?.style.visibility === 'visible') selected = this.value.slice(start, end);
    }
  }
  const execCommand = vi.fn(() => true);
  vi.stubGlobal('document', { createElement: () => new PageElement(), body: new PageElement(), execCommand });
  onTestFinished(() => void vi.unstubAllGlobals());
  // The array is built from left to right, so the selection is read right after the call returns:
  // copying has to happen synchronously. The second text shows that it works repeatedly.
  for (const text of ['first', 'second']) expect([SystemUtil.setClipboard(text), selected]).toEqual([true, text]);
  expect(notices).toEqual([]);
  execCommand.mockReturnValue(false);
  expect([SystemUtil.setClipboard('third'), notices]).toEqual([false, ['该浏览器不支持复制']]);
});

test('each account has its own stored values', () => {
  const names = ['ann', 'bo'];
  for (const name of names) {
    GameParams.userName = name;
    LocalStorageUtil.init();
    // If accounts shared their values, "bo" would find "ann" here.
    expect(LocalStorageUtil.getItem('lunDaoPop')).toBeUndefined();
    LocalStorageUtil.setItem('lunDaoPop', name);
  }
  expect(LocalStorageUtil.getItem('lunDaoPop')).toBe('bo');
  GameParams.reset();
});
