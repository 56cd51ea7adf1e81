import { goodNews } from '#core/globals';
import { GameData } from '#data/GameData';
import { PetDataManager } from '#data/roles/PetDataManager';
import type {
  PetDevour_C,
  PetExtSave_C,
  PetHelp_C,
  PetInfoVO,
  PetLevelUp_C,
  PetLock_C,
  PetMain_C,
  PetRelease_C,
  PetUpdate_C,
} from '#proto';
import { Cmd } from '#tables/Cmd';
import { XiaKeGiftPackType } from '#tables/Enumerations';
import { ModuleCommand } from '#tables/ModuleCommand';
import { BaseModule } from '../base/BaseModule';
import { showRewards } from '../common/showRewards';
import { offerHeroGift } from '../zhuanSuGift/offerHeroGift';
import { PetUpgradeModule } from './PetUpgradeModule';
import { reportBattleHero, reportLevels } from './petReports';
import { PET_FILES, SAVE, skillLevelAt } from './petRules';
import { leaveSquad, renewSquad, takeSlot } from './squad';
import { PetPanel } from './view/PetPanel';
import { PetUpLevelSuccess } from './view/PetUpLevelSuccess';

/** The player's heroes: shows them all, and writes into the store what the server says of them. */
export class PetModule extends BaseModule<PetPanel> {
  #levelPopup: PetUpLevelSuccess | undefined;

  protected override initListeners(): void {
    this.addSocketListener(Cmd.PetMain_C, this.onPetMain_C);
    this.addSocketListener(Cmd.PetUpdate_C, this.onPetUpdate_C);
    this.addSocketListener(Cmd.PetRelease_C, this.onPetRelease_C);
    this.addSocketListener(Cmd.PetLevelUp_C, this.onPetLevelUp_C);
    this.addSocketListener(Cmd.PetLock_C, this.onPetLock_C);
    this.addSocketListener(Cmd.PetDevour_C, this.onPetDevour_C);
    this.addSocketListener(Cmd.PetHelp_C, this.onPetHelp_C);
    this.addSocketListener(Cmd.PetExtSave_C, this.onPetExtSave_C);
    this.addMessageListener(ModuleCommand.LOGIN_SUCCESS, this.#forgetAll);
  }

  protected override onInit(): void {
    this.UIResUrls = PET_FILES;
  }

  protected override onActive(): void {
    this.moduleUI ??= new PetPanel();
  }

  protected override onOpen(): void {
    this.keepFresh(this.onPetMain_S);
  }

  private onPetMain_S(): void {
    this.askFor({}, Cmd.PetMain_S);
  }

  private onPetMain_C(reply: PetMain_C): void {
    this.#store.initPetBag(reply);
    if (renewSquad()) {
      this.dispatch(ModuleCommand.FIGHT_PET_REFRESH);
      this.dispatch(ModuleCommand.PET_CHANGE);
    }
    this.#redraw();
    this.#pages.onPetMain_C();
  }

  /** A panel that is not shown asks for everything when it comes back. */
  private onPetUpdate_C({ list, attrs }: PetUpdate_C): void {
    if (!this.isPop) return;
    this.#store.updatePetVOs(list);
    if (this.#store.petMain) this.#store.petMain.attrs = attrs;
    this.#redraw();
  }

  private onPetRelease_C(reply: PetRelease_C): void {
    this.#forget(reply.id);
    showRewards(reply.list);
    this.#redraw();
    this.#pages.onPetRelease_C(reply);
  }

  private onPetLevelUp_C(reply: PetLevelUp_C): void {
    const { id, vo, list } = reply;
    const before = this.#store.getPetInfo(id)?.level;
    if (vo) this.#update(vo);
    const hero = this.#store.getPetInfo(id);
    if (hero && before && hero.level > before && skillLevelAt(hero.level) !== skillLevelAt(before)) {
      this.#levelPopup ??= new PetUpLevelSuccess();
      this.#levelPopup.dataSource = hero;
      this.#levelPopup.popUp();
    }
    showRewards(list);
    this.#redraw();
    this.#pages.onPetLevelUp_C(reply);
    if (vo) offerHeroGift(XiaKeGiftPackType.PET_LEVEL_UP_XK, vo.tid);
    reportLevels();
  }

  private onPetLock_C(reply: PetLock_C): void {
    const hero = this.#store.getPetInfo(reply.id);
    if (hero) hero.lock = Number(reply.isLock);
    this.#redraw();
    this.#pages.onPetChange(reply.id);
  }

  private onPetDevour_C({ vo, targetId, list }: PetDevour_C): void {
    const stored = vo && this.#store.getPetInfo(vo.id);
    const before = stored && { baseAttrs: stored.baseAttrs, extAttrs: stored.extAttrs };
    this.#forget(targetId);
    if (vo) this.#update(vo);
    if (stored && before) this.#pages.onPetDevour_C(before, stored);
    this.#redraw();
    showRewards(list);
  }

  private onPetHelp_C({ id, grid, downId, downGrid }: PetHelp_C): void {
    // A slot that was left out would read as the battle slot.
    const change = { id, grid, downId, downGrid: downId ? downGrid : -1 };
    const leader = GameData.battlePet?.id;
    this.#store.onPetHelp_C(change);
    takeSlot(change);
    if (GameData.battlePet?.id !== leader) {
      this.dispatch(ModuleCommand.FIGHT_PET_REFRESH);
      reportBattleHero();
    }
    this.dispatch(ModuleCommand.PET_CHANGE);
    goodNews('侠客出战设置成功');
    this.#redraw();
    this.#pages.onPetChange(id);
  }

  private onPetExtSave_C({ vo, type }: PetExtSave_C): void {
    if (!vo || type !== SAVE) return;
    this.#store.updatePetInfo(vo);
    this.#pages.onPetChange(vo.id);
  }

  get #store(): PetDataManager {
    return PetDataManager.getInstance();
  }

  get #pages(): PetUpgradeModule {
    return PetUpgradeModule.getInstance();
  }

  #update(vo: PetInfoVO): void {
    this.#store.updatePetInfo(vo);
    if (GameData.battlePet?.id !== vo.id) return;
    GameData.battlePet = this.#store.getPetInfo(vo.id) ?? vo;
    this.dispatch(ModuleCommand.FIGHT_PET_REFRESH);
  }

  /** They may have changed without a word. As after the first login, all links lead to the window that asks for them. */
  #forgetAll(): void {
    this.#store.initPetBag({ list: [], gridNum: 0, maxNum: 0, attrs: [] });
  }

  #forget(id: string): void {
    const wasLeader = GameData.battlePet?.id === id;
    this.#store.onPetDel(id);
    if (!leaveSquad(id)) return;
    if (wasLeader) this.dispatch(ModuleCommand.FIGHT_PET_REFRESH);
    this.dispatch(ModuleCommand.PET_CHANGE);
  }

  #redraw(): void {
    if (this.isPop) this.moduleUI?.refreshBagPet();
  }
}
