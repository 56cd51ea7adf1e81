/** A value with its limit, as numbers or as the texts that the server sends. */
export interface Limited {
  readonly value: number | string;
  readonly valueLimit: number | string;
}

/** What a bar shows: a value and its limit. */
export class LimitNumVO {
  static isZero(record: Limited): boolean {
    return Number(record.value) <= 0 || Number(record.valueLimit) <= 0;
  }

  value = 0;
  valueLimit = 0;

  constructor(record?: Limited) {
    this.take(record);
  }

  /** Without a record both become 0. */
  take(record: Limited | undefined): void {
    this.value = Number(record?.value ?? 0);
    this.valueLimit = Number(record?.valueLimit ?? 0);
  }

  zero(): void {
    this.take(undefined);
  }

  /** From 0 to 1. */
  get share(): number {
    return Math.min(1, Math.max(0, this.value / this.valueLimit)) || 0;
  }
}
