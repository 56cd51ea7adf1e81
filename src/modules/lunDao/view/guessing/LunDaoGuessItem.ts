/*
 * Puts the contestants of a final match side by side, giving each side its own data.
 */
import { data, image, layout, part } from '#engine';
import type { LunDaoGuessVO } from '#proto';
import { LunDaoGuessItem2 } from './LunDaoGuessItem2';

const side = part(LunDaoGuessItem2);

/** A match of the final stage. The last of an odd number stands alone. */
export class LunDaoGuessItem extends layout(
  { width: 582, height: 166 },
  data<readonly LunDaoGuessVO[]>(),
  side('first', { left: 0 }),
  side('second', { right: 0 }),
  image('imgVersus', { skin: 'lunDao/img_vs.png', centerX: 0, y: 52, width: 46, height: 46, mouseEnabled: false }),
) {
  constructor() {
    super();
    this.first.bg.skin = 'lunDao/img_caiBg1.png';
    this.second.bg.skin = 'lunDao/img_caiBg2.png';
  }

  protected override onData(): void {
    const [first, second] = this.dataSource;
    this.first.dataSource = first!;
    // Both are set each time, so a row that last held a lone contestant shows its second side
    // again when it gets a pair.
    this.second.visible = this.imgVersus.visible = !!second;
    if (second) this.second.dataSource = second;
  }
}
