import { prop } from '#local/art/props';
import type { Feature } from '#local/Feature';
import { listOf } from '#local/goods';
import type { Player } from '#local/Player';
import { ADType } from '#tables/Enumerations';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';

const WAIT_MS = 15 * 60_000;
const REWARDS = ['230102,15|240002,5000', '230102,20|240004,10', '230102,30|230103,1|240004,20'];

const onlineOf = (player: Player) =>
  player.today.part('dailyOnline', () => ({ taken: 0, dueAt: player.clock.now + WAIT_MS }));

function isDue(player: Player): boolean {
  const { taken, dueAt } = onlineOf(player);
  return taken < REWARDS.length && dueAt <= player.clock.now;
}

function handOut(player: Player): void {
  const online = onlineOf(player);
  if (!isDue(player)) player.refuse('奖励尚未就绪');
  online.dueAt = player.clock.now + WAIT_MS;
  const reward = player.grant(REWARDS[online.taken++]!);
  player.send('DailyOnlineGet_C', { id: online.taken, reward });
}

const makeDue = (player: Player) => void (onlineOf(player).dueAt = 0);

/** Three rewards a day, a quarter of an hour apart. */
export const dailyOnline: Feature = {
  pictures: [
    { name: 'res/icon/funcIcon/70113.png', shape: 'sands-of-time', material: 'gold', text: '在线奖励' },
    {
      name: 'dailyOnline/img_banner.png',
      place: 'heaven',
      time: 'day',
      text: '天降福缘\n静修片刻，自有所得',
      shape: 'sands-of-time',
      material: 'gold',
    },
  ],
  skeletons: {
    'res/animation/fx_meirizaixianjiangli.skel': () => prop('sands-of-time', 'gold', { size: 90, habit: 'pulse' }),
  },
  functions: player => ({ [FunctionConst.FUNCTION_DAILY_ONLINE]: isDue(player) }),
  situations: {
    dailyOnlineDue: { about: 'The online reward is due', window: FunctionUIConst.UI_DAILY_ONLINE, arrange: makeDue },
    dailyOnlineVideo: {
      about: 'It is due, for a video',
      window: FunctionUIConst.UI_DAILY_ONLINE,
      arrange: makeDue,
      launch: { readAds: true },
    },
  },

  ads: { [ADType.DAILY_ONLINE]: { mayWatch: isDue, grant: handOut } },
  answers: {
    DailyOnlineMain_S(player) {
      const { taken } = onlineOf(player);
      player.send('DailyOnlineMain_C', { id: taken + 1, reward: listOf(REWARDS[taken] ?? '') });
    },
    DailyOnlineGet_S: handOut,
  },
};
