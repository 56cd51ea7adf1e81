import { FunctionUIConst } from '#tables/FunctionUIConst';
import type { Feature } from '../Feature';
import type { Player } from '../Player';
import { TaskList } from '../TaskList';

const REWARDS = ['240004,50', '230102,50', '230103,5', '230202,20', '230206,3'];

/** What the friends must do, how many each reward takes, and how many a grown role has brought. */
const TYPES = [
  { type: 1, condType: 1, parmCond: 1, needs: [1, 2, 5, 10, 20], brought: 3 },
  { type: 2, condType: 1, parmCond: 30, needs: [1, 2, 3, 5, 10], brought: 2 },
  { type: 3, condType: 2, parmCond: 0, needs: [1, 2, 3, 5, 10], brought: 0 },
];

const friendsOf = (player: Player) =>
  player.store.part(
    'friends',
    () => new Map(TYPES.map(({ type, brought }) => [type, player.role.isGrown ? brought : 0])),
  );

const yaoQingHaoYou = TYPES.flatMap(({ type, condType, parmCond, needs }) =>
  needs.map((peopleCond, place) => ({
    id: type * 100 + place,
    type,
    condType,
    parmCond,
    peopleCond,
    rew: REWARDS[place]!,
  })),
);

const rewards = new TaskList(
  'invite',
  yaoQingHaoYou.map(({ id, type, peopleCond: need, rew: reward }) => {
    const counts = (player: Player) => friendsOf(player).get(type)!;
    return { id, type, need, reward, counts, atFirst: need === 1 && type < 3 ? 'claimed' : 'open' } as const;
  }),
);

const rewardsOf = (player: Player, type: number) => rewards.of(player).filter(row => row.type === type);

/** Rewards for inviting friends, and what they are shown of the game. */
export const invite: Feature = {
  tables: { yaoQingHaoYou },
  files: { 'login/res/weChatShare/share.json': () => JSON.stringify({ 8001: '仙路漫漫，道友可愿同行？' }) },
  pictures: [
    { name: 'sharedPanel/img_title.png', kind: 'title', text: '邀请有礼' },
    { name: 'sharedPanel/img_invate.png', kind: 'caption', text: '邀请好友' },
    { name: 'sharedPanel/img_leve.png', kind: 'caption', text: '好友升级' },
    { name: 'sharedPanel/img_recharge.png', kind: 'caption', text: '好友充值' },
    {
      name: 'sharedPanel/img_top.png',
      text: '呼朋引伴\n邀好友共赴仙途',
      place: 'lake',
      time: 'dusk',
      shape: 'dove',
      material: 'frost',
    },
    { name: 'login/res/weChatShare/8001.jpg', width: 500, height: 400, place: 'peaks', time: 'dawn' },
  ],

  redPoints: {
    nodes: [{ id: 27 }, ...TYPES.map(({ type }) => ({ id: 2700 + type, parent: 27 }))],
    lit: player => rewards.of(player).map(({ type, state }) => state === 'done' && 2700 + type),
  },

  situations: {
    inviteMany: {
      about: 'Many friends have come',
      window: FunctionUIConst.UI_SHARE_RECHARGE,
      launch: { debug: 1 },
      arrange(player) {
        for (const { type } of TYPES) friendsOf(player).set(type, 12);
      },
    },
  },

  answers: {
    InvitingPlayersMain_S(player) {
      const mainVO = [...friendsOf(player)].map(([type, num]) => {
        return {
          type,
          num,
          ccVO: rewardsOf(player, type).map(({ state }) => ({ state: Number(state === 'claimed') })),
        };
      });
      player.send('InvitingPlayersMain_C', { mainVO });
    },

    InvitingPlayersGet_S(player, { type, id }) {
      if (!rewardsOf(player, type).some(row => row.id === id)) player.refuse('奖励不存在');
      rewards.claim(player, id);
      player.send('InvitingPlayersGet_C', { type, id });
    },
  },
};
