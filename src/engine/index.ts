export * from './animation/index';
export * from './containers/index';
export * from './controls/index';
export * from './display/DisplayNode';
export * from './display/DrawList';
export * from './display/DrawnNode';
export * from './display/Filters';
export * from './display/GlowFilter';
export * from './display/HitArea';
export * from './display/Plate';
export {
  DOUBLE_TAP_MS,
  isUnseen,
  type PointerInfo,
  type PointerType,
  pointer,
  raisePointer,
} from './display/Pointer';
export type { Rect } from './display/Rect';
export { Stage, stage, useStage } from './display/Stage';
export * from './events/Dispatcher';
export * from './events/faults';
export * from './events/Handler';
export * from './events/mistakes';
export * from './host/browser';
export * from './host/layOver';
export * from './host/localStore';
export * from './host/screen';
export * from './host/showStatistics';
export * from './host/startEngine';
export * from './layout/index';
export * from './loading/index';
export * from './motion/index';
export * from './net/index';
export * from './skeleton/index';
export * from './sound/index';
export * from './text/index';
export * from './time/clock';
export * from './time/frames';
export * from './time/Later';
export * from './time/Timers';
