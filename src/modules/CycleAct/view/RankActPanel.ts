import { TimeUtil } from '#core/text/TimeUtil';
import { ActType } from '../ActType';
import { RankActItem } from './RankActItem';
import { RankActUI } from './ui/RankActUI';

const KINDS: Readonly<Record<number, { banner: string; column: string; endfix: string } | undefined>> = {
  [ActType.RECHARGE_RANK]: { banner: 'rankAct/img_ban1.png', column: '充值金额', endfix: '元' },
  [ActType.POWER_RANK]: { banner: 'rankAct/img_ban2.png', column: '战力', endfix: '' },
};

/** The page of the ranking. */
export class RankActPanel extends RankActUI {
  readonly myRank = this.boxMine.addChild(new RankActItem(true));

  constructor() {
    super();
    this.list.cell = RankActItem;
    this.boxMine.visible = false;
  }

  protected override onData(): void {
    const { actType, voList, myRanking, endTime, desc } = this.dataSource;
    const kind = KINDS[actType];
    const endfix = kind?.endfix ?? '';
    const left = endTime - TimeUtil.getServerTime();
    this.lblTime.text = left > 0 ? `${TimeUtil.getTime10(left)}后结束` : '活动已结束';
    this.lblBan.text = desc;
    if (kind) {
      this.imgBanTitle.skin = kind.banner;
      this.lblNumTitle.text = kind.column;
    }
    this.list.array = voList.map(vo => ({ vo, endfix }));
    this.boxMine.visible = !!myRanking;
    if (myRanking) this.myRank.dataSource = { vo: myRanking, endfix };
  }
}
