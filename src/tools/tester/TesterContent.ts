/*
 * Lays a list page and a detail page on the same spot of a dialog and shows one at a time. A
 * selection in the list goes by event to the detail page's edit.
 */
import { single } from '#core/Singleton';
import { ProtocolDetail } from './ProtocolDetail';
import { ProtocolList } from './ProtocolList';
import { TesterContentUI } from './ui/TesterContentUI';

/**
 * Leaves room for the title bar, which is 44 high; 50 and the pages' own 650 fill the dialog's
 * height of 700.
 */
const PAGE_Y = 50;

/** The protocol tester: what has gone over the link, and a page to send more. */
export class TesterContent extends TesterContentUI {
  readonly listPage = this.boxPage.addChild(new ProtocolList()).move(0, PAGE_Y);
  readonly detailPage = this.boxPage.addChild(new ProtocolDetail()).move(0, PAGE_Y);

  constructor() {
    super();
    this.listPage.on('protocalSelectChange', this.detailPage, this.detailPage.edit);
    this.btnList.clickHandler = () => this.turn(false);
    this.btnDetail.clickHandler = () => this.turn(true);
    this.turn(false);
  }

  turn(toDetail: boolean): void {
    // The gray button is that of the hidden page.
    this.detailPage.visible = this.btnList.gray = toDetail;
    this.listPage.visible = this.btnDetail.gray = !toDetail;
  }
}

export const showTester = (): TesterContent => single(TesterContent);
