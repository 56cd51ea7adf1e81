import { TimeUtil } from '#core/text/TimeUtil';
import { LocalStorageUtil } from '#platform/LocalStorageUtil';

const KEY = 'lunDaoPop';

/** Whether the player has asked today not to be invited again. */
export function isSilencedToday(): boolean {
  const time = Number(LocalStorageUtil.getItem(KEY));
  const [then, now] = [new Date(time), TimeUtil.getServerDate()];
  return time > 0 && then.getMonth() === now.getMonth() && then.getDate() === now.getDate();
}

export function silenceToday(isSilenced: boolean): void {
  LocalStorageUtil.setItem(KEY, isSilenced ? `${TimeUtil.getMilliseconds()}` : '');
}
