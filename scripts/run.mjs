import { spawn } from 'node:child_process';
import { delimiter } from 'node:path';
import { giveUp, root } from './packages.mjs';

const env = {
  ...process.env,
  PATH: `${root}node_modules/.bin${delimiter}${process.env.PATH}`,
  [process.stdout.isTTY ? 'FORCE_COLOR' : 'NO_COLOR']: '1',
};

/** What takes longer has got stuck. */
const longestMinutes = 20;

/** A command has a process group of its own, so that it can be ended with all that it started. */
const hasGroups = process.platform !== 'win32';
const running = new Set();
const end = ({ pid }) => process.kill(hasGroups ? -pid : pid);

for (const signal of ['SIGINT', 'SIGTERM'])
  process.once(signal, () => {
    running.forEach(end);
    process.exit(1);
  });

/** Runs a command in the project's folder; settles with whether it succeeded and what it printed. */
export function run(command) {
  return new Promise((settle) => {
    let output = '';
    const child = spawn(command, { cwd: root, env, shell: true, detached: hasGroups });
    running.add(child);
    const limit = setTimeout(() => {
      output += `\nEnded after ${longestMinutes} minutes.`;
      end(child);
    }, longestMinutes * 60_000);
    for (const stream of [child.stdout, child.stderr])
      stream.setEncoding('utf8').on('data', (text) => {
        output += text;
      });
    child.on('close', (status) => {
      clearTimeout(limit);
      running.delete(child);
      settle({ isGood: status === 0, output: output.trim() });
    });
  });
}

/** The jobs that the command line names; all when it names none. */
export function chooseJobs(jobs) {
  const names = process.argv.slice(2);
  const unknown = names.find((name) => !Object.hasOwn(jobs, name));
  if (unknown) giveUp(`There is no "${unknown}", only ${Object.keys(jobs).join(', ')}.`);
  return names.length ? Object.fromEntries(names.map((name) => [name, jobs[name]])) : jobs;
}

/** What is to be read even if all went well: lines that begin so, with the indented ones below them. */
const findNotes = (output) => output.match(/^Note: .*(\n {2}.*)*/gm) ?? [];

/**
 * Runs named jobs side by side and prints how each ended, and at the end what they have noted. If
 * one fails, the program does, too.
 */
export async function runJobs(jobs) {
  const notes = [];
  await Promise.all(
    Object.entries(jobs).map(async ([name, job]) => {
      const start = performance.now();
      const { isGood, output = '' } = await job();
      const seconds = ((performance.now() - start) / 1000).toFixed(1);
      console.log(`${isGood ? '✓' : '✗'} ${name} (${seconds} s)`);
      notes.push(...findNotes(output));
      if (isGood) return;
      process.exitCode = 1;
      console.log(`${output}\n`);
    }),
  );
  for (const note of notes) console.log(note);
}
