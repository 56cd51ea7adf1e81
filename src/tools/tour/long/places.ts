/** What is meant to be as it is found. */
// biome-ignore format: one line each
export const meant: readonly { readonly place: string; readonly why: string }[] = [
  { place: 'LegionFightShopItem.txt_tip lies over LegionFightShopItem._list > ItemGrid', why: 'tells why the goods under it cannot be bought' },
  { place: 'HuntShopItemUI.fontRate lies over HuntShopItem.item', why: 'a badge on the corner of the cell' },
  { place: 'GroupBuyReachItem.txtPropNum lies over GroupBuyReachItem.item', why: 'the count on the cell' },
  { place: 'HuntPanel.txt_pop lies over HuntPanel.miBaoEnter', why: 'a bubble that comes out of the button' },
  { place: 'NoticeTextPanel.lblTitle changes when a lost link is back', why: 'the notice has a title of its own, and has just come' },
  { place: 'ShenDiaoPanel.txt_count changes when a lost link is back', why: 'the pointer still turns, and the count waits for it' },
  { place: 'MailView._list > MailItem brings up what a lost link leaves without EmailRead_S', why: 'only tells the server that it is read' },
];

/** Places that do not bear long data yet. Whoever mends one takes its line away; no line is added. */
// biome-ignore format: one line each
export const unmended: readonly string[] = [
];
