import { HtmlUtil } from '#core/text/HtmlUtil';
import { NumberUtil } from '#core/text/NumberUtil';
import { AnQiConfig, type AnQiRow } from '#data/growth/AnQiConfig';
import { ATTRIBUTE_SIZE, attributeLines } from '#data/growth/levelTexts';
import type { HiddenWeaponSkillVO } from '#proto';
import { ClientConst } from '#tables/ClientConst';
import { skillLevelsOf, skillsOf } from './weapons';

export const NOT_REACHED = '#556067';

/** The weapon whose growth is listed. */
export interface Grown {
  readonly weapon: AnQiRow;
  readonly level: number;
  readonly skills?: readonly HiddenWeaponSkillVO[];
  /** In the handbook, where each skill is listed once: whether the player has had the weapon. */
  readonly handbook?: { readonly collected: boolean };
}

/** A level on the track, which is filled as far as the weapon has come. */
export interface Stop {
  readonly weaponLevel: number;
  readonly level: number;
  /** Infinite where none follows. */
  readonly nextLevel: number;
  readonly isFirst: boolean;
  readonly isLast: boolean;
}

export interface SkillGain {
  readonly id: number;
  readonly lv: number;
  readonly isOwned: boolean;
}

export type SkillStop = Stop & { readonly skill: SkillGain };
export type AttributeStop = Stop & { readonly text: string };

function stopsAt(levels: readonly number[], weaponLevel: number): Stop[] {
  return levels.map((level, index) => {
    const nextLevel = levels[index + 1] ?? Number.POSITIVE_INFINITY;
    return { weaponLevel, level, nextLevel, isFirst: !index, isLast: index === levels.length - 1 };
  });
}

/** The skills rise in turn, each as far as it has levels. */
function skillGains({ weapon, skills = [], handbook }: Grown): SkillGain[] {
  const known = skillsOf(weapon).filter(skillLevelsOf);
  if (handbook) return known.map(id => ({ id, lv: 1, isOwned: handbook.collected }));
  const gains = known.flatMap(id => {
    const owned = skills.find(skill => skill.id === id)?.lv ?? 0;
    return Array.from(skillLevelsOf(id)!.slice(1), (_, index) => ({ id, lv: index + 2, isOwned: owned >= index + 2 }));
  });
  return gains.sort((a, b) => a.lv - b.lv);
}

export function skillStops(grown: Grown): SkillStop[] {
  const config = AnQiConfig.getInstance();
  config.getCanUpArr(grown.weapon.skillsUp);
  const gains = skillGains(grown);
  const levels = config.canUpArr.slice(0, gains.length).map(({ lv }) => lv);
  return stopsAt(levels, grown.level).map((stop, index) => ({ ...stop, skill: gains[index]! }));
}

export function attributeStops({ weapon, level: weaponLevel }: Grown): AttributeStop[] {
  const config = AnQiConfig.getInstance();
  const quality = config.hcDic.get(weapon.type)?.get(weapon.quality);
  const textAt = (level: number) => {
    const color = weaponLevel >= level ? ClientConst.GREEN : NOT_REACHED;
    if (weapon.type === AnQiConfig.TYPE1) return attributeLines(config.getAttributes(quality, level), color);
    return HtmlUtil.font(
      `主手暗器属性提升${NumberUtil.performat(config.getBonus(quality, level))}`,
      color,
      ATTRIBUTE_SIZE,
    );
  };
  const levels = Array.from({ length: config.maxLv }, (_, index) => index + 1);
  return stopsAt(levels, weaponLevel).map(stop => ({ ...stop, text: textAt(stop.level) }));
}
