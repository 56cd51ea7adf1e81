import { GameData } from '#data/GameData';
import { ItemConfig } from '#data/items/ItemConfig';
import { PrivilegeCardConfig as Card, type PrivilegeCardRow } from '#data/offers/PrivilegeCardConfig';
import type {
  PrivilegeCardGet_C,
  PrivilegeCardMain_C,
  PrivilegeCardRefresh_C,
  PrivilegeCardVO,
  RechargeSuccess_C,
} from '#proto';
import { Cmd } from '#tables/Cmd';
import { RechargeType } from '#tables/Enumerations';
import { FunctionConst as F } from '#tables/FunctionConst';
import { FunctionUIConst as UI } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { RewardState } from '#ui/rewards/RewardState';
import { showRewards } from '../common/showRewards';
import { OfferModule } from '../offer/OfferModule';
import { MonthCard2 } from './view/MonthCard2';

const { MONTH, LIFE, QIANLONG2, QL_LT } = Card;
const EVERY_CARD = 0;
const BUNDLE_ID = 6008;

/** The cards that a purchase brings, by its id. */
const PURCHASES: Readonly<Record<number, readonly number[] | undefined>> = {
  6002: [MONTH],
  6003: [LIFE],
  6007: [QIANLONG2],
  [BUNDLE_ID]: [LIFE, QIANLONG2],
};

const rowOf = (type: number) => Card.getInstance().cardDic.get(type);

/** The month cards and the life card: each pays at once and daily, and switches privileges on. */
export class MonthCardModule extends OfferModule<MonthCard2> {
  protected readonly rechargeType = RechargeType.PRIVILEGE_CARD;

  /** A payment may end after the window has closed. */
  protected override initListeners(): void {
    this.addMessageListener(ModuleCommand.RECHARGE_SUCCESS, this.#grantPrivileges);
  }

  protected override onInit(): void {
    this.UIResUrls = ['proto/PrivilegeCardBuf.proto', 'res/ui/monthCard2.json'];
    this.addOpenWindowIds(UI.UI_MONTH_CARD, UI.UI_TIAN_FU_CARD, UI.UI_LIFE_CARD);
    this.addOpenWindowIds(
      F.FUNCTION_MONTH_CARD,
      F.FUNCTION_TIAN_FU_CARD,
      F.FUNCTION_LIFE_CARD,
      F.FUNCTION_PRIVILEGE_CARD,
    );
  }

  protected override onActive(): void {
    this.moduleUI ??= new MonthCard2(this);
  }

  protected override onOpen(): void {
    this.addSocketListener(Cmd.PrivilegeCardMain_C, this.onPrivilegeCardMain_C);
    this.addSocketListener(Cmd.PrivilegeCardGet_C, this.onPrivilegeCardGet_C);
    this.addSocketListener(Cmd.PrivilegeCardRefresh_C, this.onPrivilegeCardRefresh_C);
    super.onOpen();
  }

  ask(): void {
    this.askFor({ type: EVERY_CARD }, Cmd.PrivilegeCardMain_S);
  }

  /** Claims the day's reward if it is due, else buys or renews the card. Only the first purchase shows its price. */
  onBuy({ type, id, rmb, vo }: PrivilegeCardRow): void {
    if (vo?.state === RewardState.CLAIMABLE)
      this.sendOnceEach({ type }, Cmd.PrivilegeCardGet_S, Cmd.PrivilegeCardGet_C);
    else this.buy(id, rmb, !!vo?.state);
  }

  onBuyAll(): void {
    const bundle = rowOf(QL_LT);
    if (bundle) this.buy(BUNDLE_ID, bundle.rmb);
  }

  protected onBought(id: number): void {
    const items = ItemConfig.getInstance();
    showRewards(items.getItemVOAdd(PURCHASES[id]?.flatMap(type => items.getItemVoList(rowOf(type)?.openRew) ?? [])));
  }

  /** What the list of all cards leaves out is no longer on offer. The hunt and the mine ask for their card alone. */
  private onPrivilegeCardMain_C({ vos }: PrivilegeCardMain_C): void {
    if (vos.length > 1) for (const card of Card.getInstance().cards) card.vo = undefined;
    this.#keep(vos);
    this.moduleUI!.showInfo();
  }

  private onPrivilegeCardGet_C({ vo }: PrivilegeCardGet_C): void {
    if (!vo) return;
    this.#keep([vo]);
    showRewards(rowOf(vo.type)?.everydayRew);
    this.moduleUI!.showInfo(false);
  }

  /** The new month card takes the place of an old one that has run out, and either half of the bundle ends its sale. */
  private onPrivilegeCardRefresh_C({ vo: cards }: PrivilegeCardRefresh_C): void {
    const has = (...types: number[]) => cards.some(({ type }) => types.includes(type));
    const [month, bundle] = [rowOf(MONTH), rowOf(QL_LT)];
    const isNewMonthCard = has(QIANLONG2, QL_LT);
    this.#keep(cards);
    if (isNewMonthCard && month?.vo?.remainDay === 0) month.vo = undefined;
    if (bundle && has(QIANLONG2, LIFE, QL_LT)) bundle.vo = undefined;
    this.moduleUI!.showInfo(isNewMonthCard);
  }

  #keep(cards: readonly PrivilegeCardVO[]): void {
    for (const card of cards) {
      const row = rowOf(card.type);
      if (row) row.vo = card;
    }
  }

  #grantPrivileges({ type, typeId }: RechargeSuccess_C): void {
    if (type !== this.rechargeType) return;
    for (const card of PURCHASES[typeId] ?? []) GameData.roleVO[card === LIFE ? 'godPrivilege' : 'monthPrivilege'] = 1;
  }
}
