import { ConfigManager } from '#core/resources/ConfigManager';
import { single } from '#core/Singleton';

/** The two looks of one piece of clothing. */
interface SexVariants {
  readonly man: number;
  readonly woman: number;
}

interface VariantRow {
  readonly manId: number;
  readonly womenId: number;
  readonly man1Id: number;
  readonly women2Id: number;
}

const JOBS = 5;

function file(variants: Map<number, SexVariants>, man: number, woman: number): void {
  variants.set(man, { man, woman }).set(woman, { man, woman });
}

class Variants {
  /** By job, then by either of the two ids. */
  readonly byJob = Array.from({ length: JOBS }, () => new Map<number, SexVariants>());
}

/** Names of jobs and realms, and the looks that differ by sex. */
export class RoleConst {
  static readonly jobName: Readonly<Record<number, string | undefined>> = {
    0: '通用',
    1: '剑仙',
    2: '龙女',
    3: '神猴',
  };
  static readonly stageName: Readonly<Record<number, string | undefined>> = {
    1: '炼气期',
    2: '筑基期',
    3: '金丹期',
    4: '元婴期',
    5: '化神期',
    6: '炼虚期',
    7: '合体期',
    8: '大乘期',
    9: '真仙期',
    10: '天仙期',
    11: '玄仙期',
  };

  static get resSexDic(): readonly Map<number, SexVariants>[] {
    return single(Variants).byJob;
  }

  static init(): void {
    for (const row of ConfigManager.getJsonList<VariantRow>(ConfigManager.DENATURATION)) {
      file(RoleConst.resSexDic[1]!, row.manId, row.womenId);
      file(RoleConst.resSexDic[4]!, row.man1Id, row.women2Id);
    }
  }

  /** The id that suits a sex: 1 is male, anything else female. Most looks have one id only. */
  static getResIdBySex(id: number, sex: number, job = 1): number {
    const variants = RoleConst.resSexDic[job]?.get(id);
    if (!variants) return id;
    return sex === 1 ? variants.man : variants.woman;
  }
}
