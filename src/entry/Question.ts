import { Dispatcher, type Handler } from '#engine';

/** The button that the player presses. */
export type Choice = 'yes' | 'no';

/** Something that the player is told or asked before the game is there. Raises "link" when a link in its text is clicked. */
export class Question extends Dispatcher {
  /**
   * `text` is markup; `muti` asks for the wide form, which long texts need. The first argument of a handler stands on its
   * button. There is a second button only with `noHandler`.
   */
  constructor(
    readonly text: string,
    readonly muti = false,
    readonly yesHandler?: Handler | null,
    readonly noHandler?: Handler | null,
  ) {
    super();
  }

  get yesLabel(): string {
    return String(this.yesHandler?.args[0] ?? '确 定');
  }

  get noLabel(): string | undefined {
    return this.noHandler ? String(this.noHandler.args[0] ?? '拒 绝') : undefined;
  }

  /** Nobody waits for an answer. */
  get isNotice(): boolean {
    return !this.yesHandler && !this.noHandler;
  }

  answer(choice: Choice): void {
    (choice === 'yes' ? this.yesHandler : this.noHandler)?.run();
  }

  /** Each asker has a handler of its own. */
  hasAskerOf({ yesHandler }: Question): boolean {
    return !!yesHandler && yesHandler === this.yesHandler;
  }

  /** The player would take the two for one. */
  isLike({ text, yesLabel, noLabel }: Question): boolean {
    return this.text === text && this.yesLabel === yesLabel && this.noLabel === noLabel;
  }
}
