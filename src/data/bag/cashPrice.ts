import { ConvertUtil } from '#core/text/ConvertUtil';
import { GameParams } from '#launch/GameParams';

const priceText = (rmb: number) => ConvertUtil.passLastZero(rmb * GameParams.discount);

/**
 * What the player pays for something that a table lists at `rmb`, in whole cents: what is left of one is cut off. Requests
 * carry `rmb` itself.
 */
export const cashPrice = (rmb: number): number => Number(priceText(rmb));

/** The same as it stands on a button: "¥0.6". */
export const cashText = (rmb: number): string => `¥${priceText(rmb)}`;
