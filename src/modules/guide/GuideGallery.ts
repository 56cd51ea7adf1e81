import { GuideID } from '#data/progress/GuideID';
import { View } from '#engine';
import { GuideConfig } from './GuideConfig';

function play(id: number): void {
  GuideConfig.getInstance().reset();
  GuideID.trigger(id);
}

/** The kinds of steps, on the main screen. */
export class GuideGallery extends View {
  static readonly inGame = true;

  readonly cases = { plain: () => play(1), forced: () => play(8), second: () => play(1001) };
}
