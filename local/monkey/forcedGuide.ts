import { GuideStepType } from '#modules/guide/GuideStepVO';
import { GuideTriggerType } from '#modules/guide/GuideTriggerType';
import type { Feature } from '../Feature';
import { guideTables } from '../features/guide/steps';

export const FORCED_GUIDE = 900;
/** Unlike the forced steps of the samples they close no window, so anything may lie over their controls. */
const forced = { type: GuideStepType.FORCED };

/** A guide whose steps let the player press nothing else. */
export const forcedGuide: Feature = {
  tables: guideTables([
    {
      id: FORCED_GUIDE,
      text: '强制指引',
      type: GuideTriggerType.HANDLE,
      steps: [
        ['chat', '先看看聊天', forced],
        ['adventure', '再下山冒险', forced],
        ['heroes', '最后见见侠客', forced],
      ],
    },
  ]),
};
