import { inUnits } from '#core/text/wording';
import { GameData } from '#data/GameData';
import { registerWhile } from '#modules/guide/registerWhile';
import type { DoufaChallengeList_C } from '#proto';
import type { DouFaModule } from '../DouFaModule';
import { refreshItem } from '../duelRules';
import { DouFaFightItem } from './DouFaFightItem';
import type { DouFaFightItemUI } from './ui/DouFaFightItemUI';
import { DouFaFightPanelUI } from './ui/DouFaFightPanelUI';

const FIRST_RIVAL_GUIDE = 58;

/** The rivals that may be challenged, the weakest first. */
export class DouFaFightPanel extends DouFaFightPanelUI {
  readonly _param = 7060203;

  constructor(module: DouFaModule) {
    super();
    this._list.cell = DouFaFightItem;
    this._list.hold(({ userId }) => userId);
    this._list.renderHandler = (row: DouFaFightItemUI, index: number) =>
      registerWhile(!index, FIRST_RIVAL_GUIDE, row.btn_fight);
    this._list.onButton(
      row => row.btn_fight,
      rival => module.challenge(rival),
    );
    this.btn_refresh.on('click', module, module.onDoufaRefreshList_S);
  }

  showInfo({ list: rivals }: DoufaChallengeList_C): void {
    const { tempId, needNum } = refreshItem();
    this.power.text = inUnits(GameData.roleVO.power);
    this.refreshCost.showCost(tempId, needNum);
    this._list.array = [...rivals].sort((a, b) => Number(a.power) - Number(b.power));
  }
}
