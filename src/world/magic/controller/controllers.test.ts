import { beforeEach, expect, test, vi } from 'vitest';
import { hear } from '#core/headless';
import { ObjectPool } from '#core/objects/ObjectPool';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { GameData } from '#data/GameData';
import { LiveThingType } from '#data/roles/LiveThingType';
import { LiveThingVO } from '#data/roles/LiveThingVO';
import { SkillConfig } from '#data/skills/SkillConfig';
import { passTime } from '#engine/headless/headless';
import { settle } from '#modules/base/headless';
import { BuffModule } from '#modules/buff/BuffModule';
import { stageScene } from '#modules/scene/headless';
import { ModuleCommand } from '#tables/ModuleCommand';
import { SceneEvent } from '#tables/SceneEvent';
import type { StagedScene } from '#tools/StagedScene';
import { FaBao } from '#world/actors/FaBao';
import type { Monster } from '#world/actors/Monster';
import type { Role } from '#world/actors/Role';
import type { BitmapSceneMap } from '#world/map/BitmapSceneMap';
import { cast, define, hurtOf, unitsIn } from '../headless';
import { MagicConfig } from '../MagicConfig';
import { MagicManager } from '../MagicManager';
import { MagicUtil } from '../MagicUtil';
import { spotOf } from '../places';
import { SkillActionVO } from '../SkillActionVO';
import { sectorScope } from '../targetScopes';
import { MagicSword } from './MagicSword';

/** A skill that the tables know, so that it has a level. */
const SKILL = 1013;
const LOOK = 'bulletID="1" playSpeed="40" isAnimation="1" moveSpeed="1000"';

let staged: StagedScene;
let caster: Role;
let targets: Monster[];

const units = () => unitsIn(staged.main);
const lives = () => targets.map(target => target.liveVO!.hp);

function skill(type: number, special: string, attributes = 'demageStartType="1"', inside = ''): void {
  define(`<magic skillId="${SKILL}" runId="1" magicType="${type}" ${attributes}><special ${LOOK} ${special}/>${inside}</magic>`);
}

/** Answers each request for a hit as a server would. Gives the numbers of the hits that were asked for. */
function serveHits(): number[] {
  const asked: number[] = [];
  const answer = (_: unknown, __: unknown, ___: unknown, targetId: string, id: number, hit: number) => {
    asked.push(hit);
    const target = targets.find(one => one.mParam === targetId)!;
    queueMicrotask(() => cast(SKILL, caster, [target], -100, { id, combo: hit, attackNum: hit }));
  };
  DispatchManager.addEventListener(ModuleCommand.Avatar_UseSkill, answer, asked);
  return asked;
}

beforeEach(async () => {
  staged = await stageScene();
  staged.main.sceneVo.beiSpeed = 1;
  caster = staged.addPlayer(staged.beside(-3, 0));
  targets = [1, 2, 3].map(column => staged.addMonster(1001, staged.beside(column, 0)));
  await settle(100);
});

test.each([
  ['stops at its target', '', 300],
  ['pierces it, and hits as it passes', 'through="1" attackRadius="600"', 650],
])('a projectile %s', (_, special, goneAfter) => {
  skill(1, special);
  cast(SKILL, caster, targets.slice(0, 1));
  passTime(220);
  expect([lives()[0], units().length]).toEqual([1000, 1]);
  passTime(80);
  expect(lives()[0]).toBe(900);
  passTime(goneAfter - 300);
  expect(units()).toEqual([]);
});

test.each([
  [3, 15, [-15, 0, 15]],
  [4, 90, [90, 180, -90, 0]],
])('a fan of %i, %i degrees apart', (count, gap, angles) => {
  skill(3, `attackCount="${count}" singleAngle="${gap}" needRotation="1"`);
  cast(SKILL, caster, targets);
  expect(units().map(unit => Math.round(unit.rotation) + 0)).toEqual(angles);
});

