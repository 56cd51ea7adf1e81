/*
 * Gives one open OtherTips a row of documents and reads the title, the markup field and the plain
 * field after each. Every step starts from what the one before has left.
 */
import { beforeEach, expect, test } from 'vitest';
import { startCore } from '#core/headless';
import { drag, open, passTime } from '#engine/headless/headless';
import { OtherTips } from './OtherTips';

beforeEach(startCore);

const PLAIN = Array.from({ length: 60 }, (_, i) => `${i} <b>plain</b>`).join('\n');

test('documents show as markup only when they are written so, and scroll', () => {
  const tips = open(OtherTips);
  tips.dataProvider = { title: '隐私政策', content: `<p>a</p>${'line<br/>'.repeat(60)}` };
  passTime();
  expect(tips.txtHtml.height).toBeGreaterThan(tips.txtPanel.height);
  expect([tips.txtTitle.text, tips.txtLab.text]).toEqual(['隐私政策', '']);

  tips.dataProvider = { content: PLAIN };
  passTime();
  expect([tips.txtTitle.text, tips.txtHtml.text, tips.txtLab.text]).toEqual(['隐私政策', '', PLAIN]);
  drag(tips.txtPanel, 0, -60);
  // The text moves twice as far as the pointer: 60 up gives 120, and 200 down would give -280,
  // held at 0.
  expect(tips.txtLab.scrollTop).toBe(120);
  drag(tips.txtPanel, 0, 200);
  expect(tips.txtLab.scrollTop).toBe(0);

  tips.dataProvider = { content: 'short' };
  drag(tips.txtPanel, 0, -60);
  expect(tips.txtLab.scrollTop).toBe(0);

  tips.dataProvider = { content: 'a <br/> <b' };
  // The `<br/>` sends this to the markup field first; that throws at the unfinished `<b`, so the
  // plain field takes over.
  expect(tips.txtLab.text).toBe('a <br/> <b');
  tips.dataProvider = null;
  expect([tips.txtTitle.text, tips.txtLab.text]).toEqual(['', '']);
});
