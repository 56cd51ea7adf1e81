/*
 * Lays out the page with the podium, two lines of text beside a button to the ranking, and the
 * score box.
 */
import { box, button, image, label, layout, part } from '#engine';
import { contestLook } from '#modules/contest/view/ui/contestLook';
import { podium } from '#modules/contest/view/ui/podium';
import { mhtml } from '#ui/text/parts';
import { LunDaoScoreBox } from '../LunDaoScoreBox';
import { page } from './page';

/**
 * The first shaded box precedes the podium so that it is drawn behind the seats. `imgLInk` is a
 * button despite its name, and its odd capital must be kept wherever it is used.
 */
export class LunDaoPage3UI extends layout(
  page,
  box('', { x: 24, y: 588, width: 672, height: 172 }, image('', { ...contestLook.shade, alpha: 0.75 })),
  podium({ y: 364, width: 650 }),
  box(
    '',
    { x: 60, y: 782, width: 600, height: 92 },
    image('', contestLook.shade),
    mhtml('txt_desc1', { color: '#fbf9fa', x: 24, y: 14, width: 400 }),
    label('txt_desc2', { color: '#fbf9fa', x: 24, y: 50 }),
    button('imgLInk', {
      ...contestLook.smallButton,
      skin: 'common/btn_2.png',
      label: '查看排行',
      labelSize: 25,
      right: 20,
      centerY: 0,
    }),
  ),
  part(LunDaoScoreBox)('scoreBox'),
) {}
