/*
 * Offers one reward and answers the client's two requests for it: one reports whether it can be
 * claimed, the other claims it and confirms. The task list decides about the claim, with a task
 * that counts 1 of the 1 it needs. A flag kept for the player, false at first, tells the client
 * whether the function is on, and the situation turns it on.
 */
import type { Feature } from '#local/Feature';
import type { Player } from '#local/Player';
import { TaskList } from '#local/TaskList';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';

/**
 * Shared by the client's table and the task, so that what is shown and what is given stay the
 * same.
 */
const rew = '240004,100|230102,50|230103,2';
const reward = new TaskList('douyin', [{ id: 1, counts: () => 1, need: 1, reward: rew }]);
const sidebarOf = (player: Player) => player.store.part('sidebar', () => ({ isOffered: false }));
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
  functions: player => ({ [FunctionConst.FUNCTION_DOU_YIN_FOLLOW_UP]: sidebarOf(player).isOffered }),
  situations: {
    sidebarReward: {
      about: 'The reward for the sidebar is offered',
      window: FunctionUIConst.UI_DOU_YIN_FOLLOW_UP,
      arrange: player => void (sidebarOf(player).isOffered = true),
      launch: { debug: 1 },
    },
  },

  answers: {
    // The state is inverted: 0 while the reward can be claimed, 1 when it can't.
    DYFollowUpMain_S: player => player.send('DYFollowUpMain_C', { state: Number(!reward.canClaim(player)) }),

    DYFollowUpGet_S(player) {
      reward.claim(player, 1);
      player.send('DYFollowUpGet_C');
    },
  },
};
