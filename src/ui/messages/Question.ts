import type { DisplayNode } from '#engine';
import { Alert, type AlertOptions } from './Alert';

/**
 * What a tick on "本次登录不再提示" does from then on.
 * - "goAhead": the question is skipped, whatever was answered. For what spends nothing premium.
 * - "sameAnswer": the answer that came with the tick is repeated. For purchases.
 * - "onlyYes": the tick counts only with a yes. For purchases that a lasting no would put out of reach.
 */
export type TickRule = 'goAhead' | 'sameAnswer' | 'onlyYes';

type Look = Pick<
  AlertOptions,
  'titleSkin' | 'okLabel' | 'noLabel' | 'checkSelected' | 'leftText' | 'isModal' | 'layer'
>;

export interface QuestionOptions extends Look {
  /** The player has said no, or closed the alert. */
  no?: () => void;
  /** An earlier no is repeated without asking: show him another way, such as the item's source. */
  silencedNo?: () => void;
  /** The question is withdrawn when this leaves the stage. */
  window?: DisplayNode;
}

interface Asked {
  readonly alert: Alert;
  readonly yes: () => void;
  readonly options: QuestionOptions;
}

/** A question that the player can silence for the rest of the run. Keep one for each thing that is asked. */
export class Question {
  #asked: Asked | undefined;
  #standingAnswer: boolean | undefined;

  constructor(private readonly rule: TickRule) {}

  get isOpen(): boolean {
    return !!this.#asked;
  }

  get isSilenced(): boolean {
    return this.#standingAnswer !== undefined;
  }

  /** Asks in rich text. While it is open, asking again does nothing: the answer belongs to what the player has read. */
  ask(text: string, yes: () => void, options: QuestionOptions = {}): void {
    if (this.#asked) return;
    if (this.#standingAnswer === undefined) this.#open(text, yes, options);
    else if (this.#standingAnswer) yes();
    else options.silencedNo?.();
  }

  /** Takes the question off without an answer, because what it asked about is gone. */
  withdraw(): void {
    if (!this.#asked) return;
    const { alert, options } = this.#asked;
    this.#asked = undefined;
    alert.offCaller(this);
    options.window?.offCaller(this);
    Alert.recycleObj(alert);
  }

  #open(text: string, yes: () => void, options: QuestionOptions): void {
    const yesHandler = () => this.#answer(true);
    const closeFunction = () => this.#answer(false);
    const alert = Alert.show(text, { ...options, showNoMoreCheck: true, yesHandler, closeFunction });
    this.#asked = { alert, yes, options };
    alert.on('leave', this, this.withdraw);
    options.window?.on('leave', this, this.withdraw);
  }

  #answer(isYes: boolean): void {
    if (!this.#asked) return;
    const { alert, yes, options } = this.#asked;
    if (alert.noMoreCheck.selected) this.#silence(isYes);
    this.withdraw();
    if (isYes) yes();
    else options.no?.();
  }

  #silence(isYes: boolean): void {
    if (isYes || this.rule === 'goAhead') this.#standingAnswer = true;
    else if (this.rule === 'sameAnswer') this.#standingAnswer = false;
  }
}
