import { LanguageManager } from '#core/text/LanguageManager';
import { FuncOpenManager } from '#data/progress/FuncOpenManager';
import { RoleConst } from '#data/roles/RoleConst';

/** Who reads tables before the role logs in, one in each frame. Those below may need what those above have read. */
export const configReaders: readonly (() => void)[] = [
  () => RoleConst.init(),
  () => LanguageManager.init(),
  () => FuncOpenManager.getInstance().init(),
];
