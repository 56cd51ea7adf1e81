/*
 * Reads whole command lines, split at spaces, and compares only the parts of the plan that matter
 * to each case.
 */
import { expect, test } from 'vitest';
import { readPlan } from './plan';

const read = (line: string) => readPlan(line.split(' '));

test('words belong to the target before them', () => {
  // MailUI after "click" is a control, while the later one begins a target. The bare "--sheet"
  // must not swallow SomeGallery, and 12 is a case only because "case" precedes it.
  const line =
    'window 7 situation a,b click MailUI 300 --sheet SomeGallery arrow case 12 100 MailUI framed --height 1560';
  expect(read(line)).toMatchObject({
    sheet: 'sheet',
    size: { width: 720, height: 1560 },
    targets: [
      { page: 'play.html', query: { window: '7', situation: 'a,b' }, steps: [{ click: 'MailUI' }, { moment: 300 }] },
      { page: 'dev.html', query: { show: 'SomeGallery' }, cases: ['arrow', '12'], steps: [{ moment: 100 }] },
      { query: { show: 'MailUI', framed: '' }, steps: [] },
    ],
  });
  expect(read('game tour mail 70111').targets).toMatchObject([{ name: 'game' }, { query: { tour: 'mail,70111' } }]);
  // Searches the real src folder, so it depends on that layout being there.
  expect(read('mail/').targets.map(({ name }) => name)).toContain('MailItemUI');
});

test.each([
  ['click btn_get', 'is no target'],
  ['MailUI btn_get', 'is no target and no step'],
  ['window 7 click', 'must follow'],
  ['nowhere/', 'No folder'],
])('"%s" is refused', (line, message) => {
  expect(() => read(line)).toThrow(message);
});
