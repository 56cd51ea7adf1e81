import type { FrameTab } from '#ui/frames/FrameTab';
import type { BaseModule } from './BaseModule';

/** A tab of a module's window. */
export interface TabLabelVO extends FrameTab {
  /** The module that is shown in the tab. */
  readonly module?: BaseModule;
  /** With false, the tab's module may be shown without this module's window. */
  readonly openParentUI?: boolean;
  /** An activity's type, for modules with tabs of activities. */
  readonly actType?: number;
}
