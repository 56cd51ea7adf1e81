import { MoneyType } from '#data/bag/MoneyType';

/** How often goods are sold. */
const NO_LIMIT = 0;
const DAILY = 1;
const WEEKLY = 2;
const FOR_EVER = 3;

/** Each page: what is sold, in which currency for how much, and how often. */
const pages: Readonly<
  Record<number, readonly [props: string, coin: number, price: number, kind: number, num: number][]>
> = {
  1: [
    ['230102,10', MoneyType.free, 0, DAILY, 1],
    ['230102,100', MoneyType.diamonds, 200, DAILY, 5],
    ['230103,10', MoneyType.diamonds, 150, DAILY, 10],
    ['230201,5', MoneyType.diamonds, 80, NO_LIMIT, 0],
    ['230202,1', MoneyType.diamonds, 120, WEEKLY, 20],
    ['230206,1', MoneyType.diamonds, 980, FOR_EVER, 1],
    ['230301,2', MoneyType.diamonds, 60, NO_LIMIT, 0],
    ['40003,5', MoneyType.diamonds, 50, NO_LIMIT, 0],
  ],
  2: [
    ['230103,5', MoneyType.honor, 200, DAILY, 5],
    ['230202,1', MoneyType.honor, 150, WEEKLY, 10],
  ],
  3: [
    ['230201,5', MoneyType.contribution, 100, DAILY, 5],
    ['230206,1', MoneyType.contribution, 2000, WEEKLY, 1],
  ],
};

export const malConfig = Object.entries(pages).flatMap(([page, goods]) =>
  goods.map(([props, coinType, price, limiteType, limitNum], index) => {
    const pageID = Number(page);
    return { goodID: pageID * 1000 + index + 1, pageID, tagID: 1, index, props, coinType, price, limiteType, limitNum };
  }),
);
