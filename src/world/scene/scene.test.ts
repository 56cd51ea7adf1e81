/*
 * Tests the scenes as a whole, on a staged world without a display: who enters and leaves, the
 * hunt, jumps along chains, and the loading and placing of scenes. Each test gets a fresh stage,
 * acts through its refresher, controller or role, and lets time pass by passTime or settle before
 * it looks. Results are read from the records, from the notices and from events gathered by hear,
 * whose lists go on growing after the call.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { useNotice } from '#core/globals';
import { hear } from '#core/headless';
import { DropVO, MonsterVO2, PointVO } from '#core/net/records/index';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { BagData } from '#data/bag/BagData';
import { GameData } from '#data/GameData';
import { ItemConfig } from '#data/items/ItemConfig';
import { Grid } from '#data/map/Grid';
import { GodStoneConfig } from '#data/scene/GodStoneConfig';
import { stage } from '#engine';
import { passTime, point, takeFaults } from '#engine/headless/headless';
import { settle } from '#modules/base/headless';
import { stageScene } from '#modules/scene/headless';
import type { StoneDig_C } from '#proto';
import { RoleType } from '#tables/Enumerations';
import { GlobalFlags } from '#tables/GlobalFlags';
import { ModuleCommand } from '#tables/ModuleCommand';
import { SceneEvent } from '#tables/SceneEvent';
import { madeUpMonster, madeUpUser, type StagedScene } from '#tools/StagedScene';
import { arcControl } from './Jumps';

const [WOLF, BEAR, HERO, SWORD, TOKEN] = [1002, 2001, 104, 10_113, 230_102];

let staged: StagedScene;
let notices: string[];

beforeEach(async () => {
  staged = await stageScene();
  notices = [];
  // The callback reads the variable at each call, so it fills the list of the current test.
  useNotice(text => notices.push(text));
});

const keysOf = (kind: string, scene = staged.main) =>
  [...scene.sceneVo.playerDic.values()].filter(({ mType }) => mType === kind).map(({ UUID }) => UUID);
/**
 * A function rather than a value, since the role moves during the tests.
 */
const roleCell = () => [GameData.roleVO.mX, GameData.roleVO.mY];

/**
 * It takes both the class MonsterVO2 and a mesg to make a boss; the plain object from
 * madeUpMonster alone would be an ordinary monster.
 */
function addBoss(mesg: Partial<StoneDig_C>, columns = 3) {
  const entry = Object.assign(new MonsterVO2(), madeUpMonster(BEAR, staged.beside(columns, 0)), { mesg });
  return staged.refresher.addMonsters(entry, undefined, staged.main)!;
}

