/*
 * Casts skills on a headless stage and checks that a play reports back once and leaves nothing
 * behind. Samples come from the loaded definitions, and made-up XML adds a row or more for each
 * registered type of magic. An opener from the scene table prepares a scene once and returns a
 * function that adds fresh actors; a play calls it, casts, lets time pass and looks at what is
 * left. Two further tests cast the samples on the fight scene alone, with skeletons that fail to
 * load and at twice the base speed.
 */
import { expect, test } from 'vitest';
import { FrameManager } from '#core/schedule/FrameManager';
import { TweenMin } from '#core/tween/TweenMin';
import { SkillConfig } from '#data/skills/SkillConfig';
import { SkillIdConst } from '#data/skills/SkillIdConst';
import { fetchers, stage } from '#engine';
import { passTime } from '#engine/headless/headless';
import { settle } from '#modules/base/headless';
import { stageScene } from '#modules/scene/headless';
import { UIFightScene } from '#modules/scene/UIFightScene';
import { MagicConst } from '#tables/MagicConst';
import { SceneConst } from '#tables/SceneConst';
import { madeUpUser, type StagedScene } from '#tools/StagedScene';
import { TempletManager } from '#ui/animation/TempletManager';
import { BodyAnimator } from '#ui/bodies/BodyAnimator';
import type { Player } from '#world/actors/Player';
import type { GameScene } from '#world/scene/GameScene';
import { magicClass } from './controller/magicClass';
import { cast, define, unitsIn } from './headless';
import { MagicConfig } from './MagicConfig';

const POSE = '<action actionType="3" actionIds="0" speed="1"/>';
const JOINED = '<action actionType="3" actionIds="-1,0,0" exeType="2" speed="1"/>';
const LOOPED = '<action actionType="3" actionIds="0" exeType="5" speed="1"/>';
/**
 * Three hits at 0, 80 and 160 ms, since fewer than two would not count as a split damage.
 */
const HITS = '<demages><demage delay="0"/><demage delay="80"/><demage delay="160"/></demages>';
const EFFECTS = `<effect effectID="1" speed="40" timeOut="5000"/><effect effectID="1" speed="40" repeatGap="200"/>
  <effect effectID="1" speed="40" startType="1" addToType="1"/><effect effectID="1" speed="40" startType="4" addToType="3"/>`;
/**
 * Shared by all special records made here. A row must not repeat one of these names, as an XML
 * element may bear an attribute only once.
 */
const LOOK = 'bulletID="1" playSpeed="40" isAnimation="1" moveSpeed="900" count="3" timeGap="60" demageGap="80"';
const ON_ARRIVAL = 'demageStartType="1"';

/** Type, attributes of the special record, attributes of the definition, and its actions and hits. */
const KINDS: readonly (readonly [number, string?, string?, string?])[] = [
  [0, undefined, '', POSE + HITS],
  [0, undefined, '', ''],
  [1, '', ON_ARRIVAL],
  [1, 'through="1" attackRadius="600"', ON_ARRIVAL],
  [1],
  [2, '', ON_ARRIVAL],
  [3, 'attackCount="3" singleAngle="15" delayClear="100"', ON_ARRIVAL],
  [4],
  [5, 'radius="90" addToType="3"'],
  [6, 'timeOut="300"', ON_ARRIVAL, POSE + HITS],
  ...[0, 1, 2, 3, 5].map(kind => [8, `teleportType="${kind}" moveTime="300"`, ON_ARRIVAL] as const),
  [8, 'teleportType="4" moveTime="150" delay="30"', '', POSE + HITS],
  [9, 'addToType="1"', '', LOOPED],
  [9, 'addToType="3" points="0,0,1,1" randomDelay="50"'],
  [10, 'offsetY="-400" delayClear="100"', ON_ARRIVAL],
  [11, 'offsetY="-400" rangX="80" rangY="40" addToType="3"'],
  [12, 'rangX="200" rangY="200" pauseTime="100" pauseClear="1" addToType="3"', 'static="1"', JOINED],
  [15, 'attackCount="2" singleAngle="10"'],
  [16, ''],
  [18, ''],
  [19, 'offsetX="80" delay="50"', ON_ARRIVAL],
  [22, ''],
  [24, undefined, '', JOINED],
  [24, undefined, '', LOOPED],
  [25, 'delay="100" offsetX="40" addToType="3"'],
  [26, 'delay="100" radius="80" upTime="80" downTime="80" offsetY="-50"'],
  [27, 'moveRad="200" addToType="3"'],
  [28, 'delay="200"', ON_ARRIVAL],
  [29, '', ON_ARRIVAL],
  [29, '', 'targetDeathDelay="400"', ''],
  [30, 'continuousType="1"', ON_ARRIVAL],
  [31, 'continuousType="2" timeOut="300"', ON_ARRIVAL],
  [6, 'demageCount="9" timeOut="300"', `${ON_ARRIVAL} reqType="1"`],
  [30, 'demageCount="9" continuousType="1"', `${ON_ARRIVAL} reqType="1"`],
];
const FIRST_KIND = 880_000;
const NAMED: readonly number[] = [SkillIdConst.lianxian, SkillIdConst.fabaoAtk, SkillIdConst.ReliveSkill];
const MONSTER = 1001;
/** No play lasts longer, with all that it leaves to fade. */
const REST_MS = 8000;

