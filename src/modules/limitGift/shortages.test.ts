import { expect, test } from 'vitest';
import { ItemConfig } from '#data/items/ItemConfig';
import { until } from '#engine/headless/headless';
import { bagOf } from '#local/Bag';
import { playGame } from '#local/headless';
import { TimeLimitPackType as Kind } from '#tables/Enumerations';
import { FunctionUIConst as UI } from '#tables/FunctionUIConst';
import { openWindow, settle } from '../base/headless';
import { shown, take, tap } from '../offer/headless';
import { LimitGiftModule } from './LimitGiftModule';

type Shortage = [kind: keyof typeof Kind, item: number, window: number, taps: string[], situation?: string];

/** What a window selects when an item has run out. */
const IN_ITS_PLACE: Record<number, number[]> = { 230300: [230301, 230302], 232430: [230205] };

test.each<Shortage>([
  ['STONE', 230102, 0, ['boxFightBoss']],
  ['SPEED', 231901, UI.UI_STONE_LEVEL, ['btnAddSpeed'], 'stoneUpgrading'],
  ['HORSE_LEVEL_UP', 230204, UI.UI_HORSE, ['btn_up']],
  ['HORSE_STAGE_UP', 230204, UI.UI_HORSE, ['btn_up', 'btn_active'], 'horseStageEnd'],
  ['PET_LEVEL_UP', 230203, UI.UI_PET, ['PetBagCard', 'btnUpgrade']],
  ['PET_CALL', 230103, UI.UI_PET_CALL, ['btnCall']],
  ['FA_BAO', 232400, UI.UI_FABAO_CALL, ['btn_js']],
  ['TUI_YAN', 232500, UI.UI_MI_FA_TUI_YAN, ['btn_tuiYan'], 'miFaNoFreeDraw'],
  ['DAO_LV_HAO_GAN', 230300, UI.UI_DAO_LV, ['DaoLvItem', 'btn_zl']],
  ['EQUIP_STRENGTHEN', 230201, UI.UI_EQUIP_QUENCH, ['btnUpgrade']],
  ['FIVE_HANG', 232581, UI.UI_TIAN_DAO, ['btn_1', 'gwBox', 'lockBox', 'ok'], 'tianDaoAllOpen'],
  ['TIAN_FU', 230102, UI.UI_TALENT, ['r_quan2', 'btn_jh']],
  ['GONG_FA', 232430, UI.UI_GONGFA, ['btn_lw']],
  ['BAO_JIA', 232311, UI.UI_BAO_JIA, ['btn_cui', 'ok']],
  ['GONG_FA_SHENG_JIE', 232435, UI.UI_GONGFA, ['btn_tp'], 'jianFaStageEnd'],
  ['DUAN_CUI', 232312, UI.UI_BAO_JIA, ['btn_up', 'btnUse']],
])('%s: the lack of %i brings a pack that holds it', async (kind, item, window, taps, situation) => {
  const { player } = await playGame({ situations: ['limitGiftsDue', ...(situation ? [situation] : [])] });
  for (const id of [item, ...(IN_ITS_PLACE[item] ?? [])]) bagOf(player).take(id, bagOf(player).balanceOf(id));
  await until(() => !ItemConfig.getNumByTempId(item), 'the bag');
  if (window) openWindow(window);
  await settle();
  await tap(...taps);

  // The item's source is a tooltip, and would lie over the pack.
  const panel = LimitGiftModule.getInstance().moduleUI;
  expect([panel?._typeList.selectedItem?.type, shown('outSurface')]).toEqual([Kind[kind], undefined]);
  await take(panel!.btnBox);
  expect(bagOf(player).balanceOf(item)).toBeGreaterThan(0);
});
