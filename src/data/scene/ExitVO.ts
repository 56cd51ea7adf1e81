/*
 * Turns a table row into a jump whose start and target cells the base class handles, and adds the
 * map it leads to, which begins as the usual one and can be changed later.
 */
import { numberOf, type TableRow, textOf } from '#core/resources/rows';
import { MapManager } from '#data/map/MapManager';
import { HangJumpVO } from './HangJumpVO';
import { pointOf } from './points';

/** A jump to another map: a row of the table "transfer". */
export class ExitVO extends HangJumpVO {
  readonly id: number;
  readonly type: number;
  readonly mapId: number;
  readonly avatarId: number;
  readonly nameShow: boolean;
  readonly enterEff: number;
  readonly hide: number;
  /** The mission during which it leads elsewhere, and where. */
  readonly taskId: number;
  readonly taskMapId: number;
  /** Where it leads without that mission. */
  readonly usualMapId: number;
  destMapId: number;
  readonly destMapName: string;

  constructor(row: TableRow) {
    const { x, y } = pointOf(row.point);
    super(x, y, textOf(row.tPoint));
    this.id = numberOf(row.id);
    this.type = numberOf(row.type);
    this.mapId = numberOf(row.mapId);
    this.avatarId = numberOf(row.resourceId);
    // The cell works in reverse: 1 hides the name, and an empty cell shows it.
    this.nameShow = numberOf(row.nameShow) !== 1;
    this.enterEff = numberOf(row.enterEff);
    this.hide = numberOf(row.show);
    this.taskId = numberOf(row.taskId);
    // Takes the leading number, so '12|3' gives 12, and text without one gives 0.
    this.taskMapId = Number.parseInt(textOf(row.taskMap), 10) || 0;
    this.destMapId = this.usualMapId = numberOf(row.tMapId);
    // Settled once, so the name stays the same when `destMapId` changes.
    this.destMapName = MapManager.getInstance().getMapMode(this.destMapId)?.name ?? textOf(row.desc);
  }

  get name(): string {
    return this.destMapName;
  }
}