/**
 * A row's place gives its id: the third row, at index 2, becomes skill 880002 of type 1. Where the
 * special attributes are undefined there is no record at all, whereas an empty string yields one
 * with just `LOOK`. Likewise an omitted last column means `POSE`, and an empty one no action.
 */
function kindsFile(): string {
  const elements = KINDS.map(([type, special, attributes = '', inside = POSE], index) => {
    const record = special === undefined ? '' : `<special ${LOOK} ${special}/>`;
    return `<magic skillId="${FIRST_KIND + index}" runId="1" magicType="${type}" ${attributes}>${inside}${EFFECTS}${record}</magic>`;
  });
  return elements.join('');
}

function sampleSkills(): number[] {
  // A skill has a definition for each step of a combo, so the same id can turn up more than once.
  const defined = MagicConfig.getInstance().magicXmlList.map(element => Number(element.get('skillId')));
  return [...new Set(defined)].filter(id => SkillConfig.getInstance().getSkillMode(id) || NAMED.includes(id));
}

/** The skills that the local world defines, and one of each kind. */
function allSkills(): number[] {
  // Taken before `define`, so that the made-up kinds cannot be among the samples and play twice.
  const samples = sampleSkills();
  define(kindsFile());
  return [...samples, ...KINDS.map((_, index) => FIRST_KIND + index)];
}

/**
 * The actors of one play. The first target is the one that an ending removes.
 */
interface Setting {
  readonly scene: GameScene;
  readonly caster: Player;
  readonly targets: Player[];
}

/**
 * The outer call opens the scene once. The function it resolves to adds new actors at each call,
 * also in the middle of a play.
 */
const SCENES: Readonly<Record<string, (staged: StagedScene) => Promise<() => Setting>>> = {
  main: async staged => () => ({
    scene: staged.main,
    caster: staged.addPlayer(staged.beside(-2, 0)),
    targets: [0, 1].map(row => staged.addMonster(MONSTER, staged.beside(2, row))),
  }),
  fight: async staged => {
    await Promise.all([staged.openFight(), settle()]);
    return () => ({
      scene: staged.fight,
      caster: staged.addPlayer({ x: -200, y: 600 }),
      targets: [600, 700].map(y => staged.addMonster(MONSTER, { x: 200, y })),
    });
  },
  preview: async ({ refresher }) => {
    const preview = UIFightScene.getInst();
    preview.addSceneTo(stage);
    return () => ({
      scene: preview.uiScene,
      caster: refresher.addOrUpdatePlayers(madeUpUser({ x: -120, y: 270 }), undefined, preview.uiScene)!,
      targets: [preview.addMonster(MONSTER)!],
    });
  },
};

/**
 * Each picks the actor that is disposed while the skill runs, or none.
 */
const ENDINGS = {
  'to its end': () => undefined,
  'without its caster': ({ caster }: Setting) => caster,
  'without its target': ({ targets }: Setting) => targets[0],
};

const busy = () => FrameManager.getInstance().frameHandlerDic.size;

async function play(skillId: number, setUp: () => Setting, ending: keyof typeof ENDINGS): Promise<void> {
  const setting = setUp();
  const { scene, caster, targets } = setting;
  const { magicType } = MagicConfig.getInstance().getMagicArgs(skillId)!;
  const what = `${skillId} (type ${magicType}) ${ending}`;
  await settle(100);
  // Counted when the actors already stand there, so that only handlers added by the cast can raise
  // the number.
  const idle = busy();
  const seen = cast(skillId, caster, targets);
  await settle(120);
  const removed = ENDINGS[ending](setting);
  removed?.dispose();
  // The pool hands the same object out again, for somebody who has nothing to do with the skill.
  const strangers = removed ? setUp() : undefined;
  // A leftover tween or hit that still holds the disposed actor would move or hurt the stranger
  // who now has its object. If nobody was removed, both readings are undefined and agree.
  const places = () =>
    strangers && [strangers.caster, ...strangers.targets].map(({ x, y, liveVO }) => [x, y, liveVO?.hp]);
  const before = places();
  // An effect plays when its skeleton is there, and some are asked for late.
  passTime(REST_MS / 4);
  await settle();
  // The full time runs again after the loading has settled, so an effect that starts only then can
  // also finish.
  passTime(REST_MS);
  // Exactly one callback is due even if the caster or target is gone. The checks are soft, so one
  // failing skill does not hide those after it.
  expect.soft(seen.callbacks, what).toBe(1);
  expect.soft(places(), what).toEqual(before);
  // A disposed caster may by now be a stranger's object, so its state says nothing about this
  // play.
  if (removed !== caster) {
    expect
      .soft([caster.canControl, caster.visible, caster.pose, caster.bodyLayer.y], what)
      .toEqual([true, true, BodyAnimator.STAND, 0]);
    expect.soft(seen.turns, what).toBe(scene.isFight ? 1 : 0);
    // A sword stays out for the next use.
    if (magicType === MagicConst.FlightAttack) caster.disposeAllMagic();
    expect.soft([caster.getAllMagic().length, TweenMin.targetDic.get(caster).length], what).toEqual([0, 0]);
  }
  expect.soft(unitsIn(scene).length, what).toBe(0);
  expect.soft(busy(), what).toBeLessThanOrEqual(idle);
  for (const one of [setting, strangers])
    for (const actor of one ? [one.caster, ...one.targets] : []) actor.removePlayer();
}

