/*
 * Lays out a page with a row of cards, a count bar and the score box.
 */
import { layout, list, part } from '#engine';
import { countBar } from '#modules/contest/view/ui/countBar';
import { LunDaoBianFaItem } from '../LunDaoBianFaItem';
import { LunDaoScoreBox } from '../LunDaoScoreBox';
import { page } from './page';

/**
 * With repeatY at 1 the cards stay in a single row and further ones extend sideways.
 */
export class LunDaoPage2UI extends layout(
  page,
  list('_list', {
    cell: LunDaoBianFaItem,
    x: 16,
    y: 350,
    width: 688,
    height: 420,
    repeatY: 1,
    spaceX: 14,
    hScrollBarSkin: '',
  }),
  countBar({ y: 818 }),
  part(LunDaoScoreBox)('scoreBox'),
) {}
