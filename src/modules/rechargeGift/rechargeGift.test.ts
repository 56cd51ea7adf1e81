import { beforeEach, expect, test } from 'vitest';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { FuncOpenManager } from '#data/progress/FuncOpenManager';
import { click } from '#engine/headless/headless';
import { enterWorldIn, push } from '#local/headless';
import type { Player } from '#local/Player';
import { RechargeType } from '#tables/Enumerations';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { openWindow, settle, startModules, takeRewards } from '../base/headless';
import { RechargeModule } from '../recharge/RechargeModule';
import { RechargeGiftModule } from './RechargeGiftModule';

let player: Player;

const hub = () => RechargeGiftModule.getInstance();
const page = () => hub().rewardPage!;
const steps = () =>
  page()
    .list.array.map(row => `${row!.step.id}:${row!.step.state}`)
    .join(' ');

beforeEach(startModules);

async function open(id: number, ...situations: string[]): Promise<void> {
  ({ player } = await enterWorldIn(situations, RechargeGiftModule, RechargeModule));
  openWindow(id);
  await settle();
}

test('a top-up makes a step claimable, and its red point lasts until all is taken', async () => {
  await open(FunctionUIConst.UI_RECHARGE_EVERYDAY);
  const isRed = () => RedPointUtil.hasRedFromUI(hub().moduleUI!.btnTab.items[4]!);
  click(page().item.btn_claim);
  expect([await takeRewards(), page().item.btn_claim.visible, isRed()]).toEqual([['240002 x10000'], false, false]);
  click(page().list.cellAt(0)!.btn_go);
  await settle();
  expect(hub().isPop).toBe(false);
  click(RechargeModule.getInstance().moduleUI!.list.cellAt(0)!);
  await takeRewards();
  openWindow(FunctionUIConst.UI_RECHARGE_EVERYDAY);
  await settle();
  expect([page().lblTotalRecharge.text, isRed()]).toEqual(['已累计充值：6元', true]);
  click(page().list.cellAt(0)!.btn_get);
  expect([await takeRewards(), isRed()]).toEqual([['230102 x20', '240004 x30'], false]);
  // A payment may be confirmed late.
  DispatchManager.dispatchEventN(ModuleCommand.RECHARGE_ASK, RechargeType.FILL, 200_001, 6);
  await takeRewards();
  await settle(100);
  expect(page().lblTotalRecharge.text).toBe('已累计充值：12元');
});

test("claimable steps lead, a claimed one goes last, and another page's claim marks none", async () => {
  await open(FunctionUIConst.UI_RECHARGE_TOTAL, 'rechargeGiftPaid');
  expect(steps()).toBe('2:1 3:1 4:0 5:0 6:0 1:2');
  click(page().list.cellAt(0)!.btn_get);
  await takeRewards();
  await push(player, 'AccRechargeGet_C', { type: 3, id: 3 });
  expect(steps()).toBe('3:1 4:0 5:0 6:0 1:2 2:2');
});

test('only running activities have tabs, and only open features have entries', async () => {
  await open(FunctionUIConst.UI_RECHARGE_DAYS);
  const { FUNCTION_RECHARGE_GIFT: funtionId, FUNCTION_OPTIONAL_GIFT } = FunctionConst;
  await push(player, 'RegularActivityOpen_C', { funtionId, actList: [{ actType: 4 }] });
  await push(player, 'RegularActivityOpen_C', { funtionId: 1, actList: [] });
  const { list } = hub().entryPage!;
  expect([hub().moduleUI!.btnTab.items.length, list.onStage, list.array.length]).toEqual([3, true, 4]);
  FuncOpenManager.getInstance().removeFuncOpen(FUNCTION_OPTIONAL_GIFT);
  DispatchManager.dispatchEventN(ModuleCommand.FUNCTION_CLOSE, FUNCTION_OPTIONAL_GIFT);
  click(list.cellAt(0)!.btnGogo);
  await settle();
  expect([list.array.length, RechargeModule.getInstance().isPop]).toEqual([3, true]);
});
