import { expect, test } from 'vitest';
import { click, passTime, until } from '#engine/headless/headless';
import { push } from '#local/headless';
import { TimeLimitPackType, XiaKeGiftPackType } from '#tables/Enumerations';
import { FunctionUIConst as UI } from '#tables/FunctionUIConst';
import { openWindow, pressEach, regainLink, settle } from '../base/headless';
import { LimitGiftModule } from '../limitGift/LimitGiftModule';
import { ZhuanSuGiftModule } from '../zhuanSuGift/ZhuanSuGiftModule';
import { enterOffer, jump, take } from './headless';

const LIMITED = {
  module: LimitGiftModule,
  panel: () => LimitGiftModule.getInstance().moduleUI!,
  window: UI.UI_LIMIT_GIFT,
  situation: 'limitGiftMany',
};
const HERO = {
  module: ZhuanSuGiftModule,
  panel: () => ZhuanSuGiftModule.getInstance().moduleUI!,
  window: UI.UI_XIA_KE_GIFT,
  situation: 'zhuanSuGiftMany',
};

async function enter({ module, window, situation, ...shop }: typeof LIMITED | typeof HERO) {
  const { player } = await enterOffer(module, window, [situation]);
  const panel = shop.panel();
  const { _typeList, _priceList, btnBox, ylq } = panel;
  async function choose(pack: number, price: number): Promise<void> {
    _typeList.scrollTo(pack);
    await pressEach(_typeList.cellAt(pack)!, _priceList.cellAt(price)!);
  }
  const chosen = () => {
    const state = btnBox.visible ? 'for sale' : ylq.visible ? 'sold out' : 'nothing';
    return [_typeList.selectedIndex, _priceList.selectedItem?.rmb, state];
  };
  return { player, panel, choose, chosen };
}

test.each([
  { ...LIMITED, offer: 'TimeLimitPackTrigger_C', type: TimeLimitPackType.SPEED, pack: 1 },
  { ...HERO, offer: 'XiaKeGiftTrigger_C', type: XiaKeGiftPackType.GET_PET_XK, pack: 3 },
] as const)('$situation: only a purchase and an offer choose anew', async ({ offer, type, pack, ...shop }) => {
  const { player, panel, choose, chosen } = await enter(shop);
  const { _priceList } = panel;
  await choose(pack, 2);
  await regainLink();
  expect(chosen()).toEqual([pack, 68, 'for sale']);
  await take(panel.btnBox);
  expect(chosen()).toEqual([pack, 6, 'for sale']);
  await choose(pack, 2);
  await regainLink();
  expect(chosen()).toEqual([pack, 68, 'sold out']);

  const orders = player.deeds.total('RechargeArgs_S');
  for (const before of [0, pack]) {
    await choose(before, 1);
    await push(player, offer, { type, isTip: 1 });
    await until(() => _priceList.selectedItem?.rmb === 6, 'the offer');
    // A tap that was meant for the price before.
    await pressEach(panel.btnBox);
    expect(chosen()).toEqual([pack, 6, 'for sale']);
  }
  expect(player.deeds.total('RechargeArgs_S')).toBe(orders);
});

test.each([
  { ...LIMITED, ask: 'TimeLimitPackMain_S', pack: 0, price: 1 },
  { ...HERO, ask: 'XiaKeGiftMain_S', pack: 2, price: 0 },
] as const)(
  '$situation: what has ended unseen is asked about once it is chosen',
  async ({ ask, pack, price, ...shop }) => {
    const { player, choose } = await enter(shop);
    await choose(0, 2);
    await jump(player, 60_000);
    const asked = player.deeds.total(ask);
    await choose(pack, price);
    expect(player.deeds.total(ask)).toBe(asked + 1);
  },
);

test.each([LIMITED, HERO])('$situation: a price can be chosen before the packs have come', async shop => {
  const { panel, chosen } = await enter(shop);
  panel.removeSelf();
  openWindow(shop.window);
  passTime();
  click(panel._priceList.cellAt(2)!);
  expect(panel.btnBox.visible).toBe(false);
  await settle();
  expect(chosen()).toEqual([0, 68, 'for sale']);
});
