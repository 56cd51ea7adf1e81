// The modules that are made at the start, one line each, in any order: ModuleList.ts says when.
export { BagModule } from '#modules/bag/BagModule';
export { BagTabModule } from '#modules/bag/BagTabModule';
export { CastingModule } from '#modules/bag/CastingModule';
export { OptionalPropModule } from '#modules/bag/OptionalPropModule';
export { CommonModule } from '#modules/common/CommonModule';
export { MailWindowModule } from '#modules/mail/MailWindowModule';
export { MissionModule } from '#modules/mission/MissionModule';
export { PreloadModule } from '#modules/mission/PreloadModule';
export { NumericKeypadModule } from '#modules/numericKeypad/NumericKeypadModule';
export { PropsGetWayModule } from '#modules/propsGetWay/PropsGetWayModule';
export { AdModule } from '#modules/video/AdModule';
export { WindowManager } from '#modules/window/WindowManager';
export { ReportManager } from '#modules/report/ReportManager';
export { RoleWindowModule } from '#modules/roleWindow/RoleWindowModule';
export { SceneModule } from '#modules/scene/SceneModule';
