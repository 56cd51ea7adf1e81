/*
 * Previews the tournament from `LunDaoConfig` alone: the stages with their groups, and the
 * rewards. The window passes its state to each page, but this one has no use for it and so
 * declares no parameter.
 */
import { ItemConfig } from '#data/items/ItemConfig';
import { openById } from '#data/openById';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { LunDaoConfig } from '../LunDaoConfig';
import { LunDaoPage1UI } from './ui/LunDaoPage1UI';
import type { LunDaoZuItemUI } from './ui/LunDaoZuItemUI';

/** The preview: who plays in which group, and for what. */
export class LunDaoPage1 extends LunDaoPage1UI {
  constructor() {
    super();
    this._list.renderHandler = ({ dataSource, txt_stage, txt_zu }: LunDaoZuItemUI) => {
      txt_stage.text = dataSource.stageName;
      txt_zu.text = dataSource.zuName;
    };
    this.txt_more.on('click', this, () => openById(FunctionUIConst.UI_LUN_DAO_GIFT));
  }

  showInfo(): void {
    const { lines, rew } = LunDaoConfig.getInstance().getStageArr();
    this._list.array = lines;
    // `rew` is in the config's own form and has to become items first.
    this._itemList.dataSource = ItemConfig.getInstance().getItemVoList1(rew);
  }
}
