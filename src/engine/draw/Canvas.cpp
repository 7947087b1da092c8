/*
 * Draws the scene through one SDL renderer, into the window or into a texture that is read back.
 * Present and Capture choose the target and call Paint, which clears it, sets the viewport and
 * lets PaintScene send runs of quads to DrawQuads. There Uploaded brings each picture to the
 * driver in the look that is asked for. Textures that are let go wait in retired_, and Paint must
 * drop them from uses_ and coverages_, which are keyed by their addresses, before it destroys
 * them.
 */
#include "engine/draw/Canvas.h"

#include <cmath>
#include <cstring>
#include <thread>

#include "engine/core/Clock.h"
#include "engine/draw/GraphicsSettings.h"
#include "engine/draw/ScenePainter.h"
#include "engine/draw/Screen.h"
#include "engine/draw/Sdl.h"
#include "engine/host/Device.h"

namespace {

// Longer than a tollgate, in which each of the great fish comes once.
constexpr double kSecondsKeptUnseen = 300;
constexpr float kLargestProduct = 1 << 29;  // of an area and a place; SDL counts in half pixels

Canvas* opened = nullptr;

SDL_Window& OpenUnseenWindow() {
  // Hints count only if they are set before the video system starts. The override priority beats
  // an environment variable that names another driver, and the second hint leaves interrupt
  // signals to the program.
  SDL_SetHintWithPriority(SDL_HINT_VIDEODRIVER, "offscreen", SDL_HINT_OVERRIDE);
  SDL_SetHint(SDL_HINT_NO_SIGNAL_HANDLERS, "1");
  if (SDL_InitSubSystem(SDL_INIT_VIDEO) != 0) sdl::Fail("can't start drawing");
  return *sdl::Checked(SDL_CreateWindow("", 0, 0, Screen::Width(), Screen::Height(), SDL_WINDOW_HIDDEN),
                       "can't start drawing");
}

// Filtering mixes in the colour of clear pixels, which is black in most files and would give everything a dark rim.
void ColorClearRim(std::vector<uint8_t>& pixels, int width) {
  const ptrdiff_t size = pixels.size();
  const ptrdiff_t row = width * 4;
  const ptrdiff_t steps[] = {4, -4, row, -row, row + 4, row - 4, 4 - row, -4 - row};
  uint8_t* const bytes = pixels.data();
  for (ptrdiff_t at = 0; at < size; at += 4) {
    if (bytes[at + 3] != 0) continue;
    for (const ptrdiff_t step : steps) {
      const ptrdiff_t neighbour = at + step;
      if (neighbour < 0 || neighbour >= size || bytes[neighbour + 3] == 0) continue;
      // Copies three bytes and leaves alpha at 0, so a pixel filled here doesn't serve as a source
      // for the next one and the rim stays one pixel wide.
      std::memcpy(bytes + at, bytes + neighbour, 3);
      break;
    }
  }
}

void Recolor(std::vector<uint8_t>& pixels, Look look) {
  if (look == Look::Plain) return;
  for (uint8_t *pixel = pixels.data(), *end = pixel + pixels.size(); pixel < end; pixel += 4) {
    // The weights add up to 256, so the shift keeps white at 255; pure red gives 255 * 77 >> 8 =
    // 76. Alpha stays as it was.
    const int brightness = (pixel[0] * 77 + pixel[1] * 150 + pixel[2] * 29) >> 8;
    std::memset(pixel, look == Look::Grey ? brightness : 255, 3);
  }
}

QuadBatch::Point Between(const QuadBatch::Point& from, const QuadBatch::Point& to, float share) {
  QuadBatch::Point point{glm::mix(from.position, to.position, share), from.color, glm::mix(from.uv, to.uv, share)};
  for (size_t i = 0; i < point.color.size(); ++i) point.color[i] += std::lround((to.color[i] - from.color[i]) * share);
  return point;
}

SDL_Rect Rounded(Vec2 low, Vec2 high) {
  const glm::ivec2 from = glm::round(low);
  const glm::ivec2 to = glm::round(high);
  return {from.x, from.y, to.x - from.x, to.y - from.y};
}

}  // namespace

Canvas::Canvas(SDL_Window& window) {
  SDL_SetHint(SDL_HINT_RENDER_SCALE_QUALITY, "linear");
  SDL_SetHint(SDL_HINT_RENDER_BATCHING, "1");
  renderer_ = sdl::Checked(SDL_CreateRenderer(&window, -1, 0), "can't start drawing");
  if (SDL_RendererInfo driver; SDL_GetRendererInfo(renderer_, &driver) == 0) Device::graphicsName = driver.name;
  cutsUp_ = Device::graphicsName == "software";
}

