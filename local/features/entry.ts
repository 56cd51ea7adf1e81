import type { Feature } from '../Feature';

/** What the login client loads before there is a game. */
export const entry: Feature = {
  files: {
    'version.json': () => JSON.stringify({ v: 1, files: {}, paths: {} }),
  },

  pictures: [
    { name: 'login/res/bg.jpg', kind: 'landscape', width: 1280, height: 1640 },
    { name: 'comp2/txtBg.png', kind: 'veil' },
    { name: 'comp2/proLight.png', kind: 'halo', width: 60, height: 60 },
    { name: 'comp2/btn_start.png', kind: 'fightButton', width: 240, height: 84, text: '开始游戏' },
    { name: 'comp2/btn_110_1.png', kind: 'mainButton', width: 110, height: 46 },
    { name: 'comp2/bnt_3_2.png', kind: 'secondButton', width: 110, height: 46 },
    { name: 'comp2/promptBg.png', kind: 'popup', grid: '20,20,20,20' },
    { name: 'comp2/tipsBg.png', kind: 'popup', grid: '20,20,20,20' },
    { name: 'comp2/img_titleBg.png', kind: 'head', width: 370, height: 38 },
    { name: 'selectService/img_closeBg.png', kind: 'empty' },
  ],
};
