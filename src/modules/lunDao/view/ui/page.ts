/** The page of a phase lies over the whole window, and lets clicks through to it. */
export const page = { width: 720, height: 1280, mouseThrough: true } as const;
