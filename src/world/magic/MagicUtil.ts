import type { Point } from '#core/objects/MathUtil';
import { LiveThingType } from '#data/roles/LiveThingType';
import type { LiveThingVO } from '#data/roles/LiveThingVO';
import { SkillConfig } from '#data/skills/SkillConfig';
import { SkillDataManager } from '#data/skills/SkillDataManager';
import { SkillDataVO } from '#data/skills/SkillDataVO';
import type { SkillLevelVO } from '#data/skills/SkillLevelVO';
import { type DisplayNode, type Ease, easeNamed } from '#engine';
import { MagicConst } from '#tables/MagicConst';
import { heightOn } from '#ui/effects/placeOn';
import type { Player } from '#world/actors/Player';
import { TileUtil } from '#world/paths/TileUtil';
import type { MagicArgs } from './data/MagicArgs';
import type { MagicScene } from './MagicScene';
import { spotOf } from './places';
import { endEffectsIn } from './play/Units';
import {
  cellsFrom,
  nearestFirst,
  recordsOn,
  type Scope,
  type Search,
  sectorScope2,
  selfCircleScope,
  selfLineScope,
  singleScope,
  singleScopeFuZhu,
  spotOfRecord,
  targetCircleScope,
} from './targetScopes';

/** By the `releaseType` of a skill's level. */
const ATTACK_SCOPES: Readonly<Record<number, Scope>> = {
  1: singleScope,
  2: sectorScope2,
  3: selfCircleScope,
  4: targetCircleScope,
  5: selfCircleScope,
  6: selfLineScope,
};

const supportScope: Scope = search => (search.level.releaseType === 1 ? singleScopeFuZhu(search) : []);
const ownerScope: Scope = ({ caster, scene }) => [recordsOn(scene).get(caster.owner) ?? []].flat();

/** Whom a skill is for, by its `target2`. */
const SIDES: Readonly<Record<number, Scope>> = {
  1: search => ATTACK_SCOPES[search.level.releaseType]?.(search) ?? [],
  2: supportScope,
  3: ({ caster }) => [caster],
  4: search => [...supportScope(search), search.caster],
  5: search => [search.caster, ...ownerScope(search)],
  6: ownerScope,
};

export interface TargetOptions extends Pick<Search, 'around' | 'exclude'> {
  /** Above 0: only those within so many cells of `around`, the nearest first. */
  readonly maxDist?: number;
}

/** Whom a skill hits, and where its effects go. */
export class MagicUtil {
  static isOnGround(addToType: number): boolean {
    return addToType >= MagicConst.ADDTO_SRC_GROUND && addToType <= MagicConst.ADDTO_TARGET_GROUND;
  }

  /** Below, among or above the actors for what is on the ground; else behind or before an actor. */
  static getLayer({ sceneBG }: MagicScene, addToType: number, layerType: number, actor?: Player): DisplayNode {
    if (MagicUtil.isOnGround(addToType))
      return [sceneBG.floorLayer, sceneBG.elementLayer][layerType] ?? sceneBG.topLayer;
    if (!actor) return sceneBG.topLayer;
    return layerType === MagicConst.BOTTOM ? actor.bottomEffectLayer : actor.topEffectLayer;
  }

  /** Ends the effects that a definition would have placed for its target, whoever has placed them. */
  static removeEffects({ scene, target, effects = [], arrowEndeffects = [] }: MagicArgs): void {
    for (const { addToType, layerType, effectID } of [...effects, ...arrowEndeffects]) {
      endEffectsIn(MagicUtil.getLayer(scene, addToType, layerType, target), effectID);
    }
  }

  static getTweenEase(name: string): Ease {
    return easeNamed(name);
  }

  static getPosByType(actor: Player, posType: number): number {
    return Math.trunc(heightOn(actor, posType, 0));
  }

  /** Only monsters are thrown when they die. */
  static isTargetCanFightBack({ mType }: LiveThingVO): boolean {
    return mType === LiveThingType.MONTYPE;
  }

  /** A blank record when the tables lack the skill. */
  static getSkillVO(skill: number | { readonly skillId: number }): SkillDataVO {
    const id = typeof skill === 'number' ? skill : skill.skillId;
    return SkillConfig.getInstance().getSkillMode(id) ?? new SkillDataVO(id);
  }

  static getMySkillVO(id: number): SkillDataVO | undefined {
    return SkillDataManager.getInstance().onGetSkillDataVO(id) ?? SkillConfig.getInstance().getSkillMode(id);
  }

  static levelOf({ levels, currentLevel }: SkillDataVO): SkillLevelVO | undefined {
    return levels[currentLevel - 1];
  }

  /** The targets of a play by the scope of its skill. */
  static getTargets(args: MagicArgs, { maxDist = 0, around, exclude }: TargetOptions = {}): LiveThingVO[] {
    const { scene, destPointVO: aim } = args;
    const skill = MagicUtil.getSkillVO(args);
    const level = MagicUtil.levelOf(skill);
    const caster = args.caster?.liveVO;
    if (!level || !caster) return [];
    const target = args.target?.liveVO ?? undefined;
    const found = SIDES[skill.target2]?.({ caster, level, aim, target, scene, around, exclude }) ?? [];
    if (maxDist <= 0) return found;
    const cells = cellsFrom(around ?? spotOfRecord(caster), scene);
    return nearestFirst(found, cells).filter(record => cells(record) <= maxDist);
  }

  /** The monsters that one blow of the hunt hits: its target, then those nearest to it. */
  static getTargets2(caster: Player, level: SkillLevelVO, targetId: string, scene: MagicScene): LiveThingVO[] {
    const target = scene.sceneVo.playerDic.get(targetId);
    const centre: Point = target ? spotOfRecord(target) : spotOf(caster);
    const others = TileUtil.getDistanceMonster(centre.x, centre.y, level.distance).filter(one => one !== target);
    return [...(target ? [target] : []), ...nearestFirst(others, cellsFrom(centre))].slice(0, level.skillTargetNums);
  }

  static getNearestLiveVO(sorted: readonly LiveThingVO[] | undefined): LiveThingVO | undefined {
    return sorted?.[0];
  }
}
