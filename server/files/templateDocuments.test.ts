import { expect, test } from 'vitest';

import { documentResponse, withStoredAddresses } from './templateDocuments.ts';

const whole = '{"a":"http://laptop:4000/files/main/ü","b":"http://laptop:4000/pictures/1.png","c":"/other"}';
const stored = '{"a":"/files/main/ü","b":"/pictures/1.png","c":"/other"}';

test("the server's own URLs are found wherever a document is cut into chunks", async () => {
  const origin = 'http://laptop:4000';
  const pieces = (document: string, cut: number) => {
    const bytes = Buffer.from(document, 'utf16le');
    return [bytes.subarray(0, cut), bytes.subarray(cut)];
  };
  for (let cut = 0; cut < 2 * whole.length; cut++) {
    const kept = Buffer.concat(await Array.fromAsync(withStoredAddresses(pieces(whole, cut), origin)));
    expect(kept.toString('utf16le'), String(cut)).toBe(stored);
    const answer = await documentResponse(pieces(stored, cut), origin).bytes();
    expect(Buffer.from(answer).toString('utf16le'), String(cut)).toBe(whole);
  }
});
