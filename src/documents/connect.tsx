/*
 * Plugs Documents into other modules on import: delivered lists go to onStaticData, a leaving
 * user's pages and shown files are forgotten, and a vehicle gets a section for its papers.
 */
import { staticReceivers } from '../net';
import { forgetShownFiles } from '../ui/files';
import { leavingChores } from '../users';
import { vehicleNeeds } from '../vehicles';
import { Documents } from './Documents';
import { VehicleDocuments } from './folder/VehicleDocuments';
import { forgetPages } from './viewer/pages';

staticReceivers.plug({
  documents: (documents, { bills }) => Documents.instance.onStaticData(documents, bills),
});
leavingChores.plug({ papers: forgetPages, shownFiles: forgetShownFiles });
vehicleNeeds.plug({
  VehiclePapers: ({ vehicle }) => <VehicleDocuments vid={vehicle.idx} profile />,
});