test.each(['demageStartType="1"', 'damageDelay="400"'])(
  'volleys (%s) ask for their further hits, and each is shown and called back',
  async damage => {
    skill(2, 'count="9" timeGap="400" demageGap="100" demageCount="4"', `isMutiAttack="1" ${damage}`);
    const [asked, shown] = [serveHits(), hear(ModuleCommand.OTHER_BLOOD_CHANGE)];
    const seen = cast(SKILL, caster, targets.slice(0, 1));
    await settle(1000);
    expect([asked, seen.callbacks]).toEqual([[2, 3, 4], 1]);
    expect(shown.length).toBeGreaterThanOrEqual(4);
  },
);

test.each([
  [6, 'timeOut="2000"', 3],
  [30, 'continuousType="1"', 0],
  [31, 'continuousType="2" timeOut="2000"', 3],
])('a chain of type %i hurts one target after the other', (type, special, beams) => {
  skill(type, `demageGap="300" lineWidth="64" ${special}`);
  const seen = cast(SKILL, caster, targets);
  const steps = new Set<string>();
  for (let frames = 0; frames < 90; frames++) {
    steps.add(`${lives()} ${seen.callbacks}`);
    passTime();
  }
  expect([...steps]).toEqual(['1000,1000,1000 0', '900,1000,1000 0', '900,900,1000 0', '900,900,900 1']);
  expect(targets.flatMap(unitsIn).map(beam => [beam.scaleX, Math.round(Math.abs(beam.rotation) / 90)])).toEqual(
    [4, 1, 1].slice(0, beams).map(length => [expect.closeTo(length, 0), 2]),
  );
});

test('the cast of a chain is for all its targets', () => {
  skill(6, 'delay="500"', '', '<effect effectID="1" speed="40" addToType="1"/>');
  cast(SKILL, caster, targets);
  expect(targets.map(target => unitsIn(target).length)).toEqual([1, 1, 1]);
});

test.each([
  [1, 0],
  [1, 1],
  [19, 0],
  [19, 1],
  [22, 0],
])('a skill of type %i without a projectile plays all the rest (damage %i)', (type, start) => {
  define(`<magic skillId="${SKILL}" runId="1" magicType="${type}" demageStartType="${start}">
    <effect effectID="1" speed="40" timeOut="500"/></magic>`);
  const seen = cast(SKILL, caster, targets.slice(0, 1));
  passTime(50);
  expect([unitsIn(caster).length, lives()[0], seen.callbacks]).toEqual([1, 900, 1]);
});

test.each([
  ['a skill that may begin before its use', 0, 'reqType="1"', false],
  ['balls', 28, 'demageStartType="1"', false],
  ['balls that have circled until now', 28, 'demageStartType="1" reqType="1"', true],
])(
  'in a fight %s are played with their use, and the turn passes once they have hit',
  async (_, type, attributes, wait) => {
    await Promise.all([staged.openFight(), settle()]);
    skill(type, '', attributes);
    const fighter = staged.addPlayer({ x: -200, y: 600 });
    const target = staged.addMonster(1001, { x: 200, y: 600 });
    if (wait) MagicManager.getInstance().onPlayMagicEffect({ player: fighter, effId: SKILL, repeat: true });
    for (const life of [900, 800]) {
      const seen = cast(SKILL, fighter, [target]);
      await settle(1000);
      expect([target.liveVO!.hp, seen]).toEqual([life, { callbacks: 1, turns: 1 }]);
    }
  },
);

test('a chain that this client drives finds its targets itself, each once', async () => {
  skill(6, 'demageGap="100" demageCount="9" timeOut="100"', 'reqType="1" demageStartType="1"');
  Object.assign(SkillConfig.getInstance().getSkillMode(SKILL)!.levels[0]!, { releaseType: 1, distance: 1 });
  const asked = serveHits();
  const args = MagicConfig.getInstance().getMagicArgs(SKILL)!.copy();
  const magic = MagicManager.getInstance().playMagic(
    Object.assign(args, { scene: staged.main, caster, target: targets[0] }),
  )!;
  cast(SKILL, caster, targets.slice(0, 1), -100, { id: magic.id });
  await settle(1000);
  expect([asked, lives()]).toEqual([
    [2, 3],
    [900, 900, 900],
  ]);
});

