import { definePages } from '../../ui/navigation';
import { NotifFilter } from './NotifFilter';
import { NotifSelection } from './NotifSelection';
import type { NotifFilters } from './rules';

declare module '../../ui/navigation/routes' {
  interface Routes {
    NotifFilter: { onFiltersApplied?: (filters: NotifFilters) => void } | undefined;
  }
}

definePages({ Notifications: NotifSelection, NotifFilter });
