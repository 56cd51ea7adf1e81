export type Align = 'left' | 'center' | 'right';
export type Valign = 'top' | 'middle' | 'bottom';

/** How the characters of a text look. */
export interface TextStyle {
  /** "SimHei", "KaiTi"; any other name shows as "SimHei". */
  font: string;
  fontSize: number;
  color: string;
  bold: boolean;
  italic: boolean;
  underline: boolean;
  strike: boolean;
  /** Width of the outline in pixels; 0 for none. */
  stroke: number;
  strokeColor: string;
}
