import { BagData } from '#data/bag/BagData';
import { GameParams } from '#launch/GameParams';
import { ClientConst } from '#tables/ClientConst';

/** In these editions money buys vouchers only, and vouchers buy everything else. */
export const needsVouchers = () => GameParams.discount !== 1 || GameParams.farLand;

export const heldVouchers = () => BagData.getInstance().getItemTotalNumByTempId(ClientConst.token);

export const vouchersFor = (yuan: number) => Math.round(yuan / GameParams.discount);
