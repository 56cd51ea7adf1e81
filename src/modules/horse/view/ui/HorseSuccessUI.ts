import { image, layoutOf, part } from '#engine';
import { SuccessPopup } from '#ui/messages/SuccessPopup';
import { AttrCompareBox } from '#ui/rows/AttrCompareBox';
import { ornateHeading } from '#ui/text/headings';
import { comparison } from './HorseInfoPanelUI';
import { StageLineUI } from './StageLineUI';

export class HorseSuccessUI extends layoutOf(SuccessPopup)(
  {},
  part(StageLineUI)('boxName1', { centerX: -150, y: 160 }),
  image('', { skin: 'common/img_jt2.png', centerX: 0, y: 150 }),
  part(StageLineUI)('boxName2', { centerX: 150, y: 160 }),
  ornateHeading('基础属性', 236),
  part(AttrCompareBox)('attributes', { ...comparison, _leftColor: '#fbf9fa', x: 160, y: 290, mouseEnabled: false }),
) {}
