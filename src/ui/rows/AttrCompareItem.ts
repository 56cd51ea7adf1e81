import { RealmAttrItemUI } from './ui/RealmAttrItemUI';

const SMALL = { fontSize: 22, y: 4 };

/** A line that leads from an old text to a new one, or shows a single text when nothing changes. */
export class AttrCompareItem extends RealmAttrItemUI {
  setLinkData(oldText: string, newText = ''): void {
    this.refreshBaseInfo(oldText, newText);
  }

  refreshBaseInfo(oldText: string, newText = ''): void {
    const { jt, txt_attr1, txt_attr2, txt_attr3 } = this;
    const changes = newText !== '';
    jt.centerX = 0;
    jt.visible = changes;
    txt_attr1.text = changes ? oldText : '';
    txt_attr2.text = newText;
    txt_attr3.text = changes ? '' : oldText;
    txt_attr3.visible = !changes;
  }

  /** Where the texts stand: 1 as in the layout, 2 close together, 3 further to the right. */
  setType(type = 1): void {
    const { jt, txt_attr1, txt_attr2, txt_attr3 } = this;
    if (type === 2) {
      jt.centerX = undefined;
      jt.x = 165;
      Object.assign(txt_attr1, { ...SMALL, x: 0 });
      Object.assign(txt_attr2, { ...SMALL, x: 229 });
      Object.assign(txt_attr3, { ...SMALL, x: 85 });
    } else if (type === 3) {
      jt.centerX = 28;
      txt_attr1.x = 29;
    }
  }
}