void Canvas::OpenOn(SDL_Window& window) {
  if (opened) throw std::logic_error("the canvas is open already");
  opened = new Canvas(window);
}

Canvas& Canvas::Get() {
  if (!opened) OpenOn(OpenUnseenWindow());
  return *opened;
}

void Canvas::Present() {
  keepsPace_ = true;
  glm::ivec2 output;
  SDL_GetRendererOutputSize(renderer_, &output.x, &output.y);
  const Rect area = Fit(output);
  // Where the window is larger than the screen, the scene is painted at the screen's size and then
  // stretched. With a screen of 160 by 90 and an area of 320 by 180, that is a quarter of the
  // pixels to fill.
  GraphicsSettings::drawsWindowPixels || area.width <= Screen::Width() ? Paint(area) : PaintEnlarged(area);
  SDL_RenderPresent(renderer_);
}

void Canvas::PaintEnlarged(Rect area) {
  glm::ivec2 size{0};
  if (enlarged_) SDL_QueryTexture(enlarged_.get(), nullptr, nullptr, &size.x, &size.y);
  if (Vec2(size) != Screen::Size())
    enlarged_ = CreateTexture(Screen::Width(), Screen::Height(), SDL_TEXTUREACCESS_TARGET);
  if (SDL_SetRenderTarget(renderer_, enlarged_.get()) != 0) return Paint(area);
  Paint({0, 0, Screen::Size().x, Screen::Size().y});
  SDL_SetRenderTarget(renderer_, nullptr);
  // An earlier Paint straight into the window may have left a viewport there, which would shift
  // and cut the copy.
  SDL_RenderSetViewport(renderer_, nullptr);
  SDL_SetRenderDrawColor(renderer_, 0, 0, 0, 255);
  SDL_RenderClear(renderer_);
  const SDL_FRect place{area.x, area.y, area.width, area.height};
  SDL_RenderCopyF(renderer_, enlarged_.get(), nullptr, &place);
}

std::shared_ptr<Texture> Canvas::Capture() {
  keepsPace_ = false;
  const auto target = CreateTexture(Screen::Width(), Screen::Height(), SDL_TEXTUREACCESS_TARGET);
  if (SDL_SetRenderTarget(renderer_, target.get()) != 0) sdl::Fail("can't take a picture");
  Paint({0, 0, Screen::Size().x, Screen::Size().y});
  const std::shared_ptr<Texture> picture = ReadBack();
  // Comes after the read, since ReadBack takes what the current target holds, and before the
  // throw, so that a failure doesn't leave later drawing in the lost texture.
  SDL_SetRenderTarget(renderer_, nullptr);
  if (!picture) sdl::Fail("can't take a picture");
  return picture;
}

std::shared_ptr<Texture> Canvas::ReadBack() {
  auto picture = std::make_shared<Texture>(size_.x, size_.y);
  const int pitch = picture->Width() * 4;
  const int result = SDL_RenderReadPixels(renderer_, nullptr, SDL_PIXELFORMAT_RGBA32, picture->Pixels().data(), pitch);
  return result == 0 ? picture : nullptr;
}

Rect Canvas::Fit(Vec2 size) {
  const float scale = std::min(size.x / Screen::Width(), size.y / Screen::Height());
  const Vec2 fitted = glm::max(glm::round(Screen::Size() * scale), 1.f);
  const Vec2 margin = glm::floor((size - fitted) / 2.f);
  return {margin.x, margin.y, fitted.x, fitted.y};
}

void Canvas::Fill(Color color) {
  Clip(std::nullopt);
  SDL_SetRenderDrawColor(renderer_, ColorByte(color.r), ColorByte(color.g), ColorByte(color.b), 255);
  SDL_RenderFillRect(renderer_, nullptr);
}

bool Canvas::IsNew(const QuadBatch::Run& run) {
  return run.texture && !run.texture->uploads_[static_cast<int>(run.look)].texture;
}

bool Canvas::PrepareSilhouette(const Texture& picture) const {
  return !keepsPace_ || !IsNew({.texture = &picture, .look = Look::Silhouette}) || picture.PreparePixels();
}

