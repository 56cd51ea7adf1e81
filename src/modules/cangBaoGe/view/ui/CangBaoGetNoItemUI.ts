import { data, label, layout } from '#engine';
import type { GuildTreasureShopVO } from '#proto';

const column = { anchorX: 0.5, centerY: 0, color: '#fbf9fa' } as const;

export class CangBaoGetNoItemUI extends layout(
  { width: 460, height: 44 },
  data<GuildTreasureShopVO>(),
  label('txt_name', { ...column, x: 120 }),
  label('txt_time', { ...column, x: 350 }),
) {}
