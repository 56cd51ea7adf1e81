import { attempt, timers } from '#engine';
import { GameGlobal } from '#launch/GameGlobal';
import { Retry } from '#launch/Retry';
import { startAnew } from '#platform/startAnew';
import { isCodeLate } from './lateCode';
import { type Choice, Question } from './Question';
import { showQuestion } from './showQuestion';

type Ask = (...question: ConstructorParameters<typeof Question>) => Question;

declare global {
  /** For code outside the login client. */
  var showPromptGlobal: Ask | undefined;
}

/** For so long after an answer nothing is asked: a double tap answers one question. */
const REST_MS = 300;

/** Who has tried again so often without success gets a new start. */
const MOST_RETRIES = 2;

const triesInVain = ({ yesHandler }: Question) =>
  yesHandler instanceof Retry && (yesHandler.tries >= MOST_RETRIES || isCodeLate());

/** What the player has yet to read or answer. The first question is shown, the others wait behind it. */
class Questions {
  #standing: readonly Question[] = [];
  #shown?: Question;
  #hide = () => {};
  #rests = false;

  /** A notice gives way to whatever comes after it, a question to the next one of the same asker. */
  add(question: Question): Question {
    this.#standing = [...this.#standing.filter(other => !other.isNotice && !other.hasAskerOf(question)), question];
    this.#update();
    return question;
  }

  withdraw(isMeant: (question: Question) => boolean): void {
    this.#standing = this.#standing.filter(question => !isMeant(question));
    this.#update();
  }

  /** One answer serves all questions that look the same. Their handlers may ask the next ones. */
  #answer(question: Question, choice: Choice): void {
    // The dialog of a mini-game platform cannot be taken away: it may answer what has been withdrawn.
    if (question !== this.#shown) return;
    const answered = this.#standing.filter(other => other.isLike(question));
    this.#rests = true;
    timers.delay(REST_MS, () => this.#goOn());
    this.withdraw(other => answered.includes(other));
    if (choice === 'yes' && answered.some(triesInVain) && startAnew()) return;
    for (const one of answered) attempt(() => one.answer(choice));
  }

  #goOn(): void {
    this.#rests = false;
    this.#update();
  }

  #update(): void {
    const first = this.#rests ? undefined : this.#standing[0];
    if (first === this.#shown) return;
    this.#hide();
    this.#shown = first;
    this.#hide = first ? showQuestion(first, choice => this.#answer(first, choice)) : () => {};
  }
}

/** From now on whoever asks the player something before the game is there does so in one queue. */
export function openQuestions(): void {
  const questions = new Questions();
  const ask: Ask = (...question) => questions.add(new Question(...question));
  globalThis.showPromptGlobal = ask;
  GameGlobal.showAlert = (text, yesHandler, noHandler, muti) => ask(text, muti, yesHandler, noHandler);
  GameGlobal.hideAlert = handler => questions.withdraw(({ yesHandler }) => yesHandler === handler);
  GameGlobal.hideNotice = () => questions.withdraw(({ isNotice }) => isNotice);
}
