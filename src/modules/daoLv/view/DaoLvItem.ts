import { AttrConfig } from '#data/roles/AttrConfig';
import { AttrUtil } from '#data/roles/AttrUtil';
import type { TaoistCoupleVO } from '#proto';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { DaoLvConfig } from '../DaoLvConfig';
import { wantsAttention } from '../daoLvRules';
import { DaoLvItemUI } from './ui/DaoLvItemUI';

const COLOR = '#fbf9fa';
const LINE = { separator: '', nameSize: 23, valueSize: 23 };

/** What she adds, or else what her first talent is going to. */
function bonusText({ id, attrs }: TaoistCoupleVO): string {
  if (attrs?.key) return AttrUtil.getAttrDes([attrs], COLOR, COLOR, true, LINE);
  const config = DaoLvConfig.getInstance();
  const [key] = config.getAttrStr(id, config.getTalentLevels()[0]?.talentAttribute).split(',');
  return key ? `${AttrConfig.getAttrName(key).replace(/加成$/, '')}加成` : '';
}

/** A companion's card. */
export class DaoLvItem extends DaoLvItemUI {
  protected override onData(): void {
    const companion = this.dataSource;
    const row = DaoLvConfig.getInstance().baseDic.get(companion.id);
    this.imgMask.visible = !companion.unlock;
    this.xin.visible = !!companion.unlock;
    this.txt_xin.text = `${companion.favorability}`;
    this.bg.skin = `res/ui/daolv/img_daoLvItem${row?.quality ?? 1}.png`;
    this.body.skin = row ? `res/ui/daolv/s${row.resId}.png` : '';
    this.txt_name.text = row?.name ?? '';
    this.txt_attr.text = bonusText(companion);
    if (wantsAttention(companion)) RedPointUtil.addRedToUI(this, 170, 14);
    else RedPointUtil.removeRedFromUI(this);
  }
}
