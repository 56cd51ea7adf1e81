import { numberOf, numbersOf, type TableRow, textOf } from '#core/resources/rows';
import { IdGenerator } from '#core/schedule/IdGenerator';
import { type MapPoint, pointOf } from './points';

const ON_A_PATH = 1;
const USUAL_GAP = 80;

function inPairs(numbers: readonly number[]): MapPoint[] {
  const count = Math.floor(numbers.length / 2);
  return Array.from({ length: count }, (_, index) => ({ x: numbers[2 * index]!, y: numbers[2 * index + 1]! }));
}

/** An animation that adorns a map: a row of the table "sceneEffect". */
export class DecorateVO {
  readonly id = `dec${IdGenerator.newObjId()}`;
  readonly mapId: number;
  readonly name: string;
  /** Its skeletons, joined by "," and as a list. The first is shown. */
  readonly templeteId: string;
  readonly resIds: readonly string[];
  /** 1 moves along a path. */
  readonly type: number;
  /** In pixels. */
  readonly x: number;
  readonly y: number;
  readonly pixx: number;
  readonly pixy: number;
  /** How long it rests between two plays, in ms. */
  readonly stopTime: number;
  readonly rateGapTime: number;
  /** The rate at which its skeleton plays. Without one it plays as it was drawn. */
  readonly playSpeed: number;
  readonly playNum: number;
  /** Its alpha; no number where the table has none. */
  readonly transparent: number;
  readonly alignCenter: boolean;
  readonly autoPlay: number;
  /** 1 among the actors, 2 above them, -n in the n-th picture of the map, anything else on the floor. */
  readonly layer: number;
  /** The cells of its way, and its pace: at 1000 it goes `SceneConst.runSpeed` pixels in a second. */
  readonly path: readonly MapPoint[];
  readonly speed: number;

  constructor(row: TableRow) {
    const { x, y } = pointOf(row.centerAxes);
    this.x = this.pixx = x;
    this.y = this.pixy = y;
    this.mapId = numberOf(row.sceneID);
    this.name = textOf(row.name);
    this.templeteId = textOf(row.id);
    this.resIds = this.templeteId.split(',');
    this.type = numberOf(row.type);
    this.stopTime = 1000 * numberOf(row.stayTime);
    this.rateGapTime = numberOf(row.frameGap) || USUAL_GAP;
    this.playSpeed = numberOf(row.frameGap) || 1;
    this.playNum = this.stopTime > 0 ? numberOf(row.playNum) : 0;
    this.transparent = Number.parseFloat(textOf(row.transparent));
    this.alignCenter = numberOf(row.middle) === 1;
    this.autoPlay = numberOf(row.autoPlay);
    this.layer = numberOf(row.txcm);
    const moves = this.type === ON_A_PATH;
    this.path = moves ? inPairs(numbersOf(row.trajectory)) : [];
    this.speed = moves ? numberOf(row.speed) : 0;
  }
}
