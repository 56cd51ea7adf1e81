import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { headUrl, isNews, resOf } from '../clothRules';
import { showMarks } from './pageParts';
import { ClothBodyGridUI } from './ui/ClothBodyGridUI';

/** An outfit in the wardrobe's grid. */
export class ClothBodyGrid extends ClothBodyGridUI {
  protected override onData(): void {
    const entry = this.dataSource;
    this.head.skin = headUrl(resOf(entry.pzVO));
    showMarks(this, entry);
    if (isNews(entry)) RedPointUtil.addRedToUI(this, 89, 12);
    else RedPointUtil.removeRedFromUI(this);
  }
}
