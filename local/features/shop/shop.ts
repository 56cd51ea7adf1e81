import type { Feature } from '#local/Feature';
import { money } from '#local/goods';
import { PackList } from '#local/PackList';
import type { Player } from '#local/Player';
import { buyAttempts } from './attempts';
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

function packOf({ goodID, pageID, props, coinType, exchange, price, limitNum }: Goods) {
  const cost = exchange ? { templateId: exchange, count: price } : money(coinType, price);
  return { id: goodID, pageID, goods: props, price: cost, quota: limitNum };
}

const packsOf = ({ server }: Player) => new PackList('shop', server.rows<Goods>('malConfig').map(packOf));

/** Shops in which goods are bought for a currency. */
export const shop: Feature = {
  tables: { malConfig },
  keys: { malConfig: ['goodID'] },
  texts: { 8000026: '已达到购买上限' },
  pictures: [{ name: 'res/icon/activity/title/shop.png', kind: 'title', text: '商 店' }],

  answers: {
    MallLabel_S(player, { label, type }) {
      const sold = packsOf(player)
        .of(player)
        .filter(({ pageID }) => pageID === label);
      const goods = sold.map(({ id, bought }) => ({ id, buyNum: bought }));
      player.send('MallLabel_C', { label, type, goods });
    },

    MallBuy_S(player, { id, num }) {
      const { given, bought } = packsOf(player).buy(player, id, num);
      player.send('MallBuy_C', { id, buyNum: bought, tid: given[0]?.templateId, num });
    },

    MallBuyNum_S: buyAttempts,
  },
};
