import { DebugLog } from '#core/DebugLog';
import { log, notice1 } from '#core/globals';
import { GameParams } from '#launch/GameParams';

/** A line in the guide's channel of the developers' log. */
export function trace(line: string): void {
  log(DebugLog.guide, line);
}

export function debugNotice(text: string): void {
  if (GameParams.debugMode) notice1(text);
}
