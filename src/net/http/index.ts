export { GetUrl } from '../../host/address';
export { dataForm, elementsForm, type FormFile, fieldsForm, messageForm } from './forms';
export { MD_HEAD_NAMES } from './headers';
export * as net from './net';
