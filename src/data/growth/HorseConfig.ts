import { ConfigManager } from '#core/resources/ConfigManager';
import { highest, indexBy, indexByTwo, rising } from '#core/resources/rows';
import { single } from '#core/Singleton';
import { GameData } from '#data/GameData';
import { ClothConfig, type MountSkinRow } from '#data/roles/ClothConfig';
import type { HorseMain_C } from '#proto';

/** A mount: a row of the table "mountBasic". */
export interface MountRow {
  readonly id: number;
  readonly name: string;
  readonly skinId: number;
  /** Its special attribute. */
  readonly additionalAttKey?: string;
}

/** A point of a mount's growth: a row of the table "mountAtt". */
export interface MountLevelRow {
  /** The stage, and the level within it. */
  readonly level: number;
  readonly star: number;
  readonly att: string;
  /** The value of the special attribute, a percentage times 100. */
  readonly additionalAtt: number;
  /** What one step costs. */
  readonly prop?: string;
}

/** The mount: how it grows, and what it can look like. */
export class HorseConfig {
  static getInstance(): HorseConfig {
    return single(HorseConfig);
  }

  readonly #mounts = ConfigManager.getJsonList<MountRow>(ConfigManager.mountBasic);
  readonly dic = rising(indexBy(this.#mounts, 'id'));
  /** By stage, then by level. */
  readonly mountAttrDic = indexByTwo(ConfigManager.getJsonList<MountLevelRow>(ConfigManager.mountAtt), 'level', 'star');
  readonly maxStage = highest(this.mountAttrDic);
  readonly maxLevel = Math.max(0, ...[...this.mountAttrDic.values()].map(highest));

  readonly mountSkinDic = ClothConfig.getInstance().mountSkinDic;
  readonly clothLevelUpDic = ClothConfig.getInstance().clothLevelUpDic;
  /** The picture of the first mount, -1 when there is none. */
  readonly baseSkinId = this.#resOf(this.#mounts[0]) ?? -1;

  // The server's last word, the mount on show, where it stands and what comes next.
  msg: HorseMain_C | undefined;
  isMax = false;
  _nowObj: MountRow | undefined;
  _pzObj: MountLevelRow | undefined;
  _nextObj: MountLevelRow | null = null;

  /** Keeps the server's word, and looks up where the mount stands by it. */
  keep(msg: HorseMain_C): void {
    const { stage = 0, level = 0 } = msg.itemVO ?? {};
    this.msg = msg;
    this.isMax = stage === this.maxStage && level === this.maxLevel;
    this._nowObj = this.dic.get(highest(this.dic));
    this._pzObj = this.mountAttrDic.get(stage)?.get(level);
    this._nextObj = this.getNextObj(stage, level);
  }

  /** The picture of the mount that the role rides. */
  getHorseRes(): number {
    return this.#resOf(this.dic.get(GameData.roleVO.horseTid)) ?? this.baseSkinId;
  }

  /** The mount that has a picture. */
  getPzVOBySkinId(res: number): MountRow | null {
    return [...this.dic.values()].find(mount => this.#resOf(mount) === res) ?? null;
  }

  /** The next level, which may be the first of the next stage. */
  getNextObj(stage: number, level: number): MountLevelRow | null {
    return this.mountAttrDic.get(stage)?.get(level + 1) ?? this.getNextStageObj(stage);
  }

  getNextStageObj(stage: number): MountLevelRow | null {
    return this.mountAttrDic.get(stage + 1)?.get(1) ?? null;
  }

  /** The levels that are left of a stage. */
  getNeedLv(stage: number, level: number): number {
    return Math.max(0, this.getNeedMaxLv(stage) - level);
  }

  /** The last level of a stage. */
  getNeedMaxLv(stage: number): number {
    return highest(this.mountAttrDic.get(stage) ?? new Map());
  }

  /** The looks that the player can choose from. */
  getHuaXingPzList(): MountSkinRow[] {
    return [...this.mountSkinDic.values()].filter(({ condition }) => condition === 1);
  }

  getHorseSkin(skinId: number): MountSkinRow | undefined {
    return this.mountSkinDic.get(skinId);
  }

  #resOf(mount: MountRow | undefined): number | undefined {
    return mount && this.getHorseSkin(mount.skinId)?.res;
  }
}
