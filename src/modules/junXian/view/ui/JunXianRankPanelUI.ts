import { box, button, data, hbox, image, label, layout, list, part } from '#engine';
import type { JunxianRankingVO } from '#proto';
import { filled, look } from '#ui/controls/look';
import { placeMark, portrait } from '#ui/players/parts';
import { meritNote, RankFigureUI, SuppressionBadgeUI } from './rankParts';

/** A vacant place has only its number. */
export type MeritRow = Partial<JunxianRankingVO> & Pick<JunxianRankingVO, 'ranking'>;

const column = (x: number) => ({ x, anchorX: 0.5, centerY: 0 });
const [PLACE, PLAYER, MERIT, BONUS] = [column(48), column(190), column(396), column(510)];
const header = { font: 'KaiTi', color: '#5a3a12' } as const;
const gold = { color: '#fff60f', stroke: 3, strokeColor: '#8c5c00' } as const;
const help = { skin: 'common/img_notice.png', stateNum: 1, centerY: 0, width: 32, height: 32 } as const;

export class JunXianRankItemUI extends layout(
  { width: 584, height: 105 },
  data<MeritRow>(),
  image('', look.row),
  placeMark('rank', PLACE),
  portrait('headBg', { x: 90, centerY: 0 }),
  label('txt_name', { x: 184, width: 166, centerY: -16 }),
  label('txt_junXian', { x: 184, centerY: 18, fontSize: 21, color: '#ca6e24' }),
  label('txt_Jg', MERIT),
  label('txt_Zy', { ...BONUS, color: '#2c925b' }),
) {}

export class JunXianRankPanelUI extends layout(
  { width: 614, height: 974 },
  image('', { skin: 'res/bg/img_junXianBg.png', width: 614, height: 330 }),
  image('', { skin: 'junXian/img_bg1.png', centerX: 0, y: 10, width: 320, height: 320 }),
  image('', { skin: 'junXian/img_r1.png', centerX: 0, y: 8 }),
  part(RankFigureUI)('body', { centerX: 0, y: 66 }),
  part(SuppressionBadgeUI)('box3', { right: 20, y: 20 }),
  box(
    '',
    { centerX: 0, y: 262, width: 574, height: 62 },
    image('', { ...filled, skin: 'junXian/img_mzd.png', sizeGrid: '0,40,0,40' }),
    hbox(
      '',
      { x: 24, centerY: 0, align: 'middle', space: 10 },
      image('', { skin: 'common/img_rank1.png', width: 50, height: 50 }),
      label('txt_name', { ...gold, fontSize: 25 }),
    ),
    label('txt_jg', { ...gold, right: 30, centerY: 0 }),
  ),
  box(
    '',
    { x: 15, y: 336, width: 584, height: 42 },
    image('', { ...filled, skin: 'common/img_gridTitleBg.png', sizeGrid: '0,40,0,40' }),
    label('', { ...header, ...PLACE, text: '排名' }),
    label('', { ...header, ...PLAYER, text: '玩家' }),
    label('', { ...header, ...MERIT, text: '军功' }),
    button('btn_xiang_jg', { ...help, x: 424 }),
    label('', { ...header, ...BONUS, text: '镇压' }),
    button('btn_xiang_zy', { ...help, x: 538 }),
  ),
  list('_list', { cell: JunXianRankItemUI, x: 15, y: 386, width: 584, height: 465, spaceY: 8, vScrollBarSkin: '' }),
  box(
    '',
    { x: 15, y: 860, width: 584, height: 74 },
    image('', { ...filled, skin: 'junXian/img_itemBg.png', sizeGrid: '0,40,0,40' }),
    label('txt_myRank', { x: 24, centerY: 0 }),
    label('txt_junXian', { ...column(264), color: '#ca6e24' }),
    label('txt_myJg', { ...MERIT, centerY: -14 }),
    label('txt_get', { ...MERIT, centerY: 16, text: '获取', color: '#2c925b', underline: true }),
    label('txt_myZy', { ...BONUS, color: '#2c925b' }),
  ),
  label('txt_tip', meritNote),
) {}
