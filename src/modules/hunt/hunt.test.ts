import { expect, test, vi } from 'vitest';
import { REPLY_LIMIT } from '#core/net/OpenRequests';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { RunScope } from '#core/schedule/RunScope';
import { HtmlUtil } from '#core/text/HtmlUtil';
import { stage } from '#engine';
import { click, point } from '#engine/headless/headless';
import { FUR } from '#local/features/hunt/grounds';
import { hunterOf } from '#local/features/hunt/hunt';
import { enterWorldIn, push } from '#local/headless';
import type { Player } from '#local/Player';
import type { World } from '#local/server';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import type { TabFrame2 } from '#ui/frames/TabFrame2';
import { LayerManager } from '#ui/layers/LayerManager';
import type { Alert } from '#ui/messages/Alert';
import { BagModule } from '../bag/BagModule';
import { alerts, openWindow, press, settle, startModules, takeRewards, topWindow } from '../base/headless';
import { endSession } from '../connection/endSession';
import { RechargeModule } from '../recharge/RechargeModule';
import { ShopModule } from '../shop/ShopModule';
import { HuntGameModule } from './HuntGameModule';
import { HuntModule } from './HuntModule';
import { HuntWindowModule } from './HuntWindowModule';
import { Fate, HuntAnimal } from './view/game/HuntAnimal';
import type { HuntClearReplace } from './view/game/HuntClearReplace';
import type { HuntGame } from './view/game/HuntGame';
import type { HuntResult } from './view/game/HuntResult';
import type { HuntMiBao } from './view/HuntMiBao';
import type { HuntPanel } from './view/HuntPanel';
import type { HuntTqPanel } from './view/HuntTqPanel';

let world: World;
let player: Player;
let view: HuntPanel;

async function enter(...situations: string[]): Promise<void> {
  startModules();
  vi.spyOn(Math, 'random').mockReturnValue(0.6);
  ({ world, player } = await enterWorldIn(situations, HuntWindowModule, BagModule, ShopModule, RechargeModule));
  openWindow(FunctionUIConst.UI_HUNTING);
  await settle();
  view = HuntModule.getInstance().moduleUI!;
}

const attempts = () => HtmlUtil.filterHtml(view.txt_count.text);

async function play(): Promise<HuntGame> {
  await press(view.btnChallenge, 3800);
  return HuntGameModule.getInstance().moduleUI!.panelView;
}

function shootAt(prey: HuntAnimal, offset = { x: 0, y: 15 }): void {
  const { x, y } = prey.toStage(offset);
  point('pointerdown', x, y);
  point('pointerup', x, y);
}

test('a game pays for its kills, takes the attempt at the claim, and may replace the record', async () => {
  await enter('huntRecord');
  const game = await play();
  await push(player, 'HuntingRefresh_C', { vos: [{ uid: 900, templateId: 99, point: 10 }] });
  const prey = game.prey.get(1)!;
  const { attackNum, quality } = prey.kind;

  shootAt(prey, { x: 0, y: -110 });
  shootAt(prey);
  await settle(500);
  expect(prey.hp).toBe(attackNum);
  for (let hit = 0; hit < attackNum; hit++) {
    shootAt(prey);
    await settle(400);
  }
  await settle(35_000);

  const result = topWindow<HuntResult>();
  expect([game.things.numChildren, game.flyLayer.numChildren, player.deeds.total('HuntingTime_S')]).toEqual([0, 0, 29]);
  expect(result.dataSource.get).toEqual([1, 2, 3, 4, 5].map(one => Number(one === quality)));
  expect([result.dataSource.escape[0]! > 0, attempts()]).toEqual([true, '今日剩余次数:4/4']);
  await press(result.btnGetReward);
  await press(topWindow<HuntClearReplace>().btnReplace);
  expect([game.onStage, attempts()]).toEqual([false, '今日剩余次数:3/4']);
  expect(view._sdList.dataSource).toEqual(result.dataSource.props);
  expect(hunterOf(player).record).toHaveLength(result.dataSource.props.length);
});

test('a late shot does not press the result away, and playing again starts afresh without taking an attempt', async () => {
  await enter();
  const game = await play();
  while (game.isPlaying) await settle(100);
  await settle(100);
  const result = topWindow<HuntResult>();
  click(result.btnReFight);
  expect(result.onStage).toBe(true);

  await settle(1000);
  await press(result.btnReFight, 3800);
  expect([result.onStage, game.isPlaying, game.prey.size, attempts()]).toEqual([false, true, 3, '今日剩余次数:4/4']);
});

