/*
 * Reads pictures, keeps their pixels and writes them as PNG. A PNG that passes its checks stays
 * packed in `png_`, and `Pixels` unpacks it at the first need or takes what the thread of
 * `PreparePixels` has made. While `png_` is there the pixels can be let go and made again;
 * `SetPixel` clears it, and from then on `pixels_` is the only copy. Even const methods change
 * these members, so a texture must not be used by several threads at once.
 */
#include "engine/draw/Texture.h"

#include <SDL_image.h>
#include <fmt/core.h>
#include <zlib.h>

#include <cstring>

#include "engine/core/Log.h"
#include "engine/draw/Sdl.h"

namespace {

constexpr int kShapeSide = 64;

// Pictures come from the web too, so no other of the library's many readers gets to see them.
sdl::Surface ReadPicture(std::string_view bytes) {
  [[maybe_unused]] static const int ready = IMG_Init(IMG_INIT_PNG);  // not by several threads at once
  // The stream reads the bytes in place, so they must outlive it. Empty input gives no stream and
  // ends in the same error as an unknown format.
  const std::unique_ptr<SDL_RWops, decltype(&SDL_RWclose)> stream(SDL_RWFromConstMem(bytes.data(), bytes.size()),
                                                                  &SDL_RWclose);
  const auto read = !stream                   ? nullptr
                    : IMG_isPNG(stream.get()) ? &IMG_LoadPNG_RW
                    : IMG_isJPG(stream.get()) ? &IMG_LoadJPG_RW
                    : IMG_isGIF(stream.get()) ? &IMG_LoadGIF_RW
                                              : nullptr;
  if (!read) throw std::runtime_error("not a PNG, JPEG or GIF picture");
  return sdl::Surface(sdl::Checked(read(stream.get()), "a damaged picture"));
}

std::vector<uint8_t> PixelsOf(sdl::Surface picture) {
  // Brings palettes and other layouts to four bytes a pixel, which the pitch below counts on.
  if (picture->format->format != SDL_PIXELFORMAT_RGBA32) picture = sdl::ToRgba(*picture);
  const size_t pitch = picture->w * 4;
  std::vector<uint8_t> pixels;
  pixels.reserve(pitch * picture->h);
  for (int y = 0; y < picture->h; ++y) {
    // Row by row, to leave out the padding that a surface may have. The result has none.
    pixels.insert(pixels.end(), sdl::Row(picture, y), sdl::Row(picture, y) + pitch);
  }
  return pixels;
}

uint32_t BigEndianAt(std::string_view bytes, size_t offset) {
  uint32_t number = 0;
  for (const uint8_t byte : bytes.substr(offset, 4)) number = number << 8 | byte;
  return number;
}

// The size of a PNG that is whole, with every checksum right. A chunk is its length, type, data and checksum.
std::optional<glm::ivec2> SizeOfSoundPng(std::string_view bytes) {
  // The signature, then the head of the first chunk, whose data begins with the width and the
  // height. The length is given since the text contains zero bytes.
  constexpr std::string_view kStart("\x89PNG\r\n\x1a\n\0\0\0\rIHDR", 16);
  constexpr size_t kSignatureSize = 8;
  constexpr size_t kAroundData = 12;
  if (!bytes.starts_with(kStart)) return std::nullopt;
  for (std::string_view rest = bytes.substr(kSignatureSize); rest.size() >= kAroundData;) {
    const size_t length = BigEndianAt(rest, 0);
    // Subtracts instead of adding, so a huge length can't overflow. The loop's condition keeps the
    // difference from going below zero.
    if (length > rest.size() - kAroundData) break;
    // The checksum covers the type and the data, but not the length.
    const std::string_view summed = rest.substr(4, 4 + length);
    if (crc32_z(0, reinterpret_cast<const Bytef*>(summed.data()), summed.size()) != BigEndianAt(rest, 8 + length))
      break;
    // Equal only for an end chunk without data, and reached only when each chunk before it was
    // right. The packed pixels themselves aren't unpacked here.
    if (summed == "IEND") return glm::ivec2(BigEndianAt(bytes, kStart.size()), BigEndianAt(bytes, kStart.size() + 4));
    rest.remove_prefix(kAroundData + length);
  }
  return std::nullopt;
}

size_t AppendToString(SDL_RWops* stream, const void* data, size_t size, size_t count) {
  static_cast<std::string*>(stream->hidden.unknown.data1)->append(static_cast<const char*>(data), size * count);
  // Tells SDL that everything was written.
  return count;
}

// `inside` is given a point between -1 and 1, and answers 0 on the rim and 1 where the shape is solid.
std::shared_ptr<Texture> SoftShape(float (*inside)(Vec2)) {
  auto texture = std::make_shared<Texture>(kShapeSide, kShapeSide);
  for (int y = 0; y < kShapeSide; ++y) {
    for (int x = 0; x < kShapeSide; ++x) {
      // Pixels 0 and 63 fall on -1 and 1. `smoothstep` clamps, so points beyond the rim are clear.
      texture->SetPixel(x, y,
                        {1, 1, 1, glm::smoothstep(0.f, 1.f, inside(Vec2(x, y) * (2.f / (kShapeSide - 1)) - 1.f))});
    }
  }
  return texture;
}

}  // namespace

Texture::Texture(int width, int height) : width_(width), height_(height) {
  if (std::min(width, height) < 1 || std::max(width, height) > kLargestSide) {
    throw std::invalid_argument(fmt::format("a picture can't be {} x {}", width, height));
  }
}

