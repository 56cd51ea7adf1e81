/** What the module that keeps the red points is told and asked. It answers at once. */
export const RedPointEvent = {
  registerUI: 'RedPointModule_RegisterUI',
  removeRegUI: 'RedPointModule_RemoveRegUI',
  add: 'RedPointModule_SmallRedIconAdd',
  remove: 'RedPointModule_SmallRedIconRemove',
  has: 'RedPointModule_hasRedId',
} as const;

/** One red point that is switched on or off, as the server would send it. */
export interface RedPointEntry {
  readonly id: number;
  readonly status: number;
  readonly idTwo?: number | string;
  readonly job?: number;
}
