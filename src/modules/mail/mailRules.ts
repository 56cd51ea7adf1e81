import { ItemConfig } from '#data/items/ItemConfig';
import type { ItemVO } from '#data/items/ItemVO';
import type { EmailData } from '#proto';

/** The types of `EmailData`, each with a tab of its own. */
export const MailType = { SYSTEM: 0, DAILY: 1 };

/** Signs the mails that name no sender. */
const teamName = '江湖前辈';

/** Whatever does not come from the system is a daily mail. */
export function typeOf({ type }: EmailData): number {
  return type === MailType.SYSTEM ? type : MailType.DAILY;
}

/** Something is attached that the player has not taken. */
export function isClaimable({ goods, getStatus }: EmailData): boolean {
  return goods.length > 0 && !getStatus;
}

/** The player has read it and left nothing in it. */
export function isDone(mail: EmailData): boolean {
  return mail.readStatus > 0 && !isClaimable(mail);
}

/** The attached items. What no table knows comes as a blank, and is left out. */
export function itemsOf({ goods }: EmailData): ItemVO[] {
  return goods.flatMap(({ templateId, count, isBind }) => {
    const item = ItemConfig.getInstance().itemVO(templateId);
    return item?.bigType ? Object.assign(item, { num: count, bind: isBind === 1 }) : [];
  });
}

export function senderOf({ sender }: EmailData): string {
  return sender && sender !== 'null' ? sender : teamName;
}

/** The day on which it was sent, "2026/1/5". */
export function dateOf({ date }: EmailData): string {
  const day = new Date(date * 1000);
  return [day.getFullYear(), day.getMonth() + 1, day.getDate()].join('/');
}
