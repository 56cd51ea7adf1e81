import { FaBaoConfig } from '#data/growth/FaBaoConfig';
import { ItemConfig } from '#data/items/ItemConfig';
import type { PropsVO } from '#proto';
import { skeletonOf } from '../faBaoRules';
import { FaBaoCardItemUI } from './ui/FaBaoCallPanelUI';

/** Shards that a summon has brought, on the card of their treasure. */
export class FaBaoCardItem extends FaBaoCardItemUI {
  showInfo(props: PropsVO): void {
    const [id] = ItemConfig.getInstance().getItemVoByPropsVO(props).propsParam.split(',');
    const pzVO = FaBaoConfig.getInstance().faBaoDic.get(Number(id));
    this.txt_val.text = props.count;
    this.bg.skin = pzVO ? `faBao/img_di${pzVO.quality}.png` : '';
    this.effect.source = pzVO ? `res/animation/faBao/faBaoEffDi${pzVO.quality}.json` : '';
    this.body.source = pzVO ? skeletonOf(pzVO) : '';
    if (!pzVO) return;
    this.effect.play();
    this.body.play();
  }
}
