/*
 * A dialog with a grid of server names, three to a row. It fetches nothing itself: whoever opens
 * it fills `_list`, as `LunDaoMain` does.
 */
import { Dialog, image, label, layoutOf, list } from '#engine';
import { contestLook } from '#modules/contest/view/ui/contestLook';
import { look } from '#ui/controls/look';
import { LunDaoMianWeiItemUI } from './ui/LunDaoMianWeiItemUI';

/** The servers that take part. */
export class LunDaoMianWeiPanel extends layoutOf(Dialog)(
  { width: 560, height: 300 },
  image('', look.dialog),
  label('', { ...contestLook.dialogTitle, text: '参与位面' }),
  list('_list', {
    cell: LunDaoMianWeiItemUI,
    centerX: 0,
    y: 96,
    width: 500,
    height: 170,
    repeatX: 3,
    spaceX: 10,
    spaceY: 10,
    vScrollBarSkin: '',
  }),
) {
  constructor() {
    super();
    // Each entry is itself the text to show, so the cell needs no lookup.
    this._list.renderHandler = (cell: LunDaoMianWeiItemUI) => (cell.txt.text = cell.dataSource);
  }
}
