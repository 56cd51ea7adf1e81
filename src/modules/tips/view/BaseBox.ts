/*
 * Fills a paragraph and sets its height from the texts, so that paragraphs can be stacked. The
 * name and the line must be set before `#textTop`, which reads both.
 */
import { textDefaults } from '#engine';
import { BaseBoxUI } from './ui/BaseBoxUI';

const GAP = 10;
const LINE_GAP = 8;
const TOP = 3;

/** A paragraph of a tooltip: a text, if wanted under a name, and another one beside it. */
export class BaseBox extends BaseBoxUI {
  showInfo(
    name = '',
    text = '',
    color = textDefaults.color,
    { sideText = '', sideColor = textDefaults.color }: { sideText?: string; sideColor?: string } = {},
  ): void {
    const { imgName, imgLine, txtName, txtMain, txtSide } = this;
    imgName.visible = name !== '';
    imgLine.visible = name === '' && text !== '';
    txtName.text = name;
    Object.assign(txtMain, { color, text });
    Object.assign(txtSide, { color: sideColor, text: sideText });
    txtMain.y = txtSide.y = this.#textTop();
    // The longer of the two texts decides the height.
    this.height = txtMain.y + Math.max(txtMain.textHeight, txtSide.textHeight) + GAP;
  }

  dispose(): void {
    this.txtName.text = this.txtMain.text = '';
  }

  /**
   * Text starts below the name, else below the line, else at 3 when there is neither.
   */
  #textTop(): number {
    const { imgLine, txtName } = this;
    if (txtName.text) return txtName.contextHeight + GAP;
    return imgLine.visible ? imgLine.height + LINE_GAP : TOP;
  }
}
