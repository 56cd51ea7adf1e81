/*
 * Runs requests and socket frames against servers started inside the test, and checks the byte
 * buffer and the XML reader by writing and reading back. The socket test puts its own opener into
 * the shared `Socket` class and restores it at the end. Failures count as results here: their
 * messages, status numbers and error types are compared too.
 */
import { expect, onTestFinished, test } from 'vitest';
import { WebSocket, WebSocketServer } from 'ws';
import { until } from '../headless/headless';
import { serve } from '../headless/server';
import { ByteBuffer, httpRequest, parseXml, Socket, type SocketLink, XmlElement } from './index';

test('a request gives the reply in the asked kind, or says why there is none', async () => {
  const root = await serve({
    'echo.php': (request, response) => {
      let body = '';
      request.on('data', chunk => (body += chunk));
      request.on('end', () => response.end(JSON.stringify([request.method, request.headers['content-type'], body])));
    },
    'text.txt': '仙',
    // Never ends its response, so only the caller's own timeout can finish this request.
    slow: () => {},
    broken: (_, response) => response.writeHead(500).end('trace'),
  });
  const form = 'application/x-www-form-urlencoded';
  // The call names neither method nor content type: a text body alone must lead to POST and the
  // form type.
  expect(await httpRequest({ url: `${root}echo.php`, body: 'a=1', kind: 'json' })).toEqual(['POST', form, 'a=1']);
  expect(await httpRequest({ url: `${root}text.txt` })).toBe('仙');
  // The three bytes are the UTF-8 form of the one character in the file.
  expect(await httpRequest({ url: `${root}text.txt`, kind: 'binary' })).toEqual(new Uint8Array([0xe4, 0xbb, 0x99]));

  // Status 0 stands for a failure without any HTTP answer, while an unreadable reply keeps its
  // 200. Messages are compared whole, so the query of the last address must not show up in its
  // message.
  const failures = [
    [{ url: `${root}text.txt`, kind: 'json' }, 'The reply is no JSON', 200],
    [{ url: `${root}broken` }, 'The server answers 500', 500],
    [{ url: `${root}slow`, timeout: 20 }, 'No reply within 20 ms', 0],
    [{ url: 'http://127.0.0.1:1/?sign=secret' }, 'The server cannot be reached', 0],
  ] as const;
  for (const [options, message, status] of failures) {
    await expect(httpRequest<'json' | 'text'>(options)).rejects.toMatchObject({ message, status });
  }
});

test('a socket carries frames as bytes and tells of its end once', async () => {
  // Port 0 lets the system choose a free port, which is read back below for the address.
  const server = new WebSocketServer({ port: 0, host: '127.0.0.1' });
  // Server ends in order of connection, so `links[1]` belongs to the second `connect`.
  const links: WebSocket[] = [];
  server.on('connection', link => {
    links.push(link);
    link.on('message', data => link.send(data));
  });
  await until(() => server.address());
  const { open } = Socket;
  // Registered before the opener is replaced, so the old one comes back even when an expectation
  // fails.
  onTestFinished(() => {
    Socket.open = open;
    server.close();
  });
  Socket.open = address => new WebSocket(address) as unknown as SocketLink;
  const socket = new Socket();
  const heard: unknown[] = [];
  // All four kinds go into one list, which lets the final comparison prove their order and also
  // what was not raised.
  for (const type of ['open', 'message', 'close', 'error'])
    socket.on(type, heard, (what: unknown) => heard.push([type, what]));

  const address = `ws://127.0.0.1:${(server.address() as { port: number }).port}/game`;
  expect(socket.send(new Uint8Array([1]))).toBe(false);
  socket.connect(address);
  await until(() => socket.connected);
  socket.send(new Uint8Array([1, 2, 255]));
  // The opening and the echoed frame must both be in before connecting again, or the echo could be
  // lost with the first link.
  await until(() => heard.length === 2);
  // Connecting while still connected replaces the link. The expected list has a second "open" but
  // no "close" for the first.
  socket.connect(address);
  await until(() => socket.connected);
  links[1]!.close(4001);
  await until(() => !socket.connected);
  expect(heard).toEqual([
    ['open', undefined],
    ['message', new Uint8Array([1, 2, 255])],
    ['open', undefined],
    ['close', 4001],
  ]);
  expect(socket.address).toBe(address);
});

