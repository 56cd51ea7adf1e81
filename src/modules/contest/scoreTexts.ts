import { ClientConst } from '#tables/ClientConst';

export const signed = (change: number) => (change < 0 ? `${change}` : `+${change}`);

export const colorOfChange = (change: number) => (change < 0 ? ClientConst.RED : ClientConst.GREEN);
