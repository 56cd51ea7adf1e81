import { Handler } from '#engine';

/** An answer by which the player tries again. Where that cannot help, the login client starts the program anew in its place. */
export class Retry extends Handler {
  /** @param tries how often he has done so already, and still waits for the same */
  constructor(
    again: () => void,
    readonly tries = 0,
  ) {
    super(null, again, ['重 试'], false);
  }
}
