import { data, image, label, layout } from '#engine';
import { look } from '#ui/controls/look';
import { mhtml } from '#ui/text/parts';
import type { TalentStage } from '../../DaoLvConfig';

const CONNECTOR = { x: 31, width: 10, height: 70 } as const;

export class DaoLvTianFuItemUI extends layout(
  { width: 556, height: 140 },
  data<TalentStage>(),
  image('jd1', CONNECTOR),
  image('jd2', { ...CONNECTOR, y: 70 }),
  image(
    'jt',
    { x: 8, centerY: 0, width: 56, height: 56 },
    label('txt_lv', { ...look.outlined, centerX: 0, centerY: -2 }),
  ),
  image('', { ...look.row, left: 76, top: 5, bottom: 5 }),
  label('txt_name', { font: 'KaiTi', fontSize: 27, color: '#b5541c', x: 94, y: 16 }),
  label('yjh', { text: '已激活', color: '#e74444', right: 18, y: 18 }),
  mhtml('txt_desc', { x: 94, y: 56, width: 450, height: 76, wordWrap: true, fontSize: 22, leading: 8 }),
) {}
