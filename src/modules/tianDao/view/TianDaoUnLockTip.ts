import { HtmlUtil } from '#core/text/HtmlUtil';
import { AttrConfig } from '#data/roles/AttrConfig';
import { ClientConst } from '#tables/ClientConst';
import { bringUp } from '#ui/layers/bringUp';
import { TianDaoData } from '../TianDaoData';
import { TianDaoUnLockTipUI } from './ui/TianDaoPanelUI';

const RING_NAMES = ['', '五行', '四象', '源初'];

const heading = (text: string) => HtmlUtil.font(text, ClientConst.ORANGE);

function progressOf(type: number): string {
  const dao = TianDaoData.getInstance();
  const counts = (dao.typeDic.get(type) ?? []).map(({ subType, name, unlockArr }) => {
    const slots = dao.ringOf(type)?.slist.find(one => one.subType === subType)?.attrs ?? [];
    const filled = slots.filter(({ attr }) => attr?.key).length;
    return name + HtmlUtil.colorGreenRed(filled, unlockArr.length, `(${filled}/${unlockArr.length})`);
  });
  return counts.join(',');
}

/** Tells what opens a locked type, and what it will bring. */
export class TianDaoUnLockTip extends TianDaoUnLockTipUI {
  showInfo(type: number): void {
    const added = TianDaoData.getInstance()
      .newKeysOf(type)
      .map(key => `【${AttrConfig.getAttrName(key)}】`);
    const lines = [
      `将${RING_NAMES[type - 1]}法则内所有法则感悟孔位开启后解锁~`,
      heading('开启进度:'),
      progressOf(type - 1),
    ];
    if (added.length) lines.push(heading(`${RING_NAMES[type]}法则新增属性:`), added.join(','));
    this.txt_desc.text = lines.join('<br/>');
    bringUp(this);
  }
}
