import { beforeEach, expect, test } from 'vitest';
import { startCore } from '#core/headless';
import { openWorld } from '#local/headless';
import { GameGlobal } from './GameGlobal';
import { GameParams } from './GameParams';
import { LoginServer, type ReplyHandlers } from './LoginServer';

beforeEach(() => {
  startCore();
  GameGlobal.reset();
});

test('requests have their fields in order, signed raw and sent encoded', async () => {
  const { httpLoad } = GameGlobal;
  const asked: string[] = [];
  GameGlobal.httpLoad = (url, ...rest) => {
    asked.push(url.replace(/^.*?(?=h5)/, '').replace(/(verRand=0)\.\d+/, '$1'));
    httpLoad(url, ...rest);
  };
  await openWorld();
  Object.assign(GameParams, {
    userName: 'a&b=仙 +',
    platformId: 7,
    time: 99,
    serverId: 12,
    serverDataId: 1012,
    fcm: 1,
  });
  const ask = (send: (handlers: ReplyHandlers) => void) =>
    new Promise(resolve => send({ onReply: text => resolve(JSON.parse(text)), onFail: () => resolve('failed') }));

  const name = 'user_name=a%26b%3D%E4%BB%99%20%2B';
  const account = expect.stringMatching(/^[\da-f]{32}$/);
  expect(await ask(LoginServer.importServer)).toMatchObject({ sid: 23, role: false });
  expect(await ask(LoginServer.serverList)).toMatchObject({ lastService: [], hope: [1022, 1023] });
  expect(await ask(handlers => LoginServer.gameNotice(1, handlers))).toMatchObject({ title: '更新公告' });
  const start = (handlers: ReplyHandlers) => LoginServer.startGame({ id: 1012, sid: 12 }, handlers);
  expect(await ask(start)).toMatchObject({ isCreate: 1, sign: account, address: '/game' });
  expect(await ask(LoginServer.refreshToken)).toMatchObject({ sign: account });

  const sign = (...values: (string | number)[]) => `sign=${GameGlobal.md5(values.join(''))}`;
  const byAccount = sign(7, 'a&b=仙 +', 99);
  const byServer = sign(7, 12, 'a&b=仙 +', 99);
  expect(asked).toEqual([
    `h5/importServer?time=99&pid=7&${name}&${byAccount}&verRand=0`,
    `h5/serverList?time=99&pid=7&${name}&${byAccount}`,
    `h5/gameNotice?type=1&time=99&pid=7&${sign(7, 99)}`,
    `h5/startGame?id=1012&fcm=1&client=0&time=99&pid=7&${name}&pt_id=&eq=0&server_id=12&${byServer}&verRand=0`,
    `h5/startGame.php?id=1012&time=99&pid=7&${name}&pt_id=&eq=0&server_id=12&${byServer}`,
  ]);
});
