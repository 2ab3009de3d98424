import { lists } from './DayList';
import { type ListTexts, texts } from './texts';
import type { ListTheme, RVModule } from './types';

/** The type of the list of days; other types are drawn by the application. */
const DAYS = 1;

/** The list is drawn here, behind the operations of a phone's own. */
export const rideLists: RVModule = {
  setLangRes(type, resources) {
    if (type === DAYS && resources) texts.set(JSON.parse(resources) as ListTexts);
  },
  configure: (handle, type, data) => {
    if (type === DAYS) lists.get(handle)?.configure(data);
  },
  applyTheme: (handle, theme) => lists.get(handle)?.applyTheme(theme as ListTheme),
  applyFilters: (handle, _type, { tags }) => lists.get(handle)?.applyFilters(tags),
  refresh: (handle) => void lists.get(handle)?.refresh(),
  refreshOne: (handle, isCapturing, { sdt }) =>
    lists.get(handle)?.refreshOne(isCapturing ? sdt : undefined),
  scrollToTop: (handle) => lists.get(handle)?.scrollToTop(),
};
