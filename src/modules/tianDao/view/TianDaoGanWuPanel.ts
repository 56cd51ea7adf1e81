/*
 * Runs the comprehension of one sub-type. showInfo turns the server's state into slots, from which
 * the costs, the buttons and the warnings are derived. Actions go out through the module, and the
 * page changes when an answer is shown, not when a button is pressed. Comprehending checks the
 * costs first, then the player's intercept, and asks before attributes are lost.
 */
import { ConvertUtil } from '#core/text/ConvertUtil';
import { HtmlUtil } from '#core/text/HtmlUtil';
import { Shortfall } from '#data/bag/Shortfall';
import { ItemConfig } from '#data/items/ItemConfig';
import type { AttributeVO, TiandaoAttrVO, TiandaoGanwuMain_C, TiandaoLockAttr_C } from '#proto';
import { ClientConst } from '#tables/ClientConst';
import { TimeLimitPackType } from '#tables/Enumerations';
import { RedID } from '#tables/RedID';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { followBag } from '#ui/items/followBag';
import { showItemIcon } from '#ui/items/showItemIcon';
import { Question } from '#ui/messages/Question';
import { SingleAlert } from '#ui/messages/SingleAlert';
import { type SubTypeVO, TianDaoData } from '../TianDaoData';
import type { TianDaoModule } from '../TianDaoModule';
import { TianDaoGanWuDetail } from './TianDaoGanWuDetail';
import { TianDaoGanWuItem } from './TianDaoGanWuItem';
import { TianDaoLanJie } from './TianDaoLanJie';
import { turnRings } from './turnRings';
import { type Slot, TianDaoGanWuPanelUI } from './ui/TianDaoGanWuPanelUI';

/** The actions of `TiandaoGanwu_S`. */
const Action = { COMPREHEND: 1, REPLACE: 2 };
const LOCK_QUESTION = '锁定后，下次感悟才会锁定当前属性。是否锁定？';

/**
 * The empty array makes flatMap drop places without a new attribute.
 */
const pendingOf = ({ pending }: Slot) => (pending?.attr?.key ? pending : []);
/**
 * Two missing attributes count as the same.
 */
const isSame = (one?: AttributeVO, other?: AttributeVO) => one?.key === other?.key && one?.value === other?.value;

/** The slots of one sub-type. Here new attributes are drawn for them, and taken or discarded. */
export class TianDaoGanWuPanel extends TianDaoGanWuPanelUI {
  sub: SubTypeVO | undefined;

  readonly #data = TianDaoData.getInstance();
  readonly #warning = new SingleAlert();
  readonly #lockQuestion = new Question('goAhead');
  #state: TiandaoGanwuMain_C | undefined;
  #slots: readonly Slot[] = [];
  #intercept?: TianDaoLanJie;
  #details?: TianDaoGanWuDetail;

