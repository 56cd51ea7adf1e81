import { image } from '#engine';
import { filled } from '#ui/controls/look';

export const PAGE = { width: 614, height: 930 } as const;
/** Where the chosen look is shown, where all are listed, and where the page's button stands. */
export const STAGE = { x: 10, y: 10, width: 594, height: 350 } as const;
export const SHELF = { y: 508, height: 290, vScrollBarSkin: '' } as const;
export const ACTION = { centerX: 0, y: 856, visible: false } as const;

/** What lies over a cell: the lock, the frame of the selection and the tick. */
export const cellMarks = () =>
  [
    image(
      'imgMask',
      { skin: 'cloth/img_unLockbg.png', sizeGrid: '12,12,12,12', left: 4, right: 4, top: 4, bottom: 4 },
      image('lock', { skin: 'common/img_lock.png', right: 6, bottom: 6 }),
    ),
    image('selectBox', { ...filled, skin: 'cloth/img_select.png', sizeGrid: '30,30,30,30', visible: false }),
    image('gou', { skin: 'common/img_gou.png', right: 4, bottom: 4, width: 40, height: 40 }),
  ] as const;

export const activatableMark = () => image('kjh', { skin: 'cloth/img_kjh.png', centerX: 0, bottom: 6 });

/** The list of what a look adds, on the row below the stage. */
export const BONUS = { x: 40, y: 7, width: 530, height: 52, columns: 3, isCentred: true } as const;
