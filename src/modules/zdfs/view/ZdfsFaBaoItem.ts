import { treasureIcon } from '#modules/checkInfo/view/BodyPage';
import type { FabaoVO } from '#proto';
import { ZdfsFaBaoItemUI } from './ui/ZdfsFaBaoItemUI';

/** A treasure that floats beside a body. */
export class ZdfsFaBaoItem extends ZdfsFaBaoItemUI {
  showInfo(treasure: FabaoVO | undefined): void {
    this.visible = !!treasure;
    this.img_icon.skin = treasureIcon(treasure);
  }
}
