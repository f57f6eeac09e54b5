const {testEnvironment} = require('jest-expo/jest-preset');

// A worker has nothing left to do when its last test has ended, but Node would take so long to free the memory of all
// its tests that Jest takes it for a test that has not stopped. So the worker leaves without that.
if (process.send) process.once('beforeExit', () => process.exit());

module.exports = require(testEnvironment);
