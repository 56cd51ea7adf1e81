import { numbersOf } from '#core/resources/rows';
import { ItemConfig } from '#data/items/ItemConfig';
import type { ItemVO } from '#data/items/ItemVO';
import { PetDataManager } from '#data/roles/PetDataManager';
import type { PetInfo } from '#data/roles/PetModeVO';
import { SkillConfig } from '#data/skills/SkillConfig';
import type { SkillLevelVO } from '#data/skills/SkillLevelVO';

export const PET_FILES = ['res/ui/pet.json', 'proto/PetBuf.proto'];

/** The types of `PetLevelUp_S`. */
export const LevelChange = { UP: 0, RESET: 1 };
/** The types of `PetExtSave_S`. */
export const DISCARD = 0;
export const SAVE = 1;

/** The `state` of the battle hero. */
export const IN_BATTLE = 1;

const WHOLE = 10_000;

const store = () => PetDataManager.getInstance();

export const skillLevelAt = (level: number) => store().getPetUpLevelMode(level)?.skillLv ?? 0;

/** A level of the skill of a template. */
export function skillOf(tid: number, skillLevel: number): SkillLevelVO | undefined {
  return skillLevelsOf(tid)[skillLevel - 1];
}

export function skillLevelsOf(tid: number): readonly SkillLevelVO[] {
  const template = store().getPetMode(tid);
  return (template && SkillConfig.getInstance().getSkillMode(template.skillId)?.levels) ?? [];
}

/** What the next level costs. The top level has no cost. */
export const nextLevelCost = ({ level, quality }: PetInfo) => store().getLevelCost(level, quality);

export const canPay = (cost: ItemVO | undefined) => !!cost && ItemConfig.getNumByTempId(cost.tempId) >= cost.needNum;

/** What comes back of the level material when a hero is released. */
export function releaseReturn({ level, quality }: PetInfo): number {
  const { needNum: spent } = store().getAllPetLevelMode(level, quality);
  const [, extra = 0] = numbersOf(store().getPetQuality(quality)?.releaseReturn);
  // Whole numbers up to the last step, so that no rounding shows.
  return (Math.round(spent * WHOLE) * store().petBase.returnPer + extra * WHOLE ** 2) / WHOLE ** 2;
}

/** A spare twin could raise one of his extra attributes. */
function canDevour(hero: PetInfo): boolean {
  const { petBase, allPetList } = store();
  const isSpare = (other: PetInfo) => other.id !== hero.id && other.tid === hero.tid && !other.lock && !other.state;
  return hero.extAttrs.some(({ level }) => level < petBase.extAttrMax) && allPetList.some(isSpare);
}

export const canGrow = (hero: PetInfo) => canPay(nextLevelCost(hero)) || canDevour(hero);

/** The value of an extra attribute at its highest level. `growth` is that of one level, in ten-thousandths. */
export function highestValue(first: number, growth: number): number {
  return (first * (WHOLE + (store().petBase.extAttrMax - 1) * growth)) / WHOLE;
}

/** What it costs to recruit a hero of a template. */
export function recruitCostOf(tid: number): ItemVO | undefined {
  const template = store().getPetMode(tid);
  return template && store().petCallMode.callConsumeDic.get(template.quality);
}

/** What a fresh hero of a quality adds to the role. */
export const qualityAttributes = (quality: number) => store().getPetQuality(quality)?.fightAttibuteVOs ?? [];
