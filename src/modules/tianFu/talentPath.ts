import { TalentLine, type TalentRow, type TianFuConfig } from './TianFuConfig';

/** A row of the list: the left talents of one stage, and one of the right line. Row 0 is the lowest. */
export interface PathRow {
  readonly arr: readonly TalentRow[] | undefined;
  readonly obj: TalentRow | undefined;
  readonly index: number;
}

/** How much of the path is filled, from 0 to 1: up to a stage's talents, among them, and on from them. */
export interface Fill {
  readonly entry: number;
  readonly between: number;
  readonly exit: number;
}

const share = (value: number) => Math.min(1, Math.max(0, value));

export function pathRows(config: TianFuConfig): PathRow[] {
  const groups = [...(config.dic.get(TalentLine.LEFT)?.values() ?? [])];
  const right = config.lineOf(TalentLine.RIGHT);
  const length = Math.max(groups.length, right.length);
  return Array.from({ length }, (_, index) => ({ arr: groups[index], obj: right[index], index }));
}

/** The first half of the way between two stages fills the exit of the lower one, the rest the entry of the upper one. */
export function fillAt(config: TianFuConfig, { talentType, talentId, hLevel }: TalentRow, stage: number): Fill {
  const before = config.getLastPzVO(talentType, hLevel)?.hLevel;
  const after = config.getNextPzVO(talentType, talentId)?.hLevel;
  if (stage < hLevel) {
    const entry = before === undefined ? stage / hLevel : (stage - before) / (hLevel - before) - 0.5;
    return { entry: share(entry), between: 0, exit: 0 };
  }
  if (stage === hLevel) return { entry: 1, between: 1, exit: 0 };
  const exit = after === undefined ? Number(talentType === TalentLine.LEFT) : (stage - hLevel) / ((after - hLevel) / 2);
  return { entry: 1, between: 1, exit: share(exit) };
}

/** The row of the wanted talent, else of one that can be activated, else the lower end of what is active. */
export function rowInFocus(config: TianFuConfig, rows: readonly PathRow[], wantedUid: number): number {
  const left = rows.flatMap(({ arr = [], index }) => arr.map(talent => ({ talent, index })));
  const right = rows.flatMap(({ obj, index }) => (obj ? [{ talent: obj, index }] : []));
  const wanted = [...left, ...right].find(({ talent }) => wantedUid > 0 && talent.uid === wantedUid);
  const ready = [left, right]
    .map(line => line.find(({ talent }) => !config.isActive(talent)))
    .find(next => next && config.canActivate(next.talent));
  const ends = [left, right].map(line => line.filter(({ talent }) => config.isActive(talent)).at(-1)?.index ?? 0);
  return (wanted ?? ready)?.index ?? Math.min(...ends);
}
