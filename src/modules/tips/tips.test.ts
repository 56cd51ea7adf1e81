/*
 * Checks item and equipment tooltips through what they visibly say and which events their button
 * raises. Small tables replace the game's own, items are opened by a click on a cell, and the
 * texts are collected from the content box. Server answers are mostly dispatched by hand through
 * `tell`, while the last test gets them from the local server. Modules and tables are set up anew
 * before each test.
 */
import { beforeEach, describe, expect, test } from 'vitest';
import { Connection } from '#core/net/Connection';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { HtmlUtil } from '#core/text/HtmlUtil';
import { TimeUtil } from '#core/text/TimeUtil';
import { BagData } from '#data/bag/BagData';
import { grid, piece, readItems } from '#data/bag/headless';
import { ItemConfig } from '#data/items/ItemConfig';
import type { ItemVO } from '#data/items/ItemVO';
import { FuncOpenManager } from '#data/progress/FuncOpenManager';
import { AttrConfig } from '#data/roles/AttrConfig';
import { Box, type DisplayNode, HtmlText, Label, registerClasses, stage } from '#engine';
import { click, open, passTime, until } from '#engine/headless/headless';
import { GameParams } from '#launch/GameParams';
import { bagOf } from '#local/Bag';
import { joinWorld } from '#local/headless';
import type { EquipGrid, GetEquipTip_C } from '#proto';
import { BagEvent } from '#tables/BagEvent';
import { Cmd } from '#tables/Cmd';
import { FunctionConst } from '#tables/FunctionConst';
import { GlobalFlags } from '#tables/GlobalFlags';
import { ModuleCommand } from '#tables/ModuleCommand';
import { LayerManager } from '#ui/layers/LayerManager';
import { BagModule } from '../bag/BagModule';
import { startModules } from '../base/headless';
import { TipsModule } from './TipsModule';
import type { BaseTips } from './view/BaseTips';
import { EquipTips } from './view/EquipTips';
import { ItemTips } from './view/ItemTips';

const { STOP_AUTO_ATTACK_BOSS, GET_BAO_JIA_EQUIP, OPEN_PROPS_GET_WAY } = ModuleCommand;
const { FUNCTION_EQUIP_QUENCH, FUNCTION_BAO_JIA } = FunctionConst;
const BOX = 5;
const ARMOUR = 7;
const ELIXIR = 40;
/** The local server knows this one too. */
const SWORD = 10_115;

const tables = {
  consumables: [
    { id: BOX, type: 5, name: '神兵匣', describe: '一件装备' },
    { id: ARMOUR, type: 7, name: '宝甲匣' },
    { id: ELIXIR, type: 40, name: '大丹', describe: '淬体', mode: 1, time: '72' },
  ],
  equip: [{ id: SWORD, type: 1, name: '赤霄刀', typeDescribe: '武器', level: 45, attrs: 'gongJi,60' }],
  expDrugNumber: [{ type: 40, number: 5 }],
  equipQuenchGrade: [{ quenchGrade: 3, gradeAttribute2: 550 }],
  itemGet: [{ uId: 1, id: BOX }],
  roleDefinition: [
    { id: 'gongJi', name: '攻击', order: 1 },
    { id: 'hp', name: '生命', order: 2 },
  ],
};

beforeEach(() => {
  startModules();
  registerClasses({ ItemTips, EquipTips });
  readItems(tables);
  AttrConfig.init();
});

const item = (id: number, fields: Partial<ItemVO> = {}) => Object.assign(ItemConfig.getInstance().itemVO(id)!, fields);
const openFunction = (id: number) => FuncOpenManager.getInstance().initFuncOpen([{ id }]);
/**
 * Delivers an answer as if it had come from the server, with no request needed.
 */
const tell = (reply: object, cmd: number) => Connection.getInstance().dispatchEvent(cmd, reply);

/** Opens the tooltip of an item as a click on its cell does. */
function clickOn(vo: ItemVO): BaseTips {
  const cell = open(new Box().size(98, 98).move(300, 1100));
  cell.tooltip = ItemConfig.getInstance().getToolTip(vo);
  click(cell);
  return LayerManager.tip.currTip as BaseTips;
}

/**
 * Lists the texts from the top node down, without markup. A hidden node hides its children too,
 * and empty texts are dropped, so the tests can compare whole lists.
 */
