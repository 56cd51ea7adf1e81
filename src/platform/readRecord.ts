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
