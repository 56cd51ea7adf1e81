import { HtmlUtil } from '#core/text/HtmlUtil';
import { ZdfsConfig } from '#data/growth/ZdfsConfig';
import { SkillConfig } from '#data/skills/SkillConfig';

/** The values of `zdType`; it is 0 until the role has chosen. */
export const Path = { IMMORTAL: 1, DEMON: 2 } as const;

export const pathName = (zdType: number) => (zdType === Path.IMMORTAL ? '修仙' : '修魔');

/** The passive skill of a path, as markup. */
export function skillText(zdType: number): string {
  const { xSkillId, mSkillId } = ZdfsConfig.getInstance().obj;
  const skill = SkillConfig.getInstance().getSkillMode(zdType === Path.IMMORTAL ? xSkillId : mSkillId);
  return HtmlUtil.font('被动技能:', '#fff60f', 22) + (skill?.levels[0]?.desc ?? '');
}
