import { DispatchManager } from '#core/schedule/DispatchManager';
import { ItemConfig } from '#data/items/ItemConfig';
import type { ItemVO } from '#data/items/ItemVO';
import { MiFaConfig, type MiFaRow } from '#data/skills/MiFaConfig';
import type { ArcaneDrawVO, ArcaneVO, ArcaneZuHeVO } from '#proto';
import { ModuleCommand } from '#tables/ModuleCommand';

/** What the cells of arts show: the player's record, unless he lacks the art, and its row. */
export interface ArtEntry {
  readonly msgVO?: ArcaneVO;
  readonly pzVO?: MiFaRow;
}

export const ART_TYPES = [1, 2, 3, 4];
/** The types of `ArcaneUp_S`. */
export const Growth = { STAGE: 1, LEVEL: 2 };

const COMBINATIONS = [1, 2, 3];

const config = () => MiFaConfig.getInstance();

export const placesOf = (keyIds: readonly number[]): number[] => (keyIds.length ? [...keyIds] : ART_TYPES.map(() => 0));

export const activeCombinations = (): ArcaneZuHeVO[] =>
  config().msg?.zuHeList.filter(({ status }) => status === 1) ?? [];

/** Three combinations, each with its places. Where the server names none as active, a missing first one is. */
export function completeCombinations(known: readonly ArcaneZuHeVO[]): ArcaneZuHeVO[] {
  const hasActive = known.some(({ status }) => status === 1);
  const completed = (id: number) =>
    known.find(one => one.id === id) ?? { id, keyIds: [], status: +(id === 1 && !hasActive) };
  const all = known.length < COMBINATIONS.length ? COMBINATIONS.map(completed) : known;
  return all.map(({ id, status, keyIds }) => ({ id, status, keyIds: placesOf(keyIds) }));
}

/** Puts a record in the place of its like, or behind the others. */
export function keepArt(art: ArcaneVO): void {
  const { msg } = config();
  if (!msg) return;
  const isKnown = !!config().getMsgVO(art.id);
  msg.arcanes = isKnown ? msg.arcanes.map(one => (one.id === art.id ? art : one)) : [...msg.arcanes, art];
}

/** Takes in what was drawn, and tells the ids of the arts that came as fragments. */
export function keepDrawn(results: readonly ArcaneDrawVO[]): number[] {
  const repeated: number[] = [];
  for (const { num, arcanes: art } of results) {
    if (!art) continue;
    const known = config().getMsgVO(art.id);
    if (known) known.num = art.num;
    else keepArt(art);
    if (known || num) repeated.push(art.id);
  }
  return repeated;
}

/** Empty for an art that the player lacks. */
export function ownedEntry(id: number): ArtEntry {
  const msgVO = config().getMsgVO(id);
  return { msgVO, pzVO: msgVO && config().miFaDic.get(id) };
}

export const ownedOfType = (type: number): ArcaneVO[] => config().msg?.arcanes.filter(art => art.type === type) ?? [];

/** Of several that are worn, the least grown. */
export function getWearVO(type: number): ArtEntry {
  const worn = ownedOfType(type).filter(({ wear }) => wear);
  const art = worn.sort((a, b) => b.stage - a.stage || b.level - a.level).at(-1);
  return art ? ownedEntry(art.id) : {};
}

/** All arts of a type: the worn one, the other owned ones from the best down, and then those still to be gained. */
export function entriesOfType(type: number): ArtEntry[] {
  const entries = (config().miFaTypeDic.get(type) ?? []).map(pzVO => ({ pzVO, msgVO: config().getMsgVO(pzVO.id) }));
  const owned = entries
    .flatMap(({ pzVO, msgVO }) => (msgVO ? { pzVO, msgVO } : []))
    .sort((a, b) => b.msgVO.wear - a.msgVO.wear || b.pzVO.quality - a.pzVO.quality || b.msgVO.level - a.msgVO.level);
  return [...owned, ...entries.filter(({ msgVO }) => !msgVO)];
}

/** What the step from a level to the next costs. Either cost may be missing. */
export function levelCosts(level: number): (ItemVO | undefined)[] {
  const row = config().lvDic.get(level);
  return [row?.PropCsm, row?.moneyCsm].map(text => (text ? ItemConfig.getInstance().getItemVoByStr(text) : undefined));
}

export function missingCost(level: number): ItemVO | undefined {
  return levelCosts(level).find(cost => cost && ItemConfig.getNumByTempId(cost.tempId, true) < cost.needNum);
}

/** All that was paid on the way to a level. */
export function refundOf(level: number): ItemVO[] {
  const costs = Array.from({ length: level - 1 }, (_, index) => levelCosts(index + 1).flatMap(cost => cost ?? []));
  return (ItemConfig.getInstance().getItemVOAdd(costs.flat()) ?? []).sort((a, b) => a.tempId - b.tempId);
}

/** Any art can be levelled, but only a worn one asks for it. */
export function asksForLevel({ wear, level, stage }: ArcaneVO): boolean {
  return wear === 1 && level < (config().stageDic.get(stage)?.lvMax ?? 0) && !missingCost(level);
}

export function isReadyToGrow(art: ArcaneVO | undefined): boolean {
  const stage = art && config().stageDic.get(art.stage);
  if (!stage || art.level >= config().maxLv) return false;
  const canBreakThrough = art.stage < config().maxStage && art.num >= stage.debrisCsm;
  return canBreakThrough || asksForLevel(art);
}

export const growthText = (art: ArcaneVO | undefined): string => (art ? `${art.stage}阶${art.level}级` : '0级');

export function sealItemOf(sealId: number): ItemVO | undefined {
  const row = config().yinJiDic.get(sealId);
  return row && ItemConfig.getInstance().itemVO(row.propsId);
}

/** Asks for the detail of an art. */
export function openArt(entry: ArtEntry | undefined): void {
  if (entry?.pzVO) DispatchManager.dispatchEventN(ModuleCommand.MI_FA_ITEM_CLICK_EVENT, entry);
}
