import { describe, expect, it } from 'vitest';
import { settings } from '../base/settings';
import { AppConfig } from './config';
import { hostsFor } from './serverHosts';

describe('server roles', () => {
  it('gives a debug build one address with a port for each role, and release hosts for files', () => {
    const hosts = hostsFor('debug');
    expect(hosts).toMatchObject({
      glHost: 'localhost:9092',
      qemHost: 'localhost:9091',
      wsHost: 'localhost:9099',
      siteUrl: 'localhost:9000',
      communityHost: 'localhost:9000',
      appEPHost: 'localhost:9096',
      sellerHost: 'localhost:8888',
      resHost: settings.releaseHosts.resHost,
      uploadHost: settings.releaseHosts.uploadHost,
      imageHost: settings.releaseHosts.imageHost,
    });
  });

  it('keeps release and staging apart for every role', () => {
    const staging = hostsFor('staging');
    for (const [role, host] of Object.entries(hostsFor('release'))) {
      expect(staging[role as keyof typeof staging]).not.toBe(host);
    }
  });
});

it('describes the phone by five values between four bars', () => {
  expect(AppConfig.userAgent.split('|')).toHaveLength(5);
  expect(AppConfig.versions).toBe(`B${AppConfig.build}.V18.3.1.J306`);
});
