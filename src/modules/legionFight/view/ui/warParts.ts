import { part } from '#engine';
import { RoleDisplay } from '#ui/bodies/RoleDisplay';
import { look } from '#ui/controls/look';

export const figure = part(RoleDisplay);

export const light = { color: '#fbf9fa' } as const;
export const gilt = { ...look.outlined, font: 'KaiTi', color: '#ffe08a' } as const;
export const muted = { fontSize: 20, color: '#6f7d80' } as const;

export const tipPlate = { skin: 'common/img_tipsBg.png', sizeGrid: '14,14,14,14' } as const;
export const rows = { x: 20, width: 574, spaceY: 6, vScrollBarSkin: '' } as const;
export const help = { skin: 'common/img_notice.png', stateNum: 1, width: 42, height: 42 } as const;
