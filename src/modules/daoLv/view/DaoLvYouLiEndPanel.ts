import type { TaoistCoupleTravel_C } from '#proto';
import { DaoLvConfig } from '../DaoLvConfig';
import { DaoLvYouLiEndGrid } from './DaoLvYouLiEndGrid';
import { DaoLvYouLiEndPanelUI } from './ui/DaoLvYouLiEndPanelUI';

/** So many rewards stand centred in one row. */
const FEW = 4;
const GROUND_BELOW = 45;

/** What happened on a travel, and what it has brought. */
export class DaoLvYouLiEndPanel extends DaoLvYouLiEndPanelUI {
  constructor() {
    super();
    this.bg.bottom = -GROUND_BELOW;
    this.lblClose.bottom! -= GROUND_BELOW;
    this._list.cell = DaoLvYouLiEndGrid;
  }

  showInfo({ id, rewards }: TaoistCoupleTravel_C): void {
    const { _list } = this;
    const areMany = rewards.length > FEW;
    this.txt_desc.text = DaoLvConfig.getInstance().baseDic.get(id)?.locationText ?? '';
    this.height = areMany ? 578 : _list.y + 130;
    _list.array = rewards;
    _list.x = areMany ? 94 : 362 - 55 * rewards.length;
  }
}
