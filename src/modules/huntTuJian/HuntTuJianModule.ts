import type { HuntingBookMain_C, HuntingBookUp_C, HuntingBookVO } from '#proto';
import { Cmd } from '#tables/Cmd';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { TabFrame2 } from '#ui/frames/TabFrame2';
import { LayerManager } from '#ui/layers/LayerManager';
import { BaseModule } from '../base/BaseModule';
import { HuntZdConfig } from '../huntZd/HuntZdConfig';
import { HuntTuJian } from './view/HuntTuJian';

/** The collection book, in which the pieces of the rivalry become attributes. */
export class HuntTuJianModule extends BaseModule<TabFrame2<HuntTuJian>> {
  #entries: readonly HuntingBookVO[] = [];

  protected override onInit(): void {
    this.parentLayer = LayerManager.subPanel;
    this.UIResUrls = ['res/ui/huntTuJian.json', 'proto/HuntingPVP.proto'];
    this.addOpenWindowIds(FunctionUIConst.UI_HUNTING_TU_JIAN);
  }

  protected override onActive(): void {
    this.moduleUI ??= new TabFrame2({
      titleSkin: 'huntTuJian/img_title1.png',
      windowId: FunctionUIConst.UI_HUNTING_TU_JIAN,
      panelView: new HuntTuJian(this),
    });
  }

  protected override onOpen(): void {
    this.addSocketListener(Cmd.HuntingBookMain_C, this.onHuntingBookMain_C);
    this.addSocketListener(Cmd.HuntingBookUp_C, this.onHuntingBookUp_C);
    this.keepFresh(this.#askState);
  }

  raise(id: number): void {
    this.sendOnce({ id }, Cmd.HuntingBookUp_S, Cmd.HuntingBookUp_C);
  }

  private onHuntingBookMain_C({ volist }: HuntingBookMain_C): void {
    this.#show(volist.filter(({ id }) => HuntZdConfig.getInstance().tuJianAddDic.has(id)));
  }

  private onHuntingBookUp_C({ volist: raised }: HuntingBookUp_C): void {
    this.#show(this.#entries.map(entry => (entry.id === raised?.id ? raised : entry)));
  }

  #show(entries: readonly HuntingBookVO[]): void {
    this.#entries = entries;
    this.moduleUI!.panelView.showInfo(entries);
  }

  #askState(): void {
    this.askFor({}, Cmd.HuntingBookMain_S);
  }
}
