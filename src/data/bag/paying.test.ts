/*
 * Checks that discounted prices are cut to whole cents, and which way a shortfall takes: gift,
 * purchase, top-up or item source.
 */
import { beforeEach, expect, test } from 'vitest';
import { startCore } from '#core/headless';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { GameParams } from '#launch/GameParams';
import { ClientConst } from '#tables/ClientConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { cashText } from './cashPrice';
import { Shortfall } from './Shortfall';

beforeEach(startCore);

// 30 × 0.1389 = 4.167 must give 4.16: the rest is cut off, not rounded.
test.each([
  [6, 0.1, '¥0.6'],
  [3, 0.333, '¥0.99'],
  [30, 0.1389, '¥4.16'],
  [68, 0.333, '¥22.64'],
  [30, 1, '¥30'],
])('%s at a discount of %s', (rmb, discount, text) => {
  GameParams.discount = discount;
  expect(cashText(rmb)).toBe(text);
});

test('a shortfall takes the first way that is open', () => {
  const ways: string[] = [];
  DispatchManager.addEventListener(ModuleCommand.CHECK_LIMIT_GIFT, kind => ways.push(`gift ${kind}`), ways);
  DispatchManager.addEventListener(ModuleCommand.OPEN_RECHARGE_TIPS, () => ways.push('top-up'), ways);
  DispatchManager.addEventListener(ModuleCommand.OPEN_WINDOW_BY_ID, (_, item) => ways.push(`source ${item}`), ways);
  const buy = () => ways.push('buy');
  // No gift check is set yet, so even gift 3 ends at the item's source.
  Shortfall.offer(7, { gift: 3 });
  Shortfall.useGiftCheck(kind => kind === 3);
  Shortfall.offer(7, { gift: 3, buy });
  Shortfall.offer(7, { gift: 4, buy });
  Shortfall.offer(ClientConst.DIAMOND);
  // Emptying the array in place keeps the listeners and `buy` writing to it.
  expect(ways.splice(0)).toEqual(['source 7,1', 'gift 3', 'buy', 'top-up']);
  // Of these three reports just one runs the purchase that the offer of gift 3 held back.
  for (const missing of [4, 3, 3]) Shortfall.giftMissing(missing);
  expect(ways).toEqual(['buy']);
});
