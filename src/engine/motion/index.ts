export * from './eases';
export * from './Tween';
