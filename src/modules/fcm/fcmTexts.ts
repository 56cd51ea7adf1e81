/** The values of `GameParams.fcm`. */
export const RealName = { UNVERIFIED: 0, ADULT: 1, MINOR: 2 } as const;

const TIRED = '您当前已经进入疲劳游戏时间，请您合理安排游戏时间。';
const timeLeft = (minutes: number, urgency = '') =>
  `您还剩余${minutes}分钟的游戏体验时间，请${urgency}前往进行实名认证。`;
const tiredAfter = (minutes: number) => `您已累计在线${minutes}分钟，您已进入疲劳游戏时间，请您下线休息。`;

/** For players who have not proved who they are, by status. */
export const m_fcm: Readonly<Record<number, string>> = {
  1: '由于您未进行实名认证，最多只能进行1小时的游戏体验，且无法进行充值！',
  2: timeLeft(50),
  3: timeLeft(40),
  4: timeLeft(30),
  5: TIRED,
  6: timeLeft(25),
  7: timeLeft(20),
  8: timeLeft(15, '立即'),
  9: timeLeft(10, '立即'),
};

/** For minors. */
export const m_fcm2: Readonly<Record<number, string>> = {
  1: "由于您是<span color = '#FF0000'>未成年人</span>，最多只能进行1小时的游戏体验，且无法进行充值！",
  2: '您已累计在线10分钟，请合理安排游戏时间。',
  3: '您已累计在线20分钟，请合理安排游戏时间。',
  4: tiredAfter(30),
  5: TIRED,
  6: tiredAfter(35),
  7: tiredAfter(40),
  8: tiredAfter(45),
  9: '您已累计在线50分钟，您已进入不健康游戏时间，请下线休息。',
};

const link = (words: string) => `<span color='#6ef76e'><a href='link'><u>${words}</u></a></span>`;

export const LINK_LINE = `<span color='#FF9600'>前往防沉迷认证：</span>${link('链接地址')}`;
export const PROTECTED = '防沉迷保护中';
export const PROTECTED_WITH_LINK = `${PROTECTED},${link('前往认证')}`;
