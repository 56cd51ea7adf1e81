/*
 * Plays in whole worlds through the client's own `Connection`, and checks what the server sends
 * and what the role holds afterwards. `play` starts a world with one more feature and takes a role
 * into the scene; its `ask` sends a request and waits for the replies, and `sent` looks up the
 * recorded messages by name. Time moves by `passTime` or by the clock's `advance`, so days and
 * hours need no waiting. Features, task lists and packs made up in the tests stand beside the real
 * content.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { startCore } from '#core/headless';
import { CommandMap } from '#core/net/CommandMap';
import { Connection } from '#core/net/Connection';
import { passTime, until } from '#engine/headless/headless';
import type { Messages, Part } from '#proto';
import { ClientConst } from '#tables/ClientConst';
import { Cmd } from '#tables/Cmd';
import { FunctionConst } from '#tables/FunctionConst';
import { bagOf } from './Bag';
import { Chance } from './Chance';
import { DAY, HOUR } from './Clock';
import type { Feature, RequestName } from './Feature';
import { monsterFighter, personFighter } from './fights/fighters';
import { EXP } from './goods';
import { joinWorld } from './headless';
import { PackList } from './PackList';
import type { CommandName } from './Player';
import { madeUpScore, people, personOf, ranking } from './people';
import { startWorld } from './server';
import { tellFunctions } from './standing';
import { TaskList } from './TaskList';

const { COIN, DIAMOND, DIAMOND_BIND, QI_BLOOD, QXH_FIGHT_PROPS, digProps } = ClientConst;
const { FUNCTION_EMAIL, FUNCTION_SHOP } = FunctionConst;

beforeEach(startCore);

/** A role in the scene of a world with one more feature, and all that is sent to it from its entrance on. */
async function play(trial: Feature = {}, situations: string[] = []) {
  const { world, player } = await joinWorld({ features: { trial }, situations });
  const faults: string[] = [];
  world.game.onFault = fault => faults.push(fault);
  // Set before the entrance is asked for, so `EnterScene_C` is recorded too. `calls` is the spy's
  // own array and grows with each message; clearing the mock would cut this reference off from
  // later ones.
  const { calls } = vi.spyOn(player, 'send').mock;
  const connection = Connection.getInstance();
  connection.protoRoot = world.game.protocol;
  CommandMap.init(connection.protoRoot);

  /** Gives the names of what was sent in reply. */
  async function ask<Name extends RequestName & CommandName>(name: Name, request: Part<Messages[Name]>) {
    const before = calls.length;
    connection.sendMessage(request as never, Cmd[name]);
    // An idle request marks the end. It is sent second, so once its reply is there, the answers to
    // the first request are in, even if there were none. This relies on requests being answered in
    // order.
    connection.sendMessage({}, Cmd.Idle_S);
    const names = () => calls.slice(before).map(([sentName]) => sentName);
    await until(() => names().includes('Idle_C'));
    return names().filter(sentName => sentName !== 'Idle_C');
  }
  const sent = <Name extends CommandName>(name: Name) =>
    calls.filter(call => call[0] === name).map(call => call[1] as Messages[Name]);

  // Until the entrance `role.told` is unset and `tellFunctions` stays silent, so tests about
  // changes need the role in the scene.
  await ask('EnterScene_S', { mapId: 1 });
  return { player, faults, ask, sent };
}

