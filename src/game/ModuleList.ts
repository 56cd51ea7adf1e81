import { CommonModule } from '#modules/common/CommonModule';
import { MissionModule } from '#modules/mission/MissionModule';
import { PreloadModule } from '#modules/mission/PreloadModule';
import { AdModule } from '#modules/video/AdModule';

/** Makes the features. They hear events, and take window ids from each other, in this order. */
export function makeModules(): void {
  CommonModule.getInstance();
  PreloadModule.getInstance();
  AdModule.getInstance();
  MissionModule.getInstance();
}
