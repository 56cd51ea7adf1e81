import { type Container, RenderTexture } from 'pixi.js';
import { describe, expect, it } from 'vitest';
import { click, drag, open, passTime, point } from '../headless/headless';
import { textures } from '../loading/index';
import { HtmlText } from './HtmlText';
import { escapeMarkup } from './markup';

function html(text: string, settings: Partial<HtmlText> = {}): HtmlText {
  return Object.assign(new HtmlText(), { fontSize: 20, ...settings, text });
}

/** Text of each line, its pieces joined by "|". */
function lines(node: HtmlText): string[] {
  const found = new Map<number, string[]>();
  for (const { y, height, atoms } of node.fragments) {
    // Pieces of one line may differ in height, so they are matched by their middle. The first line
    // of 24 has it at 12, and 0.5 rounds up to 1; the next has it at 36, which gives 2.
    const middle = Math.round((y + height / 2) / 24);
    found.set(middle, [...(found.get(middle) ?? []), atoms.map(atom => atom.char || '□').join('')]);
  }
  return [...found.values()].map(pieces => pieces.join('|'));
}

describe('HtmlText', () => {
  it('lets the sprites of a very long text go off the stage, and draws them again on it', () => {
    // More than the 2000 sprites that GlyphLayer keeps: `shed` would leave a shorter text alone.
    const text = open(html('仙'.repeat(3000), { width: 400, wordWrap: true }));
    const sprites = () => {
      passTime(50);
      return (Reflect.get(text, 'textLayer') as Container).children.length;
    };
    expect(sprites()).toBe(3000);
    text.removeSelf();
    expect(sprites()).toBe(0);
    open(text);
    expect(sprites()).toBe(3000);
  });

  // An unknown entity stays as written, an unknown tag leaves only its content, and a break at the
  // end adds no line.
  it.each([
    ['a<br>b<br/>c<br />d', ['a', 'b', 'c', 'd']],
    ['a<br/>', ['a']],
    ["a<p align='center'>b</p>c", ['a', 'b', 'c']],
    ['<span>a<u>b</u></span>c', ['a|b|c']],
    ['&lt;a&gt;&nbsp;&#20013;&amp;&what;', ['<a>\u00a0中&&what;']],
    ['1<2 & 3>2', ['1<2 & 3>2']],
    ['<strange x=1>a</strange>', ['a']],
    ['a<br/>\n  b', ['a', 'b']],
    ["<img src= 'x/y.png' style='width:10px; height:10px'></img>a", ['□|a']],
    ["<textformat rightmargin='8'>a</textformat>b", ['a|□|b']],
  ])('reads %s', (text, expected) => {
    expect(lines(html(text))).toEqual(expected);
  });

  it.each(['<span>a', 'a</span>', '<u><a>x</u></a>', "<font color='#ff0000", "a<a href='x>b</a>"])(
    'throws at %s and keeps the text before',
    bad => {
      const node = html('good');
      expect(() => {
        node.text = bad;
      }).toThrow('markup');
      // The setter parses before it changes anything, so a throw leaves both the string and the
      // lines.
      expect([node.text, lines(node)]).toEqual(['good', ['good']]);
    },
  );

  it('takes styles from attributes and from style', () => {
    const node = html(
      "<span style='font-size:30px; font-weight:bold; stroke:3px; strokeColor:#870000' color = '#ffe1aa'>a" +
        "<font color='#00ff00' size='12'>b</font></span><span href='go'>c</span>d",
      { color: '#111111' },
    );
    // The inner font replaces size and colour but inherits bold and stroke.
    const [a, b, c, d] = node.fragments.map(one => one.style);
    expect(a).toMatchObject({ fontSize: 30, bold: true, stroke: 3, strokeColor: '#870000', color: '#ffe1aa' });
    expect(b).toMatchObject({ fontSize: 12, bold: true, stroke: 3, color: '#00ff00', underline: false });
    expect(c).toMatchObject({ color: '#111111', underline: true });
    expect(d).toMatchObject({ fontSize: 20, underline: false });
  });

  it.each([
    ['left', true, [0, 40, 0]],
    ['left', false, [0, 40, 0]],
    ['center', true, [20, 40, 40]],
    ['center', false, [20, 40, 20]],
    ['right', false, [40, 60, 40]],
  ] as const)('aligned %s with word wrap %s, lines begin at %j', (align, wordWrap, starts) => {
    // Wrapped, each paragraph is aligned in the 100 by itself: (100 - 60) / 2 is 20. Unwrapped and
    // centred, the block of 60 moves by 20 as a whole, and 二 stands 20 further in, at 40.
    const node = open(html("一一一<p align='center'>二</p>三", { width: 100, align, wordWrap }));
    expect(node.fragments.map(({ x }) => x + node['textLayer'].x)).toEqual(starts);
  });

  it('has a height with a blank and none without text', () => {
    expect(html(' ').textHeight).toBe(24);
    expect(html('').textHeight).toBe(0);
  });

  it('raises link events where a link is clicked, wherever the text stands', () => {
    const node = open(html("一二<u><a href='event:chatItem_5_7_1'>三四</a></u>", { width: 200, height: 100 }));
    node.align = 'right';
    node.valign = 'bottom';
    const heard: string[] = [];
    node.on('link', heard, (href: string) => heard.push(href));
    click(node);
    // The text is 80 wide and ends at 200, so 130 hits 一, outside the link, and 170 hits 三, inside
    // it.
    for (const x of [130, 170]) {
      point('pointerdown', x, 90);
      point('pointerup', x, 90);
    }
    expect(heard).toEqual(['event:chatItem_5_7_1']);
  });

  it('hits a link in smaller letters where it is drawn, and is dragged to one that did not fit', () => {
    const text = "<span style='font-size:24px'>一二三四</span><br/>五<a href='last'>六七八</a>";
    const node = open(html(text, { width: 60, height: 36, wordWrap: true }));
    const heard: string[] = [];
    node.on('link', heard, (href: string) => heard.push(href));
    // Both sizes shrink by a quarter. Four characters of 18 still need 72, so 四 wraps and is a
    // fragment of its own.
    expect(node.fragments.map(({ style }) => style.fontSize)).toEqual([18, 18, 15, 15]);
    click(node);
    expect(heard).toEqual([]);
    drag(node, 0, -30);
    click(node);
    expect(heard).toEqual(['last']);
  });

  it('keeps room for pictures, and gives them to animations', () => {
    const node = open(
      html("a<img src='face/1.png'/>b<img src='face/1.png' width='10' height='40' style='padding:10px 0px 0px 0px'/>"),
    );
    const { textWidth } = node;
    const [first, second] = node.pictures;
    textures.add('face/1.png', RenderTexture.create({ width: 30, height: 30 }));
    passTime();
    // The first picture took no room while it was blank; the second was counted at its 10 from the
    // start.
    expect(node.textWidth).toBe(textWidth + 30);
    expect(first!.command).toMatchObject({ width: 30, height: 30 });
    expect(second!.command).toMatchObject({ width: 10, height: 40 });
    const middle = second!.command.y + 20;
    const [letter] = node.fragments;
    expect(Math.abs(middle - (letter!.y + letter!.height / 2))).toBeLessThanOrEqual(1);

    // Once released, the picture ignores its texture's going and keeps its last natural size, so
    // the line does not close up.
    const { texture } = first!.release();
    textures.release('face/1.png');
    passTime();
    expect(first!.command.texture).toBe(texture);
    expect(node.textWidth).toBe(textWidth + 30);
    node.text = '';
    expect(first!.command.parent).toBeNull();
  });

  it('is dragged where it does not fit, no further than its edges, and clicks no link', () => {
    const links = '<a href="x">一<br/>二<br/>三<br/>四</a>';
    const node = open(html(links, { width: 30, height: 50, overflow: 'scroll' }));
    node.on('link', node, () => expect.unreachable());
    drag(node, 0, -20);
    expect(node.scrollTop).toBe(20);
    drag(node, 0, -24);
    drag(node, 0, -24);
    // Four lines make 96, so 46 is the furthest in a box of 50: the drags reach 20, then 44, then
    // stop.
    expect(node.scrollTop).toBe(4 * 24 - 50);
    drag(node, 0, 24);
    expect(node.scrollTop).toBe(4 * 24 - 50 - 24);
  });

  it('shows escaped text as it was', () => {
    const name = `<a href='x'>"R&D"</a>`;
    expect(lines(html(escapeMarkup(name)))).toEqual([name]);
  });
});
