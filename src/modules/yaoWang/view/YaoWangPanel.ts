import { catalogText } from '#core/globals';
import { CommonDescPanel } from '#ui/messages/CommonDescPanel';
import { YaoWangConfig } from '../YaoWangConfig';
import type { YaoWangModule } from '../YaoWangModule';
import { YaoWangPanelUI } from './ui/YaoWangPanelUI';
import { YaoWangItem } from './YaoWangItem';

const HELP = 7050201;

/** The ladder of demon kings, scrolled to where the player stands. */
export class YaoWangPanel extends YaoWangPanelUI {
  constructor(module: YaoWangModule) {
    super();
    const config = YaoWangConfig.getInstance();
    this._list.cell = YaoWangItem;
    // Once the player has climbed, the ladder goes on to where he stands.
    this._list.follow(({ pzVO }) => `${pzVO.barrierId},${config.index}`, { top: () => config.index });
    this._list.onButton(
      row => row.btn_fight,
      ({ pzVO }) => module.fight(pzVO),
    );
    this._list.onButton(
      row => row.btn_free,
      ({ pzVO }) => module.onChallengeDemonKingClean_S(pzVO.barrierId),
    );
    this._list.onButton(
      row => row.btn_buy,
      ({ pzVO }) => module.buySweep(pzVO),
    );
    this.tanHao.clickHandler = () => CommonDescPanel.getInstance().showInfo(catalogText(HELP), '挑战群雄');
  }

  showInfo(): void {
    this._list.array = YaoWangConfig.getInstance().getListData();
  }
}
