import { ConfigManager } from '#core/resources/ConfigManager';
import { numberOf, numbersOf } from '#core/resources/rows';

/** A row of the table "systemUI". */
interface PositionRow {
  readonly uiId: number;
  readonly group: number;
  readonly offsetX?: number;
  readonly offsetY?: number;
  readonly control?: number;
  readonly mutex?: string | number;
}

/** Where a large window stands, and which others it does not bear beside it. */
export interface WindowPositionVO {
  readonly windowId: number;
  /** Windows of one group stand side by side. */
  readonly group: number;
  /** From the middle: to the right while it stands alone, and upwards. */
  readonly offsetX: number;
  readonly offsetY: number;
  /** The guide's number of the control into which it shrinks when it closes, 0 for none. */
  readonly control: number;
  /** The groups that close when it opens; -1 first means all others. */
  readonly mutex: readonly number[];
}

/** By window id. */
export function readWindowPositions(): Map<number, WindowPositionVO> {
  const rows = ConfigManager.getJsonList<PositionRow>(ConfigManager.WINDOW_OPEN_POSITION_CONFIG);
  return new Map(
    rows.map(({ uiId, group, offsetX, offsetY, control, mutex }) => [
      uiId,
      {
        windowId: uiId,
        group,
        offsetX: numberOf(offsetX),
        offsetY: numberOf(offsetY),
        control: numberOf(control),
        mutex: mutex ? numbersOf(`${mutex}`) : [],
      },
    ]),
  );
}
