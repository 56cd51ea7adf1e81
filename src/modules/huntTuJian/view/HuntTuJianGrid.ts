import { HuntZdConfig } from '#modules/huntZd/HuntZdConfig';
import { ClientConst } from '#tables/ClientConst';
import { HuntTuJianGridUI } from './ui/HuntTuJianGridUI';

/** A piece, and how many of it are held and needed. */
export class HuntTuJianGrid extends HuntTuJianGridUI {
  protected override onData(): void {
    const { id, held, needed } = this.dataSource;
    const { ground, icon } = HuntZdConfig.getInstance().pieceSkins(id);
    this.bg.skin = ground;
    this.icon.skin = icon;
    this.txt_num.text = `${held}/${needed}`;
    this.txt_num.color = held >= needed ? ClientConst.GREEN : ClientConst.RED;
  }
}
