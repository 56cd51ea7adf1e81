import type { DamageActionVO } from '#proto';

interface Amount {
  readonly value: string | number;
}

/** What a skill use does to one target. With no more than `targetId` it only names whom an effect is for. */
export interface Hurt {
  readonly targetId: string;
  /** Below 0 for damage. */
  readonly changeHp?: number;
  /** The life that is left after all of it. */
  readonly hp?: Amount | { readonly hp?: Amount };
  readonly damageType?: number;
  readonly showVos?: DamageActionVO[];
}

export function lifeAfter({ hp }: Hurt): number | undefined {
  const amount = hp && ('value' in hp ? hp : hp.hp);
  return amount && Number(amount.value);
}
