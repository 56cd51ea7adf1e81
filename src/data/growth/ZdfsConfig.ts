import { ConfigManager } from '#core/resources/ConfigManager';
import { baseRow } from '#core/resources/rows';
import { single } from '#core/Singleton';
import type { ZdfsMain_C } from '#proto';

/** The row of the table "zeDaoFeiShengBase". */
const zeDaoFeiShengBase = {
  /** How often a day the path may be chosen anew, and the diamonds that it costs. */
  resetNum: 0,
  xianYuCsm: 0,
  /** The passive skills of the immortal and of the demon path. */
  xSkillId: 0,
  mSkillId: 0,
};

/** The choice of a path: its rules, and what the server last said of the ascension and the three bodies. */
export class ZdfsConfig {
  static getInstance(): ZdfsConfig {
    return single(ZdfsConfig);
  }

  readonly obj = baseRow(ConfigManager.zeDaoFeiShengBase, zeDaoFeiShengBase);
  msg: ZdfsMain_C | undefined;
}
