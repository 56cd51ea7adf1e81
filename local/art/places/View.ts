/*
 * Gives place painters a shared toolkit: light and colour, repetition across the picture, and
 * ready-made pieces such as sky, rocks, land and buildings. A view binds one ink, light, size and
 * seed, and its helpers paint straight onto that ink, so callers work from back to front. The view
 * and its panorama draw from the same random source; adding, removing or reordering a roll
 * therefore changes what is painted after it. Helpers that move or scale the ink restore it before
 * they return.
 */
import { Path2D } from '@napi-rs/canvas';
import { dice, disc, fill, glow, line, oval, roundBox, wash } from '../brushes';
import { type Light, Panorama } from '../Panorama';
import { CINNABAR, clear, GOLD, mix } from '../palette';
import type { Ink } from '../sketch';

/** What places are painted with. Heights are shares of the picture's, so that a place fills a screen or a banner. */
export class View {
  readonly scene: Panorama;
  readonly roll: () => number;

  constructor(
    readonly ink: Ink,
    readonly light: Light,
    readonly width: number,
    readonly height: number,
    seed: number,
  ) {
    // Has to be set before the panorama is built, which is handed the same function.
    this.roll = dice(seed);
    this.scene = new Panorama(ink, light, this.roll);
  }

  /** A colour as it looks in this light. */
  lit(colour: string): string {
    return mix(colour, this.light.near, this.light.gloom);
  }

  /** Paints in about even steps across the picture. */
  across(step: number, paint: (x: number) => void): void {
    const count = Math.ceil(this.width / step);
    // Cuts the width into equal slots and places one item at random within each, which avoids both
    // a rigid grid and large gaps. A width of 1280 and a step of 150 give 9 slots of about 142
    // pixels.
    for (let i = 0; i < count; i++) paint((this.width * (i + this.roll())) / count);
  }

  /** Paints at the left edge, and mirrored at the right one. */
  bothSides(paint: () => void): void {
    paint();
    this.ink.save();
    // Maps x to width - x, so 60 lands at 1220 in a picture 1280 wide. The callback runs twice and
    // rolls afresh, so pieces that use chance differ between the two sides.
    this.ink.transform(-1, 0, 0, 1, this.width, 0);
    paint();
    this.ink.restore();
  }

  band(from: number, to: number, ...colours: string[]): void {
    const [top, foot] = [from * this.height, to * this.height];
    // The extra pixel of height overlaps whatever lies below, so no seam shows between adjoining
    // bands.
    fill(this.ink, roundBox(0, top, this.width, foot - top + 1), wash(this.ink, [0, top, 0, foot], ...colours));
  }

  shine(x: number, y: number, radius: number, colour: string, strength = 0.7): void {
    // The last stop is fully clear, so the disc has no visible rim. At strength 0.7 the stops are
    // 0.7, 0.28, 0.084 and 0.
    const fading = [1, 0.4, 0.12, 0].map(part => clear(colour, strength * part));
    fill(this.ink, disc(x, y, radius), glow(this.ink, [x, y, radius], ...fading));
  }

  sky(horizon: number): void {
    const { scene, width, height, roll } = this;
    // Mist fills the part below the horizon first; the sky then reaches 2 pixels over it to close
    // the seam.
    this.band(horizon, 1, this.light.mist, this.light.mist);
    scene.sky(width, height * horizon + 2);
    scene.disc(width * (0.62 + roll() * 0.2), height * horizon * 0.28, 46);
    this.across(240, x => scene.drift(x, height * horizon * (0.15 + roll() * 0.4), 190, 0.22));
  }

  /** Steep rocks that rise from mist. */
  crags(top: number, foot: number, near: number): void {
    const { scene, width, height, roll } = this;
    this.across(150, x => {
      // Is 1 in the middle and 0 at the edges, which lowers the central summits and leaves a gap
      // for the scene. With top 0.24 and foot 0.72, summits lie at 0.24 to 0.36 by the edges and
      // at 0.41 to 0.53 in the middle.
      const valley = 1 - Math.abs(x / width - 0.5) * 2;
      const summit = height * (top + (foot - top) * (valley * 0.35 + roll() * 0.25));
      scene.peak({ x, top: summit, foot: height * foot, spread: 170 + roll() * 120, near });
    });
    // Drifts along the foot soften the line where the rocks end.
    this.across(260, x => scene.drift(x, height * foot - 24, 230, 0.35));
  }

  /** Land up to a line that rolls by `rise` pixels; `sharp` near 1 makes ridges of it. */
  hills(at: number, rise: number, colours: string[], sharp = 0): void {
    const { ink, width, height, roll } = this;
    // Four sines with random phases; the faster ones count for less, so they only roughen the
    // outline.
    const waves = [1, 2.3, 5.1, 13].map(rate => ({ rate, phase: roll() * 9 }));
    const path = new Path2D(`M0 ${height}`);
    for (let x = 0; x <= width + 6; x += 6) {
      const lift = waves.reduce((sum, { rate, phase }) => {
        const swell = Math.sin((x / 170) * rate + phase);
        // A plain sine gives round swells, while 1 - 2|sine| peaks in a point where the sine
        // crosses zero. `sharp` blends the two and also strengthens the fast waves: the rate of 13
        // is divided by 169 at 0, but by about 22 at 1. The sum can pass 1, so land may rise
        // somewhat above `rise`.
        return sum + (swell * (1 - sharp) + (1 - 2 * Math.abs(swell)) * sharp) / rate ** (2 - sharp * 0.8);
      }, 0);
      path.lineTo(x, at * height - lift * rise);
    }
    path.lineTo(width + 6, height);
    fill(ink, path, wash(ink, [0, at * height - rise, 0, Math.min(height, at * height + 320)], ...colours));
  }

