import type { StageRow } from '#data/roles/RoleGradeConfig';
import { hbox, image, layout } from '#engine';

/** A stage in large letters: the name of its realm, and its phase. */
export class RealmPlate extends layout(
  { width: 210, height: 52, mouseEnabled: false },
  image('', { skin: 'common/img_powerDi.png', sizeGrid: '0,40,0,40', left: 0, right: 0, top: 0, bottom: 0 }),
  hbox('', { centerX: 0, centerY: 0, space: -14 }, image('img_lq', {}), image('img_stage', {})),
) {
  /** Where the pictures of the words lie. */
  folder = 'res/icon/realm';

  show(stage: StageRow | undefined): void {
    this.img_lq.skin = stage ? `${this.folder}/img_Lv${stage.display1}.png` : '';
    this.img_stage.skin = stage ? `${this.folder}/img_qi${stage.display2}.png` : '';
  }
}
