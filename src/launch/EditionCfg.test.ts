import { beforeEach, expect, onTestFinished, test } from 'vitest';
import { deployment } from './deployment';
import { EditionCfg } from './EditionCfg';
import { GameGlobal } from './GameGlobal';
import { GameParams } from './GameParams';

beforeEach(() => {
  GameParams.reset();
  GameGlobal.reset();
  const before = structuredClone(deployment);
  onTestFinished(() => void Object.assign(deployment, before));
});

test('notices hold what the edition publishes, and nothing that it lacks', () => {
  const { publications, icp } = deployment;
  const codes = ['wx', 'WXTest', 'qqmini', 'vorp2wxcs', 'vorp2wxcs_tiss', '714093_714368', 'Wx', 'kz', 'constructor'];
  expect(codes.map(EditionCfg.getInfoByPlatform)).toEqual(codes.map(() => ''));
  Object.assign(publications.A, { publisher: 'P', operator: 'O', publisherLicence: 'L' });
  Object.assign(publications.B, { publisher: 'P', operator: 'O', isbn: '9' });
  Object.assign(publications.C, { approvalNumber: 'N', publisherLicence: 'L' });
  Object.assign(icp, { licence: 'I', record: 'R' });
  const c = '审批文号：N\n出版单位许可证编号：L';
  expect(codes.map(EditionCfg.getInfoByPlatform)).toEqual([
    '出版单位：P  运营单位：O\n 出版单位许可证编号:L',
    '出版单位：P  运营单位：O\n 出版单位许可证编号:L',
    '  出版物号：ISBN 9\n运营单位：O  出版单位：P',
    '  出版物号：ISBN 9\n运营单位：O  出版单位：P\nR',
    c,
    `${c}  ICP备案/许可证号：I`,
    c,
    '',
    c,
  ]);
  GameParams.platform = 'QORV';
  expect(EditionCfg.getInfoByPlatform('wx')).toBe('');
});

test('mini-games log in at the host of their platform, and stay there', () => {
  Object.assign(deployment.loginHosts, { meituan: 'https://m/', wechat: 'https://w/', fallback: 'https://f/wx.php' });
  GameParams.loginUrl = 'https://launch/';
  expect([EditionCfg.getMiniLoginPath(), GameParams.loginUrl]).toEqual(['https://f/wx.php', 'https://launch/']);
  GameGlobal.onQQMini = true;
  expect(EditionCfg.getMiniLoginPath()).toBe('https://launch/qqmini/qqMiniApp');
  GameGlobal.onWXMini = true;
  expect([EditionCfg.getMiniLoginPath(), GameParams.loginUrl]).toEqual(['https://w/belmoro/wxlogin', 'https://w/']);
  globalThis.onMeituanMiniApp = true;
  onTestFinished(() => {
    globalThis.onMeituanMiniApp = undefined;
  });
  expect(EditionCfg.getMiniLoginPath()).toBe('https://m/mt/login');
});
