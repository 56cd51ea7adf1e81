/*
 * Fills two hubs with activities, each described by one row of `ACTIVITIES`. From a row come both
 * the button picture and the entry that `runningIn` reports while the activity lasts. The same
 * function serves both hubs and tells them apart by the id it is handed. A situation shows the
 * first hub in a festive dress.
 */
import type { FrameRequest } from '#local/art/request';
import { BAR_ICON } from '#local/content/mainScreen';
import type { Feature } from '#local/Feature';
import type { Player } from '#local/Player';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';

/**
 * The ids are used as hub keys, in the rows and in the names of the title pictures, so all three
 * stay in step.
 */
const { FUNCTION_OPEN_SERVER_ACTIVITY: FIRST, FUNCTION_OPEN_SERVER_ACTIVITY2: SECOND } = FunctionConst;
/**
 * Names the festive icon and title; the situation below sends the same number for both.
 */
const FESTIVE = 310001;

/** Each runs in one hub, until a day of the server's life. */
const ACTIVITIES = [
  { hub: FIRST, actType: 4002, label: 2, order: 2, lastDay: 90, text: '限时抢购', shape: 'shop', material: 'amber' },
  { hub: FIRST, actType: 1, label: 0, order: 1, lastDay: 90, text: '登录有礼', shape: 'calendar', material: 'jade' },
  { hub: FIRST, actType: 9, label: 0, order: 3, lastDay: 90, text: '集字兑换', shape: 'scroll', material: 'indigo' },
  { hub: FIRST, actType: 3, label: 0, order: 4, lastDay: 7, text: '开服冲级', shape: 'podium', material: 'gold' },
  { hub: SECOND, actType: 5, label: 0, order: 1, lastDay: 90, text: '庆典累充', shape: 'ingot', material: 'gold' },
  {
    hub: SECOND,
    actType: 4001,
    label: 0,
    order: 2,
    lastDay: 90,
    text: '花灯祈福',
    shape: 'lantern',
    material: 'blood',
  },
] as const;

function runningIn({ clock }: Player, { funtionId }: { funtionId: number }) {
  // The last day is included: 开服冲级, with `lastDay` 7, is still there on day 7 and gone on day 8.
  const running = ACTIVITIES.filter(({ hub, lastDay }) => hub === funtionId && clock.day <= lastDay);
  // `actType` serves as the id too, so two rows with the same type would be reported under one id.
  return running.map(({ actType, order, label }) => ({ actId: actType, actType, order, label }));
}

/** The two hubs of activities. */
export const openServerActivity: Feature = {
  pictures: [
    ...ACTIVITIES.map(({ actType, label, text, shape, material }): FrameRequest => {
      // A label of 0 adds nothing to the name: type 4002 with label 2 gives `4002_2.png`, type 1
      // with label 0 gives `1.png`.
      const name = `res/icon/activity/btnLabel/${actType}${label ? `_${label}` : ''}.png`;
      return { ...BAR_ICON, name, text, shape, material };
    }),
    { name: `res/icon/activity/title/${FIRST}.png`, kind: 'title', text: '开服活动' },
    { name: `res/icon/activity/title/${SECOND}2.png`, kind: 'title', text: '庆 典' },
    { name: `res/icon/activity/title/${FESTIVE}.png`, kind: 'title', text: '新春同庆' },
    {
      ...BAR_ICON,
      name: `res/icon/funcIcon/icon_${FESTIVE}.png`,
      shape: 'lantern',
      material: 'flame',
      text: '新春同庆',
    },
    {
      name: 'res/bg/img_activityHub.png',
      kind: 'paleBackdrop',
      place: 'temple',
      time: 'day',
      shape: 'lantern',
      material: 'cinnabar',
    },
  ],
  activities: { [FIRST]: runningIn, [SECOND]: runningIn },
  situations: {
    openServerActivityFestive: {
      about: 'The first hub has another icon and title for a season',
      window: FunctionUIConst.UI_OPEN_SERVER_ACTIVITY,
      // The hub keeps its function id and changes only how it looks. The pictures for both ids are
      // requested above.
      push: player => player.send('RegularUI_C', { functionId: FIRST, resourceId: FESTIVE, titleId: FESTIVE }),
    },
  },
};
