import { describe, expect, test, vi } from 'vitest';
import { useNotice } from '#core/globals';
import { hear } from '#core/headless';
import { Connection } from '#core/net/Connection';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { BagData } from '#data/bag/BagData';
import { DouFaConfig } from '#data/contests/DouFaConfig';
import { GameData } from '#data/GameData';
import { SettingManager } from '#data/SettingManager';
import { GodStoneConfig } from '#data/scene/GodStoneConfig';
import { SkillConfig } from '#data/skills/SkillConfig';
import { click, passTime, until } from '#engine/headless/headless';
import { StageVisibility } from '#game/StageVisibility';
import { bagOf } from '#local/Bag';
import { settingsOf } from '#local/features/setting';
import { loseSession, playGame, push } from '#local/headless';
import type { Player } from '#local/Player';
import type { World } from '#local/server';
import { openWindow, settle } from '#modules/base/headless';
import { finishFight } from '#modules/fight/headless';
import { GuideManager } from '#modules/guide/GuideManager';
import type { GuideStepVO } from '#modules/guide/GuideStepVO';
import { MainUIModule } from '#modules/mainUI/MainUIModule';
import { ZdfsShenModule } from '#modules/zdfs/ZdfsShenModule';
import { ClientConst } from '#tables/ClientConst';
import { Cmd } from '#tables/Cmd';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { GlobalFlags } from '#tables/GlobalFlags';
import { ModuleCommand } from '#tables/ModuleCommand';
import { SceneEvent } from '#tables/SceneEvent';
import { LayerManager } from '#ui/layers/LayerManager';
import { Alert } from '#ui/messages/Alert';
import { define } from '#world/magic/headless';
import { SceneController } from '#world/scene/SceneController';
import { DropItem } from '#world/things/DropItem';
import { changeDigSetting, DigSetting } from './digSettings';
import { GodStoneModule } from './GodStoneModule';
import { offeredPiece, playUntil } from './headless';
import { actorOf, heroes, mainMap, monsters } from './hunt/mainScene';

const SLOW = { timeout: 120_000 };
const LATE_MS = 600_000;
/** The heartbeat misses two replies in this time. */
const SILENCE_MS = 11_600;
const RECONNECT_MS = 3000;
/** Between the taps of the slowest. */
const DOUBLE_TAP_MS = 470;
/** Above all that is dug, so that nothing stops the digging. */
const NO_QUALITY = 10;
/** The grown role wears a weapon of quality 3. */
const WEAPON = { weak: 10111, strong: 10116 };
/** The fight of no mode is one against a monster. */
const NO_MODE = 1;

const raise = DispatchManager.dispatchEventN;
const screen = () => MainUIModule.getInstance().moduleUI!;
const drops = () => mainMap()!.elementLayer.allLiveThing.filter(thing => thing instanceof DropItem);
const piecesInBag = () => BagData.getInstance().getAllBagEquip([BagData.ROLE_EQUIP]);
const question = () =>
  Object.values(LayerManager)
    .flatMap(layer => layer?.children ?? [])
    .find(node => node instanceof Alert);

function digAutomatically(): void {
  changeDigSetting(DigSetting.quality, NO_QUALITY);
  raise(ModuleCommand.AUTO_DIG_START);
}

async function moreDigs(player: Player, count: number): Promise<void> {
  const goal = player.deeds.total('stone.decomposed') + count;
  await playUntil(() => player.deeds.total('stone.decomposed') >= goal, `${count} more digs`, count * 15_000);
}

test('the role hunts by itself: packs come up on cells of their own, fall, and never hurt it', SLOW, async () => {
  await playGame();
  const deaths = hear(ModuleCommand.ROLE_DEAD_EVENT);
  const { hp } = GameData.roleVO;
  await playUntil(() => monsters().length, 'a pack');
  expect(new Set(monsters().map(({ liveVO }) => `${liveVO!.initX},${liveVO!.initY}`)).size).toBe(3);
  await playUntil(() => deaths.length >= 9, 'three packs to fall', 60_000);
  expect(GameData.roleVO.hp).toBe(hp);
});

