/** What was copied here, for browsers that don't let pages read the clipboard. */
let copied = '';

export async function readClipboard(): Promise<string> {
  try {
    return await navigator.clipboard.readText();
  } catch {
    return copied;
  }
}

export async function writeClipboard(text: string): Promise<void> {
  copied = text;
  try {
    await navigator.clipboard.writeText(text);
  } catch {
    // Refused without a user's touch.
  }
}
