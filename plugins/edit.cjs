/** Changes a generated source file. What an earlier run has written must fit the pattern too. */
module.exports = (pattern, replacement) => (config) => {
  const { contents, path } = config.modResults;
  if (!pattern.test(contents)) throw new Error(`Found no ${pattern} in ${path}`);
  config.modResults.contents = contents.replace(pattern, replacement);
  return config;
};
