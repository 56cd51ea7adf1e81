/** The server's numbers for the activities. Those that have a tab are its window id too. */
export const ActType = { RECHARGE_RANK: 13, POWER_RANK: 15, GROUP_BUY: 16, RAFFLE: 17, PACKS: 18 } as const;
