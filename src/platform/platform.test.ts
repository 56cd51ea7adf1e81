import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { passTime } from '#engine/headless/headless';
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

test('addresses open through the page in the next frame, and the player hears when they cannot', () => {
  const opened: string[] = [];
  globalThis.wqcallUrl = url => {
    if (!url) throw new Error('no address');
    opened.push(url);
  };
  for (const url of ['a', 'b', '']) PageUtil.callWindowOpen(url);
  expect(opened).toEqual([]);
  passTime();
  globalThis.wqcallUrl = undefined;
  PageUtil.callWindowOpen('c');
  passTime();
  expect([opened, notices]).toEqual([
    ['a', 'b'],
    ['调用网页js方法pay报错', '没有网页充值pay方法'],
  ]);
});

test('the page copies one text at a time', () => {
  const copied: string[] = [];
  let selected = '';
  class PageElement {
    style = { visibility: 'hidden' };
    value = '';
    parentElement?: PageElement;
    append(child: PageElement): void {
      child.parentElement = this;
    }
    focus(): void {}
    select(): void {
      selected = this.value;
    }
  }
  const execCommand = () => copied.push(selected);
  vi.stubGlobal('document', { createElement: () => new PageElement(), body: new PageElement(), execCommand });
  onTestFinished(() => void vi.unstubAllGlobals());
  SystemUtil.setClipboard('first');
  SystemUtil.setClipboard('second');
  passTime(250);
  SystemUtil.setClipboard('third');
  passTime(250);
  expect([copied, notices]).toEqual([['first', 'third'], []]);
});

test('each account has its own stored values', () => {
  const names = ['ann', 'bo'];
  for (const name of names) {
    GameParams.userName = name;
    LocalStorageUtil.init();
    expect(LocalStorageUtil.getItem('lunDaoPop')).toBeUndefined();
    LocalStorageUtil.setItem('lunDaoPop', name);
  }
  expect(LocalStorageUtil.getItem('lunDaoPop')).toBe('bo');
  GameParams.reset();
});
