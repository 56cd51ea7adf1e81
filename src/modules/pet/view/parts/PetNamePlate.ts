/*
 * Looks up a hero's template and passes its name and quality to the general name plate, with its
 * own picture paths. An unknown tid hides the plate.
 */
import { PetDataManager } from '#data/roles/PetDataManager';
import { NamePlate } from '#ui/players/NamePlate';

/** The upright name of a hero. */
export class PetNamePlate extends NamePlate {
  override plates = 'pet/img_quality_bg';
  override tags = 'pet/img_quality_';

  showHero(tid: number): void {
    const template = PetDataManager.getInstance().getPetMode(tid);
    this.visible = !!template;
    if (template) this.show(template.name, template.quality);
  }
}
