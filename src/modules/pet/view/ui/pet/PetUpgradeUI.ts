/*
 * Lays out what is needed to raise one hero: banner, attributes, skill, extra attributes, cost and
 * button, from the top down. Four emblem buttons stand at the sides above the attributes. Buttons
 * for three squad slots wait in a box that is hidden at first.
 */
import type { PetInfo } from '#data/roles/PetModeVO';
import { box, button, data, image, label, layout } from '#engine';
import { look } from '#ui/controls/look';
import { emblemButton } from '#ui/controls/plates';
import { costLine } from '#ui/items/parts';
import { attributeList } from '#ui/rows/parts';
import { mhtml } from '#ui/text/parts';
import { attributeRows, petBanner, petLook } from '../petParts';

/**
 * Values after the spread win over those of look.sideButton. At x 12 a button 120 wide leaves 12
 * on both sides of its box of 144.
 */
const slot = { ...look.sideButton, labelSize: 24, x: 12, width: 120, height: 46 } as const;

/**
 * btnUpgrade at 890 and lblMax at 880 share one place, so showing both draws the label over the
 * button. The extra attributes take a step of 96 instead of the default 92 and end at 616 + 96 +
 * 80 = 792, just above htmlExtSx at 802. boxFight comes last, so its slots lie over the rest when
 * it is shown.
 */
export class PetUpgradeUI extends layout(
  { width: 614, height: 974 },
  data<PetInfo>(),
  petBanner('banner', {}),
  image('iconGrid', { right: 30, y: 26, width: 56, height: 56 }),
  emblemButton('btnFangsheng', 'pet/btn_fangsheng.png', { x: 20, y: 212 }),
  emblemButton('btnReset', 'pet/btn_reset.png', { x: 20, y: 302 }),
  emblemButton('btnLock', 'pet/btn_unlock.png', { right: 20, y: 212 }),
  emblemButton('btnShangzhen', 'pet/btn_shangzhen.png', { right: 20, y: 302 }),
  image(
    '',
    { ...petLook.band, x: 13, y: 406, width: 588 },
    attributeList('lblMainAttr', { ...petLook.bandAttributes, fontSize: 21 }),
  ),
  image(
    '',
    { ...petLook.inset, x: 20, y: 454, width: 574, height: 132 },
    mhtml('htmlSkill', { x: 16, y: 14, width: 496, height: 104, leading: 6, fontSize: 22, wordWrap: true }),
  ),
  image('btnSkillTip', { ...petLook.help, x: 546, y: 464 }),
  image('', { ...petLook.inset, x: 20, y: 596, width: 574, height: 238 }),
  mhtml('htmlExtSx', { x: 20, y: 802, width: 574, align: 'center', fontSize: 20, color: '#2c925b' }),
  label('', { text: '额\n外\n属\n性', x: 40, y: 644, font: 'KaiTi', fontSize: 26, color: '#b5541c' }),
  attributeRows({ x: 70, y: 616, width: 474, space: 28 }, 96),
  image('btnPassiveTip', { ...petLook.help, x: 546, y: 606 }),
  costLine('upCost', { centerX: 0, y: 851, width: 240 }),
  button('btnUpgrade', { ...look.mainButton, label: '升 级', centerX: 0, y: 890 }),
  label('lblMax', { text: '已升至最高级', font: 'KaiTi', fontSize: 36, color: '#ca6e24', centerX: 0, y: 880 }),
  box(
    'boxFight',
    { x: 364, y: 212, width: 144, height: 174, visible: false },
    image('', { skin: 'common/img_tipsBg2.png', sizeGrid: '10,14,10,12', width: 144, height: 174 }),
    button('btnSlot0', { ...slot, label: '主战', y: 12 }),
    button('btnSlot1', { ...slot, label: '协战一', y: 64 }),
    button('btnSlot2', { ...slot, label: '协战二', y: 116 }),
  ),
) {}