void Canvas::Unpack(std::vector<const Texture*> pictures) {
  std::ranges::sort(pictures);
  pictures.erase(std::ranges::unique(pictures).begin(), pictures.end());
  if (pictures.size() < 2) return;

  std::atomic<size_t> next = 0;
  const auto unpack = [&] {
    for (size_t i; (i = next++) < pictures.size();) pictures[i]->Pixels();
  };
  // Declared last, so that the threads are joined before the counter and the function that they
  // use go away.
  std::vector<std::jthread> helpers;
  // This thread works too, so 5 pictures on 8 cores take 4 helpers. Where the number of cores is
  // unknown, it comes as 0 and this thread does it all.
  const size_t workers = std::min<size_t>(pictures.size(), std::thread::hardware_concurrency());
  while (helpers.size() + 1 < workers) helpers.emplace_back(unpack);
  unpack();
}

void Canvas::DrawQuads(const QuadBatch::Run& run, std::span<const QuadBatch::Point> points) {
  static_assert(sizeof(QuadBatch::Point) == sizeof(SDL_Vertex));
  const Texture& picture = run.texture ? *run.texture : *Texture::White();
  if (cutsUp_) points = CutUp(points, std::max(picture.Width(), picture.Height()));
  const size_t indexCount = points.size() / 4 * 6;
  while (indices_.size() < indexCount) {
    // The list only grows, since every run uses the same pattern: the second quad adds 4, 5, 6, 4,
    // 6, 7.
    const int first = indices_.size() / 6 * 4;
    for (const int corner : {0, 1, 2, 0, 2, 3}) indices_.push_back(first + corner);
  }
  // Has to come before HidesWhatIsBehind, since an upload adds or removes the coverage that it
  // asks for.
  SDL_Texture* texture = Uploaded(picture, run.look);
  uses_[texture] = {&picture, run.look, Clock::UnscaledNow()};
  const SDL_BlendMode covering = HidesWhatIsBehind(texture, points) ? SDL_BLENDMODE_NONE : SDL_BLENDMODE_BLEND;
  SDL_SetTextureBlendMode(texture, run.blend == Blend::Additive ? SDL_BLENDMODE_ADD : covering);
  Clip(run.clip);
  SDL_RenderGeometry(renderer_, texture, reinterpret_cast<const SDL_Vertex*>(points.data()), points.size(),
                     indices_.data(), indexCount);
}

// Without a graphics card, SDL multiplies the area with places in the picture in 32 bits, and reads far beside the
// picture when that is too little.
std::span<const QuadBatch::Point> Canvas::CutUp(std::span<const QuadBatch::Point> quads, int textureSide) {
  pieces_.clear();
  for (; !quads.empty(); quads = quads.subspan(4)) {
    const auto [left, right] =
        std::ranges::minmax({quads[0].position.x, quads[1].position.x, quads[2].position.x, quads[3].position.x});
    const auto [low, high] =
        std::ranges::minmax({quads[0].position.y, quads[1].position.y, quads[2].position.y, quads[3].position.y});
    // Both sides are cut alike, hence the root. A square of 2048 turned by 45 degrees has bounds
    // of about 2896 each way; times 2048 that is 32 times the limit, whose root of 5.7 gives 6
    // cuts and 36 pieces. Quads without area get none.
    const int cuts = std::ceil(std::sqrt((right - left) * (high - low) * textureSide / kLargestProduct));
    const auto at = [&](int column, int row) {
      const float x = static_cast<float>(column) / cuts;
      return Between(Between(quads[0], quads[1], x), Between(quads[3], quads[2], x), static_cast<float>(row) / cuts);
    };
    for (int row = 0; row < cuts; ++row) {
      for (int column = 0; column < cuts; ++column) {
        pieces_.insert(pieces_.end(),
                       {at(column, row), at(column + 1, row), at(column + 1, row + 1), at(column, row + 1)});
      }
    }
  }
  return pieces_;
}

Rect Canvas::ShownPart(const Texture& texture, Rect uv) {
  const Texture::Upload& upload = texture.uploads_[static_cast<int>(Look::Plain)];
  const auto found = coverages_.find(upload.texture.get());
  // A first stale row beyond the last means that nothing is stale. Otherwise the picture may show
  // more than the coverage knows, and the whole is given.
  const bool known = found != coverages_.end() && upload.firstStaleRow > upload.lastStaleRow;
  return known ? found->second.ShownPart(uv) : kWholeTexture;
}

