import { expect, test, vi } from 'vitest';
import { Alert } from '#ui/messages/Alert';
import { startModules } from '../base/headless';
import { landOf } from './landOf';

test('a host without a hunt is told so once', () => {
  startModules();
  const told = vi.spyOn(Alert, 'show');
  expect([landOf(3), landOf(3)]).toEqual([undefined, undefined]);
  expect(told).toHaveBeenCalledExactlyOnceWith('没有第3章挂机点配置');
});