describe('things come and go', () => {
  test('a refresh updates who is there, leaves out what is wrong, and a removal leaves nothing behind', () => {
    const { refresher, main } = staged;
    // Counts the records, the things on the map and the actors this client plays, as a removal has
    // to clear all three.
    const sizes = () => [main.sceneVo.playerDic.size, main.sceneBG.allMapThing.size, GameData.ctrlAvatars.size];
    const before = sizes();
    const guest = staged.addPlayer(staged.beside(1, 1), { userId: 'a' });
    // Sets the guest walking, so that the refresh below has to stop it and put it on column 8.
    guest.passMoveTo(guest.tilex + 1, guest.tiley);
    // The first monster has no place and falls back to the role's cell, the second has a
    // templateId that no table knows.
    const monsters = [madeUpMonster(WOLF, { id: 'm' }), madeUpMonster(7)];
    refresher.addSceneLiveThings({ monsters, drops: [new DropVO('d', TOKEN, [], 9, 11)] }, main);
    // One user who is already there, one without an id, and one whose id belongs to the monster.
    // Only the first may get through.
    const users = [{ userId: 'a', x: 8, y: 11 }, { userId: '', nickName: '<b>' }, { userId: 'm' }];
    refresher.addSceneLiveThings({ users: users.map(user => madeUpUser(user)) }, main);
    passTime(1000);
    // The refresh also takes the entries out of the monsters array it was given, hence the empty
    // list.
    expect([keysOf('p'), guest.tilex, monsters]).toEqual([['1', 'a'], 8, []]);
    expect(notices).toEqual(['找不到怪物配置 id7', '玩家&lt;b&gt;的userId不能为空', '玩家id跟m重复m']);
    expect(main.sceneVo.playerDic.get('m')).toMatchObject({ mX: roleCell()[0], mY: roleCell()[1] });

    const gone = { monsters: [madeUpMonster(WOLF, { id: 'm' })], drops: [new DropVO('d', TOKEN)] };
    // The role's own id 1 is among those to be removed, but the role has to stay, so the counts
    // return to those before the guest came.
    refresher.removeSceneLiveThings({ ...gone, users: ['a', '1'].map(userId => madeUpUser({ userId })) }, main);
    expect([sizes(), Grid.instance.getNode(9, 12).players]).toEqual([before, []]);
  });

  test('fighters stand mirrored, and the doubles of role and hero leave the main scene its own', async () => {
    const { refresher, fight, role } = staged;
    const hero = staged.addHero(HERO);
    await Promise.all([staged.openFight(), settle()]);
    // The hero in the fight has the same id as the one on the main scene, so the two compete for
    // one entry in ctrlAvatars.
    const plist = [{ id: hero.mParam, userId: '1', templateId: HERO, fightType: 0 }];
    refresher.addTurnbaseRole({ type: RoleType.user, pos: 1, data: madeUpUser({ userId: '1' }), plist }, fight);
    refresher.addTurnbaseRole({ type: RoleType.monster, pos: 1, data: madeUpMonster(WOLF) }, fight, false);
    // Taking off 360 counts x from the middle, so that mirrored slots read as -140 and 140.
    const stands = fight.sceneBG.elementLayer.allLiveThing.map(({ x, y, liveVO }) => [x - 360, y, liveVO!.dir]);
    expect(stands).toEqual([
      [-140, 895, 2],
      [-140, 1140, 2],
      [140, 895, 6],
    ]);
    staged.closeFight();
    const own = [...GameData.ctrlAvatars.values()];
    // The doubles must neither replace the entries of the main scene's actors nor add a second
    // hero to the role's owners.
    expect([own.length, own[0] === role, own[1] === hero, role.owners.length]).toEqual([2, true, true, 1]);
    expect([keysOf('p'), keysOf('o'), fight.sceneVo.playerDic.size]).toEqual([['1'], [hero.mParam], 0]);
  });

  test('a boss drops its equipment once, and tells of the rest', () => {
    // Two swords of one template that differ in id. Each inherits from the table's item, so
    // setting the id leaves that item unchanged.
    const swords = [77, 78].map(id =>
      Object.assign(Object.create(ItemConfig.getInstance().getItemByTemplateId(SWORD)), { id }),
    );
    vi.spyOn(BagData.getInstance(), 'getBagListBytempId').mockReturnValue(swords);
    // Has to come before hear, or it would remove the test's own listener too.
    DispatchManager.removeAllEventListeners(ModuleCommand.OPEN_EXTRA_GET);
    const [deaths, told] = [hear(ModuleCommand.BOSS_DIE), hear(ModuleCommand.OPEN_EXTRA_GET)];
    const landings = hear(ModuleCommand.DROP_COMPLETE);
    const boss = addBoss({
      equip: [{ templateId: SWORD }, { templateId: SWORD }],
      items: [{ templateId: TOKEN }],
    } as never);
    const bystander = staged.addMonster(WOLF, staged.beside(1, 0));
    staged.role.targetLockId = boss.mParam;
    boss.liveVO!.hp = 0;
    // The boss is listed twice, yet it may die and drop only once. The bystander still has its
    // blood and must survive.
    const attackHurts = [boss, bystander, boss].map(({ mParam }) => ({ targetId: mParam }));
    staged.controller.onInjuryHandler({ ownerId: '1', attackHurts });
    // The drops have their records at once, while none has landed yet. Their keys join the id and
    // the templateId, which keeps the two swords apart.
    expect([keysOf('d'), landings.length, staged.role.targetLockId]).toEqual([[`77_${SWORD}`, `78_${SWORD}`], 0, '']);
    boss.dispose();
    passTime(1000);
    expect([deaths.length, told.length, landings.length, bystander.liveType]).toEqual([1, 1, 2, 1]);
    // Ends the hang and with it both the drops and the monsters left on the scene.
    staged.controller.stopHangClearMonsterDrops();
    expect([keysOf('d'), keysOf('m')]).toEqual([[], []]);
  });
});

