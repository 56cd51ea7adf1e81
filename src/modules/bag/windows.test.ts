import { beforeEach, describe, expect, test, vi } from 'vitest';
import { useNotice } from '#core/globals';
import { hear } from '#core/headless';
import { Connection } from '#core/net/Connection';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { BagData } from '#data/bag/BagData';
import { grid, readItems } from '#data/bag/headless';
import { GameData } from '#data/GameData';
import { ItemConfig } from '#data/items/ItemConfig';
import type { ItemVO } from '#data/items/ItemVO';
import { registerClasses } from '#engine';
import { click, drag, passTime, until } from '#engine/headless/headless';
import { enterWorld } from '#local/headless';
import { Cmd } from '#tables/Cmd';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { LayerManager } from '#ui/layers/LayerManager';
import { openWindow, settle, startModules, takeRewards } from '../base/headless';
import { ItemTips } from '../tips/view/ItemTips';
import { BagModule } from './BagModule';
import { BagTabModule } from './BagTabModule';
import { CastingModule } from './CastingModule';
import { OptionalPropModule } from './OptionalPropModule';
import { BagPanel } from './view/BagPanel';
import { ComposePanel } from './view/ComposePanel';
import { ItemUseCount } from './view/ItemUseCount';
import type { OptionalPropItem } from './view/OptionalPropItem';
import { OptionalPropPanel } from './view/OptionalPropPanel';
import { RadomGiftPanel } from './view/RadomGiftPanel';

const [IRON, SWORD, RUNE, PILL, GIFT, CHOICE, COFFER] = [1, 2, 3, 4, 5, 6, 7] as const;
const tables = {
  consumables: [
    { id: IRON, order: 1, quality: 1 },
    { id: PILL, order: 1, quality: 4 },
    { id: CHOICE, type: 11, parameter: `${IRON},20|${PILL},5` },
  ],
  equip: [{ id: SWORD, type: 1, subType: 1 }],
  functionalItem: [{ id: RUNE, type: 6, order: 9 }],
  gift: [
    { id: GIFT, order: 5 },
    { id: COFFER, money: 4, moneyNumber: 100 },
  ],
  giftData: [
    { packageId: GIFT, id: PILL, number: 2 },
    { packageId: GIFT, id: 999, number: 1 },
  ],
};

const bag = () => BagData.getInstance();
const inBag = (tempId: number, num = 1) => {
  bag().initData([grid({ id: 70, tempId, num })]);
  return bag().comBags[0]!;
};

let notices: string[];

beforeEach(() => {
  startModules();
  notices = [];
  useNotice(text => notices.push(text));
});

describe('the grid of the bag', () => {
  const change = (fields: Parameters<typeof grid>[0]) => bag().updateItemVOByID(grid(fields))!;
  let panel: BagPanel;
  const shown = () => panel.itemList.array.map(cell => [cell!.tempId, cell!.num]);

  beforeEach(() => {
    readItems(tables);
    panel = LayerManager.subPanel.addChild(new BagPanel());
    bag().initData([IRON, SWORD, PILL, RUNE, GIFT].map((tempId, i) => grid({ id: i + 1, gridId: i + 1, tempId })));
  });

  test('the best items stand first, and what has a window of its own is left out', () => {
    panel.refreshItemGrid(bag().comBags[0]!);
    expect(shown()).toEqual([]);
    panel.showAllItem();
    expect(shown()).toEqual([GIFT, PILL, IRON].map(tempId => [tempId, 1]));
  });

  test('it shows what lies on each grid now', () => {
    panel.showAllItem();
    panel.refreshItemGrid(change({ id: 9, gridId: 9, tempId: IRON, num: 7 }));
    panel.refreshItemGrid(change({ id: 8, gridId: 5, tempId: PILL, num: 3 }));
    expect(shown()).toEqual([
      [PILL, 3],
      [PILL, 1],
      [IRON, 1],
      [IRON, 7],
    ]);
    panel.refreshItemGrid(change({ id: 7, gridId: 5, tempId: SWORD }));
    panel.refreshItemGrid(change({ gridId: 3, num: 0 }));
    panel.refreshItemGrid(change({ gridId: 20_000, tempId: PILL }));
    panel.refreshItemGrid(change({ id: 6, gridId: 100_001, tempId: PILL }));
    expect([shown(), notices]).toEqual([
      [
        [IRON, 1],
        [IRON, 7],
      ],
      ['道具6格子id100000超出格子总数99999'],
    ]);
  });
});