test.each([
  ['a channel', 'magicType="9" isMutiAttack="1"', 'count="3" demageGap="300"'],
  ['volleys', 'magicType="2" damageDelay="400"', 'count="3" timeGap="100" demageCount="10" demageGap="80"'],
  ['a stream', 'magicType="15"', 'count="3" demageGap="300"'],
])('the further hits of %s begin no plays of their own, and the hunt goes on', SLOW, async (_, attributes, record) => {
  await playGame();
  const skills = GameData.roleVO.skillIds!.map(
    id => `<magic skillId="${id}" runId="1" ${attributes}><special bulletID="1" ${record}/></magic>`,
  );
  define(skills.join(''));
  const [deaths, hits] = [hear(ModuleCommand.ROLE_DEAD_EVENT), hear(ModuleCommand.Avatar_UseSkill)];
  await playUntil(() => deaths.length >= 9 || hits.length > 100, 'three packs to fall', 60_000);
  expect(deaths.length).toBeGreaterThanOrEqual(9);
});

test('the further hits of a monster hurt nobody either, though its skill has several targets', SLOW, async () => {
  await playGame();
  await playUntil(() => monsters().length, 'a pack');
  for (const { liveVO } of monsters()) {
    Object.assign(liveVO!, { hp: 1e6, remainBlood: 1e6 });
    Object.assign(SkillConfig.getInstance().getSkillMode(liveVO!.defaultSkill)!.levels[0]!, { skillTargetNums: 3 });
    define(`<magic skillId="${liveVO!.defaultSkill}" runId="1" magicType="15"><special bulletID="1" count="3"/></magic>`);
  }
  const { calls } = vi.spyOn(SceneController.getInstance(), 'onInjuryHandler').mock;
  const hurts = () => calls.flatMap(([{ ownerId, attackHurts = [] }]) => (ownerId.startsWith('m') ? attackHurts : []));
  await playUntil(() => hurts().length >= 9, 'three attacks of three hits');
  expect(hurts()).toEqual(hurts().map(() => ({ targetId: GameData.roleUUID, changeHp: 0 })));
});