describe('the clock', () => {
  test('goes with the test, runs what is due in order, and ends its timers with the link', async () => {
    const { player } = await play();
    const { clock, server } = player;
    const ran: string[] = [];
    clock.after(HOUR, () => ran.push('hour'));
    clock.after(500, () => ran.push('soon'));
    // `after` returns the function that calls the timer off, and it is called at once.
    clock.after(600, () => ran.push('called off'))();
    clock.every(2000, () => ran.push('beat'));
    passTime(4100);
    // The first 4100 ms bring "soon" and the beats at 2000 and 4000. The leap of two hours then
    // runs the overdue beat once, not thousands of times, and before "hour", because it was due
    // earlier.
    clock.advance(2 * HOUR);
    expect(ran.splice(0)).toEqual(['soon', 'beat', 'beat', 'beat', 'hour']);
    player.cut();
    // The link's end is noticed later, not within `cut`. With the beat still running, the 5000 ms
    // below would add to the emptied list.
    await until(() => !server.players.size);
    passTime(5000);
    expect(ran).toEqual([]);
  });

  test('begins each new day once, empties today and tells the client', async () => {
    const days: number[] = [];
    const { player, sent } = await play({ newDay: ({ role }) => void days.push(role.day) });
    player.deeds.add('dug', 3);
    // The leap crosses two midnights, and `newDay` runs for 31 and for 32. The client is told the
    // time as it stands after the leap, which is why `openDay` is 32 twice below.
    player.clock.advance(2 * DAY);
    expect([player.deeds.today('dug'), player.deeds.total('dug'), player.deeds.total('playedDay')]).toEqual([0, 3, 2]);
    // Stops 100 ms before midnight and lets 200 ms pass, so that day 33 begins by the running
    // clock and not by a leap.
    player.clock.advance(player.clock.endOfDay() - player.clock.now - 100);
    passTime(200);
    expect(days).toEqual([31, 32, 33]);
    expect(sent('ServerTime_C').map(({ openDay }) => openDay)).toEqual([32, 32, 33]);
  });
});

describe('situations', () => {
  test('are arranged on the kind of role that was asked for, and push after the greetings', async () => {
    const trial: Feature = {
      situations: {
        heir: { about: '', arrange: player => void player.grant(`${COIN},7`), push: player => player.send('AD_END_C') },
      },
    };
    // `newRole` is named last but must take effect first: had the role been replaced after `heir`,
    // its 7 coins would be gone.
    const { player, sent } = await play(trial, ['heir', 'nextDay', 'newRole']);
    expect(sent('EnterScene_C')).toMatchObject([{ userVO: { level: 1 }, resources: { goldCoin: '7', diamond: 0 } }]);
    expect(sent('BackpackList_C')[0]!.list).toMatchObject([{ tempId: digProps, num: 30 }]);
    // A new role begins on day 1, and `nextDay` moves it to day 2.
    expect([player.clock.day, sent('AD_END_C').length]).toEqual([2, 1]);
    // Logging in has used up the choice, so it does not apply to a later login.
    expect(player.server.situations.take('tester')).toEqual([]);
  });

  test('bear that an earlier one has taken what they build on', async () => {
    const pairs = [
      ['petNone', 'petDrawPending'],
      ['talentPoor', 'stoneUndecided'],
      ['legionFirst', 'legionFightAttack'],
    ];
    const { player, faults } = await play();
    const { situations } = player.server;
    situations.choose('tester', pairs.flat());
    // Logs the same role in again, so that all six are arranged one after another on one role,
    // each upon what the earlier ones left.
    player.logIn(player.role, situations.take('tester'));
    expect(faults).toEqual([]);
  });

  test('of an unknown name are refused with the known ones', async () => {
    const world = await startWorld();
    const reply = await fetch(`${world.address}/situations?account=tester&choose=nextDay,nextYear`);
    expect([reply.status, await reply.text()]).toEqual([400, expect.stringMatching(/"nextYear".*newRole/)]);
    // One unknown name refuses the whole choice: `nextDay`, though known, is not kept either.
    expect(world.game.situations.take('tester')).toEqual([]);
    await world.close();
  });
});

