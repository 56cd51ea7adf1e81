import { describe, expect, test, vi } from 'vitest';
import { hear } from '#core/headless';
import { LimitVO, PointVO } from '#core/net/records/index';
import { GameData } from '#data/GameData';
import { Grid } from '#data/map/Grid';
import { GodStoneConfig } from '#data/scene/GodStoneConfig';
import { SkillConfig } from '#data/skills/SkillConfig';
import { parseXml } from '#engine';
import { loseSession, playGame, push } from '#local/headless';
import type { Player } from '#local/Player';
import type { World } from '#local/server';
import { openWindow, settle } from '#modules/base/headless';
import { SceneActionType } from '#tables/Enumerations';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { madeUpMonster } from '#tools/StagedScene';
import { BodyAnimator } from '#ui/bodies/BodyAnimator';
import { LayerManager } from '#ui/layers/LayerManager';
import { Alert } from '#ui/messages/Alert';
import type { Avatar } from '#world/actors/Avatar';
import { BOSS_SKILL } from '#world/actors/chooseSkill';
import { MagicConfig } from '#world/magic/MagicConfig';
import { SceneController } from '#world/scene/SceneController';
import { changeDigSetting, DigSetting } from '../digSettings';
import { GodStoneModule } from '../GodStoneModule';
import { playUntil } from '../headless';
import { heroes } from './mainScene';

interface Hunt {
  readonly world: World;
  readonly player: Player;
}

const MINUTE = 60_000;
/** More than two packs. */
const KILLS = 7;
const [WOLF, FROST, STONE, SHIELD, SHIELD_EFFECT] = [1002, 111, 118, 101, 170_101];
/** The role enters with a shield. */
const SHIELDED_MS = 7000;
/** Above all that is dug, so that nothing stops the digging. */
const NO_QUALITY = 10;

const land = (chapter = 1) => GodStoneConfig.getInstance().getGuajiMode(chapter)!;

/** Gives an actor's skills, or an effect, another definition. */
function define(ids: readonly number[], attributes: string, action = ''): void {
  for (const id of ids) {
    const inside = action && `<action actionType="${BodyAnimator.ATTACK}" ${action}/>`;
    MagicConfig.getInstance().refresh(parseXml(`<magic skillId="${id}" runId="1" ${attributes}>${inside}</magic>`));
  }
}

const defineOwn = (attributes: string, action: string) => define(GameData.roleVO.skillIds!, attributes, action);

function give({ player }: Hunt, id: number, ms: number): Promise<void> {
  const buff = { id, expireTime: `${ms}`, num: 1, exts: [] };
  return push(player, 'AddBattleBuff_C', { targetId: GameData.roleUUID!, buff });
}

const watchForStandstills = () => vi.spyOn(GodStoneModule.getInstance().hangUp, 'beginAnew');

/** As an attack does that never ends. */
function lockRole(): void {
  GodStoneModule.getInstance().stopAll();
  GameData.leadRole!.animUnLock = false;
  GodStoneModule.getInstance().starHangUp();
}

function kills(): Promise<void> {
  const deaths = hear(ModuleCommand.ROLE_DEAD_EVENT);
  return playUntil(() => deaths.length >= KILLS, `${KILLS} monsters to fall`, 3 * MINUTE);
}

/** The role enters a land with other hang points, on the first of them. */
function huntAt(...points: readonly (readonly [x: number, y: number, direction: number])[]): void {
  const pointVOs = points.map(([x, y, direction]) => new PointVO(x, y, direction));
  land().pointVOs = pointVOs;
  GodStoneModule.getInstance().stopAll();
  SceneController.getInstance().dispose();
  GameData.leadRole!.forceMove(-1, pointVOs[0]!.x, pointVOs[0]!.y);
  GodStoneModule.getInstance().starHangUp();
}

function addIslander(): void {
  const { mX, mY } = GameData.roleVO;
  const island = { x: mX + 4, y: mY };
  const shore = [-1, 0, 1].flatMap(x => [-1, 0, 1].map(y => [island.x + x, island.y + y] as const));
  for (const [x, y] of shore) Grid.instance.setWalkable(x, y, x === island.x && y === island.y);
  const monsters = [madeUpMonster(WOLF, { ...island, hp: new LimitVO('1', '1') })];
  SceneController.getInstance().refresher.addSceneLiveThings({ monsters }, LayerManager.scene!);
}

