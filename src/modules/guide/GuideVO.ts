import { numberOf, numbersOf, type TableRow, textOf } from '#core/resources/rows';
import { GuideTriggerType } from './GuideTriggerType';

/** A row of "guide" or "guide2Pc": some steps, and what starts them. */
export class GuideVO {
  readonly id: number;
  /** Its name. */
  readonly text: string;
  /** A `GuideTriggerType`. */
  readonly type: number;
  readonly parameter: number;
  readonly steps: readonly number[];
  readonly stepStr: string;
  /** Above 0, the missions are told of its end. */
  readonly stop: number;
  /** The talks before its first step, joined by ",". */
  readonly npcText: string;
  readonly map: number;
  readonly levels: readonly number[];
  readonly copyTrigger: string;
  readonly completeTips: string;

  /** With 1, a second guide needs the level `parameter1`. */
  readonly type1: number;
  readonly parameter1: number;
  /** A second guide gives way to a main one. */
  readonly mainstop: boolean;
  /** The picture that a second guide shows in place of a text. */
  readonly res: string;

  /** When a guide that is timed for the analytics began, else 0. */
  startTime = 0;

  constructor(
    row: TableRow,
    readonly second = false,
  ) {
    this.id = numberOf(row.id);
    this.text = textOf(row.text);
    this.type = numberOf(row.type);
    this.parameter = numberOf(row.parameter);
    this.steps = numbersOf(row.steps);
    this.stepStr = textOf(row.steps);
    this.stop = numberOf(row.stop);
    this.npcText = second ? '' : textOf(row.npcText || '');
    this.map = numberOf(row.map);
    this.levels = numbersOf(row.level);
    this.copyTrigger = textOf(row.copyTrigger);
    this.completeTips = textOf(row.complete);
    this.type1 = numberOf(row.type1);
    this.parameter1 = numberOf(row.parameter1);
    this.mainstop = !!numberOf(row.mainstop);
    this.res = textOf(row.res);
  }

  /** Its steps never count as finished. */
  get isRepeatable(): boolean {
    return this.type === GuideTriggerType.HANDLE || this.type === GuideTriggerType.STATIC_HANDLE;
  }
}
