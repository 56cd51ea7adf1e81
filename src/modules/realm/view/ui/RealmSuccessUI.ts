import { box, image, layoutOf, part } from '#engine';
import { SuccessPopup } from '#ui/messages/SuccessPopup';
import { realmPlate } from '#ui/players/parts';
import { AttrCompareBox } from '#ui/rows/AttrCompareBox';

export class RealmSuccessUI extends layoutOf(SuccessPopup)(
  { height: 680, titleSkin: 'realm/img_title2.png', closesAfter: 10_000 },
  box('bodySp', { x: 360, y: 370, scaleX: 1.3, scaleY: 1.3, mouseEnabled: false }),
  realmPlate('boxName1', { x: 100, y: 400 }),
  image('jt', { skin: 'common/img_jt2.png', centerX: 0, y: 396, mouseEnabled: false }),
  realmPlate('boxName2', { x: 410, y: 400 }),
  part(AttrCompareBox)('attrBox', {
    x: 125,
    y: 480,
    _leftColor: '#fbf9fa',
    _rightColor: '#00ff48',
    isShowRightName: false,
    mouseEnabled: false,
  }),
) {}
