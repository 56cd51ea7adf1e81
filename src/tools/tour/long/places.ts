/** Where one thing is meant to lie over another. */
// biome-ignore format: one line each
export const meant: readonly { readonly place: string; readonly why: string }[] = [
  { place: 'LegionFightShopItem.txt_tip lies over LegionFightShopItem._list > ItemGrid', why: 'tells why the goods under it cannot be bought' },
  { place: 'HuntShopItemUI.fontRate lies over HuntShopItem.item', why: 'a badge on the corner of the cell' },
  { place: 'GroupBuyReachItem.txtPropNum lies over GroupBuyReachItem.item', why: 'the count on the cell' },
  { place: 'HuntPanel.txt_pop lies over HuntPanel.miBaoEnter', why: 'a bubble that comes out of the button' },
];

/** Places that do not bear long data yet. Whoever mends one takes its line away; no line is added. */
// biome-ignore format: one line each
export const unmended: readonly string[] = [
  'CycleAct: LotteryPanel.txt_time1 leaves the screen',
  'CycleAct: RankActItem.itembox > ItemGrid lies over RankActPanel.lblBan',
  'CycleAct: RankActItem.lblName lies over RankActPanel.lblBan',
  'CycleAct: RankActItem.lblNum lies over RankActPanel.lblBan',
  'CycleAct: RankActPanel > "奖励" lies over RankActPanel.lblBan',
  'CycleAct: RankActPanel > "排名" lies over RankActPanel.lblBan',
  'CycleAct: RankActPanel > "玩家名称" lies over RankActPanel.lblBan',
  'CycleAct: RankActPanel.lblNumTitle lies over RankActPanel.lblBan',
  'baoJia: BaoJiaComprehendPanel > "激发概率" lies over BaoJiaComprehendPanel.txtPropDes',
  'cloth: ClothSuccessPanel.lblLv1 lies over ClothSuccessPanel.lblName2',
  'daoLv: AttributeLine > MHTMLDivElement lies over DaoLvRolePanel.txt_next',
  'daoLv: DaoLvRoleGrid.itemGrid lies over DaoLvRolePanel.txt_next',
  'daoLv: DaoLvRolePanel.txt_desc lies over DaoLvRolePanel.txt_next',
  'daoLv: DaoLvRolePanel.txt_need lies over DaoLvRolePanel.txt_next',
  'daoLv: DaoLvTiaoZhanItem.txt_jie lies over the next one',
  'dongTian: AttributeLine > MHTMLDivElement lies over DaoLvRolePanel.txt_next',
  'dongTian: DaoLvRoleGrid.itemGrid lies over DaoLvRolePanel.txt_next',
  'dongTian: DaoLvRolePanel.txt_desc lies over DaoLvRolePanel.txt_next',
  'dongTian: DaoLvRolePanel.txt_need lies over DaoLvRolePanel.txt_next',
  'dongTian: DongTianGuanLiPanel.txt_desc leaves the screen',
  'help: HelpView.page > ItemGrid lies over the next one',
  'hunt: HuntListItemGiftUI.txt_num lies over the next one',
  'junXian: SuppressionBadgeUI.w3 lies over SuppressionBadgeUI.num3',
  'mining: MinerCard.des is cut off',
  'mining: MiningPanel.lblCond lies over MiningPanel.nextName',
  'spriteFront: MiFaTuJianDetailItemUI.txt_desc lies over the next one',
  'tiaoZhan: MinerCard.des is cut off',
  'tiaoZhan: MiningPanel.lblCond lies over MiningPanel.nextName',
];
