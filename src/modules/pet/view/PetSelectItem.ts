import { showExtraAttributes } from './parts/extraAttributes';
import { PetSelectItemUI } from './ui/pet/PetSelectItemUI';

/** A hero with his stars and extra attributes: the one who devours, or his meal. */
export class PetSelectItem extends PetSelectItemUI {
  protected override onData(): void {
    const hero = this.dataSource;
    this.sp.show(hero.tid);
    this.hboxStar.show(hero.star);
    this.imgLock.visible = !!hero.lock;
    showExtraAttributes(this, hero);
  }
}
