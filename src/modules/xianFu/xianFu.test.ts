import { expect, test } from 'vitest';
import { click } from '#engine/headless/headless';
import { playGame, push } from '#local/headless';
import { BagTabModule } from '#modules/bag/BagTabModule';
import { ClothWindowModule } from '#modules/cloth/ClothWindowModule';
import { DaoLvWindowModule } from '#modules/daoLv/DaoLvWindowModule';
import { TaoistCoupleModule } from '#modules/daoLv/TaoistCoupleModule';
import { DongTianModule } from '#modules/dongTian/DongTianModule';
import { land, windows } from '#modules/dongTian/headless';
import { MainUIModule } from '#modules/mainUI/MainUIModule';
import { FunctionConst as F } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { openWindow, press, settle } from '../base/headless';
import { XianFuModule } from './XianFuModule';

const hub = () => XianFuModule.getInstance();
const captions = () => hub().moduleUI!.btnTab.cells.map(({ lblState }) => lblState.text);

test('the id of each function shows the menu, and each entry opens its window', async () => {
  await playGame();
  const entries = [
    [F.FUNCTION_DONG_TIAN, DongTianModule.getInstance()],
    [F.FUNCTION_DAO_LV, DaoLvWindowModule.getInstance()],
    [F.FUNCTION_CLOTH, ClothWindowModule.getInstance()],
    [F.FUNCTION_EQUIP, BagTabModule.getInstance()],
  ] as const;
  for (const [index, [id, module]] of entries.entries()) {
    openWindow(id);
    await settle();
    expect([hub().isPop, module.isPop]).toEqual([true, false]);
    click(hub().moduleUI!.btnTab.cellAt(index)!);
    await settle();
    expect([hub().isPop, module.isPop]).toEqual([false, true]);
    module.close();
  }
});

test('the home button shows the menu without the bag too; captions come from replies for this menu alone', async () => {
  const { player } = await playGame();
  await push(player, 'FunctionRemove_C', { id: F.FUNCTION_EQUIP });
  click(MainUIModule.getInstance().moduleUI!.btn_xianFu);
  await settle();
  expect(captions()).toEqual(['闲置福娃:3', '剩余游历:17', '', '未解锁']);

  await push(player, 'FunctionData_C', { type: 2, vo: [{ functionId: F.FUNCTION_DAO_LV, data: ['1'] }] });
  const vo = [{ functionId: F.FUNCTION_DONG_TIAN }, { functionId: F.FUNCTION_CLOTH, data: ['4'] }];
  await push(player, 'FunctionData_C', { type: 1, vo });
  expect(captions()).toEqual(['', '剩余游历:17', '', '未解锁']);
});

test('the link of the workers leads to the companion who gives them stamina', async () => {
  await playGame();
  openWindow(FunctionUIConst.UI_DONG_TIAN);
  await settle();
  await press(land().gl);
  await press(windows().workers.shown!.panelView.txt_ts);
  const page = TaoistCoupleModule.getInstance().moduleUI!.page!;
  expect([windows().workers.shown, page.onStage, page.plate.txt_name.text]).toEqual([undefined, true, '桃\n夭\n夭']);
});
