/*
 * Shows one hero in detail above and the heroes to choose from below, with a button to confirm.
 * The same PetGrid serves as the head of the upper part and as the cell of the list.
 */
import { button, image, label, layout, list, part } from '#engine';
import { look } from '#ui/controls/look';
import { bandHeading } from '#ui/text/headings';
import { mhtml } from '#ui/text/parts';
import { PetGrid } from '../../parts/PetGrid';
import { attributeRows, petLook } from '../petParts';

/**
 * attributeRows adds its default step of 92 to a row height of 80, so from y 186 the rows end at
 * 358, inside the inset that ends at 10 + 366 = 376.
 */
export class PetTogeterSelectUI extends layout(
  { width: 614, height: 864 },
  image('', { ...petLook.inset, x: 20, y: 10, width: 574, height: 366 }),
  part(PetGrid)('itemHead', { x: 34, y: 24, mouseAbled: false, mouseEnabled: false }),
  mhtml('lblName', { x: 146, y: 24, width: 260, fontSize: 25 }),
  label('lblSkillRate', { right: 36, y: 27, fontSize: 21, color: '#2c925b' }),
  mhtml('htmlSkill', { x: 146, y: 62, width: 424, height: 80, fontSize: 21, leading: 4, wordWrap: true }),
  label('lblPaissAttr', { centerX: 0, y: 146, width: 540, align: 'center', fontSize: 21, color: '#2c925b' }),
  attributeRows({ x: 70, y: 186, width: 474, space: 28 }),
  bandHeading('可选侠客', 388),
  list('list', {
    cell: PetGrid,
    x: 40,
    y: 436,
    width: 534,
    height: 310,
    repeatX: 5,
    spaceX: 11,
    spaceY: 8,
    vScrollBarSkin: '',
  }),
  button('btnSubmit', { ...look.mainButton, label: '确 定', centerX: 0, y: 758 }),
  mhtml('lblBottom', { y: 826, width: 614, align: 'center', fontSize: 19, color: '#6b7a80' }),
) {}
