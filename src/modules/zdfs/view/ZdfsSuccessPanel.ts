import { GameData } from '#data/GameData';
import { RoleDisplay } from '#ui/bodies/RoleDisplay';
import { Path, skillText } from '../paths';
import { ZdfsSuccessPanelUI } from './ui/ZdfsSuccessPanelUI';

/** The path that the role has taken, and the skill that comes with it. */
export class ZdfsSuccessPanel extends ZdfsSuccessPanelUI {
  readonly #figure = this.bodySp.addChild(new RoleDisplay());

  showInfo(zdType: number): void {
    this.popUp();
    this.imgPath.skin = zdType === Path.IMMORTAL ? 'res/bg/img_zdfsBg4.png' : 'res/bg/img_zdfsBg3.png';
    this.imgName.skin = `zdfs/img_n${zdType}.png`;
    this.txt_desc.text = skillText(zdType);
    this.#figure.updateLogo({ clothesId: GameData.roleVO.clothId });
    this.#figure.startPlay();
  }
}
