/** Estimates the cost of a way that leads so many columns across and rows down, both 0 or more. */
export type Heuristic = (across: number, down: number) => number;

/** It counts a diagonal as two steps, so a search heads for its end and its way need not be the shortest. */
export const manhattan: Heuristic = (across, down) => across + down;

/** These two never estimate too much: a search looks at more cells, and finds a shortest way. */
export const euclidian: Heuristic = (across, down) => Math.hypot(across, down);
export const diagonal: Heuristic = (across, down) => Math.SQRT2 * Math.min(across, down) + Math.abs(across - down);
