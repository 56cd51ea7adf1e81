/*
 * Lays out the loading screen: a progress bar with its texts at the bottom, a login button that is
 * hidden at first, and a version line at the top.
 */
import { box, button, image, label, layout } from '#engine';

/**
 * Used without an outline by `lblVersion`, which stands on the backing of `tipBg`.
 */
const text = { font: 'SimHei', color: '#fbf9fa', align: 'center' } as const;
/** Keeps light text readable on the background picture. */
const outlined = { ...text, stroke: 2, strokeColor: '#16252b' } as const;

/**
 * Heights count from the bottom and fit closely: `lblVersion` fills the 100 of `tipBg`, `lblTip`
 * reaches from 104 to 224, the bar from 225 to 249, and `txtBar` starts at 262. A taller tip would
 * run into the bar. `effShine` is anchored at its middle, so `y: 12` centres it on the bar's
 * height of 24. The login button stays outside `bottomBox`, where the mouse is off.
 */
export class LoadBar2UI extends layout(
  { width: 720, height: 1280, centerX: 0 },
  box(
    'bottomBox',
    { centerX: 0, bottom: 0, height: 324, mouseEnabled: false },
    image('tipBg', { skin: 'comp2/txtBg.png', sizeGrid: '4,4,4,4', left: 0, right: 0, bottom: 0, height: 100 }),
    image(
      'progressBg',
      { skin: 'comp2/probg.png', width: 539, height: 24, centerX: 0, bottom: 225 },
      image('progressBar', { skin: 'comp2/probar.png', width: 539, height: 24 }),
      image('effShine', { skin: 'comp2/proLight.png', width: 60, height: 60, anchorX: 0.5, anchorY: 0.5, y: 12 }),
      label('txtPer', { ...outlined, text: '100%', fontSize: 17, centerX: 0, centerY: 0 }),
    ),
    label('txtBar', { ...outlined, fontSize: 30, centerX: 0, bottom: 262 }),
    label('lblTip', { ...outlined, fontSize: 19, width: 720, height: 120, valign: 'bottom', centerX: 0, bottom: 104 }),
    label('lblVersion', {
      ...text,
      text: '抵制不良游戏，拒绝盗版游戏。注意自我保护，谨防受骗上当。',
      fontSize: 17,
      leading: 2,
      width: 720,
      height: 100,
      valign: 'middle',
      centerX: 0,
      bottom: 0,
    }),
  ),
  button('btnLogin', { skin: 'comp2/btn_start.png', centerX: 0, centerY: 0, visible: false }),
  label('txtGameVer', { ...outlined, fontSize: 12, width: 280, height: 20, align: 'right', top: 15 }),
) {}
