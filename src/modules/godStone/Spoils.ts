import { DispatchManager } from '#core/schedule/DispatchManager';
import { RunScope } from '#core/schedule/RunScope';
import { MoneyUtil } from '#data/bag/MoneyUtil';
import { GameData } from '#data/GameData';
import { SettingManager } from '#data/SettingManager';
import type { MapPoint } from '#data/scene/points';
import { type DisplayNode, eases, Picture, Tween } from '#engine';
import { MainUIAnchors } from '#modules/mainUI/MainUIAnchors';
import { MainUIModule } from '#modules/mainUI/MainUIModule';
import type { StoneBreakVO } from '#proto';
import { ClientConst } from '#tables/ClientConst';
import { GlobalFlags } from '#tables/GlobalFlags';
import { ModuleCommand } from '#tables/ModuleCommand';
import { MinDrop } from '#ui/effects/MinDrop';
import { middleOf } from '#ui/effects/middleOf';
import { LayerManager } from '#ui/layers/LayerManager';
import { cellCentre } from '#world/things/cellCentre';
import type { DropItem } from '#world/things/DropItem';
import { mainMap } from './hunt/mainScene';

interface OrbKind {
  readonly skin: string;
  /** The control of the main screen to which it flies. */
  readonly home: () => DisplayNode | undefined;
}

const COIN: OrbKind = { skin: 'common/img_iconGold.png', home: () => MoneyUtil.iconGold };
const EXP: OrbKind = { skin: 'common/3.png', home: () => MoneyUtil.expBar };
const QI_BLOOD: OrbKind = { skin: 'common/6.png', home: () => MoneyUtil.qixueBar };
const ITEM: OrbKind = { skin: 'common/7.png', home: () => MainUIAnchors.btnBag };

const OF_EVERY_PIECE = [COIN, EXP, COIN, EXP, COIN, EXP];
const OF_ITEMS: Readonly<Record<number, OrbKind | undefined>> = { [ClientConst.QI_BLOOD]: QI_BLOOD, 230211: ITEM };
/** How far above the lower edge of the screen pieces burst. */
const BURST_HEIGHT = 710;
const ORB_MS = 300;
const PIECE_MS = 800;

const mainScreen = () => MainUIModule.getInstance().moduleUI;

/** Amounts are noted first, and 0 lets them rise. */
function showEarnings(): void {
  const view = mainScreen();
  const exp = GameData.roleVO.getDigExp();
  view?.flyGold(0);
  if (!exp) return;
  view?.flyExp(exp);
  view?.flyExp(0);
}

function showQiBlood(): void {
  const gain = GameData.roleVO.getQxExp();
  if (gain <= 0) return;
  mainScreen()?.flyQxExp(gain);
  mainScreen()?.flyQxExp(0);
}

/** What the hunt brings, on its way into the main screen. The counters there follow when it arrives. */
export class Spoils {
  #scope = new RunScope();

  /** Coins, experience and what else pieces have left when they were taken apart. */
  burst(pieces: readonly StoneBreakVO[]): void {
    const { width, height } = LayerManager.fix;
    const extras = pieces.flatMap(({ items }) => items).flatMap(({ templateId }) => OF_ITEMS[templateId] ?? []);
    const kinds = [...pieces.flatMap(() => OF_EVERY_PIECE), ...extras];
    this.#throw(kinds, { x: width / 2, y: height - BURST_HEIGHT }, showEarnings);
    if (!GlobalFlags.isTurnFight) return;
    mainScreen()?.showExpRect();
    mainScreen()?.showGold();
  }

  /** Qi-blood springs from the cell of a monster. */
  dropQixue({ x, y }: MapPoint): void {
    const place = mainMap()?.elementLayer.toStage(cellCentre(x, y));
    if (place) this.#throw([QI_BLOOD], LayerManager.fix.fromStage(place), showQiBlood);
  }

  /** A piece that has been put on flies from the ground into its slot, if it lay there. */
  flyToSlot(drop: DropItem | undefined, slot: number): void {
    const layer = LayerManager.flyItem;
    const goal = mainScreen()?.getStagePointGrid(slot);
    const fill = () => DispatchManager.dispatchEventN(ModuleCommand.UPDATE_ROLE_EQUIP_GRID, slot);
    if (drop && goal) {
      const icon = Object.assign(new Picture(), { skin: drop.url, anchorX: 0.5, anchorY: 0.5, mouseEnabled: false });
      const arrive = () => {
        icon.destroy();
        fill();
      };
      Object.assign(layer.addChild(icon), layer.fromStage(middleOf(drop.dropImg)));
      const ms = SettingManager.getTime2(PIECE_MS);
      Tween.to(icon, layer.fromStage(goal), ms, { ease: eases.Circ.easeOut, complete: arrive });
    } else {
      fill();
    }
    drop?.dispose();
  }

  /** What is on its way counts as arrived. */
  stop(): void {
    this.#scope.end();
    this.#scope = new RunScope();
  }

  /** A hidden page draws no frames, so orbs would only pile up there. */
  #throw(kinds: readonly OrbKind[], from: MapPoint, arrived: () => void): void {
    if (!GlobalFlags.stageVisible) {
      arrived();
      return;
    }
    const layer = LayerManager.fix;
    const orbs = kinds.map(() => layer.addChild(new MinDrop()).move(from.x, from.y));
    const finish = this.#scope.onEnd(() => {
      for (const orb of orbs) orb.destroy();
      arrived();
    });
    for (const [index, orb] of orbs.entries()) {
      const { skin, home } = kinds[index]!;
      orb.icon.skin = skin;
      orb.burst(SettingManager.digQuick && SettingManager.autoDig, () => {
        const control = home();
        if (control) orb.flyTo(layer.fromStage(middleOf(control)), SettingManager.getTime2(ORB_MS), finish);
        else finish();
      });
    }
  }
}
