/*
 * Lays out a small row with one centred rich text, its data being a string.
 */
import { data, image, layout } from '#engine';
import { look } from '#ui/controls/look';
import { mhtml } from '#ui/text/parts';

export class LunDaoMianWeiItemUI extends layout(
  { width: 160, height: 50 },
  data<string>(),
  image('', look.row),
  mhtml('txt', { width: 160, align: 'center', centerY: 0 }),
) {}
