import type { BarcodeScanningResult, BarcodeType } from 'expo-camera';

/** A code that was read: its text, and its kind as callers know it. */
export interface ScannedCode {
  data: string;
  /** "QR_CODE", "CODE_128" ... */
  type: string;
}

/** Every kind is read; a browser reads only those that are named. */
export const CODE_TYPES: Readonly<Record<BarcodeType, string>> = {
  qr: 'QR_CODE',
  code128: 'CODE_128',
  aztec: 'AZTEC',
  codabar: 'CODABAR',
  code39: 'CODE_39',
  code93: 'CODE_93',
  datamatrix: 'DATA_MATRIX',
  ean8: 'EAN_8',
  ean13: 'EAN_13',
  itf14: 'ITF',
  pdf417: 'PDF_417',
  upc_a: 'UPC_A',
  upc_e: 'UPC_E',
};

export const codeOf = ({ data, type }: BarcodeScanningResult): ScannedCode => ({
  data,
  type: CODE_TYPES[type as BarcodeType] ?? type,
});