describe('the question for a count', () => {
  const dialog = () => ItemUseCount.instance;
  const answers: number[] = [];
  const answer = (count: number) => answers.push(count);

  beforeEach(() => {
    readItems(tables);
    answers.length = 0;
  });

  test('a part of a stack can be chosen, from one to all', () => {
    const changes: number[] = [];
    dialog().showSplit(inBag(PILL, 3), answer);
    dialog().onNumChange = count => changes.push(count);
    passTime();
    const { btnAdd, btnDel, txtNum, clickBtn } = dialog();
    click(btnDel);
    for (let i = 0; i < 3; i++) click(btnAdd);
    click(btnDel);
    expect([changes, txtNum.text]).toEqual([[1, 2, 3, 3, 2], '2/3']);
    click(clickBtn);
    expect([answers, dialog().onStage, dialog().showType, dialog().onNumChange]).toEqual([[2], false, 0, null]);
  });

  test('asked for the same again, or closed, it answers nothing', () => {
    const item = inBag(PILL, 5);
    dialog().showSplit(item, answer);
    dialog().showSplit(item, answer);
    expect(dialog().onStage).toBe(false);
    dialog().showSplit(item, answer);
    dialog().showTakeout(item, answer);
    expect([dialog().txtNum.text, dialog().lblCountDes.text]).toEqual(['5/5', '取出数量']);
    click(dialog().btnClose);
    expect([dialog().onStage, answers]).toEqual([false, []]);
    expect(() => new ItemUseCount()).toThrow('ItemUseCount 为单例');
  });

  test('a feature may want only so many, and ask the next question in its answer', () => {
    const item = Object.assign(inBag(PILL, 9), { needNum: 4 });
    dialog().showUse(item, count => dialog().showUse(item, answer, '加速', count), 'godStone/img_jiasu.png', 4);
    expect([dialog().txtNum.text, dialog().lblTitle.text]).toEqual(['4/4', '']);
    passTime();
    click(dialog().clickBtn);
    expect([dialog().onStage, dialog().lblTitle.text]).toEqual([true, '加速']);
    click(dialog().clickBtn);
    expect(answers).toEqual([4]);
  });
});

