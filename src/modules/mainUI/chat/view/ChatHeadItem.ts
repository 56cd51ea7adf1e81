import { RoleGradeConfig } from '#data/roles/RoleGradeConfig';
import { HeadItemUI } from './ui/HeadItemUI';

const urlOf = (picture: number) => `res/head/${picture}.png`;

/** Who speaks: a player with his realm, or without data the game itself. */
export class ChatHeadItem extends HeadItemUI {
  protected override onData(): void {
    const sender = this.dataSource;
    this.levelBg.visible = !!sender;
    if (!sender) {
      this.headBg.skin = 'common/img_chatHeadBg1.png';
      this.img_head.skin = 'mainUI/img_systemHead.png';
      this.kuang.skin = urlOf(1_111_000);
      return;
    }
    const { head, stage } = sender;
    const realm = RoleGradeConfig.getInstance().stageDic.get(stage?.stage ?? 0);
    this.txt_level.text = realm?.gradeName ?? '练气前期';
    this.levelBg.skin = `res/icon/realm/bgLv${realm?.display1 ?? 1}.png`;
    this.headBg.skin = urlOf(head?.grade || 1);
    this.img_head.skin = urlOf(head?.head || 1_101_000);
    this.kuang.skin = head?.frame ? urlOf(head.frame) : '';
  }
}
