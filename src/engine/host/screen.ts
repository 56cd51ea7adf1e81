/**
 * How the design fits the window. "fill" shows the whole design and grows the stage by what is left over,
 * "contain" keeps the design's size and leaves margins, "unscaled" makes the stage as large as the window.
 */
export type ScreenMode = 'fill' | 'contain' | 'unscaled';

export interface ScreenFit {
  /** Size of the stage in design pixels. */
  width: number;
  height: number;
  /** Page pixels for each design pixel. */
  scale: number;
}

interface Size {
  width: number;
  height: number;
}

export function fitScreen(mode: ScreenMode, design: Size, client: Size): ScreenFit {
  if (mode === 'unscaled') return { width: client.width, height: client.height, scale: 1 };
  const scale = Math.min(client.width / design.width, client.height / design.height) || 1;
  if (mode === 'contain') return { ...design, scale };
  return { width: Math.round(client.width / scale), height: Math.round(client.height / scale), scale };
}

/** The edges of what must cover the stage: the canvas may be a part of a pixel larger than it. */
export const OVER_STAGE = { left: 0, top: 0, right: -2, bottom: -2 } as const;
