import type { GuildTreasureShopVO } from '#proto';
import { CangBaoGetNoItem } from './CangBaoGetNoItem';
import { CangBaoGeNoYiJiaUI } from './ui/CangBaoGeNoYiJiaUI';

const lastSeen = ({ time }: GuildTreasureShopVO) => time || Number.MAX_SAFE_INTEGER;

/** Those of the members who have not bargained: who is online first, then the latest to have left. */
export class CangBaoGeNoYiJia extends CangBaoGeNoYiJiaUI {
  constructor() {
    super();
    this._list.cell = CangBaoGetNoItem;
  }

  protected override onData(): void {
    this._list.array = this.dataSource.filter(({ num }) => num <= 0).sort((a, b) => lastSeen(b) - lastSeen(a));
    this.txt_tip.visible = !this._list.array.length;
  }
}
