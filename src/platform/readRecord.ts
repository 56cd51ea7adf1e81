export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** Reads what a server answers. It is outside data: only a record counts, null stands for anything else. */
export function readRecord(text: string): Record<string, unknown> | null {
  try {
    const reply: unknown = JSON.parse(text);
    return isRecord(reply) ? reply : null;
  } catch {
    return null;
  }
}

/** A server that refuses says why in place of what it was asked for. Empty when it does not. */
export function reasonIn(reply: object | null): string {
  const { msg = '' } = (reply ?? {}) as { msg?: unknown };
  return String(msg ?? '');
}
