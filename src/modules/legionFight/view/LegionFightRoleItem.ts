/*
 * Shows an opponent as an animated figure with name, power and the points to be won. The
 * constructor settles the side on which the points stand, and onData refreshes the rest for each
 * new opponent.
 */
import { inUnits } from '#core/text/wording';
import { PetDataManager } from '#data/roles/PetDataManager';
import { lookAtPlayer } from '#ui/players/lookAtPlayer';
import { showStageOrTitle } from '#ui/rows/showStageOrTitle';
import { percentOf } from '../warRules';
import { LegionFightRoleItemUI } from './ui/LegionFightRoleItemUI';

/** An opponent, with the points that he is worth. */
export class LegionFightRoleItem extends LegionFightRoleItemUI {
  constructor(hasPointsOnRight: boolean) {
    super();
    const { pointBox } = this;
    // Mirrors the box within the row: in a row 200 wide, a box at 10 that is 60 wide moves to 200
    // - 10 - 60 = 130.
    if (hasPointsOnRight) pointBox.x = this.width - pointBox.x - pointBox.width;
    // The data is read at the click, so a reused row opens its current opponent; one without a
    // logo cannot be looked at.
    this.bodySp.on('click', this, () => this.dataSource.logo && lookAtPlayer(this.dataSource.userId));
  }

  protected override onData(): void {
    const { name, power, point, per, logo, petId, stage, zdType } = this.dataSource;
    this.figure.updateLogo(logo ?? {});
    this.figure.petMode = PetDataManager.getInstance().getPetMode(petId);
    this.figure.startPlay();
    showStageOrTitle(this, stage);
    // Skin and visibility change together: 2 shows common/img_zd2.png, while 0 hides the mark and
    // clears its picture.
    Object.assign(this.zdType, { visible: zdType > 0, skin: zdType > 0 ? `common/img_zd${zdType}.png` : '' });
    this.txt_name.text = name;
    this.power.text = `战力 ${inUnits(power)}`;
    this.txt_point.text = `积分+${point}`;
    this.txt_jc.text = `(积分加成:${percentOf(per)})`;
  }
}
