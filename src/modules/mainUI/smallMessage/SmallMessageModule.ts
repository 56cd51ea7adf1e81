import { BaseModule } from '#modules/base/BaseModule';
import type { SmallMessageADD_C, SmallMessageRemove_C, SmallMessageVO } from '#proto';
import { Cmd } from '#tables/Cmd';
import { ModuleCommand } from '#tables/ModuleCommand';
import { LayerManager } from '#ui/layers/LayerManager';
import { SmallMessageBar } from './SmallMessageBar';
import { SmallMessageStore } from './SmallMessageStore';

/** Small messages: the server and other features say that something waits, and a click on its icon tells them. */
export class SmallMessageModule extends BaseModule<SmallMessageBar> {
  readonly #store = SmallMessageStore.getInstance();

  protected override initListeners(): void {
    this.addSocketListener(Cmd.SmallMessageADD_C, this.onSmallMessageADD_C);
    this.addSocketListener(Cmd.SmallMessageRemove_C, this.onSmallMessageRemove_C);
    this.addMessageListener(ModuleCommand.ADD_SMALL_MESSAGE, this.addMessage);
    this.addMessageListener(ModuleCommand.UPDATE_SMALL_MESSAGE, this.updateMessage);
    this.addMessageListener(ModuleCommand.REMOVE_SMALL_MESSAGE, this.removeMessage);
  }

  addMessage(messages: readonly SmallMessageVO[]): void {
    for (const message of messages) {
      this.#store.updateMessageVo(message);
      (this.moduleUI ??= LayerManager.addOverMainScreen(new SmallMessageBar())).addIcon(message);
    }
  }

  /** A kind without an icon gets none by this. */
  updateMessage(message: SmallMessageVO): void {
    this.#store.updateMessageVo(message);
    this.moduleUI?.updateIcon(message);
  }

  removeMessage(kind: number): void {
    this.#store.deleteMessageVo(kind);
    this.moduleUI?.removeIcon(kind);
  }

  private onSmallMessageADD_C(added: SmallMessageADD_C): void {
    this.addMessage(added.list);
    this.dispatch(ModuleCommand.SMALL_MESSAGE_ADD, added);
  }

  private onSmallMessageRemove_C({ type }: SmallMessageRemove_C): void {
    this.removeMessage(type);
    this.dispatch(ModuleCommand.SMALL_MESSAGE_REMOVE, type);
  }
}
