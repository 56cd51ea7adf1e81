import { beforeEach, expect, test } from 'vitest';
import { Connection } from '#core/net/Connection';
import { ResPath } from '#core/resources/ResPath';
import { TimeUtil } from '#core/text/TimeUtil';
import { startGameData } from '#data/startGameData';
import { loader } from '#engine';
import { passTime } from '#engine/headless/headless';
import { atlas, serve } from '#engine/headless/server';
import { GameGlobal } from '#launch/GameGlobal';
import { GameParams } from '#launch/GameParams';
import { Cmd } from '#tables/Cmd';
import { alerts, startModules } from '../base/headless';
import { LoginModule } from './LoginModule';

function answer(userId: string): void {
  Connection.getInstance().dispatchEvent(Cmd.Login_C, { userId, finishGuideIds: [], mainServerId: 0 });
}

beforeEach(() => {
  startModules();
  startGameData();
  GameGlobal.reset();
});

test.each([
  ['-1', 1, '该昵称已被使用，请使用其他昵称', []],
  ['-2', 1, '角色名包含敏感字符，请修改', [202]],
  ['0', 1, '创角失败', [204]],
  ['0', 0, '登录返回userId:0,账号不存在', []],
  ['-3', 0, "<p align='center'>您已被封号，相关问题请联系客服</p>", []],
  ['-8', 0, /^<p align='center'>由于您未注册防沉迷信息/, []],
])('a login that is answered with %j (new account: %i) tells %s', (userId, isCreate, text, steps) => {
  const told: string[] = [];
  const written: number[] = [];
  Object.assign(GameParams, { isCreate });
  GameGlobal.onRebackCreatePage = reason => told.push(reason);
  GameGlobal.writeLog = step => written.push(step);
  LoginModule.getInstance();
  answer(userId);
  passTime(5100);
  expect(told[0] ?? alerts()[0]?.txtContent.text).toMatch(text);
  expect([written, GameParams.userId]).toEqual([steps, '']);
});

test('a failed login is told when the pictures are there, unless the server answers meanwhile', async () => {
  const login = LoginModule.getInstance();
  const texts = () => alerts().map(({ txtContent }) => txtContent.text);
  login.tellSlowness('请稍候');
  passTime(3000);
  answer('-3');
  passTime(3000);
  expect(texts()).toEqual([]);
  loader.root = await serve({ ...atlas('common') });
  await loader.request(ResPath.Common_URL, 'atlas');
  passTime(300);
  expect(texts()).toEqual([expect.stringContaining('您已被封号')]);
});

test('minors may play on three evenings for an hour', () => {
  const login = LoginModule.getInstance();
  const at = (day: number, hour: number) => {
    TimeUtil.setServerTime(new Date(2026, 0, day, hour, 30).getTime());
    return login.checkFcm();
  };
  expect(at(1, 12)).toBe(true);
  GameParams.fcm = 2;
  expect([at(2, 20), at(3, 20), at(4, 20)]).toEqual([true, true, true]);
  expect([at(2, 21), at(4, 19), at(5, 20)]).toEqual([false, false, false]);
});
