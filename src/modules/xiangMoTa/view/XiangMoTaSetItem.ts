import { XiangMoTaData } from '#data/contests/XiangMoTaData';
import { ComboListItem } from '#ui/rows/ComboListItem';
import { XiangMoTaSetItemUI } from './ui/XiangMoTaSetItemUI';

const ROW_STEP = 55;

/** The bonus that is preferred at one priority. */
export class XiangMoTaSetItem extends XiangMoTaSetItemUI {
  readonly #tower = XiangMoTaData.getInstance();

  constructor(private readonly priority: number) {
    super();
    this.y = (priority - 1) * ROW_STEP;
    this.txt_yxj.text = `优先级${priority}`;
    this.combox.cell = ComboListItem;
    this.combox.selectHandler = option => option >= 0 && this.#tower.changeSet(priority, option);
  }

  showInfo(): void {
    this.combox.labels = this.#tower._labelArr;
    this.combox.intSelectIndex = this.#tower.setDataDic.get(this.priority)?.choose ?? 0;
  }
}