describe('paying and granting', () => {
  const KINDS = [COIN, digProps, EXP, QI_BLOOD, QXH_FIGHT_PROPS];

  test('move items, currencies, experience and qi-blood alike, and count as deeds', async () => {
    const { player, sent } = await play({}, ['newRole']);
    // Coins are named twice and come back as one entry in the place of the first: (5 + 1) × 2 =
    // 12. The others are 5 × 2 = 10.
    const given = player.grant(`${KINDS.map(id => `${id},5`).join('|')}|${COIN},1`, 2);
    expect(given.map(({ count }) => count)).toEqual([12, 10, 10, 10, 10]);
    player.pay(KINDS.map(templateId => ({ templateId, count: 3 })));
    // Coins are 12 − 3 = 9. A new role already has 30 `digProps`, so 30 + 10 − 3 = 37. The rest
    // are 10 − 3 = 7.
    expect(KINDS.map(id => bagOf(player).balanceOf(id))).toEqual([9, 37, 7, 7, 7]);
    expect(sent('ExpRefresh_C').at(-1)).toEqual({ value: '7' });
    // Qi-blood travels as the attribute `qx`, and experience by a message of its own.
    expect(sent('AttributeRefresh_C').at(-1)!.attributeVOs).toEqual([{ key: 'qx', value: '7' }]);
    expect([player.deeds.today(`gained ${COIN}`), player.deeds.total(`spent ${digProps}`)]).toEqual([12, 3]);
  });

  // Each cost looks payable in part. The new role has 30 `digProps`, one fewer than asked; 6 + 6
  // coins exceed 10, though each 6 alone would not; and bound diamonds draw on the plain ones when
  // there are none, so 6 + 6 exceeds those 10 as well.
  test.each([
    ['one part is short', `${COIN},10|${digProps},31`, 1, '不足'],
    ['one item is named twice', `${COIN},6|${COIN},6`, 1, '铜钱不足'],
    ['both kinds of diamonds need the same purse', `${DIAMOND_BIND},6|${DIAMOND},6`, 1, '不足'],
    ['it is asked a negative number of times', `${COIN},1`, -1, '数量有误'],
    ['a count is negative', [{ templateId: COIN, count: -1 }], 1, '数量有误'],
  ])('nothing is taken when %s', async (_, cost, times, reason) => {
    const { player } = await play({}, ['newRole']);
    player.grant(`${COIN},10|${DIAMOND},10`);
    expect(() => player.pay(cost, times)).toThrow(reason);
    // The first case could have paid its coins. That they are untouched shows that the whole cost
    // is checked before anything is taken.
    expect([COIN, DIAMOND].map(id => bagOf(player).balanceOf(id))).toEqual([10, 10]);
  });
});

describe('lists', () => {
  test('a daily task counts the requests that were met, is claimed once, and comes again', async () => {
    const reward = `${COIN},5`;
    // `counts` names a request or a deed. `atFirst: 'done'` lets a row start out fulfilled, at 9
    // of 9, though nothing was dug.
    const rows = [
      { id: 1, counts: 'EmailRead_S', need: 2, reward },
      { id: 2, counts: 'dug', need: 9, reward, atFirst: 'done' },
    ] as const;
    const tasks = new TaskList('trial', rows, { daily: true });
    const { player, ask } = await play();
    const states = () => tasks.of(player).map(({ progress, state }) => `${progress} ${state}`);
    // The request with the unknown id is refused and does not count, so the progress is 1 and not
    // 2.
    for (const id of ['1', 'none']) await ask('EmailRead_S', { id: [id] });
    expect(states()).toEqual(['1 open', '9 done']);
    expect(() => tasks.claim(player, 1)).toThrow('尚未完成');
    await ask('EmailRead_S', { id: ['2'] });
    // Both rows are done now, and 2 × 5 coins make the 10 that are checked below.
    expect(tasks.claimAll(player)).toHaveLength(2);
    expect(() => tasks.claim(player, 1)).toThrow('已领取');
    expect(player.deeds.total(`gained ${COIN}`)).toBe(10);
    player.clock.advance(DAY);
    // The next day counts from zero, and `atFirst` does not hold a second time: the row that began
    // as done is open.
    expect(states()).toEqual(['0 open', '0 open']);
  });

  test('a pack is sold up to its quota, for good or for the day, and not counted when it cannot be paid', async () => {
    const pack = { goods: `${digProps},3`, price: `${COIN},10`, quota: 2 };
    const packs = new PackList('trial', [
      { id: 1, ...pack },
      { id: 2, ...pack, daily: true },
    ]);
    const { player } = await play({}, ['newRole']);
    player.grant(`${COIN},30`);
    // Two packs cost 20 of the 30 coins and give 2 × 3 = 6 items. The 10 coins left pay for one
    // more pack.
    expect(packs.buy(player, 1, 2)).toEqual({ given: [{ templateId: digProps, count: 6 }], bought: 2 });
    expect(() => packs.buy(player, 1)).toThrow('上限');
    // Two would cost 20 with 10 in the purse. Had the refused purchase been counted, the quota of
    // 2 would be used up and the next line would throw.
    expect(() => packs.buy(player, 2, 2)).toThrow('不足');
    packs.buy(player, 2);
    expect(packs.of(player).map(({ left }) => left)).toEqual([0, 1]);
    player.clock.advance(DAY);
    // The new day gives back the quota of the daily pack, while the other stays sold out.
    expect(packs.of(player).map(({ left }) => left)).toEqual([0, 2]);
  });
});

