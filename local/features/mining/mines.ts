import { RESISTANCES } from '#local/power';
import { stageRow } from '../maps/maps';
import { powerAt, variantOf } from '../monsters/variantOf';

export const COMPASS = 232901;
const ORE = 232003;
const CRYSTAL = 232002;
const STAR_SAND = 230202;
const STAGES = 5;
const FIRST_MONSTER = 290_200;
const FIRST_MAP = 201_100;

export const MINES = [
  { name: '赤铜矿洞', material: 'bronze' },
  { name: '寒晶矿脉', material: 'frost' },
  { name: '紫霄矿渊', material: 'amethyst' },
] as const;

export const kCProduce = MINES.map(({ name }, place) => {
  const id = place + 1;
  const chances = { randomRew: `230201,1|${COMPASS},1`, rewOddsShow: `${1250 * id},${500 * id}` };
  return { id, name, rew: `${ORE},${600 * id}|${CRYSTAL},${60 * id}|${STAR_SAND},${3 * id}`, ...chances };
});

/** The rewards are listed by the names of the stages' maps. */
export const mineMaps = MINES.map(({ name }, place) => stageRow(FIRST_MAP + place, name));

export const kCMiner = [
  { id: 1, name: '学徒矿工', desc: '可开采赤铜矿', propUp: `${ORE},10000` },
  { id: 2, name: '熟练矿工', desc: '可开采矿晶<br/>赤铜矿产量+50%', csm: 100, propUp: `${ORE},15000|${CRYSTAL},10000` },
  {
    id: 3,
    name: '寻脉宗师',
    desc: '可开采星辰砂<br/>其余产量+100%',
    propUp: `${ORE},20000|${CRYSTAL},20000|${STAR_SAND},10000`,
  },
];

export const kCAtt = Object.keys(RESISTANCES).map((attKey, place) => ({
  id: place + 1,
  attKey,
  att: '2,500|3,1000|4,1750|5,2500',
}));

/** The n-th stage of a mine has n monsters. */
export const kCFuBen = kCProduce.flatMap(({ id: chapter }) =>
  Array.from({ length: STAGES }, (_, index) => ({
    id: 100 * chapter + index + 1,
    chapter,
    count: index + 1,
    nume: `${chapter}-${index + 1}`,
    mapId: mineMaps[chapter - 1]!.id,
    condition: 15,
    checkpoint: `${ORE},${40 * chapter}|${CRYSTAL},${5 * chapter}|${COMPASS},1`,
    // None for the last: only a stage with another behind it counts as passed.
    checkpoint2:
      index % 2 || (chapter === MINES.length && index === STAGES - 1)
        ? undefined
        : `240004,${30 * chapter}|${CRYSTAL},${20 * chapter}|${COMPASS},3`,
  })),
);

const DWELLERS = [1201, 1303, 1301, 1102, 1304];
const RATES = Object.entries(RESISTANCES);

/** The monsters of all stages. The more there are in one, the weaker is each. */
export const guards = kCFuBen.flatMap(({ id, count }, place) =>
  Array.from({ length: count }, (_, stand) => {
    const rates = {
      [RATES[(place + stand) % RATES.length]![0]]: 1500,
      [RATES[(place + 2 * stand + 1) % RATES.length]![1]]: 1500,
    };
    const power = powerAt(4000, 1.3, place) / count ** 0.7;
    return { stage: id, row: variantOf(DWELLERS[stand]!, FIRST_MONSTER + STAGES * place + stand, power, rates) };
  }),
);
