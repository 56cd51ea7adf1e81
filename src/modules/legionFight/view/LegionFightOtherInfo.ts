/*
 * Copies the guild's name and server from dataSource into two labels and turns its flag into a
 * picture through flagOf.
 */
import { flagOf } from '../warRules';
import { LegionFightOtherInfoUI } from './ui/LegionFightOtherInfoUI';

/** Introduces the guild that has been matched. */
export class LegionFightOtherInfo extends LegionFightOtherInfoUI {
  protected override onData(): void {
    const { flag, legionName, serverName } = this.dataSource;
    this.imgFlag.skin = flagOf(flag);
    this.txt_name.text = legionName;
    this.txt_server.text = serverName;
  }
}