test('the role is ranked among the people, who are found by their ids', async () => {
  const { player } = await play();
  const { rows, own } = ranking(player, ({ power }) => power);
  // On equal power the people go first, hence `>=`: the role's rank is one more than the number
  // who are at least as strong.
  expect(own.rank).toBe(people.filter(({ power }) => power >= player.role.power).length + 1);
  for (const { person } of rows) expect(personOf(player, person.userId)).toBe(person);
  // A score of 0 puts the role behind all five, at rank 6.
  const unplayed = ranking(player, person => madeUpScore(person, 'trial', 1000), { own: 0, among: people.slice(0, 5) });
  expect(unplayed.own).toMatchObject({ rank: 6, score: 0 });
});

test('chance repeats with its seed and follows the weights', () => {
  // Each value is its own weight: 0 must never be drawn, and 3 should make up 3 / (0 + 1 + 3) =
  // 0.75 of the draws.
  const draw = (chance: Chance) => Array.from({ length: 2000 }, () => chance.pick([0, 1, 3], weight => weight));
  const draws = draw(new Chance(1));
  expect(draws).toEqual(draw(new Chance(1)));
  expect(draws).not.toEqual(draw(new Chance(2)));
  expect(draws).not.toContain(0);
  // One digit means a difference below 0.05, wide enough for 2000 draws. With a fixed seed the
  // outcome is the same on each run.
  expect(draws.filter(one => one === 3).length / draws.length).toBeCloseTo(0.75, 1);
});

describe('requests', () => {
  // Mission type 90 grants an item, and 91 fails with an error that is no refusal. Each hub has
  // one counter, so a reply that mixed them up would show.
  const trial: Feature = {
    missionTypes: { 90: player => player.grant(`${digProps},1`), 91: () => JSON.parse('') },
    hubCounters: { 1: { hub: 90, data: () => [3, 5] }, 2: { hub: 91, data: () => [] } },
  };

  test('that are shared go to the feature of their kind; the bag is told before the reply', async () => {
    const { ask, sent, faults } = await play(trial);
    const names = await ask('MissionTypeDelivery_S', { missionType: 90 });
    // The client must have the new item before it reads the reply. Just the first two names are
    // compared, since other changes may be told after them.
    expect(names.slice(0, 2)).toEqual(['BackpackUpdate_C', 'MissionTypeDelivery_C']);
    await ask('FunctionData_S', { type: 90 });
    // The numbers 3 and 5 travel as text, and the counter of hub 91 is left out.
    expect(sent('FunctionData_C')).toEqual([{ type: 90, vo: [{ functionId: 1, data: ['3', '5'] }] }]);
    await ask('MissionTypeDelivery_S', { missionType: 91 });
    // An error of this kind is reported as a fault with the name of the request; the refusals in
    // the next test are not.
    expect(faults).toEqual([expect.stringContaining('MissionTypeDelivery_S throws')]);
  });

  test('with an unknown id or a bad count get a refusal and nothing else', async () => {
    const { ask, faults } = await play();
    // The requests go one at a time, so each entry holds the replies to its own request. "1"
    // beside "none" shows that one unknown id refuses the whole request.
    const replies = [
      await ask('MissionTypeDelivery_S', { missionType: 99 }),
      await ask('MissionDelivery_S', { missionId: -1 }),
      await ask('EmailGet_S', { ids: ['1', 'none'] }),
      await ask('EmailDelete_S', { id: ['none'] }),
      await ask('MallBuy_S', { id: 1001, num: -1 }),
      await ask('MallBuy_S', { id: 1, num: 1 }),
      await ask('UseProps_S', { id: 1001, num: -1 }),
      await ask('ClothSoulGet_S', { type: 99 }),
    ];
    // A single `Exception_C` and no other message means that nothing about the role changed along
    // the way.
    expect(replies).toEqual(replies.map(() => ['Exception_C']));
    expect(faults).toEqual([]);
  });
});

