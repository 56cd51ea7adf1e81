import { button, Dialog, image, label, layoutOf, list } from '#engine';
import { look } from '#ui/controls/look';
import { nameCard } from '#ui/players/parts';
import { bandHeading } from '#ui/text/headings';
import { AnQiSkillGridUI } from './AnQiSkillGridUI';
import { growthButton } from './anQiParts';

export class AnQiTuJianDetailUI extends layoutOf(Dialog)(
  { width: 520, height: 684 },
  image('bg', look.dialog),
  label('txt_type', { ...look.dialogTitle, centerX: 0, y: 22 }),
  image('', { skin: 'res/bg/img_anQiBg1.png', x: 24, y: 70, width: 472, height: 290 }),
  nameCard('card', { x: 94, y: 72, scaleX: 0.83, scaleY: 0.83 }),
  bandHeading('参战技能', 370),
  button('btn_xiang1', { ...growthButton, y: 370 }),
  list('_list', { cell: AnQiSkillGridUI, centerX: 0, y: 420, spaceX: 20, spaceY: 4 }),
  button('btn_close', look.close),
) {}
