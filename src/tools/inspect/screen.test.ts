/*
 * Checks that a started game has no obstacle, and that a loading circle put straight on the stage
 * is reported by its class name.
 */
import { expect, test } from 'vitest';
import { stage } from '#engine';
import { playGame } from '#local/headless';
import { MiniLoading } from '#ui/messages/MiniLoading';
import { obstacle } from './screen';

test('the circle of a lost link lies before the main screen', async () => {
  await playGame();
  expect(obstacle()).toBeUndefined();
  stage.addChild(new MiniLoading());
  expect(obstacle()).toBe('MiniLoading');
});
