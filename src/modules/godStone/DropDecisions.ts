import { notice1 } from '#core/globals';
import { Connection } from '#core/net/Connection';
import { DropVO } from '#core/net/records/DropVO';
import { ViewVO } from '#core/net/records/ViewVO';
import { SoundPlayer } from '#core/resources/SoundPlayer';
import { RunScope } from '#core/schedule/RunScope';
import { BagData } from '#data/bag/BagData';
import { GameData } from '#data/GameData';
import { EquipVO } from '#data/items/EquipVO';
import { ItemConfig } from '#data/items/ItemConfig';
import { SettingManager } from '#data/SettingManager';
import { MainUIModule } from '#modules/mainUI/MainUIModule';
import type { EquipInstall_C, StoneBreakDown_C } from '#proto';
import { Cmd } from '#tables/Cmd';
import { SceneActionType } from '#tables/Enumerations';
import { GlobalFlags } from '#tables/GlobalFlags';
import { LayerManager } from '#ui/layers/LayerManager';
import { Question } from '#ui/messages/Question';
import { DropItem } from '#world/things/DropItem';
import type { GodStoneModule } from './GodStoneModule';
import { afterReplacePanel, yieldsToGuide } from './guidePauses';
import { mainMap } from './hunt/mainScene';
import { reachSetCondition } from './stopConditions';
import { EquipReplacePanel } from './view/EquipReplacePanel';

/** After how many ms the bag is looked at again. */
const CHECK_MS = { landed: 100, brokenUp: 150, worn: 200, unanswered: 3000 };
const LAST_SLOT = 12;
const WEAKER = '替换此装备后战力下降，原装备分解是否继续？';
const STRONGER = '此件装备的效果比现有装备更好，是否分解？<br/>（分解会使装备永久消失）';

const bagPieces = () => BagData.getInstance().getAllBagEquip([BagData.ROLE_EQUIP]);
const isInBag = ({ id }: EquipVO) => !!BagData.getInstance().getBagItemVOByID(id);
const wornFor = ({ type, subType }: EquipVO) =>
  BagData.getInstance().getRoleGridData(GameData.roleVO.fsId, type, subType);

function definitionOf(tempId = 0): EquipVO | undefined {
  const item = ItemConfig.getInstance().getItemByTemplateId(tempId);
  return item instanceof EquipVO ? item : undefined;
}

function dropOf(tempId: number, id: number): DropItem | undefined {
  const thing = mainMap()?.elementLayer.getElementByTempId(tempId, `${id}`);
  return thing instanceof DropItem ? thing : undefined;
}

/** Lays a piece at the role's feet, as if the server had dropped it. */
function dropItem({ id, tempId }: EquipVO, dropTime = 1): void {
  const { UUID, mX, mY } = GameData.roleVO;
  const drop = Object.assign(new DropVO(`${id}`, tempId, [UUID], mX, mY, UUID, 1), { dropTime });
  const sceneInfo = Object.assign(new ViewVO(), { drops: [drop] });
  Connection.getInstance().dispatchEvent(Cmd.SceneRefresh_C, { action: SceneActionType.ADD, sceneInfo, clist: [] });
}

/** No piece of the role's equipment stays in the bag: it is worn, waits in the panel for the player, or is taken apart. */
export class DropDecisions {
  readonly equipRelace = new EquipReplacePanel();

  readonly #scope = new RunScope();
  readonly #wearWeaker = new Question('goAhead');
  readonly #breakStronger = new Question('goAhead');
  /** The pieces that have just been taken apart. */
  #breakIds: readonly number[] = [];

