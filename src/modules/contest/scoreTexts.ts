import { ConvertUtil } from '#core/text/ConvertUtil';
import { ClientConst } from '#tables/ClientConst';

/** A power or a score, which may have come as a text, in short units. */
export const inUnits = (amount: number | string = 0) => ConvertUtil.tranWanAndYi(Number(amount));

export const signed = (change: number) => (change < 0 ? `${change}` : `+${change}`);

export const colorOfChange = (change: number) => (change < 0 ? ClientConst.RED : ClientConst.GREEN);
