import { beforeEach, expect, test } from 'vitest';
import { startCore } from '#core/headless';
import { fetchers } from '#engine';
import { open, passTime, until } from '#engine/headless/headless';
import { GameParams } from '#launch/GameParams';
import { CreateRolePage1 } from './CreateRolePage1';

/** When skeletons were asked for, in ms. */
let asked: string[];
let submitted: string[];

beforeEach(() => {
  startCore();
  asked = [];
  submitted = [];
  fetchers.bytes = async address => {
    if (address.endsWith('.skel')) asked.push(address);
    throw new Error('The file is lost');
  };
});

function openPage(): CreateRolePage1 {
  const page = open(CreateRolePage1);
  return page.on('submit_name', page, () => submitted.push(page.DDName));
}

test('who waits too long sets out as they are; another job gives them the whole time again', () => {
  const page = openPage();
  passTime(20_000);
  page.imgJob2.raise('click');
  const { DDName, DDJob } = page;
  passTime(24_900);
  expect([submitted, DDJob, page.imgSelect.parent]).toEqual([[], 2, page.imgJob2]);
  passTime(200);
  expect(submitted).toEqual([DDName]);
  passTime(60_000);
  expect(submitted).toHaveLength(1);
});

test.each([
  ['   ', '请输入昵称名'],
  ['一二三四五六七八九十一二三四五', '昵称名过长'],
  ['官方客服', '角色名包含敏感字符，请修改'],
  ['一二三四五六七八九十一二三四', ''],
])('the name "%s" gets the answer "%s"', (name, answer) => {
  GameParams.debug = 2;
  const page = openPage();
  page.txtInput.text = name;
  (page.btnStartGame.clickHandler as () => void)();
  passTime(60_000);
  expect([page.txtPrompt.text, submitted]).toEqual([answer, answer ? [] : [name]]);
});

test('a figure that is lost is asked for again with growing pauses, until the page goes', async () => {
  const page = openPage();
  await until(() => asked.length >= 4, 'four attempts');
  expect(new Set(asked).size).toBe(1);
  page.dispose();
  const { length } = asked;
  passTime(60_000);
  expect(asked).toHaveLength(length);
});
