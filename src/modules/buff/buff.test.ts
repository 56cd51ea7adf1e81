import { describe, expect, onTestFinished, test, vi } from 'vitest';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { GameData } from '#data/GameData';
import { ItemConfig } from '#data/items/ItemConfig';
import { BuffConfig } from '#data/skills/BuffConfig';
import { StatusType } from '#data/skills/StatusType';
import { Box, loader, raisePointer } from '#engine';
import { open, passTime, until } from '#engine/headless/headless';
import { loseSession, playGame, push } from '#local/headless';
import { GlobalFlags } from '#tables/GlobalFlags';
import { ModuleCommand } from '#tables/ModuleCommand';
import { SceneConst } from '#tables/SceneConst';
import { BodyAnimator } from '#ui/bodies/BodyAnimator';
import type { AnimEffect } from '#ui/effects/AnimEffect';
import { LayerManager } from '#ui/layers/LayerManager';
import { unitsIn } from '#world/magic/headless';
import { MagicConfig } from '#world/magic/MagicConfig';
import { settle } from '../base/headless';
import { FuncIconModule } from '../funcIcon/FuncIconModule';
import { stageScene } from '../scene/headless';
import { BuffIconUtil } from './BuffIconUtil';
import { BuffModule } from './BuffModule';
import type { BuffIcon } from './view/BuffIcon';
import type { BuffItem_mobile } from './view/BuffItem_mobile';
import type { BuffPanel_mobile } from './view/BuffPanel_mobile';
import type { BuffTipView } from './view/BuffTipView';
import type { StarBuffIcon } from './view/StarBuffIcon';

const Buff = { invisible: 14, safe: 17, shield: 101, frozen: 111, broken: 115, gathering: 201 };
const buffs = () => BuffModule.getInstance();
const own = () => buffs().getLeadRoleBuffList();
const ownIds = () => own().map(({ buffMode }) => buffMode.id);
const record = (id: number, ms: number, num = 1, ...exts: string[]) => ({ id, expireTime: `${ms}`, num, exts });

/** How many pictures of a buff's effect the role has on it. */
function effectsOf(id: number): number {
  const { effect } = BuffConfig.getInstance().getBuffById(id)!;
  const { effectID } = MagicConfig.getInstance().getMagicArgs(effect!)!.effects![0]!;
  return unitsIn(GameData.leadRole!).filter(unit => 'resId' in unit && unit.resId === effectID).length;
}

async function stageBuffs() {
  const staged = await stageScene();
  buffs().initClientBuff();
  await Promise.all(['mainUI', 'mainUI_mobile'].map(name => loader.request(`res/ui/${name}.json`, 'atlas')));
  return staged;
}

test('the role enters with two buffs, of which one runs out, and the server gives and takes others', async () => {
  const { player } = await playGame();
  const targetId = GameData.roleUUID!;
  await until(() => own().length === 2);
  expect([Buff.gathering, Buff.shield].map(effectsOf)).toEqual([1, 1]);
  await settle(6500);
  expect([ownIds(), [Buff.gathering, Buff.shield].map(effectsOf)]).toEqual([[Buff.gathering], [1, 0]]);

  await push(player, 'AddBattleBuff_C', { targetId, buff: record(Buff.frozen, -1) });
  await push(player, 'AddBattleBuff_C', { targetId, buff: record(999, -1) });
  const nameless = { ...BuffConfig.getInstance().getBuffById(Buff.safe)!, name: undefined };
  vi.spyOn(BuffConfig.getInstance(), 'getBuffById').mockReturnValueOnce(nameless);
  await push(player, 'BuffListInfo_C', { type: 3, buffList: [Buff.safe] });
  expect(ownIds()).toEqual([Buff.gathering, Buff.frozen, Buff.safe]);
  expect(StatusType.isAddStatusType(targetId, StatusType.noMoveTypes)).toBe(4);
  await push(player, 'RemoveBattleBuff_C', { targetId, buffId: [Buff.frozen, 999] });
  await push(player, 'BuffListInfo_C', { type: 2, buffList: [Buff.safe] });
  expect([ownIds(), StatusType.isAddStatusType(targetId, StatusType.noMoveTypes)]).toEqual([[Buff.gathering], 0]);
}, 60_000);

test('what the server has taken away while the link was down is gone after the next login', async () => {
  const { world, player } = await playGame();
  await push(player, 'AddBattleBuff_C', { targetId: GameData.roleUUID!, buff: record(Buff.frozen, -1) });
  await loseSession(world);
  await until(() => own().length === 2);
  expect(ownIds()).toEqual([Buff.gathering, Buff.shield]);
});

test('a star buff of the role stands on the main screen for as long as it lasts', async () => {
  const { player } = await playGame();
  await until(() => own().length === 2);
  const stars = FuncIconModule.getInstance().funcIconView!.topBuffIcon.children as StarBuffIcon[];
  ItemConfig.starBuff.add(Buff.safe);
  onTestFinished(() => ItemConfig.starBuff.clear());
  await push(player, 'AddBattleBuff_C', { targetId: GameData.roleUUID!, buff: record(Buff.safe, 2500, 1, '230102') });
  expect(stars.map(star => [star.buffId, star.onStage, star.seconds.text])).toEqual([[Buff.safe, true, '3S']]);
  await settle(3000);
  expect(stars).toEqual([]);
}, 60_000);

