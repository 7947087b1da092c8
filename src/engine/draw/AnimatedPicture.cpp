/*
 * Turns the bytes of a picture into one texture for each frame. Bytes that begin with "GIF8" go to
 * SDL_image's animation loader, all others to `Texture::Decode` as a single frame. GIF frames are
 * converted to RGBA first, then copied with channels from 0 to 1.
 */
#include "engine/draw/AnimatedPicture.h"

#include <SDL_image.h>

#include <stdexcept>

#include "engine/draw/Sdl.h"
#include "engine/draw/Texture.h"

namespace {

std::shared_ptr<Texture> TextureOf(SDL_Surface& frame) {
  const auto texture = std::make_shared<Texture>(frame.w, frame.h);
  const sdl::Surface rgba = sdl::ToRgba(frame);
  for (int y = 0; y < rgba->h; ++y) {
    const uint8_t* pixel = sdl::Row(rgba, y);
    for (int x = 0; x < rgba->w; ++x, pixel += 4) {
      texture->SetPixel(x, y, {pixel[0] / 255.f, pixel[1] / 255.f, pixel[2] / 255.f, pixel[3] / 255.f});
    }
  }
  return texture;
}

}  // namespace

std::vector<std::shared_ptr<Texture>> DecodeFrames(std::string_view bytes) {
  if (!bytes.starts_with("GIF8")) return {Texture::Decode(bytes)};
  // The 1 has the loader close the stream. The animation owns its surfaces, so they must be copied
  // before it goes.
  const std::unique_ptr<IMG_Animation, decltype(&IMG_FreeAnimation)> animation(
      IMG_LoadAnimationTyped_RW(SDL_RWFromConstMem(bytes.data(), bytes.size()), 1, "GIF"), IMG_FreeAnimation);
  if (!animation) throw std::runtime_error(IMG_GetError());
  std::vector<std::shared_ptr<Texture>> frames;
  for (int i = 0; i < animation->count; ++i) frames.push_back(TextureOf(*animation->frames[i]));
  return frames;
}
