import { expect, test } from 'vitest';
import { click } from '#engine/headless/headless';
import { addPiece } from '#local/features/huntTuJian/huntTuJian';
import { enterWorld } from '#local/headless';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { openWindow, settle, startModules } from '../base/headless';
import { HuntTuJianModule } from './HuntTuJianModule';

test('an entry is raised while its pieces last, strengthens the role, and keeps its place', async () => {
  startModules();
  const { player } = await enterWorld(HuntTuJianModule);
  addPiece(player, 5);
  openWindow(FunctionUIConst.UI_HUNTING_TU_JIAN);
  await settle();
  const { hp } = player.role;
  const top = HuntTuJianModule.getInstance().moduleUI!.panelView._list.cellAt(0)!;
  for (const name of ['林间小兽lv0', '林间小兽lv1']) {
    expect(top.txt_name.text).toBe(name);
    click(top.btn_jh);
    await settle(200);
  }
  expect([top.txt_name.text, top.btn_jh.disabled]).toEqual(['林间小兽lv2', true]);
  expect(player.role.hp - hp).toBeGreaterThanOrEqual(600);
});