function textsIn(node: DisplayNode): string[] {
  if (!node.visible) return [];
  const own = node instanceof Label || node instanceof HtmlText ? HtmlUtil.filterHtml(node.text) : '';
  return [own, ...node.children.flatMap(textsIn)].filter(Boolean);
}
const contentOf = ({ _contentBox }: BaseTips) => textsIn(_contentBox);

describe('what can be done with an item', () => {
  let raised: string[];

  beforeEach(() => {
    raised = [];
    for (const name of [STOP_AUTO_ATTACK_BOSS, GET_BAO_JIA_EQUIP, BagEvent.BAG_ITEM_USE]) {
      DispatchManager.addEventListener(name, () => raised.push(name), {});
    }
  });

  // Clicks the button of an item's tooltip and returns the events in the order they were raised.
  // `splice(0)` also empties the list, so a second use in the same test starts afresh.
  function use(id: number): string[] {
    const tip = clickOn(item(id, { id: 1, fromType: 1 }));
    // The foot with the button is added after the content, hence the last child.
    click(tip._contentBox.children.at(-1)!.childAt(0)!);
    expect(LayerManager.tip.currTip).toBe(null);
    return raised.splice(0);
  }

  test('a box from the bag is opened', () => {
    expect(use(BOX)).toEqual([STOP_AUTO_ATTACK_BOSS, BagEvent.BAG_ITEM_USE]);
    expect(GlobalFlags.useEquipBox).toBe(true);
    // The flag outlives the click itself and has to be down again once this time has passed.
    passTime(400);
    expect(GlobalFlags.useEquipBox).toBe(false);
  });

  test('treasure armour waits for its function', () => {
    expect(use(ARMOUR)).toEqual([STOP_AUTO_ATTACK_BOSS]);
    openFunction(FUNCTION_BAO_JIA);
    expect(use(ARMOUR)).toEqual([STOP_AUTO_ATTACK_BOSS, GET_BAO_JIA_EQUIP, BagEvent.BAG_ITEM_USE]);
  });

  test('worn equipment is quenched, as soon as that is open', () => {
    // The same piece with two origins, 5 and 6, which must both lead to quenching.
    const [listed, putOnSince] = [5, 6].map(fromType => item(SWORD, { id: 2, fromType }));
    expect(contentOf(clickOn(listed!))).not.toContain('前往淬炼');
    openFunction(FUNCTION_EQUIP_QUENCH);
    expect(contentOf(clickOn(listed!))).toContain('前往淬炼');
    expect(contentOf(clickOn(putOnSince!))).toContain('前往淬炼');
  });

  test('nothing can be done with what lies nowhere, or was shown by the program', () => {
    expect(contentOf(clickOn(item(BOX)))).toEqual(['一件装备']);
    // Raising the event directly leaves the tooltip without the clicked state that `checkStatus2`
    // looks for, so even an item from the bag gets no button.
    stage.raise('showTip', ItemConfig.getInstance().getToolTip(item(BOX, { id: 1, fromType: 1 })));
    expect(contentOf(LayerManager.tip.currTip as BaseTips)).toEqual(['一件装备']);
  });
});

test.each([
  ['some uses and a day left', 3, 1000, '3/5', '后失效'],
  ['no uses left, and expired', -1, -1000, '0/5', '物品已过期'],
])('an elixir with %s says so', (_state, canUseNum, left, uses, expiry) => {
  // The bag supplies the count of 3 and the uses left, while the limit of 5 comes from
  // `expDrugNumber`. A negative number of uses has to appear as 0.
  BagData.getInstance().updateItemVOByID(grid({ id: 1, tempId: ELIXIR, num: 3, canUseNum }));
  const tip = clickOn(item(ELIXIR, { timestamp: TimeUtil.getMilliseconds() + left }));
  const [text] = contentOf(tip);
  expect([tip.lblCount.text, text!.startsWith('淬体')]).toEqual(['拥有：3', true]);
  expect(text).toContain(expiry);
  expect(text).toContain(`剩余使用次数：${uses}`);
});

