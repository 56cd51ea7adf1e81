import { DispatchManager } from '#core/schedule/DispatchManager';
import { type DisplayNode, parseXml } from '#engine';
import { ModuleCommand } from '#tables/ModuleCommand';
import { AnimEffect } from '#ui/effects/AnimEffect';
import type { Player } from '#world/actors/Player';
import type { Hurt } from './data/Hurt';
import { MagicConfig } from './MagicConfig';
import { MagicManager } from './MagicManager';
import { sceneOf } from './MagicScene';
import { MagicUtil } from './MagicUtil';
import { spotOf } from './places';
import { SkillActionVO } from './SkillActionVO';
import { Parabola } from './unit/Parabola';

/** How often a use was called back, and how often its caster has passed the turn since. */
export interface Cast {
  callbacks: number;
  turns: number;
}

/** Adds elements to the file of the skill effects, in place of those with their keys. */
export function define(elements: string): void {
  const config = MagicConfig.getInstance();
  const unread = config.magicXMLMap ?? [];
  config.initXml(parseXml(`<Magics>${elements}</Magics>`));
  for (const key of config.magicXMLMap!.keys()) config.magicHash.delete(key);
  config.magicXMLMap = new Map([...unread, ...config.magicXMLMap!]);
}

export function hurtOf(target: Player, changeHp: number): Hurt {
  return { targetId: target.mParam, changeHp, hp: { value: target.liveVO!.hp + changeHp }, damageType: 0 };
}

/** Plays one whole skill use, as fights and the hunt do. The first target is the main one. */
export function cast(
  skillId: number,
  caster: Player,
  targets: Player[],
  change = -100,
  fields: Partial<SkillActionVO> = {},
): Cast {
  const seen = { callbacks: 0, turns: 0 };
  const use = SkillActionVO.create({
    skillId,
    ownerId: caster.mParam,
    targetUUId: targets[0]?.mParam ?? '',
    towardPoint: spotOf(targets[0] ?? caster),
    attackHurts: targets.map(target => hurtOf(target, change)),
    callBack: () => seen.callbacks++,
    ...fields,
  });
  const countTurn = (actor: unknown) => actor === caster && seen.turns++;
  DispatchManager.addEventListener(ModuleCommand.PLAY_NEXT_ROUND_FIGHT, countTurn, seen);
  MagicManager.getInstance().toResponseAttack(use, caster, MagicUtil.getSkillVO(skillId), sceneOf(caster)!);
  return seen;
}

/** The effect units anywhere below a node. */
export function unitsIn(node: DisplayNode): (AnimEffect | Parabola)[] {
  return node.children.flatMap(child =>
    child instanceof AnimEffect || child instanceof Parabola ? [child] : unitsIn(child),
  );
}
