import { createCanvas, Path2D } from '@napi-rs/canvas';
import { disc, fill, glow, line, oval, roundBox, stroke, wash } from './brushes';
import { clear, mix } from './palette';
import type { Ink } from './sketch';

/** The light in which a panorama lies. */
export interface Light {
  /** From the zenith to the horizon. */
  sky: string[];
  /** Moon or sun. */
  disc: string;
  halo: string;
  mist: string;
  /** Rocks far away and close by. */
  far: string;
  near: string;
  /** Clouds far away and close by. */
  cloud: [far: string, near: string];
  /** How much of their own colour things lose, from 0 to 1. */
  gloom: number;
  stars: number;
}

export interface Peak {
  x: number;
  top: number;
  foot: number;
  /** Width at the foot. */
  spread: number;
  /** 0 for the farthest, 1 for the nearest. */
  near: number;
  /** Width of a level summit, for a building to stand on. */
  summit?: number;
}

const LAMP = '#ffcf7d';
/** Under so many stars, the disc is the moon and has its spots. */
const NIGHT_STARS = 100;
const POINTS = 257;

/** Clouds are painted so many times smaller and scaled up: their edges come out soft, in a fraction of the time. */
const SOFTNESS = 4;
/** How far the first row of clouds stands above its place. */
const CREST = 60;

/** Where a twig leaves the pine's bough, where it ends, and how large its tuft is. */
const TUFTS = [
  [-290, 10, -322, 2, 0.8],
  [-180, -4, -236, 44, 0.75],
  [-215, 2, -250, -22, 0.8],
  [-130, -18, -172, -62, 1],
  [-40, 2, -78, -46, 0.85],
  [-70, -8, -120, 36, 0.7],
] as const;

const share = (point: number) => point / (POINTS - 1);

function outline(points: readonly [number, number][]): Path2D {
  const path = new Path2D();
  for (const [x, y] of points) path.lineTo(x, y);
  path.closePath();
  return path;
}

/** Paints the parts of wide landscapes, all in one light. */
export class Panorama {
  constructor(
    private readonly ink: Ink,
    private readonly light: Light,
    private readonly roll: () => number,
  ) {}

  sky(width: number, horizon: number): void {
    const { ink, light, roll } = this;
    fill(ink, roundBox(0, 0, width, horizon), wash(ink, [0, 0, 0, horizon], ...light.sky));
    for (let i = 0; i < light.stars; i++) {
      const height = roll() ** 1.6 * 0.7;
      const star = disc(roll() * width, height * horizon, 0.6 + roll() ** 4 * 2);
      fill(ink, star, clear('#ffffff', (0.2 + roll() * 0.7) * (1 - height)));
    }
  }

  disc(x: number, y: number, radius: number): void {
    const { ink, light, roll } = this;
    const shine = [0.6, 0.2, 0.05, 0].map(strength => clear(light.halo, strength));
    fill(ink, disc(x, y, radius * 4), glow(ink, [x, y, radius * 4], ...shine));
    const face = disc(x, y, radius);
    const look = glow(
      ink,
      [x - radius * 0.2, y - radius * 0.3, radius * 1.3],
      '#fffdf2',
      light.disc,
      mix(light.disc, light.halo, 0.6),
    );
    fill(ink, face, look);
    if (light.stars < NIGHT_STARS) return;
    ink.save();
    ink.clip(face);
    for (let i = 0; i < 16; i++) {
      const size = radius * (0.15 + roll() * 0.4);
      this.#puff(x + (roll() - 0.3) * radius * 1.6, y + (roll() - 0.4) * radius * 1.5, [size, size], '#c9a868', 0.15);
    }
    ink.restore();
  }

