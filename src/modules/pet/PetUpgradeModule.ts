import { notice1 } from '#core/globals';
import { Shortfall } from '#data/bag/Shortfall';
import { GameData } from '#data/GameData';
import { openById } from '#data/openById';
import { GuideID } from '#data/progress/GuideID';
import { PetDataManager } from '#data/roles/PetDataManager';
import type { PetInfo } from '#data/roles/PetModeVO';
import type { PetInfoVO, PetLevelUp_C, PetRelease_C } from '#proto';
import { Cmd } from '#tables/Cmd';
import { TimeLimitPackType } from '#tables/Enumerations';
import { FunctionConst as F } from '#tables/FunctionConst';
import { FunctionUIConst as UI } from '#tables/FunctionUIConst';
import { RedID } from '#tables/RedID';
import { TabFrame } from '#ui/frames/TabFrame';
import { LayerManager } from '#ui/layers/LayerManager';
import { BaseModule } from '../base/BaseModule';
import type { TabLabelVO } from '../base/TabLabelVO';
import { PetClearModule } from './PetClearModule';
import { canPay, LevelChange, nextLevelCost, PET_FILES } from './petRules';
import { PetEatPanel } from './view/PetEatPanel';
import { PetEatSuccess, type Strength } from './view/PetEatSuccess';
import { PetUpgrade } from './view/PetUpgrade';

/** The window in which one hero is trained: levels, devouring twins, rerolling. It is opened with `[hero]`. */
export class PetUpgradeModule extends BaseModule<TabFrame> {
  /** The hero that the window was last opened for. */
  selectInfoVO: PetInfoVO | undefined;
  petUpgrade: PetUpgrade | undefined;
  eatPanel: PetEatPanel | undefined;
  eatSuccess: PetEatSuccess | undefined;

  /** The tab that stays when the reroll is refused. */
  #preSelectIndex = 0;

  protected override onInit(): void {
    this.parentLayer = LayerManager.subPanel;
    this.UIResUrls = PET_FILES;
    // biome-ignore format: one line each
    this.tabLabelDatas = [
      { index: 4, uiId: UI.UI_PET_UP, funcId: F.FUNCTION_PET, label: '升级', redId: RedID.v5001 },
      { index: 5, uiId: UI.UI_PET_EAT, funcId: F.FUNCTION_PET, label: '吞噬' },
      { index: 6, uiId: UI.UI_PET_CLEAR, funcId: F.FUNCTION_PET_CLEAR, label: '洗炼', guideId: GuideID.ID39, module: PetClearModule.getInstance() },
    ].map(tab => ({ ...tab, labelSkin: `pet/tab${tab.index}.png` }));
  }

  protected override onActive(): void {
    this.petUpgrade ??= new PetUpgrade(this);
    this.eatPanel ??= new PetEatPanel(this);
    this.moduleUI ??= new TabFrame('pet', UI.UI_PET_UP);
  }

  /** Without any hero to show, the player is taken to the list of them. */
  override openWindow(id: number, params?: unknown): void {
    if (Array.isArray(params) && params[0]) this.selectInfoVO = params[0];
    if (this.#hero) super.openWindow(id);
    else openById(UI.UI_PET);
  }

  protected override onChangeUI({ uiId }: TabLabelVO): void {
    const hero = this.#hero;
    if (!this._ispop || !this.moduleUI) this.show();
    else if (!hero) this.close();
    else if (uiId === UI.UI_PET_CLEAR) this.#showReroll(this.moduleUI, hero);
    else this.#showPage(this.moduleUI, uiId === UI.UI_PET_UP ? this.petUpgrade! : this.eatPanel!, hero);
  }

  levelUp(hero: PetInfo): void {
    const cost = nextLevelCost(hero);
    if (canPay(cost)) this.sendOnce({ id: hero.id, type: LevelChange.UP }, Cmd.PetLevelUp_S, Cmd.PetLevelUp_C);
    else if (cost) {
      Shortfall.showSource(cost.tempId);
      Shortfall.offerGift(TimeLimitPackType.PET_LEVEL_UP);
    }
  }

  reset({ id }: PetInfo): void {
    this.sendOnce({ id, type: LevelChange.RESET }, Cmd.PetLevelUp_S, Cmd.PetLevelUp_C);
  }

  release({ id }: PetInfo): void {
    this.sendOnce({ id }, Cmd.PetRelease_S, Cmd.PetRelease_C);
  }

  toggleLock({ id, lock }: PetInfo): void {
    this.sendSocketMessage({ id, isLock: !lock }, Cmd.PetLock_S);
  }

  devour({ id }: PetInfo, target: PetInfo): void {
    this.sendOnce({ id, targetId: target.id }, Cmd.PetDevour_S, Cmd.PetDevour_C);
  }

  /** The stored records are new ones. The other pages go by ids, and keep what the player has chosen there. */
  onPetMain_C(): void {
    const page = this.#shownPage;
    const hero = page && PetDataManager.getInstance().getPetInfo(page.dataSource.id);
    if (hero) page.dataSource = hero;
  }

  onPetRelease_C({ id }: PetRelease_C): void {
    this.#shownPage?.onPetRelease_C(id);
    if (this.selectInfoVO?.id === id) this.selectInfoVO = this.#shownPage?.dataSource;
  }

  onPetLevelUp_C(reply: PetLevelUp_C): void {
    this.#shownPage?.onPetLevelUp_C(reply);
  }

  /** The stored record of a hero has changed. */
  onPetChange(id: string): void {
    this.#shownPage?.onPetChange(id);
  }

  onPetDevour_C(before: Strength, after: PetInfo): void {
    if (!this.isPop) return;
    this.eatPanel!.dataSource = after;
    this.eatSuccess ??= new PetEatSuccess();
    this.eatSuccess.setDataProvider(before, after);
    this.eatSuccess.popUp();
  }

  get #shownPage(): PetUpgrade | undefined {
    return this.petUpgrade?.onStage ? this.petUpgrade : undefined;
  }

  /** The one that was picked while he is there, else the battle hero, else the first. */
  get #hero(): PetInfo | undefined {
    const store = PetDataManager.getInstance();
    const stored = (hero: PetInfoVO | undefined) => hero && store.getPetInfo(hero.id);
    return stored(this.selectInfoVO) ?? stored(GameData.battlePet) ?? store.allPetList[0];
  }

  #showPage(frame: TabFrame, page: PetUpgrade | PetEatPanel, hero: PetInfo): void {
    this.#preSelectIndex = frame.btnTab.selectedIndex;
    frame.boxUI.addChild(page).dataSource = hero;
  }

  #showReroll(frame: TabFrame, hero: PetInfo): void {
    const missing = PetDataManager.getInstance().petBase.resetExtAttrStar - hero.star;
    if (missing <= 0) {
      PetClearModule.getInstance().show(hero);
      return;
    }
    notice1(`再吞噬${missing}次后解锁`);
    frame.btnTab.selectedIndex = this.#preSelectIndex;
  }
}
