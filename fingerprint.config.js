// Builds that differ in their version and build number only take the same updates over the air.
module.exports = {sourceSkips: ['ExpoConfigVersions', 'PackageJsonAndroidAndIosScriptsIfNotContainRun']};
