/*
 * Checks plain labels, from their size and line breaks to the sprites drawn for them, and then the
 * glyphs that all labels share. Tests read the layout directly or collect the visible sprites with
 * `glyphs`; where a redraw hangs on a render, `render` sets it off without a renderer. The glyph
 * pages, the clock and the loaded fonts are shared by all tests, so one that changes the clock or
 * the resolution puts it back. Several tests use a font size of their own, so that their glyphs
 * are still to be drawn.
 */
import { type Sprite, Texture } from 'pixi.js';
import { afterAll, describe, expect, it, onTestFinished, vi } from 'vitest';
import { stage } from '../display/Stage';
import { diskFonts } from '../headless/diskFonts';
import { open, passTime } from '../headless/headless';
import { clock } from '../time/clock';
import { frames } from '../time/frames';
import { drawText } from './drawText';
import { loadFonts, preloadText } from './fonts';
import { glyphPages } from './GlyphPages';
import { Label } from './Label';
import type { TextBox } from './TextBox';
import { measuringContext } from './Typeface';

/** The glyphs with their places in their control, as the player sees them. */
function glyphs(node: TextBox): { x: number; y: number; texture: Texture; tint: number }[] {
  const layer = node.surface.children[0]!;
  const sprites = layer.children as Sprite[];
  // GlyphLayer keeps spare sprites at scale 0 instead of removing them, so counting children would
  // count letters of an earlier text. Lines under and through the text are sprites too and are
  // included.
  return sprites.flatMap(({ x, y, texture, tint, scale }) =>
    scale.x ? [{ x: x + layer.x, y: y + layer.y, texture, tint }] : [],
  );
}

function label(settings: Partial<Label>): Label {
  return Object.assign(new Label(), { fontSize: 20 }, settings);
}

/**
 * Runs the `onRender` callbacks, where GlyphLayer notices lost pages, new fonts and postponed
 * glyphs. Its callback takes no renderer, so undefined will do.
 */
const render = () => stage.surface.renderGroup.runOnRender(undefined as never);