test('a result stays until the server agrees, and leaving it asks first', async () => {
  await enter('huntRecord');
  await play();
  const props = [{ templateId: FUR, count: 3 }];
  Object.assign(hunterOf(player), { running: undefined, unclaimed: [{ templateId: FUR, count: 3 }] });
  await push(player, 'HuntingResult_C', { props, escape: [0], get: [1] });
  await settle(1000);
  const result = topWindow<HuntResult>();
  let refuses = true;
  world.game.link.onRequest = name => void (refuses && name.startsWith('Hunting') && player.refuse('稍后再试'));
  await press(result.btnReFight);
  await press(result.btnGetReward);
  expect(result.onStage).toBe(true);

  point('pointerdown', 5, 5);
  point('pointerup', 5, 5);
  const [question] = alerts() as Alert[];
  click(question!.noButton);
  refuses = false;
  await press(result.btnGetReward);
  const { btnReplace } = topWindow<HuntClearReplace>();
  refuses = true;
  await press(btnReplace);
  expect([result.onStage, btnReplace.onStage]).toEqual([false, true]);
  refuses = false;
  await press(btnReplace);
  expect([btnReplace.onStage, hunterOf(player).record]).toEqual([false, [{ templateId: FUR, count: 3 }]]);
});

test('what a game has brought is offered again after a session that ended before the claim, until it is claimed', async () => {
  await enter();
  const game = await play();
  const beginAnew = async () => {
    endSession();
    DispatchManager.dispatchEvent(ModuleCommand.Login_Enter_Scene);
    await settle(1000);
  };
  // The result of this game is lost.
  const { running: over } = hunterOf(player);
  hunterOf(player).running = undefined;
  while (game.isPlaying) await settle(100);
  await settle(REPLY_LIMIT);
  Object.assign(hunterOf(player), { over, unclaimed: [{ templateId: FUR, count: 3 }] });
  for (let session = 0; session < 2; session++) {
    await beginAnew();
    expect([game.onStage, topWindow<HuntResult>().dataSource.props]).toMatchObject([
      true,
      [{ templateId: FUR, count: 3 }],
    ]);
  }
  await press(topWindow<HuntResult>().btnGetReward);
  await beginAnew();
  expect([game.onStage, LayerManager.subPanel.uiList]).toEqual([false, []]);
});

test('closing a result without rewards leaves the game, and asks nothing', async () => {
  await enter();
  const game = await play();
  await push(player, 'HuntingResult_C', { escape: [1], get: [0] });
  await settle(1000);
  point('pointerdown', 5, 5);
  point('pointerup', 5, 5);
  await settle(200);
  expect([alerts(), game.onStage]).toEqual([[], false]);
});

test('prey that is killed in its last moment does not escape as well', async () => {
  await enter();
  const game = await play();
  const told: number[] = [];
  const prey = game.things.addChild(new HuntAnimal());
  prey.appear(
    { id: 1, quality: 1, animalResId: 1, attackNum: 1, time: '1,1' },
    { x: 300, y: 200, scale: 1 },
    new RunScope(),
    fate => told.push(fate),
  );
  const life = prey.life!;
  await settle(900);
  prey.onHit();
  await settle(1000);
  expect([told, life.ended]).toEqual([[Fate.KILLED], true]);
});

test('leaving early asks first, and costs nothing', async () => {
  await enter();
  const game = await play();
  click(HuntGameModule.getInstance().moduleUI!.btnClose);
  expect(game.isPlaying).toBe(true);
  await press((stage.children.at(-1) as Alert).okButton);
  expect([game.onStage, hunterOf(player).running, attempts()]).toEqual([false, undefined, '今日剩余次数:4/4']);
});

test('sweeps grow dearer, and items and the card add attempts', async () => {
  await enter('huntRecord');
  for (let sweep = 0; sweep < 2; sweep++) {
    click(view.btnClear);
    expect(await takeRewards()).toContain(`${FUR} x12`);
  }
  await press(view.btnClear);
  expect([view.txt_need1.text, attempts()]).toEqual([expect.stringContaining('0/20'), '今日剩余次数:2/4']);

  DispatchManager.dispatchEvent(ModuleCommand.HUNT_USE_ITEM, 2);
  await press(view.btn_tq);
  click(topWindow<HuntTqPanel>().btnBuy);
  await takeRewards();
  await settle(200);
  expect(attempts()).toBe('今日剩余次数:6/6');
});

test('the treasure shop opens by its id, and keeps its page when a locked one is chosen', async () => {
  await enter();
  HuntWindowModule.getInstance().close();
  openWindow(FunctionUIConst.UI_HUNT_MIBAO_SHOP);
  await settle();
  const shop = topWindow<TabFrame2<HuntMiBao>>().panelView;
  await press(shop.btn_list.cellAt(1)!);
  await press(shop.btn_list.cellAt(3)!);
  expect([shop.btn_list.selectedIndex, shop.txt_num.text, shop._list.array.length]).toEqual([1, '300', 6]);
});
