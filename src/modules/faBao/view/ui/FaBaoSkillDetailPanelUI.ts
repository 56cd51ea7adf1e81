import { Dialog, data, image, label, layout, layoutOf, part } from '#engine';
import { look } from '#ui/controls/look';
import { darkPopup } from '#ui/messages/ui/darkPopup';
import { TextRows } from '#ui/rows/TextRows';
import { mhtml } from '#ui/text/parts';

/** A level of a treasure's skill. */
export interface SkillStep {
  readonly name: string;
  readonly lockStr: string;
  readonly desc: string;
}

export class FaBaoSkillDetailItemUI extends layout(
  { width: 492 },
  data<SkillStep>(),
  label('txt_name', { y: 6, color: '#f7e6b5' }),
  label('txt_tip', { right: 0, y: 8, fontSize: 20, color: '#9fb0b3' }),
  mhtml('txt_desc', {
    y: 40,
    width: 492,
    padding: '0,0,14,0',
    fontSize: 21,
    leading: 4,
    color: '#fbf9fa',
    wordWrap: true,
  }),
  image('', { ...look.divider, left: 0, right: 0, bottom: 0 }),
) {}

export class FaBaoSkillDetailPanelUI extends layoutOf(Dialog)(
  { width: 540, height: 540 },
  ...darkPopup('技能详情'),
  part(TextRows<FaBaoSkillDetailItemUI>)('_list', { x: 24, y: 70, width: 492, height: 450, space: 4 }),
) {}
