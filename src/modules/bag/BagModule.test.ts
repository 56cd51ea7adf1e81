import { beforeEach, describe, expect, test, vi } from 'vitest';
import { useNotice } from '#core/globals';
import { hear } from '#core/headless';
import { Connection } from '#core/net/Connection';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { TimeUtil } from '#core/text/TimeUtil';
import { BagData } from '#data/bag/BagData';
import { grid, piece, readItems } from '#data/bag/headless';
import { GameData } from '#data/GameData';
import type { ConsumablesVO } from '#data/items/ConsumablesVO';
import { ItemConfig } from '#data/items/ItemConfig';
import type { ItemVO } from '#data/items/ItemVO';
import { MapMode } from '#data/map/MapMode';
import { SettingManager } from '#data/SettingManager';
import { CoolDownManager } from '#data/skills/CoolDownManager';
import { stage } from '#engine';
import { click, passTime } from '#engine/headless/headless';
import type { BackpackVO } from '#proto';
import { BagEvent } from '#tables/BagEvent';
import { Cmd, commandNames } from '#tables/Cmd';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { GlobalFlags } from '#tables/GlobalFlags';
import { ModuleCommand } from '#tables/ModuleCommand';
import { type RedPointEntry, RedPointEvent } from '#ui/controls/RedPointEvent';
import { LayerManager } from '#ui/layers/LayerManager';
import { Alert } from '#ui/messages/Alert';
import { LeadRole } from '#world/actors/LeadRole';
import { startModules } from '../base/headless';
import { BagModule } from './BagModule';
import { answerCounts } from './headless';

const { BAG_ITEM_CHANGE_EVENT, BAG_EQUIP_CHANGE_EVENT, OPEN_WINDOW_BY_ID } = ModuleCommand;
const PILL = 1001;
const SWORD = 11;
const PLAIN_SWORD = 12;

let module: BagModule;
let notices: string[];

const raise = DispatchManager.dispatchEventN;

beforeEach(() => {
  startModules();
  notices = [];
  useNotice(text => notices.push(text));
  module = BagModule.getInstance();
});

