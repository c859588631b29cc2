const { withProjectBuildGradle } = require('expo/config-plugins');

const PROPERTY = `
// OneTrust's build file reads a property that Gradle 9 has removed.
subprojects {
  if (name != 'react-native-onetrust-cmp') return
  tasks.withType(JavaCompile).configureEach { task ->
    task.ext.destinationDir = task.destinationDirectory
  }
}
`;

module.exports = function withOneTrustBuild(config) {
  return withProjectBuildGradle(config, gradle => {
    const { modResults } = gradle;
    if (!modResults.contents.includes(PROPERTY)) modResults.contents += PROPERTY;
    return gradle;
  });
};
