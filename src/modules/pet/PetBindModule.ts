import { Box } from '#engine';
import { BaseModule } from '../base/BaseModule';
import { PET_FILES } from './petRules';

/** The tab of the heroes' bonds. It has no content yet. */
export class PetBindModule extends BaseModule {
  protected override onInit(): void {
    this.UIResUrls = PET_FILES;
  }

  protected override onActive(): void {
    this.moduleUI ??= Object.assign(new Box(), { width: 614, height: 1004 });
  }
}
