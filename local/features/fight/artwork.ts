import type { Artwork, FrameRequest } from '#local/art';
import { wash } from '#local/art/brushes';
import { clear } from '#local/art/palette';
import { prop } from '#local/art/props';
import type { Painter } from '#local/art/sketch';
import { failLinkPictures } from './failLinks';

const NIGHT = '#10181d';

/** Darkens from the top down by some strengths, so that words can stand on a stage. */
const shade =
  (colour: string, ...strengths: number[]): Painter =>
  (ink, { width, height }) => {
    ink.fillStyle = wash(ink, [0, 0, 0, height], ...strengths.map(strength => clear(colour, strength)));
    ink.fillRect(0, 0, width, height);
  };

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

const resistanceOf = (key: string) => `k${key[0]!.toUpperCase()}${key.slice(1)}`;

/** A base attribute's rise in percent has its picture, and a resistance that of what it resists, in another colour. */
const attributeIcons = Object.entries(ATTRIBUTES).flatMap(([key, shape], index) =>
  [key, index < 4 ? `${key}Per` : resistanceOf(key)].map((name, kind): FrameRequest => {
    return { name: `sceneRes/att_${name}.png`, kind: 'icon', shape, material: kind ? 'frost' : 'gold', width: 44, height: 44 };
  }),
);

const titles = (prefix: string, texts: string) =>
  texts.split(' ').map((text, index): FrameRequest => {
    return { name: `res/ui/fightUI/${prefix}${index + 1}.png`, kind: 'title', text, height: 56 };
  });

const flags = (['gold', 'silver'] as const).map((material, index): FrameRequest => {
  return { name: `res/ui/fightUI/flag${index + 1}.png`, kind: 'icon', shape: 'crown', material, width: 62, height: 62 };
});

export const artwork: Artwork = {
  pictures: [
    { name: 'fightUI/imgTop.png', width: 720, height: 330, paint: shade(NIGHT, 0.8, 0.55, 0) },
    { name: 'fightUI/imgBottom.png', width: 720, height: 597, paint: shade(NIGHT, 0, 0, 0.75, 0.88, 0.92, 0.95, 1) },
    { name: 'res/ui/fightUI/bgJXZhenya.png', width: 720, height: 376, paint: shade('#4a0d0d', 0, 0.85, 0.97, 1) },
    ...titles('rank', '大元帅 大将军 上将军'),
    ...titles('jx', '伍长 什长 百夫长 都尉 校尉'),
    ...flags,
    ...attributeIcons,
    ...failLinkPictures,
  ],
  skeletons: {
    'res/animation/fx_kaishizhandou.skel': () => prop('crossed-swords', 'gold', { size: 200, habit: 'pulse' }),
  },
};
