import { BagModule } from '#modules/bag/BagModule';
import { BagTabModule } from '#modules/bag/BagTabModule';
import { CastingModule } from '#modules/bag/CastingModule';
import { OptionalPropModule } from '#modules/bag/OptionalPropModule';
import { CommonModule } from '#modules/common/CommonModule';
import { MailWindowModule } from '#modules/mail/MailWindowModule';
import { MissionModule } from '#modules/mission/MissionModule';
import { PreloadModule } from '#modules/mission/PreloadModule';
import { NumericKeypadModule } from '#modules/numericKeypad/NumericKeypadModule';
import { PropsGetWayModule } from '#modules/propsGetWay/PropsGetWayModule';
import { AdModule } from '#modules/video/AdModule';

/** Makes the features. They hear events, and take window ids from each other, in this order. */
export function makeModules(): void {
  CommonModule.getInstance();
  PreloadModule.getInstance();
  NumericKeypadModule.getInstance();
  AdModule.getInstance();
  OptionalPropModule.getInstance();
  BagModule.getInstance();
  BagTabModule.getInstance();
  PropsGetWayModule.getInstance();
  MissionModule.getInstance();
  MailWindowModule.getInstance();
  CastingModule.getInstance();
}
