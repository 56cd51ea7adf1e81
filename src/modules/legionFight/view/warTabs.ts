import { FunctionUIConst as UI } from '#tables/FunctionUIConst';

/** A tab of a side window, with the numbers of the pictures of its label and its title. */
export interface WarTab {
  readonly uiId: number;
  readonly label: string;
  readonly skin: number;
  readonly title: number;
  readonly redId?: number;
}

/** Each side window has the player's tab, then the guild's. */
export const WAR_TABS = {
  ranking: [
    { uiId: UI.UI_LEGION_FIGHT_PERSON_RANK, label: '个人排行', skin: 3, title: 8 },
    { uiId: UI.UI_LEGION_FIGHT_RANK, label: '帮派排行', skin: 4, title: 9 },
  ],
  rankGifts: [
    { uiId: UI.UI_LEGION_FIGHT_PERSON_RANK_GIFT, label: '个人奖励', skin: 3, title: 3, redId: 23000101 },
    { uiId: UI.UI_LEGION_FIGHT_RANK_GIFT, label: '帮派奖励', skin: 2, title: 4, redId: 23000102 },
  ],
  records: [
    { uiId: UI.UI_LEGION_FIGHT_PUBLIC_RECORD, label: '公告', skin: 1, title: 1, redId: 23000401 },
    { uiId: UI.UI_LEGION_FIGHT_RECORD, label: '帮派', skin: 2, title: 2, redId: 23000402 },
  ],
  successes: [
    { uiId: UI.UI_LEGION_FIGHT_PERSON_SUCCESS, label: '个人', skin: 5, title: 7, redId: 23000201 },
    { uiId: UI.UI_LEGION_FIGHT_SUCCESS, label: '帮派', skin: 2, title: 7, redId: 23000202 },
  ],
} satisfies Record<string, readonly WarTab[]>;
