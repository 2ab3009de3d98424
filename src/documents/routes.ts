import { flag, number, record } from '../base/shapes';
import { definePages } from '../ui/navigation';
import { DocumentsFolder } from './folder/DocumentsFolder';
import { DocumentForm } from './form/DocumentForm';
import type { FormParams } from './form/open';
import { BillGallery } from './viewer/BillGallery';
import { DocumentGallery } from './viewer/DocumentGallery';
import { ViewDocument } from './viewer/ViewDocument';

declare module '../ui/navigation/routes' {
  interface Routes {
    /** The folder of all papers and bills. */
    Documents: undefined;
    /** Enters a document or bill, or changes the one with this `idx`. */
    DocumentForm: FormParams;
    DocumentGallery: undefined;
    /** The bills of one kind for a vehicle. */
    BillGallery: { vid: number; type: number };
    /** Shows a document, or a bill. */
    ViewDocument: { idx: number; document?: boolean };
  }
}

definePages(
  { BillGallery, DocumentForm, DocumentGallery, Documents: DocumentsFolder, ViewDocument },
  {
    BillGallery: record({ vid: number, type: number }),
    DocumentForm: null,
    ViewDocument: record({ idx: number }, { document: flag }),
  },
);
