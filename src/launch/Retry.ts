import { Handler } from '#engine';

/** An answer by which the player tries again. Where that cannot help, the login client starts the program anew in its place. */
export class Retry extends Handler {
  constructor(again: () => void) {
    super(null, again, ['重 试'], false);
  }
}
