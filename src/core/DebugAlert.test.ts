import { beforeEach, expect, test } from 'vitest';
import { type Box, type Label, stage } from '#engine';
import { passTime } from '#engine/headless/headless';
import { GameParams } from '#launch/GameParams';
import { DebugAlert } from './DebugAlert';
import { DebugLog } from './DebugLog';
import { log } from './globals';
import { startCore } from './headless';

beforeEach(startCore);

const alertBox = () => stage.childNamed('debugAlert') as Box | undefined;
const shownText = () => (alertBox()?.childAt(0) as Label | undefined)?.text;

test('developers see the five newest messages for ten seconds', () => {
  DebugAlert.init(stage);
  expect(DebugAlert.alert_message('kept quiet')).toBe('kept quiet');
  passTime(200);
  expect(alertBox()).toBeFalsy();

  GameParams.debugMode = true;
  for (const text of 'abcdef') DebugAlert.alert_message(text);
  passTime(200);
  expect(shownText()).toBe('f\ne\nd\nc\nb\n');
  expect(alertBox()).toMatchObject({ width: 440, x: 140 });
  DebugAlert.alert_message('alone', true);
  passTime(9000);
  expect(shownText()).toBe('alone\n');
  passTime(2000);
  expect(alertBox()).toBeFalsy();
});

test('a log channel keeps its newest lines, and that of the protocol stays first', () => {
  for (let i = 1; i <= 101; i++) expect(log('socket', `${i}`)).toBe(`${i}`);
  const { channels } = DebugLog.getInstance();
  expect(channels.get('socket')).toHaveLength(100);
  log('socket', 'last', 5);
  expect(channels.get('socket')).toEqual(['98', '99', '100', '101', 'last']);
  log('协议', 'x');
  for (const channel of ['socket', '协议']) DebugLog.getInstance().clear(channel);
  expect([...channels]).toEqual([['协议', []]]);
});
