import { beforeEach, expect, onTestFinished, test } from 'vitest';
import { useNotice } from '#core/globals';
import { Connection } from '#core/net/Connection';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { GameData } from '#data/GameData';
import { startGameData } from '#data/startGameData';
import { Handler, stage } from '#engine';
import { click, passTime, until } from '#engine/headless/headless';
import { GameGlobal } from '#launch/GameGlobal';
import { joinWorld } from '#local/headless';
import { ADType } from '#proto';
import { Cmd } from '#tables/Cmd';
import { ModuleCommand } from '#tables/ModuleCommand';
import { Alert } from '#ui/messages/Alert';
import { settle, startModules } from '../base/headless';
import { AdModule } from './AdModule';

const rewards: string[] = [];
const reward = (name: string) => new Handler(rewards, () => rewards.push(name));
const play = (type: number, name: string) => DispatchManager.dispatchEvent(ModuleCommand.PLAY_AD, [type, reward(name)]);
const shownAd = () => stage.children.find(child => child instanceof Alert);

async function openAds(): Promise<string[]> {
  const { world } = await joinWorld();
  const requests: string[] = [];
  world.game.link.onRequest = (name, request) => requests.push(`${name} ${(request as { type: number }).type}`);
  AdModule.getInstance();
  return requests;
}

beforeEach(() => {
  startModules();
  startGameData();
  rewards.length = 0;
});

test('an ad that was watched to the end brings its reward; one that was left brings none', async () => {
  const requests = await openAds();
  play(ADType.MI_FA, 'left');
  await until(shownAd, 'the ad');
  click(shownAd()!.noButton);
  passTime(10_000);
  expect(shownAd()).toBeUndefined();

  play(ADType.MI_FA, 'watched');
  await until(shownAd, 'the ad');
  passTime(2000);
  expect(shownAd()!.txtContent.text).toMatch(/^这是模拟广告，[34]秒后结束$/);
  passTime(5000);
  await until(() => rewards.length, 'the reward');
  expect([rewards, shownAd()]).toEqual([['watched'], undefined]);
  expect(requests).toEqual(['AD_Start_S 4', 'AD_Start_S 4', 'AD_END_S 4']);
});

test('another ad of a kind begins only when the server has counted the first', async () => {
  const requests = await openAds();
  GameData.roleVO.monthPrivilege = 1;
  play(ADType.MI_FA, 'first');
  await until(() => Connection.getInstance().isWaitingOn(Cmd.AD_END_S), 'its end');
  passTime(1000);
  play(ADType.MI_FA, 'early');
  await until(() => rewards.length, 'the reward');
  play(ADType.MI_FA, 'second');
  await until(() => rewards.length > 1, 'the other reward');
  expect([rewards, requests.length]).toEqual([['first', 'second'], 4]);
});

test('only an ad that plays can end, and only its own confirmation rewards', async () => {
  globalThis.conch = {};
  onTestFinished(() => void Reflect.deleteProperty(globalThis, 'conch'));
  const requests = await openAds();
  globalThis.lookADComplete!(1);

  let played = 0;
  globalThis.callAppMethod = () => ++played;
  play(ADType.FABAO_CALL, 'first');
  await until(() => played, 'the ad');
  play(ADType.MI_FA, 'second');
  Connection.getInstance().dispatchEvent(Cmd.AD_END_C, { type: ADType.FABAO_CALL });
  await until(() => played === 2, 'the second ad');
  globalThis.lookADComplete!('0');
  expect(rewards).toEqual([]);

  globalThis.lookADComplete!('1');
  globalThis.lookADComplete!('1');
  await until(() => rewards.length, 'the reward');
  expect([rewards, requests]).toEqual([['second'], ['AD_Start_S 1', 'AD_Start_S 4', 'AD_END_S 4']]);
});

test('who has a privilege card gets the reward without the ad, and one for a double tap', async () => {
  await openAds();
  GameData.roleVO.monthPrivilege = 1;
  play(ADType.MI_FA, 'at once');
  expect(Connection.getInstance().isRoleInDoubt).toBe(false);
  await settle(100);
  play(ADType.MI_FA, 'second tap');
  await settle(400);
  expect([rewards, shownAd()]).toEqual([['at once'], undefined]);
  play(ADType.MI_FA, 'later');
  await settle(100);
  expect(rewards).toEqual(['at once', 'later']);
});

test('the video of a mini-game is asked for until it comes, and brings its reward', async () => {
  await openAds();
  const notices: string[] = [];
  useNotice(text => notices.push(text));
  let loads = 0;
  let shows = 0;
  let close = () => {};
  const needs = async (isThere: boolean) => {
    if (!isThere) throw new Error('lost');
  };
  const video = {
    load: () => needs(++loads > 2),
    show: () => needs(loads > 2).then(() => void shows++),
    onError() {},
    onClose: (listener: () => void) => void (close = listener),
  };
  GameGlobal.swan = { createRewardedVideoAd: () => video as never };
  AdModule.getInstance().preloadRewardedAd();
  await settle(50);
  play(ADType.MI_FA, 'too early');
  await until(() => notices.length, 'the notice');
  await settle(3100);
  expect([notices, loads]).toEqual([['广告准备中，请稍后再试'], 3]);
  play(ADType.MI_FA, 'watched');
  await until(() => shows, 'the video');
  close();
  await until(() => rewards.length, 'the reward');
  expect(rewards).toEqual(['watched']);
});
