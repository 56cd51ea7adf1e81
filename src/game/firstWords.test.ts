/*
 * Plays a new role through its first talk with a font loader that notes each path asked for, and
 * fails on a path that preloadWords had not already asked for.
 */
import { expect, onTestFinished, test } from 'vitest';
import { loadFonts } from '#engine';
import { diskFonts } from '#engine/headless/diskFonts';
import { click, passTime } from '#engine/headless/headless';
import { preloadWords } from '#entry/preloadWords';
import { playGame } from '#local/headless';
import { NpcTalkPanel } from '#modules/mainUI/view/NpcTalkPanel';

test('the main screen and the first talk of a new role need no font file that was not loaded ahead', async () => {
  const asked = new Set<string>();
  await loadFonts({
    readSheet: diskFonts.readSheet,
    load(path, family) {
      asked.add(path);
      diskFonts.load(path, family);
    },
  });
  onTestFinished(() => loadFonts(diskFonts));
  await preloadWords();
  // A copy is needed because `asked` goes on growing during play; the difference between the two
  // is what came too late.
  const ahead = new Set(asked);
  await playGame({ situations: ['newRole'] });
  const talk = NpcTalkPanel.getInstance();
  expect(talk.onStage).toBe(true);
  while (talk.onStage) {
    click(talk);
    passTime();
  }
  expect([...asked].filter(path => !ahead.has(path))).toEqual([]);
});
