/*
 * Composes text through the browser's debugging protocol without committing it, then checks what
 * reached the player's side of the world: one chat request after Enter, and the whole name after a
 * tap.
 */
import { expect, test } from 'vitest';
import { PATIENCE_MS } from './GamePage';
import { playGrownRoles } from './grownRoles';

const enter = playGrownRoles({ hasTouch: true });

test('a word that the keyboard of a phone is still composing is sent with Enter, and with a tap on a button', async () => {
  const { game, player } = await enter();
  const keyboard = await game.page.context().newCDPSession(game.page);
  const compose = (text: string) =>
    keyboard.send('Input.imeSetComposition', { text, selectionStart: text.length, selectionEnd: text.length });

  for (const control of ['chatBox', 'chatInput']) await game.tap(control);
  await compose('你好');
  await game.page.keyboard.press('Enter');
  await expect.poll(() => player.deeds.total('Chat_S'), { timeout: PATIENCE_MS }).toBe(1);

  for (const control of ['close', 'headBox', 'btnName', 'txtName']) await game.tap(control);
  // This character is committed, the next two are only composed; the name must hold all three, in
  // this order.
  await game.page.keyboard.insertText('云');
  await compose('中鹤');
  await game.tap('btnSure');
  await expect.poll(() => player.role.nickName, { timeout: PATIENCE_MS }).toBe('云中鹤');
  expect(game.faults).toEqual([]);
});
