/** What starts a guide, and what its `parameter` is then. */
export const GuideTriggerType = {
  /** The main mission with that id has been accepted. */
  ACCEPT_MISSION: 1,
  /** It is completed, and not yet handed in. */
  UNDELIVERY_MISSION: 2,
  /** The function with that id opens. */
  FUNCTION_OPEN: 3,
  /** The control of its next step is in sight; with 0, that of any step which is left. */
  ADD_TO_STAGE: 4,
  /** Another guide has ended with that step. */
  FINISH_STEP: 5,
  /** Only `GuideID.trigger`. */
  HANDLE: 6,
  /** The player does nothing, and is below that level. */
  STATIC_HANDLE: 7,
} as const;
