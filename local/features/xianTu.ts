/*
 * Turns claimed tasks into a score that unlocks a track of six steps, each with a free reward and
 * one for holders of the pass. Tasks, free steps, paid steps, the gift and the blessing are
 * separate task lists under their own names, so claiming in one leaves the others alone. The score
 * is never stored but counted from the claimed tasks. Buying packs is a second path, which leads
 * to the blessing.
 */
import type { Feature } from '#local/Feature';
import { listOf } from '#local/goods';
import { PackList } from '#local/PackList';
import type { Player } from '#local/Player';
import { goal } from '#local/samples/goals';
import { missionVO, TaskList, type TaskState } from '#local/TaskList';
import { RechargeType } from '#tables/Enumerations';
import { FunctionUIConst } from '#tables/FunctionUIConst';

const PASS = { buyId: 330100, money: 68 };
const POINTS = 243300;
const POINTS_A_TASK = 20;
const DAYS = 7;
const FREE = 1;

/**
 * Puts the points in front of each task's own reward, so the first becomes 243300,20|240002,5000.
 * They show the player what a task is worth, while scoreOf counts the tasks themselves.
 */
const taskRows = [
  goal(330101, 'days', 1, '240002,5000', 'claimed'),
  goal(330102, 'dig', 20, '230102,10', 'claimed'),
  goal(330103, 'spend', 20_000, '230201,5', 'done'),
  goal(330104, 'buy', 1, '240004,20'),
  goal(330105, 'win', 5, '230103,2'),
  goal(330106, 'dig', 200, '230202,3'),
].map(task => ({ ...task, reward: `${POINTS},${POINTS_A_TASK}|${task.reward}` }));
const tasks = new TaskList('xianTuTasks', taskRows);

/**
 * Three claimed tasks give 60, whatever other goods they brought. All six give 120, exactly what
 * the last step needs, so adding steps calls for more tasks.
 */
const scoreOf = (player: Player) => POINTS_A_TASK * tasks.of(player).filter(({ state }) => state === 'claimed').length;

/**
 * Step 1 needs 20 points and pays 100 of item 240004 and 10 of 230203. Step 6 needs 120 and pays
 * 600 of item 240004 and 1 of 230204.
 */
const STEPS = ['230102,20', '240002,20000', '230201,10', '230103,3', '230202,5', '240004,100'].map((reward, index) => {
  const paid = `240004,${100 * (index + 1)}|${index < 5 ? '230203,10' : '230204,1'}`;
  return { id: index + 1, need: POINTS_A_TASK * (index + 1), counts: scoreOf, reward, paid };
});
/**
 * Only the first free step is given a starting state. The paid list has none.
 */
const freeSteps = new TaskList(
  'xianTuFree',
  STEPS.map(step => ({ ...step, atFirst: step.id === 1 ? ('claimed' as const) : undefined })),
);
/**
 * Same steps and needs as the free list, but with the paid goods as the reward. The list knows
 * nothing of the pass, so whoever claims from it has to check the pass first.
 */
const paidSteps = new TaskList(
  'xianTuPaid',
  STEPS.map(step => ({ ...step, reward: step.paid })),
);

const PACKS = [
  { id: 330111, name: '问道礼包', rmb: 6, discount: 600, goods: '240003,60|230102,60|240002,30000' },
  { id: 330112, name: '寻真礼包', rmb: 18, discount: 500, goods: '240003,180|230103,6|230201,20' },
  { id: 330113, name: '登仙礼包', rmb: 30, discount: 400, goods: '240003,300|230202,10|230205,10' },
];
const packs = new PackList(
  'xianTuPacks',
  PACKS.map(pack => ({ ...pack, quota: 1, daily: true })),
);

/**
 * The grant adds to this deed and the blessing counts it, so both must use the same key.
 */
const PACK_BOUGHT = 'xianTu.bought';
/**
 * Its count is always 1 and so is its need, so nothing has to be done for it. The blessing, in
 * contrast, needs 3 and isn't marked daily.
 */
const gift = new TaskList('xianTuGift', [{ id: 1, counts: () => 1, need: 1, reward: '230102,10' }], { daily: true });
const blessing = new TaskList('xianTuBlessing', [{ id: 1, counts: PACK_BOUGHT, need: 3, reward: '230206,1' }]);

const passOf = (player: Player) => player.store.part('xianTuPass', () => ({ state: 0 }));
/**
 * Both main answers for rewards and tasks begin with this. The time is the rest of today plus six
 * full days.
 */
const headOf = (player: Player) => ({
  ...PASS,
  ...passOf(player),
  time: player.clock.secondsUntil(player.clock.endOfDay()) + (DAYS - 1) * 86_400,
});
/**
 * Gives 1 for claimed and 0 for all other states, so a reward that is ready to claim also shows as
 * 0.
 */
const isClaimed = ({ state }: { state: TaskState }) => Number(state === 'claimed');

