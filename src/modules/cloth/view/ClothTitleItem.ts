import { titleUrl } from '../clothRules';
import { showMarks } from './pageParts';
import { ClothTitleItemUI } from './ui/ClothTitleItemUI';

/** A title in the wardrobe's grid. */
export class ClothTitleItem extends ClothTitleItemUI {
  protected override onData(): void {
    this.movie.source = titleUrl(this.dataSource.pzVO);
    this.movie.play();
    showMarks(this, this.dataSource);
  }
}
