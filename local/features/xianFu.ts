import type { Feature } from '#local/Feature';

/** The pictures of the home button's menu. */
export const xianFu: Feature = {
  pictures: [
    { name: 'res/ui/xianfu/2.png', kind: 'backdrop', place: 'lake', time: 'day', width: 312, height: 108 },
    { name: 'res/ui/xianfu/3.png', kind: 'backdrop', place: 'blossoms', time: 'dawn', width: 312, height: 108 },
    { name: 'res/ui/xianfu/4.png', kind: 'backdrop', place: 'heaven', time: 'night', width: 312, height: 108 },
    { name: 'res/ui/xianfu/5.png', kind: 'backdrop', place: 'hall', time: 'dusk', width: 312, height: 108 },
    { name: 'res/ui/xianfu/name2.png', kind: 'title', text: '家园' },
    { name: 'res/ui/xianfu/name3.png', kind: 'title', text: '道侣' },
    { name: 'res/ui/xianfu/name4.png', kind: 'title', text: '幻衣舫' },
    { name: 'res/ui/xianfu/name5.png', kind: 'title', text: '乾坤袋' },
  ],
};
