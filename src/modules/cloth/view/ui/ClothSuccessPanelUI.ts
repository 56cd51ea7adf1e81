import { box, image, label, layoutOf, part, vbox } from '#engine';
import { movieBitmap } from '#ui/animation/parts';
import { RoleDisplay } from '#ui/bodies/RoleDisplay';
import { filled, look } from '#ui/controls/look';
import { SuccessPopup } from '#ui/messages/SuccessPopup';
import { AttrCompareBox } from '#ui/rows/AttrCompareBox';
import { attributeList } from '#ui/rows/parts';
import { ornateHeading } from '#ui/text/headings';
import { mhtml } from '#ui/text/parts';

const layer = { width: 720, mouseEnabled: false } as const;
const nameLook = { ...look.outlined, font: 'KaiTi', fontSize: 30, centerX: 0 } as const;
const lines = {
  x: 30,
  width: 530,
  height: undefined,
  columns: 3,
  spaceY: 10,
  fontSize: 23,
  color: '#fbf9fa',
  separator: '&nbsp;+',
} as const;

export class ClothSuccessPanelUI extends layoutOf(SuccessPopup)(
  { titleSkin: 'res/bg/img_jhcg.png' },
  box(
    'box1',
    layer,
    image('dz', { skin: 'res/bg/img_cgBg.png', centerX: 0, y: 320, width: 228, height: 76 }),
    part(RoleDisplay)('mount', { x: 360, y: 352, bodyScale: 0.7 }),
    movieBitmap('titleMovie', { x: 360, y: 260, alignCenter: true, scaleX: 1.3, scaleY: 1.3 }),
    box(
      'portraitBox',
      { centerX: 0, y: 220, width: 99, height: 99 },
      image('headBg', filled),
      image('head', { ...filled, isOverlay: true }),
      image('kuang', { ...filled, isOverlay: true }),
    ),
    image('img_pop', { centerX: 0, y: 226, width: 147, height: 83 }),
    label('lblName', { ...nameLook, y: 412 }),
    box(
      'sxBox',
      { y: 410, width: 720 },
      ornateHeading('属性加成', 0),
      part(AttrCompareBox)('compareBox', { centerX: 0, y: 48, _leftColor: '#fbf9fa' }),
    ),
  ),
  box(
    'box2',
    { ...layer, visible: false },
    image('', { skin: 'cloth/img_fazhe.png', centerX: 0, y: 380, width: 300, height: 90 }),
    part(RoleDisplay)('sp', { x: 360, y: 420, bodyScale: 0.9 }),
    image(
      '',
      { skin: 'cloth/img_name_bg.png', centerX: 0, y: 470, width: 300, height: 44 },
      label('lblName2', { ...nameLook, centerX: -20, centerY: 0, width: 190, align: 'center' }),
      label('lblLv1', { ...look.outlined, text: 'lv.1', right: 24, centerY: 0 }),
    ),
    vbox(
      'details',
      { x: 80, y: 534, space: 20 },
      attributeList('_list1', lines),
      attributeList('_list2', lines),
      attributeList('_list3', lines),
      attributeList('_list4', lines),
      box(
        'descBox',
        { width: 560 },
        ornateHeading('技能效果', 0),
        mhtml('htmlSkill', { y: 46, width: 560, wordWrap: true, align: 'center', leading: 8, color: '#fbf9fa' }),
      ),
    ),
  ),
) {}
