import { Price } from '#ui/controls/PriceButton';
import { isFreePack } from '../ygdRules';
import { YgdItem2UI } from './ui/YgdItem2UI';

/** A pack, with a limit for good. */
export class YgdItem2 extends YgdItem2UI {
  protected override onData(): void {
    const { name, reward, num, quota, rmb } = this.dataSource;
    const price = isFreePack(this.dataSource) ? { ...Price.free, label: '免 费' } : Price.cash(rmb);
    const limit = num < quota ? `永久限购:${quota - num}` : '';
    this.showPack({ title: name, rewards: reward, price, limit, isSoldOut: num >= quota && num > 0 });
  }
}
