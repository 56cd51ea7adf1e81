import { headUrl } from '../clothRules';
import { showMarks } from './pageParts';
import { ClothHeadPopGridUI } from './ui/ClothHeadPopGridUI';

/** A chat bubble in the wardrobe's grid. */
export class ClothHeadPopGrid extends ClothHeadPopGridUI {
  protected override onData(): void {
    this.img_pop.skin = headUrl(this.dataSource.pzVO.res);
    showMarks(this, this.dataSource);
  }
}
