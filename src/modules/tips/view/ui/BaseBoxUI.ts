/*
 * Lays out one block of tooltip text, 460 wide: a title and two body texts that wrap, a divider,
 * and a picture that stays hidden until code shows it.
 */
import { image, layout } from '#engine';
import { look } from '#ui/controls/look';
import { mhtml } from '#ui/text/parts';

export class BaseBoxUI extends layout(
  { width: 460 },
  image('imgName', { skin: 'common/img_hw.png', visible: false }),
  image('imgLine', { ...look.divider, width: 440, centerX: 0 }),
  mhtml('txtName', { x: 20, width: 350, height: 45, color: '#fbf9fa', leading: 3, wordWrap: true }),
  mhtml('txtMain', { x: 15, width: 430, leading: 3, wordWrap: true }),
  mhtml('txtSide', { x: 122, width: 326, fontSize: 23, leading: 3, wordWrap: true }),
) {}