test('a byte buffer reads back what it wrote, little-endian, and stops at its end', () => {
  const buffer = new ByteBuffer();
  buffer.writeInt8(-2);
  buffer.writeInt16(-300);
  buffer.writeInt32(-70000);
  buffer.writeUint32(0xfffffffe);
  buffer.writeFloat32(1.5);
  // Each repeat takes 10 bytes, two characters of three bytes and four digits, so the text fills
  // 200.
  const length = buffer.writeText('地图1001'.repeat(20));
  // -2 is 0xfe; -300 is 0xfed4 in 16 bits, written low byte first as d4, fe.
  expect([...buffer.bytes.subarray(0, 3)]).toEqual([0xfe, 0xd4, 0xfe]);

  const copy = new ByteBuffer(buffer.bytes.slice());
  expect([copy.readInt8(), copy.readInt16(), copy.readInt32()]).toEqual([-2, -300, -70000]);
  expect([copy.readUint32(), copy.readFloat32()]).toEqual([0xfffffffe, 1.5]);
  const text = copy.readSlice(length);
  expect([text.readText(10), text.left, copy.left]).toEqual(['地图1001', length - 10, 0]);
  expect(() => copy.readInt8()).toThrow(RangeError);
  // 190 bytes are left in the slice, so asking for 200 must throw instead of giving a shorter
  // text.
  expect(() => text.readText(length)).toThrow(RangeError);
});

const MAGIC = `<Magics><!-- speeds --><head a="1"/>
  <magic skillId="7" runId="1"><action delay='3' name="&quot;风&#x41; &amp; &lt;"><effect/></action></magic>
  <magic runId="2" skillId="8"/><![CDATA[a < b]]>
</Magics>`;

test('an XML file is read in order, changed in place and written back', () => {
  const root = parseXml(`\uFEFF<?xml version="1.0"?>\n<!DOCTYPE Magics>\n${MAGIC}\n`);
  const [first, second] = root.find('magic');
  const action = root.find('action')[0]!;
  expect([action.get('name'), action.get('none'), action.parent]).toEqual(['"风A & <', undefined, first]);
  expect(root.text.trim()).toBe('a < b');

  // A known attribute keeps its place when set, and a new one goes to the end, as the written text
  // below shows.
  first!.set('skillId', '9');
  first!.set('note', 'a\n"b"');
  second!.detach();
  const added = new XmlElement('buff', [['id', '1']]);
  root.append(added);
  expect([second!.parent, added.parent]).toEqual([null, root]);
  const written = root.toString();
  expect(written).toContain('<magic skillId="9" runId="1" note="a&#10;&quot;b&quot;"><action delay="3" name=');
  expect(written).toContain('<!-- speeds --><head a="1"/>\n  <magic');
  // Character data comes back as escaped text, not as a CDATA section.
  expect(written.endsWith('a &lt; b\n<buff id="1"/></Magics>')).toBe(true);
  expect(parseXml(written).toString()).toBe(written);
});

test.each([
  ['', 'one element must hold everything'],
  ['<a/><b/>', 'one element must hold everything'],
  ['<a>\n<b></a>', 'line 2: </a> closes <b>'],
  ['<a>', '<a> is not closed'],
  ['</a>', 'closes'],
  ['<a b=1/>', 'no markup'],
  ['<a b="1" b="2"/>', 'b is written twice'],
  ['<a>&nbsp;</a>', '&nbsp; stands for nothing'],
  ['<a>&constructor;</a>', 'stands for nothing'],
])('the XML %j is refused', (text, reason) => {
  // A reason need only be part of the message, which also carries the line number.
  expect(() => parseXml(text)).toThrow(reason);
});
