import { beforeEach, expect, test } from 'vitest';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { TextInput } from '#engine';
import { click, type } from '#engine/headless/headless';
import { enterWorldIn, playGame, push } from '#local/headless';
import { isOpen } from '#local/standing';
import { MissionStatus, MissionType } from '#tables/Enumerations';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { GlobalFlags } from '#tables/GlobalFlags';
import { ModuleCommand } from '#tables/ModuleCommand';
import { LayerManager } from '#ui/layers/LayerManager';
import { MissionNotice } from '#ui/rewards/MissionNotice';
import { openWindow, settle, startModules, takeRewards } from '../base/headless';
import { WuShenModule } from './WuShenModule';

const FINISHED = { vo: [{ missionId: 330701, type: MissionType.M_WUSHEN, status: MissionStatus.COMPLETE }] };

const view = () => WuShenModule.getInstance().moduleUI!;
const notice = () => LayerManager.top.children.find(node => node instanceof MissionNotice);

async function open(...situations: string[]): Promise<void> {
  await playGame({ situations });
  openWindow(FunctionUIConst.UI_WU_SHEN);
  await settle();
}

async function next(): Promise<void> {
  click(view().btn_next);
  await settle();
}

beforeEach(startModules);

test("the chapter's reward waits for all missions, and opens the next chapter", async () => {
  await open('wuShenDone');
  expect(view().cellReward.btn_claim.visible).toBe(false);
  click(view()._list.cellAt(0)!.btn_get);
  await takeRewards();
  click(view().cellReward.btn_claim);
  expect(await takeRewards()).toEqual(['240004 x100']);
  await settle();
  expect([view().txt_chapter.text, view().btn_last.visible]).toEqual(['第二章', false]);
});

test.each([
  [[], '第五章', '请先完成上一章奖励'],
  [['wuShenLate'], '第七章', '开服第40天开启'],
])('the player looks at most four chapters ahead, and reads what locks them %j', async (situations, last, lock) => {
  await open(...situations);
  for (let turn = 0; turn < 5 && view().btn_next.visible; turn++) await next();
  expect([view().txt_chapter.text, view()._list.array[0]!.lock]).toEqual([last, lock]);
});

test.each([
  [['newRole'], false],
  [['newRole', 'wuShenLate'], true],
])('the road opens the slots of assisting heroes, as their locks say %j', async (situations, opens) => {
  const { player } = await enterWorldIn(situations, WuShenModule);
  const slots = [FunctionConst.FUNCTION_PET_TOGETHER, FunctionConst.FUNCTION_PET_TOGETHER2];
  expect(slots.map(id => isOpen(player, id))).toEqual([opens, opens]);
});

test('the notice waits for the end of a fight, and leads to the window', async () => {
  const { player } = await enterWorldIn([], WuShenModule);
  GlobalFlags.isTurnFight = true;
  await push(player, 'MissionRefresh_C', FINISHED);
  await settle();
  expect(notice()).toBeUndefined();

  GlobalFlags.isTurnFight = false;
  DispatchManager.dispatchEventN(ModuleCommand.TURN_FIGHT_CHANGE);
  await settle();
  click(notice()!);
  await settle();
  expect([notice(), WuShenModule.getInstance().isPop]).toEqual([undefined, true]);
});

test('who types where the notice comes up goes on', async () => {
  const { player } = await enterWorldIn([], WuShenModule);
  const place = { width: 200, height: 40, centerX: 0, bottom: 480 };
  const field = LayerManager.panel.addChild(Object.assign(new TextInput(), place));
  await settle();
  type(field, 'a');
  await push(player, 'MissionRefresh_C', FINISHED);
  await settle();
  expect([notice()?.displayed, field.focused]).toEqual([true, true]);
});
