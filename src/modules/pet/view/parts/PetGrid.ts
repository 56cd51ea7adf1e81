import { PetModeVO } from '#data/roles/PetModeVO';
import { Picture, textures } from '#engine';
import { ItemGrid } from '#ui/items/ItemGrid';
import { slotMarkOf } from '../../squad';
import { PetStars } from './PetStars';

const SIDE = ItemGrid.SIZE[1]!;
/** The stars make way for the ribbon of the battle hero. */
const STARS_Y = { free: 4, belowRibbon: 26 };

const picture = (props: Partial<Picture>) => Object.assign(new Picture(), { mouseEnabled: false }, props);
const around = (by: number) => ({ left: -by, right: -by, top: -by, bottom: -by });

/** An item cell with a hero: his stars, his slot, and a cover when he cannot be chosen. */
export class PetGrid extends ItemGrid {
  readonly stars = this.addChild(Object.assign(new PetStars(), { x: 4, starSize: 14 }));
  readonly iconRole = this.addChild(picture({ right: 0, top: 0, width: 32, height: 32 }));
  readonly cover = this.addChild(picture({ skin: 'common/blackAlpha.png', sizeGrid: '1,1,1,1', ...around(0) }));
  readonly selectBox = this.addChild(
    picture({
      name: 'selectBox',
      skin: 'common/img_select.png',
      sizeGrid: '10,10,10,10',
      visible: false,
      ...around(3),
    }),
  );

  constructor() {
    super();
    this.size(SIDE, SIDE);
    this.cover.addChild(picture({ skin: 'itemRes/img_lock2.png', right: 2, top: 2 }));
    this.cover.visible = false;
  }

  protected override onData(): void {
    super.onData();
    const item = this.dataSource?.itemVO;
    const template = item instanceof PetModeVO ? item : undefined;
    const hero = template?.infoVO;
    this.cover.visible = !!template?.lock;
    this.iconRole.skin = hero ? slotMarkOf(hero) : '';
    this.stars.show(hero?.star ?? 0);
    this.stars.y = this.dataSource?.state ? STARS_Y.belowRibbon : STARS_Y.free;
    if (!hero?.lock || !this.dataSource?.isShowBindLock) return;
    // Such a hero can still be chosen, so he stays bright.
    this.removeLock();
    this.addLock(textures.find('itemRes/img_lock.png'), false);
  }
}
