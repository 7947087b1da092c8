/*
 * Times a frame of 2,000 moving sprites in two ways: as scene objects that Canvas::Present paints,
 * and as vertices given straight to SDL. Both loops use the canvas's renderer, the same places and
 * the same glow, and both wait for the driver, so what differs is mainly the engine's own work.
 */
#include <SDL_image.h>

#include "engine/draw/Camera.h"
#include "engine/draw/Canvas.h"
#include "engine/draw/Screen.h"
#include "engine/draw/Sdl.h"
#include "engine/draw/SpriteRenderer.h"
#include "testing/bench/Comparison.h"

namespace {

constexpr int kSprites = 2000;
constexpr float kSide = 32;

// In pixels from the middle of the screen.
Vec2 PlaceOf(int sprite, int frame) { return {(sprite * 37 + frame) % 1200 - 600, (sprite * 91 + frame) % 680 - 340}; }

// Reading a pixel makes the driver finish the frame.
void AwaitDrawing(SDL_Renderer* renderer) {
  const SDL_Rect corner{0, 0, 1, 1};
  uint32_t pixel = 0;
  SDL_RenderReadPixels(renderer, &corner, SDL_PIXELFORMAT_RGBA32, &pixel, sizeof pixel);
}

void ThroughTheScene(benchmark::State& state) {
  // Made at the first call and kept, so repeated calls don't add sprites.
  static const std::vector<Ref<GameObject>> sprites = [] {
    const auto camera = GameObject::Create("camera")->Add<Camera>();
    camera->orthographic = true;
    // Half the screen's height, so that a unit is a pixel, as PlaceOf counts.
    camera->orthographicSize = Screen::Height() / 2.f;
    std::vector<Ref<GameObject>> made;
    while (made.size() < kSprites) {
      const auto renderer = made.emplace_back(GameObject::Create("sprite"))->Add<SpriteRenderer>();
      renderer->texture = Texture::Glow();
      renderer->size = Vec2(kSide);
    }
    return made;
  }();
  Canvas& canvas = Canvas::Get();
  int frame = 0;
  for (auto _ : state) {
    // Fifty different distances give the painter something to sort.
    for (int i = 0; i < kSprites; ++i) sprites[i]->SetLocalPosition({PlaceOf(i, frame), 1 + i % 50});
    canvas.Present();
    AwaitDrawing(canvas.Native());
    ++frame;
  }
}

void StraightToSdl(benchmark::State& state) {
  SDL_Renderer* renderer = Canvas::Get().Native();
  const std::string png = Texture::Glow()->EncodePng();
  // The 1 lets SDL_image close the stream; png has to last until the load is done.
  SDL_Texture* texture = IMG_LoadTexture_RW(renderer, SDL_RWFromConstMem(png.data(), png.size()), 1);
  std::vector<int> indices;
  // Index 7 belongs to the second quad: 7 / 6 * 4 = 4, plus 1 from the pattern, is 5.
  for (int i = 0; i < kSprites * 6; ++i) indices.push_back(i / 6 * 4 + std::array{0, 1, 2, 0, 2, 3}[i % 6]);
  std::vector<SDL_Vertex> vertices;
  int frame = 0;
  for (auto _ : state) {
    vertices.clear();
    for (int i = 0; i < kSprites; ++i) {
      for (const Vec2& uv : {Vec2(0, 1), Vec2(0, 0), Vec2(1, 0), Vec2(1, 1)}) {
        const Vec2 corner = Screen::Size() / 2.f + PlaceOf(i, frame) + (uv - 0.5f) * kSide;
        vertices.push_back({{corner.x, corner.y}, {255, 255, 255, 255}, {uv.x, uv.y}});
      }
    }
    SDL_RenderClear(renderer);
    SDL_RenderGeometry(renderer, texture, vertices.data(), vertices.size(), indices.data(), indices.size());
    SDL_RenderPresent(renderer);
    AwaitDrawing(renderer);
    ++frame;
  }
  SDL_DestroyTexture(texture);
}

const Comparison kRow("2,000 moving sprites, drawn", 1.5, Timed(ThroughTheScene), Timed(StraightToSdl));

}  // namespace
