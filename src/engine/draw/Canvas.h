#pragma once

#include <memory>
#include <span>
#include <unordered_map>
#include <vector>

#include "engine/draw/Coverage.h"
#include "engine/draw/QuadBatch.h"

struct SDL_Renderer;
struct SDL_Window;

// The one SDL renderer, which lasts as long as the program. Its pixels count from the top left.
class Canvas {
 public:
  // Before anything is drawn. Without it, the canvas opens unseen when it is first needed.
  static void OpenOn(SDL_Window& window);
  static Canvas& Get();

  // Draws the scene into the window, as large as fits.
  void Present();
  std::shared_ptr<Texture> Capture();
  // What it holds at the moment, or null where that can't be read.
  std::shared_ptr<Texture> ReadBack();

  // Where the screen lies within something of that size.
  static Rect Fit(Vec2 size);
  // The size of what is being drawn.
  Vec2 Size() const { return size_; }
  void Fill(Color color);
  // Whether the driver still lacks its picture.
  static bool IsNew(const QuadBatch::Run& run);
  // Tells whether a picture's silhouette can be drawn without a halt, and sees to it that it soon can. What is saved to
  // a file waits instead.
  bool PrepareSilhouette(const Texture& picture) const;
  // On all cores, since a scene shows dozens for the first time at once.
  static void Unpack(std::vector<const Texture*> pictures);
  void DrawQuads(const QuadBatch::Run& run, std::span<const QuadBatch::Point> points);
  // See `Coverage`.
  Rect ShownPart(const Texture& texture, Rect uv);

  SDL_Renderer* Native() const { return renderer_; }

 private:
  explicit Canvas(SDL_Window& window);

  void Paint(Rect area);
  void PaintEnlarged(Rect area);
  void FreeUnseen();
  void Clip(const std::optional<Rect>& screenPixels);
  SDL_Texture* Uploaded(const Texture& texture, Look look);
  std::span<const QuadBatch::Point> CutUp(std::span<const QuadBatch::Point> quads, int textureSide);
  bool HidesWhatIsBehind(SDL_Texture* texture, std::span<const QuadBatch::Point> points) const;
  std::shared_ptr<SDL_Texture> CreateTexture(int width, int height, int access);

  SDL_Renderer* renderer_;
  std::shared_ptr<SDL_Texture> enlarged_;  // the screen's own pixels, where the window shows them larger
  QuadBatch batch_{*this};
  Vec2 size_{0};
  bool cutsUp_ = false;     // the driver fails at large pieces
  bool keepsPace_ = false;  // the window is being drawn
  std::vector<QuadBatch::Point> pieces_;
  std::vector<int> indices_;
  struct Use {
    const Texture* picture;
    Look look;
    double lastDrawn;
  };
  std::unordered_map<SDL_Texture*, Use> uses_;
  std::unordered_map<SDL_Texture*, Coverage> coverages_;  // of the pictures that haven't changed since their upload
  std::vector<SDL_Texture*> retired_;  // freed at the next drawing, since textures also die after the driver has
};
