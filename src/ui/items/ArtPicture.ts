import { ItemConfig } from '#data/items/ItemConfig';
import { MiFaConfig, type MiFaRow } from '#data/skills/MiFaConfig';
import { image, layout } from '#engine';
import type { ArcaneVO } from '#proto';

type Sealed = Pick<ArcaneVO, 'markId'> | null | undefined;

const PLAIN_SEAL = 1;
const badge = { x: 112, width: 36, height: 36 };

const urlOf = (name: string) => `res/ui/miFa/img_${name}.png`;

/** A place that is open bears the badge of its seal's quality, or a plain one. */
function badgeOf(place: number, art: Sealed): string {
  const config = MiFaConfig.getInstance();
  const worn = config.getMarkWearVO(place, art);
  if (!worn || worn.id < 0) return '';
  const seal = config.yinJiDic.get(worn.id);
  const item = seal && ItemConfig.getInstance().itemVO(seal.propsId);
  return urlOf(`quality${item?.quality ?? PLAIN_SEAL}`);
}

/** A secret art as all its cells draw it: the book, its type and name, and the badges of its two seals. */
export class ArtPicture extends layout(
  { width: 160, height: 170, mouseEnabled: false },
  image('itemBg', { width: 160, height: 170 }),
  image('imgType', { x: 104, y: 14, width: 36, height: 36 }),
  image('imgName', { x: 48, y: 12, width: 48, height: 128 }),
  image('yinJiIcon1', { ...badge, y: 56 }),
  image('yinJiIcon2', { ...badge, y: 94 }),
) {
  /** The book of an art that the player lacks has no colour. */
  showArt({ type, quality, resId }: MiFaRow, { isOwned = true } = {}): void {
    this.itemBg.skin = urlOf(`itemBg${isOwned ? quality : 0}`);
    this.imgType.skin = urlOf(`name${type}_${quality}`);
    this.imgName.skin = urlOf(`type${resId}`);
  }

  /** Without an art there are none. */
  showSeals(art: Sealed): void {
    this.yinJiIcon1.skin = badgeOf(1, art);
    this.yinJiIcon2.skin = badgeOf(2, art);
  }
}
