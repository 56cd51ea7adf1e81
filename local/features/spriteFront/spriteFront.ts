/*
 * Supplies the tables, pictures and starting item of a feature built around one suit piece, and an
 * entrance value that depends on whether the role is grown.
 */
import type { Feature } from '#local/Feature';

export const PIECE = 247001;
const SUIT = 24;
const QUALITY = 6;

const piece = { id: PIECE, name: '休门阵石', typeDescribe: '奇门', type: 7, subType: 201, level: 20, quality: QUALITY };
const steps = ['攻击提升2%', '生命提升4%', '受到的暴击伤害降低10%'];

/** The spirit front. */
export const spriteFront: Feature = {
  tables: {
    lingzhenBase: [{ attKeyNumber: '1,1|10,2|20,3|40,4|50,5' }],
    lingzhenZiDong: [1, 2, 5].map(csoNum => ({ csoNum })),
    equip: [{ ...piece, suit: SUIT, attrs: 'gongJi,86|hpMax,920|baoJi,120' }],
    equipSuit: steps.map((text, index) => ({ id: SUIT, num: index + 1, txt: '休门', text })),
  },
  firstItems: [[PIECE, 1]],
  // The unary plus turns the flag into a number, 1 for a grown role and 0 otherwise.
  entrance: ({ role }) => ({ lingZhenLv: +role.isGrown }),
  pictures: [
    { name: `res/ui/spriteFront/${SUIT}0${QUALITY}.png`, kind: 'icon', shape: 'yin-yang', material: 'water' },
    { name: 'res/bg/img_spriteFrontBg.png', kind: 'backdrop', place: 'stars', time: 'night' },
  ],
};
