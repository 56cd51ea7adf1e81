import { HtmlUtil } from '#core/text/HtmlUtil';
import { NumberUtil } from '#core/text/NumberUtil';
import { MallConfig, type MallGoods } from '#data/bag/MallConfig';
import type { MallGoodsVO, OpenCeremonyMain_C, OpenCeremonyPackVO } from '#proto';

export const Page = { EXCHANGE: 0, TASKS: 1, PACKS: 2 } as const;

/** Of milestones and packs. */
export const State = { ON_OFFER: 1, TAKEN: 2 } as const;

/** The item that stands for the celebration's points. */
export const POINT_ITEM = 240013;

const MOST = 999;
const PERIODS: Readonly<Record<number, string | undefined>> = { 1: '今日限购:', 2: '每周限购:', 3: '永久限购:' };

/** Goods of the exchange, and the points that the player has for them. */
export interface ExchangeRow {
  readonly pzVO: MallGoods;
  readonly score: number;
}

const leftOf = ({ limitNum, buyNum = 0 }: MallGoods) => limitNum - buyNum;
const periodOf = ({ limitNum, limiteType }: MallGoods) => (limitNum > 0 ? PERIODS[limiteType] : undefined);

export const isSoldOut = (goods: MallGoods) => goods.limitNum > 0 && leftOf(goods) <= 0;

export function limitText(goods: MallGoods): string {
  const period = periodOf(goods);
  return period ? period + HtmlUtil.font(Math.max(leftOf(goods), 0), '#2c925b', 22) : '';
}

/** How many can be had at once. */
export function mostOf({ pzVO, score }: ExchangeRow): number {
  const affordable = pzVO.price > 0 ? Math.floor(score / pzVO.price) : MOST;
  return periodOf(pzVO) ? Math.min(leftOf(pzVO), affordable) : affordable;
}

/** What is sold out stands last. Goods that the table does not know are left out. */
export function exchangeRows(records: readonly MallGoodsVO[], score: number): ExchangeRow[] {
  const rows = records.flatMap(({ id, buyNum }) => {
    const goods = MallConfig.getInstance().getShopGoodsVo(id);
    return goods ? { pzVO: Object.assign(goods, { buyNum }), score } : [];
  });
  return rows.sort((a, b) => Number(isSoldOut(a.pzVO)) - Number(isSoldOut(b.pzVO)));
}

/** In pixels. The last fifth of the points fills only what shows before the last box. */
export function trackFill({ HistoricalScore, rewardVOs }: OpenCeremonyMain_C): number {
  const whole = rewardVOs.at(-1)?.score;
  const share = whole ? NumberUtil.format0_1(HistoricalScore / whole) : 0;
  return share <= 0.8 ? 500 * share : 350 + 75 * share;
}

/** A new list: the free ones on offer, last first; the others on offer; the rest. */
export function packsInOrder(packs: readonly OpenCeremonyPackVO[]): OpenCeremonyPackVO[] {
  const onOffer = packs.filter(({ state }) => state === State.ON_OFFER);
  return [
    ...onOffer.filter(({ rmb }) => !rmb).reverse(),
    ...onOffer.filter(({ rmb }) => rmb),
    ...packs.filter(({ state }) => state !== State.ON_OFFER),
  ];
}
