import { DebugAlert } from '#core/DebugAlert';
import { ResPath } from '#core/resources/ResPath';
import { numberOf, numbersOf } from '#core/resources/rows';
import type { MapMode } from '#data/map/MapMode';

/** Where a layer is held in the view. A middle counts before an edge. */
export interface Anchors {
  readonly left?: number;
  readonly top?: number;
  readonly centerX?: number;
  readonly centerY?: number;
}

/** What the tables say of one background of a map. */
export interface LayerPlan {
  /** Its line of `MapLayerTable`. */
  readonly kind: number;
  /** Names its files, with the suffix. */
  readonly resId: number;
  readonly res_suffix: string;
  /** Its file, where it is one whole picture. */
  readonly url: string;
  /** The actors stand on it, and it is as large as the map. */
  readonly isMainMap: boolean;
  /** 0 stands still, 1 moves with the actors. */
  readonly relativeSpeed: number;
  readonly anchors: Anchors;
  readonly pixWidth: number;
  readonly pixHeight: number;
  /** Its place among the children of a fight's map. */
  readonly index: number;
}

/** "left:0,top:12". What is no number is not set. */
function anchorsOf(text: string): Anchors {
  const pairs = text.split(',').map(pair => pair.split(':'));
  const numbers = pairs.map(([key = '', value = '']) => [key.trim(), Number.parseFloat(value)] as const);
  return Object.fromEntries(numbers.filter(([, value]) => !Number.isNaN(value)));
}

/** The backgrounds of a map from the bottom up: those of its lists, or else the one picture that it is. */
export function layerPlans(mode: MapMode): LayerPlan[] {
  return (mode.resIds || `${mode.resourceId}`).split('|').map((resId, index) => {
    const entry = (list: string | undefined, usual = '') => list?.split('|')[index] || usual;
    const [pixWidth = 0, pixHeight = 0] = numbersOf(entry(mode.resSize));
    const res_suffix = `.${entry(mode.resSuffix, 'jpg')}`;
    const isMainMap = Number(resId) === mode.resourceId;
    return {
      kind: numberOf(entry(mode.types)),
      resId: Number(resId),
      res_suffix,
      url: `${ResPath.Map_URL}${mode.resourceId}/${resId}${res_suffix}`,
      isMainMap,
      relativeSpeed: isMainMap ? 1 : numberOf(entry(mode.relativeSpeed)),
      anchors: isMainMap ? { left: 0, top: 0 } : anchorsOf(entry(mode.resPos)),
      pixWidth,
      pixHeight,
      index: numberOf(entry(mode.layer)),
    };
  });
}

/** Tells designers of layers that need not be layers. */
export function checkLayers({ resIds, relativeSpeed = '' }: MapMode): void {
  if (!resIds) return;
  if (new Set(relativeSpeed.split('|')).size === 1) console.info('各层移动速度相等，是否合并成一个地图就行');
  if (!resIds.includes('|')) DebugAlert.alert_message('多层地图层数要大于1');
}
