import { SocketEvent } from '#core/net/SocketEvent';
import { PetDataManager } from '#data/roles/PetDataManager';
import type { PetInfo } from '#data/roles/PetModeVO';
import type { PetExtReset_C, PetExtSave_C } from '#proto';
import { Cmd } from '#tables/Cmd';
import { ModuleCommand } from '#tables/ModuleCommand';
import { BaseModule } from '../base/BaseModule';
import { PET_FILES, SAVE } from './petRules';
import { PetClearPanel } from './view/PetClearPanel';
import { PetClearResult } from './view/PetClearResult';

/** Draws new extra attributes for a hero. A draw waits in his `resetAttrs` until the player keeps or discards it. */
export class PetClearModule extends BaseModule<PetClearPanel> {
  selectVO: PetInfo | undefined;
  result: PetClearResult | undefined;

  /** The hero whose draw the player has decided on, until the server has answered. */
  #decided: PetInfo | undefined;

  protected override initListeners(): void {
    this.addSocketListener(Cmd.PetExtReset_C, this.onPetExtReset_C);
    this.addSocketListener(Cmd.PetExtSave_C, this.onClearSave_C);
  }

  protected override onInit(): void {
    this.UIResUrls = PET_FILES;
  }

  protected override onActive(): void {
    this.moduleUI ??= new PetClearPanel(this).on('enter', this, this.#showDraw);
  }

  /** The result has no close button, so whatever keeps the answer from coming must close it. */
  protected override onOpen(): void {
    this.addSocketListener(Cmd.Exception_C, this.#onRefusal);
    this.addSocketListener(SocketEvent.CLOSE, this.#closeDraw);
    this.addMessageListener(ModuleCommand.Quick_Login_Enter, this.#showDraw);
    if (this.selectVO) this.select(this.selectVO);
  }

  protected override onClose(): void {
    this.#closeDraw();
  }

  override show(hero = this.selectVO): void {
    this.selectVO = hero;
    super.show();
  }

  select(hero: PetInfo): void {
    this.selectVO = hero;
    this.moduleUI!.dataSource = hero;
    this.#showDraw();
  }

  reroll({ id }: PetInfo, lockedIds: number[]): void {
    this.sendOnce({ id, extIds: lockedIds }, Cmd.PetExtReset_S, Cmd.PetExtReset_C);
  }

  decide(hero: PetInfo, type: number): void {
    if (this.sendOnce({ id: hero.id, type }, Cmd.PetExtSave_S, Cmd.PetExtSave_C)) this.#decided = hero;
  }

  private onPetExtReset_C({ id, resetAttrs }: PetExtReset_C): void {
    const hero = PetDataManager.getInstance().getPetInfo(id);
    if (hero) hero.resetAttrs = resetAttrs;
    if (id === this.selectVO?.id) this.#showDraw();
  }

  private onClearSave_C({ vo, type }: PetExtSave_C): void {
    const store = PetDataManager.getInstance();
    const hero = vo ? store.getPetInfo(vo.id) : this.#decided;
    this.#closeDraw();
    if (!hero) return;
    if (vo && type === SAVE) store.updatePetInfo(vo);
    hero.resetAttrs = [];
    if (type === SAVE && this.isPop) this.select(hero);
  }

  /** Another reroll would take the place of a draw that has been paid for. */
  #showDraw(): void {
    const hero = this.selectVO && PetDataManager.getInstance().getPetInfo(this.selectVO.id);
    if (!this.isPop || !hero?.resetAttrs.length) return;
    this.result ??= new PetClearResult(this);
    this.result.show(hero);
  }

  #onRefusal(): void {
    if (this.#decided) this.#closeDraw();
  }

  #closeDraw(): void {
    this.#decided = undefined;
    this.result?.hide();
  }
}
