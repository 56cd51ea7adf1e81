import { layoutOf, list } from '#engine';
import { SuccessPopup } from '#ui/messages/SuccessPopup';
import { ornateHeading } from '#ui/text/headings';
import { mhtml } from '#ui/text/parts';
import { DaoLvYouLiEndGridUI } from './DaoLvYouLiEndGridUI';

export class DaoLvYouLiEndPanelUI extends layoutOf(SuccessPopup)(
  { titleSkin: 'daoLv/img_title5.png' },
  mhtml('txt_desc', {
    x: 100,
    y: 136,
    width: 520,
    height: 104,
    wordWrap: true,
    align: 'center',
    fontSize: 25,
    leading: 10,
    color: '#fbf9fa',
    mouseEnabled: false,
  }),
  ornateHeading('游历所得', 248),
  list('_list', {
    cell: DaoLvYouLiEndGridUI,
    top: 301,
    bottom: 0,
    repeatX: 5,
    spaceX: 11,
    vScrollBarSkin: '',
    selectEnable: false,
  }),
) {}
