import { catalogText, notice1 } from '#core/globals';
import type { PetInfo } from '#data/roles/PetModeVO';
import type { PetUpgradeModule } from '../PetUpgradeModule';
import { PetSelectItem } from './PetSelectItem';
import { PetTogeterSelect } from './PetTogeterSelect';
import { PetEatPanelUI } from './ui/pet/PetEatPanelUI';

const NO_TARGET_TEXT = 7010503;

/** A hero devours a twin, and gains stars by it. */
export class PetEatPanel extends PetEatPanelUI {
  readonly mainCard = this.boxMain.addChild(new PetSelectItem());
  readonly targetCard = new PetSelectItem();

  constructor(private readonly module: PetUpgradeModule) {
    super();
    this.banner.imgStage.skin = 'res/ui/pet/img_eatBg.jpg';
    this.banner.browseHandler = hero => (this.dataSource = hero);
    this.imgSelect.on('click', this, this.#chooseTarget);
    this.btnEat.on('click', this, this.#devour);
  }

  protected override onData(): void {
    this.banner.show(this.dataSource);
    this.mainCard.dataSource = this.dataSource;
    this.targetCard.removeSelf();
    this.imgSelect.visible = true;
  }

  #chooseTarget(): void {
    PetTogeterSelect.instance.chooseTwin(this.dataSource, target => this.#showTarget(target));
  }

  #showTarget(target: PetInfo): void {
    this.imgSelect.visible = false;
    this.boxTarget.addChild(this.targetCard).dataSource = target;
  }

  #devour(): void {
    if (this.targetCard.parent) this.module.devour(this.dataSource, this.targetCard.dataSource);
    else notice1(catalogText(NO_TARGET_TEXT));
  }
}
