import { createHash } from 'node:crypto';
import { beforeEach, expect, test } from 'vitest';
import { CreateRoleBase } from './CreateRoleBase';
import { GameGlobal } from './GameGlobal';
import { GameParams } from './GameParams';
import { md5 } from './md5';

beforeEach(() => {
  GameParams.reset();
  GameGlobal.reset();
});

test('takes launch values in their types and leaves all others alone', () => {
  const vars = {
    userName: 123,
    platid: '60',
    serverId: '7',
    fcm: 'x',
    port: 8080,
    debug: '1',
    readAds: true,
    conch: 0,
  };
  let ran = 0;
  GameParams.initParams(vars as never, () => ran++);
  expect(GameParams).toMatchObject({ userName: '123', platformId: 60, serverId: 7, fcm: 0, port: '8080', debug: 1 });
  expect([GameParams.conch, GameParams.h5vars.readAds, ran]).toEqual([true, true, 1]);
});

test.each([
  [{ role: 0 }, 1],
  [{ role: 1 }, 0],
  [{ role: { name: 'x' } }, 0],
  [{ role: 1, isCreate: '1' }, 1],
  [{ sign: 's' }, 5],
])('after the answer %j a role must be created: %i', (reply, isCreate) => {
  GameParams.isCreate = 5;
  GameParams.initH5vars(reply);
  expect(GameParams.isCreate).toBe(isCreate);
});

test.each([
  ['a page', { sl: 'wss' }, { sl: '' }, 'wss'],
  ['a page', { sl: '' }, {}, 'ws'],
  ['a page', { sl: 'wss' }, { sl: 'ws' }, 'ws'],
  ['a mini-game', { sl: 'wss' }, { sl: 'ws' }, 'wss'],
])('%s with the launch values %j and the answer %j reaches the game server by "%s"', (host, vars, reply, sl) => {
  GameGlobal.onMiniGame = host === 'a mini-game';
  GameParams.initParams(vars);
  GameParams.initH5vars(reply);
  expect(GameParams.sl).toBe(sl);
});

test('an empty text is no number, but takes the place of another text', () => {
  GameParams.initParams({ discount: 0.1, pt_id: '5', noscale: 1, role: 1 });
  GameParams.initH5vars({ discount: '', pt_id: '', noscale: '', isCreate: '', role: 0 });
  expect(GameParams).toMatchObject({ discount: 0.1, pt_id: '', noscale: false, isCreate: 1 });
});

test('only plain values that exist can be written by name', () => {
  expect(
    ['fontSize', 'font', 'h5vars', 'reset', 'none', '__proto__'].map(name => GameParams.setPlain(name, '20')),
  ).toEqual([true, true, false, false, false, false]);
  expect(GameParams).toMatchObject({ fontSize: 20, font: '20' });
  GameParams.reset();
  expect(GameParams.fontSize).toBe(0);
});

test('makes names that are allowed, enough for many players, and refuses others', () => {
  const names = new CreateRoleBase();
  const { manXing, manName, womanXing, womanName } = names;
  for (const [surnames, given] of [
    [manXing, manName],
    [womanXing, womanName],
  ] as const) {
    const all = new Set(surnames.flatMap(surname => given.map(name => surname + name)));
    expect(all.size).toBeGreaterThan(150_000);
    expect([...all].filter(name => !/^[\u4e00-\u9fa5]{3,4}$/.test(name) || names.whetherIllegal(name))).toEqual([]);
  }
  expect(['官方客服', 'a b', '<b>', 'a_b', '清\u200b风'].filter(name => !names.whetherIllegal(name))).toEqual([]);
});

test.each(['', '601abc1709808412', '清风'.repeat(40), 'a'.repeat(55), 'a'.repeat(56), 'a'.repeat(64)])(
  'digests %j',
  text => {
    expect(md5(text)).toBe(createHash('md5').update(text).digest('hex'));
  },
);
