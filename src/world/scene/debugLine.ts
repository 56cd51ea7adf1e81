import { DebugLog } from '#core/DebugLog';
import { log } from '#core/globals';

/** Writes to the developers' log while its console is open. Otherwise the line is not even made. */
export function debugLine(channel: string, line: () => string, keep = 0): void {
  if (DebugLog.isOpenPanel) log(channel, line(), keep);
}
