import { box, image, label, layout } from '#engine';
import { rewards } from '#modules/victory/view/ui/resultParts';
import { movieBitmap } from '#ui/animation/parts';
import { itemGridHBox } from '#ui/items/parts';
import { portrait } from '#ui/players/parts';
import { ornateHeading } from '#ui/text/headings';
import { mhtml } from '#ui/text/parts';

const words = { font: 'KaiTi', color: '#fbf9fa', align: 'center', width: 240, mouseEnabled: false } as const;
const head = { y: 26, width: 104, height: 104, mouseEnabled: false } as const;

export class ContestSummaryUI extends layout(
  { width: 720, height: 400, centerX: 0, mouseThrough: true },
  image(
    '',
    { skin: 'res/bg/img_dj.png', centerX: 0, width: 226, height: 198, mouseEnabled: false },
    movieBitmap('_eff', { source: 'res/animation/fighting.json', x: 113, y: 99, alignCenter: true }),
    image('', { skin: 'res/bg/img_djSwords.png', centerX: 0, centerY: 0, width: 84, height: 84 }),
  ),
  portrait('head1', { ...head, centerX: -186 }),
  portrait('head2', { ...head, centerX: 186 }),
  label('txt_name1', { ...words, centerX: -186, y: 136 }),
  label('txt_name2', { ...words, centerX: 186, y: 136 }),
  mhtml('txt_fen1', { ...words, centerX: -186, y: 168, fontSize: 25 }),
  mhtml('txt_fen2', { ...words, centerX: 186, y: 168, fontSize: 25 }),
  box(
    'boxGift',
    { y: 222, width: 720, height: 178, mouseThrough: true },
    ornateHeading('奖励获得', 0),
    itemGridHBox('_list', { ...rewards, y: 46 }),
  ),
) {}
