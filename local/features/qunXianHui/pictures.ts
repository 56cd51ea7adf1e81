/*
 * Lists the pictures of the ladder's windows as requests that either name a ready-made kind or
 * bring their own painter. The map is one tall backdrop shown through two tiles, and the line on
 * it is a row of golden stones. Helpers shared with the other contests supply the stamps, words
 * and buttons.
 */
import { backdrop } from '#local/art/backdrops';
import { fill, oval, stroke, wash } from '#local/art/brushes';
import { GOLD } from '#local/art/palette';
import type { FrameRequest } from '#local/art/request';
import type { Painter } from '#local/art/sketch';
import { backButton, buttonsIn, resultStamps, wordsIn } from '../contest/pictures';

const TILE = 1280;

/** The tiles of the map are cut from one picture. */
const tile = (row: number): FrameRequest => ({
  name: `res/map/qunXianHui/qunXianHui_r${row}_c1.jpg`,
  width: 720,
  height: TILE,
  paint(ink, sketch) {
    // Tile 1 is not shifted; tile 2 moves the ink up by 1280, so that the lower half of the 2560
    // high picture falls into its frame.
    ink.translate(0, -TILE * (row - 1));
    // Name, seed and full height must be the same for both tiles, or their edges would not meet.
    backdrop(ink, { ...sketch, name: 'gathering', seed: 3, height: 2 * TILE, place: 'heaven', time: 'dusk' });
  },
});

const steppingStones: Painter = (ink, { width, height }) => {
  // The stones stand 50 apart, starting half a step in: a width of 100 gives two, at 25 and 75.
  for (let x = 25; x < width; x += 50) {
    const stone = oval(x, height / 2, 18, 12);
    fill(ink, stone, wash(ink, [0, 0, 0, height], GOLD.light, GOLD.dark));
    stroke(ink, stone, GOLD.line, 2);
  }
};

export const pictures: FrameRequest[] = [
  tile(1),
  tile(2),
  { name: 'qunXianHui/img_line.png', paint: steppingStones },
  { name: 'qunXianHui/img_rankBg.png', kind: 'band' },
  { name: 'qunXianHui/imgMe.png', kind: 'redBadge', text: '我' },
  { name: 'qunXianHui/bgBottom.png', kind: 'tooltip' },
  { name: 'qunXianHui/img_pop.png', kind: 'amount' },
  { name: 'qunXianHui/img_tiaozhan.png', kind: 'ribbon', text: '挑战' },
  { name: 'qunXianHui/img_fangshou.png', kind: 'jadeRibbon', text: '防守' },
  backButton('qunXianHui/btn_back.png'),
  ...resultStamps('qunXianHui/img_victory.png', 'qunXianHui/img_lose.png'),
  ...wordsIn('qunXianHui', 'title', { img_logTitle: '战斗日志', img_success: '成就奖励', img_duihuan: '兑换商店' }),
  ...wordsIn('qunXianHui', 'caption', { lab1: '每周奖励', lab2: '每日奖励' }),
  ...buttonsIn('qunXianHui', {
    btn_shop: ['shop', 'cinnabar', '兑换'],
    btn_rank: ['podium', 'jade', '排行'],
    btn_reward: ['open-treasure-chest', 'gold', '奖励'],
    btn_log: ['scroll-quill', 'paper', '日志'],
    btn_success: ['laurels-trophy', 'gold', '成就'],
    btn_refresh: ['cycle', 'frost', '刷新'],
  }),
];
