/*
 * Builds the cases that put monsters, players, drops and damage numbers on the main scene. Each
 * case takes a staged scene and places its actors in cells relative to the role, then sets the
 * fields that decide their look. Some cases also write to the shared role data, and those values
 * stay after the case has run. The number display takes a function that supplies its targets, so
 * that fights can use it with places of their own.
 */
import { DropVO } from '#core/net/records/DropVO';
import { MonsterVO2 } from '#core/net/records/MonsterVO2';
import { GameData } from '#data/GameData';
import { textures, timers } from '#engine';
import { PkStatus, PkType } from '#tables/Enumerations';
import { MonsterKind } from '#tables/MonsterKind';
import { NumberKind } from '#world/overhead/NumberKind';
import { findThing } from '#world/scene/sceneThings';
import { DropItem } from '#world/things/DropItem';
import type { LiveThing } from '#world/things/LiveThing';
import { ShoesPrintManager } from '#world/things/ShoesPrintManager';
import { madeUpMonster, type StagedScene } from '../../StagedScene';
import type { SceneCases } from './SceneGallery';

const [WOLF, TIGER, BEAR] = [1002, 1004, 2001];
const WOMAN = 2_012_000;
const DROPS = [10_113, 10_215, 10_317, 230_102, 240_002];
const PRINT = 9001;
/** A little longer than a number is seen. */
const [MAIN_NUMBER_MS, FIGHT_NUMBER_MS] = [800, 2000];
const BADGE = { skin: 'sceneRes/petDigital.png', chars: '0123456789', numGap: -7, value: 12, textX: 40 };

/**
 * The kinds pulled out here are those not shown with a sample value: extra is dropped and the
 * other four appear below with 0. Since curseOrDodge stays in the rest, it is listed twice, once
 * with -1260 and once with 0.
 */
const { extra: _, combo, counter, stun, skillCombo, ...withDigits } = NumberKind;
/** Every look of a number: its value and its kind. */
export const NUMBERS: readonly (readonly [value: number, kind: number])[] = [
  ...Object.values(withDigits).map(kind => [kind === NumberKind.extraHeal ? 880 : -1260, kind] as const),
  [-1_234_500, NumberKind.plain],
  [360_000_000, NumberKind.plain],
  ...[combo, counter, stun, skillCombo, NumberKind.curseOrDodge].map(kind => [0, kind] as const),
];

/** One number over each of some monsters, again and again. */
export function showNumbers(staged: StagedScene, targetAt: (index: number) => LiveThing): void {
  // The targets are made once and used again in every round. Their life bars and names are turned
  // off.
  const targets = NUMBERS.map((_, index) => Object.assign(targetAt(index), { showHP: false, alwaysShowName: false }));
  const show = () => {
    for (const [index, [value, kind]] of NUMBERS.entries()) {
      staged.scene.sceneBG.topLayer.hurtTextTip(staged.role, targets[index]!, value, kind);
    }
  };
  // The first round comes two frames later instead of waiting for a whole interval, which is 800
  // ms on the map and 2000 ms in a fight.
  timers.frameOnce(2, staged, show);
  timers.loop(staged.scene.isFight ? FIGHT_NUMBER_MS : MAIN_NUMBER_MS, targets, show);
}

/**
 * Gives the made-up monster a mesg with one dig and empty lists, and adds it to the main scene
 * through the refresher rather than through addMonster.
 */
function addBoss(staged: StagedScene, columns: number, rows: number) {
  const dig = { num: 1, equip: [], items: [] };
  const boss = Object.assign(new MonsterVO2(), madeUpMonster(BEAR, staged.beside(columns, rows)), { mesg: dig });
  return staged.refresher.addMonsters(boss, undefined, staged.main)!;
}

