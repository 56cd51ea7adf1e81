import { expect, test } from 'vitest';
import { DAY } from '#local/Clock';
import { playGame, push } from '#local/headless';
import { alerts, openWindow, press, settle } from '#modules/base/headless';
import { HuntZdModule } from '#modules/huntZd/HuntZdModule';
import { RealmBattleModule } from '#modules/realmBattle/RealmBattleModule';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { LayerManager } from '#ui/layers/LayerManager';

const contest = () => RealmBattleModule.getInstance().moduleUI!;
const rivalry = () => HuntZdModule.getInstance().moduleUI!;

test.each([
  [
    'realmBattleSpent',
    FunctionUIConst.UI_REALM_BATTLE,
    () => contest().btnAddFight,
    () => contest().lblFightNum,
    '5/5',
  ],
  ['huntZdSpent', FunctionUIConst.UI_HUNTING_PVP, () => rivalry().btn_add, () => rivalry().txt_count, '3/3'],
] as const)(
  '%s: at midnight the fights are there again, and nobody is sold any',
  async (spent, id, add, count, full) => {
    const { player } = await playGame({ situations: [spent] });
    openWindow(id);
    await settle();
    const offers = () => alerts().length + LayerManager.subPanel.uiList.length - 1;
    await press(add());
    expect([offers(), count().text]).toEqual([1, expect.stringContaining(':0/')]);
    player.clock.advance(DAY);
    await push(player, 'Idle_C');
    await settle();
    expect([offers(), count().text]).toEqual([0, expect.stringContaining(`:${full}`)]);
  },
);
