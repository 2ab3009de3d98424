const { relative } = require('node:path');
const base = require('./metro-transformer.cjs');

/** What can be said before a language's file has come: whatever `start/App` brings by itself. */
const AT_ONCE = [
  'src/start/labels.ts',
  'src/texts/common.ts',
  'src/users/signin/landing/labels.ts',
];

/** Leaves of each label only its English text. */
const keepEnglish = {
  visitor: {
    ObjectExpression({ node }) {
      const english = node.properties.find(({ key }) => key?.name === 'en');
      if (english) node.properties = [english];
    },
  },
};

/** For builds that keep each language in a file of its own (`texts.ts`). */
module.exports = {
  AT_ONCE,
  ...base,
  transform(file) {
    const name = relative(file.options.projectRoot, file.filename).replaceAll('\\', '/');
    const isParted = name.endsWith('/labels.ts') && !AT_ONCE.includes(name);
    return base.transform(
      isParted ? { ...file, plugins: [...(file.plugins ?? []), keepEnglish] } : file,
    );
  },
};
