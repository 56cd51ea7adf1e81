import type { Artwork } from '#local/art/index';
import { MATERIALS, type Material } from '#local/art/materials';
import type { Tone } from '#local/art/palette';
import { AURAS } from './auras';
import { BLOWS } from './blows';
import { asSheet, asSkeleton, type Look } from './Look';
import { MISSILES } from './missiles';

const LOOKS = { ...BLOWS, ...MISSILES, ...AURAS };
const NAMES = Object.keys(LOOKS);
/** As light, the metals glow more than they do as things. */
const LIGHTS: Record<Material, Tone> = {
  ...MATERIALS,
  gold: { ...MATERIALS.gold, light: '#fff3a0', base: '#ffb81c', dark: '#c2620a' },
  amber: { ...MATERIALS.amber, light: '#ffd98a', base: '#f58a1f', dark: '#a3430c' },
  light: { ...MATERIALS.light, light: '#fffbd0', base: '#ffd84a', dark: '#dd8f10' },
  jade: { ...MATERIALS.jade, base: '#2fd6a0', dark: '#0d7a62' },
};
const TONES = Object.keys(LIGHTS);
const FIRST_ID = 170_000;

/** An effect's picture: any look in any material. */
export type Picture = `${keyof typeof LOOKS}_${Material}`;

/** The resource that shows a picture: two digits for the look, and two for the material. */
export function resourceOf(picture: Picture): string {
  const [look, material] = picture.split('_') as [string, string];
  return `${FIRST_ID + 100 * NAMES.indexOf(look) + TONES.indexOf(material)}`;
}

function pictureOf(resource: string): [Look, Tone] {
  const code = Number.parseInt(resource, 10) - FIRST_ID;
  const [look, tone] = [Object.values(LOOKS)[Math.floor(code / 100)], Object.values(LIGHTS)[code % 100]];
  if (!look || !tone) throw new Error(`No picture of an effect has the number ${resource}`);
  return [look, tone];
}

/** Each picture can be had as a skeleton, and as sheets for the directions. */
export const artwork: Artwork = {
  skeletons: { 'res/atlas/eff/17*.skel': id => asSkeleton(...pictureOf(id)) },
  movies: { 'res/atlas/eff/17*.json': id => asSheet(...pictureOf(id), Number(id.at(-1))) },
};
