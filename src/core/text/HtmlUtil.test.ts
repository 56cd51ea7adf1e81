/*
 * Checks the markup builders against exact strings, and the rest by its effect: escaped text
 * through a real `HtmlText`, hover colours through events raised on labels, and XML through the
 * parsed elements. The core is started anew before each test.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { startCore } from '#core/headless';
import { HtmlText, Label } from '#engine';
import { open } from '#engine/headless/headless';
import { HtmlUtil } from './HtmlUtil';

beforeEach(startCore);

// Paddings come from rounded halves: the separator's is ceil((15 - 18) / 2) = -1. Quality 12 lies
// beyond the list of shades and so takes the last one.
test.each([
  [HtmlUtil.img('a.png'), "<img style='padding:8px 0px 0px 0px' src='a.png' height='40' width='40'/>"],
  [HtmlUtil.getSeparator(), "<img height='15' style='padding:-1px 3px 0px 0px;' src='itemRes/img_separator.png'/>"],
  [HtmlUtil.font2('x', 0xff00), "<span style='font-size:18px' color='#ff00'>x</span>"],
  [
    HtmlUtil.fontStroke('x', '#fff', 20, 3, '#870000'),
    "<span style='font-size:20px; stroke:3px; strokeColor:#870000' color='#fff'>x</span>",
  ],
  [HtmlUtil.colorGreenRed(5, 5, 'x'), "<span color='#2c925b'>x</span>"],
  [HtmlUtil.colorGreenRed(4, 5, 'x'), "<span color='#e74444'>x</span>"],
  [
    HtmlUtil.itemLink({ tempId: 5, id: 7, bind: true, name: 'N', num: 2, quality: 2 }),
    "<span color='#2c925b'><a href='event:chatItem_5_7_1'>Nx2</a></span>",
  ],
  [
    HtmlUtil.itemColorName({ tempId: 5, id: 7, bind: true, name: 'N', num: 2, quality: 12 }),
    "<span color='#fd37c3'>N</span>",
  ],
  [HtmlUtil.getHtmlString("$font color='#fff'@a\\nb$/font@"), "<font color='#fff'>a\nb</font>"],
  [HtmlUtil.filterHtml("<span color='#fff'>a<b>b</b>\n</span>c"), 'ab\nc'],
])('builds and strips markup: %s', (built, text) => {
  expect(built).toBe(text);
});

// The name holds both a tag and an entity. Unescaped, the tag would become a link and the entity a
// bare "&", so the joined pieces would differ from the name.
test('outside text that is escaped shows as it was written', () => {
  const text = new HtmlText();
  const name = "<a href='event:2_1'>&amp;</a>";
  text.text = HtmlUtil.fontColor(HtmlUtil.escape(name), '#ff0000');
  expect(text.fragments.map(({ piece }) => ('text' in piece ? piece.text : '')).join('')).toBe(name);
});

test('each label gets its own colour back', () => {
  const [first, second] = [open(Label), open(Label)];
  first.color = '#111111';
  second.color = '#222222';
  for (const label of [first, second]) HtmlUtil.setMouseOverOut(label);
  first.raise('over');
  expect(first.color).toBe('#ff0000');
  first.raise('out');
  // The second label was never hovered, so no colour is stored for it and it has to keep its own.
  second.raise('out');
  expect([first.color, second.color]).toEqual(['#111111', '#222222']);
  HtmlUtil.setMouseOverOut(first, false);
  // With the listeners taken off, the pointer no longer changes the colour.
  first.raise('over');
  expect(first.color).toBe('#111111');
});

test('a damaged XML text is reported and reads as empty', () => {
  // The line breaks and spaces between the tags are removed before parsing.
  expect(HtmlUtil.parseXMLFromString('<r>\n  <f id="1"/>\n</r>').find('f')[0]?.get('id')).toBe('1');
  // The spy keeps the expected error out of the test output and counts the reports.
  const report = vi.spyOn(console, 'error').mockImplementation(() => {});
  expect(HtmlUtil.parseXMLFromString('<r><f></r>').find('f')).toEqual([]);
  expect(report).toHaveBeenCalledOnce();
  report.mockRestore();
});
