import { data, image, label, layoutOf } from '#engine';
import type { LegionFightPanel_C } from '#proto';
import { SuccessPopup } from '#ui/messages/SuccessPopup';
import { gilt, light } from './warParts';

const centred = { centerX: 0, align: 'center', mouseEnabled: false } as const;

export class LegionFightOtherInfoUI extends layoutOf(SuccessPopup)(
  { height: 440, titleSkin: 'legionFight/img_matched.png' },
  data<LegionFightPanel_C>(),
  image('imgFlag', { centerX: 0, mouseEnabled: false, y: 126, width: 156, height: 156 }),
  label('txt_name', { ...centred, ...gilt, fontSize: 36, y: 292, width: 600 }),
  label('txt_server', { ...centred, ...light, y: 344, width: 600 }),
) {}
