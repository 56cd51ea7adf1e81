/*
 * Follows one link of each kind through openWin and checks which event comes out and with what
 * values.
 */
import { beforeEach, expect, test } from 'vitest';
import { startCore } from '#core/headless';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { ModuleCommand } from '#tables/ModuleCommand';
import { TextLinkParser } from './TextLinkParser';

beforeEach(startCore);

const { OPEN_WINDOW_BY_ID, MOVE_GOTO_TARGET, CLICK_FLY_TO_NPC_EVENT, SEND_CHAT_Link_EVENT } = ModuleCommand;

// The bare id gets the kind of a window link put before it. Values behind a window's id stay
// strings, and are undefined when there are none.
test.each([
  ['7011001', OPEN_WINDOW_BY_ID, [7011001, undefined]],
  ['event:2_7011001_3_4', OPEN_WINDOW_BY_ID, [7011001, ['3', '4']]],
  ['event:postion_12_30_40', MOVE_GOTO_TARGET, ['local', 'goto', '12', '30', '40', '']],
  ['event:flyNpc_8_9', CLICK_FLY_TO_NPC_EVENT, [1, ['8', '9']]],
  ['event:9_8', SEND_CHAT_Link_EVENT, [['9', '8']]],
  ['event:playerName_8', SEND_CHAT_Link_EVENT, undefined],
])('%s leads to %s', (link, event, values) => {
  const heard: unknown[][] = [];
  DispatchManager.addEventListener(event as string, (...all: unknown[]) => heard.push(all), heard);
  TextLinkParser.openWin(link);
  // A row without values expects silence, since that kind returns before anything is dispatched.
  expect(heard).toEqual(values ? [values] : []);
});