test('every window tells the same of a person', async () => {
  const { player, ask, sent } = await play();
  for (const name of ['LegionFightPanel_S', 'HuntingPVPMain_S', 'DoufaChallengeList_S'] as const) await ask(name, {});
  const rivals = [sent('LegionFightPanel_C'), sent('HuntingPVPMain_C'), sent('DoufaChallengeList_C')].flatMap(
    ([reply]): readonly { userId: string; power: string }[] => reply!.list,
  );
  // Without this count, empty lists would pass the comparison below.
  expect(rivals.length).toBe(12);
  expect(rivals.map(({ power }) => power)).toEqual(rivals.map(({ userId }) => `${personOf(player, userId).power}`));

  await ask('GuildTrialRewardList_S', {});
  await ask('GuildTrialRanking_S', {});
  const linesOf = (rows: readonly { name: string; dmg: string }[]) => rows.map(({ name, dmg }) => `${name} ${dmg}`);
  const [ranking, reports] = [sent('GuildTrialRanking_C')[0]!.rankList, sent('GuildTrialRewardList_C')[0]!.logs];
  // The ranking includes the role itself and the reports do not. Their order may differ too, so
  // both are sorted before they are compared.
  const others = ranking.filter(({ userId }) => userId !== player.role.userId);
  expect(linesOf(others).sort()).toEqual(linesOf(reports).sort());
});

test("the page of each body shows what the features' own windows have for it", async () => {
  const { ask, sent } = await play({}, ['zdfsChosen']);
  const latest = <Name extends CommandName>(name: Name) => sent(name).at(-1)!;
  const windows = [];
  // Puts on each body in turn and notes what three windows show for it. These windows follow the
  // active body, so they must be asked for after `ZdfsPut_S`.
  for (const type of [1, 2, 0]) {
    await ask('ZdfsPut_S', { type });
    for (const name of ['HorseMain_S', 'FabaoMain_S', 'ArcaneMain_S'] as const) await ask(name, {});
    // Zeros among the ids of the chosen `zuhe` are empty places and are dropped; the pages list no
    // such places.
    windows.push({
      type,
      horse: latest('HorseMain_C').itemVO,
      fabao: latest('FabaoMain_C')
        .zuhe.find(({ status }) => status)!
        .ids.filter(Boolean),
      arcanes: latest('ArcaneMain_C')
        .arcanes.filter(({ wear }) => wear)
        .map(({ id }) => id),
    });
  }
  await ask('ZdfsMain_S', {});
  const pages = latest('ZdfsMain_C').roleList.map(({ type, horse, fabao, arcanes }) => {
    return { type, horse, fabao: fabao.map(({ id }) => id), arcanes: arcanes.map(({ id }) => id) };
  });
  // `roleList` is in the order of the types, while the windows were noted as 1, 2, 0, so the pages
  // are picked in that order.
  expect([pages[1], pages[2], pages[0]]).toEqual(windows);
  // The bodies differ in how many they carry, so a page that showed another body's would not pass.
  expect(windows.map(({ fabao }) => fabao.length)).toEqual([0, 3, 2]);
});

