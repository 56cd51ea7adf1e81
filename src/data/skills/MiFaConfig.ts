import { ConfigManager } from '#core/resources/ConfigManager';
import { baseRow, groupBy, highest, numberPairsOf, pairsOf, rowsBy } from '#core/resources/rows';
import { single } from '#core/Singleton';
import type { ArcaneMain_C, ArcaneVO, ArcaneZuHeVO, MarkWearVO } from '#proto';

/** What holds for all arts: the row of the table "mifaBase". Lists read "key,value|key,value". */
const mifaBase = {
  /** By quality: how many seals an art can carry, and the name of the quality. */
  yinJicaoWei: '',
  qualityText: '',
  /** The level of an art that opens each place for a seal. */
  unlockCond: '',
  /** The diamonds that taking back all levels costs. */
  resetCsm: 0,

  /** What a draw costs, the goods by which the shop sells it, and the draws that an advertisement pays for. */
  callCsm: '',
  goodsId: 0,
  adFreeNumber: 0,
  /** The quality that comes for sure in the end, and the chances of all, in ten-thousandths. */
  quality: 0,
  callOddsShow: '',
};

/** A secret art: a row of the table "mifa". */
export interface MiFaRow {
  readonly id: number;
  readonly type: number;
  readonly quality: number;
  readonly name: string;
  /** Its name as a picture. */
  readonly resId: number | string;
  /** The item that stands for its fragments. */
  readonly upPropCsm: number;
  readonly skillId: number;
}

/** A level of arts: a row of the table "mifaLv". */
export interface MiFaLevelRow {
  readonly lv: number;
  /** The two costs of the next level. */
  readonly PropCsm?: string;
  readonly moneyCsm?: string;
  readonly att?: string;
}

/** A stage of arts: a row of the table "mifaClass". */
export interface MiFaStageRow {
  readonly order: number;
  /** The last level at this stage. */
  readonly lvMax: number;
  readonly skillLv: number;
  /** The fragments that the next stage costs. */
  readonly debrisCsm: number;
}

/** A type of arts: a row of the table "mifalattice". */
export interface MiFaTypeRow {
  readonly latticeType: number;
  readonly text?: string;
}

/** A row of the table "mifaYinJi". */
export interface SealRow {
  readonly id: number;
  readonly propsId: number;
  readonly quality: number;
  readonly att?: string;
}

/** An entry of the handbook: a row of the table "mifaTujian". */
export interface HandbookRow {
  readonly id: number;
  readonly name: string;
  readonly att: string;
  /** By how much its attribute grows with each level. */
  readonly upAtt: number;
}

export interface HandbookLevelRow {
  readonly lv: number;
  /** The stage that all arts of an entry must have reached. */
  readonly miFaLv: number;
}

/** The secret arts: their tables, those of the player, and the combination that he fights with. */
export class MiFaConfig {
  static getInstance(): MiFaConfig {
    return single(MiFaConfig);
  }

  /** The skills of all arts, once they are asked for. */
  static get SKILL(): ReadonlySet<number> {
    return MiFaConfig.getInstance().#skills;
  }

  static initMiFaSkill(): void {
    const config = MiFaConfig.getInstance();
    for (const { skillId } of config.miFaDic.values()) config.#skills.add(skillId);
  }

  readonly obj = baseRow(ConfigManager.mifaBase, mifaBase);
  readonly qualityNumDic = numberPairsOf(this.obj.yinJicaoWei);
  readonly yinUnlockDic = numberPairsOf(this.obj.unlockCond);
  readonly qualityName: ReadonlyMap<number, string> = pairsOf(this.obj.qualityText);

  readonly miFaDic: ReadonlyMap<number, MiFaRow> = rowsBy(ConfigManager.mifa, 'id');
  readonly miFaTypeDic: ReadonlyMap<number, readonly MiFaRow[]> = groupBy(this.miFaDic.values(), 'type');
  readonly lvDic: ReadonlyMap<number, MiFaLevelRow> = rowsBy(ConfigManager.mifaLv, 'lv');
  readonly maxLv = highest(this.lvDic);
  readonly stageDic: ReadonlyMap<number, MiFaStageRow> = rowsBy(ConfigManager.mifaClass, 'order');
  readonly maxStage = highest(this.stageDic);
  readonly gridDic: ReadonlyMap<number, MiFaTypeRow> = rowsBy(ConfigManager.mifalattice, 'latticeType');
  readonly gridIds: readonly number[] = [...this.gridDic.keys()];
  readonly yinJiDic: ReadonlyMap<number, SealRow> = rowsBy(ConfigManager.mifaYinJi, 'id');
  readonly tuJianDic: ReadonlyMap<number, HandbookRow> = rowsBy(ConfigManager.mifaTujian, 'id');
  readonly tuJianLvDic: ReadonlyMap<number, HandbookLevelRow> = rowsBy(ConfigManager.mifaTujianLv, 'lv');
  readonly maxTuJianLv = highest(this.tuJianLvDic);

  /** What the player has. The windows of the arts keep it. */
  msg: ArcaneMain_C | undefined;
  /** The combination in use. */
  fightId = 1;
  /** The page that the window of the arts opens with: 1 the draw, 2 the handbook. */
  openType = 0;

  /** The tokens that the last draw cost. */
  costNum = 0;

  readonly #skills = new Set<number>();

  /** An art of the player. */
  getMsgVO(id: number): ArcaneVO | undefined {
    return this.msg?.arcanes.find(art => art.id === id);
  }

  /** What a place for a seal holds. */
  getMarkWearVO(grid: number, art: Pick<ArcaneVO, 'markId'> | null | undefined): MarkWearVO | undefined {
    return art?.markId.find(mark => mark.grid === grid);
  }

  /** Whether the player owns a seal for a type of arts. */
  getMartVOList(type: number): boolean {
    return !!this.msg?.marks.some(mark => mark.type === type);
  }

  /** Whether a seal can be put on an art now. */
  checkYingJiRed({ quality, type }: MiFaRow, art: Pick<ArcaneVO, 'level' | 'markId'>): boolean {
    const places = Math.min(2, Math.max(1, this.qualityNumDic.get(quality) ?? 0));
    const isFree = (grid: number) => {
      const unlocked = this.yinUnlockDic.get(grid) ?? Number.POSITIVE_INFINITY;
      return grid <= places && art.level >= unlocked && !this.getMarkWearVO(grid, art)?.id;
    };
    return (isFree(1) || isFree(2)) && this.getMartVOList(type);
  }

  /** The arts of the combination in use, 0 for empty places. The list is the combination's own. */
  getFightIds(): number[] {
    const active = this.#active.at(-1);
    if (!active) return [];
    this.fightId = active.id;
    return active.keyIds;
  }

  /** Whether an art is in the combination in use. */
  checkGou(id: number): boolean {
    return this.#active.some(({ keyIds }) => keyIds.includes(id));
  }

  /** Whether there is no place left in it. */
  checkChooseMax(): boolean {
    return !this.checkGou(0);
  }

  /** Puts an art on the first empty place with 1, and takes it out with any other operation. */
  setFightId(id: number, operation: number): void {
    const [before, after] = operation === 1 ? [0, id] : [id, 0];
    const keyIds = this.#active.find(combination => combination.keyIds.includes(before))?.keyIds;
    if (keyIds) keyIds[keyIds.indexOf(before)] = after;
  }

  get #active(): ArcaneZuHeVO[] {
    return this.msg?.zuHeList.filter(({ status }) => status === 1) ?? [];
  }
}
