import { beforeEach, expect, test, vi } from 'vitest';
import { SoundPlayer } from '#core/resources/SoundPlayer';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { SettingManager } from '#data/SettingManager';
import { BuffConfig } from '#data/skills/BuffConfig';
import { BuffInstance } from '#data/skills/BuffInstance';
import { BuffStateHolder } from '#data/skills/BuffStateHolder';
import { passTime } from '#engine/headless/headless';
import { settle } from '#modules/base/headless';
import { stageScene } from '#modules/scene/headless';
import { ModuleCommand } from '#tables/ModuleCommand';
import type { StagedScene } from '#tools/StagedScene';
import { FilterUtil } from '#ui/animation/FilterUtil';
import type { AnimEffect } from '#ui/effects/AnimEffect';
import { UIEffectManager } from '#ui/effects/UIEffectManager';
import { EndAct } from '#world/actors/Figure';
import type { Monster } from '#world/actors/Monster';
import type { Role } from '#world/actors/Role';
import { cast, define, unitsIn } from './headless';
import { MagicManager } from './MagicManager';

const SKILL = 880_001;
const EFFECT = 880_002;
const LASTING = `<buff skillId="${EFFECT}" runId="1"><effect effectID="1" speed="40" layerType="1" timeOut="1"/></buff>`;
/** The heal and the vanishing of a monster. */
const ASKED_FOR = '<magic skillId="1000" runId="1"/><magic skillId="10001" runId="1"/>';

let staged: StagedScene;
let caster: Role;
let target: Monster;

const skill = (attributes: string, inside = '') =>
  define(`<magic skillId="${SKILL}" runId="1" ${attributes}>${inside}</magic>${ASKED_FOR}`);
const hits = (count: number) =>
  `<demages>${Array.from({ length: count }, (_, i) => `<demage delay="${100 * i}"/>`).join('')}</demages>`;

beforeEach(async () => {
  staged = await stageScene();
  staged.main.sceneVo.beiSpeed = 1;
  caster = staged.addPlayer(staged.beside(-3, 0));
  target = staged.addMonster(1001, staged.beside(-1, 0));
  await settle(100);
});

async function enterFight(): Promise<void> {
  await Promise.all([staged.openFight(), settle()]);
  staged.fight.sceneVo.beiSpeed = 2;
  caster = staged.addPlayer({ x: -200, y: 600 });
  target = staged.addMonster(1001, { x: 200, y: 600 });
  await settle(100);
}

test.each([
  [-100, 1, [-100], [900]],
  [-100, 2, [-34, -66], [966, 900]],
  [-100, 3, [-25, -25, -50], [975, 950, 900]],
  [0, 2, [0, 0], [1000, 1000]],
])('a change of %i in %i hits', async (change, count, numbers, lives) => {
  await enterFight();
  const shown: number[][] = [];
  vi.spyOn(staged.fight.sceneBG.topLayer, 'hurtTextTip').mockImplementation((_, actor, value) => {
    shown.push([value, actor.liveVO!.hp]);
  });
  skill('damageDelay="300"', hits(count));
  const seen = cast(SKILL, caster, [target], change);
  passTime(130);
  expect([shown, seen.callbacks]).toEqual([[], 0]);
  passTime(350);
  expect(shown).toEqual(numbers.map((value, index) => [value, lives[index]]));
  expect(seen.callbacks).toBe(1);
});

test('on the main scene the number is made from the attack, and a monster shows none', () => {
  const tip = vi.spyOn(staged.main.sceneBG.topLayer, 'hurtTextTip');
  caster.liveVO!.setAttribute('gongJi', '5000');
  skill('');
  cast(SKILL, caster, [target], -1);
  cast(SKILL, target, [caster], -1);
  passTime(100);
  expect(tip).toHaveBeenCalledOnce();
  expect(Math.abs(tip.mock.calls[0]![2] + 5000)).toBeLessThanOrEqual(100);
});

test.each([
  ['in place', 'targetDeathType="0"', '', 0],
  ['knocked back', 'targetDeathType="1"', '', 5],
  [
    'knocked flying',
    'targetDeathType="2"',
    '<deathFly distTile="3" duration="300" upTime="100" downTime="100" upHeight="80"/>',
    3,
  ],
  ['in place without a flight', 'targetDeathType="2"', '', 0],
  ['although the play ends first', 'targetDeathDelay="5000" duration="200"', '', 0],
])('a monster dies %s, and leaves no body', (_, attributes, inside, cells) => {
  const { x } = target;
  target.liveVO!.remainBlood = 0;
  skill(attributes, inside);
  cast(SKILL, caster, [target], -1000);
  passTime(600);
  expect([target.isPlayDie, target.x - x, target.bodyLayer.visible]).toEqual([true, 64 * cells, false]);
});

