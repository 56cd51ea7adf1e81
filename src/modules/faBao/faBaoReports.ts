import { FaBaoConfig } from '#data/growth/FaBaoConfig';
import { ReportManager } from '#modules/report/ReportManager';
import type { FabaoCall_C } from '#proto';
import { cellOf, tokensOf } from './faBaoRules';

export function reportLevelUp(): void {
  const config = FaBaoConfig.getInstance();
  const ids = config.getZuHeVO()?.ids;
  if (!ids) return;
  const places = [1, 2, 3].flatMap(place => {
    const { vo, pzVO } = cellOf(ids[place - 1] ?? 0);
    return [
      [`shenbing_level${place}`, vo?.level ?? 0],
      [`shenbing_color${place}`, pzVO?.quality ?? 0],
    ];
  });
  ReportManager.event('shenbing_levelup', { ...Object.fromEntries(places), shenbing_amount: config.msg?.list.length });
}

export function reportSummon({ type, item2 }: FabaoCall_C): void {
  if (!globalThis.analytics) return;
  ReportManager.event('recruit_shenbing', {
    recruit_shenbing_type: type,
    recruit_shenbing_cost: tokensOf(type),
    recruit_shenbing_id: item2.map(({ templateId }) => templateId),
  });
}

export function reportCarried(ids: readonly number[]): void {
  const carried = ids
    .flatMap(id => cellOf(id).vo ?? [])
    .map(({ id, level }) => ({ shenbing_id: id, shenbing_level: level, shenbing_star: 0 }));
  if (globalThis.analytics && carried.length) ReportManager.event('shenbing_sned_into_battle', carried);
}
