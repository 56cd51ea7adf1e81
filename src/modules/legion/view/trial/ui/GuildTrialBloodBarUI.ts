import type { LiveThingVO } from '#data/roles/LiveThingVO';
import { data, image, label, layout } from '#engine';
import { look } from '#ui/controls/look';

const bar = { width: 380, height: 30 } as const;

export class GuildTrialBloodBarUI extends layout(
  { name: 'bloodBar', right: 16, top: 300, width: 452, height: 72, mouseEnabled: false },
  data<Pick<LiveThingVO, 'templateId' | 'hp' | 'hpMax'>>(),
  image(
    'imgBg',
    { skin: 'legionExercise/img_barBg.png', ...bar, centerY: 4 },
    image('imgHpBar2', bar),
    image('imgHpBar', bar),
    label('fontBloodNum', { ...look.outlined, color: '#ffe08a', x: 14, centerY: 0 }),
    label('fontBloodPer', { ...look.outlined, fontSize: 20, centerX: 0, centerY: 0 }),
  ),
  image('', { skin: 'common/img_chest.png', right: 0, width: 72, height: 72 }),
  label('fontBoxNum', { ...look.outlined, fontSize: 26, right: 2, bottom: 0 }),
) {}