test('a channel asks for a hit at each pulse but the last, and covers only cells of the map', async () => {
  skill(9, 'addToType="2" points="0,0,1,0,-900,0" count="3" demageGap="200"', 'isMutiAttack="1"');
  const asked = serveHits();
  cast(SKILL, caster, targets.slice(0, 1));
  await settle(100);
  expect(units().map(unit => unit.x - caster.x)).toEqual([0, 64]);
  await settle(700);
  expect([asked, lives()[0], units()]).toEqual([[1, 2], 700, []]);
});

test.each([
  ['a rush', 12, 'count="9" timeGap="100" rangY="200" demageCount="3" demageGap="200"', 1],
  ['a stream', 15, 'count="3" attackCount="1" demageGap="200"', 1],
  ['a stream that is no multiple attack', 15, 'count="3" attackCount="1" demageGap="200"', 0],
])('%s asks for its hits up to the last, and is cast once', async (_, type, special, isMultiple) => {
  skill(type, special, `isMutiAttack="${isMultiple}"`);
  const plays = vi.spyOn(MagicManager.getInstance(), 'playMagic');
  const mode = SkillConfig.getInstance().getSkillMode(SKILL)!;
  vi.spyOn(mode, 'isMutiAtk', 'get').mockReturnValue(true);
  Object.assign(mode.levels[0]!, { parameter2: 200, parameter3: 3 });
  const asked = serveHits();
  const seen = cast(SKILL, caster, targets.slice(0, 1));
  await settle(4000);
  expect([asked, lives()[0], seen.callbacks, caster.canControl, units()]).toEqual([[2, 3], 700, 1, true, []]);
  expect(plays).toHaveBeenCalledOnce();
});

test.each([
  ['an area', 5, 'count="9" timeGap="200"', 'demageStartType="0"'],
  ['a rain', 11, 'count="9" timeGap="200" offsetY="-400"', 'demageStartType="0"'],
  ['a stream', 15, 'count="3" attackCount="1" demageGap="200"', 'demageStartType="1"'],
])(
  "the further hits of %s of somebody else's are each called back, also one that comes late",
  async (_, type, special, start) => {
    skill(type, special, `isMutiAttack="1" ${start}`);
    GameData.ctrlAvatars.delete(caster.mParam);
    const seen = [];
    for (const [attackNum, wait] of [300, 300, 5000, 5000].entries()) {
      seen.push(cast(SKILL, caster, targets.slice(0, 1), -100, { id: 7, attackNum }));
      await settle(wait);
    }
    expect([seen.map(use => use.callbacks), units()]).toEqual([[1, 1, 1, 1], []]);
  },
);

test('a treasure flies over the fighters to strike, and comes back to its place', async () => {
  skill(19, 'offsetX="80" delay="50"');
  await Promise.all([staged.openFight(), settle()]);
  const map = staged.fight.sceneBG as BitmapSceneMap;
  const foe = staged.addMonster(1001, { x: 200, y: 600 });
  const record = ObjectPool.getObject(LiveThingVO);
  const treasure = map.fabaoLayer.addChild(ObjectPool.getObject(FaBao));
  record.setUUID('treasure', LiveThingType.FABAO);
  treasure.init(record);
  Object.assign(treasure, { offsetX: 100, offsetY: 400 }).setPix(100, 400);
  const use = SkillActionVO.create({ skillId: SKILL, targetUUId: foe.mParam, attackHurts: [hurtOf(foe, -100)] });
  MagicManager.getInstance().toResponseAttack(use, treasure, MagicUtil.getSkillVO(SKILL), staged.fight);
  passTime(300);
  expect([treasure.parent === map.topLayer, treasure.x > 250, foe.liveVO!.hp]).toEqual([true, true, 1000]);
  passTime(2000);
  expect([treasure.parent === map.fabaoLayer, treasure.x, treasure.y, foe.liveVO!.hp]).toEqual([true, 100, 400, 900]);
});

