import { stateOfGoal } from '#ui/rewards/RewardState';
import { Claim } from '../xianTuRules';
import { XianTuItem1UI } from './ui/XianTuItem1UI';
import { XianTuGrid1 } from './XianTuGrid1';

const lineSkin = (isFilled?: boolean) => (isFilled ? 'xianTu/img_jd.png' : 'xianTu/img_jdBg.png');

/** A step of the track. */
export class XianTuItem1 extends XianTuItem1UI {
  constructor() {
    super();
    this._list.cell = XianTuGrid1;
    this._list.onButton(
      paid => paid.btn_claim,
      () => this.dataSource.claim(Claim.PAID),
    );
    this.cellFree.btn_claim.on('click', this, () => this.dataSource.claim(Claim.FREE));
  }

  protected override onData(): void {
    const step = this.dataSource;
    const { vo, isFirst, isReached, isNextReached } = step;
    this.txt_val.text = vo.score;
    this.imgCircle.skin = `xianTu/img_yuan${isReached ? 1 : 2}.png`;
    Object.assign(this.imgUp, { visible: !isFirst, skin: lineSkin(isReached) });
    Object.assign(this.imgDown, { visible: isNextReached !== undefined, skin: lineSkin(isNextReached) });
    this.cellFree.show(vo.reward[0], stateOfGoal(isReached, vo.state === 1));
    this._list.array = vo.rmbRewards.map(item => ({ item, step }));
  }
}
