/** One picture, as the encoder wrote it */
type Sample = { data: Buffer; isWhole: boolean }

/**
 * All pictures have the same size and last equally long. `samples` must be in the order in which
 * they are shown, as the file records no other order.
 */
type Film = {
  width: number
  height: number
  /**
   * Also the file's unit of time: one unit is one picture.
   */
  picturesPerSecond: number
  /** What a decoder must know before the first picture */
  configuration: Buffer
  samples: Sample[]
}

const u8 = (...values: number[]) => Buffer.from(values)
const u16 = (...values: number[]) => Buffer.concat(values.map(it => u8((it >> 8) & 255, it & 255)))
/**
 * Highest byte first, as MP4 wants it: 0x480000 becomes 0, 72, 0, 0.
 */
const u32 = (...values: number[]) =>
  Buffer.concat(
    values.map(it => u8((it >>> 24) & 255, (it >> 16) & 255, (it >> 8) & 255, it & 255)),
  )
const zeros = (count: number) => Buffer.alloc(count)

/**
 * The size in front counts itself and the type, 8 bytes in all, so 100 bytes of content give 108.
 */
const box = (type: string, ...parts: Buffer[]): Buffer => {
  const content = Buffer.concat(parts)
  return Buffer.concat([u32(content.length + 8), Buffer.from(type, 'latin1'), content])
}
/** A box that begins with its version and flags */
const full = (type: string, flags: number, ...parts: Buffer[]) => box(type, u32(flags), ...parts)

/** Turned by nothing */
const matrix = u32(0x10000, 0, 0, 0, 0x10000, 0, 0, 0, 0x40000000)

/** An MP4 file of H.264 pictures. What players need first stands first, so they start at once. */
export function mp4({ width, height, picturesPerSecond, configuration, samples }: Film): Buffer {
  // Serves as the duration too, since every picture lasts one unit: 150 samples at 15 per second
  // are 10 seconds.
  const length = samples.length
  // Samples are numbered from 1, so whole pictures at index 0 and 30 are listed as 1 and 31.
  const whole = samples.flatMap(({ isWhole }, index) => (isWhole ? [index + 1] : []))
  const picture = box(
    'avc1',
    zeros(6),
    u16(1),
    zeros(16),
    u16(width, height),
    u32(0x480000, 0x480000, 0),
    u16(1),
    zeros(32),
    u16(24, 0xffff),
    box('avcC', configuration),
  )
  // `start` is where the first picture's bytes lie, counted from the beginning of the file.
  const head = (start: number) =>
    Buffer.concat([
      box('ftyp', Buffer.from('isom'), u32(0x200), Buffer.from('isomiso2avc1mp41')),
      box(
        'moov',
        full(
          'mvhd',
          0,
          u32(0, 0, picturesPerSecond, length, 0x10000),
          u16(0x100),
          zeros(10),
          matrix,
          zeros(24),
          u32(2),
        ),
        box(
          'trak',
          full(
            'tkhd',
            3,
            u32(0, 0, 1, 0, length),
            zeros(16),
            matrix,
            u32(width * 0x10000, height * 0x10000),
          ),
          box(
            'mdia',
            // 0x55c4 is a language that nobody has named.
            full('mdhd', 0, u32(0, 0, picturesPerSecond, length), u16(0x55c4, 0)),
            full('hdlr', 0, u32(0), Buffer.from('vide'), zeros(13)),
            box(
              'minf',
              full('vmhd', 1, zeros(8)),
              box('dinf', full('dref', 0, u32(1), full('url ', 1))),
              box(
                'stbl',
                full('stsd', 0, u32(1), picture),
                full('stts', 0, u32(1, length, 1)),
                full('stss', 0, u32(whole.length, ...whole)),
                full('stsc', 0, u32(1, 1, length, 1)),
                full('stsz', 0, u32(0, length, ...samples.map(({ data }) => data.length))),
                full('stco', 0, u32(1, start)),
              ),
            ),
          ),
        ),
      ),
    ])
  // The pictures follow each other without gaps, as one chunk. A player finds each from the single
  // offset in `stco` and the sizes in `stsz`, so the order must be the same in both places.
  const pictures = box('mdat', ...samples.map(({ data }) => data))
  // The head holds an offset that depends on its own length. It is built once with 0 to measure
  // it, which works because the number takes four bytes whatever its value. The 8 skips the size
  // and type of `mdat`: a head of 1000 bytes puts the pictures at 1008.
  return Buffer.concat([head(head(0).length + 8), pictures])
}
