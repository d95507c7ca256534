import { cpSync, mkdirSync, mkdtempSync, rmSync, symlinkSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, test } from 'vitest';

import { expoOffline, root, runNode, tools } from '../../scripts/processes.ts';

test('Expo generates the native projects without an error or a warning', async ({ skip }) => {
  skip(process.platform === 'win32', 'Windows makes no iOS project, and links only for administrators.');
  // Not in the project's folder, where a developer may have native projects.
  const folder = mkdtempSync(join(tmpdir(), 'kovira-native-'));
  try {
    mkdirSync(join(folder, 'app'));
    for (const name of ['node_modules', 'app/assets', 'app/i18n'])
      symlinkSync(join(root, name), join(folder, name));
    for (const name of ['app.json', 'app.config.ts', 'package.json', 'plugins', 'modules'])
      cpSync(join(root, name), join(folder, name), { recursive: true });
    const { ok, output } = await runNode([tools.expo, 'prebuild', folder, '--no-install'], expoOffline);
    expect(ok, output).toBe(true);
    expect(output, 'a warning').not.toContain('»');
  } finally {
    rmSync(folder, { recursive: true });
  }
});
