/** Changes a generated source file. The pattern must also match the result of an earlier run. */
module.exports = (pattern, replacement) => (config) => {
  const { contents, path } = config.modResults;
  if (!pattern.test(contents)) throw new Error(`Found no ${pattern} in ${path}`);
  config.modResults.contents = contents.replace(pattern, replacement);
  return config;
};