  /** A long thin drift of cloud. */
  drift(x: number, y: number, reach: number, strength: number): void {
    const { light, roll } = this;
    for (let i = 0; i < 14; i++) {
      const along = (roll() - 0.5) * 2;
      const long = reach * (0.2 + roll() * 0.34) * (1.2 - Math.abs(along));
      const thick = reach * (0.03 + roll() * 0.045);
      this.#puff(x + along * reach, y + (roll() - 0.5) * reach * 0.09, [long, thick], light.mist, strength);
    }
  }

  /** A sea of clouds, row behind row down to the picture's foot. */
  cloudSea(width: number, top: number, foot: number): void {
    const [far, near] = this.light.cloud;
    const ground = wash(this.ink, [0, top, 0, foot], mix(far, near, 0.2), near, near);
    fill(this.ink, roundBox(0, top, width, foot - top), ground);
    const rows = createCanvas(width / SOFTNESS, (foot - top + CREST) / SOFTNESS);
    const ink = rows.getContext('2d');
    ink.scale(1 / SOFTNESS, 1 / SOFTNESS);
    ink.translate(0, CREST);
    for (let row = 0; row < 9; row++) {
      const closer = row / 8;
      this.#cloudRow(ink, [width, (foot - top) * closer * 0.94, 34 + closer * 80], mix(far, near, closer ** 0.55));
    }
    this.ink.drawImage(rows, 0, top - CREST, width, foot - top + CREST);
  }