describe('casting', () => {
  const compose = [
    { id: 1, targetId: GIFT, compoundProps: `${PILL},4`, probability: 9000, failCos: 2500, sort: 3 },
    { id: 2, targetId: PILL, compoundProps: `${IRON},3`, probability: 10000, failCos: 0, sort: 2 },
    { id: 3, targetId: CHOICE, compoundProps: `${IRON},4`, probability: 5050, failCos: 2500, sort: 1 },
  ];

  test('recipes that can be cast stand first, and the chosen one tells what it takes', () => {
    readItems({ ...tables, compose });
    inBag(IRON, 7);
    const module = CastingModule.getInstance();
    Object.assign(module, { UIResUrls: [], parentLayer: LayerManager.subPanel });
    module.show();
    passTime();
    const panel = module.moduleUI!;
    const told = () => {
      const { num1, lblProbability, boxFail, lblFail, btnCompose } = panel;
      return [num1.text, lblProbability.text, boxFail.visible && lblFail.text, btnCompose.visible];
    };
    expect(panel.dataSource.map(({ composeMode, num }) => [composeMode!.id, num])).toEqual([
      [2, 2],
      [3, 1],
      [1, 0],
    ]);
    expect(told()).toEqual(['7/3', '成功率:100%', false, true]);
    click(panel.list.cells[1]!);
    expect(told()).toEqual(['7/4', '成功率:50.5%', '1', true]);
    click(panel.list.cells[2]!);
    expect(told()).toEqual(['0/4', '成功率:90%', '25%', false]);

    inBag(IRON, 9);
    DispatchManager.dispatchEvent(ModuleCommand.BAG_ITEM_CHANGE_EVENT, [[], []]);
    expect(told()[0]).toBe('0/4');
  });

  test('a cast is shown before the player gets what he has made, at the latest when he leaves, and can be repeated', () => {
    readItems({ ...tables, compose });
    inBag(IRON, 7);
    const gained = hear(ModuleCommand.OPEN_CONGRATULATE_GET);
    const cast = vi.fn();
    const panel = new ComposePanel(cast);
    const items = ItemConfig.getInstance();
    const [last, ...first] = items.composeList.map(recipe =>
      Object.assign(items.getItemGridVO(null), { composeMode: recipe, num: 1 }),
    );
    panel.dataSource = [...first, last!];
    LayerManager.subPanel.addChild(panel);
    const made = [{ templateId: PILL, count: 1 }] as never;
    const wait = (ms: number) => {
      for (let past = 0; past < ms; past += 100) passTime(100);
    };
    click(panel.btnCompose);
    expect(cast).toHaveBeenCalledExactlyOnceWith(2, 1);
    panel.onComposeBack({ success: made, error: 0 });
    // The list changes its order with the materials. The next tap means the same recipe as before.
    panel.dataSource = [last!, ...first];
    wait(1000);
    expect(gained).toEqual([]);
    click(panel.btnCompose);
    wait(1000);
    expect(gained.splice(0)).toEqual([[[expect.objectContaining({ tempId: PILL })]]]);
    expect([cast.mock.lastCall, panel.list.selectedItem?.composeMode?.id]).toEqual([[2, 1], 2]);

    panel.onComposeBack({ success: [], error: 2 });
    expect([panel.boxFail.visible, panel.lblFail.text]).toEqual([true, '2']);
    panel.onComposeBack({ success: made, error: 0 });
    panel.removeSelf();
    expect(gained).toHaveLength(1);
  });
});

describe('gifts', () => {
  const send = () => vi.spyOn(Connection.getInstance(), 'sendMessage').mockReturnValue();
  const clickItem = (item: ItemVO) => {
    DispatchManager.dispatchEventN(ModuleCommand.PROP_PANEL_USE, item);
    passTime();
    return LayerManager.subPanel.uiList[0]!;
  };

  beforeEach(() => {
    readItems(tables);
    OptionalPropModule.getInstance();
  });

  test('the player spreads his choices over what a gift offers', () => {
    const sent = send();
    const panel = clickItem(inBag(CHOICE, 3)) as OptionalPropPanel;
    expect(panel).toBeInstanceOf(OptionalPropPanel);
    click(panel.btnUse);
    expect([notices, panel.onStage]).toEqual([['8000192'], true]);
    const [iron, pill] = panel.list.cells as [OptionalPropItem, OptionalPropItem];
    const state = () => [iron.txtNum.text, pill.txtNum.text, panel.lblSelect.text];
    for (let i = 0; i < 4; i++) click(iron.btnAdd);
    click(pill.btnAdd);
    expect(state()).toEqual(['3', '0', '已选择 3/3']);
    click(iron.btnDel);
    click(pill.btnmax);
    expect(state()).toEqual(['2', '1', '已选择 3/3']);
    click(iron.btnmin);
    click(iron.btnDel);
    expect(state()).toEqual(['0', '1', '已选择 1/3']);
    click(panel.btnUse);
    const props = [{ templateId: PILL, count: 1 }];
    expect(sent).toHaveBeenCalledExactlyOnceWith({ id: 70, props }, Cmd.UseOptionalProps_S);
    expect(panel.onStage).toBe(false);
  });

  test('a gift bag is used from the bag, as many as there are', () => {
    const sent = send();
    const panel = clickItem(inBag(GIFT, 4)) as RadomGiftPanel;
    expect([panel.box.visible, panel.height, panel.list.array.map(cell => [cell!.tempId, cell!.num])]).toEqual([
      true,
      860,
      [[PILL, 2]],
    ]);
    drag(panel.hs, 400, 0);
    expect([panel.lblCount.text, panel.btnAdd.disabled, panel.btnDel.disabled]).toEqual(['数量：4', true, false]);
    click(panel.btnDel);
    click(panel.btnUse);
    expect(sent).toHaveBeenCalledExactlyOnceWith({ id: 70, num: 3, des: '' }, Cmd.UseProps_S);
  });

  test('a gift bag with a price names it on its button, and is opened only for who can pay', () => {
    const sent = send();
    const offers = hear(ModuleCommand.OPEN_RECHARGE_TIPS);
    const panel = clickItem(inBag(COFFER, 2)) as RadomGiftPanel;
    click(panel.btnAdd);
    expect([panel.btnUse.label, panel.btnUse.imgMoney.skin]).toEqual(['200', 'common/img_iconStone.png']);
    Object.assign(GameData.roleVO, { diamondFill: 199 });
    click(panel.btnUse);
    expect([offers.length, sent.mock.calls, panel.onStage]).toEqual([1, [], true]);
    Object.assign(GameData.roleVO, { diamondFill: 200 });
    click(panel.btnUse);
    expect(sent).toHaveBeenCalledExactlyOnceWith({ id: 70, num: 2, des: '' }, Cmd.UseProps_S);
  });

  test('elsewhere a gift only shows what is in it', () => {
    for (const tempId of [GIFT, CHOICE]) {
      const panel = clickItem(ItemConfig.getInstance().itemVO(tempId)!) as RadomGiftPanel;
      expect(panel).toBeInstanceOf(RadomGiftPanel);
      expect([panel.box.visible, panel.height]).toEqual([false, 725]);
    }
  });
});

