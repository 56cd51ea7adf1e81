import { timers } from '#engine';
import type { ArcaneDrawVO } from '#proto';
import { ClientConst } from '#tables/ClientConst';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { showItemIcon } from '#ui/items/showItemIcon';
import { bringUp } from '#ui/layers/bringUp';
import { Draw, type DrawTokens } from '../DrawTokens';
import type { MiFaModule } from '../MiFaModule';
import { MiFaTuiYanItem, REVEAL_DELAY_MS } from './MiFaTuiYanItem';
import { MiFaTuiYanEndPanelUI } from './ui/MiFaTuiYanUI';

const ROWS = [
  { y: 125, places: [150, 384] },
  { y: 346, places: [35, 257, 486] },
  { y: 554, places: [112, 371] },
  { y: 770, places: [33, 256, 488] },
];
const STEP_MS = 60;
const FLASH_MS = { first: 40, more: 50 };

/** Shows ten drawn arts one after another, and offers ten more. */
export class MiFaTuiYanEndPanel extends MiFaTuiYanEndPanelUI {
  readonly cells = ROWS.flatMap(({ y, places }) =>
    places.map(x => this.addChild(Object.assign(new MiFaTuiYanItem(), { x, y, visible: false }))),
  );

  constructor(
    module: MiFaModule,
    private readonly tokens: DrawTokens,
  ) {
    super();
    showItemIcon(this.icon3, tokens.item);
    this.btn_add3.clickHandler = () => tokens.showSource();
    this.btn_tuiYan.clickHandler = () => {
      if (!module.isDrawing) tokens.pay(Draw.TEN, this, autoBuy => module.onArcaneDraw_S(Draw.TEN, autoBuy));
    };
  }

  get isComing(): boolean {
    return timers.has(this, this.#comeUp);
  }

  showInfo(results: readonly ArcaneDrawVO[]): void {
    const delay = this.onStage ? 0 : REVEAL_DELAY_MS;
    if (delay) timers.once(delay, this, this.#comeUp);
    for (const [index, cell] of this.cells.entries()) {
      const drawn = results[index];
      cell.conceal();
      if (!drawn) continue;
      cell.dataSource = drawn;
      timers.once(STEP_MS * index, cell, cell.showEff, [FLASH_MS.first + FLASH_MS.more * index + delay]);
    }
    this.refresh();
  }

  refresh(): void {
    const { tokens } = this;
    const isCovered = tokens.cover(Draw.TEN);
    this.txt_need.text = `${tokens.held}/${tokens.costOf(Draw.TEN)}`;
    this.txt_need.color = isCovered ? ClientConst.LIGHT_GREEN : ClientConst.RED;
    RedPointUtil.showRedOn(this.btn_tuiYan, isCovered);
  }

  #comeUp(): void {
    bringUp(this);
    this.refresh();
  }
}
