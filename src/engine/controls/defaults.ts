/** What controls take where nothing else is said. */
export const controlDefaults = {
  /** How many pictures a button's skin holds. */
  stateNum: 3,
  /** Room round a button's caption: top, right, bottom, left. */
  labelPadding: '0,0,0,0',
  /** Between the picture and the caption of a check box or radio button. */
  checkGap: 6,
  /** Ms between two pictures of a clip that plays. */
  clipInterval: 50,
};
