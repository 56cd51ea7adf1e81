import type { Feature } from '#local/Feature';

/** The pictures of the home button's menu. */
export const xianFu: Feature = {
  pictures: [
    { name: 'res/ui/xianfu/2.png', kind: 'backdrop', place: 'lake', time: 'day', width: 312, height: 108 },
    { name: 'res/ui/xianfu/5.png', kind: 'backdrop', place: 'hall', time: 'dusk', width: 312, height: 108 },
    { name: 'res/ui/xianfu/name2.png', kind: 'title', text: '家园' },
    { name: 'res/ui/xianfu/name5.png', kind: 'title', text: '乾坤袋' },
  ],
};
