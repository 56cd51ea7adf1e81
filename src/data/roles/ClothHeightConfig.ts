import { ConfigManager } from '#core/resources/ConfigManager';
import { single } from '#core/Singleton';

/** The size of a body's picture: a row of the table "clothHeight". */
export interface ClothHeightRow {
  /** The picture. */
  readonly id: number;
  readonly width: number;
  readonly height: number;
  readonly scale: number;
}

/** Knows how large bodies are, so that names and effects find their place. */
export class ClothHeightConfig {
  static get clothDic(): ReadonlyMap<number, ClothHeightRow> {
    return single(ClothHeightConfig).#byPicture;
  }

  /** Reads the table. */
  static init(): void {
    const rows = ConfigManager.getJsonList<ClothHeightRow>(ConfigManager.CLOTH_HEIGHT);
    single(ClothHeightConfig).#byPicture = new Map(rows.map(row => [Number(row.id), row]));
  }

  static getClothHeight(id: number | string): ClothHeightRow | undefined {
    return ClothHeightConfig.clothDic.get(Number(id));
  }

  /** Every mount is one on which the rider sits apart. */
  static isHorseSpec(_horseId: number): boolean {
    return true;
  }

  #byPicture: ReadonlyMap<number, ClothHeightRow> = new Map();
}
