import { image, label, layoutOf, part } from '#engine';
import { SuccessPopup } from '#ui/messages/SuccessPopup';
import { attributeList } from '#ui/rows/parts';
import { ornateHeading } from '#ui/text/headings';
import { mhtml } from '#ui/text/parts';
import { RankFigureUI } from './rankParts';

const passing = { hasEffect: false, closesAfter: 3000 } as const;
const line = { left: 40, right: 40, align: 'center', color: '#fbf9fa', mouseEnabled: false } as const;
const level = { y: 152, fontSize: 34, color: '#fbf9fa' } as const;

export class JunXianJunGongUpTipUI extends layoutOf(SuccessPopup)(
  { ...passing, height: 467 },
  label('txt_lv1', { ...level, centerX: -100 }),
  image('', { skin: 'common/img_jt1.png', centerX: 0, y: 154 }),
  label('txt_lv2', { ...level, centerX: 100, color: '#6ef76e' }),
  attributeList('txt_attr', {
    x: 60,
    y: 214,
    width: 600,
    height: 56,
    columns: 3,
    align: 'center',
    color: '#fbf9fa',
    isCentred: true,
  }),
  ornateHeading('技能效果', 292),
  mhtml('txt_desc', { ...line, y: 348 }),
) {}

export class JunXianUpTipUI extends layoutOf(SuccessPopup)(
  { ...passing, height: 566 },
  image('bg2', { centerX: 0, y: 90, width: 280, height: 280, mouseEnabled: false }),
  part(RankFigureUI)('body', { centerX: 0, y: 130, mouseEnabled: false }),
  image('', { skin: 'junXian/img_mzd.png', centerX: 0, y: 324, width: 320, height: 68 }),
  image('imgJx', { x: 360, y: 358, anchorX: 0.5, anchorY: 0.5 }),
  ornateHeading('军衔效果', 412),
  mhtml('txt_desc', { ...line, y: 466 }),
) {}
