import { DaoLvConfig } from '../DaoLvConfig';
import type { TaoistCoupleModule } from '../TaoistCoupleModule';
import { DaoLvTiaoZhanItem } from './DaoLvTiaoZhanItem';
import { DaoLvTiaoZhanPanelUI } from './ui/DaoLvTiaoZhanPanelUI';

/** A companion's ladder of challenges. */
export class DaoLvTiaoZhanPanel extends DaoLvTiaoZhanPanelUI {
  constructor(module: TaoistCoupleModule) {
    super();
    this._list.cell = DaoLvTiaoZhanItem;
    this._list.onButton(
      row => row.btn_fight,
      ({ vo }) => module.fight(vo),
    );
  }

  /** The step that is to be fought comes to the top. While it is not known, the ladder is empty. */
  showInfo(levelId: number | undefined, companionId: number): void {
    const steps = levelId === undefined ? [] : DaoLvConfig.getInstance().getListData(levelId, companionId);
    const current = steps.findIndex(({ vo }) => vo.id === levelId);
    this._list.array = steps;
    this._list.scrollTo(Math.max(0, current));
  }
}
