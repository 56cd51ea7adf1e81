import type { Feature } from '../Feature';

/** The picture that welcomes a player. */
export const welcome: Feature = {
  pictures: [
    {
      name: 'res/bg/welcomebg.png',
      text: '欢迎道友\n仙途自此而始',
      place: 'peaks',
      time: 'dawn',
      shape: 'pagoda',
      material: 'gold',
    },
    { name: 'res/ui/mainUI/btn_start.png', kind: 'fightButton', text: '开始游戏' },
  ],
};
