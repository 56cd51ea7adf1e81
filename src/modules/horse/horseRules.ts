import { numbersOf } from '#core/resources/rows';
import { ConvertUtil } from '#core/text/ConvertUtil';
import { HtmlUtil } from '#core/text/HtmlUtil';
import { NumberUtil } from '#core/text/NumberUtil';
import { HorseConfig, type MountLevelRow } from '#data/growth/HorseConfig';
import { AttrConfig } from '#data/roles/AttrConfig';
import { type AttributeEntry, AttrUtil } from '#data/roles/AttrUtil';
import type { ClothLevelRow, MountSkinRow } from '#data/roles/ClothConfig';
import { SkillConfig } from '#data/skills/SkillConfig';
import type { ClothSoulInfoVO } from '#proto';
import { ClientConst } from '#tables/ClientConst';
import type { StageLineUI } from './view/ui/StageLineUI';

/** The `status` of a look's record. Below `ACTIVE` it is locked. */
export const LookStatus = { ACTIVE: 2, IN_USE: 3 };
/** The `action` of `ClothSoulAction_S`. */
export const LookAction = { USE: 1, CANCEL: 2 };
/** The types of attribute definitions. */
export const AttrType = { RESISTANCE: 3, BASE: 5 };

/** A look that the mount can take, with the player's record of it. */
export interface LookEntry {
  readonly pzVO: MountSkinRow;
  readonly clothVO: ClothSoulInfoVO | undefined;
}

export interface Cost {
  readonly tempId: number;
  readonly count: number;
}

/** NaN for an attribute without a definition. */
export const typeOf = ({ key }: AttributeEntry): number => AttrConfig.typeOf(key);

export const attributesOf = (row: MountLevelRow | null | undefined): AttributeEntry[] =>
  AttrUtil.getAttrVOs(row?.att) ?? [];

export const baseAttributesOf = (row: MountLevelRow | null | undefined): AttributeEntry[] =>
  attributesOf(row).filter(entry => typeOf(entry) === AttrType.BASE);

export const isLocked = ({ clothVO }: LookEntry): boolean => !!clothVO && clothVO.status < LookStatus.ACTIVE;

/** The item that activates a look, 0 for none. */
export const activationItemOf = ({ pzVO }: LookEntry): number => numbersOf(pzVO.conParameter)[0] ?? 0;

export const bonusOf = (skinId: number): ClothLevelRow | undefined =>
  HorseConfig.getInstance().clothLevelUpDic.get(skinId)?.get(1);

export function showStage(line: StageLineUI, stage: number, level: number): void {
  line.jieNum.text = `${NumberUtil.toChineseNum(stage)}阶`;
  line.jiNum.text = `${level}级`;
}

/** What a look's skill does, as markup. Its parameter tells what one soul adds, and how many count. */
export function skillTextOf({ pzVO, clothVO }: LookEntry): string {
  const [skillId = 0, level = 1] = numbersOf(bonusOf(pzVO.skinId)?.skill);
  const skill = SkillConfig.getInstance().getSkillMode(skillId)?.levels[Math.max(0, level - 1)];
  const [, each = 0, mostSouls] = numbersOf(skill?.parameter);
  if (!skill || mostSouls === undefined) return '';
  const [now, most] = [Math.min(clothVO?.soulNum ?? 0, mostSouls), mostSouls].map(souls =>
    ConvertUtil.tranWanAndYi(souls * each),
  );
  const green = (text: string) => HtmlUtil.font(text, ClientConst.GREEN, 23);
  return skill.desc.replace('{0}', green(`+${each}`)).replace('{1}', green(`(${now}/${most})`));
}
