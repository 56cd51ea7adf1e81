import { baseRow, highest, numbersOf, rowsBy } from '#core/resources/rows';
import { single } from '#core/Singleton';

/** An entry of the collection book: a row of the table "lWZDTuJianAttUp". */
export interface BookEntryRow {
  readonly id: number;
  readonly name: string;
  /** Its pieces, "id,id". */
  readonly combination: string;
  /** Its attributes at level 1, and what each further level adds to every one of them. */
  readonly att: string;
  readonly upAtt: number;
}

/** The rules of the rivalry, and the book that its pieces fill. */
export class HuntZdConfig {
  static getInstance(): HuntZdConfig {
    return single(HuntZdConfig);
  }

  /** `fightConsume` is the item that stands for challenges. */
  readonly zdBase = baseRow('lWZDBase', { refreshPrice: '', fightConsume: '', fightNum: 0, condition: 0 }, 'first');
  /** The diamonds for each refresh of a day. */
  readonly rfreshArr = numbersOf(this.zdBase.refreshPrice);
  readonly tuJianDic = rowsBy<{ id: number; quality: number }>('lWZDTuJian', 'id');
  readonly tuJianAddDic = rowsBy<BookEntryRow>('lWZDTuJianAttUp', 'id');
  readonly tuJianUpDic = rowsBy<{ lv: number; csm: number }>('lWZDTuJianLvUp', 'lv');
  readonly maxLv = highest(this.tuJianUpDic);

  /** What the next refresh costs when so many are left. The first of a day is free. */
  refreshPrice(left: number): number {
    const used = this.rfreshArr.length - left;
    return used > 0 ? (this.rfreshArr[used] ?? 0) : 0;
  }

  pieceSkins(id: number): { ground: string; icon: string } {
    return {
      ground: `itemRes/img_itemBg${this.tuJianDic.get(id)?.quality ?? 1}.png`,
      icon: `res/icon/tuJian/${id}.png`,
    };
  }
}
