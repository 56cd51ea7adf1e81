import { hbox, layout } from '#engine';
import { fontImage } from '#ui/text/parts';
import { levelDigits, stageDigits } from './horseDigits';

/** A stage and a level of the mount. */
export class StageLineUI extends layout(
  { width: 220, height: 40, mouseEnabled: false },
  hbox('', { centerX: 0, space: -10 }, fontImage('jieNum', stageDigits), fontImage('jiNum', levelDigits)),
) {}
