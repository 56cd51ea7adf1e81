/*
 * Lists the pictures of the recharge window and supplies painters for the two sorts that are drawn
 * here: the card and the goods. A product's picture is named by its id and takes its shape by
 * position from a list, so the order in products.ts decides which shape a price gets. Card and
 * goods are separate pictures, and both are laid out by fixed distances from their own top edge.
 */
import { disc, fill, glow, roundBox, stroke, wash } from '#local/art/brushes';
import { KINDS } from '#local/art/kinds';
import { clear, GOLD } from '#local/art/palette';
import type { FrameRequest } from '#local/art/request';
import type { Painter } from '#local/art/sketch';
import { diamondProducts, voucherProducts } from './products';

const PRICE_BAND = 50;
/**
 * One shape for each diamond product, in the same order. A product added without a shape here
 * would be requested with an undefined one.
 */
const HEAPS = [
  'emerald',
  'gems',
  'swap-bag',
  'locked-chest',
  'open-treasure-chest',
  'cloth-jar',
  'mine-wagon',
  'crystal-cluster',
  'crystal-shrine',
];
/**
 * The same pairing for the voucher products. Repeated names let two neighbouring prices share a
 * shape.
 */
const BUNDLES = [
  'ticket',
  'ticket',
  'banknote',
  'banknote',
  'wallet',
  'wallet',
  'money-stack',
  'money-stack',
  'open-treasure-chest',
];

/** A card with a glow for the goods and a band for the price. */
const productCard: Painter = (ink, { width, height }) => {
  // The inset of 2 leaves room for the outline, half of whose width falls outside the path.
  const card = roundBox(2, 2, width - 4, height - 4, 10);
  fill(ink, card, wash(ink, [0, 0, 0, height], '#fffaf0', '#ecd9ac'));
  fill(ink, disc(width / 2, 96, 78), glow(ink, [width / 2, 96, 78], clear(GOLD.base, 0.55), clear(GOLD.base, 0)));
  // The band is a plain rectangle over the full width, so the clip trims it to the rounded lower
  // corners. The clip has to be gone before the outline is drawn, or the outer half of that line
  // would be cut off.
  ink.save();
  ink.clip(card);
  fill(
    ink,
    roundBox(0, height - PRICE_BAND, width, PRICE_BAND, 0),
    wash(ink, [0, height - PRICE_BAND, 0, height], '#d98f35', '#a85a1c'),
  );
  ink.restore();
  stroke(ink, card, GOLD.dark, 2);
};

/** The emblem keeps clear of the name above it and the amount below. */
const goods: Painter = (ink, sketch) => {
  const side = 96;
  // In a picture 160 wide the shift is 32, so the emblem covers 32 to 128 across and 46 to 142
  // down.
  ink.translate((sketch.width - side) / 2, 46);
  // Width and height come after the spread, so the icon painter works in the small square and not
  // in the full picture.
  KINDS.icon.paint(ink, { ...sketch, width: side, height: side });
};

const productPictures = (products: readonly { id: number }[], shapes: readonly string[], material: 'jade' | 'gold') =>
  products.map(({ id }, index): FrameRequest => {
    return { name: `res/ui/recharge/${id}.png`, width: 160, height: 160, shape: shapes[index], material, paint: goods };
  });

export const pictures: readonly FrameRequest[] = [
  ...productPictures(diamondProducts, HEAPS, 'jade'),
  ...productPictures(voucherProducts, BUNDLES, 'gold'),
  { name: 'recharge/itemBg.png', paint: productCard },
  { name: 'recharge/img_title1.png', kind: 'title', text: '充 值' },
  { name: 'recharge/img_title2.png', kind: 'title', text: '代金券' },
  { name: 'recharge/tab1.png', kind: 'caption', text: '仙玉' },
  { name: 'recharge/tab2.png', kind: 'caption', text: '代金券' },
  { name: 'recharge/img_titleBg.png', kind: 'band' },
  { name: 'recharge/imgTip1.png', kind: 'darkTitle', text: '每档首次充值可得双倍仙玉', height: 30 },
  { name: 'recharge/imgTip2.png', kind: 'darkTitle', text: '代金券可购买游戏内付费礼包', height: 30 },
  { name: 'recharge/imgTip2_1.png', kind: 'darkTitle', text: '代金券可购买全部礼包', height: 30 },
  { name: 'recharge/img_doubleBg.png', kind: 'ribbon', text: ' ' },
  { name: 'recharge/img_extraBg.png', kind: 'ribbon', text: ' ' },
  { name: 'recharge/img_douZuan.png', shape: 'cut-diamond', material: 'frost' },
];
