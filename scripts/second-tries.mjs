/** Names the tests that passed only when they were tried again, and what stopped them before: they, or the editor, have a race. */
export default class SecondTries {
  onTestRunEnd(modules) {
    for (const { relativeModuleId, children } of modules)
      for (const test of children.allTests('passed')) {
        if (!test.diagnostic().flaky) continue;
        console.log(`Note: needed a second try: ${relativeModuleId} > ${test.fullName}`);
        for (const { message, stacks = [] } of test.result().errors)
          console.log([message, ...stacks.map(describePlace)].join('\n').replace(/^/gm, '  '));
      }
  }
}

const describePlace = ({ file, line }) => `at ${file}:${line}`;