test('every registered type is among the kinds', () => {
  // Keys of an object are strings, hence the template. A type added to `magicClass` fails here
  // until it has a row.
  expect(KINDS.map(([type]) => `${type}`)).toEqual(expect.arrayContaining(Object.keys(magicClass)));
});

test.each(Object.entries(SCENES))(
  'on the %s scene every skill ends cleanly, whoever leaves, and plays again',
  async (_, open) => {
    const setUp = await open(await stageScene());
    for (const skillId of allSkills()) {
      // The closing repeat plays the skill once more after actors were disposed in the middle of
      // it, so state left in pooled objects would show.
      for (const ending of [...Object.keys(ENDINGS), 'to its end'])
        await play(skillId, setUp, ending as keyof typeof ENDINGS);
    }
  },
  240_000,
);

test.each([
  ['effects', /eff\/.*\.skel/],
  ['effects and bodies', /\.skel/],
])(
  'every sample skill ends although the skeletons of %s are lost, also when that is known',
  async (_, lost) => {
    const staged = await stageScene();
    const { bytes } = fetchers;
    fetchers.bytes = (url, request) => (lost.test(url) ? Promise.reject(new Error('lost')) : bytes(url, request));
    // A skeleton kept from an earlier test would not be fetched, and its loss would go unnoticed.
    TempletManager.instance.clearAll();
    const setUp = await SCENES.fight!(staged);
    for (const skillId of sampleSkills()) {
      const { scene, caster, targets } = setUp();
      // The life expected after each cast, which takes 100. The first cast meets the loss as it
      // happens, the second when it has already been met.
      for (const life of [900, 800]) {
        const seen = cast(skillId, caster, targets);
        const isOver = () => seen.callbacks && seen.turns && !unitsIn(scene).length;
        // At most 160 steps of 50 ms, so a skill that hangs fails the check below instead of
        // blocking the test.
        for (let ms = 0; ms < REST_MS && !isOver(); ms += 50) await settle(50);
        const left = [seen, targets[0]!.liveVO!.hp, unitsIn(scene).length];
        expect.soft(left, `${skillId}`).toEqual([{ callbacks: 1, turns: 1 }, life, 0]);
      }
      for (const actor of [caster, ...targets]) actor.removePlayer();
    }
  },
  120_000,
);

test('in a fast fight every sample skill shows all its hurts, also when it follows itself at once', async () => {
  const staged = await stageScene();
  await Promise.all([staged.openFight(), settle()]);
  const speed = (staged.fight.sceneVo.beiSpeed = 2 * SceneConst.fightBaseSpeed);
  for (const skillId of sampleSkills()) {
    const caster = staged.addPlayer({ x: -280, y: 600 });
    // Five targets at x 280, 240, 200, 160 and 120, in mixed rows, so that they are not all
    // equally far from the caster.
    const targets = [500, 900, 600, 800, 700].map((y, place) => staged.addMonster(MONSTER, { x: 280 - 40 * place, y }));
    caster.animal.playSpeed = speed;
    await settle(100);
    for (const life of [900, 800]) {
      const seen = cast(skillId, caster, targets);
      // Unlike the test above, this does not wait for the units to go, so the second cast can
      // start while effects of the first remain.
      for (let ms = 0; ms < REST_MS && !(seen.callbacks && seen.turns); ms += 50) await settle(50);
      // Equal lives collapse into one entry. If one of the five missed its hurt, the set would
      // hold two values and the list would be longer than expected.
      const lives = new Set(targets.map(target => target.liveVO!.hp));
      expect.soft([seen, ...lives], `${skillId}`).toEqual([{ callbacks: 1, turns: 1 }, life]);
    }
    for (const actor of [caster, ...targets]) actor.removePlayer();
  }
}, 120_000);
