import { rowsBy } from '#core/resources/rows';
import { single } from '#core/Singleton';

/** What each of the seven sign-ins pays. */
export class DailySignConfig {
  static getInstance(): DailySignConfig {
    return single(DailySignConfig);
  }

  readonly #rows = rowsBy<{ signInNumber: number; award: string }>('signSignIn', 'signInNumber');

  awardOf(day: number): string {
    return this.#rows.get(day)?.award ?? '';
  }
}
