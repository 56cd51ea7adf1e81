import { box, htmlText, image, layout } from '#engine';
import { movieBitmap } from '#ui/animation/parts';

export class GuideViewUI extends layout(
  { width: 0, height: 0, mouseEnabled: false },
  image(
    '_contentBg',
    { skin: 'res/bg/img_guideBg.png' },
    htmlText('_contentTxt', {
      width: 180,
      align: 'center',
      wordWrap: true,
      fontSize: 18,
      color: '#dbd0b3',
      leading: 5,
    }),
  ),
  box(
    '_arrowBox',
    { visible: false },
    movieBitmap('clickEff', { alignCenter: true }),
    image('_arrowImg', { skin: 'mainUI/img_guideA.png', pivotX: 14, pivotY: 6 }),
  ),
  image('circle', { skin: 'common/guideTarget.png', anchorX: 0.5, anchorY: 0.5, visible: false }),
) {}