  constructor(private readonly module: TianDaoModule) {
    super();
    const { costItemVO, lockItemVO } = this.#data;
    // The sub-type is read at the click and not here, since it is still undefined while the panel
    // is built and changes with each showInfo.
    const withSub = (act: (sub: SubTypeVO) => unknown) => () => this.sub && act(this.sub);
    showItemIcon(this.icon1, costItemVO);
    showItemIcon(this.icon2, lockItemVO);
    this.btnAdd1.clickHandler = () => Shortfall.showSource(costItemVO.tempId);
    this.btnAdd2.clickHandler = () => Shortfall.showSource(lockItemVO.tempId);
    this.btn_gw.clickHandler = withSub(sub => this.#comprehend(sub));
    this.btn_th.clickHandler = withSub(sub => this.#send(sub, Action.REPLACE));
    // The popups are built at their first use and then kept.
    this.btn_lj.clickHandler = withSub(sub => (this.#intercept ??= new TianDaoLanJie()).showInfo(sub));
    this.btn_xiang.clickHandler = withSub(({ type }) => (this.#details ??= new TianDaoGanWuDetail()).showInfo(type));
    this.infoPanel.cell = TianDaoGanWuItem;
    this.infoPanel.onButton(
      row => row.lockBox,
      ({ current }) => current && this.#toggleLock(current),
    );
    followBag(this, () => this.refreshCost(), { currencies: false });
    this.on('leave', this, this.#rest);
  }

  /**
   * Draws the page anew from a whole state, whether it is the first for this sub-type or follows
   * an action.
   */
  showInfo(state: TiandaoGanwuMain_C): void {
    const { type, subType, attrs, chabgeAttrs } = state;
    const done = this.#data.getGanWuCount(subType);
    this.#state = state;
    this.sub = this.#data.getSubTypeVO(type, subType);
    // There is one slot per unlock step of the sub-type, so slots that are still closed appear
    // too. An unknown sub-type gives none.
    this.infoPanel.array = this.#slots = (this.sub?.unlockArr ?? []).map(({ num }, place) => {
      // Current attributes are taken by position from 0, but pending ones by their index from 1.
      // Place 0 thus pairs attrs[0] with the pending entry of index 1.
      return {
        current: attrs[place],
        pending: chabgeAttrs.find(({ index }) => index === place + 1),
        done,
        opensAt: num,
      };
    });
    // Depends on the slots assigned just above. With nothing pending there is nothing to take.
    this.btn_th.disabled = !this.#pending.length;
    if (this.sub) this.#showRing(this.sub);
    this.refreshCost();
  }

  onLockBack({ index, action }: TiandaoLockAttr_C): void {
    // The answer may come after the page was left or has moved to other slots, and is then
    // dropped.
    const slot = this.#state?.attrs.find(one => one.index === index);
    if (!slot || !this.onStage) return;
    // Changes the record within the kept state, so that drawing it again updates both the lock
    // icon and the cost.
    slot.lock = action;
    this.showInfo(this.#state!);
  }

  refreshCost(): void {
    const { costItemVO, lockItemVO } = this.#data;
    // Each locked slot adds its price: two locks at 1 each need 2. With none locked the second
    // cost is hidden, which also keeps it out of the check before a comprehension.
    const locked = this.#slots.filter(({ current }) => current?.lock === 1).length;
    this.boxNeed1.showCost(costItemVO.tempId, costItemVO.needNum);
    this.boxNeed2.showCost(lockItemVO.tempId, lockItemVO.needNum * locked);
    this.boxNeed2.visible = locked > 0;
    // The owned amounts are read from the cost boxes, so showCost has to run first.
    this.txt_val1.text = ConvertUtil.tranWanAndYi(this.boxNeed1.ownNum);
    this.txt_val2.text = ConvertUtil.tranWanAndYi(this.boxNeed2.ownNum);
    RedPointUtil.showRedOn(this.btn_gw, RedPointUtil.hasRedId(RedID.v26));
  }

  get #pending(): TiandaoAttrVO[] {
    return this.#slots.flatMap(pendingOf);
  }

  /** New attributes that another comprehension discards. What a place has already, as a locked one does, it keeps. */
  get #losable(): TiandaoAttrVO[] {
    // A place that holds 9 and is offered 9 of the same key loses nothing, but one that holds 8
    // would lose the better offer.
    return this.#slots.filter(({ current, pending }) => !isSame(current?.attr, pending?.attr)).flatMap(pendingOf);
  }

  #showRing({ type, subType, name }: SubTypeVO): void {
    this.bg2.skin = `res/ui/tianDao/img_quan${type}.png`;
    this.quanBg.skin = `tianDao/img_ball${type}.png`;
    this.imgName.skin = `tianDao/img_${subType}.png`;
    this.name1.skin = `tianDao/img_title${type}.png`;
    this.name2.skin = `tianDao/img_${type}_${this.#data.fsId}.png`;
    this.txt_name.text = name;
    turnRings([this.quanBox], true);
  }

  #comprehend(sub: SubTypeVO): void {
    // Ignores further clicks while a comprehension is under way, so a double click pays once.
    if (this.module.isComprehending) return;
    // Finds the first visible cost that is not covered. Its source is shown then and nothing is
    // sent.
    const missing = [this.boxNeed1, this.boxNeed2].find(cost => cost.visible && !cost.enough);
    const send = () => this.#send(sub, Action.COMPREHEND);
    if (missing) missing.openGetWay();
    else if (!this.#data.checkGanWuState(sub, this.#losable)) send();
    else {
      const loss = HtmlUtil.font('继续感悟将失去该属性！', ClientConst.RED, 26);
      // The request goes out only from the yes handler, so closing the warning keeps the pending
      // attributes.
      this.#warning.show(`有满足拦截条件的属性未替换，是否继续感悟？${loss}`, { yesHandler: send });
    }
  }

  #send({ type, subType }: SubTypeVO, action: number): void {
    this.module.onTiandaoGanwu_S(type, subType, action, this.#data.fsId);
  }

  #toggleLock({ index, lock }: TiandaoAttrVO): void {
    // A row exists only if the sub-type was found, so it is set here.
    const { type, subType } = this.sub!;
    // Sends the state wanted: 1 for a slot that is not locked, 0 for one that is.
    const send = () => this.module.onTiandaoLockAttr_S(type, subType, index, this.#data.fsId, +(lock !== 1));
    // Unlocking goes ahead without a question, as does locking once the player has silenced it.
    if (lock === 1 || this.#lockQuestion.isSilenced) send();
    else this.#lockQuestion.ask(LOCK_QUESTION, () => this.#lockIfPaid(send), { window: this });
  }

  #lockIfPaid(send: () => void): void {
    const { tempId, needNum } = this.#data.lockItemVO;
    // If the bag holds too few, no lock is sent. The gift is offered and the source of the item
    // shown instead.
    if (ItemConfig.getNumByTempId(tempId) >= needNum) {
      send();
      return;
    }
    Shortfall.offerGift(TimeLimitPackType.FIVE_HANG);
    Shortfall.showSource(tempId);
  }

  #rest(): void {
    turnRings([this.quanBox], false);
    // The warning is about this page's pending attributes, so it must not outlast the page.
    this.#warning.close();
  }
}
