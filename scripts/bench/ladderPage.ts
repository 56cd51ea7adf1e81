// Runs in the page that ladder.ts opens.
import { timers } from '#engine';
import { QunXianHuiModule } from '#modules/qunXianHui/QunXianHuiModule';
import { enterGame, passUntil, timeFrames } from './gamePage';

const PIXELS_PER_FRAME = 12;

export async function measure(): Promise<number> {
  await enterGame();
  const module = QunXianHuiModule.getInstance();
  module.show();
  await passUntil(() => module.moduleUI?.dataSource);
  const bar = module.moduleUI!.map.vScrollBar;
  let gone = 0;
  timers.frameLoop(1, bar, () => {
    gone += PIXELS_PER_FRAME;
    // The bar runs back and forth without a jump. With a max of 600, a `gone` of 12 gives 588, 600
    // gives 0, 612 gives 12 and 1200 gives 600 again.
    bar.value = Math.abs((gone % (2 * bar.max)) - bar.max);
  });
  return timeFrames();
}
