export { type Layout, layout, layoutBehind, layoutOf } from './layout';
export { data, type FreeName, type Part, type PartNeeding, type Props, part, preload } from './Part';
export * from './parts';
export { type ControlClass, classNamed, registerClasses } from './registry';
export { type SkinUse, skinsOf } from './skinsOf';
