import { ConfigManager } from '#core/resources/ConfigManager';
import { baseRow, entriesOf, groupBy, numberOf, numbersOf, rowsBy, type TableRow } from '#core/resources/rows';
import { single } from '#core/Singleton';
import { attemptPrices, priceOfAttempt } from '#data/bag/attemptPrices';
import { PrivilegeCardConfig } from '#data/offers/PrivilegeCardConfig';
import type { HuntingMain_C, HuntingResult_C, PropsVO } from '#proto';

/** A kind of prey: a row of the table "huntingAnimal". */
export interface PreyRow {
  readonly id: number;
  readonly quality: number;
  readonly animalResId: number;
  /** The hits that kill it, and the seconds that it stays: "least,most". */
  readonly attackNum: number;
  readonly time: string;
  /** The fur that a kill shows. */
  readonly rew?: string;
  /** The items that it may bring, "id,id", and how many of each, "count|least,most". */
  readonly endRew?: string;
  readonly endRewBaseNum?: string;
}

/** A hunting ground: a row of the table "huntingGameLevels". */
export interface GroundRow {
  readonly barrierId: number;
  readonly sceneId: number;
  /** The seconds that a game takes. */
  readonly condition?: number;
  readonly grade: number;
  /** What it adds to the counts of items: "id,addition|…". */
  readonly rewUp?: string;
  /** How often each quality appears, in hundredths of a percent: "quality,chance|…". */
  readonly animalWeightShow?: string;
  /** What each attempt of a day costs, and the further ones of the card. */
  readonly cleanUseUp?: string;
  readonly extraCleanUseUp?: string;
}

/** Where prey stands in the play area, and how large. */
export interface SpawnPoint {
  readonly x: number;
  readonly y: number;
  readonly scale: number;
}

/** A piece of scenery. Its picture carries its place; the point tells what it covers. */
export interface SceneryPiece {
  readonly skin: string;
  readonly x: number;
  readonly y: number;
}

const FULL_SIZE = 10_000;

/** What the prey of a level stands on. */
export const groundPicture = ({ sceneId }: GroundRow) => `res/ui/huntGame/bg/${sceneId}.png`;

/** The tables of the hunt, and what the server has said of it. */
export class HuntConfig {
  static getInstance(): HuntConfig {
    return single(HuntConfig);
  }

  /** The purchase of the hunting card. */
  readonly cardId = 6005;
  readonly cardType = PrivilegeCardConfig.HUNT;
  /** `shootCD` is in ms, `addNum` the item that adds attempts; the last two are what the card adds. */
  readonly base = baseRow(
    'huntingBase',
    { rewShow: '', shootCD: 0, addNum: 0, rewUp: 0, animalWeightShow: 0 },
    'first',
  );
  readonly animDic = rowsBy<PreyRow>('huntingAnimal', 'id');
  readonly copyDic = rowsBy<GroundRow>('huntingGameLevels', 'barrierId');
  readonly copyIds = [...this.copyDic.keys()];
  readonly #points = rowsBy<TableRow>('huntingBaseXy', 'uId');
  readonly #pieces = groupBy(ConfigManager.getJsonList<TableRow>('huntingBlock'), 'id');

  mainMesg: HuntingMain_C | undefined;
  /** The result of the last game, until a sweep. */
  resultMesg: HuntingResult_C | undefined;

  getCopyMode(barrierId: number): GroundRow | undefined {
    return this.copyDic.get(barrierId);
  }

  getAnimById(id: number): PreyRow | undefined {
    return this.animDic.get(id);
  }

  getPointById(uId: number): SpawnPoint | undefined {
    const row = this.#points.get(uId);
    const [x = 0, y = 0] = numbersOf(row?.xy);
    return row && { x, y, scale: numberOf(row.animalRes) / FULL_SIZE };
  }

  getBlockByMap(sceneId: number): SceneryPiece[] {
    return (this.#pieces.get(sceneId) ?? []).map(({ uId, blockXy }) => {
      const [x = 0, y = 0] = numbersOf(blockXy);
      return { skin: `huntBlock${sceneId}/${uId}.png`, x, y };
    });
  }

  /** A new list, with the items of the preview first and in its order. */
  sortItems(stacks: readonly PropsVO[]): PropsVO[] {
    const first = entriesOf(this.base.rewShow).flatMap(
      ([id]) => stacks.find(({ templateId }) => templateId === Number(id)) ?? [],
    );
    return [...new Set([...first, ...stacks])];
  }

  /** The attempts of a day, those that are left with the extra ones, and what the next one costs. */
  attemptsOf({ barrierId, buyTq, count, propsNum }: HuntingMain_C): { allowance: number; left: number; price: number } {
    const ground = this.getCopyMode(barrierId);
    const prices = attemptPrices(ground?.cleanUseUp, buyTq ? ground?.extraCleanUseUp : '');
    const allowance = Math.max(0, ...prices.map(([attempt]) => attempt));
    const price = count > 0 ? priceOfAttempt(prices, Math.max(allowance - count, 0) + 1) : 0;
    return { allowance, left: Math.max(count, 0) + propsNum, price };
  }
}