describe('what the server tells', () => {
  const tables = {
    consumables: [{ id: PILL, type: 2, batch: 3, redDot: 1, autoUse: 1 }],
    equip: [
      { id: SWORD, type: 1, subType: 1, attrs: 'gongJi,5' },
      { id: PLAIN_SWORD, type: 1, subType: 1 },
    ],
  };
  const tell = (fields: object, cmd: number) => Connection.getInstance().dispatchEvent(cmd, fields);
  const tellAll = (list: BackpackVO[], openNum = 50) => tell({ list, openNum, storageOpenNum: 31 }, Cmd.BackpackList_C);
  const tellOf = (...gridVO: BackpackVO[]) => tell({ gridVO, status: 0 }, Cmd.BackpackUpdate_C);

  beforeEach(() => readItems(tables));

  test('changes of one frame are told of together at its end', () => {
    const [items, pieces] = [BAG_ITEM_CHANGE_EVENT, BAG_EQUIP_CHANGE_EVENT].map(hear) as [unknown[][], unknown[][]];
    tellAll([grid({ id: 1, tempId: PILL })]);
    expect([BagData.getInstance().openPageNum, items]).toEqual([2, []]);
    passTime();
    expect([items.splice(0), pieces.splice(0)]).toEqual([[[[], []]], [[[]]]]);

    tellOf(grid({ id: 1, tempId: PILL, num: 5 }), grid({ id: 9, gridId: 9, status: 1, tempId: PILL }));
    tellOf(grid({ id: 2, gridId: 2, tempId: SWORD }), grid({ gridId: 7, num: 0 }), grid({ id: 1, tempId: PILL }));
    passTime();
    const [ids, changed] = items[0] as [number[], ItemVO[]];
    expect([items.length, ids, changed.map(({ id }) => id)]).toEqual([1, [PILL, SWORD], [1, 2, 1]]);
    expect(pieces).toEqual([[[expect.objectContaining({ tempId: SWORD })]]]);
  });

  test('plain pieces are told of only from a box that was just opened, however long its opening takes', () => {
    const pieces = hear(BAG_EQUIP_CHANGE_EVENT);
    const come = (useEquipBox: boolean, autoDig: boolean) => {
      Object.assign(GlobalFlags, { useEquipBox });
      SettingManager.autoDig = autoDig;
      tellOf(grid({ id: 3, tempId: PLAIN_SWORD }));
      passTime();
      return pieces.splice(0).length;
    };
    expect([come(false, false), come(true, true), come(true, false)]).toEqual([0, 0, 1]);
    vi.spyOn(Connection.getInstance(), 'isWaitingOn').mockImplementation(cmd => cmd === Cmd.UseProps_S);
    expect(come(false, false)).toBe(1);
  });

  test('the player reads when few grids are left, and only when they become fewer', () => {
    const recycling = hear(ModuleCommand.SPE_EQUIP_AUTO_RECYCLING);
    for (const used of [12, 14, 14, 15])
      tellAll(
        Array.from({ length: used }, (_, i) => grid({ gridId: i + 1, tempId: PILL })),
        24,
      );
    expect([notices, recycling.length, BagData.surplusNum]).toEqual([['8010240', '8010240'], 3, 9]);
  });

  test('pieces that the server takes off a body are passed on', () => {
    const disposed = hear(ModuleCommand.DISPOSE_ROLE_EQUIP);
    const gridVO = [grid({ id: 5, gridId: 1, tempId: SWORD, num: 0 }), grid({ gridId: 2, tempId: SWORD })];
    tell({ gridVO, status: 3 }, Cmd.BackpackUpdate_C);
    expect([disposed, notices]).toEqual([[[[{ type: 1, gridId: 1, id: 5 }]]], ['BackpackUpdate_C返回格子2']]);
  });

  test.each([
    ['00:10', [], 1],
    ['00:10', [PILL], 0],
    ['00:15', [], 0],
  ])('at %s items are used by themselves, but for %j: %i', (time, excluded, uses) => {
    const send = vi.spyOn(Connection.getInstance(), 'sendMessage').mockReturnValue();
    TimeUtil.setServerTime(new Date(`2026-03-05T${time}:00`).getTime());
    for (const id of excluded) for (const canUse of [0, 0]) tell({ id, canUse }, Cmd.AutoUseChange_C);
    tellOf(grid({ id: 1, tempId: PILL, canUseNum: 2 }));
    expect(send).toHaveBeenCalledTimes(uses);
    for (const id of excluded) tell({ id, canUse: 1 }, Cmd.AutoUseChange_C);
    expect(ItemConfig.getInstance().noUseList).toEqual([]);
  });

  test('a red point shows while something in the bag has one', () => {
    const red = new Set<number>();
    DispatchManager.addEventListener(
      RedPointEvent.add,
      ({ list }: { list: RedPointEntry[] }) => red.add(list[0]!.id),
      red,
    );
    DispatchManager.addEventListener(RedPointEvent.remove, ({ id }: RedPointEntry) => red.delete(id), red);
    DispatchManager.addEventListener(
      RedPointEvent.has,
      (id, answer) => Object.assign(answer, { has: red.has(id) }),
      red,
    );
    const redWith = (list: BackpackVO[]) => {
      tellAll(list);
      passTime();
      return [...red];
    };
    expect([redWith([grid({ tempId: PILL })]), redWith([grid({ tempId: SWORD })])]).toEqual([[21], []]);
  });

  test('the grid of the window follows the bag while it is shown', () => {
    const ask = vi.spyOn(Connection.getInstance(), 'askFor').mockReturnValue();
    const closed = hear(ModuleCommand.BAG_PANEL_CLOSE);
    Object.assign(module, { UIResUrls: [], parentLayer: LayerManager.subPanel });
    tellAll([grid({ id: 1, tempId: PILL })]);
    module.show();
    passTime();
    expect(ask).toHaveBeenCalledExactlyOnceWith({}, Cmd.BackpackList_S, undefined);
    const shown = () => module.moduleUI!.itemList.cells.map(cell => cell.dataSource!.num);
    const counts = [shown()];
    tellAll([grid({ id: 1, tempId: PILL, num: 3 }), grid({ id: 2, gridId: 2, tempId: PILL })]);
    counts.push(shown());
    tellOf(grid({ id: 1, num: 0 }));
    expect([...counts, shown()]).toEqual([[1], [3, 1], [1]]);
    module.close();
    expect(closed).toHaveLength(1);
  });

  test('what the server says is no markup', () => {
    tell({ msg: '<b>1</b>' }, Cmd.UseProps_C);
    expect(notices).toEqual(["<span color='#0ff30b'>&lt;b&gt;1&lt;/b&gt;</span>"]);
  });
});

