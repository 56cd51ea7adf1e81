import { data, label, layoutOf } from '#engine';
import type { FightResultVO } from '#modules/fight/FightResultVO';
import { itemGridHBox } from '#ui/items/parts';
import { SuccessPopup } from '#ui/messages/SuccessPopup';
import { mhtml } from '#ui/text/parts';

const words = { font: 'KaiTi', color: '#fbf9fa', centerX: 0, mouseEnabled: false } as const;

export class GuildTrialFightResultUI extends layoutOf(SuccessPopup)(
  { height: 440 },
  data<FightResultVO>(),
  mhtml('html', {
    ...words,
    y: 134,
    width: 600,
    height: 76,
    fontSize: 28,
    leading: 8,
    align: 'center',
    valign: 'middle',
  }),
  itemGridHBox('itembox', { centerX: 0, y: 224, width: 582, height: 100, align: 'center' }),
  label('', { ...words, text: '上述奖励可在挑战妖邪奖励界面中领取', color: '#ffe08a', y: 346 }),
) {}
