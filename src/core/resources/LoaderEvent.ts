/** What the resource manager raises. */
export class LoaderEvent {
  /** Nothing waits or loads any more. */
  static readonly ALL_COMPLETE = 'ALL_COMPLETE';
  /** The device is short of memory: whatever is kept for later should go sooner. */
  static readonly MEMORY_WARNING = 'MEMORY_WARNING';
}
