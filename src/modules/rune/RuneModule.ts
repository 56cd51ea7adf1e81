import type { RuneMain_C, RuneMainVO, RuneOpenGrid_C, RuneRemove_C, RuneReplace_C, RuneSynthesis_C } from '#proto';
import { Cmd } from '#tables/Cmd';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { TabFrame2 } from '#ui/frames/TabFrame2';
import { LayerManager } from '#ui/layers/LayerManager';
import { BaseModule } from '../base/BaseModule';
import { RuneConfig } from './RuneConfig';
import { RunePanel } from './view/RunePanel';

/** The player's runes, in their slots and in a bag of their own. It asks the server for them at every opening. */
export class RuneModule extends BaseModule<TabFrame2<RunePanel>> {
  /** By rune id, in the order in which they came. */
  readonly bagList = new Map<number, RuneMainVO>();
  /** By slot. */
  readonly wareList = new Map<number, RuneMainVO>();
  mainMesg: RuneMain_C | undefined;

  get runePanel(): RunePanel {
    return this.moduleUI!.panelView;
  }

  protected override onInit(): void {
    this.parentLayer = LayerManager.subPanel;
    this.UIResUrls = ['res/ui/rune.json', 'proto/Rune.proto'];
    this.addOpenWindowIds(FunctionUIConst.UI_RUNE, FunctionConst.FUNCTION_RUNE);
  }

  protected override onActive(): void {
    this.moduleUI ??= new TabFrame2({
      titleSkin: 'rune/title.png',
      windowId: FunctionUIConst.UI_RUNE,
      panelView: new RunePanel(this),
    });
  }

  protected override onOpen(): void {
    this.addSocketListener(Cmd.RuneMain_C, this.onRuneMain_C);
    this.addSocketListener(Cmd.RuneReplace_C, this.onRuneReplace_C);
    this.addSocketListener(Cmd.RuneSynthesis_C, this.onRuneSynthesis_C);
    this.addSocketListener(Cmd.RuneRemove_C, this.onRuneRemove_C);
    this.addSocketListener(Cmd.RuneOpenGrid_C, this.onRuneOpenGrid_C);
    this.keepFresh(this.onRuneMain_S);
  }

  onRuneMain_S(): void {
    this.askFor({}, Cmd.RuneMain_S);
  }

  onRuneReplace_S(id: number, grid: number): void {
    this.sendSocketMessage({ id, grid }, Cmd.RuneReplace_S);
  }

  /** Without a slot all runes are taken out. */
  onRuneRemove_S(slot?: number): void {
    this.sendOnceEach(slot ? { id: slot } : {}, Cmd.RuneRemove_S, Cmd.RuneRemove_C);
  }

  onRuneSynthesis_S(): void {
    this.sendOnce({}, Cmd.RuneSynthesis_S, Cmd.RuneSynthesis_C);
  }

  onRuneOpenGrid_S(grid: number): boolean {
    return this.sendOnce({ grid }, Cmd.RuneOpenGrid_S, Cmd.RuneOpenGrid_C);
  }

  private onRuneMain_C(state: RuneMain_C): void {
    this.mainMesg = state;
    this.bagList.clear();
    this.wareList.clear();
    for (const rune of state.list) (rune.grid ? this.wareList : this.bagList).set(rune.grid || rune.Id, rune);
    this.#show(state);
  }

  private onRuneReplace_C({ vos, power }: RuneReplace_C): void {
    this.#change(vos, power);
    for (const { grid, num } of vos) if (this.mainMesg && grid > 0 && num > 0) this.runePanel.flash(grid);
  }

  private onRuneSynthesis_C({ list }: RuneSynthesis_C): void {
    this.#change(list.filter(({ grid }) => !grid));
  }

  private onRuneRemove_C({ list, power }: RuneRemove_C): void {
    const told = list.filter(({ grid, num }) => !grid || num <= 0);
    this.#change(told, power);
  }

  private onRuneOpenGrid_C({ grid }: RuneOpenGrid_C): void {
    if (!this.mainMesg) return;
    this.mainMesg.grids = [...this.mainMesg.grids, grid];
    this.runePanel.flash(grid);
    this.#show(this.mainMesg);
  }

  /** A record without a count empties its slot, or takes its rune out of the bag. */
  #change(runes: readonly RuneMainVO[], power?: number): void {
    if (!this.mainMesg) return;
    for (const rune of runes) {
      const [held, key] = rune.grid > 0 ? [this.wareList, rune.grid] : [this.bagList, rune.Id];
      if (rune.num > 0) held.set(key, rune);
      else held.delete(key);
    }
    this.mainMesg.power = power ?? this.mainMesg.power;
    this.#show(this.mainMesg);
  }

  #show({ grids, power }: RuneMain_C): void {
    RuneConfig.getInstance().unlockGrid = grids;
    this.runePanel.dataSource = { inlaid: this.wareList, bag: [...this.bagList.values()], power };
  }
}