  /** A steep rock with a lit and a dark side, which fades into mist at its foot. */
  peak({ x, top, foot, spread, near, summit }: Peak): void {
    const { ink, light } = this;
    const colour = mix(light.far, light.near, near);
    const height = foot - top;
    const edge = (side: number): [number, number][] =>
      this.#brokenLine(0, 0, spread * 0.75).map((off, i) => {
        const down = i / (POINTS - 1);
        return [
          x + side * ((summit ?? 0) / 2 + spread * (0.03 + 0.47 * down ** 0.86)) + off * (0.25 + down * 0.5),
          top + down * height,
        ];
      });
    const path = outline([[x, top - (summit ? 0 : spread * 0.05)], ...edge(-1), ...edge(1).reverse()]);
    const sides = [mix(colour, '#ffffff', 0.16), colour, mix(colour, light.near, 0.45)];
    fill(ink, path, wash(ink, [x - spread * 0.3, top, x + spread * 0.35, top + height * 0.4], ...sides));
    ink.save();
    ink.clip(path);
    this.#grain(64, () => {
      const down = this.roll() ** 1.2;
      const off = (this.roll() - 0.5) * spread * (0.2 + down * 0.9);
      const colour = off < 0 ? clear('#e9f4ea', 0.1) : clear(light.near, 0.15);
      return { x: x + off, y: top + down * height * 0.9, lean: off * 0.22, long: height * 0.16, colour };
    });
    const mist = [0, 0.35, 0.95].map(strength => clear(light.mist, strength));
    fill(ink, path, wash(ink, [0, top + height * 0.3, 0, foot], ...mist));
    ink.restore();
  }

  /** An overhanging rock that comes in from the left. */
  ledge(y: number, reach: number, depth: number): void {
    const { ink, light, roll } = this;
    const top = this.#brokenLine(0, 26, 40).map((off, i): [number, number] => [share(i) * reach, y + off * 0.5]);
    const under = this.#brokenLine(0, 0, 190).map((off, i): [number, number] => [
      reach * (1 - share(i) ** 1.5),
      y + 13 + share(i) * depth + off * 0.3 * Math.sin(share(i) * Math.PI),
    ]);
    const path = outline([...top, ...under]);
    fill(ink, path, wash(ink, [0, y, 0, y + depth], mix(light.near, light.far, 0.35), light.near));
    ink.save();
    ink.clip(path);
    this.#grain(260, () => {
      const colour = roll() > 0.45 ? clear(light.mist, 0.12) : clear(mix(light.near, '#000000', 0.6), 0.3);
      return { x: roll() * reach, y: y + roll() ** 1.4 * depth, lean: (roll() - 0.7) * 16, long: 70, colour };
    });
    stroke(ink, path, clear(light.halo, 0.35), 3);
    ink.restore();
  }

  waterfall(x: number, y: number, width: number, height: number): void {
    const { roll } = this;
    this.#grain(24, () => {
      const off = (roll() - 0.5) * width;
      return { x: x + off * 0.5, y, lean: off * 0.6, long: height, colour: clear('#eefaf5', 0.3) };
    });
    this.#puff(x, y + height * 0.92, [width * 1.3, width * 1.3], '#eefaf5', 0.5);
  }

  /** A tower of curved roofs with lamps behind its windows; its foot stands at the place. */
  pagoda(x: number, y: number, scale: number, storeys: number): void {
    const { ink, light } = this;
    ink.save();
    ink.translate(x, y);
    ink.scale(scale, scale);
    for (const half of [50, 41]) {
      fill(ink, roundBox(-half, -5, half * 2, 7), mix(light.near, light.mist, half > 45 ? 0.3 : 0.45));
      ink.translate(0, -5);
    }
    for (let storey = 0; storey < storeys; storey++) this.#storey(30 * 0.84 ** storey, 26 * 0.9 ** storey);
    line(ink, 'M0 2V-26', mix('#d9b469', light.near, 0.1), 2.2);
    fill(ink, disc(0, -12, 3.4), '#ffe7a8');
    fill(ink, disc(0, -27, 2.2), '#ffe7a8');
    ink.restore();
  }

  cranes(x: number, y: number, count: number): void {
    for (let i = 0; i < count; i++) {
      const span = 13 + this.roll() * 8;
      const bend = `${span * 0.2} ${span} ${span * 0.4}q${span * 0.3}-${span * 0.75} ${span * 1.05}-${span * 0.62}`;
      const start = `M${x + i * 46 + this.roll() * 20} ${y + this.roll() * 60}`;
      line(this.ink, `${start}q${span * 0.55}-${bend}`, '#f7fbf4', 2.6);
    }
  }

  /** A pine's bough that comes in from the right, with flat clouds of needles. */
  bough(x: number, y: number, scale: number): void {
    const { ink, light } = this;
    ink.save();
    ink.translate(x, y);
    ink.scale(scale, scale);
    fill(ink, new Path2D('M0-13C-60 0-90-42-152-22S-250 14-330 2C-250 26-210 10-150-6S-60 22 0 13z'), light.near);
    for (const [fromX, fromY, tuftX, tuftY, size] of TUFTS) {
      line(ink, `M${fromX} ${fromY}Q${fromX - 12} ${tuftY + 8} ${tuftX} ${tuftY}`, light.near, 5);
      this.#needles(tuftX, tuftY, size);
    }
    ink.restore();
  }

  #needles(x: number, y: number, size: number): void {
    const { ink, light, roll } = this;
    const fresh = mix(light.far, '#4f8f62', 0.4);
    // Fans of needles, each on a twig of its own, over a dark pad that holds them together.
    fill(ink, oval(x, y - 8 * size, 54 * size, 11 * size), light.near);
    for (let fan = 0; fan < 22; fan++) {
      const along = roll() * 2 - 1;
      const [fanX, fanY] = [x + along * 54 * size, y - (2 + roll() * 18 * (1 - along * along)) * size];
      const tone = mix(light.near, fresh, (fan / 22) * 0.55);
      for (let turn = -1.3; turn < 1.4; turn += 0.26)
        line(ink, `M${fanX} ${fanY}l${Math.sin(turn) * 17 * size} ${-Math.cos(turn) * 14 * size}`, tone, 1.2);
    }
  }

  /** One storey with its roof; the next one stands on it. */
  #storey(half: number, tall: number): void {
    const { ink, light } = this;
    const wall = mix(light.near, '#7a3b2b', 0.35);
    const sides = [mix(wall, '#ffffff', 0.12), wall, light.near];
    fill(ink, roundBox(-half, -tall, half * 2, tall + 1), wash(ink, [-half, 0, half, 0], ...sides));
    for (const place of [-0.55, 0, 0.55]) {
      const shine = [place * half, -tall * 0.45, tall * 0.7] as [number, number, number];
      fill(ink, disc(...shine), glow(ink, shine, clear(LAMP, 0.55), clear(LAMP, 0)));
      fill(ink, roundBox(place * half - half * 0.14, -tall * 0.72, half * 0.28, tall * 0.55, 2), LAMP);
    }
    const reach = half * 1.75;
    const rise = tall * 0.62;
    ink.translate(0, -tall);
    const roof = new Path2D(
      `M${-reach} ${-rise * 0.35}q${reach * 0.3} ${rise * 0.5} ${reach * 0.35} ${rise * 0.42}h${reach * 1.3}\
q${reach * 0.1} 0 ${reach * 0.35} ${-rise * 0.42}q${-reach * 0.5} ${-rise * 0.1} ${-reach * 0.62} ${-rise * 0.7}\
h${-reach * 0.76}q${-reach * 0.12} ${rise * 0.6} ${-reach * 0.62} ${rise * 0.7}z`,
    );
    fill(ink, roof, wash(ink, [0, -rise, 0, rise * 0.2], '#3d6f78', '#1d4350', light.near));
    stroke(ink, roof, clear('#bfe0d2', 0.35), 0.8);
    ink.translate(0, -rise * 0.9);
  }

  /** A row of rolling cloud, bright along its crest. */
  #cloudRow(ink: Ink, [width, y, size]: [number, number, number], colour: string): void {
    const { roll } = this;
    const path = new Path2D();
    path.moveTo(-size, y + size * 2);
    for (let x = -size; x < width + size; ) {
      const radius = size * (0.45 + roll() * 0.75);
      path.arc(x + radius * 0.7, y + (roll() - 0.5) * size * 0.5, radius, Math.PI * 1.05, Math.PI * 1.95);
      x += radius * 1.25;
    }
    path.lineTo(width + size, y + size * 2);
    path.closePath();
    const shades = [mix(colour, '#ffffff', 0.35), colour, clear(colour, 0.55), clear(colour, 0)];
    fill(ink, path, wash(ink, [0, y - size * 1.2, 0, y + size * 2], ...shades));
  }

  /** Strokes that run down a rock or a fall; `long` is the longest. */
  #grain(count: number, next: () => { x: number; y: number; lean: number; long: number; colour: string }): void {
    for (let i = 0; i < count; i++) {
      const { x, y, lean, long, colour } = next();
      const length = long * (0.25 + this.roll() * 0.75);
      const bend = lean * 0.3 + (this.roll() - 0.5) * 10;
      line(this.ink, `M${x} ${y}q${bend} ${length * 0.5} ${lean} ${length}`, colour, 1 + this.roll() * 4);
    }
  }

  /** A breath of something, dense in its middle. */
  #puff(x: number, y: number, [long, thick]: [number, number], colour: string, strength: number): void {
    const { ink } = this;
    ink.save();
    ink.translate(x, y);
    ink.scale(long, thick);
    const veils = [1, 0.85, 0.45, 0.12, 0].map(part => clear(colour, strength * part));
    fill(ink, disc(0, 0, 1), glow(ink, [0, 0, 1], ...veils));
    ink.restore();
  }

  /** Breaks off at random, finer and finer, as rock does. */
  #brokenLine(from: number, to: number, roughness: number): number[] {
    let heights = [from, to];
    for (let spread = roughness; heights.length < POINTS; spread *= 0.54) {
      heights = heights.flatMap((height, i) => {
        const next = heights[i + 1];
        return next === undefined ? [height] : [height, (height + next) / 2 + (this.roll() - 0.5) * spread];
      });
    }
    return heights;
  }
}
