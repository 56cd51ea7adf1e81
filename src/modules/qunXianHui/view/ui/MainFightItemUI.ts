import { button, data, image, label, layout, part } from '#engine';
import { contestLook } from '#modules/contest/view/ui/contestLook';
import type { QxhRankingVO } from '#proto';
import { RoleDisplay } from '#ui/bodies/RoleDisplay';
import { powerPlate } from '#ui/controls/plates';
import { stagePlate } from '#ui/players/stagePlate';

const line = { centerX: 0, width: 236, align: 'center' } as const;
const action = { ...contestLook.smallButton, y: 338, labelSize: 25 } as const;

export class MainFightItemUI extends layout(
  { width: 250, height: 392, mouseThrough: true },
  data<QxhRankingVO>(),
  image('imgDizuo', { skin: 'res/bg/img_dz.png', centerX: 0, y: 160, width: 200, height: 66 }),
  part(RoleDisplay)('anim', { x: 125, y: 183, bodyScale: 0.4 }),
  image(
    'iconRank',
    { skin: 'qunXianHui/img_rankBg.png', centerX: 0, y: 6, width: 120, height: 38 },
    label('lblRank', { centerX: 0, centerY: 0, bold: true, color: '#5a3a12' }),
  ),
  image('imgMe', { skin: 'qunXianHui/imgMe.png', x: 186, y: 50, width: 46, height: 46 }),
  image('zdType', { x: 20, y: 50, width: 42, height: 42 }),
  powerPlate('fontPower', { centerX: 0, y: 204, width: 210 }),
  label('lblName', { ...line, ...contestLook.light, y: 246 }),
  label('lblServer', { ...line, ...contestLook.gold, y: 275, fontSize: 19 }),
  stagePlate({ centerX: 0, y: 302 }),
  button('btnFight', { ...action, label: '挑战', centerX: 0 }),
  button('btnClear1', { ...action, skin: 'common/btn_2.png', label: '扫荡', x: 0, width: 108 }),
  button('btnClear2', { ...action, skin: 'common/btn_2.png', label: '扫荡2次', right: 0, width: 136 }),
) {}
