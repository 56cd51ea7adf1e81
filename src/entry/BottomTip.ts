import { Box, escapeMarkup, HtmlText } from '#engine';
import { deployment } from '#launch/deployment';
import { GameParams } from '#launch/GameParams';
import { openPage } from './openPage';

/** A link, where the edition has an address for it. */
function link(label: string, text: string, address: string): string {
  if (!text) return '';
  const shown = escapeMarkup(text);
  return address ? `${label}<span color='#12dd12' href='${escapeMarkup(address)}'>${shown}</span>` : label + shown;
}

function tipText(): string {
  const { operator, playerGroup, playerGroupPage, service, servicePage } = deployment.bottomTip;
  return [
    `您的OPENID：${escapeMarkup(GameParams.userName)}`,
    operator && `《Dunmirel》Zirudiv版由${escapeMarkup(operator)}运营`,
    link('玩家交流群：', playerGroup, playerGroupPage),
    link('在线客服：', service, servicePage),
    '我们竭诚为您服务。',
  ]
    .filter(Boolean)
    .join('，');
}

/** A line at the stage's bottom that some portals want: who plays, who runs the game and whom to ask. */
export class BottomTip extends Box {
  static readonly HEIGHT = 16;

  constructor() {
    super();
    const band = this.addChild(new Box());
    const text = this.addChild(new HtmlText());
    Object.assign(this, { left: 0, right: 0, bottom: 0, height: BottomTip.HEIGHT, mouseThrough: true, zOrder: 1 });
    Object.assign(band, { left: 0, right: 0, top: 0, bottom: 0, backColor: '#000000', alpha: 0.5 });
    Object.assign(text, { font: 'SimHei', color: '#ffffff', fontSize: 12, centerX: 0, centerY: 0, text: tipText() });
    text.on('link', this, openPage);
  }
}