describe('Label', () => {
  it('knows its size at once, without a stage', () => {
    const text = label({ text: '修炼' });
    expect([text.width, text.height]).toEqual([40, 24]);
    text.text = 12345;
    text.padding = '1,2,3,4';
    expect(text.text).toBe('12345');
    // Padding is read as top, right, bottom, left: 2 and 4 are the sides.
    expect(text.width).toBe(text.textWidth + 6);
    text.text = '修\n炼\n三';
    text.leading = 5;
    // Leading stands between lines only, so three lines have two of them.
    expect([text.textWidth, text.textHeight]).toEqual([20, 3 * 24 + 2 * 5]);
  });

  // A width of 65 has room for three characters. The full stop may not begin a line, so it takes 三
  // along to the next. A box narrower than one character still gets one on each line.
  it.each([
    ['between Chinese characters', '一二三四五', 65, ['一二三', '四五']],
    ['not before a full stop', '一二三。四', 65, ['一二', '三。四']],
    ['after blanks, which take no room', 'ab cd ef', 55, ['ab cd', 'ef']],
    ['inside a word that is too long', 'mmmmmm', 60, ['mmm', 'mmm']],
    ['one character a line in a narrow box', '朱雀玄武', 10, ['朱', '雀', '玄', '武']],
  ])('breaks lines %s', (_, text, width, lines) => {
    const wrapped = label({ text, width, wordWrap: true });
    const shown = new Map<number, string>();
    for (const { y, atoms } of wrapped['layout'].fragments) {
      shown.set(y, (shown.get(y) ?? '') + atoms.map(atom => atom.char).join(''));
    }
    expect([...shown.values()]).toEqual(lines);
  });

  it('stands where align, valign and padding put it', () => {
    const text = open(label({ text: '口', width: 100, height: 64 }));
    const [start] = glyphs(text);
    text.align = 'center';
    text.valign = 'middle';
    passTime();
    expect(glyphs(text)[0]).toMatchObject({ x: start!.x + 40, y: start!.y + 20 });
    text.align = 'right';
    text.valign = 'bottom';
    text.padding = '0,7,9,0';
    passTime();
    // The padding counts at the edge the text leans on: 100 - 20 - 7 is 73 and 64 - 24 - 9 is 31.
    expect(glyphs(text)[0]).toMatchObject({ x: start!.x + 73, y: start!.y + 31 });
  });

  it('draws outlines below all glyphs, and lines under and through the text', () => {
    const text = open(label({ text: '一二', stroke: 2, underline: true, strike: true }));
    const drawn = glyphs(text).map(({ texture }) => texture);
    // Two outlines, two letters and two lines, in the order in which `draw` takes its sprites.
    expect(drawn).toHaveLength(6);
    expect(drawn[0]!.width).toBeGreaterThan(drawn[2]!.width);
    expect(drawn.slice(4)).toEqual([Texture.WHITE, Texture.WHITE]);
    text.text = '三';
    text.stroke = 0;
    passTime();
    // One letter and two lines. The other three sprites remain in the layer at scale 0.
    expect(glyphs(text)).toHaveLength(3);
  });

  it('draws lines that the device can show, however small the stage is', () => {
    onTestFinished(() => {
      glyphPages.resolution = 1;
    });
    const text = open(label({ text: '一', underline: true }));
    // A new resolution clears the pages, and the render then finds another generation and draws
    // again. The line gets the largest of 1, 1 / 0.4 and 20 / 16 rounded, which is 2.5, or one
    // pixel of the device.
    glyphPages.resolution = 0.4;
    render();
    const line = text['textLayer'].children.at(-1)!;
    expect(line.scale.y * glyphPages.resolution).toBe(1);
  });

  /** Font size of the letters, lines, whether some of them are cut off, and whether they run. */
  function look(settings: Partial<Label>) {
    const text = open(label({ width: 60, ...settings }));
    const { fragments } = text['layout'];
    // Read before time passes, so that a running text shows by its change of place.
    const { x } = text['textLayer'];
    passTime(170);
    return [fragments[0]!.style.fontSize, fragments.length, text.clip !== null, text['textLayer'].x !== x];
  }

  // Letters shrink from 20 to 15 at most. Four of 15 just fill 60; five need 75 and must run.
  // Seven wrap into three lines at 20 but two at 15, and these need 36: they fit a height of 48,
  // not one of 24.
  it.each([
    ['keeps its letters where it fits', { text: '一二三' }, [20, 1, false, false]],
    ['takes smaller letters to stay in its width', { text: '一二三四' }, [15, 1, false, false]],
    ['runs when they would be too small', { text: '一二三四五' }, [15, 1, true, true]],
    ['stays as it is with an overflow', { text: '一二三四五', overflow: 'visible' }, [20, 1, false, false]],
    ['stays as it is without a width', { text: '一二三四五', width: undefined, height: 9 }, [20, 1, false, false]],
    ['wraps in any height that nobody set', { text: '一二三四五六七', wordWrap: true }, [20, 3, false, false]],
    ['wraps anew in smaller letters', { text: '一二三四五六七', wordWrap: true, height: 48 }, [15, 2, false, false]],
    ['is cut off where even those wrap', { text: '一二三四五六七', wordWrap: true, height: 24 }, [15, 2, true, false]],
  ] satisfies [string, Partial<Label>, unknown][])('%s', (_, settings, expected) => {
    expect(look(settings)).toEqual(expected);
  });

  it('takes its letters back when the box grows, and keeps small ones in the middle of the line', () => {
    const text = open(label({ text: '一二三四', width: 60 }));
    // The box keeps the 24 of a full line while the small line needs 18, which leaves 3 above it.
    expect([text.height, text['textLayer'].y]).toEqual([24, 3]);
    text.width = 80;
    passTime();
    expect([text['layout'].width, text['textLayer'].y]).toEqual([80, 0]);
  });

  it('runs sideways while it is shown and too long', () => {
    const text = label({ text: '很长的一行文字', width: 60, overflow: 'scroll' });
    const layer = text.surface.children[0]!;
    open(text);
    expect(text.clip).toMatchObject({ x: 0, width: 60 });
    const start = layer.x;
    passTime(17 * 20);
    text.color = '#ff0000';
    passTime(17 * 2);
    // Both stretches count, 374 milliseconds in all: a new colour does not send the text back to
    // its start.
    expect(start - layer.x).toBe(11);
    passTime(17 * 2 * 135);
    // At that pace it has gone about 146 pixels, more than its own 140, and has come in again from
    // the right.
    expect(layer.x).toBeGreaterThan(0);
    text.removeSelf();
    open(text);
    expect(layer.x).toBe(start);
    text.text = '短';
    passTime(170);
    expect([layer.x, text.clip]).toEqual([0, null]);
  });

  it('can be a draw command', () => {
    const node = open(label({}));
    const command = drawText(node.graphics, '一', { x: 5, y: 6 }, { fontSize: 30 });
    command.text = 77;
    command.x = 50;
    // The two digits have their sprites although no frame has passed since the text was set.
    expect(command.children).toHaveLength(2);
    expect(command.textWidth).toBeGreaterThan(30);
  });
});

