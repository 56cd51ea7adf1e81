import { type Box, box, image, label, type Props } from '#engine';

/** For layouts: what `showStageOrTitle` writes to. */
export const stagePlate = (place: Props<Box>) =>
  box(
    '',
    { width: 110, height: 32, mouseEnabled: false, ...place },
    image('bgStage', { width: 110, height: 32 }),
    label('lblStage', { fontSize: 20, color: '#fbf9fa', width: 104, align: 'center', centerX: 0, centerY: 0 }),
  );
