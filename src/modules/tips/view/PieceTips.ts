import { EquipVO } from '#data/items/EquipVO';
import type { GetEquipTip_C } from '#proto';
import { TipsModule } from '../TipsModule';
import { BaseTips } from './BaseTips';

/** The base of tooltips for pieces. It shows what the client knows, and more as soon as the server has answered. */
export class PieceTips extends BaseTips {
  /** Answers about another piece than the one in view come too late. */
  setTipsData({ look }: GetEquipTip_C): void {
    const { vo } = this;
    if (!vo || look?.eg?.equipId !== vo.id) return;
    vo.tipVO = look;
    this.setDataSource(vo);
  }

  protected override onData(): void {
    const item = this.dataSource;
    super.onData();
    if (!(item instanceof EquipVO) || !item.id) return;
    TipsModule.getInstance().requestGetEquipTip_S(item.id, item.tempId, false, reply => this.setTipsData(reply));
  }
}
