import { HtmlUtil } from '#core/text/HtmlUtil';
import { AttrUtil } from '#data/roles/AttrUtil';
import { type HandbookRow, MiFaConfig } from '#data/skills/MiFaConfig';
import type { HandbookVO } from '#proto';
import { ClientConst } from '#tables/ClientConst';

/** The types of `ArcaneHandbookAct_S`. */
export const HandbookAction = { ACTIVATE: 1, RAISE: 2 };

const SIZE = 22;

/** How many arts of an entry have reached a stage: whether all have, and "(2/3)" as markup. */
export function progressOf({ arcanes }: HandbookVO, stage: number | undefined): { isMet: boolean; text: string } {
  const met = stage === undefined ? 0 : arcanes.filter(art => art.stage >= stage).length;
  const isMet = met >= arcanes.length;
  return {
    isMet,
    text: HtmlUtil.font(`(${met}/${arcanes.length})`, isMet ? ClientConst.GREEN : ClientConst.RED, SIZE),
  };
}

/** The stage that the next step of an entry asks of its arts. */
export function requiredStage({ level }: HandbookVO): number | undefined {
  return MiFaConfig.getInstance().tuJianLvDic.get(level || 1)?.miFaLv;
}

export const meetsRequirement = (entry: HandbookVO): boolean => progressOf(entry, requiredStage(entry)).isMet;

/** What can be activated, then what can be raised, then the rest. */
export function inHandbookOrder(entries: readonly HandbookVO[]): HandbookVO[] {
  const rank = (entry: HandbookVO) => (meetsRequirement(entry) ? Math.sign(entry.level) : 2);
  return [...entries].sort((a, b) => rank(a) - rank(b));
}

/** The bonus at a level, as markup. */
export function bonusText({ att, upAtt }: HandbookRow, level: number, color: string): string {
  const attributes = AttrUtil.atLevel(att, level, upAtt);
  return AttrUtil.getAttrDes(attributes, color, color, true, { separator: '+', nameSize: SIZE, valueSize: SIZE });
}
