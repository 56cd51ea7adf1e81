/** A quadratic curve from a start to an end, drawn towards a control value. */
export type Segment = readonly [start: number, control: number, end: number];

const middle = (a: number, b: number) => (a + b) / 2;

/** A curve that is drawn towards the values and passes through the first and the last one. */
export function curveTowards(values: readonly number[]): Segment[] {
  const last = values.length - 1;
  if (last < 2) return [[values[0]!, middle(values[0]!, values[last]!), values[last]!]];
  const segments: Segment[] = [];
  let start = values[0]!;
  for (let i = 1; i < last; i++) {
    const end = i === last - 1 ? values[last]! : middle(values[i]!, values[i + 1]!);
    segments.push([start, values[i]!, end]);
    start = end;
  }
  return segments;
}

/** A curve that passes through all values and has no corners. */
export function curveThrough(values: readonly number[]): Segment[] {
  if (values.length < 3) return curveTowards(values);
  let control = values[1]! - (values[2]! - values[0]!) / 4;
  const segments: Segment[] = [[values[0]!, control, values[1]!]];
  for (let i = 1; i < values.length - 1; i++) {
    control = 2 * values[i]! - control;
    segments.push([values[i]!, control, values[i + 1]!]);
  }
  return segments;
}

/** Where a curve has come to after a share of the way. Past 1 it goes on as its last segment does. */
export function valueOnCurve(segments: readonly Segment[], factor: number): number {
  const count = segments.length;
  if (factor === 1) return segments[count - 1]![2];
  const index = Math.min(Math.max(Math.floor(count * factor), 0), count - 1);
  const [start, control, end] = segments[index]!;
  const share = factor * count - index;
  return start + share * (2 * (1 - share) * (control - start) + share * (end - start));
}