describe('on the scenes', () => {
  test('a buff that comes again lasts anew, and a death takes only those of battle', async () => {
    const { role } = await stageBuffs();
    buffs().addClientBuff(Buff.gathering);
    buffs().addClientBuff(Buff.frozen, 1000);
    passTime(800);
    DispatchManager.dispatchEventN(ModuleCommand.ADD_AND_REMOVE_BUFF, [`${Buff.frozen}`]);
    passTime(1000);
    expect(buffs().getBuffTime(role.mParam, Buff.frozen)).toBeCloseTo(4000, -2);
    expect(StatusType.isAddStatusType(role.mParam, StatusType.stoneTypes)).toBe(4);
    DispatchManager.dispatchEventN(ModuleCommand.REMOVE_ALL_BUFF, role.mParam, true);
    expect([ownIds(), StatusType.isAddStatusType(role.mParam, StatusType.stoneTypes)]).toEqual([[Buff.gathering], 0]);
  });

  test('what ends during a fight leaves the role too, and fighters lose their buffs with the fight', async () => {
    const staged = await stageBuffs();
    buffs().addClientBuff(Buff.invisible, 2000);
    expect(staged.role.alpha).toBe(SceneConst.alpha);
    await Promise.all([staged.openFight(), settle()]);
    const double = staged.addPlayer({ x: -200, y: 900 }, { userId: staged.role.mParam });
    const hero = staged.addHero(101, double.mParam).mParam;
    buffs().addClientBuff(Buff.invisible, 500);
    expect(buffs().getBuffTime(hero, Buff.invisible)).toBe(500);
    buffs().addClientBuff(Buff.shield, -1, { actorId: hero });
    passTime(800);
    expect([staged.role.alpha, buffs().isAddBuff(hero, Buff.invisible)]).toEqual([1, false]);
    staged.closeFight();
    passTime(400);
    expect(BuffConfig.allBuffedLiveDict.size).toBe(0);
  });

  test('a buff that comes behind a large window is seen afterwards, and stays at the height of its bearer', async () => {
    const { role } = await stageBuffs();
    const look = () => (unitsIn(role) as AnimEffect[]).map(({ onlyKey, life, y }) => ({ onlyKey, life, y }))[0]!;
    GlobalFlags.hasBigPanel = true;
    buffs().addClientBuff(Buff.shield);
    GlobalFlags.hasBigPanel = false;
    const onFoot = look();
    role.setEquipId(BodyAnimator.HORSE, 1001);
    await until(() => role.rideChangeH, 'the mount');
    await settle();
    const mounted = look();
    buffs().removeClientBuff(Buff.shield);
    buffs().addClientBuff(Buff.shield);
    const fresh = look();
    expect(mounted).toEqual({ ...onFoot, y: fresh.y });
    role.setEquipId(BodyAnimator.HORSE, 0);
    await settle();
    expect(look()).toEqual({ ...fresh, y: onFoot.y });
    expect(fresh.y).toBeLessThan(onFoot.y);
  });

  test('the list shows the shortest first, takes no markup from the server, and follows changes', async () => {
    const { role } = await stageBuffs();
    buffs().addPlayerBuffs(role.mParam, [record(Buff.gathering, -1, 1, '<b>'), record(Buff.broken, 5000, 3, '30')]);
    DispatchManager.dispatchEventN(ModuleCommand.SHOW_BUFF_STATE, role.mParam);
    const list = LayerManager.tip.currTip as BuffPanel_mobile;
    const rows = list.rows.children as BuffItem_mobile[];
    expect(rows.map(row => [row.nameTxt.text, row.numTxt.text, row.timeTxt.text, row.line.visible])).toEqual([
      ['破甲', 'x3', '(剩余5秒)', true],
      ['聚灵', '', '(永久)', false],
    ]);
    expect(rows[1]!.descTxt.text).toContain('&lt;b&gt;');
    buffs().removePlayerAllBuff(role.mParam);
    passTime();
    expect([list.rows.numChildren, list.noStateTip.visible]).toEqual([0, true]);
  });

  test('icons stand in rows, one for each buff, and tell of it while the pointer rests', async () => {
    const { role } = await stageBuffs();
    const [box, stars] = [open(Box), open(Box).size(420, 70)];
    const all = [17, 101, 102, 103, 201, 112, 115].map(id => record(id, -1));
    buffs().addPlayerBuffs(role.mParam, all);
    for (const buff of own()) BuffIconUtil.addBuff(box, buff);
    buffs().addPlayerBuff(role.mParam, record(Buff.broken, 2500, 3, '230102'));
    BuffIconUtil.addBuff(box, own().at(-1)!);
    BuffIconUtil.addStarBuff(stars, own().at(-1)!);
    const [last, star] = [box.children.at(-1) as BuffIcon, stars.children[0] as StarBuffIcon];
    expect([box.numChildren, last.x, last.y, last.num.text]).toEqual([7, 0, 26, '3']);
    expect([star.x, star.seconds.text]).toEqual([350, '3S']);

    passTime(900);
    raisePointer('over', last);
    expect([star.seconds.text, (LayerManager.tip.currTip as BuffTipView).text.text]).toEqual([
      '2S',
      expect.stringMatching(/#ff0000'>破甲.*\(剩余：1秒\)$/),
    ]);
    raisePointer('out', last);
    BuffIconUtil.removeBuff(box, Buff.safe);
    BuffIconUtil.removeStarBuff(stars, Buff.broken);
    expect([LayerManager.tip.currTip, last.x, last.y, stars.numChildren]).toEqual([null, 130, 0, 0]);
  });
});
