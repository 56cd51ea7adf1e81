import { beforeEach, describe, expect, test } from 'vitest';
import { useNotice } from '#core/globals';
import { hear } from '#core/headless';
import { Connection } from '#core/net/Connection';
import { ConfigManager } from '#core/resources/ConfigManager';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { HtmlUtil } from '#core/text/HtmlUtil';
import { BagData } from '#data/bag/BagData';
import { readItems } from '#data/bag/headless';
import { GameData } from '#data/GameData';
import type { EquipVO } from '#data/items/EquipVO';
import { until } from '#engine/headless/headless';
import { bagOf } from '#local/Bag';
import { joinWorld } from '#local/headless';
import type { Player } from '#local/Player';
import { BagEvent } from '#tables/BagEvent';
import { ClientConst } from '#tables/ClientConst';
import { Cmd } from '#tables/Cmd';
import { ModuleCommand } from '#tables/ModuleCommand';
import { startModules } from '../base/headless';
import { BagModule } from './BagModule';
import { answerCounts } from './headless';

let module: BagModule;
let notices: string[];

const raise = DispatchManager.dispatchEventN;

beforeEach(() => {
  startModules();
  notices = [];
  useNotice(html => notices.push(HtmlUtil.filterHtml(html)));
  module = BagModule.getInstance();
});

describe('in the local world', () => {
  const bag = () => BagData.getInstance();
  const owned = (tempId: number) => bag().getItemTotalNumByTempId(tempId);
  const first = (tempId: number) => bag().getBagItemVOBytemplateId(tempId)!;
  let player: Player;

  beforeEach(async () => {
    const joined = await joinWorld();
    player = joined.player;
    const library = await joined.world.content.file('res/xmllib/xmllib.lib');
    ConfigManager.openLibrary(library!.bytes);
    readItems({});
    Object.assign(GameData.roleVO, { job: 1, sex: 1, level: 30, stage: 1 });
    const connection = Connection.getInstance();
    connection.addSocketListener(Cmd.EquipUserList_C, ({ equipList }) => bag().setRoleEquipList(equipList), notices);
    connection.addSocketListener(Cmd.EquipInstall_C, worn => bag().updateRoleEquipItem(worn), notices);
    connection.addSocketListener(
      Cmd.EquipUninstall_C,
      ({ type, grid }) => bag().deleteRoleEquipItem(1, type, grid),
      notices,
    );
    connection.sendMessage({ mapId: 1 }, Cmd.EnterScene_S);
    await until(() => bag().allEquipDic.size, 'the bag');
  });

  test('items are used, split, moved and sold', async () => {
    const gifts = hear(ModuleCommand.OPEN_CONGRATULATE_GET);
    const asked = answerCounts(20);
    raise(BagEvent.BAG_ITEM_USE, first(40001));
    await until(() => owned(40001) === 79, 'the use');
    raise(BagEvent.BAG_OPEN_SPLIT_PANEL, first(40001));
    await until(() => bag().getBagListBytempId(40001).length === 2, 'the split');
    expect([
      asked,
      bag()
        .getBagListBytempId(40001)
        .map(({ num }) => num),
    ]).toEqual([
      ['showUse', 'showSplit'],
      [59, 20],
    ]);

    const [pills, part] = bag().getBagListBytempId(40001);
    const { id, gridID } = first(40002);
    raise(BagEvent.BAG_ITEM_MOVE, { id, targetGridId: part!.gridID + 1 });
    await until(() => first(40002).gridID !== gridID, 'the exchange');
    expect(bag()._bagDic.get(gridID)?.num).toBe(20);
    raise(BagEvent.BAG_ITEM_MOVE, { id: part!.id, targetGridId: pills!.gridID + 1 });
    await until(() => first(40001).num === 79, 'the union');

    const gold = bagOf(player).balanceOf(ClientConst.COIN);
    raise(ModuleCommand.SELL_PROPS, [first(40001).id]);
    await until(() => notices.includes('出售成功'), 'the sale');
    expect([owned(40001), bagOf(player).balanceOf(ClientConst.COIN) - gold]).toEqual([0, 79 * 50]);

    module.sendSocketMessage({ id: first(260001).id, num: 1, des: '' }, Cmd.UseProps_S);
    await until(() => gifts.length, 'the gift');
    expect([owned(260001), owned(40001), owned(10112)]).toEqual([0, 10, 1]);
  });

  test('what cannot be done is refused, and nothing changes', async () => {
    const list = JSON.stringify([...bag()._bagDic.keys()]);
    const { id } = first(40001);
    module.sendSocketMessage({ id, num: 100, des: '' }, Cmd.UseProps_S);
    module.sendSocketMessage({ id, num: 99 }, Cmd.SplitProps_S);
    module.sendSocketMessage({ id, targetGridId: 101 }, Cmd.MoveProps_S);
    module.sendSocketMessage({ ids: [id, 5] }, Cmd.SellProps_S);
    module.sendSocketMessage({ vos: [{ id, grid: 1 }] }, Cmd.EquipInstall_S);
    await until(() => notices.length === 5, 'five refusals');
    expect([JSON.stringify([...bag()._bagDic.keys()]), owned(40001)]).toEqual([list, 99]);
  });

  test('a better piece is put on, the old one comes back, and both can be taken off', async () => {
    const weapon = () => bag().getRoleGridData(0, BagData.ROLE_EQUIP, 1);
    const before = weapon()!;
    bagOf(player).add(10114);
    await until(() => owned(10114), 'the piece');
    const better = first(10114) as EquipVO;
    expect([better.isShowUpArrow, better.baseAttrs?.length]).toEqual([1, 4]);
    raise(BagEvent.BAG_EQUIP_USE, better);
    await until(() => weapon()?.tempId === 10114, 'the wear');
    expect([owned(10114), first(before.tempId).id]).toEqual([0, before.id]);
    module.sendSocketMessage({ id: weapon()!.id }, Cmd.EquipUninstall_S);
    await until(() => !weapon(), 'the empty slot');
    expect(first(10114).id).toBe(better.id);
  });

  test('features give and take without asking which purse or stack', async () => {
    const { DIAMOND_BIND, DIAMOND } = ClientConst;
    const holdings = bagOf(player);
    const all = holdings.balanceOf(DIAMOND_BIND);
    holdings.add(DIAMOND, 10);
    expect([holdings.take(DIAMOND_BIND, all + 11), holdings.take(DIAMOND_BIND, all + 4)]).toEqual([false, true]);
    expect([holdings.balanceOf(DIAMOND), player.role.resources.diamond]).toEqual([6, 0]);
    expect([holdings.take(230201, 2001), holdings.take(230201, 2000)]).toEqual([false, true]);
    await until(() => !owned(230201), 'the update');
    expect(() => holdings.add(5)).toThrow('No table has an item 5');
  });
});
