import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { click } from '#engine/headless/headless';
import { GameGlobal } from '#launch/GameGlobal';
import { GameParams } from '#launch/GameParams';
import { enterWorld } from '#local/headless';
import { FunctionConst } from '#tables/FunctionConst';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { openWindow, settle, startModules, takeRewards } from '../base/headless';
import { SharedModule } from './SharedModule';

const shared = () => SharedModule.getInstance();
const row = (index: number) => shared().page!.list.cellAt(index)!;
const redTabs = () => shared().moduleUI!.btnTab.items.map(RedPointUtil.hasRedFromUI);

beforeEach(async () => {
  startModules();
  GameParams.debug = 1;
  vi.spyOn(console, 'info').mockImplementation(() => {});
  await enterWorld(SharedModule);
});
afterEach(() => {
  vi.unstubAllGlobals();
});

async function open(): Promise<void> {
  openWindow(FunctionConst.FUNCTION_SHARE);
  await settle();
}

test('a reward that has been earned is claimed once, and its tab is red until then', async () => {
  await open();
  expect([row(0).imgClaimed.visible, row(1).bar.caption.text, row(2).bar.caption.text]).toEqual([true, '2/2', '3/5']);
  expect(redTabs()).toEqual([true, true, false]);
  click(row(1).btn_get);
  click(row(1).btn_get);
  expect([await takeRewards(), row(1).imgClaimed.visible, redTabs()]).toEqual([
    ['230102 x50'],
    true,
    [false, true, false],
  ]);
  click(shared().moduleUI!.btnTab.items[2]!);
  expect(row(0).lblName.text).toBe('邀请1名新用户并充值');
});

test('friends are invited on WeChat only', async () => {
  await open();
  const share = vi.fn();
  vi.stubGlobal('sdk', { share });
  click(row(2).btn_go);
  GameGlobal.onWXMini = true;
  click(row(2).btn_go);
  expect(share.mock.calls).toMatchObject([[{ imageUrlId: '', query: 'sharerAccount=tester&sid=' }]]);
});

test('the app shell shares at each opening, without a window', async () => {
  const shell = vi.fn();
  vi.stubGlobal('conch', {});
  vi.stubGlobal('callAppMethod', shell);
  await open();
  await open();
  const call = [
    'share',
    expect.stringContaining('weChatShare/8001.jpg'),
    '',
    'Brimlode',
    '仙路漫漫，道友可愿同行？',
    '',
  ];
  expect([shell.mock.calls, shared().moduleUI]).toEqual([[call, call], undefined]);
});
