/*
 * Measures and draws single characters of a font. Measures come from a face opened at one fixed
 * size and are scaled from there, so they need no batch and no texture. Draw picks a pixel size
 * that suits the batch's scale, takes the glyph from a cache that renders it on first use, and
 * adds one quad. The cache opens the file again for itself, at the first draw, because it keeps
 * changing its font's size and outline. Glyphs point into the cache's pages, so the two are
 * dropped together, and only after the batch has been flushed.
 */
#include "engine/draw/Font.h"

#include <SDL_ttf.h>

#include <cmath>
#include <map>
#include <tuple>
#include <unordered_map>

#include "engine/core/Strings.h"
#include "engine/draw/QuadBatch.h"
#include "engine/draw/Sdl.h"

namespace {

constexpr long kSimplifiedChineseFace = 2;  // within the collection
constexpr int kMeasuringSize = 1000;        // the font's own grid, so nothing is rounded
constexpr int kSmallestPixels = 6;
constexpr int kLargestPixels = 192;
constexpr int kPageSide = 512;
constexpr size_t kMostPages = 32;

struct CloseFont {
  void operator()(TTF_Font* font) const { TTF_CloseFont(font); }
};
using OpenFont = std::unique_ptr<TTF_Font, CloseFont>;

OpenFont Open(const char* file) {
  if (!TTF_WasInit() && TTF_Init() != 0) sdl::Fail("can't start the font library");
  OpenFont font(sdl::Checked(TTF_OpenFontIndex(file, kMeasuringSize, kSimplifiedChineseFace), file));
  TTF_SetFontHinting(font.get(), TTF_HINTING_NONE);
  return font;
}

// Large sizes come in steps, so that a text that grows doesn't draw new glyphs in every frame.
int PixelSizeFor(float wanted) {
  // Written this way round so that NaN ends here too.
  if (!(wanted > kSmallestPixels)) return kSmallestPixels;
  const int pixels = std::lround(std::min<float>(wanted, kLargestPixels));
  const int step = pixels <= 32 ? 1 : pixels <= 64 ? 4 : 16;
  // Rounds up to a whole step: 33 becomes 36, 70 becomes 80, and 192 stays as it is.
  return (pixels + step - 1) / step * step;
}

// The smallest rectangle around what isn't clear.
SDL_Rect InkOf(const sdl::Surface& rgba) {
  SDL_Rect ink{};
  for (int y = 0; y < rgba->h; ++y) {
    const uint8_t* row = sdl::Row(rgba, y);
    int left = 0;
    int right = rgba->w;
    while (left < right && row[left * 4 + 3] == 0) ++left;
    while (left < right && row[right * 4 - 1] == 0) --right;
    // A row that is all clear has no width here, and the union passes over an empty rectangle.
    const SDL_Rect inRow{left, y, right - left, 1};
    SDL_UnionRect(&ink, &inRow, &ink);
  }
  return ink;
}

struct Glyph {
  const Texture* page = nullptr;  // null for a blank
  Rect uv;
  Rect area;  // pixels from the pen
};

// The glyphs that have been drawn, packed in rows on a few textures.
class GlyphCache {
 public:
  explicit GlyphCache(const char* file) : font_(Open(file)) {}

  // Asked before a glyph is fetched, not during it, so the page that goes over the limit is still
  // filled and used.
  bool IsFull() const { return pages_.size() > kMostPages; }
  // The place for the next glyph needs no reset: Reserve starts afresh when there are no pages.
  void Clear() {
    glyphs_.clear();
    pages_.clear();
  }

  // The reference holds until Clear, since a map doesn't move its entries. Blanks are kept as
  // well, so they are rendered only once.
  const Glyph& Get(char32_t character, int pixels, int outline) {
    const std::tuple key(character, pixels, outline);
    const auto found = glyphs_.find(key);
    return found != glyphs_.end() ? found->second : glyphs_[key] = Render(character, pixels, outline);
  }

 private:
  Glyph Render(char32_t character, int pixels, int outline) {
    TTF_SetFontOutline(font_.get(), 0);
    TTF_SetFontSize(font_.get(), pixels);
    int left = 0;
    int top = 0;
    TTF_GlyphMetrics32(font_.get(), character, &left, nullptr, nullptr, &top, nullptr);
    // Where the pen stands in the drawn picture, from its top left. It is measured without the
    // outline, which then shifts it by its own width: a left edge at -3 and an outline of 2 put it
    // 5 pixels in.
    const Vec2 origin(std::max(0, -left) + outline, std::max(TTF_FontAscent(font_.get()), top) + outline);

    TTF_SetFontOutline(font_.get(), outline);
    const sdl::Surface drawn(TTF_RenderGlyph32_Blended(font_.get(), character, {255, 255, 255, 255}));
    if (!drawn) return {};
    const sdl::Surface rgba = sdl::ToRgba(*drawn);
    const SDL_Rect ink = InkOf(rgba);
    if (SDL_RectEmpty(&ink) || std::max(ink.w, ink.h) + 2 > kPageSide) return {};

    // One clear pixel on every side keeps the edges smooth.
    const Vec2 size(ink.w + 2, ink.h + 2);
    const glm::ivec2 corner = Reserve(size);
    Texture& page = *pages_.back();
    for (int y = 0; y < ink.h; ++y) {
      const uint8_t* row = sdl::Row(rgba, ink.y + y) + ink.x * 4;
      // Only the alpha is taken over. The pixels are white, so one cached glyph serves for every
      // colour.
      for (int x = 0; x < ink.w; ++x)
        page.SetPixel(corner.x + 1 + x, corner.y + 1 + y, {1, 1, 1, row[x * 4 + 3] / 255.f});
    }
    // The area's y counts upwards from the baseline to the bottom of the padded ink. With the
    // origin at 28 and ink from row 4, 26 rows high, it is 28 - 31 = -3.
    return {&page,
            page.UvOf({static_cast<float>(corner.x), static_cast<float>(corner.y), size.x, size.y}),
            {ink.x - 1 - origin.x, origin.y - (ink.y + ink.h + 1), size.x, size.y}};
  }

