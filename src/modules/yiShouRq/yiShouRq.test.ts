import { beforeEach, expect, test } from 'vitest';
import { click, open, passTime } from '#engine/headless/headless';
import { DAY } from '#local/Clock';
import { mailboxOf } from '#local/features/mail/mail';
import { enterWorld, push } from '#local/headless';
import type { Player } from '#local/Player';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { LayerManager } from '#ui/layers/LayerManager';
import { openWindow, settle, startModules } from '../base/headless';
import type { PersonRankFrame } from '../common/view/PersonRankFrame';
import { closeResult, fightModules, finishFight } from '../fight/headless';
import type { YiShouRqPanel } from './view/YiShouRqPanel';
import { YiShouRqProcess } from './view/YiShouRqProcess';
import { YiShouRqModule } from './YiShouRqModule';

let player: Player;
let view: YiShouRqPanel;

beforeEach(async () => {
  startModules();
  ({ player } = await enterWorld(YiShouRqModule, ...fightModules));
  openWindow(FunctionUIConst.UI_YSRQ);
  await settle();
  view = YiShouRqModule.getInstance().moduleUI!.panelView;
});

test('each fight takes an attempt and counts for the ranking, which is paid when the period ends', async () => {
  for (const left of [2, 1, 0]) {
    click(view.btn_fight);
    expect((await finishFight()).reward).not.toEqual([]);
    await closeResult();
    expect(view.txt_count.text).toBe(`今日次数：${left}/3`);
  }
  expect(view.btn_fight.disabled).toBe(true);
  click(view.btn_rank);
  await settle();
  expect((LayerManager.subPanel.uiList[1] as PersonRankFrame).panelView.myRank.text).toMatch(/^我的排行：\d+$/);

  player.clock.advance(DAY);
  await push(player, 'MonsterInvasionMain_C', { num: 0, time: 0 });
  await settle(1500);
  expect([view.txt_count.text, mailboxOf(player).mails[0]!.title]).toEqual(['今日次数：3/3', '驱除鞑虏排名奖励']);
});

test('the bar shows hits one by one through its thresholds, and forgets those that wait when it is reset', () => {
  const bar = open(YiShouRqProcess);
  const shown = () => [bar.txt_process.text, bar.numBg.visible && bar.count.text];
  for (const change of [-800, 400, -1e9, -1]) bar.showProcess(change);
  expect(shown()).toEqual(['800/1000', false]);
  passTime(100);
  expect(shown()).toEqual(['1200/2000', '2']);
  passTime(90);
  expect(shown()).toEqual([expect.stringMatching(/^(\d+)\/\1$/), '16']);
  bar.dispose();
  passTime(200);
  expect(shown()).toEqual(['0/1000', false]);
});