describe('the hunt', () => {
  test('the role goes for a boss, else for the nearest monster that lives', () => {
    const { controller, role } = staged;
    // Replaced by a stub, so that the role stays where it is and the distances below hold.
    const attacks = vi.spyOn(role, 'seekAttack').mockImplementation(() => {});
    // The dead wolf stands on the role's own cell and would be nearest. The wolves at -2 and 2
    // columns are equally far, and the one added later is expected to win.
    const [dead, far, , later] = [0, 4, -2, 2].map(columns => staged.addMonster(WOLF, staged.beside(columns, 0)));
    dead!.liveVO!.hp = 0;
    expect(controller.hasMonDropInRange()).toBe(false);
    GameData.tagpoint = staged.beside(0, 0);
    controller.hasMonDropInRange();
    // Seen from 5 columns off, the wolf at 4 is 1 away and the one at 2 is 3 away.
    expect(controller.getMinDisMonster(staged.beside(5, 0).x, 12)).toBe(far);
    // At 6 columns the boss is farther than every living wolf, so only its rank can make the role
    // choose it.
    const boss = addBoss({ equip: [], items: [] }, 6);
    controller.hasMonDropInRange();
    expect(attacks.mock.calls).toEqual([[later!.mParam], [boss.mParam]]);
    passTime(4200);
    // Five monsters were added, and after this time one of them has gone.
    expect(keysOf('m')).toHaveLength(4);
  });

  test('it walks within reach of a monster and uses a skill', () => {
    const uses = hear(ModuleCommand.Avatar_UseSkill);
    const wolf = staged.addMonster(WOLF, { x: 20, y: 9 });
    GameData.tagpoint = staged.beside(0, 0);
    staged.controller.searchNextMons();
    passTime(4000);
    // Exactly one skill is used within the 4 seconds, and its fourth argument is the target.
    expect(uses.map(([, , , target]) => target)).toEqual([wolf.mParam]);
    expect(roleCell()[0]).toBeGreaterThan(12);
  });

  test.each([
    { trouble: 'is the only one', points: [[11, 12]], notices: 0 },
    { trouble: 'lies outside the map', points: [[36, 12]], notices: 1 },
    { trouble: 'is an islet', points: [[26, 24]], notices: 0 },
    { trouble: 'is blocked', points: [[12, 13]], notices: 0 },
  ])('after a hang point that $trouble it sweeps the map', ({ points, notices: told }) => {
    GodStoneConfig.getInstance().getGuajiMode(1)!.pointVOs = points.map(([x, y]) => new PointVO(x, y));
    staged.role.isFight = true;
    const goals = new Set<string>();
    for (let second = 0; second < 40; second++) {
      passTime(1000);
      goals.add(`${GameData.tagpoint?.x},${GameData.tagpoint?.y}`);
    }
    // The set may hold the hang point and one entry for no goal at all, so more than 4 entries
    // prove at least three other goals.
    expect([goals.size > 4, notices.length]).toEqual([true, told]);
  });
});

