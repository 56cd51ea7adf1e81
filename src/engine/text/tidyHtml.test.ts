/*
 * Checks tidyHtml in two ways: by laying its markup out in an HtmlText and reading lines and
 * styles back, and by looking at the markup itself. The layout tests show what a reader would see,
 * whatever tags were written. The last test asks only for well-formed markup, from random and from
 * very long input.
 */
import { expect, test } from 'vitest';
import { HtmlText } from './HtmlText';
import { isWellFormed } from './markup';
import { tidyHtml } from './tidyHtml';

/** Text of each line. */
function lines(html: string): string[] {
  const node = Object.assign(new HtmlText(), { fontSize: 20, width: 500, wordWrap: true, text: tidyHtml(html) });
  const found = new Map<number, string>();
  for (const { y, height, atoms } of node.fragments) {
    // Fragments whose middles round to the same 24 px step form one line: y 24 and height 24 give
    // 36 / 24 = 1.5, which rounds to 2.
    const middle = Math.round((y + height / 2) / 24);
    found.set(middle, (found.get(middle) ?? '') + atoms.map(atom => atom.char || '□').join(''));
  }
  return [...found.values()];
}

// In the row with crossed b and i, closing b closes the inner i too, so the later ends of i and u
// find nothing open and are dropped.
test.each([
  ['<p>一<p>二<b>三', ['一', '二三']],
  ['攻击<max，a < b，<大侠> 3>2', ['攻击<max，a < b，<大侠> 3>2']],
  ['修仙&mdash;&mdash;&ldquo;开服&rdquo;&lt;b&gt;', ['修仙——“开服”<b>']],
  ['<div>\n  <div>一</div>\n  <div>二<br></div>\n</div>三', ['一', '二', '三']],
  ['<ul>\n<li>一</li>\n<li><p>二</p><li>三</ul><ol><li>四<li>五</ol>', ['• 一', '• 二', '• 三', '1. 四', '2. 五']],
  ['<ul><li></li></ul>零', ['零']],
  ['一<hr>二', ['一', '————————————', '二']],
  ['<b><i>一</b></i></u>二', ['一二']],
  ['<table><tr><td>一</td><td>二</td></tr><tr><td>三</table>', ['一\u3000二', '三']],
  ['<!DOCTYPE html><STYLE>p { color: red }</style><!-- <p>零</p> --><o:p></o:p>一', ['一']],
  ['第一行\n第二行', ['第一行', '第二行']],
  ['<p>一</p><br/>\n<p>\n二\n</p>', ['一', '二']],
])('an editor writes %s', (html, expected) => {
  expect(lines(html)).toEqual(expected);
});

test('looks are read as pages write them, and stay readable', () => {
  const html = `<h1 style="text-align: center">a</h1><span style="font-size: 1.5em; color: inherit; font-weight: 700">b</span>
    <font size="3" color="#ff0000">c</font><span style="font-size:400px">d</span><span fontSize='28'>e</span>`;
  const node = Object.assign(new HtmlText(), { fontSize: 20, color: '#2d3f48', text: tidyHtml(html) });
  const looks = node.fragments.filter(({ piece }) => piece.text?.trim()).map(({ style }) => style);
  // A size in em is not understood, so b keeps the node's 20. Font size 3 is the third of the
  // list, 21, and 400px is cut to 40.
  expect(looks.map(({ fontSize, bold, color }) => [fontSize, bold, color])).toEqual([
    [28, true, '#2d3f48'],
    [20, true, '#2d3f48'],
    [21, false, '#ff0000'],
    [40, false, '#2d3f48'],
    [28, false, '#2d3f48'],
  ]);
});

test('what stands in a centred block is centred too', () => {
  expect(tidyHtml('<P ALIGN="CENTER">一</P>')).toBe("<p align='center'>一</p>");
  expect(tidyHtml('<center><p>一</p></center><div>二</div>')).toBe(
    "<p align='center'><p align='center'>一</p></p><p>二</p>",
  );
});

test('hostile and broken text becomes proper markup, soon', () => {
  const pieces = [
    '<p',
    '<b>',
    '</b>',
    '<li>',
    '</ul>',
    '<a href="',
    "'",
    '>',
    '<',
    '&lt;',
    '<!--',
    '<br/>',
    '\n',
    '仙',
    '<style>',
  ];
  // The fixed seed gives the same texts on each run. The first step makes 7 * 48271 = 337897, and
  // 337897 % 15 = 7 is the index of the first piece taken.
  let seed = 7;
  const next = () => pieces[(seed = (seed * 48271) % 2147483647) % pieces.length]!;
  for (let turn = 0; turn < 300; turn++) {
    const html = Array.from({ length: 40 }, next).join('');
    expect(isWellFormed(tidyHtml(html)), html).toBe(true);
  }
  for (const piece of [...pieces, '<a "\'', '<!', '<b></p>']) {
    // Unclosed starts would each search the whole rest of the text, but tidyHtml gives up on
    // elements after 200 strays and keeps at most 60 open.
    expect(isWellFormed(tidyHtml(piece.repeat(20_000))), piece).toBe(true);
  }
});
