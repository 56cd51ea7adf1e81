import { HtmlUtil } from '#core/text/HtmlUtil';
import { MoneyType } from '#data/bag/MoneyType';
import { MoneyUtil } from '#data/bag/MoneyUtil';

/** Where the refreshes of a day stand once the free ones are gone. Rich text. */
export function paidRefreshText(price: number | undefined): string {
  if (price === undefined) return '已无刷新次数';
  const diamonds = MoneyUtil.getMoneyNumStr(MoneyType.diamonds, MoneyUtil.getMyMoney(MoneyType.diamonds));
  return `${HtmlUtil.img(MoneyUtil.getMoneyUrl(MoneyType.diamonds), 28, 28)}${diamonds}/${price}`;
}