test.each<[string, (hunt: Hunt) => unknown]>([
  [
    'a stone that comes in the middle of an attack',
    async hunt => {
      await playUntil(() => GameData.leadRole!.animal.pose === BodyAnimator.ATTACK, 'an attack');
      await give(hunt, STONE, 3000);
      await settle(3500);
    },
  ],
  ['attacks that stay on their last frame', () => defineOwn('magicType="0"', 'actionIds="0" speed="1" endAct="2"')],
  ['joined poses that do so', () => defineOwn('magicType="24"', 'actionIds="0,0" exeType="2" speed="1" endAct="2"')],
  [
    'a buff with a joined action',
    async hunt => {
      define([SHIELD_EFFECT], 'magicType="24"', 'actionIds="0,0" exeType="5" speed="1"');
      await settle(SHIELDED_MS);
      GodStoneModule.getInstance().stopAll();
      await give(hunt, SHIELD, 3000);
      await settle(3500);
      GodStoneModule.getInstance().starHangUp();
    },
  ],
  ['a monster to which no way leads', addIslander],
  ['monsters without hit points', () => Object.assign(land(), { monsterHp: undefined })],
  ['a single hang point', () => huntAt([17, 9, 1])],
  ['a single one with monsters', () => huntAt([17, 9, 1], [26, 12, 0], [10, 19, 0])],
  ['a first one that is blocked', () => huntAt([18, 26, 1], [17, 9, 1], [26, 12, 1])],
  ['hang points on one cell', () => huntAt([17, 9, 1], [17, 9, 1])],
  [
    'a boss for which the tables have no skill',
    () => {
      const skills = SkillConfig.getInstance();
      const known = skills.getSkillMode.bind(skills);
      const isFinisher = (id: number) => Object.values(BOSS_SKILL).includes(id);
      vi.spyOn(skills, 'getSkillMode').mockImplementation(id => (isFinisher(id) ? undefined : known(id)));
      changeDigSetting(DigSetting.quality, NO_QUALITY);
      GodStoneModule.getInstance().onStartAutoDig();
    },
  ],
  [
    'a chapter that the tables lack',
    async ({ world, player }) => {
      const told = vi.spyOn(Alert, 'show');
      player.role.chapter = 999;
      await loseSession(world);
      await settle();
      expect(told).toHaveBeenCalledExactlyOnceWith('没有第999章挂机点配置');
    },
  ],
  [
    'a chapter that only the entrance names',
    async ({ world, player }) => {
      world.game.link.onRequest = name => name === 'EnterScene_S' && (player.role.chapter = 2);
      await loseSession(world);
      await settle();
      expect(GameData.mainSceneVO.sceneId).toBe(land(2).mapId);
    },
  ],
])('the hunt goes on after %s', async (_, arrange) => {
  const hunt = await playGame({ situations: ['newRole', 'guidesBehind'] });
  const anew = watchForStandstills();
  await arrange(hunt);
  await kills();
  expect(anew).not.toHaveBeenCalled();
});

test.each<[string, (hero: Avatar, hunt: Hunt) => unknown]>([
  [
    'is gone',
    ({ mParam: id }, { player }) =>
      push(player, 'SceneRefresh_C', { action: SceneActionType.REMOVE, sceneInfo: { pets: [{ id }] } }),
  ],
  ['has no skills', ({ liveVO }) => Object.assign(liveVO!, { skillIds: [], skillVOs: new Map() })],
  ['has one that waits for a server', ({ liveVO }) => define(liveVO!.skillIds!, 'magicType="0" demageStartType="2"')],
])('the other heroes strike in their turns when one %s', async (_, change) => {
  const hunt = await playGame();
  const uses = hear(ModuleCommand.Avatar_UseSkill);
  const [first, ...others] = heroes();
  await change(first!, hunt);
  const strikesOf = (hero: Avatar) => uses.filter(([actor]) => actor === hero).length;
  await playUntil(() => others.every(hero => strikesOf(hero) > 2), 'the strikes of the others', 2 * MINUTE);
});

describe('a hunt that stands still', () => {
  test.each<[string, () => unknown]>([
    ['the role is locked', lockRole],
    [
      'no pack comes up any more',
      () => Object.assign(SceneController.getInstance(), { hangPointConf: [], hangPointArr: [] }),
    ],
  ])('begins anew when %s', async (_, arrange) => {
    await playGame({ situations: ['newRole', 'guidesBehind'] });
    const anew = watchForStandstills();
    arrange();
    await kills();
    expect(anew).toHaveBeenCalled();
  });

  test('may do so while the role is frozen or behind a window', async () => {
    const hunt = await playGame({ situations: ['newRole', 'guidesBehind'] });
    const anew = watchForStandstills();
    await give(hunt, FROST, 15_000);
    await settle(14_000);
    openWindow(FunctionUIConst.UI_EMAIL);
    await settle(4000);
    lockRole();
    await settle(20_000);
    expect(anew).not.toHaveBeenCalled();
    LayerManager.removeAllWindowLayerHandler();
    await settle(20_000);
    expect(anew).toHaveBeenCalledOnce();
  });
});
