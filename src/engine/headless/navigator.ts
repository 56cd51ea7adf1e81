// PixiJS looks for a navigator while it is being imported.
(globalThis as { navigator?: unknown }).navigator ??= { userAgent: 'node', platform: 'linux' };
