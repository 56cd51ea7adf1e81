import type { PropsVO } from '#proto';
import type { HuntModule } from '../../HuntModule';
import { HuntClearReplaceUI } from '../ui/HuntClearReplaceUI';

function markOf(count: number, before: number): string {
  if (count === before) return '';
  return count > before ? 'common/img_jt3.png' : 'common/img_jt4.png';
}

/** Asks whether sweeps are to pay the last game's rewards from now on. */
export class HuntClearReplace extends HuntClearReplaceUI {
  constructor(module: HuntModule) {
    super();
    this.btnCancle.clickHandler = () => this.close();
    this.btnReplace.clickHandler = () => module.replaceRecord();
  }

  setDataSource(old: readonly PropsVO[], fresh: readonly PropsVO[]): void {
    this.itemPre.dataSource = old;
    this.itemCurr.dataSource = fresh;
    for (const record of this.itemCurr.itemGridVOs) {
      record.leftTopUrl = markOf(record.num, old.find(({ templateId }) => templateId === record.tempId)?.count ?? 0);
    }
    this.itemCurr.refresh();
  }
}
