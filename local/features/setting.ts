import type { Feature } from '../Feature';
import type { Player } from '../Player';

/** The text in which the client keeps the role's settings. The world does not read it. */
export const settingsOf = (player: Player) => player.store.part('settings', () => ({ text: '' }));

/** The player's settings. */
export const setting: Feature = {
  greet: player => player.send('HangSendSetting_C', { setting: settingsOf(player).text }),

  answers: {
    HangSaveSetting_S(player, { setting }) {
      settingsOf(player).text = setting;
      player.send('HangSaveSetting_C');
    },
  },
};