test('a line is as many cells long as its skill says, on a picture too', async () => {
  skill(
    18,
    'count="4" timeGap="10"',
    '',
    '<effect effectID="1" speed="40" startType="4" addToType="3" timeOut="900"/>',
  );
  SkillConfig.getInstance().getSkillMode(SKILL)!.levels[0]!.parameter = 4;
  await Promise.all([staged.openFight(), settle()]);
  const fighter = staged.addPlayer({ x: -200, y: 600 });
  cast(SKILL, fighter, [staged.addMonster(1001, { x: 200, y: 600 })]);
  passTime(150);
  expect(unitsIn(staged.fight).map(({ x, y }) => [x - fighter.x, y])).toEqual([64, 128, 192, 256].map(x => [x, 600]));
});

test('a teleport takes the cell along, also when it is cut short', () => {
  skill(8, 'teleportType="3" moveTime="500"');
  cast(SKILL, caster, targets.slice(2));
  passTime(200);
  expect([caster.visible, caster.canControl]).toEqual([false, false]);
  caster.disposeAllSKillMagic();
  expect([caster.visible, caster.canControl, caster.x, spotOf(caster)]).toEqual([
    true,
    true,
    targets[2]!.x,
    spotOf(targets[2]!),
  ]);
});

test('whoever jumps lands, also in frames of half a second', () => {
  staged.main.sceneVo.beiSpeed = 4;
  skill(8, 'teleportType="1" moveTime="400"');
  cast(SKILL, caster, targets.slice(2));
  passTime(500, 500);
  expect(caster.bodyLayer.y).toBeLessThan(0);
  passTime(500, 500);
  expect([caster.x, caster.bodyLayer.y]).toEqual([targets[2]!.x, 0]);
});

test.each([
  ['to the end', 2000, [2, 1, 0]],
  ['cut short', 150, [2]],
])('dashes %s bring the role and the camera back', (_, ms, expected) => {
  const { role, main } = staged;
  const { x, y } = role;
  const [boss] = targets as [Monster];
  const over = vi.fn();
  const left: number[] = [];
  DispatchManager.addEventListener(SceneEvent.BOSS_KILL_COMPLETE, over, over);
  vi.spyOn(boss, 'toHit').mockImplementation(() => left.push(boss.liveVO!.hp));
  boss.liveVO!.hp = 3;
  skill(8, 'teleportType="4" moveTime="200"', 'targetDeathType="5"', `<demages>${'<demage/>'.repeat(5)}</demages>`);
  cast(SKILL, role, [boss], -3);
  passTime(100);
  expect(main.sceneBG.RSRole).toBeUndefined();
  passTime(ms - 100);
  role.disposeAllSKillMagic();
  expect(left).toEqual(expected);
  expect([role.x, role.y, main.sceneBG.RSRole === role, over.mock.calls.length]).toEqual([x, y, true, 1]);
});

test('one sword strikes for every use, and a use without a target puts it away', () => {
  skill(27, 'moveRad="200" addToType="3"', '');
  SkillConfig.getInstance().getSkillMode(SKILL)!.levels[0]!.cd = 1000;
  const seen = targets.map(target => cast(SKILL, caster, [target]));
  passTime(6000);
  expect([lives(), units().length]).toEqual([[900, 900, 900], 1]);
  seen.push(cast(SKILL, caster, []));
  passTime(700);
  expect([seen.map(use => use.callbacks), units()]).toEqual([[1, 1, 1, 1], []]);
});

test('the magic sword needs its buff, and is gone some seconds after its last use', () => {
  skill(27, 'moveRad="200"', '');
  const { role, main } = staged;
  SkillConfig.getInstance().getSkillMode(SKILL)!.levels[0]!.cd = 1000;
  const strike = (sword: MagicSword, target: Monster) => {
    const vo = SkillActionVO.create({ attackHurts: [hurtOf(target, -100)] });
    sword.run(
      Object.assign(MagicConfig.getInstance().getMagicArgs(SKILL)!.copy(), { scene: main, caster: role, target, vo }),
    );
    passTime(1500);
    return units().length;
  };
  expect(strike(new MagicSword(), targets[0]!)).toBe(0);
  BuffModule.getInstance().addClientBuff(101);
  role.disposeAllMagic();
  const sword = new MagicSword();
  expect([strike(sword, targets[1]!), strike(sword, targets[2]!), lives()]).toEqual([1, 1, [900, 900, 900]]);
  passTime(7000);
  expect(units()).toEqual([]);
});

