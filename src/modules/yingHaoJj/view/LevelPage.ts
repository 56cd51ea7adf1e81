import { ConvertUtil } from '#core/text/ConvertUtil';
import { NumberUtil } from '#core/text/NumberUtil';
import { ItemConfig } from '#data/items/ItemConfig';
import { eases, Tween } from '#engine';
import type { AssembleLvBoxVO, AssembleLvVO } from '#proto';
import type { MovieBitmap } from '#ui/animation/MovieBitmap';
import { SharedTextures } from '#ui/animation/SharedTextures';
import { levelOfInterest, type Tier } from '../assembleRules';
import type { YingHaoJjModule } from '../YingHaoJjModule';
import { playOnce } from './playOnce';
import { LevelPageUI } from './ui/LevelPageUI';
import { YingHaoJjFuLi } from './YingHaoJjFuLi';
import { YingHaoJjGiftPreview } from './YingHaoJjGiftPreview';
import { YingHaoJjItem1 } from './YingHaoJjItem1';

const MOVE_MS = 300;
const FLIGHT_MS = 500;
const LIST_HEIGHT = { whole: 653, aboveBox: 392 };

const short = ConvertUtil.tranWanAndYi;

function keepPlaying(movie: MovieBitmap, plays: boolean): void {
  movie.visible = plays;
  if (plays) movie.play();
  else movie.stop();
}

/** The points, the item that brings them, and the levels that they open. */
export class LevelPage extends LevelPageUI {
  readonly #tiers: Partial<Record<Tier, YingHaoJjFuLi>> = {};
  #preview: YingHaoJjGiftPreview | undefined;
  #share = 0;
  #isMoving = false;

  constructor(private readonly module: YingHaoJjModule) {
    super();
    this._list1.cell = YingHaoJjItem1;
    this._eff.dataProvider = this._eff2.dataProvider = SharedTextures.funcIconCircle;
    this._list1.follow(({ vo }) => vo.lv, { top: rows => levelOfInterest(rows.flatMap(row => row?.vo ?? [])) });
    this.itemBox.on('click', this, () => module.usePointItem() && this.nextBox.visible && this.#flyToBox());
    this.bxBox.on('click', this, this.#openBox);
    this.jinJieBox.on('click', this, () => this.#offer('advanced'));
    this.chaoZhiBox.on('click', this, () => this.#offer('super'));
    this.on('leave', this, this.#rest);
  }

  /** How full the bar is drawn. */
  get share(): number {
    return this.#share;
  }
  set share(value: number) {
    this.#share = value;
    this.jd.show(value, 1, '');
  }

  refresh(): void {
    const levels = this.module.state?.lv;
    if (!levels?.lvVO) return;
    const { score, nextScore, lv: nowLv, maxLv } = levels.lvVO;
    const isTop = nowLv >= maxLv;
    this.lock1.visible = !levels.advanced?.isBuy;
    this.lock2.visible = !levels.super?.isBuy;
    this.txt_jf.text = short(score);
    this.txt_needPoint.text = isTop ? '已满级' : `下级所需积分:${short(score)}/${short(nextScore)}`;
    if (!this.#isMoving) this.share = isTop ? 1 : NumberUtil.format0_1(score / nextScore);
    this.icon1.skin = `res/icon/big/${ItemConfig.getInstance().itemVO(levels.propsId)?.icon}.png`;

    const claim = () => {
      this._list1.startOver();
      this.module.onAssembleGetLvReward_S();
    };
    this._list1.height = isTop ? LIST_HEIGHT.aboveBox : LIST_HEIGHT.whole;
    this._list1.array = levels.lvRewards.map(vo => ({ vo, nowLv, maxLv, claim }));
    this.nextBox.visible = isTop;
    if (levels.box) this.#showBox(levels.box, maxLv);
    for (const popup of Object.values(this.#tiers)) if (popup.onStage) popup.showInfo(levels);
  }

  showHeld(count: number): void {
    this.txt_has.text = count;
    keepPlaying(this._eff, count > 0);
  }

  /** The bar runs to the new points by the old level's measure; then the page follows. */
  showJdMoveEff(before: AssembleLvVO, now: AssembleLvVO): void {
    this.#isMoving = true;
    playOnce(this._eff2);
    const share = before.lv >= before.maxLv ? 1 : NumberUtil.format0_1(now.score / before.nextScore);
    const complete = () => this.#arrive(now.lv === before.lv ? 0 : now.lv);
    Tween.to(this as LevelPage, { share }, MOVE_MS, { ease: eases.Circ.easeOut, complete });
  }

  #arrive(newLevel: number): void {
    this.#isMoving = false;
    if (newLevel) this._list1.startOver();
    this.refresh();
    const row = this._list1.cells.find(({ dataSource }) => dataSource?.vo.lv === newLevel);
    if (row) playOnce(row._eff);
  }

  #showBox({ num, score, maxScore }: AssembleLvBoxVO, maxLv: number): void {
    this.txt_canGet.text = `可领取:${num}`;
    this.txt_next.text = `下一个宝箱:${score}/${maxScore}`;
    this.txt_nextDesc.text = `达到${maxLv}级后，每获得${maxScore}积分，可额外领取一个集结宝箱`;
    keepPlaying(this.bxEff, num > 0);
  }

  #flyToBox(): void {
    const flight = this._flyEff.move(this.itemBox.x + this.itemBox.width / 2, this.itemBox.y + this.itemBox.height / 2);
    flight.visible = true;
    flight.play(1);
    const complete = () => {
      flight.visible = false;
      playOnce(this._baoEff);
    };
    Tween.to(flight, { x: this._baoEff.x, y: this._baoEff.y }, FLIGHT_MS, { complete });
  }

  #openBox(): void {
    const box = this.module.state?.lv?.box;
    if (box?.num) this.module.onAssembleGetLvBox_S();
    else if (box) (this.#preview ??= new YingHaoJjGiftPreview()).showInfo(box.items);
  }

  #offer(tier: Tier): void {
    const levels = this.module.state?.lv;
    if (levels) (this.#tiers[tier] ??= new YingHaoJjFuLi(this.module, tier)).showInfo(levels);
  }

  #rest(): void {
    this.#isMoving = false;
    for (const moving of [this, this._flyEff]) Tween.clear(moving);
    for (const movie of [this._eff, this._eff2, this.bxEff, this._flyEff, this._baoEff]) keepPlaying(movie, false);
    for (const popup of [this.#preview, ...Object.values(this.#tiers)]) popup?.removeSelf();
  }
}
