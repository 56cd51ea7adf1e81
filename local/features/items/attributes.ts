/** The groups of attributes. */
const BASE = 1;
const COMBAT = 2;
const RESISTANCE = 3;
const SPECIAL = 4;

const base = { type: BASE, fly: 1 };
const share = { show: '%' };

const definitions = [
  { ...base, id: 'gongJi', name: '攻击', attText: '攻', text: '出手时造成的伤害' },
  { ...base, id: 'fangYu', name: '防御', attText: '防', text: '抵消受到的伤害' },
  { ...base, id: 'hpMax', name: '生命', attText: '命', text: '生命耗尽则战败' },
  { ...base, id: 'minJie', name: '敏捷', attText: '敏', text: '敏捷高者先出手' },

  { ...share, type: COMBAT, id: 'jiYun', name: '击晕', attText: '击晕', text: '攻击时有几率使对手停手一回合' },
  { ...share, type: COMBAT, id: 'baoJi', name: '暴击', attText: '暴击', text: '攻击时有几率造成双倍伤害' },
  { ...share, type: COMBAT, id: 'lianJi', name: '连击', attText: '连击', text: '攻击后有几率再次出手' },
  { ...share, type: COMBAT, id: 'shanBi', name: '闪避', attText: '闪避', text: '受到攻击时有几率完全躲开' },
  { ...share, type: COMBAT, id: 'fanJi', name: '反击', attText: '反击', text: '受到攻击后有几率立即还手' },
  { ...share, type: COMBAT, id: 'xiXue', name: '吸血', attText: '吸血', text: '将造成的部分伤害化为生命' },

  { ...share, type: RESISTANCE, id: 'kJiYun', name: '抗击晕', attText: '抗晕', text: '降低被击晕的几率' },
  { ...share, type: RESISTANCE, id: 'kBaoJi', name: '抗暴击', attText: '抗暴', text: '降低被暴击的几率' },
  { ...share, type: RESISTANCE, id: 'kLianJi', name: '抗连击', attText: '抗连', text: '降低对手连击的几率' },
  { ...share, type: RESISTANCE, id: 'kShanBi', name: '抗闪避', attText: '抗闪', text: '降低对手闪避的几率' },
  { ...share, type: RESISTANCE, id: 'kFanJi', name: '抗反击', attText: '抗反', text: '降低对手反击的几率' },
  { ...share, type: RESISTANCE, id: 'kXiXue', name: '抗吸血', attText: '抗吸', text: '降低对手吸血的效果' },

  { ...share, type: SPECIAL, id: 'gongJiPer', name: '攻击加成', text: '提升攻击' },
  { ...share, type: SPECIAL, id: 'fangYuPer', name: '防御加成', text: '提升防御' },
  { ...share, type: SPECIAL, id: 'hpMaxPer', name: '生命加成', text: '提升生命' },
];

/** All attributes. The values of those that show "%" are percentages times 100. */
export const roleDefinition = definitions.map((row, index) => ({
  ...row,
  order: index + 1,
  iconId: `att_${row.id},att_${row.id}`,
}));

/** The attributes of the role window, in its order. */
export const roleWinAtt = definitions.filter(({ type }) => type !== SPECIAL).map(({ id }) => ({ id }));
