/**
 * How the design fits the window. "fill" shows the whole design and grows the stage by what is left over, "contain"
 * keeps the design's size and leaves margins. "unscaled" and "scrolled" take a pixel of the page for one of the design:
 * "unscaled" makes the stage as large as the window, "scrolled" as the design, for a page that scrolls.
 */
export type ScreenMode = 'fill' | 'contain' | 'unscaled' | 'scrolled';

/** By how many degrees the stage is turned on its page, clockwise. */
export type Turn = 0 | 90 | -90;

export interface ScreenFit {
  /** Size of the stage in design pixels. */
  width: number;
  height: number;
  /** Page pixels for each design pixel. */
  scale: number;
  turn: Turn;
}

export interface Size {
  width: number;
  height: number;
}

/** What browsers tell of how the device is held. */
interface Held {
  readonly screen: { readonly orientation?: { readonly type: string } };
  /** Older iPhones have only this angle. */
  readonly orientation?: number;
}

const TURNS: Readonly<Record<string, Turn>> = {
  'landscape-primary': -90,
  'landscape-secondary': 90,
  '90': -90,
  '-90': 90,
};

/** A phone's page turns with the phone. The stage is turned back, so that its top stays where the phone's is. */
export function turnOf({ width, height }: Size, { screen, orientation }: Held): Turn {
  if (width <= height) return 0;
  return TURNS[screen.orientation?.type ?? `${orientation}`] ?? 0;
}

export function fitScreen(mode: ScreenMode, design: Size, page: Size, turn: Turn = 0): ScreenFit {
  const [width, height] = turn ? [page.height, page.width] : [page.width, page.height];
  if (mode === 'unscaled') return { width, height, scale: 1, turn };
  const scale = mode === 'scrolled' ? 1 : Math.min(width / design.width, height / design.height) || 1;
  if (mode !== 'fill') return { width: design.width, height: design.height, scale, turn };
  return { width: Math.round(width / scale), height: Math.round(height / scale), scale, turn };
}

/** The edges of what must cover the stage: the canvas may be a part of a pixel larger than it. */
export const OVER_STAGE = { left: 0, top: 0, right: -2, bottom: -2 } as const;
