import { NumberUtil } from '#core/text/NumberUtil';
import { Shortfall } from '#data/bag/Shortfall';
import { JunXianConfig } from '#data/growth/JunXianConfig';
import type { Picture } from '#engine';
import { BodyAnimator } from '#ui/bodies/BodyAnimator';
import type { RankFigureUI, SuppressionBadgeUI } from './view/ui/rankParts';

/** The pictures of the three top ranks, by place. */
const TOP_PICTURES = [16, 15, 14];
const LAST_BACKDROP = 2;

export const isTopPlace = (place: number): boolean => place >= 1 && place <= TOP_PICTURES.length;

/** The damage that a top place adds against players; empty for any other. */
export function suppressionOf(place: number): string {
  const bonus = isTopPlace(place) && JunXianConfig.getInstance().rankingAtt[place - 1];
  return bonus ? NumberUtil.performat(Number(bonus.value)) : '';
}

export function rankNameOf(place: number, merit: number): string {
  const config = JunXianConfig.getInstance();
  return config.getRankName(place) || config.getNameByJg(merit);
}

export function rankPictureOf(place: number, level = 0): string {
  const picture = TOP_PICTURES[place - 1] ?? JunXianConfig.getInstance().getJxKeyByLv(level);
  return picture ? `res/ui/fightUI/jx${picture}.png` : '';
}

export function lowerRankText(): string {
  const bonus = Number(JunXianConfig.getInstance().lvAtt?.value ?? 0);
  return `与军衔低于我方的玩家战斗时，伤害提升${NumberUtil.performat(bonus)}`;
}

export function showMeritSource(): void {
  const merit = JunXianConfig.getInstance().costItemVO;
  if (merit) Shortfall.showSource(merit.tempId);
}

/** Without a top place the badge is grey. */
export function showBadge(badge: SuppressionBadgeUI, place: number): void {
  badge.num3.text = suppressionOf(place);
  badge.emblem.gray = badge.w3.visible = !isTopPlace(place);
}

/** Without clothes nobody stands there. */
export function showFigure({ figure }: RankFigureUI, clothId: number | undefined): void {
  figure.visible = !!clothId;
  figure.setEquipId(BodyAnimator.CLOTH, clothId ?? 0);
  figure.startPlay();
}

export function showBackdrop(backdrop: Picture, place: number): void {
  backdrop.visible = place >= 1 && place <= LAST_BACKDROP;
  if (backdrop.visible) backdrop.skin = `junXian/img_bg${place}.png`;
}