test('what a feature adds to the role comes with the entrance, and afterwards only what has changed', async () => {
  // The feature's functions read this object on each call, so changing it later changes what they
  // say. `until: 0` is already past, which `openings` treats as closed.
  const state = { isRed: true, luck: 5, until: 0 };
  const { player, ask, sent } = await play({
    entrance: () => ({ userVO: { layer: 4 }, fabao: [7] }),
    attributes: () => ({ trialLuck: state.luck }),
    functions: () => ({ [FUNCTION_EMAIL]: { until: state.until } }),
    redPoints: { nodes: [{ id: 'trial', parent: 9 }], lit: () => [state.isRed && 'trial'] },
  });
  const [{ userVO, attrs, openIds }] = sent('EnterScene_C') as [Messages['EnterScene_C']];
  // The feature's `layer` is merged into the role's own `userVO` and does not replace it: the
  // nickname is still there.
  expect(userVO).toMatchObject({ layer: 4, nickName: player.role.nickName });
  expect(attrs!.volist).toContainEqual({ key: 'trialLuck', value: '5' });
  expect([FUNCTION_EMAIL, FUNCTION_SHOP].map(id => openIds.some(open => open.id === id))).toEqual([false, true]);
  // Nothing has changed since the entrance, so nothing comes but the reply.
  expect(await ask('EmailButton_S', {})).toEqual(['EmailButton_C']);

  Object.assign(state, { isRed: false, luck: 6, until: player.clock.now + HOUR });
  // The request itself does not matter; handling it makes the server compare and tell what has
  // changed.
  await ask('EmailButton_S', {});
  player.clock.advance(HOUR);
  // `newsOf` leaves out what is as it was last told, so the list holds nothing but the luck.
  expect(sent('AttributeRefresh_C').at(-1)!.attributeVOs).toEqual([{ key: 'trialLuck', value: '6' }]);
  const openings = sent('FunctionOpen_C').flatMap(({ list }) => list.filter(({ id }) => id === FUNCTION_EMAIL));
  // One hour is told as 3600 seconds. When it is over, `until <= now` holds and the function is
  // removed again.
  expect(openings).toEqual([{ id: FUNCTION_EMAIL, iconTime: 3600 }]);
  expect(sent('FunctionRemove_C')).toEqual([{ id: FUNCTION_EMAIL }]);
  const reds = sent('SmallRedIconAdd_C').flatMap(({ list }) => list.filter(({ idTwo }) => idTwo === 'trial'));
  // A key that is not all digits goes out as `idTwo`. The point is lit once, and when it is no
  // longer among the lit ones, `newsOf` reports it with 0.
  expect(reds.map(({ status }) => status)).toEqual([1, 0]);
});

test('a role that has yet to enter the scene is not told what opens', async () => {
  // `joinWorld` alone does not ask for the entrance, so `role.told` is unset and `tellFunctions`
  // returns at once. `EnterScene_C` will bring the open functions.
  const { player } = await joinWorld();
  const send = vi.spyOn(player, 'send');
  tellFunctions(player);
  expect(send).not.toHaveBeenCalled();
});

