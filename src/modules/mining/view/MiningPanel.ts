import { catalogText } from '#core/globals';
import { numbersOf } from '#core/resources/rows';
import { HtmlUtil } from '#core/text/HtmlUtil';
import { type MineRow, Miner, MiningConfig } from '#data/contests/MiningConfig';
import { GameData } from '#data/GameData';
import { ItemConfig } from '#data/items/ItemConfig';
import type { ItemVO } from '#data/items/ItemVO';
import { GuideID } from '#data/progress/GuideID';
import { ClientConst } from '#tables/ClientConst';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import type { MiningDigModule } from '../MiningDigModule';
import { MinerCard } from './MinerCard';
import { MiningResource } from './MiningResource';
import { MiningPanelUI } from './ui/MiningPanelUI';
import type { YieldLine } from './ui/MiningResourceUI';

const WHOLE = 10_000;
const LINES = 3;
/** Has room to say which miner a resource needs. */
const WIDE_LINE = 232;

const itemsOf = (list: string | undefined) => ItemConfig.getInstance().getItemVoList(list) ?? [];
const yieldOf = (mine: MineRow | undefined) =>
  itemsOf(mine?.rew)
    .slice(0, LINES)
    .map(item => ({ item }));

/** What the miner at work makes of one of the mine's resources. */
function dugBy(minerId: number, item: ItemVO): YieldLine {
  const config = MiningConfig.getInstance();
  if (!minerId) return { item, needs: config.minerDic.get(Miner.FREE)?.name };
  const factor = config.factorsOf(config.minerDic.get(minerId)).get(item.tempId);
  if (factor === undefined) return { item, needs: config.getMinerByItem(item.tempId, minerId + 1)?.name };
  return { item, rate: (item.num * Math.max(factor, WHOLE)) / WHOLE };
}

function chancesIn({ randomRew, rewOddsShow }: MineRow): string {
  const odds = numbersOf(rewOddsShow);
  const chances = itemsOf(randomRew).map(
    (item, place) => `${HtmlUtil.itemColorName(item)}${(odds[place] ?? 0) / 100}%&nbsp;`,
  );
  return chances.length ? `概率获得：${chances.join('')}` : '';
}

/** The player's mine and the next one, what has been gathered, and the three miners. */
export class MiningPanel extends MiningPanelUI {
  constructor(module: MiningDigModule) {
    super();
    this.currResBox.cell = this.nextResBox.cell = this.currDigBox.cell = MiningResource;
    this.currDigBox.renderHandler = line => {
      line.width = WIDE_LINE;
      line.labbg.visible = false;
    };
    this.miners.cell = MinerCard;
    this.miners.follow(({ miner }) => miner.id, { select: () => this.#suggested });
    this.miners.selectHandler = () => this.#showDispatch();
    this.miners.onButton(
      card => card.lblActivate,
      () => module.showCard(),
    );
    this.btnPai.clickHandler = () => this.miners.selectedItem && module.dispatchMiner(this.miners.selectedItem.miner);
    this.btnGet.clickHandler = () => module.collect();
    this.btnPriv.clickHandler = () => module.showCard();
    this.htmlTip.text = catalogText(7050801);
    GuideID.regiestUI(GuideID.ID101, this.btnPai);
    RedPointUtil.regUI(8001101, this.btnPriv);
  }

  protected override onData(): void {
    const { id, minerId, props } = this.dataSource;
    const config = MiningConfig.getInstance();
    const mine = config.getProduct(id);
    if (!mine) return;
    this.#showMines(mine, config.getProduct(id + 1));
    this.currDigBox.array = yieldOf(mine).map(({ item }) => dugBy(minerId, item));
    this.htmlGailv.text = chancesIn(mine);
    this.itemToday.showCount = props.length > 0;
    this.itemToday.dataSource = props.length ? props : mine.rew;
    this.btnGet.disabled = !props.length;
    this.#showWork(minerId);
    this.#showMiners(minerId);
  }

  #showMines(mine: MineRow, next: MineRow | undefined): void {
    this.curName.text = this.lblMininigName.text = mine.name;
    this.imgCurrMining.skin = `res/ui/mining/${mine.id}.png`;
    this.imgStone.skin = `res/ui/mining/stone${mine.id}.png`;
    this.currResBox.array = yieldOf(mine);
    this.boxNext.visible = !!next;
    this.boxCurr.centerX = next ? -this.boxNext.centerX! : 0;
    if (!next) return;
    this.nextName.text = next.name;
    this.imgNextMining.skin = `res/ui/mining/${next.id}.png`;
    this.nextResBox.array = yieldOf(next);
    this.lblCond.text = `矿场第${next.id}章`;
  }

  #showWork(minerId: number): void {
    const raises = minerId > Miner.FREE;
    const atWork = raises
      ? { text: '收益提升', color: ClientConst.ORANGE }
      : { text: '无加成', color: ClientConst.WHITE };
    Object.assign(this.currDigJia, minerId ? atWork : { text: '未派遣', color: ClientConst.RED });
    this.currDigMiner.skin = `mining/miner${minerId || Miner.FREE}.png`;
    this.currDigMiner.gray = !minerId;
    this.movie.visible = minerId > 0;
    if (minerId) this.movie.play();
    else this.movie.stop();
  }

  #showMiners(minerId: number): void {
    this.miners.array = MiningConfig.getInstance().minerList.map(miner => ({ miner, works: miner.id === minerId }));
    this.#showDispatch();
  }

  /** The place of the miner at work, else of the best that the player has. */
  get #suggested(): number {
    const best = GameData.roleVO.minerPrivilege ? Miner.PRIVILEGED : Miner.FREE;
    return MiningConfig.getInstance().minerList.findIndex(({ id }) => id === (this.dataSource.minerId || best));
  }

  /** Only a better miner takes the place of the one at work. */
  #showDispatch(): void {
    const selected = this.miners.selectedItem?.miner.id ?? 0;
    const { minerId } = this.dataSource;
    this.btnPai.visible = selected > minerId;
    this.btnPai.label = minerId ? '更换矿工' : '派 遣';
    this.imgYpq.visible = selected === minerId;
  }
}
