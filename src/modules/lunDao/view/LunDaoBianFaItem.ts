/*
 * Turns an opponent from the server's list into what the shared rival card shows.
 */
import { data, layout, part } from '#engine';
import { RivalCard } from '#modules/contest/view/RivalCard';
import type { LunDaoBianFaRoleVO } from '#proto';

/** An opponent of the debate. */
export class LunDaoBianFaItem extends layout(
  { width: 220, height: 420 },
  data<LunDaoBianFaRoleVO>(),
  part(RivalCard)('card', { y: 50 }),
) {
  protected override onData(): void {
    const { userId, name, logo, petIds, power, score } = this.dataSource;
    this.card.btn_fight.label = '挑 战';
    // The card has room for one pet, the first; without pets `petId` is undefined.
    this.card.show({ userId, name, logo, power, petId: petIds[0], prize: `获胜积分:${score}` });
  }
}
