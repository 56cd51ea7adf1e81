import type { Feature } from '#local/Feature';
import { TaskList } from '#local/TaskList';
import { FunctionConst } from '#tables/FunctionConst';

const rew = '240004,100|230102,50|230103,2';
const reward = new TaskList('douyin', [{ id: 1, counts: () => 1, need: 1, reward: rew }]);
const photo = { kind: 'backdrop', time: 'night', material: 'gold' } as const;

/** The reward for coming in by the sidebar. Whether the player did, only the client knows. */
export const douyin: Feature = {
  tables: { ruKouFuLi: [{ rew }] },
  pictures: [
    { name: 'navigateToScene/img_step.png', kind: 'jadeBadge' },
    { ...photo, name: 'navigateToScene/1.jpg', place: 'stars', shape: 'smartphone' },
    { ...photo, name: 'navigateToScene/2.jpg', place: 'stars', shape: 'hamburger-menu' },
    { ...photo, name: 'navigateToScene/3.jpg', place: 'peaks', time: 'dawn', shape: 'click' },
  ],
  // The client has the feature only on one platform, and for developers.
  functions: player => ({ [FunctionConst.FUNCTION_DOU_YIN_FOLLOW_UP]: player.role.isGrown }),

  answers: {
    DYFollowUpMain_S: player => player.send('DYFollowUpMain_C', { state: Number(!reward.canClaim(player)) }),

    DYFollowUpGet_S(player) {
      reward.claim(player, 1);
      player.send('DYFollowUpGet_C');
    },
  },
};
