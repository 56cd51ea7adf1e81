/*
 * Lays out the dialog for buying bonuses: a banner, the life bar, a row of cards and a note that
 * bonuses last for this battle only.
 */
import { Dialog, data, image, label, layoutOf, list } from '#engine';
import type { LegionFightPanel_C } from '#proto';
import { goalBar } from '#ui/controls/parts';
import { lightDialog } from '#ui/messages/ui/lightDialog';
import { LegionFightAttrBuyItemUI } from './LegionFightAttrBuyItemUI';
import { muted } from './warParts';

/**
 * Three cards fill the list exactly, 3 × 184 + 2 × 11 = 574. With one row, further cards continue
 * sideways, so a change to the card's width or spaceX needs a new sum.
 */
export class LegionFightAttrBuyPanelUI extends layoutOf(Dialog)(
  { width: 640, height: 640 },
  data<LegionFightPanel_C>(),
  ...lightDialog('购买状态'),
  image('', { skin: 'legionFight/img_bonusHead.png', x: 33, y: 82, width: 574, height: 140 }),
  label('', { text: '生命', x: 60, y: 240 }),
  goalBar('lifeBar', { x: 120, y: 241, width: 460, height: 25 }),
  list('_list', {
    cell: LegionFightAttrBuyItemUI,
    x: 33,
    y: 288,
    width: 574,
    height: 274,
    repeatY: 1,
    spaceX: 11,
    hScrollBarSkin: '',
  }),
  label('', { ...muted, text: '属性加成仅在本场战斗生效', centerX: 0, bottom: 36 }),
) {}
