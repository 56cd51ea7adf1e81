import { DaoLvConfig } from '../DaoLvConfig';
import type { TaoistCoupleModule } from '../TaoistCoupleModule';
import { DaoLvTiaoZhanItem } from './DaoLvTiaoZhanItem';
import { DaoLvTiaoZhanPanelUI } from './ui/DaoLvTiaoZhanPanelUI';

/** A companion's ladder of challenges. */
export class DaoLvTiaoZhanPanel extends DaoLvTiaoZhanPanelUI {
  constructor(module: TaoistCoupleModule) {
    super();
    this._list.cell = DaoLvTiaoZhanItem;
    // Once a step has been won, the ladder goes on to the next.
    this._list.follow(({ vo, copyId }) => `${vo.id},${copyId}`, {
      top: steps => steps.findIndex(step => step?.vo.id === step?.copyId),
    });
    this._list.onButton(
      row => row.btn_fight,
      ({ vo }) => module.fight(vo),
    );
  }

  /** The step that is to be fought comes to the top. While it is not known, the ladder is empty. */
  showInfo(levelId: number | undefined, companionId: number): void {
    this._list.array = levelId === undefined ? [] : DaoLvConfig.getInstance().getListData(levelId, companionId);
  }
}
