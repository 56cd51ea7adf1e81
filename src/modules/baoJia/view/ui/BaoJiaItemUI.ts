/*
 * Stacks a stand, the animated armour, a lock and the image `ycd`, which starts hidden. The anchor
 * is the centre, so x and y place the middle of the item.
 */
import { image, layout } from '#engine';
import { movieBone } from '#ui/animation/parts';

export class BaoJiaItemUI extends layout(
  { width: 272, height: 242, anchorX: 0.5, anchorY: 0.5, mouseEnabled: false },
  image('bg', { skin: 'baoJia/img_stand.png', centerX: 0, y: 186, width: 220, height: 76 }),
  movieBone('armour', { x: 135, y: 170, scaleX: 0.85, scaleY: 0.85 }),
  image('lock', { skin: 'baoJia/img_lock.png', centerX: 0, y: 70, width: 76, height: 76 }),
  image('ycd', { skin: 'baoJia/img_ycd.png', centerX: 0, y: 214, width: 96, height: 30, visible: false }),
) {}
