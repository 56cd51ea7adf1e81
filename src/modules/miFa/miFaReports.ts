import { MiFaConfig } from '#data/skills/MiFaConfig';
import { ReportManager } from '#modules/report/ReportManager';
import type { ArcaneVO } from '#proto';
import { ART_TYPES, getWearVO } from './miFaRules';

export function reportWorn({ id, level, stage, markId }: ArcaneVO): void {
  if (!globalThis.analytics) return;
  const seals = markId.map(mark => mark.id).filter(seal => seal > 0);
  ReportManager.event('wuji_sned_into_battle', { wuji_id: id, wuji_level: level, wuji_tupo: stage, wuji_yinji: seals });
}

export function reportDraw(type: number, repeated: readonly number[]): void {
  if (!globalThis.analytics) return;
  ReportManager.event('recruit_wuji', {
    recruit_wuji_type: type,
    recruit_wuji_cost: MiFaConfig.getInstance().costNum,
    recruit_wuji_id: repeated,
  });
}

export function reportGrowth(): void {
  const properties = ART_TYPES.flatMap(type => {
    const { msgVO, pzVO } = getWearVO(type);
    return [
      [`wuji_level${type}`, msgVO?.level ?? 0],
      [`wuji_jieshu${type}`, msgVO?.stage ?? 0],
      [`wuji_color${type}`, pzVO?.quality ?? 0],
    ];
  });
  ReportManager.event('wuji_sned_levelup', Object.fromEntries(properties));
}
