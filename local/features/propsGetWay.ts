import type { Feature } from '../Feature';

/** Where items come from. The ways themselves stand beside the items; this one sells what it leads to. */
export const propsGetWay: Feature = {
  tables: { itemGet: [{ uId: 1001, id: 230102, order: 9, goodsId: 1002, text: '神石礼包', text2: '购买' }] },
  texts: { 8016501: '暂无获取途径' },
};
