import { attributesOf } from '#local/itemRows';
import { amountsOf, powerOf, RESISTANCES, rounded } from '#local/power';

const JOBS = [1, 2, 3];

/** What a piece is called by its quality, and what it takes to wear it. */
const QUALITIES = [
  { name: '青竹', material: 'leaf', level: 1 },
  { name: '寒铁', material: 'steel', level: 10 },
  { name: '玄冰', material: 'frost', level: 20 },
  { name: '紫电', material: 'thunder', level: 30 },
  { name: '赤霄', material: 'flame', level: 45 },
  { name: '九幽', material: 'blood', level: 60 },
  { name: '金乌', material: 'gold', level: 80 },
  { name: '太虚', material: 'jade', level: 100, level1: 10 },
  { name: '混元', material: 'blossom', level: 120, level1: 19 },
];

interface Slot {
  /** The slot's name, and what its pieces are called, one for all or one for each job. */
  slot: string;
  names: string[];
  /** The pictures, likewise. */
  icons: string[];
  attribute: string;
  describe: string;
}

/** The slots from 1 on. */
const SLOTS: Slot[] = [
  {
    slot: '武器',
    names: ['刀', '法杖', '灵杖'],
    icons: ['sword', 'wizard-staff', 'crescent-staff'],
    attribute: 'gongJi',
    describe: '随主人征战多年，隐隐已生出灵识。',
  },
  {
    slot: '副手',
    names: ['盾牌', '天书', '法珠'],
    icons: ['dragon-shield', 'book', 'pearl'],
    attribute: 'fangYu',
    describe: '与武器气机相连，攻守之间互为呼应。',
  },
  { slot: '头冠', names: ['冠'], icons: ['crown'], attribute: 'hpMax', describe: '束发正冠，可宁心神。' },
  { slot: '护腕', names: ['护腕'], icons: ['bracers'], attribute: 'gongJi', describe: '内刻聚力阵纹，出手更为沉稳。' },
  { slot: '戒指', names: ['戒'], icons: ['ring'], attribute: 'gongJi', describe: '戒中自有一方天地，只容方寸。' },
  { slot: '腰带', names: ['带'], icons: ['belt'], attribute: 'fangYu', describe: '以妖兽之筋织就，刀剑难断。' },
  { slot: '法靴', names: ['履'], icons: ['tabi-boot'], attribute: 'minJie', describe: '踏雪无痕，行水不沉。' },
  { slot: '衣袍', names: ['袍'], icons: ['robe'], attribute: 'fangYu', describe: '衣上云纹流转，可挡寻常术法。' },
  { slot: '项链', names: ['璎珞'], icons: ['pearl-necklace'], attribute: 'hpMax', describe: '贴身佩戴，温养气血。' },
  { slot: '玉佩', names: ['佩'], icons: ['jadeDisc'], attribute: 'hpMax', describe: '古玉通灵，遇险自鸣。' },
  { slot: '披风', names: ['披风'], icons: ['cape'], attribute: 'minJie', describe: '迎风而展，身轻如燕。' },
  {
    slot: '护符',
    names: ['护符'],
    icons: ['gem-pendant'],
    attribute: 'fangYu',
    describe: '前辈亲手所绘，护人于危难之间。',
  },
];

/** How much of an attribute a piece of the first quality gives. */
const AMOUNTS: Record<string, number> = { gongJi: 60, fangYu: 40, hpMax: 600, minJie: 20 };
const COMBAT = Object.keys(RESISTANCES);
const RESISTANCE = Object.values(RESISTANCES);

function piece(slot: Slot, subType: number, quality: number, job: number) {
  const { name, material, ...needs } = QUALITIES[quality - 1]!;
  const kind = Math.max(job, 1) - 1;
  const strength = 1.7 ** (quality - 1);
  const amounts = Object.entries(AMOUNTS).map(([key, amount]) => {
    return `${key},${rounded(key, amount * strength * (key === slot.attribute ? 2 : 1))}`;
  });
  const chance = 50 * quality;
  const texts = {
    attrs: amounts.join('|'),
    combatAttrs: quality > 2 ? `${COMBAT[subType % COMBAT.length]},${chance}` : '',
    combatResAttrs: quality > 4 ? `${RESISTANCE[subType % RESISTANCE.length]},${chance}` : '',
  };
  const power = powerOf(amountsOf(Object.values(texts).flatMap(text => attributesOf(text))));
  return {
    id: 10_000 + subType * 100 + job * 10 + quality,
    name: name + slot.names[kind],
    describe: slot.describe,
    typeDescribe: slot.slot,
    icon: `${slot.icons[kind]}_${material}`,
    quality,
    effect: Math.max(0, quality - 5),
    dropEffect: quality,
    order: 1000 - subType,
    type: 1,
    subType,
    subType1: job,
    occupation: job,
    ...needs,
    hero: 1,
    power,
    score: power,
    ...texts,
  };
}

/** A piece of each quality for each slot: 1, the slot in two digits, the job (0 for all), the quality: 10113. */
export const equip = SLOTS.flatMap((slot, index) =>
  (slot.names.length > 1 ? JOBS : [0]).flatMap(job =>
    QUALITIES.map((_, quality) => piece(slot, index + 1, quality + 1, job)),
  ),
);