describe('jumps', () => {
  test.each([
    [14, 20, 800],
    [14, 24, 736],
    [6, 16, 480],
  ])('the arc from 10,20 to %i,%i is drawn towards x %i', (x, y, controlX) => {
    // With cells of 64 pixels, level ground puts x over the middle: 12 * 64 + 32 = 800. Otherwise
    // it lies one cell from the end with the smaller y, so going to 14,24 gives 11 * 64 + 32 = 736
    // and going to 6,16 gives 7 * 64 + 32 = 480.
    expect(arcControl({ x: 10, y: 20 }, { x, y })).toEqual({ x: controlX, y: Math.min(y, 20) * 64 + 32 - 500 });
  });

  // Puts the role on the cell where the chain starts. The listening begins after tellPosition, so
  // the returned list holds just what is told from then on and fills up as time passes.
  function stepOnChain(mount: number): unknown[][] {
    GameData.myHorseID = mount;
    staged.role.setFlickerPos(28, 20);
    staged.role.tellPosition();
    return hear(SceneEvent.RIDE_HORSE_STATE_CHANGE_EVENT);
  }

  test.each([
    { mount: 0, told: [] },
    { mount: 1001, told: [[1], [0]] },
  ])('a chain is jumped to its end with the mount $mount', ({ mount, told }) => {
    const [rides, ends] = [stepOnChain(mount), hear(SceneEvent.JUMP_COMPLETE)];
    passTime(1500);
    // A look in mid-jump: the role rides only if it has a mount.
    expect([staged.role.isJump, staged.role.isRideHorse]).toEqual([true, mount > 0]);
    passTime(3000);
    // A ride is told as a pair, 1 at its start and 0 at its end, and without a mount nothing is
    // told.
    expect([roleCell(), ends.length, rides]).toEqual([[27, 31], 1, told]);
    expect([staged.role.canControl, staged.role.isRideHorse, keysOf('h')]).toEqual([true, false, []]);
  });

  test('the mount goes back alone when a boss has appeared meanwhile', () => {
    const rides = stepOnChain(1001);
    passTime(200);
    expect(rides).toEqual([[1]]);
    // Set when the ride has been told but the role has not left its cell, so the jump is dropped
    // and the role stays at 28,20.
    GlobalFlags.bossFighting = true;
    passTime(3000);
    // Reset before the check, so that a failing one cannot leave the flag set for later tests.
    GlobalFlags.bossFighting = false;
    expect([roleCell(), staged.role.isRideHorse, keysOf('h'), rides]).toEqual([[28, 20], false, [], [[1], [0]]]);
  });

  test('a mount that is lost in mid-jump is still told to be back', () => {
    const rides = stepOnChain(1001);
    passTime(1500);
    // From here the id no longer names a mount, yet the 1 already told still needs its 0.
    GameData.myHorseID = 0;
    passTime(3000);
    expect([staged.role.isRideHorse, keysOf('h'), rides]).toEqual([false, [], [[1], [0]]]);
  });

  // The three times fall at the ride's start, in mid-jump and near its end, as the tests above
  // show.
  test.each([200, 1500, 3000])('a change of map %i ms into a ride ends it', ms => {
    const rides = stepOnChain(1001);
    passTime(ms);
    staged.goToChapter(2);
    // Long enough for the rest of the jump to run out, so a step left over would show as a wrong
    // cell or a second 0.
    passTime(4000);
    const { isJump, isRideHorse, canControl } = staged.role;
    expect([roleCell(), isJump, isRideHorse, canControl, rides]).toEqual([[9, 10], false, false, true, [[1], [0]]]);
    expect(staged.role.head.layer.displayed).toBe(true);
  });
});

describe('a scene', () => {
  test('fills the stage or, in a fight, keeps to its middle when the stage changes', () => {
    const places = [720, 1000, 700].map(width => {
      stage.size(width, 1280);
      passTime();
      return [staged.main, staged.fight].flatMap(({ x, y }) => [x, y]);
    });
    // Each row holds x and y of the main scene, then of the fight. At width 1000 the fight moves
    // right by (1000 - 720) / 2 = 140, while the main scene stays at 0,0.
    expect(places).toEqual([
      [0, 0, 0, -140],
      [0, 0, 140, -140],
      [0, 0, 0, 0],
    ]);
  });

  test('shows only the later of two pictures, and none after it has left', async () => {
    const loaded = hear(SceneEvent.MapoLoadComplete);
    stage.addChild(staged.fight);
    // Both loads start without waiting, so the first is overtaken while still under way and must
    // not be reported.
    for (const mapId of [201_007, 201_006]) staged.fight.startLoadMap(mapId);
    await settle();
    staged.fight.startLoadMap(201_007);
    // The scene leaves while the third load is under way, so its picture must not be reported
    // either.
    staged.closeFight();
    await settle();
    expect(loaded).toEqual([[201_006]]);
  });

  test('stays on its map when asked for the same, a picture, or one without cells', () => {
    const loaded = hear(SceneEvent.MapoLoadComplete);
    // Without cells for any map, the request for 120002 has to fail, which leaves a fault that
    // names it.
    vi.spyOn(staged.main.mapoLoader, 'getMapVO').mockReturnValue(undefined);
    for (const mapId of [120_001, 201_006, 120_002])
      DispatchManager.dispatchEvent(ModuleCommand.START_CHANGE_MAP, mapId);
    expect([loaded, keysOf('p'), `${takeFaults()}`]).toEqual([[], ['1'], expect.stringContaining('120002')]);
  });

  test('asks for a drop that is clicked', async () => {
    const asked = hear(ModuleCommand.PICKUP_DROP);
    staged.main.canControlMove = true;
    staged.refresher.addDropList([new DropVO('d', TOKEN, [], 11, 12)], staged.main);
    await settle();
    // The thing is found by its joined key, and the click goes 30 pixels above its origin. The
    // request then carries only the server's id.
    const { x, y } = staged.main.sceneBG.elementLayer.playerDic(`d_${TOKEN}`)!.toStage({ x: 0, y: -30 });
    point('pointerdown', x, y);
    point('pointerup', x, y);
    expect(asked).toEqual([['d']]);
  });
});
