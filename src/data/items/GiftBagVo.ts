import { ItemVO } from './ItemVO';

/** A bag that holds other items. */
export class GiftBagVo extends ItemVO {
  override readonly className = 'GiftBagVo';

  /** What opening it costs. */
  moneyType = 0;
  moneyNumber = 0;
  /** With type 1 the support that the player must have. */
  parameter = '';
}
