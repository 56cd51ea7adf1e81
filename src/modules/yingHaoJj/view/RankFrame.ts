import type { View } from '#engine';
import type { AssembleMain_C } from '#proto';
import { FunctionConst } from '#tables/FunctionConst';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { TabFrame } from '#ui/frames/TabFrame';
import { Ranking } from '../assembleRules';
import type { YingHaoJjModule } from '../YingHaoJjModule';

interface RankPage extends View {
  showInfo(type: number, state: AssembleMain_C): void;
  isRed?(type: number, state: AssembleMain_C): boolean;
}

const TYPES = [Ranking.PLAYERS, Ranking.GUILDS];
const FIRST_TITLE = 7;

/** One page, shown for the players or for the guilds. */
export class RankFrame<Content extends RankPage> extends TabFrame {
  /** `firstLabel` is the number of the first tab's picture. */
  constructor(
    private readonly module: YingHaoJjModule,
    readonly page: Content,
    firstLabel: number,
  ) {
    super('yingHaoJj');
    this.selectChange = () => {
      this.boxUI.addChild(page);
      this.showInfo();
    };
    const tabs = TYPES.map((uiId, index) => ({
      uiId,
      funcId: FunctionConst.FUNCTION_YHJJ,
      index: FIRST_TITLE + index,
      labelSkin: `yingHaoJj/lb${firstLabel + index}.png`,
      isOpen: true,
      isSelect: !index,
    }));
    this.on('enter', this, () => this.refreshTab(tabs)).on('leave', this, () => (this.btnTab.selectedIndex = -1));
  }

  showInfo(): void {
    const { state } = this.module;
    if (!state) return;
    this.page.showInfo(TYPES[this.btnTab.selectedIndex] ?? Ranking.PLAYERS, state);
    for (const [index, item] of this.btnTab.items.entries()) {
      RedPointUtil.showRedOn(item, !!this.page.isRed?.(TYPES[index]!, state));
    }
  }
}
