import { GameGlobal } from '#launch/GameGlobal';
import type { MiniPlatform } from '#launch/MiniPlatform';

interface DialogTexts {
  title?: string;
  confirmText?: string;
  /** Without it there is one button. */
  cancelText?: string;
}

/** What a mini-game platform says for the game, in dialogs that need no pictures: one question at a time, else what the player waits for. */
class MiniDialogs {
  readonly #platform: MiniPlatform;
  /** Each shows its dialog. The first one stands. */
  #questions: (() => void)[] = [];
  #wait = '';
  /** The sign of waiting stands. */
  #isWaiting = false;

  constructor(platform: MiniPlatform) {
    this.#platform = platform;
  }

  ask(content: string, { title = '提 示', ...texts }: DialogTexts): Promise<boolean> {
    return new Promise(resolve => {
      const success = ({ confirm }: { confirm?: boolean }) => {
        this.#questions.shift();
        this.#update();
        resolve(Boolean(confirm));
      };
      const showCancel = texts.cancelText !== undefined;
      this.#questions.push(() => this.#platform.showModal?.({ title, content, showCancel, ...texts, success }));
      if (this.#questions.length === 1) this.#update();
    });
  }

  tell(wait: string): void {
    this.#wait = wait;
    if (!this.#questions.length) this.#update();
  }

  /** The sign of waiting would lie over a question. */
  #update(): void {
    const wait = this.#questions.length ? '' : this.#wait;
    if (wait) this.#platform.showLoading?.({ title: wait });
    else if (this.#isWaiting) this.#platform.hideLoading?.({});
    this.#isWaiting = wait !== '';
    this.#questions[0]?.();
  }
}

const dialogs = new WeakMap<MiniPlatform, MiniDialogs>();

function dialogsOf(platform: MiniPlatform = {}): MiniDialogs {
  const known = dialogs.get(platform) ?? new MiniDialogs(platform);
  dialogs.set(platform, known);
  return known;
}

/** Asks in the mini-game platform's own dialog. True stands for the confirming button. */
export const askPlayer = (content: string, texts: DialogTexts = {}) => dialogsOf(GameGlobal.swan).ask(content, texts);

/** Says in the platform's own way what the player waits for; without a text, that the wait is over. */
export const tellWait = (text = '') => dialogsOf(GameGlobal.swan).tell(text);
