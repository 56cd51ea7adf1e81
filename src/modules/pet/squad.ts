import { DebugAlert } from '#core/DebugAlert';
import { notice1 } from '#core/globals';
import { Connection } from '#core/net/Connection';
import { GameData } from '#data/GameData';
import { FuncOpenManager } from '#data/progress/FuncOpenManager';
import { PetDataManager } from '#data/roles/PetDataManager';
import type { PetHelp_C, PetHelpVO, PetInfoVO } from '#proto';
import { Cmd } from '#tables/Cmd';
import { FunctionConst } from '#tables/FunctionConst';

/** The slot of the hero who leads the squad. Those who assist him stand in 1 and 2. */
export const BATTLE_SLOT = 0;

const ASSISTANTS = 2;
const SLOT_FUNCTIONS = [0, FunctionConst.FUNCTION_PET_TOGETHER, FunctionConst.FUNCTION_PET_TOGETHER2];

export const isAssistSlot = (slot: number | undefined) => slot === 1 || slot === 2;

export const isSlotOpen = (slot: number) =>
  slot === BATTLE_SLOT || FuncOpenManager.getInstance().checkFuncOpen(SLOT_FUNCTIONS[slot]!);

/** As `isSlotOpen`, and tells the player what opens it. */
export const checkSlotOpen = (slot: number) =>
  slot === BATTLE_SLOT || FuncOpenManager.getInstance().checkAndShowTips(SLOT_FUNCTIONS[slot]!);

/** Nobody can assist an empty battle slot. The player is told so. */
export function checkLeader(slot: number): boolean {
  if (slot === BATTLE_SLOT || GameData.battlePet) return true;
  notice1('请先上阵主战侠客');
  return false;
}

export function askForSlot({ id }: PetInfoVO, grid: number): void {
  Connection.getInstance().sendOnce({ id, grid }, Cmd.PetHelp_S, Cmd.PetHelp_C);
}

/** The mark of a hero who stands in a slot, else "". */
export function slotMarkOf({ id }: PetInfoVO): string {
  const slot = PetDataManager.slotOf(id);
  if (slot === undefined) return '';
  return slot === BATTLE_SLOT ? 'pet/imgMain.png' : 'pet/imgXie.png';
}

/** The assistants when a hero has gone to a slot, or with a negative one out of all. */
function moved(help: readonly PetHelpVO[], helpPetId: string, grid: number): PetHelpVO[] {
  const others = help.filter(entry => entry.helpPetId !== helpPetId && (entry.grid || 1) !== grid);
  if (grid <= BATTLE_SLOT) return others;
  const helpPetTid = PetDataManager.getInstance().getPetInfo(helpPetId)?.tid ?? 0;
  return [...others, { grid, helpPetId, helpPetTid }].sort((one, other) => one.grid - other.grid);
}

/** Writes a change of slots into the squad. A new leader takes the assistants over. */
export function takeSlot({ id, grid, downId, downGrid }: PetHelp_C): void {
  const help = moved(moved(GameData.battlePet?.help ?? [], id, grid), downId, downGrid);
  if (grid === BATTLE_SLOT || downGrid === BATTLE_SLOT) {
    GameData.battlePet = PetDataManager.getInstance().getPetInfo(grid === BATTLE_SLOT ? id : downId);
  }
  if (GameData.battlePet) GameData.battlePet.help = help;
  if (help.length > ASSISTANTS) DebugAlert.alert_message('协助宠物不能大于2');
}

/** Takes a hero out of the squad, and tells whether he stood in it. With its leader the whole squad goes. */
export function leaveSquad(id: string): boolean {
  const squad = GameData.battlePet;
  if (!squad || PetDataManager.slotOf(id) === undefined) return false;
  if (squad.id === id) GameData.battlePet = undefined;
  else squad.help = moved(squad.help, id, -1);
  PetDataManager.getInstance().readSlots();
  return true;
}

/** A reward may have turned a hero of the squad into another one. Tells whether it has. */
export function renewSquad(): boolean {
  const squad = GameData.battlePet;
  if (!squad) return false;
  let hasChanged = false;
  const templateOf = (id: string, known: number) => {
    const tid = PetDataManager.getInstance().getPetInfo(id)?.tid ?? known;
    hasChanged ||= tid !== known;
    return tid;
  };
  squad.tid = templateOf(squad.id, squad.tid);
  for (const entry of squad.help) entry.helpPetTid = templateOf(entry.helpPetId, entry.helpPetTid);
  return hasChanged;
}
