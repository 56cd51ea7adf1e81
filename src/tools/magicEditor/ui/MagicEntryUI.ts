/*
 * Lays out a list row: two hidden backgrounds of full size, listed before the label so that they
 * lie beneath it.
 */
import { box, data, label, layout, type XmlElement } from '#engine';
import { small } from '#tools/ui/toolLook';

const whole = { left: 0, right: 0, top: 0, bottom: 0, visible: false };

export class MagicEntryUI extends layout(
  { width: 370, height: 26 },
  data<XmlElement>(),
  box('overBox', { ...whole, backColor: '#e3ecf3' }),
  box('selectBox', { ...whole, backColor: '#b9d3e6' }),
  label('lblName', { ...small, x: 8, centerY: 0 }),
) {}
