import type { FrameRequest } from '#local/art/request';
import type { Feature } from '#local/Feature';
import { listOf } from '#local/goods';
import type { Player } from '#local/Player';
import { TaskList } from '#local/TaskList';
import { FunctionConst as F } from '#tables/FunctionConst';

const STATE = { open: 0, done: 1, claimed: 2 };

const PREVIEWS = [
  {
    id: F.FUNCTION_HORSE,
    name: '坐骑',
    text: '驭灵兽，行千里',
    place: 'forest',
    shape: 'horse-head',
    level: 10,
    reward: '230204,5',
  },
  {
    id: F.FUNCTION_FABAO,
    name: '神兵',
    text: '祭起神兵<br/>克敌制胜',
    place: 'stars',
    shape: 'magic-lamp',
    level: 12,
    reward: '230102,20',
  },
  {
    id: F.FUNCTION_LEGION,
    name: '帮派',
    text: '广结同道<br/>共襄盛举',
    place: 'hall',
    shape: 'flying-flag',
    level: 12,
    reward: '240004,50',
  },
  {
    id: F.FUNCTION_GONGFA,
    name: '功法',
    text: '勤修不辍<br/>功力日深',
    place: 'temple',
    shape: 'meditation',
    level: 14,
    reward: '230205,5',
  },
  {
    id: F.FUNCTION_BAO_JIA,
    name: '宝甲',
    text: '千锤百炼<br/>刀枪不入',
    place: 'forge',
    shape: 'chest-armor',
    level: 18,
    reward: '230201,10',
  },
  {
    id: F.FUNCTION_RUNE,
    name: '符文',
    text: '铭刻符文<br/>属性倍增',
    place: 'cave',
    shape: 'rune-stone',
    level: 22,
    reward: '230202,3',
  },
  {
    id: F.FUNCTION_TIAN_DAO,
    name: '天道',
    text: '感悟天道<br/>超凡入圣',
    place: 'heaven',
    shape: 'sun',
    level: 29,
    reward: '240004,200',
  },
] as const;

const previews = new TaskList(
  'funcNotice',
  PREVIEWS.map((row, index) => ({
    ...row,
    need: row.level,
    counts: ({ role }: Player) => role.level,
    atFirst: index ? undefined : ('claimed' as const),
  })),
);

/** Previews of functions. Each pays when the role has reached its level. */
export const funcNotice: Feature = {
  pictures: [
    { name: 'funcNotice/img_title.png', kind: 'title', text: '功能预告' },
    ...PREVIEWS.map(
      ({ id, place, shape }): FrameRequest => ({
        name: `funcNotice/${id}.png`,
        kind: 'backdrop',
        place,
        shape,
        material: 'gold',
        width: 160,
        height: 84,
      }),
    ),
  ],
  redPoints: { nodes: [{ id: 330600, parent: 17 }], lit: player => [previews.canClaim(player) && 330600] },

  answers: {
    XianZongMain_S(player) {
      const XianZong = previews.of(player).map(({ id, name, text, level, reward, state }) => {
        return { id, name, text, condition: `${level}级可领取`, reward: listOf(reward), state: STATE[state] };
      });
      player.send('XianZongMain_C', { XianZong });
    },
    XianZongGet_S: (player, { id }) => player.send('XianZongGet_C', { id: [id], reward: previews.claim(player, id) }),
  },
};
