/*
 * Paints clothes, neck and hands of one person as vector paths, each method round the origin of
 * the joint its piece hangs from. Cloth and trim tones are worked out once at construction, and
 * garb and sex then choose shapes and lengths. The near and far sides of a body use separate
 * instances that differ in their `lit` function. Nothing is remembered between calls, so the
 * caller's order decides what overlaps what.
 */
import { cel, disc, line, oval, part } from '../brushes';
import { MATERIALS } from '../materials';
import { clear, GOLD, INK, JADE, PAPER, shaded, type Tone } from '../palette';
import type { Ink } from '../sketch';
import { type Person, skinOf } from './Person';

/** Paints what somebody wears, piece by piece, each hanging straight from its joint. */
export class Dress {
  /**
   * Cloth and trim as they look on this side, already passed through `lit`; a second pass would
   * shade the far side twice.
   */
  readonly #cloth: Tone;
  readonly #trim: Tone;

  /** `lit` tells how much light falls on this side. */
  constructor(
    private readonly person: Person,
    private readonly lit: (tone: Tone) => Tone = tone => tone,
  ) {
    this.#cloth = lit(MATERIALS[person.cloth]);
    this.#trim = lit(MATERIALS[person.trim]);
  }

  torso(ink: Ink): void {
    const { woman, garb } = this.person;
    // The neck goes first so that chest and collar cover its lower end. It takes the shaded skin
    // directly, whatever `lit` is.
    cel(ink, 'M-8-86h18v22H-8z', shaded(skinOf(this.person)), 2);
    const chest = woman
      ? 'M-9-72C-20-70-26-66-26-56C-24-36-16-24-17 2H17C16-14 18-24 24-34C32-44 24-54 22-64L10-72L3-62z'
      : 'M-10-74C-24-72-32-66-31-54C-29-34-22-22-22 2H22C23-16 32-34 30-54C29-66 20-71 11-74L4-62z';
    cel(ink, chest, this.#cloth);
    cel(ink, 'M-11-75L5-58L12-75L16-71L7-44L-17-70z', PAPER, 1.6);
    cel(ink, 'M-13-74L8-50L3-42L-20-69zM13-74L19-69C14-48 4-28-8-12L-16-16C-2-34 8-52 13-74z', this.#trim, 1.8);
    if (garb === 'armour') {
      const plate = 'M-24-50C-10-56 14-56 28-50C28-34 22-24 19-12H-19C-20-26-24-36-24-50z';
      cel(ink, plate, this.#trim, 2.2);
      line(ink, 'M-20-40q6 6 12 0M-18-28q6 6 12 0q6 6 12 0q6 6 12 0', clear(this.#trim.line, 0.6), 1.5);
      part(ink, oval(8, -40, 10, 11), MATERIALS.silver, 2);
    }
  }

  belt(ink: Ink): void {
    // Half the waist, the same 19 or 24 that the skirt starts from. For a woman the path runs from
    // -19 to 19 along the top, steps out to 20 and returns to -20.
    const half = this.person.woman ? 19 : 24;
    cel(ink, `M${-half}-14q${half} 5 ${2 * half} 0l1 18q${-half - 1} 6 ${-2 * half - 2} 0z`, this.#trim, 2.2);
    line(ink, `M${-half}-5q${half} 5 ${2 * half} 0`, this.#trim.dark, 2.5);
    part(ink, oval(7, -2, 8, 9), GOLD, 1.8);
    part(ink, oval(7.5, -2, 4, 5), JADE, 1);
  }

  upperArm(ink: Ink): void {
    // The sleeve bulges down to about 49, past the elbow joint at 38, so the forearm painted over
    // it leaves no gap when it bends.
    const wide = this.person.garb === 'robe' ? 16 : 11;
    cel(ink, `M-12-2C-12-15 12-15 12-2L${wide} 40C${wide} 52 ${-wide} 52 ${-wide} 40z`, this.#cloth);
  }

  /** What covers the shoulder. */
  cap(ink: Ink): void {
    const { garb, woman } = this.person;
    // A robe and a woman's tunic go without a cap. That leaves armour, which gets an extra lower
    // plate, and a man's tunic.
    if (garb === 'robe' || (garb === 'tunic' && woman)) return;
    if (garb === 'armour') cel(ink, 'M-19 8H19L18 28Q0 36-18 28z', this.#trim, 2.2);
    cel(ink, 'M-24 10C-20-24 20-24 22 10Q0 22-24 10z', garb === 'armour' ? this.#trim : this.#cloth, 2.4);
    line(ink, 'M-20 8Q0 18 19 8', garb === 'armour' ? this.#cloth.base : GOLD.base, 3);
  }

  forearm(ink: Ink): void {
    if (this.person.garb === 'robe') {
      cel(ink, 'M-15-2C-14-14 13-14 14-2L17 32Q-4 38-24 32z', this.#cloth);
      cel(ink, 'M-23 26Q-4 31 16.5 26L17 34Q-4 40-25 34z', this.#trim, 1.8);
      return;
    }
    cel(ink, 'M-11 0C-11-12 11-12 11 0L8 33H-8z', this.#cloth);
    // The trim is lit already, while INK still has to pass through `lit`.
    cel(ink, 'M-12 8Q0 13 12 8L9 34H-9z', this.person.garb === 'armour' ? this.#trim : this.lit(INK), 2.2);
    line(ink, 'M-9 15Q0 19 9 15M-8 28H8', GOLD.base, 2);
  }

  /** The long fall of a wide sleeve. */
  drape(ink: Ink): void {
    cel(ink, 'M-17-4H15C20 24 10 48-10 66C-22 46-24 20-17-4z', this.#cloth);
    line(ink, 'M12 6C14 26 6 44-9 59', this.#trim.base, 4.5);
  }

  hand(ink: Ink): void {
    const skin = this.lit(skinOf(this.person));
    cel(ink, 'M-7-7H7C12-2 11 9 4 10C-4 12-11 8-7-7z', skin, 2);
    line(ink, 'M-2 4v5M3 3v5', clear(skin.line, 0.6), 1.2);
  }

  thigh(ink: Ink): void {
    // Reaches about 63, beyond the knee at 53, so the round top of the shin overlaps it.
    cel(ink, 'M-14-6H14C18 20 16 40 12 56C8 66-8 66-12 56C-17 40-17 16-14-6z', this.#trousers);
  }

  shin(ink: Ink): void {
    cel(ink, 'M-12 0C-12-12 12-12 12 0L11 20H-11z', this.#trousers);
    cel(ink, 'M-12 12L3 12L13 4L8 54H-8z', this.#boots);
    line(ink, 'M-10 17H3L11 11', GOLD.base, 2.6);
  }

  foot(ink: Ink): void {
    cel(ink, 'M-8-5H8C12 2 20 5 28 2C30 10 26 15 20 15H-10z', this.#boots);
    line(ink, 'M-8 13.5H21', PAPER.base, 2.6);
  }

  /** Half a skirt; `side` is -1 behind and 1 ahead. */
  skirt(ink: Ink, side: number): void {
    const { garb, woman } = this.person;
    // The front half is 14 shorter unless it belongs to a robe: a tunic falls 84 behind and 70
    // ahead.
    const long = { tunic: 84, robe: 112, armour: 58 }[garb] - (side > 0 && garb !== 'robe' ? 14 : 0);
    const [waist, hem] = [woman ? 19 : 24, (woman ? 44 : 40) + (garb === 'robe' ? 6 : 0)];
    // The hem from its outer corner to the middle, raised by `lift` and drawn in a fifth as much.
    // With hem 44 and length 84, a lift of 0 starts at 44, 76 and a lift of 6 at 42.8, 70, which
    // keeps the trim band inside the cloth.
    const edge = (lift: number) =>
      `${hem - lift * 0.2} ${long - 8 - lift}Q${hem / 2} ${long + 6 - lift} -2 ${long - lift}`;
    // One outline serves both halves, as -1 mirrors it. The mirroring is still on the ink when the
    // method ends.
    ink.scale(side, 1);
    cel(ink, `M-4 0H${waist}C${waist + 9} 20 ${hem - 9} ${long * 0.6} ${edge(0)}z`, this.#cloth);
    line(ink, `M${edge(6)}`, this.#trim.base, 6);
    if (garb === 'armour') line(ink, 'M2 16q5 8 10 0q5 8 10 0M2 28q6 8 12 0q6 8 12 0', this.#trim.base, 2.2);
    else line(ink, `M12 12Q18 ${long / 2} 20 ${long - 36}`, clear(this.#cloth.line, 0.35), 1.8);
    if (garb !== 'armour')
      line(
        ink,
        `M10 ${long - 18}c-2-10 12-12 12-4c0 5-7 4-6 0M22 ${long - 19}q6-8 11-4`,
        clear(this.#trim.light, 0.8),
        1.6,
      );
  }

  /** What shows between the halves of the skirt. */
  petticoat(ink: Ink): void {
    // Its lowest point is 2 below `long`, so under a robe it comes to 112, level with the skirt.
    const long = this.person.garb === 'robe' ? 110 : 52;
    cel(ink, `M-16 0H16L42 ${long - 4}Q0 ${long + 8}-42 ${long - 4}z`, PAPER);
    line(ink, `M-4 20L-12 ${long}M8 20L16 ${long}`, clear(PAPER.line, 0.5), 1.6);
  }

  apron(ink: Ink): void {
    const long = this.person.garb === 'robe' ? 84 : 62;
    cel(ink, `M-8 0H9L12 ${long - 12}L1 ${long}L-11 ${long - 12}z`, this.#trim, 2);
    line(ink, `M1 ${long - 30}l5 8l-5 8l-5-8z`, this.#trim.dark, 1.8);
  }

  sash(ink: Ink): void {
    cel(ink, 'M-4 0C-12 36 4 62-8 112L4 102L10 116C18 70 2 40 5 0z', this.#trim, 2);
  }

  cape(ink: Ink): void {
    // The cape follows neither trim nor `lit`: it is blood, or ink when the cloth is cinnabar.
    const tone = MATERIALS[this.person.cloth === 'cinnabar' ? 'ink' : 'blood'];
    cel(ink, 'M-14-4H22C32 50 36 110 30 160Q14 150 4 168Q-12 154-26 170Q-34 158-46 160C-36 110-28 50-14-4z', tone);
    line(ink, 'M-6 30Q-16 100-22 156M8 40Q8 100 4 154', clear(tone.line, 0.4), 2.4);
  }

  get #trousers(): Tone {
    return this.lit(this.person.garb === 'armour' ? MATERIALS.iron : PAPER);
  }

  get #boots(): Tone {
    // A woman's boots reuse the cloth tone, which is lit already; a man's are lit here.
    return this.person.woman ? this.#cloth : this.lit(INK);
  }
}

/** A ring of light behind the shoulders. */
export function paintHalo(ink: Ink, tone: Tone): void {
  ink.strokeStyle = clear(tone.light, 0.9);
  ink.lineWidth = 4;
  ink.stroke(disc(0, 0, 84));
  // Twelve turns of 30 degrees bring the ink back to its starting angle. The rays span radius 78
  // to 108 and so cross the ring at 84.
  for (let ray = 0; ray < 12; ray++) {
    ink.rotate(Math.PI / 6);
    part(ink, 'M0-108L7-90L0-78L-7-90z', tone, 1.4);
  }
}
