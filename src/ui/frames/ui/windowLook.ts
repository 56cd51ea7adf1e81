/** What all windows with a frame have in common. */
export const windowLook = {
  ground: { skin: 'common/img_panelDi.png', sizeGrid: '322,82,35,91', left: 0, right: 0, top: 0 },
  /** In the middle of the frame's head. */
  title: { x: 368, y: 52, anchorX: 0.5, anchorY: 0.5, mouseEnabled: false },
  content: { x: 61, top: 94, width: 614, mouseThrough: true },
  close: { skin: 'common/btn_close.png', right: 16, y: 14, width: 54, height: 54 },
  back: { skin: 'common/btn_close2.png', x: 18, y: 14, width: 62, height: 62, visible: false },
} as const;
