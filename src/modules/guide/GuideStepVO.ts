import { numberOf, numbersOf, type TableRow, textOf } from '#core/resources/rows';
import type { GuideVO } from './GuideVO';

/** Steps of any other type just wait for the click. */
export const GuideStepType = {
  /** Clicks by itself after `time` ms. */
  AUTOMATIC: 1,
  /** Nothing else can be clicked. */
  FORCED: 3,
  /** A click on anything else gives it up. */
  OPTIONAL: 4,
} as const;

/** A row of "guideStep": one control that the player is led to. */
export class GuideStepVO {
  readonly step: number;
  /** Rich text. */
  readonly text: string;
  /** A `GuideID`. */
  readonly control: number;
  /** Where the text stands: 0 is above the control, then clockwise to 7. */
  readonly direction: number;
  /** A `GuideStepType`. */
  readonly type: number;
  readonly time: number;
  /** The window in which it is, and that window's parameters, joined by "_". */
  readonly opens: string;
  readonly offsetX: number;
  readonly offsetY: number;
  /** Ms before the arrow is drawn. */
  readonly translate: number;
  /** A forced step that names windows here keeps all others closed. */
  readonly extraClose: readonly number[];
  /** Windows that are closed before it begins. */
  readonly interfaceClose: readonly number[];
  /** Ms after which the arrow goes, 0 for never. */
  readonly closingTime: number;
  /** The dark closes in on the control first. */
  readonly focusing: boolean;
  /** The control to which this one is to be dragged. */
  readonly drag: number;
  /** How long it waits for its control, in ms; 0 is as long as any step does. */
  readonly wait: number;
  readonly remarks: string;

  /** The guide that queued it last. */
  pvo: GuideVO | undefined;

  constructor(row: TableRow) {
    this.step = numberOf(row.step);
    this.text = textOf(row.text);
    this.control = numberOf(row.control);
    this.direction = numberOf(row.direction);
    this.type = numberOf(row.type);
    this.time = numberOf(row.time);
    this.opens = textOf(row.open || '');
    this.offsetX = numberOf(row.offsetX);
    this.offsetY = numberOf(row.offsetY);
    this.translate = numberOf(row.translate);
    this.extraClose = numbersOf(row.extraClose);
    this.interfaceClose = numbersOf(row.interfaceClose);
    this.closingTime = numberOf(row.closingTime);
    this.focusing = !!numberOf(row.focusing);
    this.drag = numberOf(row.drag);
    this.wait = numberOf(row.wait);
    this.remarks = textOf(row.remarks);
  }

  get gid(): number {
    return this.pvo?.id ?? 0;
  }

  get isForced(): boolean {
    return this.type === GuideStepType.FORCED;
  }

  get closesOthers(): boolean {
    return this.isForced && this.extraClose.length > 0;
  }
}
