#pragma once

#include <array>
#include <cstdint>
#include <future>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/content/Asset.h"
#include "engine/core/Maths.h"

struct SDL_Texture;

inline uint8_t ColorByte(float channel) { return static_cast<uint8_t>(Clamp01(channel) * 255 + 0.5f); }

// How a picture's own colours are taken.
enum class Look { Plain, Grey, Silhouette };

// A picture. Pixels and texture coordinates count from its top left. One that was read from a PNG stays packed until
// its pixels are needed, since many that a scene loads are never shown.
class Texture : public Asset {
 public:
  static constexpr int kLargestSide = 8192;

  // A clear one. Throws on a side that isn't between 1 and `kLargestSide`.
  Texture(int width, int height);
  Texture(const Texture&) = delete;
  // PNG, JPEG or the first frame of a GIF; throws on anything else.
  static std::shared_ptr<Texture> Decode(std::string_view bytes);
  static const std::shared_ptr<Texture>& White();
  // A white dot that fades toward its rim.
  static const std::shared_ptr<Texture>& Glow();
  // A white band that fades at its top and bottom.
  static const std::shared_ptr<Texture>& Band();

  int Width() const { return width_; }
  int Height() const { return height_; }
  Vec2 Size() const { return {width_, height_}; }
  // The texture coordinates of a rectangle of pixels.
  Rect UvOf(Rect pixels) const;

  // Both throw outside the picture.
  Color Pixel(int x, int y) const;
  void SetPixel(int x, int y, Color color);
  std::string EncodePng() const;

 private:
  friend class Canvas;

  size_t IndexOf(int x, int y) const;
  // Red, green, blue and alpha.
  std::vector<uint8_t>& Pixels() const;
  // Has another thread unpack them, and tells whether they are there.
  bool PreparePixels() const;
  // For an upload. They aren't kept if they can be unpacked again.
  std::vector<uint8_t> TakeRows(int first, int end) const;
  // Frees them, if they can be unpacked again.
  void DropPixels() const;

  int width_;
  int height_;
  std::string png_;  // empty once a pixel has been changed
  mutable std::vector<uint8_t> pixels_;
  mutable std::future<std::vector<uint8_t>> unpacking_;  // reads `png_`, and ends before this picture does

  // What the canvas has made of it, for each `Look`.
  struct Upload {
    std::shared_ptr<SDL_Texture> texture;
    int firstStaleRow = 0;
    int lastStaleRow = kLargestSide;
  };
  mutable std::array<Upload, 3> uploads_;
};

struct RenderTextureDescriptor {
  enum class Format { Argb32, ArgbHalf, Rgb565, Red8 };

  int width = 256;
  int height = 256;
  Format format = Format::Argb32;
  int depthBits = 0;

  bool operator==(const RenderTextureDescriptor&) const = default;
};

// What a camera or a video is aimed at instead of the screen. It keeps its description and stays clear.
class RenderTexture : public Texture {
 public:
  enum class State { Ready, Released, Destroyed };

  State state = State::Ready;  // a released one may be used again

  explicit RenderTexture(const RenderTextureDescriptor& descriptor)
      : Texture(descriptor.width, descriptor.height), descriptor_(descriptor) {}

  const RenderTextureDescriptor& Descriptor() const { return descriptor_; }

 private:
  RenderTextureDescriptor descriptor_;
};
