import { type Box, box, button, image, input, label, type Props } from '#engine';
import { look } from '#ui/controls/look';
import { portrait } from '#ui/players/parts';

export const muted = { fontSize: 20, color: '#6f7d80' } as const;
export const accent = { fontSize: 21, color: '#8a5a1e' } as const;
export const heading = { font: 'KaiTi', fontSize: 26, color: '#8a5a1e' } as const;

export const field = { skin: 'common/img_numBg.png', sizeGrid: '8,10,8,10', height: 50, padding: '0,14,0,14' } as const;
export const textArea = { ...field, multiline: true, wordWrap: true, leading: 6, padding: '12,14,12,14' } as const;
export const rowButton = { width: 116, height: 46, labelSize: 24 } as const;
export const rows = { x: 20, width: 574, spaceY: 6, vScrollBarSkin: '' } as const;

export const copyButton = { skin: 'common/btn_4.png', label: '复制', labelSize: 18, labelColors: '#ead3ad' } as const;
export const editButton = { skin: 'legion/btn_edit.png', stateNum: 1, width: 40, height: 40 } as const;

export const searchBar = (place: Props<Box>) =>
  box(
    '',
    { x: 20, width: 574, height: 50, ...place },
    input('txtSearch', { ...field, width: 440, maxChars: 16, prompt: '输入你要查询的帮派编号' }),
    button('btnSearch', { ...look.sideButton, ...rowButton, label: '查询', right: 0, centerY: 0 }),
  );

/** A member's head with the badge of his position. */
export const memberHead = (place: Props<Box>) =>
  box(
    '',
    { width: 84, height: 84, ...place },
    portrait('portrait'),
    image('imgPosition', { centerX: 0, bottom: -5, mouseEnabled: false }),
  );

/** The flag, name, level, number and headcount of a guild. */
export const guildCard = [
  image('imgFlag', { x: 12, y: 12, width: 112, height: 112 }),
  label('lblLegionName', { ...heading, fontSize: 30, x: 138, y: 14, width: 256 }),
  label('txtLegionId', { fontSize: 21, x: 138, y: 58 }),
  label('lblLv', { ...accent, fontSize: 24, centerX: -219, y: 128 }),
  label('', { ...muted, text: '成员', right: 84, y: 20 }),
  label('lblNum', { right: 16, y: 18 }),
] as const;
