import { beforeEach, expect, test } from 'vitest';
import { useNotice } from '#core/globals';
import { startCore } from '#core/headless';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { GameData } from '#data/GameData';
import { startGameData } from '#data/startGameData';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { BagData } from './BagData';
import { grid, readItems } from './headless';
import { MallConfig } from './MallConfig';
import { MoneyType } from './MoneyType';
import { MoneyUtil } from './MoneyUtil';

const TICKET = 230216;
const { coins, diamonds, diamondFill, contribution, honor, daibi, props, free } = MoneyType;
const { UI_PROPS_GET_WAY } = FunctionUIConst;

const goods = { pageID: 1, tagID: 1, props: `${TICKET},1`, coinType: coins, price: 300, limiteType: 2, limitNum: 5 };
const tables = {
  consumables: [{ id: TICKET, name: '秘宝券', icon: 'scroll1' }],
  malConfig: [
    { ...goods, goodID: 11, index: 2 },
    { ...goods, goodID: 12, index: 1 },
    { ...goods, goodID: 21, index: 1, pageID: 2 },
  ],
  mallPage: [
    { pageID: 2, tagID: 1 },
    { pageID: 1, tagID: 2 },
    { pageID: 1, tagID: 1 },
  ],
  buyNum: [{ fid: 70603, num: 5, price: 20 }],
  huntingStoreBase: [{ rew: '1,1' }],
};

let shown: unknown[];

beforeEach(() => {
  startCore();
  startGameData();
  readItems(tables);
  Object.assign(GameData.roleVO, { goldCoin: 600, unBindGold: 400, diamond: 50, diamondFill: 10, contribution: 7 });
  BagData.getInstance().initData([grid({ tempId: TICKET, num: 4 })]);
  shown = [];
  useNotice(text => shown.push(text));
  const { OPEN_RECHARGE_TIPS, OPEN_WINDOW_BY_ID } = ModuleCommand;
  DispatchManager.addEventListener(OPEN_RECHARGE_TIPS, () => shown.push('recharge'), shown);
  DispatchManager.addEventListener(OPEN_WINDOW_BY_ID, (...window) => shown.push(window), shown);
});

test.each<[type: number, amount: number, tempId: number, hint: unknown]>([
  [coins, 1000, 0, undefined],
  [coins, 1001, 0, [UI_PROPS_GET_WAY, [240002, 1]]],
  [diamonds, 60, 0, undefined],
  [diamonds, 61, 0, 'recharge'],
  [diamondFill, 11, 0, 'recharge'],
  [contribution, 8, 0, [UI_PROPS_GET_WAY, [240008, 1]]],
  [honor, 1, 0, [UI_PROPS_GET_WAY, [240009, 1]]],
  [props, 4, TICKET, undefined],
  [props, 5, TICKET, [UI_PROPS_GET_WAY, [TICKET, 1]]],
  [props, 5, 0, '8000169'],
  [daibi, 1, 0, ''],
])('money of type %i for a price of %i (item %i): %j', (type, amount, tempId, hint) => {
  expect(MoneyUtil.moneyEnough(type, amount, false, tempId)).toBe(hint === undefined);
  expect(shown).toEqual([]);
  MoneyUtil.moneyEnough(type, amount, true, tempId);
  expect(shown).toEqual(hint === undefined ? [] : [hint]);
});

test('knows the looks and names of money', () => {
  expect([MoneyUtil.getMoneyUrl(diamonds), MoneyUtil.getMoneyUrl(props, TICKET), MoneyUtil.getMoneyUrl(props)]).toEqual(
    ['common/img_iconStone.png', 'res/icon/big/scroll1.png', ''],
  );
  expect([honor, free].map(type => MoneyUtil.getMoneyName(type))).toEqual(['荣誉', '']);
  expect([TICKET, 5].map(id => MoneyUtil.getMoneyName(props, id))).toEqual(['秘宝券', '']);
  expect([diamonds, coins].map(type => MoneyUtil.getMoneyNumStr(type, 123_456))).toEqual(['12.34万', '123456']);
  expect([12, 0].map(server => MoneyUtil.getNickName(server, 'abc'))).toEqual(['S12.abc', 'abc']);
  expect([1, 2].map(sex => MoneyUtil.getRoleSkeletonUrl(sex, 3))).toEqual([
    'login/res/createRole1/longzunan.sk',
    'login/res/createRole1/longzunv.sk',
  ]);
});

test('shops sell their goods in order', () => {
  const mall = MallConfig.getInstance();
  expect([1, 2, 3].map(page => mall.getPageGoods(page)?.map(({ goodID }) => goodID))).toEqual([
    [12, 11],
    [21],
    undefined,
  ]);
  expect(mall.getPageGoods(1)).toBe(mall.getPageGoods(1));
  expect([mall.getPageCfgs(1)?.map(({ tagID }) => tagID), mall.getPageTypes()]).toEqual([
    [2, 1],
    [1, 2],
  ]);
  expect([mall.hasGoods(12), mall.getShopGoodsVo(13), mall.buyNumCfg.get(70603)?.price]).toEqual([true, undefined, 20]);
  const sold = mall.getShopGoodsVo(12)!;
  sold.buyNum = 2;
  expect([mall.getLimitStr(sold), mall.getLimitStr({ ...sold, limiteType: 0 })]).toEqual(['每周限购:3', '']);
});

test.each([
  [{ coinType: coins, price: 300 }, 3, true, []],
  [{ coinType: coins, price: 1001 }, 0, false, ['8000099']],
  [{ coinType: coins, price: 1 }, 10, true, []],
  [{ coinType: free, price: 0 }, 10, true, []],
  [{ coinType: props, price: 61 }, 0, false, ['recharge']],
])('of goods for %o the role can buy %i', (price, most, isEnough, hints) => {
  expect([MallConfig.getMaxBuyNum(price), MallConfig.checkEnoughMoney(price)]).toEqual([most, isEnough]);
  MallConfig.checkEnoughMoney(price, true);
  expect(shown).toEqual(hints);
});