/** The immortal path. Claimed tasks bring the points that lead along its track. */
export const xianTu: Feature = {
  tables: {
    taskKu: taskRows.map(({ taskKu }) => taskKu),
    virtualItem: [
      {
        id: POINTS,
        name: '仙途积分',
        icon: 'footprint_jade',
        quality: 4,
        type: 1,
        typeDescribe: '货币',
        describe: '完成仙途任务所得。',
      },
    ],
    allRecharge: [{ id: PASS.buyId, name: '仙途通行令', rmb: PASS.money }, ...PACKS].map(({ id, name, rmb }) => ({
      id,
      name,
      rmb,
      type: RechargeType.XIAN_TU,
      name0: '仙途',
    })),
  },
  pictures: [
    { name: 'xianTu/img_ylq.png', kind: 'seal', text: '已领取' },
    { name: 'xianTu/img_title.png', kind: 'title', text: '仙 途' },
    ...['奖励', '任务', '礼包'].map((text, index) => ({
      name: `xianTu/lb${index + 1}.png`,
      kind: 'caption' as const,
      text,
    })),
    { name: 'res/bg/img_xianTuBg2.png', kind: 'backdrop', place: 'peaks', time: 'dawn', width: 582, height: 230 },
    { name: 'res/bg/img_xianTuBg1.png', kind: 'backdrop', place: 'heaven', time: 'dusk', width: 582, height: 230 },
    { name: 'xianTu/img_desc.png', kind: 'fire', text: '解锁超值福利' },
    { name: 'xianTu/img_ygm.png', kind: 'seal', text: '已购买' },
    { name: 'xianTu/img_name.png', kind: 'jadeRibbon' },
    { name: 'xianTu/img_zk.png', kind: 'redBadge' },
    { name: 'xianTu/img_yuan1.png', kind: 'jadeBadge', width: 72, height: 72 },
    { name: 'xianTu/img_yuan2.png', kind: 'plainMedal' },
    { name: 'xianTu/img_jd.png', kind: 'goldFill', width: 12, height: 68 },
    { name: 'xianTu/img_jdBg.png', kind: 'dark', width: 12, height: 68 },
  ],
  redPoints: {
    nodes: [150001, 150002, 150003].map(id => ({ id, parent: 15 })),
    // Paid steps count only with the pass. Otherwise the point would light for rewards that
    // XianTuRewardGet_S refuses.
    lit: player => [
      (freeSteps.canClaim(player) || (!!passOf(player).state && paidSteps.canClaim(player))) && 150001,
      tasks.canClaim(player) && 150002,
      (gift.canClaim(player) || blessing.canClaim(player)) && 150003,
    ],
  },
  situations: {
    xianTuPass: {
      about: 'The pass is bought',
      window: FunctionUIConst.UI_XIAN_TU,
      arrange: player => void (passOf(player).state = 1),
    },
  },

  offers: {
    [RechargeType.XIAN_TU]: {
      // One recharge type covers the pass and the packs, so typeId tells them apart. Everything
      // but the pass goes to the pack list. The grant below splits the same way and must stay in
      // step.
      price(player, { typeId }) {
        if (typeId !== PASS.buyId) return packs.onSale(player, typeId).rmb;
        return passOf(player).state ? player.refuse('已经购买过了') : PASS.money;
      },
      grant(player, { typeId }) {
        // Returns early, so buying the pass doesn't count towards the blessing.
        if (typeId === PASS.buyId) return void (passOf(player).state = 1);
        packs.buy(player, typeId);
        player.deeds.add(PACK_BOUGHT);
      },
    },
  },

  answers: {
    XianTuRewardMain_S(player) {
      const paid = paidSteps.of(player);
      // Free and paid states are paired by position, which works because both lists are made from
      // STEPS in the same order.
      const XianTuRewardVOs = freeSteps.of(player).map((step, index) => {
        const rewards = { reward: listOf(step.reward), rmbRewards: listOf(step.paid) };
        return { id: step.id, score: step.need, state: isClaimed(step), rmbState: isClaimed(paid[index]!), ...rewards };
      });
      player.send('XianTuRewardMain_C', { ...headOf(player), score: scoreOf(player), XianTuRewardVOs, resShow: 1002 });
    },

    XianTuRewardGet_S(player, { id, type }) {
      // Any type other than FREE means the paid list, and the pass is checked before anything is
      // claimed.
      if (type !== FREE && !passOf(player).state) player.refuse('请先解锁超值福利');
      player.send('XianTuRewardGet_C', { id, type, reward: (type === FREE ? freeSteps : paidSteps).claim(player, id) });
    },

    XianTuTaskMain_S: player =>
      player.send('XianTuTaskMain_C', { ...headOf(player), mvos: tasks.of(player).map(task => missionVO(task)) }),
    // A claim here raises the score by 20 the next time it is read, which may make the next step
    // ready in both lists.
    XianTuTaskGet_S: (player, { id }) => player.send('XianTuTaskGet_C', { id, reward: tasks.claim(player, id) }),

    XianTuPackMain_S(player) {
      // Both lists have a single row, so the first entry is the whole list.
      const [free, total] = [gift.of(player)[0]!, blessing.of(player)[0]!];
      player.send('XianTuPackMain_C', {
        time: player.clock.secondsUntil(player.clock.endOfDay()),
        freeGift: listOf(free.reward)[0],
        freeState: isClaimed(free),
        reward: listOf(total.reward),
        state: isClaimed(total),
        buyNum: player.deeds.total(PACK_BOUGHT),
        needNum: total.need,
        packs: packs.of(player).map(({ id, name, rmb, discount, goods, left }) => ({
          id,
          name,
          rmb,
          discount,
          reward: listOf(goods),
          state: left ? 0 : 2,
        })),
      });
    },

    XianTuPackGet_S(player, { type }) {
      // Both lists use id 1 for their only row, so the type alone picks what is claimed.
      (type === FREE ? gift : blessing).claim(player, 1);
      player.send('XianTuPackGet_C', { type });
    },
  },
};
