import { BaseModule } from '#modules/base/BaseModule';
import { showRewards } from '#modules/common/showRewards';
import type { NewHelpGet_C, NewHelpMain_C } from '#proto';
import { Cmd } from '#tables/Cmd';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { LayerManager } from '#ui/layers/LayerManager';
import { HelpConfig } from './HelpConfig';
import { HelpView } from './view/HelpView';

/** Articles on how to play, each with a reward for reading it. */
export class HelpModule extends BaseModule<HelpView> {
  /** The article to begin with. None once the window is filled: a later reply leaves the reader where he is. */
  #wanted: [category?: number, listId?: number] | undefined;

  protected override initListeners(): void {
    this.addSocketListener(Cmd.NewHelpGet_C, this.onNewHelpGet_C);
  }

  protected override onInit(): void {
    this.parentLayer = LayerManager.subPanel;
    this.UIResUrls = ['proto/NewHelp.proto', 'res/ui/help.json'];
    this.addOpenWindowIds(FunctionConst.FUNCTION_HELP, FunctionUIConst.UI_HELP);
  }

  protected override onActive(): void {
    this.moduleUI ??= new HelpView(this);
  }

  protected override onOpen(): void {
    this.addSocketListener(Cmd.NewHelpMain_C, this.onNewHelpMain_C);
    this.#wanted ??= [];
    this.keepFresh(this.onNewHelpMain_S);
  }

  override show(category?: number, listId?: number): void {
    this.#wanted = [category, listId];
    super.show();
  }

  onNewHelpMain_S(): void {
    this.askFor({}, Cmd.NewHelpMain_S);
  }

  onNewHelpGet_S(listId: number): void {
    this.sendOnceEach({ listId }, Cmd.NewHelpGet_S, Cmd.NewHelpGet_C);
  }

  private onNewHelpMain_C({ idList }: NewHelpMain_C): void {
    HelpConfig.getInstance().idList = new Set(idList);
    if (this.#wanted) this.moduleUI?.showCategories(...this.#wanted);
    else this.moduleUI?.showUnread();
    this.#wanted = undefined;
  }

  private onNewHelpGet_C({ listId }: NewHelpGet_C): void {
    const config = HelpConfig.getInstance();
    config.idList.add(listId);
    this.moduleUI?.showUnread();
    showRewards(config.articles.find(article => article.listId === listId)?.rewardId);
  }
}
