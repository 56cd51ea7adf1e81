import { catalogText, notice1 } from '#core/globals';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { HtmlUtil } from '#core/text/HtmlUtil';
import { Shortfall } from '#data/bag/Shortfall';
import { FaBaoConfig, type FaBaoGridVO, type FaBaoRow } from '#data/growth/FaBaoConfig';
import { ItemConfig } from '#data/items/ItemConfig';
import { GuideID } from '#data/progress/GuideID';
import { ClientConst } from '#tables/ClientConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { COMBINATION_FULL } from '#ui/combinations/CombinationEditor';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { UIEffectManager } from '#ui/effects/UIEffectManager';
import type { FaBaoModule } from '../FaBaoModule';
import { raisesSkill, skeletonOf, skillOf } from '../faBaoRules';
import { FaBaoMonsterGrid } from './FaBaoMonsterGrid';
import { FaBaoSkillDetailPanel } from './FaBaoSkillDetailPanel';
import { BAND_STEP, FaBaoDetailPanelUI } from './ui/FaBaoDetailPanelUI';

/** The arguments of `FA_BAO_DETAIL_CHANGE_PAGE`. */
export const Page = { PREVIOUS: 1, NEXT: 2 };

const PLACE_CLOSED = 7020504;
const BAND = 5;
const SIZE = 22;
const FLASHES = ['res/animation/miFaLevelUpEff1.json', 'res/animation/miFaLevelUpEff2.json'];

/** What the next level brings, as markup. */
function previewOf({ vo, pzVO }: FaBaoGridVO, skillName: string): string {
  const config = FaBaoConfig.getInstance();
  const level = (vo?.level ?? 0) + 1;
  const next = config.lvDic.get(level);
  if (!next) return '';
  const prefix = vo ? `神兵${level}级：` : '解锁后：';
  if (raisesSkill(level)) return prefix + HtmlUtil.font(`${skillName}${next.skillLv}级`, ClientConst.RED, SIZE);
  const key = pzVO.attKey.split(',')[(level - 1) % BAND];
  return prefix + (key ? config.getFaBaoTipAttr(key, pzVO.quality, level) : '');
}

/** One treasure: what it does, what its next level brings and costs, and whether it is carried. */
export class FaBaoDetailPanel extends FaBaoDetailPanelUI {
  readonly shards = this.shardBox.addChild(new FaBaoMonsterGrid());

  readonly #config = FaBaoConfig.getInstance();
  #skillLevels?: FaBaoSkillDetailPanel;

  constructor(private readonly module: FaBaoModule) {
    super();
    const turn = (page: number) => DispatchManager.dispatchEventN(ModuleCommand.FA_BAO_DETAIL_CHANGE_PAGE, page);
    this.btn_left.clickHandler = () => turn(Page.PREVIOUS);
    this.btn_right.clickHandler = () => turn(Page.NEXT);
    this.btn_up.clickHandler = () => this.#raise();
    this.btn_shang.clickHandler = () => this.#takeIn();
    this.btn_xia.clickHandler = () => this.#takeOut();
    this.btn_xiang.clickHandler = () => {
      this.#skillLevels ??= new FaBaoSkillDetailPanel();
      this.#skillLevels.showInfo(this.dataSource.pzVO);
    };
    GuideID.regiestUI(GuideID.ID45, this.btn_up);
  }

  /** The player owns the treasure, but not the shards of its next level. */
  get lacksShards(): boolean {
    return !!this.dataSource.vo && !this.#canPay;
  }

  showInfo(pzVO: FaBaoRow): void {
    this.dataSource = { pzVO, vo: this.#config.onGetFabaoVo(pzVO.id), checkRed: false };
  }

  refresh(): void {
    this.showInfo(this.dataSource.pzVO);
  }

  protected override onData(): void {
    const { vo, pzVO } = this.dataSource;
    const isCarried = this.#config.checkGou(pzVO.id);
    this.body.source = skeletonOf(pzVO);
    if (!this.body.isPlaying) this.body.play();
    this.btn_shang.visible = !!vo && !isCarried;
    this.btn_xia.visible = !!vo && isCarried;
    this.txt_attr.text = vo ? '' : '神兵未解锁';
    this._attrList.owner = pzVO.id;
    this._attrList.show(vo?.attrs);
    this.#showTexts();
    this.#showBand(vo?.level ?? 0);
    this.#showCost();
  }

  #showTexts(): void {
    const { vo, pzVO } = this.dataSource;
    const skill = skillOf(pzVO);
    const row = this.#config.lvDic.get(vo?.level ?? 1);
    this.txt_name.text = this.txt_desc.text = this.txt_down.text = '';
    if (!skill || !row) return;
    const skillLevel = vo ? row.skillLv : 1;
    const name = HtmlUtil.font(pzVO.name, ItemConfig.getQualityColor(pzVO.quality), SIZE);
    this.txt_name.text = `${name} ${vo ? `${vo.level}级` : '未获得'}`;
    this.txt_desc.text = `${skill.name}${skillLevel}级<br/>${skill.levels[skillLevel - 1]?.desc ?? ''}`;
    this.txt_down.text = previewOf(this.dataSource, skill.name);
  }

  #showBand(level: number): void {
    const first = BAND * Math.floor(level / BAND) + 1;
    const last = first + BAND - 1;
    const labels = [this.txt_lv1, this.txt_lv2, this.txt_lv3, this.txt_lv4, this.txt_lv5];
    for (const [index, label] of labels.entries()) label.text = first + index;
    this.skillDi.visible = raisesSkill(last);
    this.di5.visible = this.txt_lv5.visible = !this.skillDi.visible;
    this.jd.width = BAND_STEP * Math.max(0, level - first);
    this.jd.visible = level > first;
  }

  #showCost(): void {
    const cell = this.dataSource;
    const isTop = cell.vo?.level === this.#config.maxLv;
    this.txt_max.visible = isTop;
    this.jdBox.visible = this.btn_up.visible = this.shardBox.visible = !isTop;
    this.shards.dataSource = cell;
    this.btn_up.label = cell.vo ? '升 级' : '合 成';
    RedPointUtil.showRedOn(this.btn_up, this.#config.shardCost(cell) > 0 && this.#canPay);
  }

  get #canPay(): boolean {
    return ItemConfig.getNumByTempId(this.dataSource.pzVO.upProp) >= this.#config.shardCost(this.dataSource);
  }

  #raise(): void {
    const { id, upProp } = this.dataSource.pzVO;
    if (!this.#canPay) Shortfall.offer(upProp);
    else if (this.module.onFabaoLevelUp_S(id)) for (const url of FLASHES) UIEffectManager.addUIEff(url, this.bodySp, 1);
  }

  #takeIn(): void {
    const ids = this.#config.getFightIds();
    const free = ids.indexOf(0);
    if (free < 0) notice1(COMBINATION_FULL);
    else if (this.#config.checkChooseMax()) notice1(catalogText(PLACE_CLOSED));
    else this.module.onFabaoEdit_S(ids.map((id, place) => (place === free ? this.dataSource.pzVO.id : id)));
  }

  #takeOut(): void {
    const { id } = this.dataSource.pzVO;
    this.module.onFabaoEdit_S(this.#config.getFightIds().map(carried => (carried === id ? 0 : carried)));
  }
}
