import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { startCore } from '#core/headless';
import { GameParams } from './GameParams';
import { MainVersion } from './MainVersion';
import { VersionConfig } from './VersionConfig';

const ROOT = 'https://cdn/';

beforeEach(() => {
  startCore();
  GameParams.reset();
  Object.assign(GameParams, { cdnPath: ROOT, loginVersion: '678', h5vars: { baseVer: '0.676' } });
  MainVersion.init();
});

const VERSIONS = {
  v: 90,
  files: { 'res/ui/a.json': 5, 'res/xmllib/xmllib.lib': 7, 'res/ui/none.json': 0 },
  paths: { 'res/ui/': 3 },
  cache: { 'res/ui/kept.json': 8 },
};

test.each([
  ['res/map/a.jpg', 'res/map/a.jpg?v=0.676', 'res/map/a.jpg?v=90'],
  ['res/map/a.jpg?x', 'res/map/a.jpg?x', 'res/map/a.jpg?x'],
  ['login/res/bg.jpg', 'login/res/bg.jpg?v=678', 'login/res/bg.jpg?v=678'],
  ['res/ui/a.json', 'res/ui/a.json?v=0.676', 'res/ui/a.json?v=590'],
  ['res/ui/b.json', 'res/ui/b.json?v=0.676', 'res/ui/b.json?v=390'],
  ['res/ui/none.json', 'res/ui/none.json?v=0.676', 'res/ui/none.json?v=390'],
  ['res/ui/kept.json', 'res/ui/kept.json?v=0.676', 'res/ui/kept.json?v=890'],
  ['res/xmllib/xmllib.lib', 'res/xmllib/xmllib.lib?v=0.676', 'res/xmllib/xmllib.lib?v=7_67890'],
])('%s is asked for with its version', (path, before, after) => {
  expect(MainVersion.conversionUrl(path)).toBe(ROOT + before);
  VersionConfig.getInstance().init(JSON.stringify(VERSIONS));
  MainVersion.useVersionControl = true;
  expect(MainVersion.conversionUrl(path)).toBe(ROOT + after);
});

test('addresses that are whole, kept by a host or for developers bear no version', () => {
  const both = ['https://other/a.png', 'data:image/png;base64,x', 'user/tmp/a.png', ''];
  expect(both.map(MainVersion.conversionUrl)).toEqual(both);
  GameParams.debug = 1;
  expect(MainVersion.conversionUrl('res/a.png')).toBe(`${ROOT}res/a.png?v=${MainVersion.systemVersion}`);
  GameParams.debug = 2;
  expect(MainVersion.conversionUrl('login/a.png')).toBe(`${ROOT}login/a.png`);
  globalThis.conch = {};
  onTestFinished(() => {
    globalThis.conch = undefined;
  });
  expect(MainVersion.conversionUrl('res/a.png')).toBe('res/a.png');
});

test('kept files are marked with the version of the build, then their own', () => {
  expect([MainVersion.getVNum('res/ui/a.json'), MainVersion.storageUrl('res/ui/a.json')]).toEqual([
    '678',
    'res$ui$a.json?678',
  ]);
  VersionConfig.getInstance().init(JSON.stringify(VERSIONS));
  MainVersion.useVersionControl = true;
  const kept = ['res/ui/a.json', 'res/map/a.jpg', 'login/res/bg.jpg'];
  expect(kept.map(MainVersion.getVNum)).toEqual(['905', '90', '678']);
  expect(['res/ui/a.json', 'res/map/a.jpg'].map(MainVersion.storageUrl)).toEqual([
    'res$ui$a.json?5',
    'res$map$a.jpg?90',
  ]);
  expect(MainVersion.getRelativeUrl(`${ROOT}res/ui/a.json?v=5`)).toBe('res/ui/a.json');
  expect(MainVersion.getFullVNum(`${ROOT}res/ui/a.json`)).toBe('905');
});

test.each([
  ['', '版本文件加载出错'],
  ['{', '版本号文件格式错误'],
  ['null', '版本号文件格式错误'],
  ['{"files":{}}', '版本号文件格式错误'],
])('the version file %j is refused and changes nothing', (text, reason) => {
  const { version, fileVerDict } = MainVersion;
  const logged = vi.spyOn(console, 'error').mockImplementation(() => {});
  onTestFinished(() => logged.mockRestore());
  expect(VersionConfig.getInstance().init(text)).toBe(false);
  expect(logged).toHaveBeenLastCalledWith(reason);
  expect([MainVersion.version, MainVersion.fileVerDict]).toEqual([version, fileVerDict]);
});

test('a damaged atlas and its picture get new addresses, whatever else gives them a version', () => {
  const addresses = () => ['res/ui/kept.json', 'res/ui/kept.png'].map(MainVersion.conversionUrl);
  VersionConfig.getInstance().init(JSON.stringify(VERSIONS));
  for (const isControlled of [false, true]) {
    MainVersion.useVersionControl = isControlled;
    const before = addresses();
    MainVersion.renew('res/ui/kept.json');
    expect(addresses().filter(address => before.includes(address))).toEqual([]);
  }
});
