/*
 * Plays the opening of a round on the field: treasures act first, then buffs tick, then passive
 * skills are shown. Hit points change at once, while blows are only handed back for the caller to
 * play. Revivals go ahead of the round's own blows, so whoever a treasure has felled rises before
 * anybody strikes.
 */
import { FaBaoConfig } from '#data/growth/FaBaoConfig';
import { SettingManager } from '#data/SettingManager';
import { BuffConfig } from '#data/skills/BuffConfig';
import type { BuffTriggerVO, FabaoTriggerVO, TurnbaseFightVO, TurnbaseHurtVO } from '#proto';
import { NumberKind } from '#world/overhead/NumberKind';
import type { Battlefield } from './Battlefield';
import { takeHit, takeHp } from './hits';
import { resolvePassive } from './passives';

/** How long the player gets to see each thing, in ms. */
const Pause = { revival: 1000, heal: 500, passives: 500 };
/** The `effType`s of treasures that change hit points. */
const WITH_NUMBER = [1, 2];
const BURNING = { type: 2, args: 4 };

/** Returns the revival that it brings about, if any. */
function triggerTreasure(field: Battlefield, { roleId, id, tvo: hit }: FabaoTriggerVO): TurnbaseHurtVO | undefined {
  const target = hit && field.actorOf(hit.targetId);
  if (!target || !field.actorOf(roleId)) return undefined;
  const change = Number(hit.changeValue);
  // On a revival this sets the hit's remaining points to 0, so the target falls now and rises with
  // the returned blow.
  const revival = takeHit(target, hit);
  field.showState(hit.state);
  if (id > 0) {
    field.sprites.zoom(roleId, [id]);
    // An id without a config entry gives NaN, which matches no `effType`, so no number flies.
    const effType = Number(FaBaoConfig.getInstance().faBaoDic.get(id)?.effType);
    if (WITH_NUMBER.includes(effType)) field.delayFlyBlood(target, change);
  } else field.showNumber(target, change);
  if (id <= 0 || !target.isAlive) field.showOwnHealth(target);
  return revival;
}

/** Whether it has healed. */
function tickBuff(field: Battlefield, { roleId, buffId, changeValue, hp }: BuffTriggerVO): boolean {
  const actor = field.actorOf(roleId);
  if (!actor) return false;
  const change = Number(changeValue);
  const buff = BuffConfig.getInstance().getBuffById(buffId);
  const burns = buff?.type === BURNING.type && Number(buff.args) === BURNING.args;
  // This leaves the bar as it was; `showOwnHealth` below follows it up.
  takeHp(actor, hp);
  if (change) field.showChange(actor, change, burns ? NumberKind.burn : NumberKind.plain);
  field.showOwnHealth(actor);
  return change > 0;
}

/** Shows what happens before anybody strikes. Gives the blows that follow, and how long they must wait at least. */
export function startRound(field: Battlefield, round: TurnbaseFightVO): { hurts: TurnbaseHurtVO[]; pause: number } {
  const revivals = round.fbTrigger.flatMap(trigger => triggerTreasure(field, trigger) ?? []);
  // The filter also does the work: each tick is applied here, and only those that healed are kept,
  // for the pause.
  const heals = round.buffList.filter(tick => tickBuff(field, tick));
  const passives = SettingManager.fightDetail ? round.psList : [];
  for (const { roleId, attrs, skillIds } of passives) {
    field.frame.showAttributeVOs(attrs, field.isLeft(roleId));
    for (const skill of skillIds) resolvePassive(field, skill, field.isLeft(roleId));
  }
  // An empty list counts as 0. One revival and two heals give [1000, 500, 0], so 1000: the longest
  // wait, not the sum.
  const pauses = [revivals.length && Pause.revival, heals.length && Pause.heal, passives.length && Pause.passives];
  return { hurts: [...revivals, ...round.hurtList], pause: Math.max(...pauses) };
}
