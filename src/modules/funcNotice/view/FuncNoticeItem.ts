import { RewardState } from '#ui/rewards/RewardState';
import { FuncNoticeItemUI } from './ui/FuncNoticeItemUI';

/** A function: what it is, and its reward or what opens it. */
export class FuncNoticeItem extends FuncNoticeItemUI {
  protected override onData(): void {
    const { id, name, text, condition, reward, state } = this.dataSource;
    this.logo.skin = `funcNotice/${id}.png`;
    this.txt_name.text = name;
    this.txt_desc.text = text;
    this._list.dataSource = reward;
    this.txt_lock.text = state === RewardState.LOCKED ? condition : '';
    this.btn_get.visible = state === RewardState.CLAIMABLE;
    this.ylq.visible = state === RewardState.CLAIMED;
  }
}
