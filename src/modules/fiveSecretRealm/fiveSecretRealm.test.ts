import { expect, test } from 'vitest';
import type { DisplayNode } from '#engine';
import { click } from '#engine/headless/headless';
import { monsterFighter } from '#local/fights/fighters';
import { startFight } from '#local/fights/startFight';
import { enterWorldIn, playGame } from '#local/headless';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import type { TabFrame2 } from '#ui/frames/TabFrame2';
import { LayerManager } from '#ui/layers/LayerManager';
import { RewardState } from '#ui/rewards/RewardState';
import { openWindow, settle, startModules, takeRewards, topWindow } from '../base/headless';
import type { PersonRankView } from '../common/view/PersonRankView';
import { closeResult, fightModules, finishFight } from '../fight/headless';
import { QunXianHuiModule } from '../qunXianHui/QunXianHuiModule';
import { FiveSecretRealmModule } from './FiveSecretRealmModule';
import type { FiveSecretAchieveReward } from './view/FiveSecretAchieveReward';
import type { FiveSecretRealm } from './view/FiveSecretRealm';
import type { FiveSecretReward } from './view/FiveSecretReward';

async function enter(...situations: string[]) {
  startModules();
  const { player } = await enterWorldIn(situations, FiveSecretRealmModule, QunXianHuiModule, ...fightModules);
  openWindow(FunctionUIConst.UI_COPY_WUXIN);
  await settle();
  return { player, view: FiveSecretRealmModule.getInstance().moduleUI! };
}

const floorsOf = ({ slots }: FiveSecretRealm) => slots.map(slot => slot.visible && slot.fontCeng.text);

async function popUp<Panel extends DisplayNode>(button: DisplayNode): Promise<Panel> {
  click(button);
  await settle(200);
  return topWindow<TabFrame2<Panel>>().panelView;
}

test('after a win the player climbs to the next floor, and takes no fight meanwhile', async () => {
  const { view, player } = await enter('tombDeep', 'fightsWon');
  click(view.btnTaozhan);
  await finishFight();
  await closeResult();
  click(view.btnTaozhan);
  expect([view.playMove, floorsOf(view)]).toEqual([true, ['20层', '21层', '22层']]);
  await settle(2200);
  expect([view.playMove, floorsOf(view), player.deeds.total('fought')]).toEqual([false, ['21层', '22层', '23层'], 1]);
  expect([view.slots[0]!.rightRole.visible, view.vbox.y]).toEqual([true, 0]);

  startFight(player, FunctionConst.FUNCTION_YAO_WANG, { opponents: monsterFighter(player, 1001) });
  await finishFight();
  await closeResult();
  expect(view.playMove).toBe(false);
});

test('a player who fights before the window has its floors climbs all the same', async () => {
  await playGame({ situations: ['tombDeep', 'fightsWon'] });
  openWindow(FunctionUIConst.UI_COPY_WUXIN);
  await settle();
  const view = FiveSecretRealmModule.getInstance().moduleUI!;
  click(view.btnBack);
  openWindow(FunctionUIConst.UI_COPY_WUXIN);
  click(view.btnTaozhan);
  await finishFight();
  await closeResult();
  await settle(2200);
  expect(floorsOf(view)).toEqual(['21层', '22层', '23层']);
});

test('the last floor stands at the bottom', async () => {
  const { view } = await enter('tombLast');
  expect(floorsOf(view)).toEqual(['60层', false, false]);
});

test('rewards and achievements are claimed, and the ranking names floors', async () => {
  const { view } = await enter();
  const rewards = await popUp<FiveSecretReward>(view.btnReward);
  click(rewards.list.cellAt(0)!.btn_get);
  expect(await takeRewards()).toContain('240004 x50');
  expect(rewards.list.array.at(-1)).toMatchObject({ floor: { id: 1104 }, state: RewardState.CLAIMED });
  click(rewards.list.cellAt(0)!.btn_go);
  expect(rewards.onStage).toBe(false);

  const page = await popUp<FiveSecretAchieveReward>(view.btnSuccess);
  await popUp(page.btmGet);
  expect([page.iconGeted.visible, page.btnLeft.visible]).toEqual([true, false]);
  await popUp(page.btnRight);
  expect([page.lbldes.text, page.btmGet.visible]).toEqual(['本服任意5名道友通关王陵甬道10层', true]);

  LayerManager.subPanel.uiList.at(-1)!.removeSelf();
  expect((await popUp<PersonRankView>(view.btnRank)).myGkId.text).toBe('王陵甬道6层');
});
