/*
 * Fills the champion's texts, stage and figure from one role of the server's message, then starts
 * the figure.
 */
import type { LunDaoPreviousRoleVO } from '#proto';
import { showStageOrTitle } from '#ui/rows/showStageOrTitle';
import { ChampionUI } from './ui/ChampionUI';

/** The winner of a tournament, in full figure. */
export class Champion extends ChampionUI {
  show({ name, level, serverName, logo, stage }: LunDaoPreviousRoleVO): void {
    this.visible = true;
    this.txt_name.text = name;
    this.txt_lv.text = `${level}级`;
    this.txt_server.text = serverName;
    showStageOrTitle(this, stage && { stage: stage.stage, title: 0 });
    // A role without a logo passes an empty one, so `updateLogo` always gets an object here.
    this.figure.updateLogo(logo ?? {});
    this.figure.startPlay();
  }
}
