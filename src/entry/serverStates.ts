const ICONS: Readonly<Record<number, string>> = { 1: 'putong', 2: 'weiArea', 3: 'newArea', 4: 'hotArea', 5: 'weiArea' };

/** The picture for a server's status; `other` stands for one that is not known. */
export const stateIcon = (status: number, other: 'putong' | 'weiArea') => `selectService/${ICONS[status] ?? other}.png`;
