import type { Props } from '#engine';
import { type ComboBox, comboBox } from '#engine';
import { look } from '#ui/controls/look';
import { ComboListItem } from '#ui/rows/ComboListItem';

/** For layouts: the drop-down list of the groups. */
export const groupBox = (place: Props<ComboBox>) =>
  comboBox('cmbGroup', {
    ...look.comboBox,
    cell: ComboListItem,
    width: 163,
    itemWidth: 163,
    vScrollBarSkin: '',
    ...place,
  });