  constructor(private readonly module: GodStoneModule) {
    const panel = this.equipRelace;
    panel.btnReplace.on('click', this, this.#onClickReplace);
    panel.btnBroken.on('click', this, this.#onClickBreak);
    panel.on('leave', this, afterReplacePanel);
  }

  get hasPieces(): boolean {
    return bagPieces().length > 0;
  }

  /** One check waits at a time: a new one takes its place. */
  checkLater(ms: number, notice = ''): void {
    this.#scope.after(ms, () => this.chkReplaceEquip(notice), 'check');
  }

  cancelCheck(): void {
    this.#scope.stop('check');
  }

  /** Decides on what is in the bag. When nothing is, the dig is over. */
  chkReplaceEquip(notice = ''): void {
    const { digging } = this.module;
    this.cancelCheck();
    // The answer may be there, and wait until a fight has come up.
    if (notice && !Connection.getInstance().isSuspended) notice1(notice);
    // What is being dug lies in the bag already, but is the boss's to give.
    if (digging.isUnderWay) return;
    const pieces = bagPieces().reverse();
    const shown = this.equipRelace.dataSource;
    if (shown && !isInBag(shown)) this.equipRelace.removeSelf();
    if (!pieces.length) GlobalFlags.diging = false;
    const wanted = pieces.filter(piece => !SettingManager.autoDig || reachSetCondition(piece, wornFor(piece)));
    const unwanted = pieces.filter(piece => !wanted.includes(piece));
    if (wanted[0]) this.#offer(wanted[0]);
    if (unwanted.length) this.#breakUp(unwanted);
  }

  dropBagPieces(): void {
    for (const piece of bagPieces()) dropItem(piece, 0);
  }

  onPiecesAdded(pieces: readonly EquipVO[]): void {
    for (const piece of pieces) if (piece.type === BagData.ROLE_EQUIP) dropItem(piece);
    // Where the link was lost when a piece was worn or taken apart, only the bag tells that it is gone.
    const { dataSource: shown } = this.equipRelace;
    if (shown && !isInBag(shown)) this.checkLater(CHECK_MS.worn);
  }

  /** A piece whose row has attributes is told of by the bag. */
  onTakenOff(piece: EquipVO): void {
    const isPlain = piece.type === BagData.ROLE_EQUIP && !definitionOf(piece.tempId)?.baseAttrs?.length;
    if (isPlain && !this.#breakIds.includes(piece.id)) dropItem(piece);
  }

  onDropLanded({ liveVO }: DropItem): void {
    if (liveVO && MainUIModule.getInstance().moduleUI) this.checkLater(CHECK_MS.landed);
  }

  clickDropItem(id: string): void {
    const piece = BagData.getInstance().getBagItemVOByID(Number(id));
    if (piece instanceof EquipVO) this.#offer(piece);
  }

  /** After a login the list of what is worn may come later than the offer. */
  onWornChanged(): void {
    const panel = this.equipRelace;
    const piece = panel.dataSource;
    if (!piece || !isInBag(piece)) return;
    panel.orgSource = wornFor(piece);
    panel.dataSource = piece;
  }

  onEquipInstall_C(message: EquipInstall_C): void {
    const first = definitionOf(message.equipGrid[0]?.equipTemplateId);
    if (first?.type !== BagData.ROLE_EQUIP || first.subType > LAST_SLOT) return;
    BagData.getInstance().updateRoleEquipItem(message);
    for (const { equipId, equipTemplateId } of message.equipGrid) {
      this.module.spoils.flyToSlot(dropOf(equipTemplateId, equipId), definitionOf(equipTemplateId)?.subType ?? 0);
    }
    this.equipRelace.removeSelf();
    this.checkLater(CHECK_MS.worn);
  }

  onEquipBreak({ items }: StoneBreakDown_C): void {
    const panel = this.equipRelace;
    const pieces = items.filter(({ tempId }) => definitionOf(tempId)?.type === BagData.ROLE_EQUIP);
    if (!pieces.length) return;
    this.#breakIds = pieces.map(({ id }) => id);
    for (const { id, tempId } of pieces) {
      const drop = dropOf(tempId, id);
      drop?.onBaozhaEff();
      drop?.dispose();
      if (panel.dataSource?.id === id || panel.orgSource?.id === id) panel.removeSelf();
    }
    this.module.spoils.burst(pieces);
    SoundPlayer.playSound('UI_Button_bag.mp3');
    this.checkLater(CHECK_MS.brokenUp);
  }

  #offer(piece: EquipVO): void {
    const panel = this.equipRelace;
    if (yieldsToGuide(panel._param) || panel.dataSource) return;
    panel.orgSource = wornFor(piece);
    panel.dataSource = piece;
    LayerManager.fix.addChild(panel);
  }

  #onClickReplace(): void {
    const { dataSource: piece, orgSource: worn } = this.equipRelace;
    if (!piece || this.equipRelace.isUnseen) return;
    const wear = () => this.#ifStillThere(piece, () => this.#wear(piece));
    if (worn && worn.power > piece.power) this.#ask(this.#wearWeaker, WEAKER, '替换', wear);
    else wear();
  }

  #onClickBreak(): void {
    const { dataSource: piece, orgSource: worn } = this.equipRelace;
    if (!piece || this.equipRelace.isUnseen) return;
    const breakUp = () => {
      this.#ifStillThere(piece, () => this.#breakUp([piece]));
      this.equipRelace.removeSelf();
    };
    if (worn && piece.power > worn.power) this.#ask(this.#breakStronger, STRONGER, '分解', breakUp);
    else breakUp();
  }

  /** The question goes with the panel, so its answer never meets another piece. */
  #ask(question: Question, text: string, okLabel: string, yes: () => void): void {
    question.ask(text, yes, { titleSkin: '提示', okLabel, noLabel: '取消', window: this.equipRelace });
  }

  #ifStillThere(piece: EquipVO, act: () => void): void {
    if (isInBag(piece)) act();
    else this.checkLater(0);
  }

  #wear({ id }: EquipVO): void {
    this.module.sendOnce({ id, grid: 0, decompose: SettingManager.autoBroken }, Cmd.EquipInstall_S, Cmd.EquipInstall_C);
    this.checkLater(CHECK_MS.unanswered, `穿戴装备3秒没返回${id}`);
  }

  #breakUp(pieces: readonly EquipVO[]): void {
    const ids = pieces.map(({ id }) => id);
    this.module.sendOnce({ ids }, Cmd.StoneBreakDown_S, Cmd.StoneBreakDown_C);
    this.checkLater(CHECK_MS.unanswered, `分解装备3秒没返回${ids}`);
  }
}
