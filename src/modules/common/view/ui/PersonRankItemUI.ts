import { box, data, image, label, layout } from '#engine';
import type { RankingRecord } from '../../RankingRecord';

const head = { width: 84, height: 84, centerX: 0, centerY: 0, mouseEnabled: false } as const;

export class PersonRankItemUI extends layout(
  { width: 581, height: 105 },
  data<RankingRecord>(),
  image('', { skin: 'common/img_hdzbBg.png', sizeGrid: '8,8,8,8', left: 0, right: 0, top: 0, bottom: 5 }),
  image('rankBg', { x: 44, y: 50, anchorX: 0.5, anchorY: 0.5 }),
  label('lblRank', { x: 44, y: 50, anchorX: 0.5, anchorY: 0.5 }),
  image('bgHead', { x: 86, y: 8, width: 84, height: 84 }, image('imgHead', head), image('imgKuang', head)),
  label('lblName', { x: 188, y: 18, width: 200, overflow: 'autoScroll' }),
  box(
    '',
    { x: 188, y: 52, width: 110, height: 34 },
    image('bgStage', { width: 110, height: 34 }),
    label('lblStage', { fontSize: 20, color: '#fbf9fa', centerX: 0, centerY: 0 }),
  ),
  label('txtLayer', { right: 20, centerY: -2, width: 170, align: 'center' }),
) {}
