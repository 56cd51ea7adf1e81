import type { TextStyle } from './TextStyle';

/** How text looks where nothing else is said. */
export const textDefaults = {
  font: 'SimHei',
  size: 23,
  /** A text that is too large for its box is written in letters of at least this share of their size. */
  leastShare: 0.75,
  color: '#2d3f48',
  promptColor: '#8a8f8c',
};

export function plainStyle(): TextStyle {
  return {
    font: textDefaults.font,
    fontSize: textDefaults.size,
    color: textDefaults.color,
    bold: false,
    italic: false,
    underline: false,
    strike: false,
    stroke: 0,
    strokeColor: '#000000',
  };
}
