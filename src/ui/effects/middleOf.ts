import type { DisplayNode } from '#engine';

/** The middle of a control, in stage pixels. */
export const middleOf = (control: DisplayNode) => control.toStage({ x: control.width / 2, y: control.height / 2 });
