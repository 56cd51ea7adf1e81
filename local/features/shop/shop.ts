import { MoneyType } from '#data/bag/MoneyType';
import { bagOf } from '#local/Bag';
import type { Feature } from '#local/Feature';
import { stacksOf } from '#local/itemRows';
import type { Player } from '#local/Player';
import { ClientConst } from '#tables/ClientConst';
import { malConfig } from './goods';

interface Goods {
  readonly goodID: number;
  readonly pageID: number;
  readonly props: string;
  readonly coinType: number;
  readonly exchange?: number;
  readonly price: number;
  readonly limitNum: number;
}

const CURRENCIES: Readonly<Record<number, number | undefined>> = {
  [MoneyType.coins]: ClientConst.COIN,
  [MoneyType.diamonds]: ClientConst.DIAMOND_BIND,
  [MoneyType.diamondFill]: ClientConst.DIAMOND,
  [MoneyType.contribution]: ClientConst.CONTRIBUTION,
  [MoneyType.honor]: ClientConst.HORNOR,
};

/** How often the role has bought each of the goods. */
const purchasesOf = (player: Player) => player.store.part('shop', () => new Map<number, number>());

const goodsOf = ({ server }: Player) => server.rows<Goods>('malConfig');

/** Shops in which goods are bought for a currency. */
export const shop: Feature = {
  tables: { malConfig },
  texts: { 8000026: '已达到购买上限' },
  pictures: [{ name: 'res/icon/activity/title/shop.png', kind: 'title', text: '商 店' }],

  answers: {
    MallLabel_S(player, { label, type }) {
      const bought = purchasesOf(player);
      const sold = goodsOf(player).filter(({ pageID }) => pageID === label);
      const goods = sold.map(({ goodID: id }) => ({ id, buyNum: bought.get(id) ?? 0 }));
      player.send('MallLabel_C', { label, type, goods });
    },

    MallBuy_S(player, { id, num }) {
      const goods = goodsOf(player).find(({ goodID }) => goodID === id);
      const buyNum = (purchasesOf(player).get(id) ?? 0) + num;
      if (!goods || num < 1 || (goods.limitNum && buyNum > goods.limitNum)) return player.refuse('已达到购买上限');
      const currency = goods.exchange || CURRENCIES[goods.coinType];
      if (currency && !bagOf(player).take(currency, goods.price * num)) return player.refuse('余额不足');
      purchasesOf(player).set(id, buyNum);
      const [given] = stacksOf(goods.props);
      if (given) bagOf(player).add(given.templateId, given.count * num);
      player.send('MallBuy_C', { id, buyNum, tid: given?.templateId, num: (given?.count ?? 0) * num });
    },
  },
};
