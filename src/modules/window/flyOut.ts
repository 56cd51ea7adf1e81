import { type DisplayNode, Picture } from '#engine';
import { middleOf } from '#ui/effects/middleOf';
import { bothScales, moveTo } from '#ui/effects/moves';
import { LayerManager } from '#ui/layers/LayerManager';

const INSET = 30;
const FLIGHT_MS = 500;

/** Has a shadow of a closed window shrink into the control that opens it. */
export function flyOut(window: DisplayNode, control: DisplayNode): void {
  const shadow = Object.assign(new Picture(), { skin: 'mainUI/replaceWindow.jpg', mouseEnabled: false });
  shadow.move(window.x + INSET, window.y + INSET).size(window.width - 2 * INSET, window.height - 2 * INSET);
  LayerManager.panel.addChild(shadow);
  const target = middleOf(control);
  moveTo(shadow, FLIGHT_MS, { ...target, ...bothScales(0) }, () => shadow.destroy());
}
