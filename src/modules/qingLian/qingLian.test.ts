import { beforeEach, expect, test } from 'vitest';
import { TimeUtil } from '#core/text/TimeUtil';
import { click, passTime } from '#engine/headless/headless';
import { enterWorld, push } from '#local/headless';
import type { Player } from '#local/Player';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { OddsPopup } from '#ui/messages/OddsPopup';
import { openWindow, settle, startModules, takeRewards } from '../base/headless';
import { RechargeModule } from '../recharge/RechargeModule';
import { Page } from './Page';
import { QingLianConfig } from './QingLianConfig';
import { QingLianModule } from './QingLianModule';

const COMPASS = 233203;
const view = () => QingLianModule.getInstance().moduleUI!;
let player: Player;

async function turnTo(page: number): Promise<void> {
  click(view()._tab.items[page]!);
  await settle();
}

beforeEach(async () => {
  startModules();
  ({ player } = await enterWorld(QingLianModule, RechargeModule));
  openWindow(FunctionUIConst.UI_QING_LIAN);
  await settle();
});

test('the pointer stops on the prize, which is shown also when the window has closed meanwhile', async () => {
  click(view().desk.btn_one);
  await settle();
  click(view().btn_close);
  passTime(2500);
  const { tempId, num } = view().cells[(view().zhen.rotation - 1080) / 36]!.itemGrid.dataSource!;
  expect(await takeRewards()).toEqual([`${tempId} x${num}`]);
});

test('too few tokens send no draw, and a cell that does not exist shows its prize without a turn', async () => {
  const { desk } = view();
  await push(player, 'ZaoHuaRaffle_C', { gridId: 11, haveNum: 9, reward: [{ templateId: 230102, count: 1 }] });
  expect([await takeRewards(), view().zhen.rotation]).toEqual([['230102 x1'], 0]);
  expect([desk.txt_val2.text, desk.txt_val2.color, view().leiJiBg.visible]).toEqual(['9/10', '#e74444', false]);
  click(desk.btn_ten);
  await settle();
  expect(player.deeds.total('ZaoHuaRaffle_S')).toBe(0);
});

test('the odds are those that the table has for today', () => {
  expect(QingLianConfig.getInstance().getGaiLvData()).toEqual([]);
  TimeUtil.setStartServerTime(TimeUtil.getServerTime());
  click(view().btn_gl);
  const first = OddsPopup.getInstance()._list.cellAt(0)!;
  expect([first.txt_name.text, first.txt_val.text]).toEqual(['混沌青莲子x1', '0.5%']);
});

test('tasks and packs bring tokens', async () => {
  await turnTo(Page.TASKS);
  click(view()._list2.cellAt(0)!.btn_get);
  expect(await takeRewards()).toContain(`${COMPASS} x2`);
  expect(view()._list2.array.at(-1)!.missionId).toBe(320303);

  await turnTo(Page.PACKS);
  click(view()._list3.cellAt(1)!.btn_buy);
  await settle(1000);
  expect(await takeRewards()).toContain(`${COMPASS} x3`);
  await settle();
  expect(view()._list3.cellAt(1)!.txt_limit.text).toBe('每日限购2');

  await turnTo(Page.DRAW);
  expect(view().desk.txt_val1.text).toBe('21/1');
});
