import { type PointerInfo, stage } from '#engine';
import { ageTips } from './ageTips';
import { OtherTipsUI } from './ui/OtherTipsUI';

/** A document for the player to read. */
export interface Tips {
  /** What is missing stays as it was. */
  title?: string;
  content: string;
}

/** The pointer moves a text this many times as far as itself. */
const DRAG_SPEED = 2;
/** Free room below the end of a long text. */
const SPARE = 100;
const DRAG_ENDS = ['release', 'releaseOutside'];

/** Shows legal documents and other long texts. */
export class OtherTips extends OtherTipsUI {
  readonly ageTips = ageTips();
  #pointerY = 0;

  constructor() {
    super();
    this.txtHtml.width = this.txtLab.width = this.txtPanel.width;
    this.txtPanel.on('press', this, this.#startDrag);
    this.on('leave', this, this.#endDrag);
  }

  set dataProvider(tips: Tips | null) {
    this.txtHtml.text = this.txtLab.text = '';
    if (!tips) {
      this.txtTitle.text = '';
      return;
    }
    this.txtPanel.stopScroll();
    this.txtPanel.scrollTo(0, 0);
    if (tips.title) this.txtTitle.text = tips.title;
    const content = String(tips.content);
    if (!content.includes('<br/>') || !this.#showMarkup(content)) this.#showPlain(content);
  }

  #showMarkup(content: string): boolean {
    try {
      this.txtHtml.text = content;
    } catch {
      return false;
    }
    this.txtHtml.height = this.txtLab.height = this.txtHtml.textHeight;
    return true;
  }

  #showPlain(content: string): void {
    this.txtHtml.height = 0;
    this.txtLab.height = this.txtPanel.height;
    this.txtLab.scrollTop = 0;
    this.txtLab.text = content;
  }

  #startDrag({ stageY }: PointerInfo): void {
    this.#pointerY = stageY;
    stage.on('move', this, this.#drag);
    for (const end of DRAG_ENDS) stage.on(end, this, this.#endDrag);
  }

  #drag({ stageY }: PointerInfo): void {
    const { txtLab } = this;
    const by = DRAG_SPEED * (this.#pointerY - stageY);
    this.#pointerY = stageY;
    const hidden = txtLab.textHeight - txtLab.height;
    txtLab.scrollTop = Math.min(Math.max(txtLab.scrollTop + by, 0), hidden > 0 ? hidden + SPARE : 0);
  }

  #endDrag(): void {
    stage.off('move', this, this.#drag);
    for (const end of DRAG_ENDS) stage.off(end, this, this.#endDrag);
  }
}