test('the ways to get an item make its tooltip grow, which scrolls when the screen is full', () => {
  let ways!: DisplayNode;
  // Catches the box that is meant for the ways to get the item, so that the test can fill it
  // itself.
  DispatchManager.addEventListener(OPEN_PROPS_GET_WAY, (_item: ItemVO, box: DisplayNode) => (ways = box), {});
  const tip = clickOn(item(BOX, { id: 1, fromType: 103 }));
  const { y, height } = tip;
  const list = ways.addChild(new Box().size(448, 200));
  passTime();
  // The tooltip grows upwards: 200 more in height moves its top up by 200 and leaves its lower
  // edge in place.
  expect([tip.height, tip.y]).toEqual([height + 200, y - 200]);
  expect(tip.outSurface.height).toBe(tip.height);
  list.height = 3000;
  passTime();
  // With 3000 of content the top stops at 0 and the panel ends 5 above the bottom of the design
  // height. The rest has to be scrolled.
  expect([tip.y, tip.panel.y + tip.panel.height]).toEqual([0, GameParams.designHeight - 5]);
  expect(tip.panel.vScrollBar.max).toBeGreaterThan(1800);
});

describe('equipment', () => {
  const record = (eg: Partial<EquipGrid>, refineLv = 0) => {
    return { look: { eg: piece(eg), strengthen: { refineLv, refineAttrs: [{ key: 'hp', value: '30' }] } } };
  };

  test('shows its own attributes, then those that the server tells of this piece', () => {
    openFunction(FUNCTION_EQUIP_QUENCH);
    const tip = clickOn(item(SWORD, { id: 2 }));
    const own = ['攻击', '60'];
    expect([tip.txtName.text, tip.txtType.text, contentOf(tip)]).toEqual(['赤霄刀  45级', '武器', own]);
    // This answer is about piece 3 while the tooltip shows piece 2, so nothing may change.
    tell(record({ equipId: 3, baseAttrs: [{ key: 'gongJi', value: '1' }] }), Cmd.GetEquipTip_C);
    expect(contentOf(tip)).toEqual(own);
    tell(record({ equipId: 2, baseAttrs: [{ key: 'gongJi', value: '75' }] }, 3), Cmd.GetEquipTip_C);
    // The last line comes from the table: grade 3 has 550, and 550 / 100 gives 5.5%.
    const quenched = ['淬炼属性', '生命', '30', '淬炼3阶', '所有装备基础属性+5.5%'];
    expect(contentOf(tip)).toEqual(['攻击', '75', ...quenched]);
  });

  test('the newest request gets all answers, with known attributes in their order', () => {
    const taken: [string, GetEquipTip_C][] = [];
    // The second request replaces the taker of the first, so both answers below go to 'second'.
    for (const name of ['first', 'second']) {
      TipsModule.getInstance().requestGetEquipTip_S(1, SWORD, true, reply => taken.push([name, reply]));
    }
    // Each value is its position, which tells the two `hp` apart. Sorted by the table's order,
    // `gongJi` (2) comes before the first `hp` (0), while the unknown key and the repeated `hp`
    // are dropped.
    const baseAttrs = ['hp', 'unknown', 'gongJi', 'hp'].map((key, index) => ({ key, value: `${index}` }));
    for (const equipId of [1, 2]) tell(record({ equipId, baseAttrs }), Cmd.GetEquipTip_C);
    // Answers about props go to a separate taker, so this one must not show up in `taken`.
    tell({ vo: {} }, Cmd.PropsTips_C);
    expect(taken.map(([name, { look }]) => [name, look?.eg?.equipId])).toEqual([
      ['second', 1],
      ['second', 2],
    ]);
    expect(taken[0]![1].look!.eg!.baseAttrs.map(({ value }) => value)).toEqual(['2', '0']);
  });

  test('the server answers for a piece in the bag', async () => {
    const held = () => BagData.getInstance().getBagItemVOBytemplateId(SWORD);
    openFunction(FUNCTION_EQUIP_QUENCH);
    BagModule.getInstance();
    bagOf((await joinWorld()).player).add(SWORD);
    await until(held, 'the piece');
    const tip = clickOn(held()!);
    expect(contentOf(tip)).not.toContain('淬炼属性');
    // The tooltip opens before the record is there and has to redraw itself when the answer
    // arrives.
    await until(() => tip.vo?.tipVO, 'the record');
    expect(contentOf(tip)).toContain('淬炼属性');
  });
});
