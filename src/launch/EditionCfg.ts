import { deployment, type Publication } from './deployment';
import { GameGlobal } from './GameGlobal';
import { GameParams } from './GameParams';

declare global {
  var onMeituanMiniApp: boolean | undefined;
}

type Form = keyof typeof deployment.publications;

/** Labels and the values that follow them, line by line. */
type Notice = readonly Partial<Record<keyof Publication, string>>[];

const SHARED_LINES: Notice = [
  { approvalNumber: '审批文号：', isbn: '  出版物号：ISBN ' },
  { softwareNumber: '软著登记号：', rightsHolder: '  著作权人：' },
  { operator: '运营单位：', publisher: '  出版单位：' },
];
const NOTICES: Readonly<Record<Form, Notice>> = {
  A: [
    { publisher: '出版单位：', operator: '  运营单位：' },
    { approvalNumber: ' 审批文号：', isbn: '  出版物号：ISBN ' },
    { softwareNumber: ' 软著登记号：', rightsHolder: '  著作权人：' },
    { publisherLicence: ' 出版单位许可证编号:' },
  ],
  B: SHARED_LINES,
  C: [...SHARED_LINES, { publisherLicence: '出版单位许可证编号：' }],
};

/** The notice of each platform; all others show C. */
const FORM_OF: Readonly<Record<string, Form | 'none'>> = {
  wx: 'A',
  WX: 'A',
  WXTest: 'A',
  vorp2wx: 'B',
  vorp2wxcs: 'B',
  qqmini: 'B',
  qqminics: 'B',
  '714093_714094': 'none',
  kz: 'none',
  kzTest: 'none',
};

const LOGOS: Readonly<Record<string, string>> = {
  wx: 'logo_wx',
  WX: 'logo_wx',
  WXTest: 'logo_wx',
  q527408_q527593: 'logo_brenmal',
  q527408_q527419: 'logo_brenmal',
  q527408_q527662: 'logo_brenmal',
  '639147_639148': 'logo_brenmal',
  DYTest: 'logo_brenmal',
  qqmini: 'logo_brenmal',
  qqminics: 'logo_brenmal',
  '714093_714094': 'logo_ilvrot',
};

/** Where mini-games log in: the first that holds counts. */
const MINI_LOGINS: readonly [isHere: () => unknown, host: keyof typeof deployment.loginHosts, path: string][] = [
  [() => GameParams.isKaifaTest(), 'development', 'belmoro/wxlogin'],
  [() => globalThis.onMeituanMiniApp, 'meituan', 'mt/login'],
  [() => GameGlobal.onWXMini, 'wechat', 'belmoro/wxlogin'],
  [() => GameGlobal.onTTMini, 'douyin', 'belmoro/dylogin'],
  [() => GameGlobal.onQQMini, 'douyin', 'qqmini/qqMiniApp'],
  [() => GameGlobal.onVivoMini, 'vivo', 'vivo/vivoApp.php'],
];

/** Labels without a value are left out, and lines without any. */
function noticeLines(form: Form): string[] {
  const values = deployment.publications[form];
  return NOTICES[form]
    .map(line =>
      Object.entries(line)
        .map(([key, label]) => [label, values[key as keyof Publication]])
        .filter(([, value]) => value)
        .flat()
        .join(''),
    )
    .filter(Boolean);
}

const lookUp = <T>(table: Readonly<Record<string, T>>, code: string): T | undefined =>
  Object.hasOwn(table, code) ? table[code] : undefined;

/** What differs between the editions of the game, by platform code. */
export class EditionCfg {
  static readonly USUAL_BG = 'login/res/bg.jpg';

  /** The picture behind the login pages. */
  static get loginBgUrl(): string {
    return GameParams.isPlatform(['qqmini', 'qqminics']) ? 'login/res/bg_qq.jpg' : EditionCfg.USUAL_BG;
  }

  /** The publication notice. */
  static getInfoByPlatform(code: string): string {
    const form = lookUp(FORM_OF, code) ?? 'C';
    if (GameParams.isKaifaTest() || form === 'none') return '';
    const lines = noticeLines(form);
    const { licence, record } = deployment.icp;
    if (code === '714093_714368' && licence) lines.push(`${lines.pop() ?? ''}  ICP备案/许可证号：${licence}`);
    if (['vorp2wx', 'vorp2wxcs'].includes(code) && record) lines.push(record);
    return lines.join('\n');
  }

  static getLogoSkin(code: string): string {
    return `login/res/${lookUp(LOGOS, code) ?? 'logo'}.png`;
  }

  /** The address at which the running mini-game logs in. Later requests go to the same host. */
  static getMiniLoginPath(): string {
    const login = MINI_LOGINS.find(([isHere]) => isHere());
    if (!login) return deployment.loginHosts.fallback;
    const [, host, path] = login;
    GameParams.loginUrl = GameParams.miniLoginUrl = deployment.loginHosts[host] || GameParams.loginUrl;
    return GameParams.loginUrl + path;
  }
}