describe('using an item', () => {
  const names = commandNames();
  let sent: unknown[];
  let opened: unknown[][];

  /** The player uses an item of a type. */
  function use(type: number, { num = 1, ...fields }: { num?: number } & Partial<ConsumablesVO> = {}): void {
    BagData.getInstance().initData([grid({ id: 7, tempId: PILL, num })]);
    const item = Object.assign(BagData.getInstance().comBags[0]!, { type, ...fields });
    raise(BagEvent.BAG_ITEM_USE, item);
  }

  beforeEach(() => {
    readItems({ consumables: [{ id: PILL, batch: 3 }], expDrugNumber: [{ type: 32 }, { type: 40 }] });
    sent = [];
    opened = hear(OPEN_WINDOW_BY_ID);
    for (const way of ['sendMessage', 'askFor'] as const) {
      vi.spyOn(Connection.getInstance(), way).mockImplementation((message: object, cmd: number) => {
        sent.push([names[cmd], message]);
      });
    }
    Object.assign(GameData.roleVO, { level: 30, stage: 5, corpsId: 0 });
    GameData.mapMode = new MapMode({ id: 8, random: 0, convene: 0 });
    answerCounts(4);
  });

  const useOne = ['UseProps_S', { id: 7, num: 1, des: '' }];

  test.each<[what: string, type: number, fields: Parameters<typeof use>[1], sent: unknown[], notices: string[]]>([
    ['one at a time', 2, {}, [useOne], []],
    ['the whole stack', 2, { batch: 2, num: 9 }, [['UseProps_S', { id: 7, num: 9, des: '' }]], []],
    ['as many as the player wants', 2, { batch: 1, num: 9 }, [['UseProps_S', { id: 7, num: 4, des: '' }]], []],
    ['the last one without a question', 2, { batch: 1 }, [useOne], []],
    ['nothing that cannot be used', 2, { batch: 0 }, [], []],
    ['experience, 30 at most', 32, { num: 45 }, [['UseExpItem_S', { id: 7, templateId: PILL, num: 30 }]], []],
    ['within its stages', 1, { turn: 3, turnUp: 5 }, [useOne], []],
    ['not beyond its stages', 1, { turn: 3, turnUp: 4 }, [], ['8010216']],
    ['looks below their level', 8, { level: 31 }, [], ['使用等级为31级']],
    ['only as a murderer', 22, {}, [], ['8001059']],
    ['only where friends can be called', 25, {}, [], ['8001022']],
    ['only in a guild', 43, {}, [], ['8040261']],
    ['only on random maps', 50, {}, [], ['8000013']],
    ['only asks for the tip', 55, { batch: 1 }, [['PropsTips_S', { id: PILL }]], []],
    ['never', 62, {}, [], []],
    ['red packets only in a guild', 65, {}, [], ['加入军团方可发送红包']],
  ])('%s (type %i)', (_, type, fields, messages, refusals) => {
    use(type, fields);
    expect([sent, notices]).toEqual([messages, refusals]);
  });

  test('some items open something instead', () => {
    const events = [
      ModuleCommand.CLOTH_CHOOSE_EVENT,
      ModuleCommand.ON_OPEN_OPTIONAL_GIFT_EVENT,
      ModuleCommand.OPEN_CONVENE_USE,
    ];
    const heard = events.map(hear);
    GameData.mapMode = new MapMode({ id: 8, random: 0, convene: 1 });
    for (const type of [66, 11, 25]) use(type);
    expect(heard.map(([values]) => (values![0] as ItemVO).id)).toEqual([7, 7, 7]);
    use(40, { propsParam: '7011001' });
    expect([opened, sent]).toEqual([[[7011001]], []]);
  });

  test('on a random map the role stands still for a moment', () => {
    const stopAllToStand = vi.fn();
    GameData.leadRole = Object.assign(new LeadRole(), { isFight: true, stopAllToStand });
    GameData.mapMode = new MapMode({ id: 8, random: 1, convene: 0 });
    use(50);
    expect([GlobalFlags.hasUseRandomMap, GlobalFlags.isHangWhenRandom, sent]).toEqual([8, true, [useOne]]);
    expect(stopAllToStand).toHaveBeenCalled();
    passTime(1400);
    expect([GlobalFlags.hasUseRandomMap, GlobalFlags.isHangWhenRandom]).toEqual([0, false]);
  });

  test('the player reads how long an item has to wait', () => {
    vi.spyOn(CoolDownManager.getInstance(), 'getItemRemainTime').mockReturnValue(1500);
    use(2);
    expect([sent, notices]).toEqual([[], ['8001016']]);
  });

  test('a change of the role is asked for once, and needs room for its clothes', () => {
    const alerts = () => stage.children.filter(child => child instanceof Alert);
    for (let i = 0; i < 2; i++) use(13, { propsParam: '1' });
    expect(alerts().map(alert => alert.txtContent.text)).toEqual(['8054005']);
    click(alerts()[0]!.yesButton);
    expect([alerts().length, sent, notices]).toEqual([0, [], ['8110510']]);
    BagData.surplusNum = 1;
    use(13, { propsParam: '1' });
    click(alerts()[0]!.yesButton);
    expect(sent).toEqual([useOne]);
  });

  test('an item that is too weak leads to better ones', () => {
    use(37, { parameter: ['1', '6'] });
    expect(sent.splice(0)).toEqual([useOne]);
    use(37, { parameter: ['1', '5'] });
    click((stage.children.find(child => child instanceof Alert) as Alert).yesButton);
    expect([opened, sent]).toEqual([[[FunctionUIConst.UI_MERGE]], []]);
  });
});

