import { expect, test } from 'vitest';
import { click } from '#engine/headless/headless';
import { playGame, push } from '#local/headless';
import type { Player } from '#local/Player';
import { settle } from '#modules/base/headless';
import { HuntWindowModule } from '#modules/hunt/HuntWindowModule';
import { MainUIModule } from '#modules/mainUI/MainUIModule';
import { QunXianHuiModule } from '#modules/qunXianHui/QunXianHuiModule';
import { RealmBattleModule } from '#modules/realmBattle/RealmBattleModule';
import { LunJianModule } from './LunJianModule';

let player: Player;

const hall = () => LunJianModule.getInstance();
const entries = () => hall().moduleUI!.btnTab.cells.filter(({ dataSource }) => dataSource);
const states = () => entries().map(({ lblState }) => lblState.text);

async function open(...situations: string[]): Promise<void> {
  ({ player } = await playGame({ situations }));
  click(MainUIModule.getInstance().moduleUI!.btn_fight);
  await settle();
}

test('shows the counts of its own hub, and gives way to the contest that is chosen', async () => {
  await open();
  await push(player, 'FunctionData_C', { type: 2, vo: [{ functionId: 70602, data: ['1'] }] });
  expect([states()[0], ...states().slice(2)]).toEqual(['挑战帖:50', '挑战券:8/8', '剩余次数:5']);
  await push(player, 'FunctionData_C', { type: 3, vo: [{ functionId: 70602 }] });
  expect(states()[0]).toBe('');

  click(entries()[2]!);
  await settle();
  expect([hall().isPop, QunXianHuiModule.getInstance().isPop]).toEqual([false, true]);
});

test('leads to the rivalry of the hunt', async () => {
  await open();
  expect(states()[1]).toBe('挑战次数:3');
  click(entries()[1]!);
  await settle();
  expect([hall().isPop, HuntWindowModule.getInstance().isPop]).toEqual([false, true]);
});

test('a locked contest opens nothing', async () => {
  await open('lunJianLocked');
  expect(states()[3]).toBe('未解锁');
  click(entries()[3]!);
  await settle();
  expect([hall().isPop, RealmBattleModule.getInstance().isPop]).toEqual([false, false]);
});

test('an edition without purchases has no same-realm contest', async () => {
  await open('lunJianNoCharge');
  expect(entries().map(({ dataSource }) => dataSource.label)).toEqual(['擂台比武', '猎物争夺', '群侠会']);
});
