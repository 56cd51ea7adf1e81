import { expect, test, vi } from 'vitest';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { timers } from '#engine';
import { click, passTime } from '#engine/headless/headless';
import { enterWorldIn, push } from '#local/headless';
import { settle, startModules } from '#modules/base/headless';
import { SmallMessageType } from '#tables/Enumerations';
import { ModuleCommand } from '#tables/ModuleCommand';
import { SmallMessageModule } from './SmallMessageModule';
import { SmallMessageStore } from './SmallMessageStore';

const { SMALL_MAIL, SMALL_TREASURE_MAP, STEAL_EGGS, RED_PACKET, DONATE } = SmallMessageType;

test('each kind has one icon, with its count or time, until the server or the time takes it away', async () => {
  startModules();
  const { player } = await enterWorldIn(['chatSmallMessages'], SmallMessageModule);
  await settle(100);
  const { icons, children } = SmallMessageModule.getInstance().moduleUI!;
  const badges = () => [...icons.values()].map(({ imgNumBg, txtCnt }) => imgNumBg.visible && txtCnt.text);
  expect(badges()).toEqual([false, false, '2', '3']);

  await push(player, 'SmallMessageADD_C', { list: [{ type: RED_PACKET }, { type: SMALL_TREASURE_MAP, args: ['3'] }] });
  expect([badges(), children.length]).toEqual([[false, false, '2', false], 4]);
  const clicked = vi.fn();
  DispatchManager.addEventListener(ModuleCommand.CLICK_SMALL_MESSAGE_ICON, clicked, {});
  click(icons.get(STEAL_EGGS)!);
  expect(clicked.mock.calls).toMatchObject([[{ type: STEAL_EGGS, args: ['2'] }]]);

  passTime(3100);
  expect([...icons.keys()]).toEqual([SMALL_MAIL, STEAL_EGGS, RED_PACKET]);
  expect(SmallMessageStore.getInstance().getMessageVo(SMALL_TREASURE_MAP)).toBeUndefined();
  for (const type of [DONATE, SMALL_MAIL, STEAL_EGGS, RED_PACKET]) await push(player, 'SmallMessageRemove_C', { type });
  expect([icons.size, timers.names().join()]).toEqual([0, expect.not.stringContaining('SmallMessage')]);
});
