export const Page = { DRAW: 0, TASKS: 1, PACKS: 2 } as const;
