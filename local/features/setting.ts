import type { Feature } from '../Feature';
import type { Player } from '../Player';
import { MATERIAL } from './items/consumables';

const RENAME_CARD = 222000;

/** The text in which the client keeps the role's settings. The world does not read it. */
export const settingsOf = (player: Player) => player.store.part('settings', () => ({ text: '' }));

/** The player's settings. */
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
  },
  greet: player => player.send('HangSendSetting_C', { setting: settingsOf(player).text }),

  answers: {
    HangSaveSetting_S(player, { setting }) {
      settingsOf(player).text = setting;
      player.send('HangSaveSetting_C');
    },
  },
};