describe('digging by hand', SLOW, () => {
  test('a piece that was left undecided lies on the ground again after the login', async () => {
    await playGame({ situations: ['stoneUndecided'] });
    expect(drops()).toHaveLength(1);
    await offeredPiece();
  });

  test('a piece that is offered before the worn ones are known gets its rival when they are', async () => {
    const { player } = await playGame();
    player.grant(`${WEAPON.weak},1`);
    const panel = await offeredPiece();
    const { dataSource: piece, orgSource: rival } = panel;
    BagData.getInstance().deleteRoleEquipItem(BagData.ROLE_EQUIP_TYPE, piece!.type, piece!.subType);
    expect([panel.orgSource, panel.btnBroken.visible]).toEqual([undefined, false]);
    bagOf(player).tellWorn();
    await settle();
    expect([panel.orgSource?.id, panel.btnBroken.visible]).toEqual([rival!.id, true]);
  });

  test('a change of body reaches the piece on offer, the heroes in the scene and the mount on the main screen', async () => {
    const { player } = await playGame({ situations: ['zdfsChosen'] });
    player.grant(`${WEAPON.weak},1`);
    const panel = await offeredPiece();
    const seen = () => [!!panel.orgSource, heroes().length, screen().horseBody.visible];
    raise(SceneEvent.RIDE_HORSE_STATE_CHANGE_EVENT, 1);
    expect(seen()).toEqual([true, 3, false]);
    openWindow(FunctionUIConst.UI_ZDFS);
    await settle();
    const { moduleUI: window, shenPanel: page } = ZdfsShenModule.getInstance();
    click(window!.btnTab.items[1]!);
    click(page!.btn_sz);
    await settle();
    raise(SceneEvent.RIDE_HORSE_STATE_CHANGE_EVENT, 0);
    expect(seen()).toEqual([false, 0, true]);
  });

  test.each<[string, (world: World) => unknown]>([
    ['a new login', loseSession],
    // The bag is looked at before the server has told of it.
    ['the quick login', () => [raise(ModuleCommand.Quick_Login_Enter), passTime(50)]],
  ])('a piece whose wearing was lost with the link is offered no longer after %s', async (_, comeBack) => {
    const { world, player } = await playGame();
    const { link } = world.game;
    player.grant(`${WEAPON.strong}|${ClientConst.digProps}`);
    const panel = await offeredPiece();
    click(panel.chk);
    link.onRequest = name => name === 'EquipInstall_S' && (link.delay = LATE_MS);
    click(panel.btnReplace);
    await until(() => link.delay, 'the request');
    link.delay = 0;
    await comeBack(world);
    await settle(1000);
    expect(panel.onStage).toBe(false);
    click(screen().boxFightBoss);
    await playUntil(() => GlobalFlags.currBossId, 'the boss');
  });

  test('two taps spend one token; the boss drops a piece, which is worn and raises the power', async () => {
    const { player } = await playGame({ situations: ['newRole', 'guidesBehind', 'stoneLastTokens'] });
    const { power } = GameData.roleVO;
    click(screen().boxFightBoss);
    click(screen().boxFightBoss);
    await playUntil(() => GlobalFlags.currBossId, 'the boss');
    expect(actorOf(GlobalFlags.currBossId)?.liveVO?.isBoss).toBe(true);
    expect(drops()).toHaveLength(0);
    click(screen().boxFightBoss);

    const panel = await offeredPiece();
    expect([bagOf(player).balanceOf(ClientConst.digProps), drops().length]).toEqual([2, 1]);
    expect([panel.btnReplace.label, panel.btnBroken.visible]).toEqual(['穿 戴', false]);
    const gain = panel.dataSource!.power;
    click(panel.btnReplace);
    click(panel.btnReplace);
    await settle(1500);
    expect(Math.abs(GameData.roleVO.power - power - gain)).toBeLessThanOrEqual(1);
    expect([panel.onStage, GlobalFlags.diging, GlobalFlags.bossFighting, drops().length]).toEqual([
      false,
      false,
      false,
      0,
    ]);
  });

  test('a refused dig, and one without equipment, leave the button working', async () => {
    const { player } = await playGame();
    changeDigSetting(DigSetting.consumeNum, 5);
    click(screen().boxFightBoss);
    await settle(200);
    expect([GlobalFlags.diging, player.deeds.total('dug')]).toEqual([false, 0]);

    GlobalFlags.diging = true;
    await push(player, 'StoneDig_C', { num: 2 });
    await playUntil(() => GlobalFlags.currBossId, 'the boss');
    expect(actorOf(GlobalFlags.currBossId)?.liveVO?.hpMax).toBe(2);
    await playUntil(() => !GlobalFlags.diging, 'the end of the dig');
  });

  test('the refusal of an earlier request does not end the wait for a dig', async () => {
    const { world } = await playGame();
    const link = Connection.getInstance();
    world.game.link.silent = true;
    link.sendMessage({}, Cmd.BackpackList_S);
    click(screen().boxFightBoss);
    const waits = ['the bag', 'the dig'].map(message => {
      link.dispatchEvent(Cmd.Exception_C, { code: 1, message });
      return GodStoneModule.getInstance().digging.isUnderWay;
    });
    expect(waits).toEqual([true, false]);
  });

  test('pieces are offered one after the other, and a bad choice is asked about', async () => {
    const { player } = await playGame();
    const coins = GameData.roleVO.coins;
    player.grant(`${WEAPON.weak}|${WEAPON.strong}`);
    const panel = await offeredPiece();
    expect(panel.dataSource?.tempId).toBe(WEAPON.strong);
    click(panel.btnBroken);
    await settle();
    expect(piecesInBag()).toHaveLength(2);
    click(question()!.okButton);
    await settle(2000);
    expect([panel.dataSource?.tempId, GameData.roleVO.coins > coins]).toEqual([WEAPON.weak, true]);

    // The piece goes while the question stands: the question goes with it.
    click(panel.btnReplace);
    expect(question()).toBeDefined();
    GodStoneModule.getInstance().sendSocketMessage({ ids: [panel.dataSource!.id] }, Cmd.StoneBreakDown_S);
    await settle();
    expect([question(), panel.onStage, drops().length]).toEqual([undefined, false, 0]);
  });

  test('the second half of a double tap decides on no piece that comes up under the finger', async () => {
    const { player } = await playGame();
    player.grant(`${WEAPON.weak}|${WEAPON.weak}`);
    const panel = await offeredPiece();
    click(panel.btnBroken);
    await settle(DOUBLE_TAP_MS);
    click(panel.btnBroken);
    await settle();
    expect([piecesInBag().length, panel.onStage]).toEqual([1, true]);
  });

  test('the tick follows settings that come later than the piece, which a tap at that moment does not put on', async () => {
    const { player } = await playGame();
    player.grant(`${WEAPON.strong}`);
    const panel = await offeredPiece();
    click(panel.chk);
    await settle();
    const { text } = settingsOf(player);
    click(panel.chk);
    await push(player, 'HangSendSetting_C', { setting: text });
    click(panel.btnReplace);
    await settle();
    expect([panel.chk.selected, SettingManager.autoBroken, panel.onStage]).toEqual([true, true, true]);
  });

  test('the replaced piece is taken apart when the box is ticked', async () => {
    const { player } = await playGame();
    player.grant(`${WEAPON.strong}`);
    const panel = await offeredPiece();
    click(panel.chk);
    click(panel.btnReplace);
    await settle(2000);
    expect([player.deeds.total('stone.decomposed'), piecesInBag().length, panel.onStage]).toEqual([1, 0, false]);
  });
});

