import { expect, test } from 'vitest';
import { DispatchManager } from '#core/schedule/DispatchManager';
import type { DisplayNode } from '#engine';
import { until } from '#engine/headless/headless';
import { DAY } from '#local/Clock';
import type { Deed } from '#local/Deeds';
import { playGame } from '#local/headless';
import { FunctionUIConst as UI } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import type { TabFrame } from '#ui/frames/TabFrame';
import { openWindow, press, regainLink, settle, topWindow } from '../base/headless';
import { DongTianModule } from '../dongTian/DongTianModule';
import { DouFaModule } from '../douFa/DouFaModule';
import { HuntModule } from '../hunt/HuntModule';
import { GuildTrialModule } from '../legion/GuildTrialModule';
import { LegionModule } from '../legion/LegionModule';
import { LegionFightModule } from '../legionFight/LegionFightModule';
import { MiningDigModule } from '../mining/MiningDigModule';
import { QunXianHuiModule } from '../qunXianHui/QunXianHuiModule';

const guild = () => LegionModule.getInstance().moduleUI!;
const trial = () => GuildTrialModule.getInstance().challengePage!;
const war = () => LegionFightModule.getInstance().moduleUI!;
const land = () => DongTianModule.getInstance().moduleUI!.panelView;
const duel = () => DouFaModule.getInstance().panel;
const ladder = () => QunXianHuiModule.getInstance().moduleUI!;

type Popup = readonly [open: () => DisplayNode, question: Deed];

test.each<[window: string, id: number, popups: readonly Popup[]]>([
  [
    'guild',
    UI.UI_LEGION_MAIN,
    [
      [() => guild().boxTask, 'GuildTaskMain_S'],
      [() => guild().boxHelp, 'GuildAssistMain_S'],
      [() => guild().btnRank, 'GuildRanking_S'],
    ],
  ],
  [
    'trial',
    UI.UI_LEGION_TRIAL,
    [
      [() => trial().btnReward, 'GuildTrialAchieve_S'],
      [() => trial().btnDetail, 'GuildTrialBZInfo_S'],
      [() => trial().btnRank, 'GuildTrialRanking_S'],
    ],
  ],
  [
    'war',
    UI.UI_LEGION_FIGHT,
    [
      [() => war().btn_dh, 'MallLabel_S'],
      [() => war().btn_jl, 'LegionFightScoreGift_S'],
      [() => war().btn_cj, 'LegionFightSuccess_S'],
    ],
  ],
  [
    'home land',
    UI.UI_DONG_TIAN,
    [
      [() => land().btn_tx, 'DongtianExplore_S'],
      [() => land().btn_record, 'DongtianLog_S'],
      [() => land().gl, 'DongtianWufa_S'],
    ],
  ],
  ['hunting', UI.UI_HUNTING, [[() => HuntModule.getInstance().moduleUI!.btn_tq, 'PrivilegeCardMain_S']]],
  ['mining', UI.UI_MINING_DIG, [[() => MiningDigModule.getInstance().moduleUI!.btnPriv, 'PrivilegeCardMain_S']]],
  ['duel', UI.UI_DOU_FA, [[() => duel().btn_log, 'DoufaLogList_S']]],
  [
    'ladder',
    UI.UI_QunXianHuiMain,
    [
      [() => ladder().btnLog, 'QxhLogList_S'],
      [() => ladder().btnRank, 'QxhRankList_S'],
    ],
  ],
])('the popups of the %s ask again on a new day, and stay closed if the answer comes late', async (_, id, popups) => {
  const { player } = await playGame();
  openWindow(id);
  await settle();
  for (const [open, question] of popups) {
    await press(open());
    const popup = topWindow();
    const asked = player.deeds.total(question);
    player.clock.advance(DAY);
    await until(() => player.deeds.total(question) > asked, question);
    await settle();
    expect(topWindow()).toBe(popup);
    DispatchManager.dispatchEvent(ModuleCommand.CONTENTS_OLD);
    popup.removeSelf();
    await settle();
    expect([question, popup.onStage]).toEqual([question, false]);
  }
});

test('a popup asks again for the tab that it shows now', async () => {
  const { world } = await playGame();
  openWindow(UI.UI_LEGION_FIGHT);
  await settle();
  await press(war().btn_jl);
  await press(topWindow<TabFrame>().btnTab.items[1]!);
  const asked: unknown[] = [];
  world.game.link.onRequest = (name, request) => name === 'LegionFightScoreGift_S' && asked.push(request);
  await regainLink();
  expect(asked).toEqual([expect.objectContaining({ type: 2 })]);
});
