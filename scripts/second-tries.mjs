/** Names the tests that passed only when they were tried again: they, or the editor, have a race. */
export default class SecondTries {
  onTestRunEnd(modules) {
    for (const { relativeModuleId, children } of modules)
      for (const test of children.allTests('passed'))
        if (test.diagnostic().flaky)
          console.log(`Note: needed a second try: ${relativeModuleId} > ${test.fullName}`);
  }
}
