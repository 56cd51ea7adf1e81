import { single } from '#core/Singleton';
import { inUnits } from '#core/text/wording';
import { GongFaConfig } from '#data/growth/GongFaConfig';
import { AdventureConfig } from '#data/progress/AdventureConfig';

type Writer = (value: string | number) => string;

const asIs: Writer = value => `${value}`;

/** What the targets of limited time compare: how it is called, and how its values are written. */
export class PersonRankType {
  static getInstance(): PersonRankType {
    return single(PersonRankType);
  }

  readonly #kinds: Readonly<Record<number, readonly [name: string, write: Writer]>> = {
    1: ['参悟次数', asIs],
    2: ['关卡进度', value => AdventureConfig.getInstance().getGKNum(Number(value))],
    3: ['侠客总战力', inUnits],
    4: ['坐骑战力', inUnits],
    5: ['锻造次数', asIs],
    6: ['功法等级', value => GongFaConfig.getInstance().getStageLevels(Number(value))],
    7: ['合成次数', asIs],
    8: ['抽取次数', asIs],
    9: ['符文战力', inUnits],
    10: ['淬炼次数', asIs],
  };

  /** Writes the values of a kind. */
  getHandler(type: number): Writer | undefined {
    return this.#kinds[type]?.[1];
  }

  /** The title for the values of a kind. */
  getProgName(type: number): string | undefined {
    return this.#kinds[type]?.[0];
  }
}
