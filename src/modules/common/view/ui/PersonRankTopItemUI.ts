import { box, image, label, layout } from '#engine';

const line = { centerX: 0, align: 'center' } as const;

/** A place on the podium. */
export class PersonRankTopItemUI extends layout(
  { width: 210, height: 300 },
  image('imgDizuo', { skin: 'res/bg/img_dz.png', x: 15, y: 160, width: 180, height: 60 }),
  image('iconRankBg', { centerX: 0, y: 176, width: 160, height: 40, mouseEnabled: false }),
  image('iconRank', { x: 105, y: 196, anchorX: 0.5, anchorY: 0.5, mouseEnabled: false }),
  label('lblName', { ...line, y: 232, width: 200, overflow: 'autoScroll' }),
  box(
    '',
    { centerX: 0, y: 260, width: 110, height: 30 },
    image('bgStage', { width: 110, height: 30 }),
    label('lblStage', { fontSize: 20, color: '#fbf9fa', centerX: 0, centerY: 0 }),
  ),
  label('lblLayer', { ...line, y: 292, fontSize: 20 }),
  label('lblCondtion', { ...line, y: 262, width: 200, fontSize: 18, leading: 5, wordWrap: true, visible: false }),
) {}
