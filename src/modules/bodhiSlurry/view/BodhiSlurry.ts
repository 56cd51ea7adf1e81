import { ConvertUtil } from '#core/text/ConvertUtil';
import { cashText } from '#data/bag/cashPrice';
import { BodhiSlurryConfig, LevelState } from '../BodhiSlurryConfig';
import type { BodhiSlurryModule } from '../BodhiSlurryModule';
import { BodhiSlurryItem, digItemIcon } from './BodhiSlurryItem';
import { BodhiSlurryUI } from './ui/BodhiSlurryUI';

/** The privilege's price, what it has brought today, and its ladder of levels. */
export class BodhiSlurry extends BodhiSlurryUI {
  constructor(module: BodhiSlurryModule) {
    super();
    this.iconProp.skin = digItemIcon();
    this.btnRecharge.clickHandler = () => module.buyPrivilege();
    this.list.cell = BodhiSlurryItem;
    this.list.follow(({ level }) => level.id, {
      top: levels => levels.findIndex(row => row?.level.statue === LevelState.CURRENT),
    });
    this.list.pickHandler = ({ level, isOnSale }) => {
      if (isOnSale) module.buyPrivilege(true);
      else if (level.statue === LevelState.READY) module.activate(level.id);
    };
  }

  protected override onData(): void {
    const { isBuy, price, num, tGet } = this.dataSource;
    const levels = BodhiSlurryConfig.getInstance().getModes();
    const current = levels.find(({ statue }) => statue === LevelState.CURRENT);
    const cap = current ? (current.num * current.exp) / 1000 : 0;
    this.fontPrice.text = cashText(price);
    this.iconBuy.visible = !!isBuy;
    this.btnRecharge.visible = !isBuy;
    this.lblTotalNum.text = `${isBuy ? num : 0}`;
    this.lblGetExp.text = `(今日已获取${isBuy ? tGet : 0}/${ConvertUtil.passLastZero(cap)})`;
    this.list.array = levels.map((level, place) => ({
      level,
      isFirst: place === 0,
      isLast: place === levels.length - 1,
      isOnSale: place === 0 && !isBuy,
    }));
  }
}
