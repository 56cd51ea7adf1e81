import { notice1 } from '#core/globals';
import { TimeUtil } from '#core/text/TimeUtil';
import { upright } from '#core/text/wording';
import { GameData } from '#data/GameData';
import { GuideID } from '#data/progress/GuideID';
import { RoleGradeConfig } from '#data/roles/RoleGradeConfig';
import { Tween } from '#engine';
import type { TaoistCoupleTravel_C } from '#proto';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { SideWindow } from '#ui/layers/SideWindow';
import { DaoLvConfig } from '../DaoLvConfig';
import { BATCH, explain } from '../daoLvRules';
import type { TaoistCoupleTravelModule } from '../TaoistCoupleTravelModule';
import { DaoLvFly } from './DaoLvFly';
import { DaoLvMaybePanel } from './DaoLvMaybePanel';
import { DaoLvYouLiEndPanel } from './DaoLvYouLiEndPanel';
import { DaoLvYouLiItemUI } from './ui/DaoLvYouLiItemUI';
import { DaoLvYouLiPanelUI } from './ui/DaoLvYouLiPanelUI';

const HELP = 7020502;
const START = { x: 220, y: 692 };
/** By the number of the place, from 1. */
const PLACES = [
  { x: 411, y: 95, facesLeft: false },
  { x: 105, y: 164, facesLeft: true },
  { x: 481, y: 260, facesLeft: false },
  { x: 211, y: 387, facesLeft: true },
  { x: 427, y: 442, facesLeft: false },
  { x: 231, y: 569, facesLeft: true },
  { x: 58, y: 669, facesLeft: true },
];
const NOWHERE = { x: 0, y: 0, facesLeft: false };

const distanceTo = ({ x, y }: typeof START) => Math.hypot(x - START.x, y - START.y);
/** The third place is reached in 700 ms. */
const MS_PER_PIXEL = 700 / distanceTo(PLACES[2]!);

/** The map of the travels, over which the role flies to where the server sends him. */
export class DaoLvYouLiPanel extends DaoLvYouLiPanelUI {
  /** The window id by which the layers know it. */
  readonly _param = FunctionUIConst.UI_DAO_LV_YOU_LI;
  readonly traveller = new DaoLvFly();
  readonly placeTip = new SideWindow(() => new DaoLvMaybePanel());
  readonly result = new SideWindow(() => new DaoLvYouLiEndPanel());
  readonly #config = DaoLvConfig.getInstance();
  #stamina = 0;

  constructor(private readonly module: TaoistCoupleTravelModule) {
    super();
    this.#addPlaces();
    this.txt_time.format = seconds => `${TimeUtil.getTime0(seconds)}后恢复1点体力`;
    this.txt_time.endHandler = () => this.#countDown(0);
    this.btn_yl.on('click', this, this.#travel);
    this.btn_add.on('click', module, module.offerStamina);
    this.btn_check.on('click', this, this.#checkBatch);
    this.tanHao.on('click', this, () => explain(HELP));
    this.on('enter', this, this.#land).on('leave', this, () => this.#countDown(0));
    GuideID.regiestUI(GuideID.ID34, this.btn_yl);
  }

  /** `time` is the seconds until the next point of stamina, 0 when none is coming. */
  showInfo(num: number, time: number): void {
    this.updateCount(num);
    this.#countDown(time);
  }

  updateCount(num: number): void {
    this.#stamina = num;
    this.txt_num.text = `体力：${num}/${this.#config.tiLiObj.brawnMax}`;
  }

  /** The result comes up at the end of the flight, also when the page has been left. */
  onTravelBack(travel: TaoistCoupleTravel_C): void {
    const { x, y, facesLeft } = PLACES[travel.id - 1] ?? NOWHERE;
    this.updateCount(travel.num);
    this.#showButtons(false);
    this.addChild(this.traveller).move(START.x, START.y);
    this.traveller.face(facesLeft);
    const complete = () => {
      this.#land();
      this.result.open().showInfo(travel);
    };
    Tween.to(this.traveller, { x, y }, distanceTo({ x, y }) * MS_PER_PIXEL, { complete, beside: true });
  }

  #addPlaces(): void {
    for (const [index, row] of [...this.#config.baseDic.values()].slice(0, PLACES.length).entries()) {
      const plate = this.places.addChild(new DaoLvYouLiItemUI());
      plate.move(PLACES[index]!.x, PLACES[index]!.y);
      plate.landmark.skin = `daoLv/img_place${index + 1}.png`;
      plate.txt_name.text = upright(row.locationName);
      plate.on('click', this, () => this.placeTip.open().showInfo(row));
    }
  }

  #countDown(seconds: number): void {
    this.timgBg.visible = seconds > 0;
    if (seconds > 0) this.txt_time.countDown(seconds);
    else this.txt_time.stop();
  }

  #land(): void {
    this.traveller.removeSelf();
    this.#showButtons(true);
  }

  #showButtons(visible: boolean): void {
    for (const control of [this.btn_yl, this.valBox, this._eff]) control.visible = visible;
    if (visible && this.onStage) this._eff.play();
    else this._eff.stop();
  }

  #checkBatch(): void {
    const { location } = this.#config.tiLiObj;
    if (GameData.roleVO.stage >= location) return;
    const stage = RoleGradeConfig.getInstance().stageDic.get(location);
    if (stage) notice1(`境界达到${stage.gradeName}解锁十连游历`);
    this.btn_check.selected = false;
  }

  #travel(): void {
    if (this.#stamina <= 0) this.module.offerStamina();
    else this.module.onTaoistCoupleTravel_S(this.btn_check.selected ? Math.min(this.#stamina, BATCH) : 1);
  }
}
