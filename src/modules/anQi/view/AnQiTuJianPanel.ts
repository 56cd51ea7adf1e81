import { rising } from '#core/resources/rows';
import { AnQiConfig } from '#data/growth/AnQiConfig';
import { bringUp } from '#ui/layers/bringUp';
import { AnQiTuJianDetail } from './AnQiTuJianDetail';
import { AnQiTuJianSubView } from './AnQiTuJianSubView';
import { AnQiTuJianPanelUI } from './ui/AnQiTuJianPanelUI';

/** The handbook: all weapons of one hand, by quality. */
export class AnQiTuJianPanel extends AnQiTuJianPanelUI {
  readonly #sections = [...rising(AnQiConfig.getInstance().qualityNameDic)].map(([quality, title]) =>
    this.sections.addChild(new AnQiTuJianSubView(quality, title)),
  );
  #detail: AnQiTuJianDetail | undefined;

  constructor() {
    super();
    for (const { _list } of this.#sections) {
      _list.pickHandler = entry => (this.#detail ??= new AnQiTuJianDetail()).showInfo(entry);
    }
  }

  showInfo(type: number): void {
    bringUp(this);
    for (const section of this.#sections) section.showInfo(type);
  }
}