test('strength follows what is worn and what features add, and experience raises the level', async () => {
  const bonus = { gongJiPer: 0 };
  const { player, sent } = await play({ attributes: () => bonus }, ['newRole']);
  // Joins all refreshes so far, the later over the earlier, because each one carries just what
  // changed. The result is what a client would now believe.
  const told = () => {
    player.refresh();
    const list = sent('AttributeRefresh_C').flatMap(({ attributeVOs }) => attributeVOs);
    return Object.fromEntries(list.map(({ key, value }) => [key, Number(value)]));
  };
  const { power } = player.role;
  player.grant('10301,1');
  const piece = sent('BackpackUpdate_C').at(-1)!.gridVO[0]!;
  bagOf(player).wear(piece);
  const worn = told();
  // The piece adds its own power to that of the level, and `measure` sets `hp` to `hpMax`, so the
  // two agree.
  expect(worn).toMatchObject({ power: power + Number(piece.eq!.power), hpMax: player.role.hp });
  // `attributeTotals` multiplies a value by 1 + its `Per` value / `WHOLE`. Here that makes 2, so
  // `gongJi` doubles, while `fangYu`, without a bonus, stays.
  bonus.gongJiPer = 10_000;
  expect(told()).toMatchObject({ gongJi: 2 * worn.gongJi!, fangYu: worn.fangYu });

  const [first, second, third] = player.server.rows<{ exp: number }>('roleLevUp').map(({ exp }) => exp);
  // Enough for two levels at once, with 7 left over. The level-ups use up the rest, so the client
  // is told 7 in a single message.
  player.grant({ templateId: EXP, count: first! + second! + 7 });
  expect(sent('ExpRefresh_C')).toEqual([{ value: '7' }]);
  expect(told()).toMatchObject({ level: 3, expLimit: third });
  // The worth of the level itself rises from 480 + 48 × 1 = 528 at level 1 to 480 + 48 × 9 = 912
  // at level 3.
  expect(told().fangYu).toBeGreaterThan(worn.fangYu!);
});

test.each([
  ['fightsWon', 1],
  ['fightsLost', 0],
])('a mode refuses a fight, or names its battles and settles it: %s', async (situation, isWin) => {
  const trial: Feature = {
    // Asked for with the level of whoever fights. Finding the rival's level in `jxScore` below
    // shows that opponents get gear as well as the role.
    fightGear: (_, { level }) => ({ user: { jxScore: level }, anqi: [1101] }),
    fights: {
      90: (player, { uid }) => ({
        battles: [
          { opponents: personFighter(player, personOf(player, uid)) },
          { opponents: monsterFighter(player, 2001) },
        ],
        // `attacker` names a message type and its content; it reaches the client encoded, as
        // `attackerResData`.
        settle: outcome => ({ rewards: outcome.isWin ? `${COIN},5` : [], attacker: ['QxhResultVO', { ranking: 3 }] }),
      }),
    },
  };
  const { player, ask, sent } = await play(trial, [situation]);
  // `personOf` finds nobody by this id, so the fight is refused before it begins and is not
  // counted in the deeds.
  expect(await ask('TurnbaseFight_S', { functionId: 90, uid: 'nobody' })).toEqual(['Exception_C']);
  await ask('TurnbaseMultiFight_S', { functionId: 90, uid: people[0]!.userId });
  // No feature has a mode 91, yet the fight is held and answered, just without a settlement from
  // the trial feature.
  await ask('TurnbaseFight_S', { functionId: 91 });
  const [{ voList, rewards }, unknown] = sent('TurnbaseMultiFight_C') as [Messages['TurnbaseMultiFight_C'], object];
  const { protocol } = player.server;
  expect(voList.map(battle => battle.isWin)).toEqual([isWin, isWin]);
  expect(protocol.message('UserVO').decode(voList[0]!.targets[0]!.data)).toMatchObject({ jxScore: people[0]!.level });
  expect(protocol.message('QxhResultVO').decode(rewards!.attackerResData).ranking).toBe(3);
  // `isWin` serves as the expected number of rewards: one entry when won, none when lost.
  expect(rewards!.rewards).toHaveLength(isWin);
  expect(unknown).toMatchObject({ isWin, rewards: { functionId: 91 } });
  // The fights of 90 and 91 make 2. The two battles under 90 are one fight, so a victory counts
  // once.
  expect([player.deeds.total('fought'), player.deeds.total('won.90')]).toEqual([2, isWin]);
});
