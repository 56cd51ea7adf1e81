import { beforeEach, expect, test } from 'vitest';
import { click } from '#engine/headless/headless';
import { enterWorld } from '#local/headless';
import { regainLink, settle, startModules, takeRewards } from '../base/headless';
import { HelpConfig } from './HelpConfig';
import { HelpModule } from './HelpModule';
import { articleElements } from './view/articleElements';

const view = () => HelpModule.getInstance().moduleUI!;

beforeEach(async () => {
  startModules();
  await enterWorld(HelpModule);
});

test('it opens on the article that is named, whose reward is given once', async () => {
  HelpModule.getInstance().show();
  await settle();
  const { label, listId } = HelpConfig.getInstance().categories[1]![1]!;
  for (const isUnread of [true, false]) {
    HelpModule.getInstance().close();
    HelpModule.getInstance().show(label, listId);
    await settle();
    expect(view().categories.map(({ head }) => head.selected)).toEqual([false, true, false]);
    expect(view().btn_jl.visible).toBe(isUnread);
    if (!isUnread) break;
    click(view().btn_jl);
    expect(await takeRewards()).not.toEqual([]);
  }
});

test('after a lost link it learns what has been read, and stays on its article', async () => {
  const config = HelpConfig.getInstance();
  const { label, listId } = config.categories[1]![1]!;
  HelpModule.getInstance().show(label, listId);
  await settle();
  config.idList.add(listId);
  view().showUnread();
  await regainLink();
  expect([view().btn_jl.visible, view().categories[1]!.head.selected]).toEqual([true, true]);
});

test.each([
  ['items in rows', '3;10;20;2;5;5;230102|230103|230201', ['10,20', '96,20', '10,106']],
  ['items without a number of columns', '3;0;0;0;0;0;230102|230103', ['0,0', '0,81']],
  ['a text behind broken elements', '9;1;2=3;1=1;0;0;1;5=5;4;8;22;0;300;0;0;你好', ['4,8']],
  ['nothing', '', []],
])('an article holds %s', (_, itemMsg, places) => {
  expect(articleElements(itemMsg).map(({ x, y }) => `${x},${y}`)).toEqual(places);
});

test('it points down also when a picture makes the page longer afterwards', async () => {
  HelpModule.getInstance().show();
  await settle();
  const { page, imgMore } = view();
  const seen = [imgMore.visible];
  page.children.at(-1)!.height = 2 * page.height;
  await settle();
  expect([...seen, imgMore.visible]).toEqual([false, true]);
});
