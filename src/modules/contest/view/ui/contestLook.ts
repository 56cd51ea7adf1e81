import { look } from '#ui/controls/look';

const filled = { left: 0, right: 0, top: 0, bottom: 0 } as const;

/** What the layouts of the contests have in common. */
export const contestLook = {
  filled,
  /** A window that covers the screen. */
  screen: { width: 720, height: 1280, centerX: 0 },
  /** Words on a backdrop. */
  light: { color: '#fbf9fa', stroke: 3, strokeColor: '#1d2b2e' },
  gold: { color: '#f7e6b5', stroke: 3, strokeColor: '#1d2b2e' },
  shade: { skin: 'common/img_blackBg.png', sizeGrid: '8,10,8,10', mouseEnabled: false, ...filled },
  /** The line of a list's headings. */
  heads: { skin: 'common/img_whiteBg4.png', sizeGrid: '12,12,12,12', height: 40 },
  smallButton: { ...look.mainButton, width: 142, height: 52, labelSize: 28 },
  back: { stateNum: 1, x: 12, y: 10, width: 76, height: 76 },
  help: { skin: 'common/img_notice.png', width: 42, height: 42 },
  plus: { skin: 'common/img_add.png', width: 32, height: 32 },
  nothing: { skin: 'res/bg/img_kkry.png', centerX: 0, centerY: 0, visible: false },
  dialogTitle: { ...look.dialogTitle, centerX: 0, y: 22 },
} as const;
