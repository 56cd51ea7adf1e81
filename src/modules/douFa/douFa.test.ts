import { expect, test, vi } from 'vitest';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { HtmlUtil } from '#core/text/HtmlUtil';
import { TimeUtil } from '#core/text/TimeUtil';
import { click } from '#engine/headless/headless';
import { bagOf } from '#local/Bag';
import { playGame, push } from '#local/headless';
import type { Player } from '#local/Player';
import { openWindow, press, settle } from '#modules/base/headless';
import { secondsToMidnight } from '#modules/contest/periods';
import { closeResult, finishFight } from '#modules/fight/headless';
import { ReportManager } from '#modules/report/ReportManager';
import { ClientConst } from '#tables/ClientConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { RedID } from '#tables/RedID';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { DouFaModule } from './DouFaModule';
import { logTimeText } from './duelRules';

let player: Player;

const panel = () => DouFaModule.getInstance().panel;
const tickets = () => bagOf(player).balanceOf(ClientConst.douFaProp);

async function open(...situations: string[]): Promise<void> {
  ({ player } = await playGame({ situations }));
  openWindow(FunctionUIConst.UI_DOU_FA);
  await settle();
}

test('a win costs a ticket and shows both scores, and the new rivals come when the result is closed', async () => {
  await open('fightsWon');
  const report = vi.spyOn(ReportManager, 'event');
  const { rivals, endInfo } = panel();
  const before = Number(panel().txt_myScore.text);
  await press(panel().btn_fight);
  const powers = rivals._list.array.map(rival => Number(rival!.power));
  const { name, score } = rivals._list.array[0]!;
  expect(powers).toEqual([...powers].sort((a, b) => a - b));
  expect([0, 4].map(row => rivals._list.cellAt(row)!.btn_fight.skin)).toEqual([
    'douFa/btn_nianYa.png',
    'douFa/btn_fight.png',
  ]);

  click(rivals._list.cellAt(0)!.btn_fight);
  click(rivals._list.cellAt(0)!.btn_fight);
  await finishFight();
  await push(player, 'DoufaChallengeList_C', { list: [{ name: '新对手', power: '1' }] });
  expect([rivals.onStage, endInfo.onStage, endInfo.boxGift.visible, endInfo.txt_name2.text]).toEqual([
    false,
    true,
    true,
    name,
  ]);
  expect(HtmlUtil.filterHtml(endInfo.txt_fen1.text)).toBe(`${before + score}(+${score})`);
  expect(HtmlUtil.filterHtml(endInfo.txt_fen2.text)).toContain('(-');
  expect(report).toHaveBeenCalledWith('lunjian_biwu_pvp_display', { biwu_success_score: before + score });

  await closeResult();
  expect([endInfo.parent, rivals._list.cellAt(0)!.txt_name.text, tickets()]).toEqual([null, '新对手', 49]);
  expect([panel().txt_myScore.text, rivals.tickets.txt_count.text]).toEqual([`${before + score}`, '49/60']);
});

test('a loss is avenged once, and without a ticket not at all', async () => {
  await open('fightsLost');
  const { log, endInfo } = panel();
  await press(panel().btn_log);
  expect([0, 1].map(row => log._list.cellAt(row)!.boxRevenge.visible)).toEqual([true, false]);
  expect(RedPointUtil.hasRedId(RedID.v800011)).toBe(false);

  click(log._list.cellAt(0)!.btn_fight);
  await finishFight();
  expect(endInfo.boxGift.visible).toBe(false);
  await closeResult();
  expect([log._list.cellAt(1)!.boxRevenge.visible, panel().rivals.onStage]).toEqual([false, false]);

  player.pay(`${ClientConst.douFaProp},${tickets()}`);
  await settle();
  await press(log._list.cellAt(0)!.btn_fight);
  expect([player.deeds.total('fought'), log.tickets.txt_count.color]).toEqual([1, ClientConst.RED]);
});

test('shows empty places and an empty log, and leaves the fights of others alone', async () => {
  await open('douFaYoung');
  expect(panel().seat3.lblName.text).toBe('虚位以待');
  expect(panel()._list.array.map(place => place!.ranking)).toEqual([4, 5, 6, 7, 8, 9]);
  await push(player, 'DoufaMain_C', { myRanking: 57, list: [{ ranking: 4, userId: '' }, { ranking: 5 }] });
  expect([panel().txt_myRank.text, panel().txt_myScore.text]).toEqual(['我的排行：未上榜', '0']);
  expect([0, 1].map(row => panel()._list.cellAt(row)!.txt_empty.visible)).toEqual([false, true]);
  await press(panel().btn_log);
  expect(panel().log.imgEmpty.visible).toBe(true);

  DispatchManager.dispatchEventN(ModuleCommand.OPEN_VICTORY, { showType: 1, functionId: 70002 });
  await settle();
  expect(panel().endInfo.onStage).toBe(false);
});

test('the rewards open on the day, and count to a minute past midnight', async () => {
  await open();
  const { gifts } = panel();
  await press(panel().btn_gift);
  await press(gifts.tab.items[0]!);
  expect(gifts.lblTitle.text).toBe('每周奖励预览');
  await press(gifts.btnClose);
  await press(panel().btn_gift);
  expect([gifts.lblTitle.text, gifts.list.cellAt(3)!.place.txt_place.text]).toEqual(['每日奖励预览', '4-10']);
  expect(gifts.lblTime.secondsLeft - secondsToMidnight(TimeUtil.getServerDate())).toBeCloseTo(60, -1);
});

test.each([
  [new Date(2025, 0, 6, 0, 5), '00:05'],
  [new Date(2025, 0, 5, 23, 59), '昨天'],
  [new Date(2024, 11, 31), '前天'],
])('on a Monday morning a fight of %s reads %s', (then, text) => {
  expect(logTimeText(then, new Date(2025, 0, 6, 8))).toBe(text);
});
