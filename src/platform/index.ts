export * from './askPermission';
export * from './files';
export * from './hostPreferences';
export * from './links';
export * from './locationPermission';
export * from './mayUseFiles';
export * from './permissions';
export * from './phoneModel';
