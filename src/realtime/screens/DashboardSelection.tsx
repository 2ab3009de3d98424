import { useState } from 'react';
import { pageFor, useParams } from '../../ui/navigation';
import { subjectOf } from '../subject';
import { RTLocations } from './RTLocations';

/** The live view of a vehicle: without a tracker the phone itself records its rides. */
export function DashboardSelection() {
  const params = useParams<'Dashboard'>();
  const [opening, setOpening] = useState(() => ({ params, count: 0, subject: subjectOf(params) }));
  // Each opening brings the map back to what it is about, also to the same as before.
  if (opening.params !== params) {
    setOpening({ params, count: opening.count + 1, subject: subjectOf(params) });
  }
  const { subject, count } = opening;
  const RideRecord = pageFor('RideRecord');
  return subject ? <RTLocations key={count} {...subject} /> : <RideRecord />;
}
