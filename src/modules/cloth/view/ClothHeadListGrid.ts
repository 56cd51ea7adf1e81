import { GameData } from '#data/GameData';
import { showMarks } from './pageParts';
import { ClothHeadListGridUI } from './ui/ClothHeadListGridUI';

const PICTURE = 1;

/** A head, or a frame round the role's own head. */
export class ClothHeadListGrid extends ClothHeadListGridUI {
  protected override onData(): void {
    const { res, grade, roleType } = this.dataSource.pzVO;
    this.portrait.show(roleType === PICTURE ? { grade, head: res } : { grade, head: GameData.roleVO.head, frame: res });
    showMarks(this, this.dataSource);
  }
}
