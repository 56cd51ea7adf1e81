import { ObjectPool } from '#core/objects/ObjectPool';
import { TimeUtil } from '#core/text/TimeUtil';
import { Shortfall } from '#data/bag/Shortfall';
import { ItemConfig } from '#data/items/ItemConfig';
import type { ItemVO } from '#data/items/ItemVO';
import { Tween } from '#engine';
import type { DragonBoatRacingMain_C, DragonBoatRacingVO } from '#proto';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { RedID } from '#tables/RedID';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { followBag } from '#ui/items/followBag';
import { showItemIcon } from '#ui/items/showItemIcon';
import { FullScreenAdapter } from '#ui/layers/FullScreenAdapter';
import { SideWindow } from '#ui/layers/SideWindow';
import { StageState, stagesOnShow } from '../raceRules';
import type { SaiLongZhouModule } from '../SaiLongZhouModule';
import { SlzFlyLabel } from './SlzFlyLabel';
import { SlzGiftPanel } from './SlzGiftPanel';
import { SlzGiftPreview } from './SlzGiftPreview';
import { SlzStageBox } from './SlzStageBox';
import { SlzTaskPanel } from './SlzTaskPanel';
import { SlzPanelUI } from './ui/SlzPanelUI';

/** The height of the river's picture. */
const RIVER = 1560;
const STROKE = 312;
const STROKE_MS = 500;
const BOX_HEIGHT = 110;
const MOST_LABELS = 7;

/** How large each box's ground and its lights are, from the lowest box up. */
const BOX_SCALES = [
  [0.8, 0.8],
  [0.8, 0.8],
  [0.8, 0.8],
  [0.8, 0.8],
  [1, 0.8],
  [1, 1],
] as const;

/** The boat on its river, and the rewards that lie ahead. */
export class SlzPanel extends SlzPanelUI {
  readonly _param = FunctionUIConst.UI_SLZ;
  readonly boxes = BOX_SCALES.map(([ground, lights], index) => this.#makeBox(index, ground, lights));
  readonly taskPanel = new SideWindow(() => new SlzTaskPanel(this.module));
  readonly giftPanel = new SideWindow(() => new SlzGiftPanel(this.module));
  readonly giftPreview = new SideWindow(() => new SlzGiftPreview());
  /** What one row costs. */
  #cost: ItemVO | undefined;

  constructor(private readonly module: SaiLongZhouModule) {
    super();
    new FullScreenAdapter(this);
    RedPointUtil.regUI(RedID.v3100, this.btn_task);
    RedPointUtil.regUI(RedID.v3101, this.btn_gift);
    RedPointUtil.regUI(RedID.v3102, this.btn_hua);
    this.effRow.source = 'res/animation/huaEff.json';
    this.effWake.source = 'res/animation/longZhouEff.json';
    this.txt_time.format = left => `剩余时间:${TimeUtil.getTime0(left)}`;
    this.txt_time.endText = '活动已结束';
    this.jd2.visible = false;
    this.btn_hua.clickHandler = () => this.#row();
    this.btn_task.clickHandler = () => this.taskPanel.open().showInfo();
    this.btn_gift.clickHandler = () => this.giftPanel.open().showInfo();
    this.txt_look.on('click', this, () => module.msg && this.giftPreview.open().showInfo(module.msg));
    this.on('enter', this, this.#begin).on('leave', this, this.#end);
    followBag(this, () => this.onRefresh());
  }

  showInfo({ need, time, lv, vos, num1, num2, integral, integra2 }: DragonBoatRacingMain_C): void {
    if (need) this.#cost = ItemConfig.getInstance().getItemVoByPropsVO(need);
    this.txt_time.countTo(time);
    this.txt_now.text = `第${lv}段`;
    this.jdBox.visible = lv < vos.length;
    this.txt_duan.text = `距离第${lv + 1}段`;
    this.txt_gl.text = `每日砸石概率获得:${num1}/${num2}`;
    this.jd.show(integral, integra2, `${integral}/${integra2}`);
    this.onRefresh();
    this.#showStages(stagesOnShow(vos));
  }

  /** A row has earned so many points. */
  showHua(points: number): void {
    const holding = this.children.filter(child => child instanceof SlzFlyLabel && child.isHolding);
    if (holding.length < MOST_LABELS) {
      this.addChild(ObjectPool.getObject(SlzFlyLabel)).play(
        `+${points}`,
        this.width / 2,
        Math.floor(this.jdBox.y - 30),
      );
    }
    if (this.bgBox.y + STROKE > 0) this.bgBox.y -= RIVER;
    Tween.to(this.bgBox, { y: this.bgBox.y + STROKE }, STROKE_MS);
  }

  onRefresh(): void {
    if (!this.#cost) return;
    const owned = ItemConfig.getNumByTempId(this.#cost.tempId);
    showItemIcon(this.imgCost, this.#cost);
    this.txt_num.text = `${owned}/${this.#cost.num}`;
    this.txt_num.color = owned >= this.#cost.num ? '#faf1dd' : '#ff0000';
  }

  #showStages(stages: readonly DragonBoatRacingVO[]): void {
    const reached = stages.filter(({ state }) => state !== StageState.AHEAD).length;
    for (const [index, box] of this.boxes.entries()) box.showStage(stages[index], index === stages.length - 1);
    Object.assign(this.jd2, { height: reached * BOX_HEIGHT, visible: reached > 0 });
  }

  #makeBox(index: number, groundScale: number, lightsScale: number): SlzStageBox {
    const box = this.jlJdBox.addChild(new SlzStageBox());
    box.bottom = index * BOX_HEIGHT;
    box.bg.scale(groundScale);
    box.boxRing.scale(lightsScale);
    box.on('click', this, () => this.module.onDragonBoatRacingGet_S());
    return box;
  }

  #row(): void {
    if (!this.#cost) return;
    const { tempId, num } = this.#cost;
    if (ItemConfig.getNumByTempId(tempId) < num) Shortfall.showSource(tempId);
    else this.module.onDragonBoatRacingRow_S();
  }

  #begin(): void {
    for (const effect of [this.effRow, this.effWake]) effect.play();
  }

  #end(): void {
    for (const effect of [this.effRow, this.effWake]) effect.stop();
    for (const dialog of [this.taskPanel, this.giftPanel, this.giftPreview]) dialog.close();
    Tween.clear(this.bgBox);
    this.bgBox.y = -RIVER;
  }
}
