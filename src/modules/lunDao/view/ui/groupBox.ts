/** For layouts: the drop-down list of the groups. */
export const groupBox = (place: Props<ComboBox>) =>
  comboBox('cmbGroup', { ...look.comboBox, cell: ComboListItem, width: 163, itemWidth: 163, vScrollBarSkin: '', ...place });
