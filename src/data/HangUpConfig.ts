import { ConfigManager } from '#core/resources/ConfigManager';
import { single } from '#core/Singleton';

/** An attribute that a filter can ask for. Without a name any will do. */
export interface FilterOption {
  readonly label: string;
  readonly name: string;
}

/** A row of the table "quickProp": an item that a new player finds among the shortcuts. */
export interface QuickPropRow {
  readonly id: number;
  readonly slot: number;
}

/** A row of the table "buyPotions". */
export interface PotionRow {
  readonly uId: number;
  /** Its place in the table. */
  index: number;
}

/** What the settings of automatic play can be chosen from. */
export class HangUpConfig {
  /** What some settings ask of the player: levels of VIP, and ranks. */
  static readonly autoBuyVip = { level: 0 };
  static readonly autoXPVip = { tableId: 999_999 };
  static readonly autoUseVO = { id: 0 };
  static readonly autoHangVO = { tableId: 999_999 };

  static getInstance(): HangUpConfig {
    return single(HangUpConfig);
  }

  readonly prop1Data: readonly FilterOption[] = [
    { label: '任意', name: '' },
    { label: '击晕', name: 'jiYun' },
    { label: '暴击', name: 'baoJi' },
    { label: '连击', name: 'lianJi' },
    { label: '闪避', name: 'shanBi' },
    { label: '反击', name: 'fanJi' },
    { label: '吸血', name: 'xiXue' },
  ];
  readonly prop2Data: readonly FilterOption[] = [
    { label: '任意', name: '' },
    { label: '抗击晕', name: 'kJiYun' },
    { label: '抗暴击', name: 'kBaoJi' },
    { label: '抗连击', name: 'kLianJi' },
    { label: '抗闪避', name: 'kShanBi' },
    { label: '抗反击', name: 'kFanJi' },
    { label: '抗吸血', name: 'kXiXue' },
  ];
  /** The suits of the treasure armour. Its window fills them in. */
  suitBJData: FilterOption[] = [];
  readonly quickProps = ConfigManager.getJsonList<QuickPropRow>(ConfigManager.QUICKPROP);
  #potions: PotionRow[] | undefined;

  getMedicinConfig(): readonly PotionRow[] {
    this.#potions ??= ConfigManager.getJsonList<PotionRow>(ConfigManager.BUYPOTIONS).map((row, index) => ({
      ...row,
      index,
    }));
    return this.#potions;
  }
}
