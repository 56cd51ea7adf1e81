import { AlphaFilter, ColorMatrixFilter, type Filter } from 'pixi.js';

/** An effect on how a node looks. Nodes may share one; they compare it by identity. */
export interface NodeFilter {
  readonly kind: string;
  readonly effect: Filter;
}

/** Changes colours by a matrix of 4 rows of 5 numbers, offsets from 0 to 255. */
export class ColorFilter implements NodeFilter {
  readonly kind = 'color';
  readonly effect = new ColorMatrixFilter({ resolution: 'inherit' });

  constructor(matrix: readonly number[]) {
    this.effect.matrix = matrix.map((value, i) => (i % 5 === 4 ? value / 255 : value)) as ColorMatrixFilter['matrix'];
  }
}

const GREY_ROW = [0.3086, 0.6094, 0.082, 0, 0];
let grey: ColorFilter | undefined;

/** The one filter that takes the colour out of disabled and locked things. */
export function greyFilter(): ColorFilter {
  grey ??= new ColorFilter([...GREY_ROW, ...GREY_ROW, ...GREY_ROW, 0, 0, 0, 1, 0]);
  return grey;
}

let flat: NodeFilter | undefined;

/** Changes nothing by itself: a filter has the node and its children drawn into one picture first. */
export function flatFilter(): NodeFilter {
  flat ??= { kind: 'flat', effect: new AlphaFilter({ alpha: 1, resolution: 'inherit' }) };
  return flat;
}
