/** The picture of the path that a player has chosen, if he has. */
export const pathBadge = (zdType: number) => (zdType > 0 ? `common/img_zd${zdType}.png` : '');
