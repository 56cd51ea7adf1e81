/** Constants that the login pages and the game share. */
export const GlobalConst = {
  /** Words that nobody may say or be called. A deployment adds its own. */
  illegalChars: ['*', '客服', '管理员', '官方', '系统', '充值', '工作人员', '开发人员', '研发人员', 'GM', 'gm'],
  /** What a storage key cannot hold of a resource's address. */
  xgreg: /[\\/:*?"<>|]/g,
};
