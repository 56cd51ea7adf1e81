import { expect, test } from 'vitest';
import { trialOf } from '#local/features/legion/trial';
import { FunctionUIConst as UI } from '#tables/FunctionUIConst';
import { pressEach, settle, takeRewards } from '../base/headless';
import { closeResult, finishFight } from '../fight/headless';
import { TurnbaseFightModule } from '../fight/TurnbaseFightModule';
import { VictoryModule } from '../victory/VictoryModule';
import { GuildTrialModule } from './GuildTrialModule';
import { confirm, playWith } from './headless';
import { LegionModule } from './LegionModule';
import { GuildTrialBloodBar } from './view/trial/GuildTrialBloodBar';
import type { GuildTrialFightResult } from './view/trial/GuildTrialFightResult';

test('a member joins the formation, drives the boss off and claims the rewards', async () => {
  await playWith(UI.UI_LEGION_MAIN, 'fightsWon');
  const trial = GuildTrialModule.getInstance();
  await pressEach(LegionModule.getInstance().moduleUI!.boxFight);
  await settle();
  const page = trial.challengePage!;
  const { hp } = page.dataSource;
  await pressEach(page.btnJiezhen, page.btnFight);
  expect(page.lblParams.text).toContain('基础属性+20%');
  await confirm();
  await finishFight({ played: true });
  expect([trial.fight.bloodBar!.fontBloodNum.text, trial.fight.bloodBar!.fontBoxNum.text]).toEqual(['0x', '5']);
  expect((VictoryModule.getInstance().moduleUI as GuildTrialFightResult).html.text).toContain(`共造成伤害${hp}`);
  await closeResult();
  expect([page.lblMonName.text, TurnbaseFightModule.getInstance().moduleUI!.imgStart.skin]).toEqual([
    '穷奇',
    'sceneRes/img_start.png',
  ]);

  await pressEach(page.btnReward);
  const { list } = trial.achievements.made!.panelView;
  await pressEach(list.cellAt(1)!.btn_get);
  expect(await takeRewards()).toEqual(['240008 x200']);
  expect(list.array.map(row => row!.state)).toEqual([1, 2, 1, 0, 0]);

  await pressEach(trial.achievements.made!.btnClose, trial.moduleUI!.btnTab.items[1]!);
  await pressEach(trial.rewardPage!.btnGet);
  expect(await takeRewards()).toContain('240008 x250');
  expect(trial.rewardPage!.imgKong.visible).toBe(true);
});

test('a fight that is refused after the server has agreed to it can be asked for again, one under way cannot', async () => {
  const { player, notices } = await playWith(UI.UI_LEGION_MAIN);
  const trial = GuildTrialModule.getInstance();
  await pressEach(LegionModule.getInstance().moduleUI!.boxFight);
  await settle();
  player.server.link.onRequest = name => {
    if (name !== 'GuildTrialChallenge_S') return;
    player.send('GuildTrialChallenge_C');
    player.refuse('稍后再试');
  };
  for (let tries = 0; tries < 2; tries++) {
    trial.onGuildTrialChallenge_S();
    await settle();
  }
  expect(notices).toEqual(['稍后再试', '稍后再试']);
  const asked: string[] = [];
  player.server.link.onRequest = name => asked.push(name);
  for (let tries = 0; tries < 2; tries++) {
    trial.onGuildTrialChallenge_S();
    await settle();
  }
  expect(asked.filter(name => name === 'GuildTrialChallenge_S')).toHaveLength(1);
});

test('without a trial its building opens nothing until one begins, and the bar counts bars and boxes', async () => {
  const { player, notices } = await playWith(UI.UI_LEGION_MAIN, 'legionTrialOff');
  const { boxFight, imgFightingBg } = LegionModule.getInstance().moduleUI!;
  await pressEach(boxFight);
  expect([notices, GuildTrialModule.getInstance().isPop]).toEqual([['帮派试炼尚未开启'], false]);
  trialOf(player).isOff = false;
  await pressEach(boxFight);
  await settle();
  expect([notices.length, GuildTrialModule.getInstance().isPop, imgFightingBg.visible]).toEqual([1, true, true]);

  const bar = new GuildTrialBloodBar();
  const shownAt = (hp: number) => {
    bar.dataSource = { templateId: 280001, hp, hpMax: 2000 };
    return [bar.fontBloodNum.text, bar.fontBloodPer.text, bar.fontBoxNum.text, bar.imgHpBar2.skin];
  };
  expect([2000, 850, 100].map(shownAt)).toEqual([
    ['20x', '100%', '0', 'legionExercise/3.png'],
    ['9x', '50%', '2', 'legionExercise/0.png'],
    ['1x', '100%', '4', ''],
  ]);
});
