/*
 * Keeps a role's settings text, changes its name and exchanges gift codes for goods. The text goes
 * out when the player is greeted and is replaced as a whole on each save. Renaming and gift codes
 * check the request first and change the role afterwards; they rely on `refuse` never returning.
 * The tables supply the rename card and a way to get it, and the pictures supply the buttons and
 * titles of these windows.
 */
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { isReserved } from '../Accounts';
import type { FrameRequest } from '../art';
import type { Feature } from '../Feature';
import type { Player } from '../Player';
import { MATERIAL } from './items/consumables';

/**
 * One id for the item row, its source row, the price of a rename and the second gift code, so they
 * have to change together.
 */
const RENAME_CARD = 222000;
const LONGEST_NAME = 7;

/** Each works once for a role. */
const GIFT_CODES: ReadonlyMap<string, string> = new Map([
  ['VIP666', '240004,666|230102,66'],
  ['VIP888', `240002,88888|${RENAME_CARD},1`],
]);

const services: readonly FrameRequest[] = (
  [
    ['gg', '公告', 'scroll-unfurled', 'gold'],
    ['kf', '客服', 'chat-bubble', 'frost'],
    ['dhm', '兑换码', 'present', 'cinnabar'],
    ['yh', '用户协议', 'scroll-quill', 'amber'],
    ['ys', '隐私政策', 'checked-shield', 'jade'],
  ] as const
).map(([name, text, shape, material]) => ({ name: `setting/btn_${name}.png`, kind: 'emblem', text, shape, material }));

/** The text in which the client keeps the role's settings. The world does not read it. */
export const settingsOf = (player: Player) => player.store.part('settings', () => ({ text: '' }));

/** The player's settings, his name, and gift codes. */
export const setting: Feature = {
  tables: {
    consumables: [
      {
        ...MATERIAL,
        id: RENAME_CARD,
        name: '改名卡',
        icon: 'quill-ink_cinnabar',
        quality: 5,
        describe: '可在设置中更改一次角色的名字。',
      },
    ],
    itemGet: [
      {
        uId: RENAME_CARD,
        id: RENAME_CARD,
        text: '集市购买',
        text2: '前往',
        boundary: `2_${FunctionUIConst.UI_SHOP}`,
        funcId: FunctionConst.FUNCTION_SHOP,
      },
    ],
  },
  texts: { 8000041: '改名成功，重新登录后全部生效。是否现在重新登录？', 8040204: '内容不合规范，请重新输入' },
  pictures: [
    ...services,
    { name: 'setting/title1.png', kind: 'title', text: '设 置' },
    { name: 'setting/title2.png', kind: 'title', text: '修改昵称' },
    { name: 'setting/title3.png', kind: 'title', text: '兑换码' },
    { name: 'setting/btn_copy.png', kind: 'smallButton', states: 1, text: '复制' },
  ],

  greet: player => player.send('HangSendSetting_C', { setting: settingsOf(player).text }),

  answers: {
    HangSaveSetting_S(player, { setting }) {
      settingsOf(player).text = setting;
      player.send('HangSaveSetting_C');
    },

    RenameCardMain_S(player, { name }) {
      // Spreading the name counts code points, not UTF-16 units, so a rare character made of a
      // surrogate pair counts as one of the seven.
      if (!name || [...name].length > LONGEST_NAME || isReserved(name)) player.refuse('名字不合规范');
      if (player.server.accounts.isTaken(name)) player.refuse('该名字已被使用');
      // Paid after both checks, so a refused name costs no card.
      player.pay(`${RENAME_CARD},1`);
      player.role.nickName = name;
      player.send('RenameCardMain_C');
    },

    GiftExchange_S(player, { cdkey }) {
      const gift = GIFT_CODES.get(cdkey) ?? player.refuse('兑换码无效');
      // Used codes are kept per role: after VIP666 the same role can still use VIP888.
      const used = player.store.part('giftCodes', () => new Set<string>());
      if (used.has(cdkey)) player.refuse('该兑换码已使用');
      used.add(cdkey);
      player.grant(gift);
      player.send('GiftExchange_C');
    },
  },
};
