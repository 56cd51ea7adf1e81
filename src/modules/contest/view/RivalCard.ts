import { inUnits } from '#core/text/wording';
import { PetDataManager } from '#data/roles/PetDataManager';
import type { Callback } from '#engine';
import { runCallback } from '#engine';
import { lookAtPlayer } from '#ui/players/lookAtPlayer';
import type { Occupant } from '#ui/players/Seat';
import { RivalCardUI } from './ui/RivalCardUI';

export interface CardRival extends Pick<Occupant, 'name' | 'logo' | 'petId'> {
  readonly userId: string;
  readonly power: number | string | undefined;
  /** What a win brings, in words. */
  readonly prize: string;
}

/** A rival in full figure, with the button that fights him. */
export class RivalCard extends RivalCardUI {
  fightHandler: Callback<[userId: string]> = null;

  #userId = '';

  constructor() {
    super();
    for (const part of [this.figure, this.plate]) part.on('click', this, () => lookAtPlayer(this.#userId));
    this.btn_fight.on('click', this, () => runCallback(this.fightHandler, this.#userId));
  }

  show({ userId, name, logo, petId = 0, power, prize }: CardRival): void {
    this.#userId = userId;
    this.txt_name.text = name;
    this.power.text = inUnits(power);
    this.txt_point.text = prize;
    this.figure.updateLogo(logo ?? {});
    this.figure.petMode = PetDataManager.getInstance().getPetMode(petId);
    this.figure.startPlay();
  }
}
