import { beforeEach, expect, test } from 'vitest';
import { BagData } from '#data/bag/BagData';
import { FuncOpenManager } from '#data/progress/FuncOpenManager';
import { passTime } from '#engine/headless/headless';
import { enterWorld, push } from '#local/headless';
import type { Player } from '#local/Player';
import { FunctionConst } from '#tables/FunctionConst';
import { LayerManager } from '#ui/layers/LayerManager';
import { settle, startModules } from '../base/headless';
import { RoleEquipChangeTip } from './RoleEquipChangeTip';
import { RoleWindowModule } from './RoleWindowModule';

const [ROBE, BETTER_ROBE, RING, CAPE] = [10_804, 10_805, 10_501, 11_101];

let player: Player;

beforeEach(async () => {
  startModules();
  ({ player } = await enterWorld(RoleWindowModule));
  await settle();
});

const tip = () => RoleEquipChangeTip.getInstance();
const sliding = () => tip().slots.flatMap(({ upper }) => (upper.visible ? [upper.dataSource!.tempId] : []));

async function install(...tempIds: number[]): Promise<void> {
  const equipGrid = tempIds.map(id => ({ equipType: BagData.ROLE_EQUIP, equipId: id, equipTemplateId: id }));
  await push(player, 'EquipInstall_C', { equipGrid });
  await settle(100);
}

test('a role that has outgrown the tip only wears its piece', async () => {
  await install(ROBE);
  expect([BagData.getInstance().getRoleEqupVo(ROBE)?.tempId, LayerManager.fix.numChildren]).toEqual([ROBE, 0]);
});

test('new pieces slide onto the old ones, until three seconds after the last', async () => {
  FuncOpenManager.getInstance().removeFuncOpen(FunctionConst.FUNCTION_ROLE_EQUIP_CHANGE);
  await install(RING, CAPE, ROBE);
  expect(sliding()).toEqual([ROBE, RING]);

  passTime(2000);
  await install(BETTER_ROBE);
  const { lower, upper } = tip().slots[1]!;
  expect([sliding(), lower.dataSource!.tempId, upper.y < lower.y]).toEqual([[BETTER_ROBE], ROBE, true]);
  passTime(2500);
  expect([tip().onStage, upper.x, upper.y]).toEqual([true, lower.x, lower.y]);
  passTime(600);
  expect(tip().onStage).toBe(false);
});
