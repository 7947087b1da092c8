/*
 * Works out how long a sound lasts from its headers alone, without decoding a sample. Decode
 * chooses a parser by the first bytes, takes whatever is neither RIFF nor OggS for MP3, and keeps
 * the whole file for a device to decode later. A parser gives 0 when it finds no usable rate or
 * frame, which Decode turns into an exception; a header cut short makes Number or substr throw
 * instead.
 */
#include "engine/audio/AudioClip.h"

namespace {

// Little-endian; throws beyond the end.
uint64_t Number(std::string_view bytes, size_t at, int size) {
  uint64_t number = 0;
  for (int i = size; i-- > 0;) number = number << 8 | uint8_t(bytes.at(at + i));
  return number;
}

double WavLength(std::string_view bytes) {
  constexpr size_t kFirstChunk = 12, kChunkHead = 8, kByteRateInFormat = 8;
  uint64_t byteRate = 0;
  for (size_t at = kFirstChunk;;) {
    const size_t size = Number(bytes, at + 4, 4);
    const std::string_view id = bytes.substr(at, 4);
    at += kChunkHead;
    if (id == "fmt ") byteRate = Number(bytes, at + kByteRateInFormat, 4);
    if (id == "data") return byteRate ? double(std::min(size, bytes.size() - at)) / byteRate : 0;
    // Chunks are padded to an even size, so one of 5 bytes moves on by 6. Without a data chunk the
    // loop ends when Number throws.
    at += size + size % 2;
  }
}

// The last page tells how many samples there are up to its end.
double OggLength(std::string_view bytes) {
  constexpr size_t kRateInHeader = 12, kSamplesInPage = 6;
  const size_t header = bytes.find("\1vorbis");
  const uint64_t rate = header == bytes.npos ? 0 : Number(bytes, header + kRateInHeader, 4);
  return rate ? double(Number(bytes, bytes.rfind("OggS") + kSamplesInPage, 8)) / rate : 0;
}

size_t Mp3TagSize(std::string_view bytes) {
  if (!bytes.starts_with("ID3")) return 0;
  size_t size = 0;
  // Each of the four bytes carries seven bits: 0, 0, 2, 1 means 2 * 128 + 1 = 257, to which the
  // tag's own header adds 10.
  for (size_t at = 6; at < 10; ++at) size = size << 7 | (Number(bytes, at, 1) & 0x7f);
  return size + 10;
}

// Adds up the frames of layer III.
double Mp3Length(std::string_view bytes) {
  constexpr int kKilobits[2][16] = {{0, 8, 16, 24, 32, 40, 48, 56, 64, 80, 96, 112, 128, 144, 160, 0},
                                    {0, 32, 40, 48, 56, 64, 80, 96, 112, 128, 160, 192, 224, 256, 320, 0}};
  constexpr int kRates[4][4] = {{11025, 12000, 8000}, {}, {22050, 24000, 16000}, {44100, 48000, 32000}};
  double length = 0;
  for (size_t at = Mp3TagSize(bytes); at + 4 <= bytes.size();) {
    const uint8_t sync = bytes[at], kind = bytes[at + 1], rates = bytes[at + 2];
    const int version = kind >> 3 & 3;
    const bool isFirstVersion = version == 3;
    const int bitRate = kKilobits[isFirstVersion][rates >> 4] * 1000;
    const int sampleRate = kRates[version][rates >> 2 & 3];
    // The first thing that isn't a frame header, such as a tag at the end, stops the count, and
    // the frames so far stand.
    if (sync != 0xff || (kind & 0xe6) != 0xe2 || bitRate == 0 || sampleRate == 0) break;
    const int samples = isFirstVersion ? 1152 : 576;
    length += double(samples) / sampleRate;
    // At 128 kbit/s and 44100 Hz a frame takes 144 * 128000 / 44100 = 417 bytes, or 418 with the
    // padding bit set.
    at += samples / 8 * bitRate / sampleRate + (rates >> 1 & 1);
  }
  return length;
}

}  // namespace

std::shared_ptr<AudioClip> AudioClip::Decode(std::string_view bytes) {
  auto clip = std::make_shared<AudioClip>();
  clip->length_ = bytes.starts_with("RIFF")   ? WavLength(bytes)
                  : bytes.starts_with("OggS") ? OggLength(bytes)
                                              : Mp3Length(bytes);
  if (clip->length_ <= 0) throw std::runtime_error("it holds no sound");
  clip->file_ = bytes;
  return clip;
}
