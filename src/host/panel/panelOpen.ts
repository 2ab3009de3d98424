import { observable } from '../../base/observable';

/** Whether the host panel shows; the address can ask for it. */
export const panelOpen = observable(new URLSearchParams(window.location.search).has('host'));