bool Canvas::HidesWhatIsBehind(SDL_Texture* texture, std::span<const QuadBatch::Point> points) const {
  const auto found = coverages_.find(texture);
  return found != coverages_.end() && found->second.IsOpaque() &&
         std::ranges::all_of(points, [](const QuadBatch::Point& point) { return point.color[3] == UINT8_MAX; });
}

void Canvas::Paint(Rect area) {
  // Comes before FreeUnseen, which follows the picture pointers in uses_; the entry of a picture
  // that has died is removed through this list. A new texture may also get an old one's address.
  for (SDL_Texture* texture : std::exchange(retired_, {})) {
    uses_.erase(texture);
    coverages_.erase(texture);
    SDL_DestroyTexture(texture);
  }
  FreeUnseen();
  SDL_SetRenderDrawColor(renderer_, 0, 0, 0, 255);
  SDL_RenderClear(renderer_);
  size_ = {area.width, area.height};
  const SDL_Rect viewport = Rounded({area.x, area.y}, Vec2(area.x, area.y) + size_);
  SDL_RenderSetViewport(renderer_, &viewport);
  PaintScene(*this, batch_);
  Clip(std::nullopt);
}

// A picture that stays away gives the driver's memory back, and is unpacked again when it returns.
void Canvas::FreeUnseen() {
  const double oldest = Clock::UnscaledNow() - kSecondsKeptUnseen;
  // Emptying an upload just queues its texture in retired_, so uses_ doesn't change during the
  // loop; the next Paint erases the entry.
  for (const auto& [texture, use] : uses_) {
    if (use.lastDrawn >= oldest) continue;
    use.picture->uploads_[static_cast<int>(use.look)] = {};
    use.picture->DropPixels();
  }
}

void Canvas::Clip(const std::optional<Rect>& screenPixels) {
  if (!screenPixels) {
    SDL_RenderSetClipRect(renderer_, nullptr);
    return;
  }
  // Flips y, since the screen counts from below: on a screen of 160 by 90 drawn at 320 by 180, a
  // clip of {80, 45, 80, 45} becomes {160, 0, 160, 90}.
  const auto onCanvas = [&](float x, float y) {
    return Vec2(Clamp01(x / Screen::Width()), Clamp01(1 - y / Screen::Height())) * size_;
  };
  const auto [x, y, width, height] = *screenPixels;
  const SDL_Rect clip = Rounded(onCanvas(x, y + height), onCanvas(x + width, y));
  SDL_RenderSetClipRect(renderer_, &clip);
}

SDL_Texture* Canvas::Uploaded(const Texture& texture, Look look) {
  Texture::Upload& upload = texture.uploads_[static_cast<int>(look)];
  if (upload.firstStaleRow > upload.lastStaleRow) return upload.texture.get();
  if (upload.texture) {
    // A changed picture stays without coverage as long as it keeps this texture, and is drawn
    // whole and blended.
    coverages_.erase(upload.texture.get());
  } else {
    upload.texture = CreateTexture(texture.Width(), texture.Height(), SDL_TEXTUREACCESS_STATIC);
    if (look == Look::Plain) coverages_.try_emplace(upload.texture.get(), texture.Pixels(), texture.Width());
  }

  // The rows beside the changed ones are their rim.
  const int first = std::max(std::exchange(upload.firstStaleRow, Texture::kLargestSide) - 1, 0);
  // Both exchanges also reset the range to empty. If rows 10 to 13 have changed, rows 9 to 14 are
  // sent, with end at 15.
  const int end = std::min(std::exchange(upload.lastStaleRow, -1) + 2, texture.Height());
  const int pitch = texture.Width() * 4;
  std::vector<uint8_t> pixels = texture.TakeRows(first, end);
  // A silhouette turns all colours white, clear pixels included, and needs no rim. Grey takes its
  // rim first, so that Recolor greys it too.
  if (look != Look::Silhouette) ColorClearRim(pixels, texture.Width());
  Recolor(pixels, look);
  const SDL_Rect rows{0, first, texture.Width(), end - first};
  SDL_UpdateTexture(upload.texture.get(), &rows, pixels.data(), pitch);
  return upload.texture.get();
}

std::shared_ptr<SDL_Texture> Canvas::CreateTexture(int width, int height, int access) {
  SDL_Texture* texture = SDL_CreateTexture(renderer_, SDL_PIXELFORMAT_RGBA32, access, width, height);
  return {sdl::Checked(texture, "can't make a texture"), [this](SDL_Texture* dead) { retired_.push_back(dead); }};
}
