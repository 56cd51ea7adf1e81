import { DebugAlert } from '#core/DebugAlert';
import { PetDataManager } from '#data/roles/PetDataManager';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { canGrow } from '../petRules';
import { slotMarkOf } from '../squad';
import { PetBagCardUI } from './ui/pet/PetBagCardUI';

/** One of the player's heroes. */
export class PetBagCard extends PetBagCardUI {
  /** The hero of the selected card may stand out of it. */
  set selected(value: boolean) {
    this.imgSelect.visible = value;
    this.boxBody.clip = value ? null : { x: 0, y: 0, width: this.width, height: this.height };
    this.zOrder = Number(value);
  }

  protected override onData(): void {
    const hero = this.dataSource;
    const template = PetDataManager.getInstance().getPetMode(hero.tid);
    if (!template) DebugAlert.alert_message(`不存在侠客模板${hero.tid}`);
    this.iconRole.skin = slotMarkOf(hero);
    this.imgBg.skin = template ? `res/ui/pet/cardBg${template.quality}.png` : '';
    this.lblPetName.text = template?.name ?? '';
    this.lblLv.text = template ? `Lv.${hero.level}` : '';
    this.hboxStar.show(template ? hero.star : 0);
    this.sp.show(hero.tid);
    RedPointUtil.showRedOn(this, !!template && canGrow(hero));
  }
}
