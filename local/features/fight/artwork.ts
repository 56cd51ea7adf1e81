/*
 * Lists the pictures and the start animation of the fight. Some entries name a kind and a shape to
 * be drawn elsewhere, others bring a painter from the small factories here, which take a colour, a
 * quality or another painter and return the drawing function. Numbered series are generated from
 * lists, where the position plus one becomes the number in the file name, so their order matters.
 * `artwork` gathers them all.
 */
import { disc, fill, glow, stroke, wash } from '#local/art/brushes';
import type { Actor } from '#local/art/figure';
import { clear, GOLD, qualityTone, SILVER } from '#local/art/palette';
import { fanfare } from '#local/art/plates';
import { prop } from '#local/art/props';
import type { Artwork, FrameRequest } from '#local/art/request';
import type { Painter } from '#local/art/sketch';
import { title } from '#local/art/words';
import { failLinkPictures } from './failLinks';

const NIGHT = '#10181d';

/** Darkens from the top down by some strengths, so that words can stand on a stage. */
const shade =
  (colour: string, ...strengths: number[]): Painter =>
  (ink, { width, height }) => {
    // The gradient runs from the top edge to the bottom edge. Strengths 0.8, 0.55, 0 therefore
    // darken the top and leave the bottom clear.
    ink.fillStyle = wash(ink, [0, 0, 0, height], ...strengths.map(strength => clear(colour, strength)));
    ink.fillRect(0, 0, width, height);
  };

const withoutColour =
  (paint: Painter): Painter =>
  (ink, sketch) => {
    // A canvas filter affects only what is drawn after it is set, so it must come before the inner
    // painter.
    ink.filter = 'grayscale(1)';
    paint(ink, sketch);
  };

/** The light in which a treasure or a hidden weapon floats. */
const orb =
  (quality: number): Painter =>
  (ink, { width }) => {
    // Only the width is read, so the picture has to be square for the orb to sit in its middle.
    const [tone, middle] = [qualityTone(quality), width / 2];
    fill(
      ink,
      disc(middle, middle, middle),
      glow(ink, [middle, middle, middle], tone.base, tone.base, clear(tone.base, 0)),
    );
    // Drawn over the halo and smaller, so that a rim of light stays visible: at a width of 104 the
    // halo has a radius of 52 and the ball one of 41.6.
    fill(ink, disc(middle, middle, 0.8 * middle), glow(ink, [middle, middle, middle], tone.base, tone.dark));
    stroke(ink, disc(middle, middle, 0.8 * middle), GOLD.light, 2);
  };

/**
 * File number and quality are the same, 1 to 9. An empty prefix gives names such as
 * `sceneRes/1.png`.
 */
const orbs = (prefix: string, size: number) =>
  Array.from({ length: 9 }, (_, index): FrameRequest => {
    return { name: `sceneRes/${prefix}${index + 1}.png`, width: size, height: size, paint: orb(index + 1) };
  });

/**
 * `anQi1` shows the arrows and `anQi7` the needle. A shape put in between would renumber those
 * after it.
 */
const weapons = 'striking-arrows crossbow shuriken lasso dart thrown-daggers sewing-needle'
  .split(' ')
  .map((shape, index): FrameRequest => {
    return { name: `sceneRes/anQi${index + 1}.png`, kind: 'icon', shape, material: 'steel', width: 40, height: 40 };
  });

/**
 * The first four must stay in front: `attributeIcons` tells base attributes from the others by
 * position alone.
 */
const ATTRIBUTES = {
  gongJi: 'broadsword',
  fangYu: 'shield',
  hpMax: 'hearts',
  minJie: 'wingfoot',
  jiYun: 'knocked-out-stars',
  baoJi: 'spiky-explosion',
  lianJi: 'triple-scratches',
  shanBi: 'dodging',
  fanJi: 'sword-clash',
  xiXue: 'fangs',
};

/**
 * `baoJi` becomes `kBaoJi`.
 */
const resistanceOf = (key: string) => `k${key[0]!.toUpperCase()}${key.slice(1)}`;

/** A base attribute's rise in percent has its picture, and a resistance that of what it resists, in another colour. */
const attributeIcons = Object.entries(ATTRIBUTES).flatMap(([key, shape], index) =>
  [key, index < 4 ? `${key}Per` : resistanceOf(key)].map((name, kind): FrameRequest => {
    // Each attribute yields two pictures of one shape: `gongJi` gives `att_gongJi` in gold and
    // `att_gongJiPer` in frost, `jiYun` gives `att_jiYun` and `att_kJiYun`.
    return {
      name: `sceneRes/att_${name}.png`,
      kind: 'icon',
      shape,
      material: kind ? 'frost' : 'gold',
      width: 44,
      height: 44,
    };
  }),
);

/**
 * Spaces separate the titles, so none may contain one.
 */
const titles = (prefix: string, texts: string) =>
  texts.split(' ').map((text, index): FrameRequest => {
    return { name: `res/ui/fightUI/${prefix}${index + 1}.png`, kind: 'title', text, height: 56 };
  });

const flags = (['gold', 'silver'] as const).map((material, index): FrameRequest => {
  return { name: `res/ui/fightUI/flag${index + 1}.png`, kind: 'icon', shape: 'crown', material, width: 62, height: 74 };
});

/** Two swords that fall into place above the words of the start, and fade with them. */
function clash(): Actor {
  const { figure, motions } = prop('crossed-swords', 'gold', { size: 150 });
  // Starts and ends at 0, so that the swords are unseen both before they fall and after they fade.
  const fade = [0, 1, 1, 1, 1, 0];
  const tracks = {
    body: { y: [120, 120], grow: [2.4, 1, 1.06, 1, 1, 1], fade },
    light: { y: [120, 120], grow: [0.2, 0.9, 1.1, 1.2, 1.3, 1.4], fade },
  };
  // Keeps the names of the prop's own motions but gives each the same 0.9 seconds of tracks, so
  // whichever is asked for plays the clash.
  return { figure, motions: Object.fromEntries(Object.keys(motions).map(name => [name, { seconds: 0.9, tracks }])) };
}

export const artwork: Artwork = {
  pictures: [
    { name: 'fightUI/imgTop.png', width: 720, height: 330, paint: shade(NIGHT, 0.8, 0.55, 0) },
    { name: 'fightUI/imgBottom.png', width: 720, height: 597, paint: shade(NIGHT, 0, 0, 0.75, 0.88, 0.92, 0.95, 1) },
    { name: 'res/ui/fightUI/bgJXZhenya.png', width: 720, height: 376, paint: shade('#4a0d0d', 0, 0.85, 0.97, 1) },
    { name: 'res/bg/img_fight_loseBg.png', kind: 'fanfare', paint: withoutColour(fanfare) },
    { name: 'res/bg/img_fight_fail.png', kind: 'title', text: '战斗失败', height: 84, paint: title(SILVER) },
    ...titles('rank', '大元帅 大将军 上将军'),
    ...titles('jx', '伍长 什长 百夫长 都尉 校尉'),
    ...flags,
    ...orbs('', 104),
    ...orbs('anQulity', 56),
    ...weapons,
    ...attributeIcons,
    ...failLinkPictures,
  ],
  skeletons: {
    'res/animation/fx_kaishizhandou.skel': clash,
  },
};
