import { DebugLog } from '#core/DebugLog';
import { single } from '#core/Singleton';
import { openById } from '#data/openById';
import { type KeyInfo, localStore, stage } from '#engine';
import { GameParams } from '#launch/GameParams';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { runCommand } from '#tools/commands/commands';
import { DebugPanel } from './DebugPanel';
import { DebugToolLoader } from './DebugToolLoader';

/** How often a key is released again before it acts. */
const REPEATS = 3;

/** The way into the developers' tools: typed commands and, in debug mode, two keys. */
export class DebugModule {
  static getInstance(): DebugModule {
    return single(DebugModule);
  }

  moduleview: DebugPanel | undefined;

  /** A command can change the debug level, but not what the launch allows. */
  readonly #isTrusted = GameParams.debug > 0;
  #lastKey = '';
  #repeats = 0;

  /** Once the connection has been started. */
  init2(): void {
    DebugLog.runCommand = text => this.onClientCmd(text);
    if (!GameParams.debugMode) return;
    stage.on('keyUp', this, this.#onKeyUp);
    if (localStore.get(DebugLog.testerKey)) void DebugToolLoader.getInstance().show();
  }

  show(): void {
    (this.moduleview ??= new DebugPanel()).show();
  }

  onClientCmd(text: string): void {
    if (!text.includes('@@')) return;
    stage.on('keyDown', this, this.#onKeyDown);
    if (text === '@@log') this.show();
    else runCommand(text, this.#isTrusted);
  }

  #onKeyUp({ key }: KeyInfo): void {
    this.#repeats = key === this.#lastKey ? this.#repeats + 1 : 0;
    this.#lastKey = key;
    if (!this.#repeats || this.#repeats % REPEATS) return;
    if (key === 'F4') this.show();
    if (key === 'F2') void DebugToolLoader.getInstance().show();
  }

  /** Whoever has typed one command gets to the chat by Enter. Keys that go to a field do not reach the stage. */
  #onKeyDown({ key }: KeyInfo): void {
    if (key === 'Enter') openById(FunctionUIConst.UI_CHAT);
  }
}
