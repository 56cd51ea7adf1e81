import { RisingRow } from './RisingRow';

/** A golden line that turns about its middle. */
export class VerticalNoticeItem extends RisingRow {
  constructor() {
    super();
    Object.assign(this, { width: 655, height: 32, anchorX: 0.5, anchorY: 0.5 });
    Object.assign(this.html, { y: 9, centerX: 0, fontSize: 23, bold: true, color: '#deb450' });
  }
}
