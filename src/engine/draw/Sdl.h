/*
 * Wraps the SDL calls that pictures need: a null result becomes an exception with SDL's own
 * message, and a surface gets an owner that frees it.
 */
#pragma once

#include <SDL.h>

#include <memory>
#include <stdexcept>
#include <string>

namespace sdl {

[[noreturn]] inline void Fail(const std::string& what) { throw std::runtime_error(what + ": " + SDL_GetError()); }

template <class T>
T* Checked(T* result, const char* what) {
  if (!result) Fail(what);
  return result;
}

struct FreeSurface {
  void operator()(SDL_Surface* surface) const { SDL_FreeSurface(surface); }
};
using Surface = std::unique_ptr<SDL_Surface, FreeSurface>;

// The same picture with the bytes red, green, blue and alpha.
inline Surface ToRgba(SDL_Surface& surface) {
  return Surface(Checked(SDL_ConvertSurfaceFormat(&surface, SDL_PIXELFORMAT_RGBA32, 0), "can't convert a picture"));
}

inline const uint8_t* Row(const Surface& surface, int y) {
  // Steps by the pitch, since SDL may pad a row beyond its pixels.
  return static_cast<const uint8_t*>(surface->pixels) + static_cast<size_t>(y) * surface->pitch;
}

}  // namespace sdl
