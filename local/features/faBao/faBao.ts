import { prop } from '#local/art/props';
import type { Feature } from '#local/Feature';

const NAMES = ['青云剑', '紫金葫芦', '镇魂铃'];

/** Magic treasures. */
export const faBao: Feature = {
  skeletons: {
    'res/animation/faBao/101/101.skel': () => prop('broadsword', 'frost', { size: 220 }),
    'res/animation/faBao/102/102.skel': () => prop('gourd', 'gold', { size: 220 }),
    'res/animation/faBao/103/103.skel': () => prop('ringing-bell', 'jade', { size: 220 }),
  },
  tables: {
    fabaoBase: [{ qualityText: '3,灵器|4,宝器|5,仙器', callConsume: 0, freeNumber: 3, callNumber: 10 }],
    fabao: NAMES.map((name, index) => {
      const id = 101 + index;
      const growth = { skillId: 20001 + index, upProp: 230202, consume: 10, attKey: 'gongJi,fangYu,hpMax,minJie' };
      return { id, name, quality: 3 + index, resId: id, effId: id, effType: 1, ...growth };
    }),
    fabaoLv: [1, 2, 3, 4, 5].map(lv => ({ lv, cost: 2 * lv, upAtt: lv % 5, skillLv: lv < 5 ? 1 : 2 })),
    fabaoAtt: [{ attKey: 'gongJi', att: '3,100|4,200|5,300', attUp: '3,20|4,40|5,60' }],
    fabaoGongMing: [{ id: 1, name: '剑鸣铃响', fabaoId: '101,103', att: 'baoJi,100', upAtt: 50 }],
    fabaoGongMingLv: [{ lv: 1, fabaoLv: 1 }],
    fabaoWeight: [{ type: 1, show: '3,7000|4,2500|5,500' }],
  },
  outfit: ({ role }) => (role.isGrown && !role.fsId ? { fabao: [101, 102].map(id => ({ id, level: 3 })) } : {}),
};