/** What stands on the main scene. */
export const actorCases: SceneCases = {
  // Brings together what can stand over a head: a monster at 620 of 1000 life with title, name
  // pictures and a number badge, a player at 400 of 1000 with full angle, a speaking player, and a
  // boss.
  headTop(staged) {
    const monster = staged.addMonster(TIGER, staged.beside(-3, 0), { hp: { value: '620', valueLimit: '1000' } });
    const { head } = monster;
    monster.showBloodValue = true;
    head.setTitleText("<font color='#fff300'>山林之主</font>");
    head.setNamePrefix(textures.find('sceneRes/godLev2.png')!, 0);
    head.setNameSuffix(textures.find('sceneRes/godLev5.png')!, 0);
    head.setNumberValue(textures.find('sceneRes/godLev9.png'), BADGE);
    head.npcStatue = 1;
    const hp = { hp: { value: '400', valueLimit: '1000' }, angle: { value: '100', valueLimit: '100' } };
    const player = staged.addPlayer(staged.beside(2, -1), { nickName: '洛清寒', serverId: 2, hp }, WOMAN);
    player.alwaysShowName = true;
    player.setPosition(3);
    staged.addPlayer(staged.beside(1, 5)).sayContent('道友请留步#eip07前面的湖要骑马才过得去#eip25', 60_000);
    addBoss(staged, -3, 5);
  },
  nameColors(staged) {
    const { PK_STATUS_WHITE, PK_STATUS_GREEN, PK_STATUS_YELLOW, PK_STATUS_RED } = PkStatus;
    const players = [
      ['同门', { corpsId: 1 }],
      ['仇家', { corpsId: 2 }],
      ['白名', { corpsId: 1, pkStatus: PK_STATUS_WHITE }],
      ['绿名', { pkStatus: PK_STATUS_GREEN }],
      ['黄名', { pkStatus: PK_STATUS_YELLOW }],
      ['<u>红名</u>', { pkStatus: PK_STATUS_RED }],
    ] as const;
    // The role fights by corps and belongs to corps 1, so the first player shares its corps and
    // the second does not. This must be set before the heads are refreshed.
    Object.assign(GameData.roleVO, { pkType: PkType.PK_CORPS, corpsId: 1 });
    for (const [index, [nickName, fields]] of players.entries()) {
      // Three columns at -3, 0 and 3, in rows -3 and 3: index 4 stands at column 0, row 3.
      const player = staged.addPlayer(staged.beside(3 * (index % 3) - 3, index < 3 ? -3 : 3), { nickName });
      Object.assign(player.liveVO!, fields);
      player.alwaysShowName = true;
      // The fields were written after the player was added, so the head has to be drawn again to
      // show them.
      player.refreshHeadTop();
    }
  },
  cartAndAirship(staged) {
    const kinds = [
      [MonsterKind.BIAOCHE, -3],
      [MonsterKind.AIRSHIP, 4],
    ] as const;
    for (const [monsterType, rows] of kinds) {
      const monster = staged.addMonster(WOLF, staged.beside(0, rows));
      Object.assign(monster.liveVO!, { monsterType, owner: GameData.roleUUID });
      // The type is set on the actor as well as on its data, and only then is the foot drawn.
      Object.assign(monster, { monsterType }).onDrawFoot();
    }
  },
  numbers(staged) {
    // Columns fall at -3, 0 and 4, and rows are two cells apart from -5 down: index 5 gives
    // round(6.8) - 3 = 4 and 2 - 5 = -3.
    const cellOf = (index: number) => staged.beside(Math.round(3.4 * (index % 3)) - 3, 2 * Math.floor(index / 3) - 5);
    showNumbers(staged, index => staged.addMonster(WOLF, cellOf(index)));
  },
  drops(staged) {
    const { mParam: dropId, tilex, tiley } = addBoss(staged, 1, -2);
    const drops = DROPS.map((templateId, index) => {
      // Pieces lie two cells apart around the boss, odd ones a row higher. Index 3 lies at one
      // column right and three rows down, with a count of 901.
      const place = { x: tilex + 2 * index - 5, y: tiley + 4 - (index % 2) };
      return Object.assign(new DropVO(`${index}`, templateId), place, { dropId, dropTime: 1, num: 1 + 300 * index });
    });
    staged.refresher.addDropList(drops, staged.main);
    timers.once(1500, staged, () => {
      // A piece is looked up by its drop's id and its template, here "0_10113". If it is no longer
      // on the scene, nothing happens.
      const piece = findThing(staged.main, `0_${DROPS[0]}`, DropItem);
      piece?.onBaozhaEff();
      piece?.dispose();
    });
  },
  footprints(staged) {
    const { role } = staged;
    const { x, y } = staged.beside(9, -2);
    GameData.roleVO.printIds = [PRINT];
    // The print is set both in the role's data and in the print manager before the walk begins, so
    // that the first steps have it too.
    ShoesPrintManager.initPlayerPrint(role.mParam, [PRINT]);
    role.reachTo(x, y);
  },
};
