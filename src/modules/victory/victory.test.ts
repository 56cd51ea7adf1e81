/*
 * Runs the result windows headless, from the event or a whole fight up to what the player sees and
 * what is sent on closing. Before each test the modules start, a player enters the world, and
 * listeners begin to log chosen events as strings in `events`. Tests either fight for real or call
 * `show` with a made-up result. A window must be closed before the next one is shown, because
 * `VictoryModule` keeps the content of an open one.
 */
import { beforeEach, expect, test } from 'vitest';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { XiangMoTaData } from '#data/contests/XiangMoTaData';
import { FuncOpenManager } from '#data/progress/FuncOpenManager';
import { click, point } from '#engine/headless/headless';
import { personFighter } from '#local/fights/fighters';
import { startFight } from '#local/fights/startFight';
import { enterWorldIn } from '#local/headless';
import type { Player } from '#local/Player';
import { MARKUP_NAME, people } from '#local/people';
import { settle, startModules } from '#modules/base/headless';
import type { FightResultVO } from '#modules/fight/FightResultVO';
import { closeResult, fightModules, finishFight } from '#modules/fight/headless';
import type { KillDemonTowerMain_C, PropsVO } from '#proto';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { VictoryModule } from './VictoryModule';
import type { FailLinkIcon } from './view/FailLinkIcon';
import type { ResultPanel } from './view/ResultPanel';
import type { VictoryPanel2 } from './view/VictoryPanel2';

const { Close_Fight_Scene, FIGHT_RESULT_CLOSED, CHECK_LIMIT_GIFT, START_FIGHT } = ModuleCommand;
const { FUNCTION_XIANG_MO_TA: TOWER, FUNCTION_QUNXIANHUI: LADDER } = FunctionConst;
const [WIN, LOSS] = [1, 2];
/**
 * A single reward, which is why the table of modes below expects a count of 1 wherever rewards
 * show.
 */
const reward = [{ templateId: 230102, count: 3 } as PropsVO];

const victory = () => VictoryModule.getInstance();
/**
 * The ids of the offered links, in the order in which they are displayed.
 */
const linksOf = ({ boxLose }: ResultPanel) => (boxLose.children as FailLinkIcon[]).map(({ link }) => link.id);

let player: Player;
let events: string[];

beforeEach(async () => {
  startModules();
  ({ player } = await enterWorldIn(['fightsWon'], ...fightModules));
  // A new log for each test. The listeners are added after the player has entered, so events from
  // starting up are not in it.
  events = [];
  const { OPEN_WINDOW_BY_ID, FORCE_START_GUIDE } = ModuleCommand;
  for (const name of [
    Close_Fight_Scene,
    FIGHT_RESULT_CLOSED,
    CHECK_LIMIT_GIFT,
    START_FIGHT,
    OPEN_WINDOW_BY_ID,
    FORCE_START_GUIDE,
  ]) {
    // Name and values are joined by blanks, as in `CHECK_LIMIT_GIFT 12`. An event without values,
    // or with an empty one, leaves just its name after trimming.
    DispatchManager.addEventListener(
      name,
      (...values: unknown[]) => events.push([name, ...values].join(' ').trim()),
      events,
    );
  }
});

/**
 * Waits 100 ms for the window to open. The cast is right for modes that use `ResultPanel`; the
 * ladder test ignores the returned value.
 */
async function show(showType: number, functionId: number, more: Partial<FightResultVO> = {}): Promise<ResultPanel> {
  DispatchManager.dispatchEventN(ModuleCommand.OPEN_VICTORY, { showType, functionId, reward, ...more });
  await settle(100);
  return victory().moduleUI as ResultPanel;
}

test('a won fight shows its rewards, and a click beside them closes the result and the fight', async () => {
  DispatchManager.dispatchEventN(START_FIGHT, 90, 0, 15);
  await finishFight();
  const panel = victory().moduleUI as ResultPanel;
  expect(panel.rewardList.itemGridVOs.map(({ tempId }) => tempId)).toEqual([240002, 230102, 230201]);
  // The point is given within the panel and converted, so the test does not depend on where the
  // panel lies on the stage.
  const { x, y } = panel.toStage({ x: 120, y: 210 });
  for (const type of ['pointerdown', 'pointerup'] as const) point(type, x, y);
  // The first entry is the `START_FIGHT` that the test itself sent.
  expect(events.slice(1)).toEqual([Close_Fight_Scene, FIGHT_RESULT_CLOSED]);
});

