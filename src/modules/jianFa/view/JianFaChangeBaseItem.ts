import { JianFaBaseItem } from './JianFaBaseItem';

/** A manual in the low rows of the change panel: its name lies on its picture. */
export class JianFaChangeBaseItem extends JianFaBaseItem {
  constructor() {
    super();
    this.height = 90;
    this.xxBox.y = 24;
    this.nameBg.y = this.txt_name.y = 64;
  }
}
