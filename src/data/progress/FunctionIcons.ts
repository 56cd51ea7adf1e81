import { ConfigManager } from '#core/resources/ConfigManager';
import { fileUnder } from '#core/resources/rows';
import { GameParams } from '#launch/GameParams';
import { FunctionConst } from '#tables/FunctionConst';
import { PlatformConst } from '#tables/PlatformConst';
import { FuncIconConfigVO, type FunctionIconRow } from './FuncIconConfigVO';

type Icons = Map<number, FuncIconConfigVO[]>;

/** Icons that the table does not place stand behind all others. */
const LAST = 9999;
/** Portals without a page of their own have their welfare icon among the others. */
const WITHOUT_PAGE = [PlatformConst.PF_JESTROV, PlatformConst.PF_OSTREV, PlatformConst.PF_TURVEL];

function parentOf({ id, parentIcon = 0 }: FunctionIconRow): number {
  const isFree = id === FunctionConst.FUNCTION_PLATFORM_WELFARE && GameParams.isPlatform(WITHOUT_PAGE);
  return isFree ? 0 : parentIcon;
}

/** The icons of the main screen: a bar of them can be unfolded and folded away. */
export class FunctionIcons {
  /** What the unfolded bar shows and what the folded one does, by row. */
  readonly showIconAreaDic: Icons = new Map();
  readonly hideIconAreaDic: Icons = new Map();
  /** By function, the icons of the unfolded bar. */
  readonly funcIconVODic = new Map<number, FuncIconConfigVO>();
  /** By function, the icons that go when the bar is folded. */
  readonly hideIconDic = new Map<number, FuncIconConfigVO>();
  /** By parent icon, the icons that it holds. */
  readonly secIconDic: Icons = new Map();

  /** Reads the table. Functions that the client opens itself have an icon also when it does not name them. */
  init(isOpen: (id: number) => boolean, ownFunctions: readonly number[]): void {
    const rows = ConfigManager.getJsonList<FunctionIconRow>(ConfigManager.FUNCTION_ICON_CONFIG);
    for (const row of rows) this.#place(row, isOpen(row.id));
    const folded = new Set([...this.hideIconAreaDic.values()].flat());
    for (const [id, icon] of this.funcIconVODic) if (!folded.has(icon)) this.hideIconDic.set(id, icon);
    ownFunctions.forEach((id, index) => {
      const own = Object.assign(new FuncIconConfigVO(), { id, line: 1, number: LAST + index });
      if (!this.funcIconVODic.has(id)) this.showIconAreaDic.get(1)?.push(own);
    });
  }

  /** A row of the folded bar repeats an icon of the unfolded one. It counts only behind that one's row. */
  #place(row: FunctionIconRow, isOpen: boolean): void {
    const isFolded = !!row.showState && row.showState !== 1;
    const icon = this.funcIconVODic.get(row.id) ?? (isFolded ? undefined : this.#make(row, isOpen));
    if (icon) fileUnder(isFolded ? this.hideIconAreaDic : this.showIconAreaDic, row.line ?? 0, icon);
  }

  #make(row: FunctionIconRow, isOpen: boolean): FuncIconConfigVO {
    const { id, line = 0, number = 0, text = '', tipsText = '', windID = 0, isPlatForm = 0, effectStatus = 0 } = row;
    const parentIcon = parentOf(row);
    const values = { id, line, number, text, tipsText, windID, isPlatForm, effectStatus, parentIcon, isOpen };
    const icon = Object.assign(new FuncIconConfigVO(), values);
    this.funcIconVODic.set(id, icon);
    if (parentIcon) fileUnder(this.secIconDic, parentIcon, icon);
    return icon;
  }
}