  /** Flagstones from a line to the picture's foot. */
  pavement(from: number, colours: string[], joint: string): void {
    const { ink, width, height } = this;
    this.band(from, 1, ...colours);
    const [top, middle] = [from * height, width / 2];
    // Joints 60 apart at the top are 204 apart at the foot, which makes them fan out towards the
    // viewer.
    for (let x = -width; x <= width; x += 60)
      line(ink, `M${middle + x} ${top}L${middle + x * 3.4} ${height}`, joint, 1.4);
    // The power bunches the rows near the horizon: row 4 lies at 0.29 of the depth, not at half.
    for (let row = 0; row < 8; row++) line(ink, `M0 ${top + (height - top) * (row / 8) ** 1.8}H${width}`, joint, 1.4);
  }

  /** Snow, petals, sparks or fireflies. */
  motes(colour: string, size: number, shining = false): void {
    const { ink, width, height, roll } = this;
    // The count follows the area, which keeps the density even: 1280 by 720 gives 84. Cubing the
    // roll makes large specks rare.
    for (let i = 0; i < (width * height) / 11_000; i++) {
      const [x, y, radius] = [roll() * width, roll() * height, size * (0.3 + roll() ** 3)];
      if (shining) this.shine(x, y, radius * 5, colour, 0.5);
      const speck = new Path2D();
      speck.ellipse(x, y, radius, radius * 0.7, roll() * 3, 0, Math.PI * 2);
      fill(ink, speck, clear(colour, 0.5 + roll() * 0.5));
    }
  }

  /** Slanting light from above. */
  beams(colour: string): void {
    const { ink, height, roll } = this;
    this.across(170, x => {
      const beam = new Path2D(`M${x + 120} 0h${14 + roll() * 40}L${x} ${height * 0.85}h${-50 - roll() * 70}z`);
      fill(ink, beam, wash(ink, [0, 0, 0, height * 0.85], clear(colour, 0.2), clear(colour, 0)));
    });
  }

  lantern(x: number, y: number): void {
    const { ink } = this;
    // Hung from the top edge and painted first, so that the body hides the middle of the cord.
    line(ink, `M${x} 0V${y + 62}`, GOLD.dark, 2);
    this.shine(x, y, 120, '#ffb05a', 0.6);
    fill(ink, roundBox(x - 13, y - 31, 26, 62, 3), GOLD.base);
    fill(ink, oval(x, y, 31, 26), glow(ink, [x, y, 33], '#ffe9a8', '#ff7a3c', CINNABAR.dark));
    line(ink, `M${x} ${y - 25}q-30 25 0 50q30-25 0-50M${x} ${y + 40}v26`, clear(CINNABAR.base, 0.7), 2.5);
  }

  /** A hall under two sweeping roofs; its steps end at the place. */
  palace(x: number, y: number, scale: number): void {
    const { ink } = this;
    const roof = new Path2D('M-196-22Q-150-14-112-58H112Q150-14 196-22Q184 2 150 4H-150Q-184 2-196-22z');
    ink.save();
    ink.transform(scale, 0, 0, scale, x, y);
    for (let step = 0; step < 3; step++)
      fill(
        ink,
        roundBox(-190 + step * 16, -9 - step * 9, 380 - step * 32, 10),
        this.lit(step % 2 ? '#b9b8a8' : '#e6e0cc'),
      );
    // Moves the origin to the top of the third step, where the walls stand.
    ink.translate(0, -27);
    for (const size of [1, 0.68]) {
      // Scales add up and the origin climbs with each storey, so the upper one is 0.68 as large
      // and stands on the lower roof. It starts 50 up a roof 58 high, covering the ridge. At scale
      // 1 the whole hall is about 244 tall.
      ink.scale(size, size);
      fill(ink, roundBox(-136, -76, 272, 77), wash(ink, [0, -76, 0, 0], '#7a2f1c', '#ffcf7d'));
      for (let post = -136; post < 136; post += 11) line(ink, `M${post} -76V0`, clear('#5a2014', 0.5), 1.5);
      for (let post = -140; post < 140; post += 53.6) fill(ink, roundBox(post, -76, 12, 77), this.lit(CINNABAR.base));
      ink.translate(0, -76);
      fill(ink, roof, wash(ink, [0, -58, 0, 4], this.lit('#4f9a94'), this.lit('#17404a')));
      for (let rib = -110; rib <= 110; rib += 11) line(ink, `M${rib} -56L${rib * 1.35} 2`, clear('#0a2028', 0.35), 1.6);
      line(ink, 'M-196-22Q-184 2-150 4H150Q184 2 196-22M-122-70Q-120-58-110-58H110Q120-58 122-70', GOLD.base, 3);
      ink.translate(0, -50);
    }
    ink.restore();
  }

  /** Darkens the edges, so that the eye stays in the middle. */
  vignette(): void {
    const { ink, width, height } = this;
    ink.save();
    // Stretching a unit square turns the round glow into an oval that fits the picture's
    // proportions.
    ink.scale(width, height);
    const shade = [0, 0, 0.1, 0.5].map(strength => clear('#050a12', strength));
    fill(ink, roundBox(0, 0, 1, 1), glow(ink, [0.5, 0.45, 0.78], ...shade));
    ink.restore();
  }
}
