/*
 * Lays out one row of the capture list: three clipped texts and a checkbox that starts hidden.
 */
import { checkBox, data, label, layout } from '#engine';
import { small, smallCheck } from '#tools/ui/toolLook';
import type { Captured } from '../ProtocalListModule';

const cell = { ...small, fontSize: 13, height: 25, valign: 'middle', overflow: 'hidden' } as const;

/**
 * The columns run on from each other: 24 + 42 = 66 starts the name, and 212 + 88 = 300 ends the
 * row.
 */
export class ItemListUI extends layout(
  { width: 300, height: 25 },
  data<Captured>(),
  label('lblId', { ...cell, x: 24, width: 42 }),
  label('lblName', { ...cell, x: 66, width: 144 }),
  label('lblTime', { ...cell, x: 212, width: 88 }),
  checkBox('chk', { ...smallCheck, centerY: 0, visible: false }),
) {}
