import { openById } from '#data/openById';
import type { FunctionData_C } from '#proto';
import { Cmd } from '#tables/Cmd';
import { ModuleCommand } from '#tables/ModuleCommand';
import type { TabFrame3 } from '#ui/frames/TabFrame3';
import { LayerManager } from '#ui/layers/LayerManager';
import { BaseModule } from './BaseModule';
import type { TabLabelVO } from './TabLabelVO';

export interface HubEntry extends TabLabelVO {
  /** The feature's own window. */
  readonly opens: number;
  /** Words what the server says of the feature. */
  status?(data: readonly string[]): string;
}

/** The status of a feature of which the server tells one count. */
export const countAfter =
  (words: string) =>
  ([count]: readonly string[]) =>
    `${words}${count}`;

/** A menu above a button of the main screen. Each entry leads to a feature, and tells how things stand there. */
export abstract class HubModule extends BaseModule<TabFrame3> {
  declare tabLabelDatas: readonly HubEntry[] | undefined;

  /** Tells this hub's data from that of the others. */
  protected abstract readonly hubType: number;

  protected abstract makeEntries(): HubEntry[];

  protected override onInit(): void {
    this.parentLayer = LayerManager.subPanel;
    this.tabLabelDatas = this.makeEntries();
  }

  protected override onOpen(): void {
    this.addSocketListener(Cmd.FunctionData_C, this.onFunctionData_C);
    this.keepFresh(this.onFunctionData_S);
  }

  /** A function's id stands for its own entry, not for the first one. */
  override openWindow(id: number, params?: unknown): void {
    super.openWindow(this.tabLabelDatas!.find(({ funcId }) => funcId === id)?.uiId ?? id, params);
  }

  /** An entry's ids stand for the window to which it has led. */
  override closeWindow(id: number): void {
    super.closeWindow(id);
    const entry = this.tabLabelDatas!.find(({ uiId, funcId }) => uiId === id || funcId === id);
    if (entry) this.dispatch(ModuleCommand.CLOSE_WINDOW_BY_ID, entry.opens);
  }

  protected override onChangeUI({ opens }: HubEntry): void {
    this.close();
    openById(opens);
  }

  onFunctionData_S(): void {
    this.askFor({ type: this.hubType }, Cmd.FunctionData_S);
  }

  private onFunctionData_C({ type, vo }: FunctionData_C): void {
    if (type !== this.hubType) return;
    for (const { functionId, data } of vo) {
      const entry = this.tabLabelDatas!.find(({ funcId }) => funcId === functionId);
      if (entry?.status) entry.params = data.length ? [entry.status(data)] : [];
    }
    this.refreshTab();
  }
}