test.each([
  ['hasDir="3" addToType="3"', { rotation: 180, scaleY: 1 }],
  ['hasDir="3" addToType="3" needTurn="1"', { rotation: 180, scaleY: -1 }],
  ['hasDir="3" addToType="3" angle="45"', { rotation: 45 }],
  ['hasDir="10" addToType="3"', { rotation: 0 }],
  ['hasDir="2" addToType="1"', { dir: 6, resDir: 2 }],
  ['addToType="0" posType="2" offsetX="7" radius="20"', { x: expect.closeTo(-13), y: expect.closeTo(-100) }],
])('an effect with %s that is cast to the left', (attributes, expected) => {
  target.bodyHeight = 100;
  skill('', `<effect effectID="1" speed="40" ${attributes}/>`);
  cast(SKILL, target, [caster]);
  const [unit] = unitsIn(staged.main) as AnimEffect[];
  expect(Object.fromEntries(Object.keys(expected).map(name => [name, Reflect.get(unit!, name)]))).toEqual(expected);
});

test("quake, darkness and a shaken target come with the player's own skills only", () => {
  const map = staged.main.sceneBG;
  const calls = [vi.spyOn(map, 'shake'), vi.spyOn(map, 'showMapMask')];
  const shaken = vi.spyOn(UIEffectManager.getInstance(), 'startShake');
  skill(
    '',
    `<effect effectID="-1" delay="50" offsetX="6" timeOut="250" speed="40"/>
    <effect effectID="-2" timeOut="300"/><effect effectID="-3" addToType="1"/>`,
  );
  for (const one of [caster, staged.role]) {
    cast(SKILL, one, [target]);
    passTime(100);
  }
  expect(calls.map(({ mock }) => mock.calls)).toEqual([[[6, 250, 40, 0]], [[true, 300]]]);
  expect(shaken.mock.calls.map(([actor]) => actor === target.bodyLayer)).toEqual([true]);
});

test('sounds play at their time, of the delayed ones only the newest, and none when they are turned off', () => {
  const sounds = vi.spyOn(SoundPlayer, 'playSound').mockReturnValue(undefined);
  const heard = () => sounds.mock.calls.map(([id]) => id);
  skill('', '<sound id="draw"/><sound id="swing" delay="100"/><sound id="hit" delay="200"/>');
  cast(SKILL, caster, [target]);
  passTime(150);
  expect(heard()).toEqual(['draw']);
  SettingManager.openSound = 0;
  cast(SKILL, caster, [target]);
  passTime(500);
  SettingManager.openSound = 1;
  expect(heard()).toEqual(['draw', 'hit']);
});

test('on a rider an effect rises with the mount, or by its own pixels', () => {
  Object.assign(caster, { bodyHeight: 100, rideChangeH: -40 });
  const effects = ['posType="1" rideUp="1"', 'posType="2" rideUp="1"', 'posType="0" rideUp="15"'];
  skill('', effects.map(place => `<effect effectID="1" speed="40" layerType="1" ${place}/>`).join(''));
  cast(SKILL, caster, [target]);
  expect(unitsIn(caster).map(({ y }) => y)).toEqual([-65, -140, -15]);
});

test('each state of a list shows its effect once, until it is taken away', async () => {
  await enterFight();
  const manager = MagicManager.getInstance();
  const rows = [...BuffConfig.getInstance()._statusData.values()].filter(({ eff }) => eff);
  const [first, second] = [rows[0]!, rows.find(({ eff }) => eff !== rows[0]!.eff)!];
  const effects = () => target.getAllMagic().map(magic => magic.args?.skillId);
  const list = (...stateType: number[]) => ({ targetId: target.mParam, stateType, iconId: [], addStateList: [] });
  manager.onPlayStateEffect(target, list(first.stateType));
  manager.onPlayStateEffect(target, list(first.stateType, second.stateType));
  await settle(5000);
  expect(effects()).toEqual([first.eff, second.eff]);
  manager.onRemoveStateEffect(target, [first.stateType, second.stateType]);
  expect([effects(), unitsIn(target)]).toEqual([[], []]);
});

