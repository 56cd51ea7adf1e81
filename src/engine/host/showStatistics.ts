/*
 * Puts a label on the stage that counts the calls of a frame loop and writes the count once a
 * second.
 */
import { stage } from '../display/Stage';
import { Label } from '../text/Label';
import { timers } from '../time/Timers';

const SECOND_MS = 1000;

/** Shows developers how many frames a second are drawn. */
export function showStatistics(x = 370, y = 38): void {
  const label = new Label();
  const look = { font: 'SimHei', fontSize: 16, color: '#9dff8a', stroke: 2, strokeColor: '#000000' };
  Object.assign(label, look, { x, y, zOrder: 2, mouseEnabled: false });
  let frames = 0;
  timers.frameLoop(1, label, () => frames++);
  timers.loop(SECOND_MS, label, () => {
    label.text = `${frames} FPS`;
    // Starting over makes the next text count its own second, not a running total.
    frames = 0;
  });
  stage.addChild(label);
}
