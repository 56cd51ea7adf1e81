import { ArrayUtil } from '#core/objects/ArrayUtil';
import { single } from '#core/Singleton';
import { GameData } from '#data/GameData';
import { ItemGridVO } from '#data/items/ItemGridVO';
import type { PetHelp_C, PetHelpVO, PetInfoVO, PetMain_C } from '#proto';
import { type PetInfo, PetModeVO } from './PetModeVO';
import { PetTables } from './PetTables';

const LAST_SLOT = 2;
const NO_SLOT = 999;
const BATTLE = 1;
const CELL = { type: 2, fromType: 2, isShowBindLock: true };

/** Those in battle first, then the best. */
const byRank = ArrayUtil.optionalSortAttr<PetInfo>('mindex,quality,level,star,tid', '0,1,1,1,0');

function take(pet: PetInfo, slot: number): void {
  pet.mindex = slot < 0 ? NO_SLOT : slot;
  pet.state = slot === 0 ? BATTLE : 0;
}

/** The heroes of the player, and the tables about heroes. */
export class PetDataManager extends PetTables {
  static getInstance(): PetDataManager {
    return single(PetDataManager);
  }

  /** Where a hero stands in the squad: 0 leads it, 1 and 2 assist. */
  static slotOf(id: string): number | undefined {
    const squad = GameData.battlePet;
    if (squad?.id === id) return 0;
    const entry = squad?.help.find(({ helpPetId }) => helpPetId === id);
    return entry && (entry.grid || 1);
  }

  /** What the server last said of all heroes. */
  petMain: PetMain_C | undefined;
  readonly petInfoDic = new Map<string, PetInfo>();
  /** The heroes in battle slots. */
  topProvider: PetInfo[] = [];
  /** The heroes whose attributes count, at most one of each template, and the others. */
  dataProvider1: PetInfo[] = [];
  dataProvider2: PetInfo[] = [];
  /** Both one after the other. */
  allPetList: PetInfo[] = [];
  readonly gridVOs: ItemGridVO[] = [];

  /** The templates that the player has had. */
  hadPetIds: readonly number[] = [];
  /** 1 when the gift is bought that lets more heroes be chosen at the summon. */
  isBuyGift = 0;

  /** Takes the list of all heroes. */
  initPetBag(petMain: PetMain_C): void {
    this.petMain = petMain;
    this.petInfoDic.clear();
    this.allPetList = petMain.list.map(info => this.#enrol(info));
    this.readSlots();
  }

  /** Takes from the squad who stands where. */
  readSlots(): void {
    for (const pet of this.allPetList) pet.mindex = PetDataManager.slotOf(pet.id) ?? NO_SLOT;
    this.sortPetBag();
  }

  /** Takes what has changed of some heroes. */
  updatePetVOs(list: readonly PetInfoVO[]): void {
    for (const info of [...list].reverse()) this.#merge(info);
    this.sortPetBag();
  }

  updatePetInfo(info: PetInfoVO): void {
    this.updatePetVOs([info]);
  }

  /** A hero takes a battle slot, and the one that it drives out may take another. */
  onPetHelp_C({ id, grid, downId, downGrid }: PetHelp_C): void {
    const pet = this.getPetInfo(id);
    const driven = this.topProvider.find(other => other.id === downId);
    if (driven) take(driven, downGrid);
    if (pet) take(pet, grid);
    this.sortPetBag();
  }

  /** Forgets a hero. The lists stay the same, so that who shows one sees it go. */
  onPetDel(id: string): void {
    const pet = this.getPetInfo(id);
    if (!pet) return;
    this.petInfoDic.delete(id);
    for (const list of [this.allPetList, this.dataProvider1, this.dataProvider2, this.topProvider]) {
      ArrayUtil.delete(list, pet);
    }
  }

  getPetInfo(id: string): PetInfo | undefined {
    return this.petInfoDic.get(id);
  }

  /** Who assists a hero from a slot. */
  getHelpByGrid(info: PetInfoVO, grid: number): PetHelpVO | undefined {
    return info.help.find(help => help.grid === grid);
  }

  /** A cell for each hero. They are used again at the next call. */
  getPetItemVOs(): ItemGridVO[] {
    this.gridVOs.length = this.allPetList.length;
    for (const [index, pet] of this.allPetList.entries()) {
      const cell = (this.gridVOs[index] ??= new ItemGridVO());
      const itemVO = this.#shownAs(pet, cell.itemVO);
      Object.assign(cell, CELL, { gridID: index, itemVO });
    }
    return this.gridVOs;
  }

  sortPetBag(): void {
    const pets = [...this.allPetList].sort(byRank);
    this.topProvider = pets.filter(({ mindex }) => mindex <= LAST_SLOT);
    this.dataProvider1 = pets.filter(({ isEffect }) => isEffect);
    this.dataProvider2 = pets.filter(({ isEffect }) => !isEffect);
    this.allPetList = [...this.dataProvider1, ...this.dataProvider2];
  }

  #enrol(info: PetInfoVO): PetInfo {
    const quality = this.findNamed(info.tid)?.quality ?? 0;
    const pet = Object.assign(info, { quality, mindex: NO_SLOT });
    this.petInfoDic.set(pet.id, pet);
    return pet;
  }

  /** The record stays the same. Fields that the server left out hold their defaults. */
  #merge(info: PetInfoVO): void {
    const pet = this.getPetInfo(info.id);
    if (!pet) return;
    for (const name in info) Object.assign(pet, { [name]: info[name as keyof PetInfoVO] });
    if (pet.isEffect) this.#replaceEffective(pet);
  }

  #replaceEffective(pet: PetInfo): void {
    for (const other of this.allPetList) if (other !== pet && other.tid === pet.tid) other.isEffect = false;
  }

  #shownAs(infoVO: PetInfo, shown: unknown): PetModeVO {
    const isSame = shown instanceof PetModeVO && shown.uId === infoVO.tid;
    const item = isSame ? shown : (this.getNewPetMode(infoVO.tid) ?? new PetModeVO());
    return Object.assign(item, { infoVO });
  }
}
