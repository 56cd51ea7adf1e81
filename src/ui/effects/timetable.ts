/** When a frame begins on the frame ticker, and how long it shows. In ms. */
export interface FrameTime {
  startTime: number;
  delayTime: number;
}

/** Gives a timetable one entry for each frame. New ones follow the last. */
export function fitTimetable(table: FrameTime[], durations: readonly number[], start = 0): void {
  table.length = Math.min(table.length, durations.length);
  for (const delayTime of durations.slice(table.length)) {
    const last = table.at(-1);
    table.push({ startTime: last ? last.startTime + last.delayTime : start, delayTime });
  }
}

/** A timetable in which a certain frame begins now. */
export function timetableFrom(frame: number, durations: readonly number[], now: number): FrameTime[] {
  const passed = durations.slice(0, frame).reduce((sum, duration) => sum + duration, 0);
  const table: FrameTime[] = [];
  fitTimetable(table, durations, now - passed);
  return table;
}
