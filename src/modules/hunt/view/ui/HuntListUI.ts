import { button, hbox, image, label, layout, list } from '#engine';
import { mhtml } from '#ui/text/parts';
import { HuntListItemUI } from './HuntListItemUI';

const head = (text: string, x: number) =>
  label('', { text, x, width: 140, align: 'center', centerY: 0, color: '#5a3a12' });
const icon = { x: 24, width: 40, height: 40 };

export class HuntListUI extends layout(
  { width: 614, height: 930 },
  image(
    '',
    { skin: 'common/img_hdzbTitleBg2.png', sizeGrid: '0,40,0,40', centerX: 0, y: 14, width: 260, height: 50 },
    hbox('', { centerX: 0, centerY: 0 }, image('img_lq'), image('img_stage')),
  ),
  button('btn_left', { skin: 'common/btn_page.png', x: 160, y: 13, scaleX: -1 }),
  button('btn_right', { skin: 'common/btn_page.png', x: 454, y: 13 }),
  image(
    '',
    { skin: 'common/img_gridTitleBg.png', sizeGrid: '0,40,0,40', x: 20, y: 76, width: 574 },
    head('毛皮奖励', 20),
    head('出现动物', 200),
    head('几率获得', 400),
  ),
  list('_list', { cell: HuntListItemUI, x: 20, y: 124, width: 574, height: 694, spaceY: 6, vScrollBarSkin: '' }),
  image('icon1', { ...icon, skin: 'hunt/img_dao.png', y: 830 }),
  mhtml('txt_desc1', { x: 72, y: 838, fontSize: 22 }),
  image('icon2', { ...icon, skin: 'hunt/img_ye.png', y: 874 }),
  mhtml('txt_desc2', { x: 72, y: 882, fontSize: 22 }),
  label('btn_link', { text: '前往激活', underline: true, color: '#2c925b', right: 26, y: 858 }),
) {}