describe('wearing a piece', () => {
  const equip = [
    { id: 1, type: 1, subType: 1, subType1: 2, score: 10 },
    { id: 2, type: 1, subType: 2, subType1: 1, score: 10 },
    { id: 3, type: 1, subType: 3, score: 10, level: 40 },
    { id: 4, type: 1, subType: 3, score: 10, level1: 6 },
    { id: 5, type: 1, subType: 3, score: 10, occupation: 2 },
    { id: 6, type: 1, subType: 3, score: 10, sex: 2 },
    { id: 7, type: 8, subType: 3, subType1: 2 },
    { id: 8, type: 17, subType: 3, class: 1 },
    { id: 9, type: 25 },
    { id: 10, type: 1, subType: 3, score: 10 },
    { id: 11, type: 9, subType: 3 },
  ];

  test.each<[tempId: number, asked: number | undefined, outcome: unknown]>([
    [10, undefined, 3],
    [10, 5, 3],
    [11, 5, 5],
    [2, undefined, '8001050'],
    [3, undefined, '8010207'],
    [4, undefined, '8010213'],
    [5, undefined, '8010208'],
    [6, undefined, '8010206'],
    [7, undefined, '8015202'],
    [8, undefined, [FunctionUIConst.UI_DRAGON_GOD_EQUIP, [3]]],
    [9, undefined, [FunctionUIConst.UI_BATTLE_SOUL]],
  ])('template %i asked for grid %s: %j', (tempId, asked, outcome) => {
    readItems({ equip });
    Object.assign(GameData.roleVO, { job: 1, sex: 1, level: 30, stage: 5 });
    const send = vi.spyOn(Connection.getInstance(), 'sendMessage').mockReturnValue();
    const opened = hear(OPEN_WINDOW_BY_ID);
    BagData.getInstance().initData([grid({ id: 77, tempId })]);
    raise(BagEvent.BAG_EQUIP_USE, BagData.getInstance().comBags[0]!, asked);
    if (typeof outcome !== 'number') expect([...notices, ...opened, ...send.mock.calls]).toEqual([outcome]);
    else
      expect(send).toHaveBeenCalledExactlyOnceWith(
        { vos: [{ id: 77, grid: outcome }], roleType: 1 },
        Cmd.EquipInstall_S,
      );
  });

  test('an off-hand needs the weapon of its job, and a piece must be in the bag', () => {
    readItems({ equip });
    GameData.roleVO.job = 1;
    const bag = BagData.getInstance();
    bag.setRoleEquipList([piece({ equipId: 5, equipTemplateId: 1, grid: 1 })]);
    bag.initData([grid({ id: 77, tempId: 2 })]);
    raise(BagEvent.BAG_EQUIP_USE, bag.comBags[0]!);
    raise(BagEvent.BAG_EQUIP_USE, ItemConfig.getInstance().itemVO(10)!);
    expect(notices).toEqual(['8001053', '背包中不存在的装备']);
  });
});
