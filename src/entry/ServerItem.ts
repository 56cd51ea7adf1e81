/*
 * Fills one entry of the server list from its record, with the status deciding colour, icon and
 * mark.
 */
import { stateIcon } from './serverStates';
import { ServerItemUI } from './ui/ServerItemUI';

const UNAVAILABLE = [2, 5];
const NEW = 3;

/** A server that can be chosen. */
export class ServerItem extends ServerItemUI {
  protected override onData(): void {
    const { name, status } = this.dataSource;
    // Everything below is set either way, so nothing of an earlier record remains.
    const isAvailable = !UNAVAILABLE.includes(status);
    this.btnServer.label = name;
    this.btnServer.labelColors = isAvailable ? '#2d3f48' : '#808080';
    this.box.gray = !isAvailable;
    this.imgState.skin = stateIcon(status, 'putong');
    this.iconNew.visible = status === NEW;
  }
}
