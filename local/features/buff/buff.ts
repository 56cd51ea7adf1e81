import type { Feature } from '#local/Feature';
import type { Player } from '#local/Player';

/** What the role has whenever it enters: one buff for good, and one that soon runs out. */
const AT_ENTRY = [
  { id: 201, expireTime: '-1', num: 1, exts: ['10'] },
  { id: 101, expireTime: '6000', num: 1, exts: [] },
];

function greet(player: Player): void {
  for (const buff of AT_ENTRY) player.send('AddBattleBuff_C', { targetId: player.role.userId, buff });
}

/** The buffs of the role. Their rows stand with the skills. */
export const buff: Feature = {
  greet,
  answers: {
    BuffInfo_S(player, { buffId }) {
      player.send('BuffInfo_C', { buffId, num: AT_ENTRY.find(({ id }) => id === buffId)?.num ?? 0 });
    },
  },
  pictures: [
    { name: 'mainUI_mobile/buffBg.png', kind: 'dark', width: 24, height: 24 },
    { name: 'mainUI_mobile/buffTipsBg.png', kind: 'tooltip', width: 80, height: 80, grid: '20,20,20,20' },
    { name: 'mainUI_mobile/font_buffNum.png', kind: 'whiteDigits', chars: '/0123456789', height: 14, gap: -6 },
  ],
};
