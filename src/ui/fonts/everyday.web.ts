// Most texts are in these faces, and none should change its size while somebody reads it.
for (const name of ['NunitoSans-regular', 'NunitoSans-semiBold', 'NunitoSans-bold', 'fontello']) {
  document.fonts.load(`1em "${name}"`).catch(() => {});
}

export {};
