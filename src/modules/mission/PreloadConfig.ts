import { ConfigManager } from '#core/resources/ConfigManager';
import { groupBy, rowsBy } from '#core/resources/rows';
import { single } from '#core/Singleton';
import { GameData } from '#data/GameData';
import { SceneConst } from '#tables/SceneConst';

/** A row of the table "preloading": pictures that a main mission will need. */
interface PreloadRow {
  readonly id: number;
  /** The kind of role that needs them, 0 for all. */
  readonly sexjob?: number;
  readonly path: string;
  /** Values for the place "{0}" in the path, joined by ",". */
  readonly params?: string | number;
}

/** What each part of the scene may load early on a phone, by its own tables. */
const MOBILE_TABLES = [
  'preMap',
  'preEff',
  'preCloth',
  'preWeapon',
  'preWing',
  'preShield',
  'preHorse',
  'preDecorate',
] as const;
const FIRST_ACTIONS = ['0000', '0200', '0500'];
const CLOTHES = 2;

export type MobileTable = (typeof MOBILE_TABLES)[number];
type Row = Readonly<Record<string, unknown>> & { readonly id: number };

/** The sheet with one part of a body in one action. */
export function bodySheet(folder: string, clothId: number, action: string, part: number): string {
  return `${folder}${clothId}_${action}_${part}.json`;
}

/** Which pictures will be needed soon. */
export class PreloadConfig {
  static getInstance(): PreloadConfig {
    return single(PreloadConfig);
  }

  /** By main mission, what this role will need. */
  #missions: Map<number, PreloadRow[]> | undefined;
  readonly #mobile = new Map<MobileTable, ReadonlyMap<number, Row>>();

  getTaskLoadList(missionId: number): string[] | undefined {
    this.#missions ??= this.#readMissions();
    return this.#missions.get(missionId)?.flatMap(({ path, params }) => {
      if (!params) return [path];
      const values = `${params}`.split(',').filter(value => value !== '');
      return values.map(value => path.replace('{0}', () => value));
    });
  }

  /** A mission's pictures are loaded once. */
  deleteCfgById(missionId: number): void {
    this.#missions?.delete(missionId);
  }

  /** The clothes in which a role first appears. */
  createRolePreLoadRes(clothId = 0): string[] {
    if (!clothId) return [];
    return FIRST_ACTIONS.map(action => bodySheet(SceneConst.EquipPathName[2], clothId, action, CLOTHES));
  }

  initMobilePreLoad(): void {
    for (const table of MOBILE_TABLES) {
      this.#mobile.set(table, rowsBy<Row>(table, 'id'));
    }
  }

  getPreMobileVO(table: MobileTable, id: number): Row | undefined {
    return this.#mobile.get(table)?.get(id);
  }

  #readMissions(): Map<number, PreloadRow[]> {
    const { sex, job } = GameData.roleVO;
    const kind = 2 * job - (sex === 1 ? 0 : 1);
    const rows = ConfigManager.getJsonList<PreloadRow>(ConfigManager.PrestrainConfig);
    return groupBy(
      rows.filter(({ sexjob }) => !sexjob || sexjob === kind),
      'id',
    );
  }
}
