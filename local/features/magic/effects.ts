import { MagicConst } from '#tables/MagicConst';
import { effectOfBuff } from '../skills/buffRows';
import type { Definition } from './Definition';
import { atCaster, inAir, onCaster, underCaster } from './phrases';

/** What the client plays by number. */
export const oneShots: Definition[] = [
  { skillId: 100, fullName: '增益', effects: [atCaster('rise_gold')] },
  { skillId: 101, fullName: '减益', effects: [atCaster('sink_amethyst')] },
  { skillId: 1000, fullName: '回血', effects: [atCaster('pillar_leaf')] },
  { skillId: 1007, fullName: '附加伤害', effects: [atCaster('thunder_thunder')] },
  {
    skillId: 10_000,
    fullName: '升级',
    effects: [
      underCaster('seal_gold', { timeOut: 1200 }),
      underCaster('ring_gold'),
      atCaster('pillar_gold'),
      atCaster('rise_gold'),
    ],
  },
  // The monster is gone at once, so its smoke stands on the ground.
  { skillId: 10_001, fullName: '消散', effects: [inAir('smoke_shadow', { offsetY: -40 })] },
];

/** It lasts as long as its buff or its state. */
const lasts = { timeOut: 1 };

/** What shows while a buff lasts, by the buff. */
export const lasting: Definition[] = [
  { id: 17, fullName: '仙门庇护', effects: [onCaster('shield_gold', lasts)] },
  { id: 101, fullName: '剑气护体', effects: [onCaster('shield_frost', lasts)] },
  { id: 102, fullName: '龙血沸腾', effects: [underCaster('flames_blood', lasts)] },
  { id: 103, fullName: '金刚不坏', effects: [underCaster('seal_gold', lasts), onCaster('shield_amber', lasts)] },
  { id: 201, fullName: '聚灵', effects: [underCaster('motes_jade', lasts)] },
  { id: 111, fullName: '冰封', effects: [atCaster('ice_frost', lasts)] },
  { id: 112, fullName: '中毒', effects: [atCaster('bubbles_venom', lasts)] },
  { id: 113, fullName: '封印', effects: [atCaster('fetters_amethyst', lasts)] },
  { id: 114, fullName: '灼烧', effects: [atCaster('flames_flame', lasts)] },
  { id: 115, fullName: '破甲', effects: [atCaster('sink_steel', lasts)] },
  { id: 117, fullName: '眩晕', effects: [onCaster('stars_gold', { ...lasts, posType: MagicConst.POS_ADDTO_TOP })] },
].map(({ id, ...definition }) => ({ ...definition, skillId: effectOfBuff(id) }));