  // Fills rows from left to right and pages from top to bottom, and never goes back to an earlier
  // one. The size must fit on an empty page, which Render sees to. Afterwards the reserved place
  // is on the last page.
  glm::ivec2 Reserve(glm::ivec2 size) {
    if (next_.x + size.x > kPageSide) next_ = {0, rowBottom_};
    if (pages_.empty() || next_.y + size.y > kPageSide) {
      pages_.push_back(std::make_unique<Texture>(kPageSide, kPageSide));
      next_ = {0, 0};
      rowBottom_ = 0;
    }
    rowBottom_ = std::max(rowBottom_, next_.y + size.y);
    return std::exchange(next_, {next_.x + size.x, next_.y});
  }

  OpenFont font_;
  std::map<std::tuple<char32_t, int, int>, Glyph> glyphs_;
  std::vector<std::unique_ptr<Texture>> pages_;
  glm::ivec2 next_{0};
  int rowBottom_ = 0;
};

}  // namespace

struct Font::Face {
  const char* file;
  // Opened from the member above, which must therefore stay declared before it.
  OpenFont measuring = Open(file);
  std::unordered_map<char32_t, float> advances;  // at size 1
  std::optional<GlyphCache> glyphs;
};

Font::Font(const char* file) : face_(new Face{file}) {}

// Defined here because the pointer can only delete a Face where that type is complete.
Font::~Font() = default;

Font& Font::Regular() {
  static Font font("/usr/share/fonts/opentype/noto/NotoSansCJK-Regular.ttc");
  return font;
}

Font& Font::Bold() {
  static Font font("/usr/share/fonts/opentype/noto/NotoSansCJK-Bold.ttc");
  return font;
}

float Font::Advance(char32_t character, float size) const {
  // The table is behind a pointer, so a const method can fill it. A new entry is 0, and stays so
  // for control characters. An advance of 500 is kept as 0.5, which at size 24 gives 12.
  const auto [entry, isNew] = face_->advances.try_emplace(character);
  if (isNew && character >= U' ') {
    int advance = 0;
    TTF_GlyphMetrics32(face_->measuring.get(), character, nullptr, nullptr, nullptr, nullptr, &advance);
    entry->second = static_cast<float>(advance) / kMeasuringSize;
  }
  return entry->second * size;
}

float Font::Width(std::string_view text, float size) const {
  float width = 0;
  for (const char32_t character : str::Decode(text)) width += Advance(character, size);
  return width;
}

void Font::Draw(QuadBatch& batch, char32_t character, Vec2 pen, const GlyphStyle& style) const {
  if (character <= U' ' || !(style.size > 0)) return;
  GlyphCache& glyphs = face_->glyphs ? *face_->glyphs : face_->glyphs.emplace(face_->file);
  if (glyphs.IsFull()) {
    // Quads that still wait in the batch may use the pages that are about to go.
    batch.Flush();
    glyphs.Clear();
  }

  const int pixels = PixelSizeFor(style.size * batch.PixelsPerUnit());
  // An outline that is wanted never rounds down to nothing. One of 2 at size 24, drawn with 36
  // pixels, is 3 pixels wide.
  const int outline = style.outline > 0 ? std::max(1L, std::lround(Clamp01(style.outline / style.size) * pixels)) : 0;
  const Glyph& glyph = glyphs.Get(character, pixels, outline);
  if (!glyph.page) return;

  // Also takes back the rounding of the pixel size: a glyph rendered at 80 for a wanted 72 is
  // shrunk to fit.
  const float unit = style.size / pixels;
  pen = batch.OnWholePixel(pen);
  // Up grows towards the top here but rows of the page run down, hence the 1 - up. At size 100 the
  // colour is the top one from 88 above the baseline, and the bottom one from 12 below it.
  const auto corner = [&](float across, float up) -> Vertex {
    const Vec2 offset = Vec2(glyph.area.x + glyph.area.width * across, glyph.area.y + glyph.area.height * up) * unit;
    return {{pen + offset, 0},
            {glyph.uv.x + glyph.uv.width * across, glyph.uv.y + glyph.uv.height * (1 - up)},
            Lerp(style.top, style.bottom, Clamp01((Ascent(style.size) - offset.y) / style.size))};
  };
  batch.SetTexture(glyph.page);
  batch.Add({corner(0, 0), corner(0, 1), corner(1, 1), corner(1, 0)});
}
