import { data, image, label, layout, panel, vbox } from '#engine';

export class BuffPanel_mobileUI extends layout(
  { width: 363, height: 327 },
  data<string>(),
  image('', { skin: 'itemRes/img_tipDown.png', sizeGrid: '40,49,36,49', left: 0, right: 0, top: 0, bottom: 0 }),
  image('', { skin: 'itemRes/img_titleBg.png', centerX: 0, y: 18 }),
  image('', { skin: 'itemRes/m_buffState.png', centerX: 0, y: 21 }),
  panel(
    'panel',
    { x: 17, y: 69, width: 335, height: 242, vScrollBarSkin: 'common/vscrollHide.png' },
    vbox('rows', { space: 5 }),
  ),
  label('noStateTip', { text: '未受到任何状态', fontSize: 20, color: '#dbd0b3', centerX: 0, y: 170 }),
) {}
