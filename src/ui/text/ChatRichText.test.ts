import { beforeEach, expect, test, vi } from 'vitest';
import { startCore } from '#core/headless';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { open, passTime, point, until } from '#engine/headless/headless';
import { ModuleCommand } from '#tables/ModuleCommand';
import { frameOf, serveMovies } from '../animation/headless';
import { BubbleRichText } from './BubbleRichText';
import { ChatRichText } from './ChatRichText';
import { EmoticonManager } from './EmoticonManager';

beforeEach(startCore);

const line = (htmlText: string) => open(Object.assign(new ChatRichText(), { width: 300, htmlText }));
const wordsOf = ({ htmlDivElement }: ChatRichText) => htmlDivElement.text.replace(/<img[^>]*>/g, '☺');

test('codes become emoticons that move, and go back to the pool with their text', async () => {
  serveMovies({ 'res/smile/eip07.json': 4, 'res/smile/eip25.json': 4 });
  const chat = line('#eip07#eip07#eip26#eip259');
  expect(wordsOf(chat)).toBe('☺☺#eip26☺9');
  await until(() => chat.faceList.length === 3 && chat.faceList.every(face => frameOf(face.cmd!) === 2), 'motion');
  chat.htmlText = '无';
  expect([chat.faceList.length, EmoticonManager.getInstance().cachePools.length]).toEqual([0, 3]);
});

test('a prefix colours one text, and bad markup shows nothing', () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  const chat = line('');
  const shown = ['#ff0000$红', '1234567$价', '<font>断'].map(text => {
    chat.htmlText = text;
    return [wordsOf(chat), chat.htmlDivElement.color];
  });
  expect(shown).toEqual([
    ['红', '#ff0000'],
    ['1234567$价', '#2d3f48'],
    ['', '#2d3f48'],
  ]);
});

test('a click on a link is passed on, unless links are off', () => {
  const heard = vi.fn();
  DispatchManager.addEventListener(ModuleCommand.SHOW_CHAT_LINK, heard, {});
  const chat = line("<a href='event:openWin_7'>前往</a>");
  for (const mouseAbled of [true, false]) {
    chat.mouseAbled = mouseAbled;
    point('pointerdown', 8, 8);
    point('pointerup', 8, 8);
  }
  expect(heard.mock.calls.map(([href, control]) => [href, control === chat])).toEqual([['event:openWin_7', true]]);
});

test('a bubble grows with its text, centres it, and forgets it off the stage', () => {
  const bubble = open(Object.assign(new BubbleRichText(), { width: 180 }));
  bubble.setPadding(8, 8, 8, 26);
  bubble.htmlText = '道友';
  const oneLine = bubble.height;
  expect(bubble.textField.x).toBe(72);
  bubble.htmlText = '道友请留步前面的湖要骑马';
  passTime();
  expect([bubble.height > oneLine + 18, bubble.textField.x]).toEqual([true, 9]);
  bubble.removeSelf();
  expect(wordsOf(bubble.textField)).toBe('');
});
