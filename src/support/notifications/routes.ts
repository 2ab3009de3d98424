/*
 * Registers the list of notifications and its filter page, whose optional callback hands the
 * chosen criteria back to the opener.
 */
import { definePages } from '../../ui/navigation';
import { NotifFilter } from './NotifFilter';
import { NotifSelection } from './NotifSelection';
import type { Criteria } from './rules';

declare module '../../ui/navigation/routes' {
  interface Routes {
    NotifFilter: { onFiltersApplied?: (criteria: Criteria) => void } | undefined;
  }
}

definePages({ Notifications: NotifSelection, NotifFilter });