test('balls circle before and behind their caster, as many as are asked for', () => {
  skill(28, 'count="4"', '');
  const manager = MagicManager.getInstance();
  const magic = manager.onPlayMagicEffect({ player: caster, effId: SKILL, repeat: true });
  expect([caster.topEffectLayer.numChildren, caster.bottomEffectLayer.numChildren]).toEqual([2, 2]);
  expect(manager.onPlayMagicEffect({ player: caster, effId: SKILL, param: { count: 5 } })).toBe(magic);
  expect(units().length).toBe(5);
});

test.each([0, 1])('a sequence shows its effects one after the other, and none between (sk %i)', async sk => {
  const effect = (id: number) => `<effect effectID="${id}" sk="${sk}" speed="${sk ? 1 : 30}" timeOut="1"/>`;
  skill(16, 'timeGap="6000"', '', effect(1) + effect(2));
  MagicManager.getInstance().onPlayMagicEffect({ player: caster, effId: SKILL, repeat: true });
  const shown: string[] = [];
  for (let passed = 0; passed < 11_000; passed += 51) {
    const now = `${units().map(unit => Number(unit.visible))}`;
    if (now !== shown.at(-1)) shown.push(now);
    await settle(51);
  }
  expect(shown).toEqual(['0,0', '1,0', '0,1', '0,0']);
});

test.each([
  ['round the caster, cut to the nearest', { releaseType: 3, distance: 9, skillTargetNums: 2 }, [0, 1]],
  ['round the aim', { releaseType: 4, parameter: 1, skillTargetNums: 9 }, [0, 1]],
  ['on a line beyond the aim', { releaseType: 6, distance: 5 }, [0, 1]],
  ['the target alone', { releaseType: 1 }, [0]],
  ['of a scope that nobody knows', { releaseType: 9 }, []],
])('targets %s', (_, level, expected) => {
  skill(1, '');
  Object.assign(SkillConfig.getInstance().getSkillMode(SKILL)!.levels[0]!, level);
  const args = Object.assign(MagicConfig.getInstance().getMagicArgs(SKILL)!.copy(), {
    scene: staged.main,
    caster,
    target: targets[0],
  });
  args.setDestPointVO(targets[0]!.tilex, targets[0]!.tiley);
  expect(MagicUtil.getTargets(args).map(({ UUID }) => targets.findIndex(one => one.mParam === UUID))).toEqual(expected);
});

test('a sector takes those within its angle, also across the left', () => {
  const [behind, aside] = [0, 3].map(row => staged.addMonster(1001, staged.beside(-5, row)));
  const level = { ...SkillConfig.getInstance().getSkillMode(SKILL)!.levels[0]!, distance: 5, skillTargetNums: 9 };
  const within = (parameter: number, aim: Monster) =>
    sectorScope({ caster: caster.liveVO!, level: { ...level, parameter }, aim: spotOf(aim), scene: staged.main }).map(
      ({ UUID }) => UUID,
    );
  expect([within(90, targets[0]!), within(90, behind!), within(120, behind!)]).toEqual(
    [targets.slice(0, 2), [behind!], [behind!, aside!]].map(some => some.map(one => one.mParam)),
  );
});

test('a blow of the hunt hits its target first, then those nearest to it', () => {
  const level = { ...SkillConfig.getInstance().getSkillMode(SKILL)!.levels[0]!, distance: 2, skillTargetNums: 2 };
  const hit = MagicUtil.getTargets2(caster, level, targets[2]!.mParam, staged.main);
  expect(hit.map(({ UUID }) => UUID)).toEqual([targets[2]!.mParam, targets[1]!.mParam]);
});