std::shared_ptr<Texture> Texture::Decode(std::string_view bytes) {
  // Other pictures, and a PNG that fails the check, are unpacked at once, so their errors are
  // thrown from here.
  if (const std::optional<glm::ivec2> size = SizeOfSoundPng(bytes)) {
    auto texture = std::make_shared<Texture>(size->x, size->y);
    texture->png_ = bytes;
    return texture;
  }
  sdl::Surface read = ReadPicture(bytes);
  auto texture = std::make_shared<Texture>(read->w, read->h);
  texture->pixels_ = PixelsOf(std::move(read));
  return texture;
}

const std::shared_ptr<Texture>& Texture::White() {
  static const auto white = [] {
    auto texture = std::make_shared<Texture>(1, 1);
    texture->SetPixel(0, 0, Color{});
    return texture;
  }();
  return white;
}

const std::shared_ptr<Texture>& Texture::Glow() {
  static const auto glow = SoftShape([](Vec2 at) { return 1 - glm::length(at); });
  return glow;
}

const std::shared_ptr<Texture>& Texture::Band() {
  // Solid up to 0.6 from the middle, as 2.5 * 0.4 is 1, and fading from there to the edge.
  static const auto band = SoftShape([](Vec2 at) { return 2.5f * (1 - std::abs(at.y)); });
  return band;
}

Rect Texture::UvOf(Rect pixels) const {
  return {pixels.x / width_, pixels.y / height_, pixels.width / width_, pixels.height / height_};
}

Color Texture::Pixel(int x, int y) const {
  const uint8_t* pixel = &Pixels()[IndexOf(x, y)];
  return {pixel[0] / 255.f, pixel[1] / 255.f, pixel[2] / 255.f, pixel[3] / 255.f};
}

void Texture::SetPixel(int x, int y, Color color) {
  // Must come before `png_` is cleared: it unpacks the picture from there, and waits for a thread
  // that may still be reading it.
  uint8_t* pixel = &Pixels()[IndexOf(x, y)];
  png_.clear();
  for (const float channel : {color.r, color.g, color.b, color.a}) *pixel++ = ColorByte(channel);
  for (Upload& upload : uploads_) {
    // One range for each upload, which also takes in the rows between: changes in rows 5 and 9
    // make 5 to 9 stale.
    upload.firstStaleRow = std::min(upload.firstStaleRow, y);
    upload.lastStaleRow = std::max(upload.lastStaleRow, y);
  }
}

std::string Texture::EncodePng() const {
  // The surface borrows the pixels without copying them, so they must stay in place until it is
  // gone.
  const sdl::Surface surface(sdl::Checked(
      SDL_CreateRGBSurfaceWithFormatFrom(Pixels().data(), width_, height_, 32, width_ * 4, SDL_PIXELFORMAT_RGBA32),
      "can't encode a picture"));
  std::string png;
  SDL_RWops stream{};
  stream.write = &AppendToString;
  stream.seek = [](SDL_RWops*, Sint64, int) -> Sint64 { return 0; };
  stream.hidden.unknown.data1 = &png;
  // The 0 keeps SDL from closing the stream, which lives on the stack.
  if (IMG_SavePNG_RW(surface.get(), &stream, 0) != 0) sdl::Fail("can't encode a picture");
  return png;
}

std::vector<uint8_t>& Texture::Pixels() const {
  if (!pixels_.empty()) return pixels_;
  // `get` waits for a running thread, passes on its exception and leaves the future empty, so a
  // later call can start anew.
  if (!png_.empty())
    Guarded(name, [this] { pixels_ = unpacking_.valid() ? unpacking_.get() : PixelsOf(ReadPicture(png_)); });
  pixels_.resize(static_cast<size_t>(width_) * height_ * 4);  // a new picture is clear
  return pixels_;
}

bool Texture::PreparePixels() const {
  if (!pixels_.empty() || png_.empty()) return true;
  if (!unpacking_.valid()) unpacking_ = std::async(std::launch::async, [this] { return PixelsOf(ReadPicture(png_)); });
  // Waits no time at all, so it can be asked again and again. A thread that failed counts as ready
  // too, and its error comes out in `Pixels`.
  return unpacking_.wait_for(std::chrono::seconds(0)) == std::future_status::ready;
}

std::vector<uint8_t> Texture::TakeRows(int first, int end) const {
  std::vector<uint8_t>& pixels = Pixels();
  // Moves out all rows, whatever range was asked for, and leaves `pixels_` empty to be unpacked
  // again.
  if (!png_.empty()) return std::exchange(pixels, {});  // it hasn't changed, and so is uploaded whole
  const int pitch = width_ * 4;
  return {pixels.begin() + first * pitch, pixels.begin() + end * pitch};
}

void Texture::DropPixels() const {
  if (png_.empty()) return;
  // A new vector, since `clear` would keep the memory.
  pixels_ = std::vector<uint8_t>();
  // Letting go of a future from `std::async` waits for its thread, so this may block.
  unpacking_ = {};
}

size_t Texture::IndexOf(int x, int y) const {
  if (x < 0 || y < 0 || x >= width_ || y >= height_) {
    throw std::out_of_range(fmt::format("no pixel {}, {} in a picture of {} x {}", x, y, width_, height_));
  }
  // The first of the pixel's four bytes: (3, 2) in a picture 10 wide is at 92.
  return (static_cast<size_t>(y) * width_ + x) * 4;
}