test('an action takes its ids in turn, and a joined one pose after pose', async () => {
  await enterFight();
  const poses = vi.spyOn(caster, 'playAction');
  skill('', '<action actionType="3" actionIds="1,2,3" speed="1"/>');
  for (let uses = 0; uses < 4; uses++) cast(SKILL, caster, [target]);
  define(`<magic skillId="${EFFECT}" runId="1" magicType="24" duration="20000">
    <action actionType="3" actionIds="-1,0,0" exeType="2" speed="1"/></magic>`);
  const seen = cast(EFFECT, caster, [target]);
  await settle(3000);
  expect(poses.mock.calls.map(([, id]) => id)).toEqual([1, 2, 3, 1, 0, 0]);
  expect(seen.turns).toBe(1);
});

test('a buff shows once, tints its bearer, and takes both along when it goes', () => {
  define(LASTING);
  const row = { ...BuffConfig.getInstance().getBuffById(111)!, effect: EFFECT, status: [{ stateType: 30 }] };
  const buff = new BuffInstance(row, { id: row.id, expireTime: '-1', num: 1, exts: [] });
  const { role } = staged;
  for (let times = 0; times < 2; times++)
    DispatchManager.dispatchEventN(ModuleCommand.AVATAR_BUFF_ADD, role.mParam, buff);
  passTime(10_000);
  expect([unitsIn(role).length, role.filterArr]).toEqual([1, [FilterUtil.redColorFilter]]);
  MagicManager.getInstance().onRemoveBuffEffect(role, row);
  expect([unitsIn(role).length, role.filterArr, role.getAllMagic().length]).toEqual([0, [], 0]);
});

test('of two buffs with one look, the last to end takes it along', () => {
  define(LASTING);
  const config = BuffConfig.getInstance();
  const rows = [111, 112].map((id, index) => {
    const status = [4, 30 + index].map(stateType => ({ stateType }));
    return { ...config.getBuffById(id)!, effect: EFFECT, status };
  });
  vi.spyOn(config, 'getBuffById').mockImplementation(id => rows.find(row => row.id === id));
  const { role } = staged;
  const holder = new BuffStateHolder(role.mParam);
  BuffConfig.allBuffedLiveDict.set(role.mParam, holder);
  for (const { id } of rows) holder.addBattleBuff({ id, expireTime: '-1', num: 1, exts: [] });
  const look = () => [unitsIn(role).length, role.filterArr, role.endAct];
  const shown = look();
  holder.removeBuffs([111]);
  expect(look()).toEqual(shown);
  holder.removeBuffs([112]);
  expect(look()).toEqual([0, [], EndAct.loop]);
});

test('a buff that is renewed keeps its effect, until its new end', () => {
  define(LASTING);
  const row = { ...BuffConfig.getInstance().getBuffById(111)!, effect: EFFECT, status: [] };
  const { role } = staged;
  const give = () =>
    MagicManager.getInstance().onPlayBuffEffect(
      role,
      new BuffInstance(row, { id: row.id, expireTime: '3000', num: 1, exts: [] }),
    );
  give();
  passTime(2000);
  const lives = () => (unitsIn(role) as AnimEffect[]).map(unit => [unit.onlyKey, unit.life]);
  const first = lives();
  give();
  passTime(2500);
  expect([first.length, lives()]).toEqual([1, first]);
  passTime(1000);
  expect(lives()).toEqual([]);
});

test('a repeating effect waits while its actor is hidden, and stays away once it is stopped', () => {
  define(LASTING);
  const units = () => unitsIn(caster).length;
  caster.setVisible(false);
  for (let times = 0; times < 2; times++)
    DispatchManager.dispatchEventN(ModuleCommand.PLAY_MAGIC_EFFECT, caster, EFFECT, undefined, true);
  expect(units()).toBe(0);
  caster.setVisible(true);
  expect(units()).toBe(1);
  DispatchManager.dispatchEventN(ModuleCommand.STOP_MAGIC_EFFECT, caster, EFFECT);
  caster.setVisible(false);
  caster.setVisible(true);
  expect(units()).toBe(0);
});

test('the end of a fight takes its effects along, and leaves those of the main scene', async () => {
  define(LASTING);
  const show = () => MagicManager.getInstance().onPlayMagicEffect({ player: caster, effId: EFFECT, repeat: true });
  show();
  await enterFight();
  show();
  staged.closeFight();
  passTime();
  expect([unitsIn(staged.main).length, unitsIn(staged.fight).length]).toEqual([1, 0]);
});
