const Buff = { fight: 1, lasting: 2 };
const Sense = { gain: 1, harm: 2 };
/** States that a buff brings. The client turns 4 and 25 to stone, and tints 28 green and 30 red. */
const State = { dazed: 1, frozen: 2, sealed: 3, safe: 8, stone: 25, poisoned: 28, burning: 30 };
/** These show by what they do to the body. */
const WITHOUT_EFFECT = [14, 118];

/** The definition that plays while a buff lasts. */
export const effectOfBuff = (id: number) => 170_000 + id;

const gains = [
  { id: 14, name: '匿影', desc: '身形隐入虚空，难以察觉。' },
  { id: 17, name: '仙门庇护', desc: '初入仙途，得宗门庇护，不受他人攻击。', type: Buff.lasting, state: State.safe },
  { id: 101, name: '剑气护体', desc: '剑气环身，抵御来袭的剑锋。' },
  { id: 102, name: '龙血沸腾', desc: '龙血翻涌，攻击大幅提升。' },
  { id: 103, name: '金刚不坏', desc: '肉身如金石，可抗{0}级以下的妖物。' },
  { id: 201, name: '聚灵', desc: '天地灵气汇聚，修为获取提升{0}%。', type: Buff.lasting },
];
const harms = [
  { id: 111, name: '冰封', desc: '寒气锁身，无法行动。', state: State.frozen },
  { id: 112, name: '中毒', desc: '毒入经脉，每回合损失生命。', state: State.poisoned },
  { id: 113, name: '封印', desc: '灵力被封，无法施展技能。', state: State.sealed },
  { id: 114, name: '灼烧', desc: '真火焚身，每回合损失生命。', state: State.burning },
  { id: 115, name: '破甲', desc: '护体真气溃散，防御降低{0}%。' },
  { id: 117, name: '眩晕', desc: '神魂震荡，一时无法出手。', state: State.dazed },
  { id: 118, name: '石化', desc: '周身化石，动弹不得。', state: State.stone },
];
const buffs: { id: number; name: string; desc: string; buffType: number; type?: number; state?: number }[] = [
  ...gains.map(buff => ({ ...buff, buffType: Sense.gain })),
  ...harms.map(buff => ({ ...buff, buffType: Sense.harm })),
];

export const buff = buffs.map(({ state, type = Buff.fight, ...row }) => {
  const effect = WITHOUT_EFFECT.includes(row.id) ? 0 : effectOfBuff(row.id);
  return { ...row, type, effect, imageId: row.id, status: state ? [{ stateType: state }] : [] };
});

/** The types say what a state means: no skills and no steps, turned to stone, no skills, no target for others. */
export const buffState = [
  { stateType: State.dazed, type: 22, eff: effectOfBuff(117) },
  { stateType: State.frozen, type: 4, eff: effectOfBuff(111) },
  { stateType: State.sealed, type: 1, eff: effectOfBuff(113) },
  { stateType: State.safe, type: 8 },
  { stateType: State.stone, type: 25 },
  { stateType: State.poisoned, type: 0, eff: effectOfBuff(112) },
  { stateType: State.burning, type: 0, eff: effectOfBuff(114) },
];
