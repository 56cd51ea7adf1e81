import { ConvertUtil } from '#core/text/ConvertUtil';
import { LevelState } from '../TianDaoBattleConfig';
import { TianDaoBattleItemUI } from './ui/TianDaoBattleUI';

const DETAIL_GAP = 12;
/** Of the note, from the middle of the row. */
const NOTE_Y = { alone: 22, belowLock: 44 };

/** A level of a ladder: its monster, its reward, and whether it can be fought. */
export class TianDaoBattleItem extends TianDaoBattleItemUI {
  protected override onData(): void {
    const { monster, power, state, cleanReward, fightReward, conditionStr } = this.dataSource;
    const isLocked = state === LevelState.LOCKED;
    this.lblName.text = monster?.name ?? '';
    this.imgHead.skin = monster ? `res/icon/monHead/${monster.resourceId}.png` : '';
    this.fontPower.text = ConvertUtil.tranWanAndYi(power);
    this.itembox.dataSource = state === LevelState.CLEARED ? cleanReward : fightReward;
    this.btnFight.visible = state === LevelState.OPEN;
    this.btndetail.visible = state === LevelState.OPEN && !!monster;
    this.btndetail.x = this.lblName.x + this.lblName.width + DETAIL_GAP;
    this.imgYTZ.visible = state === LevelState.CLEARED;
    this.iconLock.visible = isLocked;
    this.lblFight.visible = isLocked || state === LevelState.WAITING;
    this.lblFight.text = isLocked ? conditionStr : '请完成上一关挑战';
    this.lblFight.centerY = isLocked ? NOTE_Y.belowLock : NOTE_Y.alone;
  }
}