test('each kind of mode has its height, and contests show neither rewards nor advice', async () => {
  const { FUNCTION_DOU_FA, FUNCTION_LEGION_FIGHT, FUNCTION_REALM_BATTLE, FUNCTION_PET } = FunctionConst;
  // With this function closed, the default list of links is 1, 2 and 4.
  FuncOpenManager.getInstance().removeFuncOpen(FUNCTION_PET);
  // Each row holds the arguments of `show`, then the height, the number of reward cells, the link
  // ids and whether advice is shown. In the second row `failLink` names 3, 99 and 1: the order is
  // kept, the unknown 99 is dropped, and 3 appears although the default list leaves it out. That
  // row also brings its own `resultDes`, and the advice is gone.
  const cases: [Parameters<typeof show>, height: number, rewards: number, links: number[], advice: boolean][] = [
    [[LOSS, 90], 340, 1, [1, 2, 4], true],
    [[LOSS, 90, { failLink: '3,99,1', resultDes: '超时' }], 340, 1, [3, 1], false],
    [[WIN, 90], 316, 1, [], false],
    [[LOSS, FUNCTION_DOU_FA], 340, 0, [], false],
    [[WIN, FUNCTION_DOU_FA], 530, 0, [], false],
    [[LOSS, FunctionConst.FUNCTION_LUN_DAO], 445, 0, [], false],
    [[WIN, FUNCTION_LEGION_FIGHT], 420, 0, [], false],
    [[LOSS, FUNCTION_REALM_BATTLE], 365, 0, [], false],
  ];
  for (const [result, ...expected] of cases) {
    const panel = await show(...result);
    expect([panel.height, panel.rewardList.cells.length, linksOf(panel), !!panel.txtResult0.text]).toEqual(expected);
    // Without this the next case would find the window open and still see the old content.
    await closeResult();
  }
  // The module ignores a won hunt, so `show` waits in vain and nothing may be open.
  await show(WIN, FunctionConst.FUNCTION_HUNTING_PVP);
  expect(victory().isPop).toBe(false);
});

// Link 0 starts a guide and link 1 opens a window, so both types that `follow` knows are covered.
test.each([
  [0, 'FORCE_START_GUIDE 1'],
  [1, `${ModuleCommand.OPEN_WINDOW_BY_ID} ${FunctionUIConst.UI_STONE_LEVEL}`],
])('a loss asks for the gift of power, and its link %i is followed once all is closed', async (index, followed) => {
  // The callback writes into the same log, which makes its place among the events testable.
  const panel = await show(LOSS, 90, { closeFightTogether: true, exitCopyBack: () => events.push('back') });
  click(panel.boxLose.childAt(index)!);
  // The gift is asked for when the window enters, before the click. Then come the three steps of
  // `onClose` in their order, and the link last.
  expect(events).toEqual([`${CHECK_LIMIT_GIFT} 12`, Close_Fight_Scene, 'back', FIGHT_RESULT_CLOSED, followed]);
});

test('the tower goes on to its next floor by itself, unless the player leaves, a bonus waits or all is passed', async () => {
  // Sets the tower's state before the window opens, because the panel takes it from the shared
  // data.
  const standAt = (state: Partial<KillDemonTowerMain_C>) => {
    XiangMoTaData.getInstance().msg = { id: 102, addCount: 0, ...state } as KillDemonTowerMain_C;
    return show(WIN, TOWER);
  };
  const started = () => events.filter(event => event.startsWith(START_FIGHT));
  // With all floors passed the panel is as high as after any plain win.
  expect((await standAt({ passAll: 1 })).height).toBe(316);
  await closeResult();
  const panel = await standAt({ addCount: 1 });
  // Longer than the countdown of 3 seconds, so a next floor that started by itself would have
  // closed the window by now.
  await settle(4500);
  expect([panel.btnAttr.visible, panel.btnNext.visible, victory().isPop]).toEqual([true, false, true]);
  await closeResult();
  click((await standAt({})).btnExit);
  // Waits again after leaving, to prove that the countdown ended with the window.
  await settle(4500);
  // The log covers the whole test so far: neither the passed tower, the waiting bonus nor the exit
  // may have started a fight.
  expect(started()).toEqual([]);
  expect((await standAt({})).tipCount.text).toBe('3秒后进入下一关');
  await settle(4500);
  // Just one start, with the function id, the floor from `msg` and the condition from the tower
  // data.
  expect(started()).toEqual([`${START_FIGHT} ${TOWER} 102 15`]);
});

test('the ladder shows both players and the new place; a sweep its own words', async () => {
  const opponents = personFighter(
    player,
    people.find(({ nickName }) => nickName === MARKUP_NAME),
  );
  // This `settle` is an option of the fight that supplies the attacker's result, here a new place
  // of 77; it is not the imported helper that waits.
  startFight(player, LADDER, { opponents, settle: () => ({ attacker: ['QxhResultVO', { ranking: 77 }] }) });
  const fought = await finishFight();
  const panel = victory().moduleUI as VictoryPanel2;
  // The opponent's name contains markup and must appear letter for letter.
  expect([panel.nameLeft.text, panel.nameRight.text]).toEqual(['云中客', MARKUP_NAME]);
  expect(panel.htmlRankUp.text).toMatch(/^聚义堂排名上升至：.*77/);
  await closeResult();
  // Takes the real result but swaps the attacker's data for a lone byte, from which no place can
  // be read. The line must then be empty, and the window must still open.
  await show(WIN, LADDER, { result: { ...fought.result!, attackerResData: Uint8Array.of(255) } });
  // `panel` is still the right object, since the module reuses its one window of this class.
  expect(panel.htmlRankUp.text).toBe('');
  await closeResult();
  // A sweep brings no fight result, so the name comes from `targetRank` and the line below from
  // `resultDes`.
  await show(WIN, LADDER, { type: 1, targetRank: { name: '对手' }, resultDes: '成功战胜对方5次' });
  expect([panel.nameRight.text, panel.htmlRankUp.text]).toEqual(['对手', '成功战胜对方5次']);
});
