import { ConfigManager } from '#core/resources/ConfigManager';
import { indexBy, indexByTwo, rising, rowsBy } from '#core/resources/rows';
import { single } from '#core/Singleton';
import { NumberUtil } from '#core/text/NumberUtil';
import { GameData } from '#data/GameData';
import type { ClothSoulInfoVO, ClothSoulOpen_C } from '#proto';

/** How the player comes by a look. */
interface Gained {
  readonly name: string;
  readonly condition: number;
  readonly conParameter?: string | number;
}

/** An outfit: a row of the table "clothSoul". */
export interface ClothRow extends Gained {
  readonly skinId: number;
  /** The picture of the body; "man|woman" when they differ. */
  readonly res: number | string;
  /** 0 or nothing for every job. */
  readonly job: number;
  /** The tab of the wardrobe. */
  readonly showType: number;
  readonly index: number;
  /** The skills that come with it, joined by ",". */
  readonly skill?: string | number;
  skillIds?: readonly number[];
}

export interface TitleRow extends Omit<Gained, 'name'> {
  readonly id: number;
  readonly showType: number;
  /** Its animation; "man|woman" when they differ. */
  readonly res: number | string;
}

export interface MountSkinRow extends Gained {
  readonly skinId: number;
  readonly res: number;
  /** How high its rider sits. */
  readonly height: number;
  /** The item whose picture stands for it. */
  readonly showProp?: number;
}

/** What a level of an outfit or mount gives: a row of the table "clothSoulUp". */
export interface ClothLevelRow {
  readonly id: number;
  readonly lev: number;
  readonly attr?: string;
  readonly gradeAttribute?: string;
  readonly skill?: string;
}

/** A head, a frame round it or a chat bubble. */
export interface PortraitRow extends Gained {
  readonly skinId: number;
  readonly skinType: number;
  readonly job: number;
  readonly res: number;
  readonly grade?: number;
  readonly roleType?: number;
  readonly getDes?: string;
}

/** An entry of a wardrobe list: what the tables and what the server say of it. */
export interface WardrobeEntry<Row> {
  readonly pzVO: Row;
  readonly msgVO: ClothSoulInfoVO | undefined;
}

export interface BodyEntry extends WardrobeEntry<ClothRow> {
  readonly index: number;
  readonly status: number;
}

const isForRole = ({ job }: { readonly job: number }) => !job || job === GameData.roleVO.job;

/** What the player can wear and ride, and what of it the server says he has. */
export class ClothConfig {
  // Kinds of looks.
  static readonly CLOTH = 11;
  static readonly TITLE = 21;
  static readonly HORSE = 31;
  static readonly HEAD = 41;
  static readonly KUANG = 42;
  static readonly POP = 43;

  static getInstance(): ClothConfig {
    return single(ClothConfig);
  }

  readonly clothList = ConfigManager.getJsonList<ClothRow>(ConfigManager.clothSoul);
  readonly clothDic = rising(indexBy(this.clothList, 'skinId'));
  /** By each of their pictures. */
  readonly clothResDic = new Map(
    this.clothList.flatMap(row => `${row.res}`.split('|').map(res => [res, row] as const)),
  );
  readonly titleDic = rising(rowsBy<TitleRow>(ConfigManager.title, 'id'));
  readonly mountSkinList = ConfigManager.getJsonList<MountSkinRow>(ConfigManager.mountSkin);
  readonly mountSkinDic = rising(indexBy(this.mountSkinList, 'skinId'));
  /** How high one sits, by the mount's picture. */
  readonly horseHeight: ReadonlyMap<number, number> = new Map(
    this.mountSkinList.map(({ res, height }) => [Number(res), Number(height)]),
  );
  /** By look, then by level. */
  readonly clothLevelUpDic = indexByTwo(
    ConfigManager.getJsonList<ClothLevelRow>(ConfigManager.clothSoulUp),
    'id',
    'lev',
  );

  readonly #portraits = ConfigManager.getJsonList<PortraitRow>(ConfigManager.portrait);
  readonly headDic = this.#portraitsOf(ClothConfig.HEAD);
  readonly headKuangDic = this.#portraitsOf(ClothConfig.KUANG);
  readonly headPopDic = this.#portraitsOf(ClothConfig.POP);

  /** What the server last said of the wardrobe. */
  msg: ClothSoulOpen_C | undefined;
  /** The looks whose red mark the player has seen. */
  readonly redDic: Record<number, boolean> = {};

  /** The tables are read when this object is made. Whoever wants that early calls this. */
  initXml(): void {}

  /** The outfits of a tab that the role may wear: the worn one first, then those it has. */
  onGetBodyInfo(showType: number): BodyEntry[] {
    return [...this.clothDic.values()]
      .filter(row => isForRole(row) && row.showType === showType)
      .map(row => {
        const msgVO = this.getClothMsgVO(row.skinId);
        return { index: row.index, pzVO: row, msgVO, status: msgVO?.status ?? 0 };
      })
      .sort((a, b) => b.status - a.status || b.index - a.index);
  }

  /** Kind 1 gives the heads that the role may have, 2 the frames, any other the bubbles. */
  onGetHeadInfo(kind: number): WardrobeEntry<PortraitRow>[] {
    const portraits = { 1: this.headDic, 2: this.headKuangDic }[kind] ?? this.headPopDic;
    return [...portraits.values()].filter(isForRole).map(row => ({ pzVO: row, msgVO: this.getClothMsgVO(row.skinId) }));
  }

  onGetTitleInfo(showType: number): WardrobeEntry<TitleRow>[] {
    return [...this.titleDic.values()]
      .filter(row => row.showType === showType)
      .map(row => ({ pzVO: row, msgVO: this.getClothMsgVO(row.id) }));
  }

  /** What the server says of a look. */
  getClothMsgVO(id: number): ClothSoulInfoVO | undefined {
    return this.msg?.list.find(({ tempId }) => tempId === id);
  }

  /** The outfit with a picture, and its skills by rising id. */
  getClothByRes(res: number | string): ClothRow | undefined {
    const row = this.clothResDic.get(`${res}`);
    if (row) row.skillIds ??= NumberUtil.stringToNumArr(`${row.skill ?? ''}`).sort((a, b) => a - b);
    return row;
  }

  #portraitsOf(skinType: number): Map<number, PortraitRow> {
    const rows = this.#portraits.filter(row => row.skinType === skinType);
    return rising(indexBy(rows, 'skinId'));
  }
}
