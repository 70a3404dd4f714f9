const hex = Array.from({ length: 256 }, (_, byte) => byte.toString(16).padStart(2, '0'));

const fourBytes = () => Math.floor(Math.random() * 0x100000000);

/**
 * A version-4 identifier. Made here because a phone's engine has no source of them, and because
 * opening a post needs thousands.
 */
export function createClientId(): string {
  const [a, b, c, d] = [fourBytes(), fourBytes(), fourBytes(), fourBytes()];
  return `${hex[a >>> 24]}${hex[(a >>> 16) & 255]}${hex[(a >>> 8) & 255]}${hex[a & 255]}-${
    hex[b >>> 24]
  }${hex[(b >>> 16) & 255]}-${hex[((b >>> 8) & 15) | 64]}${hex[b & 255]}-${
    hex[((c >>> 24) & 63) | 128]
  }${hex[(c >>> 16) & 255]}-${hex[(c >>> 8) & 255]}${hex[c & 255]}${hex[d >>> 24]}${
    hex[(d >>> 16) & 255]
  }${hex[(d >>> 8) & 255]}${hex[d & 255]}`;
}
