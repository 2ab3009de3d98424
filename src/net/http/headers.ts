import { AppConfig } from '../../host/config';

/** The names under which the servers know what the application tells of itself. */
export const MD_HEAD_NAMES = {
  VERSION: 'reqver',
  SOURCE: 'reqsrc',
  AGENT: 'reqdev',
  PRODUCT: 'prodId',
  UNIQUEID: 'uuid',
  JS_VERISON: 'jsver',
  APNTOKEN: 'apntkn',
  MOB_MODEL: 'mod',
  MOB_BRAND: 'brand',
  MOB_OS_VERSION: 'osver',
  VERSION_NAME: 'reqvernm',
  THEME: 'theme',
} as const;

/** What every plain request carries. */
export const commonHeaders = {
  [MD_HEAD_NAMES.VERSION]: String(AppConfig.version),
  [MD_HEAD_NAMES.SOURCE]: AppConfig.source,
  [MD_HEAD_NAMES.AGENT]: AppConfig.userAgent,
  [MD_HEAD_NAMES.PRODUCT]: String(AppConfig.prodId),
  [MD_HEAD_NAMES.UNIQUEID]: AppConfig.uuid,
  [MD_HEAD_NAMES.JS_VERISON]: String(AppConfig.jsv),
};
