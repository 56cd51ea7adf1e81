import { followBag } from '#ui/items/followBag';
import type { ClothModule } from '../ClothModule';
import { ClothPage } from '../clothRules';
import { ClothBody } from './ClothBody';
import { ClothHeadPanel } from './ClothHeadPanel';
import { ClothTitlePanel } from './ClothTitlePanel';
import { ClothPanelUI } from './ui/ClothPanelUI';

type Page = ClothBody | ClothHeadPanel | ClothTitlePanel;

const PAGES: Readonly<Record<number, new (module: ClothModule) => Page>> = {
  [ClothPage.BODY]: ClothBody,
  [ClothPage.HEAD]: ClothHeadPanel,
  [ClothPage.TITLE]: ClothTitlePanel,
};

/** Holds the page of the wardrobe's tab. It is empty until the server has answered. */
export class ClothPanel extends ClothPanelUI {
  readonly #pages: Record<number, Page> = {};

  constructor(private readonly module: ClothModule) {
    super();
    this.on('leave', this.infoBox, this.infoBox.removeChildren);
    followBag(this, () => this.page?.onRefersh());
  }

  get page(): Page | undefined {
    return this.infoBox.children[0] as Page | undefined;
  }

  /** A page that is shown already keeps its sub-tab. After an activation, heads and titles choose anew. */
  showInfo(hasActivated = false): void {
    const { _type } = this.module;
    const page = (this.#pages[_type] ??= new PAGES[_type]!(this.module));
    if (page !== this.page) {
      this.infoBox.removeChildren();
      this.infoBox.addChild(page);
    }
    page.showInfo(hasActivated);
  }
}
