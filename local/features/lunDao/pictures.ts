/*
 * Describes the images of the tournament's screens as requests, which `lunDao` hands on with its
 * feature. Most entries only name a scene, an icon or a lettering with its options; a few carry a
 * painter, and the two painters here draw the shapes that need code. Back button, result stamps,
 * captions and labelled buttons come from helpers shared with the contests and are spread into the
 * same list.
 */
import { disc, fill, roundBox, stroke, wash } from '#local/art/brushes';
import type { Tone } from '#local/art/palette';
import { CINNABAR, GOLD, INDIGO, mix, PAPER } from '#local/art/palette';
import type { FrameRequest } from '#local/art/request';
import type { Painter } from '#local/art/sketch';
import { backButton, buttonsIn, resultStamps, wordsIn } from '../contest/pictures';

/**
 * Takes the tone first and returns the painter, so one drawing serves both the cinnabar and the
 * indigo card.
 */
const tintedCard =
  (tone: Tone): Painter =>
  (ink, { width, height }) => {
    // The inset of 1 leaves room for the border: half of its 1.5 width lies outside the outline
    // and would otherwise be cut off at the edge. A card of 120 by 60 gets an outline of 118 by
    // 58.
    const outline = roundBox(1, 1, width - 2, height - 2, 6);
    fill(ink, outline, mix(PAPER.light, tone.light, 0.3));
    // Drawn after the fill, which would otherwise cover the inner half of the border.
    stroke(ink, outline, tone.base, 1.5);
  };

const phaseDisc: Painter = (ink, { width }) => {
  const middle = width / 2;
  // Centre and radius come from the width alone, so the picture has to be at least as high as it
  // is wide. At width 100 the radius is 46 and the border of 4 reaches 48, two short of the edge.
  const outline = disc(middle, middle, middle - 4);
  fill(ink, outline, wash(ink, [0, 0, 0, width], CINNABAR.base, CINNABAR.dark));
  stroke(ink, outline, GOLD.base, 4);
};

/**
 * The names are the paths under which the pictures are asked for, so changing one detaches it from
 * its screen.
 */
export const pictures: FrameRequest[] = [
  { name: 'res/bg/img_lunDaoBg.jpg', place: 'heaven', time: 'night', width: 720, height: 1560 },
  { name: 'res/bg/img_lunDaoPreviousBg.jpg', place: 'hall', time: 'night', width: 720, height: 1560 },
  { name: 'res/bg/img_lunDaoEnterBg.png', place: 'heaven', time: 'dusk' },
  { name: 'res/bg/img_lunDaoCup.png', kind: 'icon', shape: 'laurels-trophy', material: 'gold' },
  { name: 'lunDao/img_rankStage.png', place: 'temple', time: 'night' },
  { name: 'lunDao/img_s1.jpg', place: 'blossoms', time: 'dawn', text: '竞猜成功' },
  { name: 'lunDao/img_s2.jpg', place: 'snow', time: 'night', text: '竞猜失败' },
  { name: 'lunDao/img_phase.png', paint: phaseDisc },
  { name: 'lunDao/img_phaseLit.png', kind: 'halo' },
  { name: 'lunDao/img_slot.png', kind: 'tooltip' },
  { name: 'lunDao/img_vs.png', kind: 'redBadge', text: '战' },
  { name: 'lunDao/img_caiBg1.png', paint: tintedCard(CINNABAR), width: 120, height: 60 },
  { name: 'lunDao/img_caiBg2.png', paint: tintedCard(INDIGO), width: 120, height: 60 },
  { name: 'lunDao/img_fire.png', kind: 'icon', shape: 'flame', material: 'flame' },
  { name: 'lunDao/img_chat.png', kind: 'icon', shape: 'chat-bubble', material: 'paper' },
  { name: 'lunDao/img_num.png', kind: 'digits', chars: '0123456789强决赛', gap: -6, height: 36 },
  { name: 'lunDao/img_num2.png', kind: 'redDigits', chars: '0123456789倍', gap: -6, height: 34 },
  { name: 'lunDao/btn_next.png', kind: 'next' },
  { name: 'lunDao/img_title.png', kind: 'title', text: '论道大会', height: 64 },
  backButton('lunDao/btn_back.png'),
  ...resultStamps('lunDao/img_state1.png', 'lunDao/img_state2.png'),
  ...wordsIn('lunDao', 'title', {
    img_title1: '论道日志',
    img_title2: '论道排行',
    img_title3: '论道竞猜',
    img_title4: '论道商店',
    img_title5: '论道奖励',
    img_title6: '往届仙王',
    img_zcgdy: '支持该道友',
  }),
  ...wordsIn('lunDao', 'caption', {
    lb1: '辩法榜',
    lb2: '论道榜',
    lb3: '积分榜',
    lb4: '热度榜',
    lb5: '积分奖励',
    lb6: '排名奖励',
  }),
  ...buttonsIn('lunDao', {
    btn_wj: ['crown', 'gold', '往届'],
    btn_shop: ['shop', 'cinnabar', '商店'],
    btn_log: ['scroll-quill', 'paper', '日志'],
    btn_rank: ['podium', 'jade', '排行'],
    btn_gift: ['open-treasure-chest', 'gold', '奖励'],
    btn_cai: ['rolling-dices', 'bone', '竞猜'],
    btn_rd: ['flame', 'flame', '热度榜'],
  }),
];
