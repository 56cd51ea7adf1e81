import { box, button, data, image, label, layout } from '#engine';
import type { GuildMain_C } from '#proto';
import { look } from '#ui/controls/look';
import { accent, copyButton, editButton, heading } from './guildParts';

const line = { x: 170, fontSize: 22 } as const;
const block = { x: 20, width: 574, height: 180 } as const;
const text = { x: 18, y: 14, width: 538, height: 152, wordWrap: true, leading: 8, overflow: 'scroll' } as const;

export class LegionInfoUI extends layout(
  { width: 614, height: 760 },
  data<GuildMain_C>(),
  box(
    '',
    { x: 20, y: 16, width: 574, height: 236 },
    image('', look.row),
    image('imgFlag', { x: 16, centerY: 0, width: 140, height: 140 }),
    label('lblName', { ...heading, x: 170, y: 20, width: 340 }),
    button('btnEditName', { ...editButton, right: 16, y: 14 }),
    label('lblId', { ...line, y: 68 }),
    button('btnCopyID', { ...copyButton, right: 16, y: 66 }),
    label('', { ...line, text: '成员人数：', y: 108 }),
    label('lblMenNum', { ...line, x: 280, y: 108 }),
    label('', { ...line, text: '总战力：', y: 148 }),
    label('fontPower', { ...accent, ...line, x: 258, y: 148 }),
    label('lblWx', { ...line, y: 188, width: 270 }),
    button('btnCopyWx', { ...copyButton, right: 64, y: 187 }),
    button('btnEditWx', { ...editButton, right: 16, y: 182 }),
  ),
  label('', { ...heading, text: '帮派公告', x: 30, y: 274 }),
  button('btnEditNotice', { ...editButton, right: 36, y: 268 }),
  box('', { ...block, y: 314 }, image('', look.inset), label('lblNotice', text)),
  label('', { ...heading, text: '帮派宣言', x: 30, y: 516 }),
  button('btnEditDeclare', { ...editButton, right: 36, y: 510 }),
  box('', { ...block, y: 556 }, image('', look.inset), label('lblDeclare', text)),
) {}
