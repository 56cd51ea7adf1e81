// Measures what the protocol tester costs while messages pour in.
import '#engine/headless/navigator';
import { startCore } from '#core/headless';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { Cmd } from '#tables/Cmd';
import { ProtocalListModule } from '#tools/tester/ProtocalListModule';
import type { BenchRow } from './BenchRow';

export async function run(): Promise<BenchRow[]> {
  startCore();
  // Made for its effect alone, and before the measuring starts, so that its construction does not
  // count.
  ProtocalListModule.getInstance();
  const body = new Uint8Array(200);
  const start = performance.now();
  // All the events share one body of 200 bytes. The row gives their sum: the limit of 16.7 ms
  // leaves 16.7 µs for each message.
  for (let count = 0; count < 1000; count++) DispatchManager.dispatchEvent('bytes_send', [Cmd.Chat_S, body]);
  return [{ name: 'capturing 1,000 messages', value: performance.now() - start, limit: 16.7, unit: 'ms' }];
}