test('the counts of a recipe stay when its cast is refused', async () => {
  const { player } = await enterWorld(BagTabModule);
  player.server.link.onRequest = name => void (name === 'CastingDrop_S' && player.refuse('稍后再试'));
  openWindow(FunctionUIConst.UI_CASTING);
  await settle();
  const { btnCompose, num1 } = CastingModule.getInstance().moduleUI!;
  click(btnCompose);
  const bagChanges = () => DispatchManager.dispatchEvent(ModuleCommand.BAG_ITEM_CHANGE_EVENT, [[], []]);
  bagChanges();
  await settle();
  expect(num1.text).toBe('99/5');
  bagChanges();
  expect(num1.text).toBe('99/5');
});

test('the player casts once for a double tap, looks into the bag, and uses some of what is there', async () => {
  registerClasses({ ItemTips });
  await enterWorld(BagTabModule);
  const window = BagTabModule.getInstance();
  const casting = CastingModule.getInstance();
  const gained = hear(ModuleCommand.OPEN_CONGRATULATE_GET);
  await until(() => bag().comBags.length, 'the bag');

  openWindow(FunctionUIConst.UI_CASTING);
  await until(() => casting.isPop, 'the window');
  const { btnCompose, num1 } = casting.moduleUI!;
  expect([window.moduleUI!.imgTitle.skin, num1.text]).toEqual(['bag/title2.png', '99/5']);
  click(btnCompose);
  click(btnCompose);
  await until(() => gained.length, 'the product');
  expect([gained[0], num1.text]).toEqual([[[expect.objectContaining({ tempId: 40002, num: 1 })]], '94/5']);

  await takeRewards();
  const { height } = window.moduleUI!;
  click(window.moduleUI!.btnTab.items[0]!);
  await until(() => BagModule.getInstance().isPop, 'the other tab');
  expect(window.moduleUI!.height, 'the tabs stay where they are').toBe(height);
  const { gridVOList, itemList } = BagModule.getInstance().moduleUI!;
  expect(itemList.cells.length).toBeGreaterThan(20);

  const boxes = gridVOList.findIndex(({ tempId }) => tempId === 42003);
  itemList.scrollTo(boxes);
  click(itemList.cellAt(boxes)!);
  click((LayerManager.tip.currTip as ItemTips)._contentBox.children.at(-1)!.childAt(0)!);
  const question = ItemUseCount.instance;
  click(question.btnAdd);
  click(question.clickBtn);
  await until(() => bag().getEquipNumByType(BagData.ROLE_EQUIP) === 2, 'what the boxes held');
  expect(bag().getItemTotalNumByTempId(42003)).toBe(3);
});
