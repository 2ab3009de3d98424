// A browser does nothing while there is no page, so the host comes with the application.
export {};