describe('digging automatically', SLOW, () => {
  test('starts in its window, waits at a wanted piece, and stops without tokens', async () => {
    const { player } = await playGame({ situations: ['stoneLastTokens', 'stoneQuickDig'] });
    const { speed } = GameData.roleVO;
    const opened = hear(ModuleCommand.OPEN_WINDOW_BY_ID);
    openWindow(FunctionUIConst.UI_STONE_AUTO);
    await settle();
    click(GodStoneModule.getInstance().moduleUI!.panelView.btnStart);
    expect([GodStoneModule.getInstance().isPop, GameData.roleVO.speed]).toEqual([false, 2 * speed]);

    const panel = await offeredPiece();
    await settle(10_000);
    expect([player.deeds.total('dug'), SettingManager.autoDig]).toEqual([1, true]);
    changeDigSetting(DigSetting.quality, NO_QUALITY);
    click(panel.btnReplace);
    await settle();
    if (question()) click(question()!.okButton);
    await playUntil(() => !SettingManager.autoDig, 'the last token', 60_000);
    expect([player.deeds.total('dug'), piecesInBag().length, GameData.roleVO.speed]).toEqual([3, 0, speed]);
    expect(opened.at(-1)).toEqual([FunctionUIConst.UI_PROPS_GET_WAY, [ClientConst.digProps, 1]]);
  });

  test('goes on through a fight, a hidden page and a change of map, but not through a new login', async () => {
    const { world, player } = await playGame();
    digAutomatically();
    await moreDigs(player, 2);

    raise(ModuleCommand.START_FIGHT, NO_MODE, 1, 15);
    await playUntil(() => GodStoneModule.getInstance().hangUp.isSimulated, 'the fight');
    await moreDigs(player, 2);
    expect([GlobalFlags.isTurnFight, monsters().length]).toEqual([true, 0]);
    await finishFight();
    await moreDigs(player, 2);

    const page = new StageVisibility();
    page.onStageVisible(false);
    await moreDigs(player, 3);
    page.onStageVisible(true);
    await moreDigs(player, 2);

    GameData.chapter = 2;
    raise(ModuleCommand.START_CHANGE_MAP, GodStoneConfig.getInstance().getGuajiMode(2)!.mapId);
    await moreDigs(player, 8);
    await settle(200);
    expect([SettingManager.autoDig, piecesInBag().length, drops().length]).toEqual([true, 0, 0]);

    await loseSession(world);
    await settle(1000);
    expect([SettingManager.autoDig, GameData.leadRole!.isFight]).toEqual([false, true]);
  });

  test('complains no more, after a new login, of a piece whose end was lost with the link', async () => {
    const { world } = await playGame();
    const { link } = world.game;
    const notices: string[] = [];
    useNotice(text => notices.push(text));
    digAutomatically();
    link.onRequest = name => name === 'StoneBreakDown_S' && (link.delay = LATE_MS);
    await playUntil(() => link.delay, 'the request');
    const lost = Connection.getInstance();
    passTime(SILENCE_MS);
    link.onRequest = undefined;
    link.delay = 0;
    await until(() => !lost.connected, 'the end of the link');
    GameData.roleVO.isEnterScene = false;
    passTime(RECONNECT_MS);
    await until(() => GameData.roleVO.isEnterScene, 'the scene');
    notices.length = 0;
    await settle(4000);
    expect(notices).toEqual([]);
  });

  test('misses no answer that waits until a fight has come up', async () => {
    const { world } = await playGame();
    const notices: string[] = [];
    useNotice(text => notices.push(text));
    digAutomatically();
    let isAsked = false;
    world.game.link.onRequest = name => {
      if (name !== 'StoneBreakDown_S' || isAsked) return;
      isAsked = true;
      Connection.getInstance().suspend(Cmd.TurnbaseMultiFight_C);
    };
    await playUntil(() => isAsked, 'the request');
    await settle(4000);
    expect(notices).toEqual([]);
  });

  test('a boss that stands where a jump begins is fought there, and the jump follows', async () => {
    const { player } = await playGame();
    const [jump] = GodStoneConfig.getInstance().getGuajiMode(1)!.jumps!;
    const landings = hear(SceneEvent.JUMP_COMPLETE);
    await playUntil(() => GameData.tagpoint?.x === jump!.x && GameData.tagpoint.y === jump!.y, 'the jump', 120_000);
    digAutomatically();
    await moreDigs(player, 1);
    expect(landings).toHaveLength(0);
    await playUntil(() => landings.length, 'the landing', 8000);
    expect(GlobalFlags.bossFighting).toBe(false);
  });

  test('the hunt goes on beyond every jump, and never turns back to where it began', async () => {
    await playGame({ situations: ['newRole', 'guidesBehind'] });
    const [jump] = GodStoneConfig.getInstance().getGuajiMode(1)!.jumps!;
    for (let lap = 0; lap < 4; lap++) {
      await playUntil(() => GameData.leadRole!.isJump, 'the jump', 120_000);
      await playUntil(() => !GameData.leadRole!.isJump, 'the landing');
      await settle(1000);
      expect(GameData.tagpoint).not.toMatchObject({ x: jump!.x, y: jump!.y });
    }
  });

  test('a boss that is dug in mid-jump comes down where the role lands', async () => {
    await playGame({ situations: ['newRole', 'guidesBehind'] });
    const { destPoint } = GodStoneConfig.getInstance().getGuajiMode(1)!.jumps!.at(-1)!;
    await playUntil(() => GameData.leadRole!.isJump, 'the jump', 120_000);
    click(screen().boxFightBoss);
    await playUntil(() => GlobalFlags.currBossId, 'the boss');
    expect(actorOf(GlobalFlags.currBossId)!.liveVO).toMatchObject({ mX: destPoint!.x, mY: destPoint!.y });
    await offeredPiece();
  });

  test('pauses for a forced step of the guide that bears no panel, and stays off if the player stops it then', async () => {
    const { player } = await playGame();
    const step = { isForced: true, extraClose: [FunctionUIConst.UI_STONE_LEVEL] } as unknown as GuideStepVO;
    vi.spyOn(GuideManager.getInstance(), 'currStepVO', 'get').mockReturnValue(step);
    raise(ModuleCommand.AUTO_DIG_START);
    player.grant(`${WEAPON.strong}`);
    await playUntil(() => !SettingManager.autoDig, 'the pause');
    expect([SettingManager.preAutoDig, GodStoneModule.getInstance().decisions.equipRelace.onStage]).toEqual([
      true,
      false,
    ]);
    raise(ModuleCommand.STOP_AUTO_ATTACK_BOSS);
    expect(SettingManager.preAutoDig).toBe(false);
  });

  test('does not start while the duel tickets are full, if the player has asked for that', async () => {
    const { player } = await playGame();
    const { ticketCap } = DouFaConfig.getInstance();
    player.grant({ templateId: ClientConst.douFaProp, count: ticketCap });
    await playUntil(
      () => BagData.getInstance().getItemTotalNumByTempId(ClientConst.douFaProp) >= ticketCap,
      'the tickets',
    );
    changeDigSetting(DigSetting.fightFullStop, 1);
    digAutomatically();
    expect(SettingManager.autoDig).toBe(false);
  });
});
