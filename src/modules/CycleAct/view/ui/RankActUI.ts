import { box, data, image, label, layout, list } from '#engine';
import type { RankingActMain_C } from '#proto';
import { look } from '#ui/controls/look';
import { mhtml } from '#ui/text/parts';
import { page, timeGround } from './pageLook';
import { RankActItemUI } from './RankActItemUI';

const dark = { ...look.darkPlate, x: 20, width: 680 } as const;
const column = (text: string, x: number, width: number) =>
  ({ text, x: x + 20, width, y: 327, align: 'center', color: '#f7e6b5' }) as const;

export class RankActUI extends layout(
  page,
  data<RankingActMain_C>(),
  image('imgBanTitle', { skin: 'rankAct/img_ban1.png', centerX: 0, y: 56, width: 420, height: 104 }),
  timeGround('rankAct/img_timeBg.png', 168),
  label('lblTime', { color: '#fff60f', centerX: 0, y: 173 }),
  image('', { ...dark, y: 220, height: 90 }),
  mhtml('lblBan', { color: '#fbf9fa', x: 44, y: 234, width: 632, height: 68, leading: 8, wordWrap: true }),
  image('', { ...dark, y: 320, height: 42 }),
  label('', column('排名', 18, 60)),
  label('', column('玩家名称', 90, 170)),
  label('lblNumTitle', column('充值金额', 264, 150)),
  label('', column('奖励', 428, 236)),
  list('list', { cell: RankActItemUI, x: 20, width: 680, top: 368, bottom: 232, spaceY: 8, vScrollBarSkin: '' }),
  box('boxMine', { x: 20, bottom: 118, width: 680, height: 104 }),
) {}
