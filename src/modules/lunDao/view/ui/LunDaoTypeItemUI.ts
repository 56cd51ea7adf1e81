/*
 * Lays out a round mark with text and a glow that starts hidden.
 */
import { image, label, layout } from '#engine';
import { contestLook } from '#modules/contest/view/ui/contestLook';

/**
 * The glow of 150 reaches 15 beyond either side of the 120 wide item and lies behind the disc.
 */
export class LunDaoTypeItemUI extends layout(
  { width: 120, height: 112, mouseEnabled: false },
  image('imgLit', { skin: 'lunDao/img_phaseLit.png', centerX: 0, centerY: 0, width: 150, height: 150, visible: false }),
  image('imgDisc', { skin: 'lunDao/img_phase.png', centerX: 0, centerY: 0, width: 100, height: 100 }),
  label('txt', { ...contestLook.light, font: 'KaiTi', fontSize: 25, align: 'center', centerX: 0, centerY: 0 }),
) {}