/** How much of its place on the page a glyph covers. */
function inkOf({ source, frame }: Texture): number {
  // The frame is in units of the design and matches the canvas only while the resolution is 1.
  // Every fourth byte is alpha, so the sum does not depend on colour.
  const pen = (source.resource as HTMLCanvasElement).getContext('2d')!;
  const { data } = pen.getImageData(frame.x, frame.y, frame.width, frame.height);
  return data.reduce((sum, value, index) => (index % 4 === 3 ? sum + value : sum), 0);
}

/** The first frame has time for two new glyphs. */
function slowDown(): void {
  const { steady } = clock;
  let work = 0;
  // Each reading of the clock adds 3 more than the one before, 0, 3, 6 and so on, so the frame's
  // time is used up by the number of readings and not by the speed of the machine.
  clock.steady = () => steady() + 3 * work++;
  frames.paced = true;
  onTestFinished(() => {
    clock.steady = steady;
    frames.paced = false;
  });
}

describe('glyphs', () => {
  it('that a frame has no time for follow in the next ones', () => {
    slowDown();
    const text = stage.addChild(Object.assign(new Label(), { text: '甲乙丙丁戊', fontSize: 31 }));
    const [first, ...others] = [1, 2, 3].map(() => {
      passTime();
      stage.surface.renderGroup.runOnRender(undefined as never);
      return glyphs(text).length;
    });
    expect([first, others.at(-1)]).toEqual([2, 5]);
  });

  it('come together with their outlines, which are wider', () => {
    slowDown();
    const text = stage.addChild(label({ text: '甲乙丙', fontSize: 34, stroke: 2 }));
    for (const count of [1, 3]) {
      passTime();
      render();
      const widths = glyphs(text).map(({ texture }) => texture.width);
      // The outlines come first, then as many letters, each 2 narrower on either side. Equal
      // lengths also prove that no outline came without its letter: one pair in the first frame,
      // three in the second.
      expect(widths.slice(0, count)).toEqual(widths.slice(count).map(width => width + 4));
    }
  });

  it('are whole where the browser tells no more of them than their width', () => {
    const inks = () => glyphs(open(label({ text: '永j', fontSize: 47 }))).map(({ texture }) => inkOf(texture));
    const whole = inks();
    const context = measuringContext();
    // Bound before the spy is set, so that the replacement calls the real method and not itself.
    const measure = context.measureText.bind(context);
    const measureWidth = (char: string) => ({ width: measure(char).width }) as TextMetrics;
    const spy = vi.spyOn(context, 'measureText').mockImplementation(measureWidth);
    // Without this the second label could show the glyphs already drawn, and the comparison would
    // prove nothing.
    glyphPages.clear();
    const wide = inks();
    spy.mockRestore();
    expect(wide).toEqual(whole);
  });

  it('of emoji keep their colours, and are one each, whatever they are made of', () => {
    const pen = Object.getPrototypeOf(measuringContext());
    // Set on the prototype, so that it reaches the pens of the glyph pages too. Whatever is not 永
    // picks its own fill colour, as a colour font does.
    const paint = vi.spyOn(pen, 'fillText').mockImplementation(function (this: unknown, char: unknown) {
      const context = this as CanvasRenderingContext2D;
      if (char !== '永') context.fillStyle = '#fc0';
      context.fillRect(0, 0, 9, 9);
    });
    const drawn = glyphs(open(label({ text: '永👍🏽👨‍👩‍👧🇨🇳1️⃣', fontSize: 37, color: '#123456' })));
    paint.mockRestore();
    // A white tint leaves a texture's colours as they are. Four emoji make four sprites, although
    // each consists of several code points.
    expect(drawn.map(({ tint }) => tint)).toEqual([0x123456, ...Array(4).fill(0xffffff)]);
  });

  // The tests below load fonts with delays of their own; this brings the plain ones back.
  afterAll(() => loadFonts(diskFonts));

  it('are drawn anew when their pages were full, and only what is shown stays', () => {
    const kept = open(label({ text: '永' }));
    const before = glyphs(kept)[0]!.texture;
    const { generation } = glyphPages;
    const other = open(label({ fontSize: 300 }));
    // Each new character takes more room on the pages until they are thrown away. `kept` is not
    // touched meanwhile and learns of it only in the render.
    for (let code = 0x4e00; glyphPages.generation === generation; code++) {
      other.text = String.fromCharCode(code);
      passTime();
    }
    render();
    const after = glyphs(kept)[0]!.texture;
    expect(after.source).not.toBe(before.source);
    // A dropped page shrinks its canvas to one pixel, even while an old texture still points to
    // it.
    expect(before.source.resource.width).toBe(1);
    expect(after.source.resource.width).toBeGreaterThan(1);
  });

  it('are of the system until their font file comes, and are then drawn anew in their place', async () => {
    const arrive: (() => void)[] = [];
    await loadFonts({
      readSheet: diskFonts.readSheet,
      load(path, family) {
        diskFonts.load(path, family);
        if (/-11[0-9]-/.test(path)) return new Promise<void>(resolve => arrive.push(resolve));
      },
    });
    const text = open(label({ text: '中a', fontSize: 61 }));
    const inks = () => glyphs(text).map(({ texture }) => inkOf(texture));
    const standIns = glyphs(text);
    const [before, letter] = inks();
    for (const come of arrive) come();
    await preloadText('', 'SimHei');
    passTime();
    render();
    // Sprites, places and textures are the same as before: only the pixels on the page were
    // replaced.
    expect(glyphs(text)).toEqual(standIns);
    const after = inks();
    expect(after).not.toEqual([before, letter]);
    glyphPages.clear();
    render();
    expect(inks()).toEqual(after);
  });

  it('are measured anew when their font file comes while others wait for their frame', async () => {
    const arrive: (() => void)[] = [];
    await loadFonts({
      readSheet: diskFonts.readSheet,
      load(path, family) {
        diskFonts.load(path, family);
        if (path.includes('-700-')) return new Promise<void>(resolve => arrive.push(resolve));
      },
    });
    slowDown();
    const look = { text: 'illi', bold: true, fontSize: 33 };
    // Stands first on the stage and uses up the frame's time, so that glyphs of the second label
    // have to wait.
    stage.addChild(label({ text: '子丑寅', fontSize: 33 }));
    const text = stage.addChild(label(look));
    const frame = () => {
      passTime();
      render();
    };
    frame();
    const guess = text.width;
    for (const come of arrive) come();
    await preloadText('', 'SimHei');
    for (let turn = 0; turn < 3; turn++) frame();
    expect(text.width).not.toBe(guess);
    // A new label is measured with the font already there, so it gives the width that the waiting
    // one must reach.
    expect([text.width, glyphs(text).length]).toEqual([label(look).width, 4]);
  });

  it('are all there at once in a text that was loaded ahead, even before the style sheets had come', async () => {
    const pause = () => new Promise(resolve => setImmediate(resolve));
    // Not awaited on purpose: `preloadText` has to start while the style sheets are still on their
    // way.
    void loadFonts({
      readSheet: path => pause().then(() => diskFonts.readSheet(path)),
      load: (path, family) => pause().then(() => diskFonts.load(path, family)),
    });
    await preloadText('春暖', 'KaiTi');
    expect(glyphs(open(label({ text: '春暖', font: 'KaiTi', fontSize: 27 })))).toHaveLength(2);
  });
});
