import { prop } from '#local/art/props';
import type { Feature } from '#local/Feature';
import type { Player } from '#local/Player';

const signSignIn = [
  '230102,30',
  '240002,20000|230201,5',
  '230103,2',
  '240004,50|230102,30',
  '230205,5',
  '230202,3|240002,50000',
  '230206,1|240004,200|230103,5|230102,100',
].map((award, index) => ({ signInNumber: index + 1, award }));

/** A grown role has come on three days before today, and has signed two. */
const signsOf = (player: Player) =>
  player.store.part('dailySign', () => ({ signed: player.role.isGrown ? 2 : 0, paid: player.role.isGrown ? 2 : 0 }));
const dayOf = (player: Player) =>
  Math.min(signSignIn.length, Math.max(1, player.deeds.total('playedDay')) + (player.role.isGrown ? 3 : 0));

/** The seven-day sign-in. Each sign-in pays the next reward, whichever day the request names. */
export const dailySign: Feature = {
  tables: { signSignIn },
  pictures: [
    { name: 'dailySign/img_title.png', kind: 'title', text: '七日签到' },
    { name: 'dailySign/img_banner.png', place: 'blossoms', time: 'day', text: '七日之约\n每日登录，好礼相赠' },
    { name: 'dailySign/img_yqd.png', kind: 'seal', text: '已签到' },
  ],
  skeletons: {
    'res/animation/faBao/10443/10443.skel': () => prop('broadsword', 'jade', { size: 120, habit: 'float' }),
  },
  redPoints: { nodes: [{ id: 330400, parent: 6 }], lit: player => [signsOf(player).signed < dayOf(player) && 330400] },

  answers: {
    SignMain_S: player => player.send('SignMain_C', { signNum: signsOf(player).signed, day: dayOf(player) }),

    Sign_S(player) {
      if (signsOf(player).signed >= dayOf(player)) player.refuse('今日已签到');
      signsOf(player).signed++;
      player.send('Sign_C', { day: dayOf(player) });
    },

    Reward_S(player, { day }) {
      const signs = signsOf(player);
      const owed = signSignIn.slice(signs.paid, signs.signed);
      if (!owed.length) player.refuse('没有待领取的签到奖励');
      signs.paid = signs.signed;
      player.send('Reward_C', { day, rewards: owed.flatMap(({ award }) => player.grant(award)) });
    },
  },
};
