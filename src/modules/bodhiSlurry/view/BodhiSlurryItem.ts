import { ConvertUtil } from '#core/text/ConvertUtil';
import { ItemConfig } from '#data/items/ItemConfig';
import { ClientConst } from '#tables/ClientConst';
import { LevelState } from '../BodhiSlurryConfig';
import { BodhiSlurryItemUI } from './ui/BodhiSlurryItemUI';

export const digItemIcon = () =>
  `res/icon/big/${ItemConfig.getInstance().getItemByTemplateId(ClientConst.digProps).icon}.png`;

/** A level on the ladder: what it takes and what it brings. */
export class BodhiSlurryItem extends BodhiSlurryItemUI {
  protected override onData(): void {
    const { level: row, isFirst, isLast, isOnSale } = this.dataSource;
    const { level, condParm, exp, num, statue } = row;
    this.lblName.text = `${level}级`;
    this.iconProp.skin = digItemIcon();
    this.lblCondition.text = `${condParm}`;
    this.lblDes.text = `挑战阁主额外获取修为${ConvertUtil.passLastZero(exp / 100)}%\n每日额外获取次数${num}`;
    this.iconGeted.skin = statue === LevelState.PASSED ? '' : `bodhiSlurry/icon${statue}.png`;
    this.bg.skin = `bodhiSlurry/img_di${statue === LevelState.CURRENT ? 2 : 0}.png`;
    this.lblActive.visible = isOnSale;
    this.spProp.visible = !isOnSale;
    this.gray = statue === LevelState.LOCKED && !isOnSale;

    this.imgLine.skin = isFirst ? 'bodhiSlurry/img_first_shu.png' : 'bodhiSlurry/img_shu.png';
    this.imgLine.top = isFirst ? this.height / 2 : 0;
    this.imgLine.bottom = isLast ? this.height / 2 : 0;
  }
}
