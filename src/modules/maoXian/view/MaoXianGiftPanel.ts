import { AdventureConfig, type ChapterRow, type StageRow } from '#data/progress/AdventureConfig';
import type { CopyMain_C } from '#proto';
import { stateOfGoal } from '#ui/rewards/RewardState';
import { claimedLast, type StageGift } from '#ui/rewards/StageGiftRow';
import type { MaoXianModule } from '../MaoXianModule';
import { linkToCard, showCardLine } from './cardLine';
import { MaoXianGiftPanelUI } from './ui/MaoXianGiftPanelUI';

function giftOf(row: StageRow | ChapterRow, { gkId, getIds }: CopyMain_C): StageGift {
  const { id, mapId } = row;
  const state = stateOfGoal(gkId > 0 && id <= gkId, getIds.includes(id));
  if ('nume' in row) return { id, mapId, state, nume: row.nume, rewards: row.checkpoint2 ?? '' };
  return { id, mapId, state, nume: `${row.chapter}-${row.xChapterNum}`, rewards: row.checkpoint3 ?? '' };
}

/** The gifts for stages and chapters. */
export class MaoXianGiftPanel extends MaoXianGiftPanelUI {
  constructor(module: MaoXianModule) {
    super();
    this._list.onButton(
      row => row.btn_get,
      ({ id }) => module.onCopyReward_S(id),
    );
    linkToCard(this.txt_link);
  }

  showInfo(): void {
    const { giftArr, msg } = AdventureConfig.getInstance();
    this._list.array = msg && claimedLast(giftArr.map(row => giftOf(row, msg)));
    showCardLine(this.txt_link);
  }
}
