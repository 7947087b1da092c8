/*
 * Draws SVG texts with librsvg and cairo and encodes the pixels as PNG, either one picture by
 * itself or many packed on one sheet. Pack draws all sprites, sorts them by height, lets
 * OnOneSheet find the smallest width that works and reports where each one lies. Sprites carry
 * their pixels and place through these steps; Shelve sets the place, and both Copy and the final
 * listing rely on it.
 */
#include "Pictures.h"

#include <fmt/format.h>
#include <librsvg/rsvg.h>
#include <png.h>

#include <algorithm>
#include <array>
#include <cmath>
#include <functional>
#include <memory>
#include <span>
#include <stdexcept>
#include <vector>

#include "engine/core/Strings.h"

namespace pictures {
namespace {

// Tried from the first on, so they must ascend. Each is also the greatest height of a sheet of
// that width.
constexpr int kSheetWidths[] = {128, 256, 512, 1024, 2048, 4096};
// Each sprite's outermost pixels are repeated around it, so that filtering never mixes in its neighbours.
constexpr int kMargin = 1;
// Sets the size of drawings in physical units: one of 1 in, or 25.4 mm, is 96 pixels wide.
constexpr double kPixelsPerInch = 96;

// Makes a deleter type out of a C function, so that a unique_ptr frees the library's object on
// every way out, exceptions included.
template <auto free>
struct With {
  void operator()(auto* pointer) const { free(pointer); }
};
using Pixels = std::unique_ptr<cairo_surface_t, With<cairo_surface_destroy>>;

// Takes over the error. The exception copies the message before `owner` frees it.
[[noreturn]] void Throw(GError* error) {
  const std::unique_ptr<GError, With<g_error_free>> owner(error);
  throw std::runtime_error(error->message);
}

int WidthOf(const Pixels& pixels) { return cairo_image_surface_get_width(pixels.get()); }
int HeightOf(const Pixels& pixels) { return cairo_image_surface_get_height(pixels.get()); }

Pixels Blank(int width, int height) {
  Pixels pixels(cairo_image_surface_create(CAIRO_FORMAT_ARGB32, width, height));
  // Cairo reports a failure through the surface's status, not through a null pointer. Sizes below
  // 1 are refused as well, because Copy needs at least one pixel to repeat.
  if (width < 1 || height < 1 || cairo_surface_status(pixels.get()) != CAIRO_STATUS_SUCCESS) {
    throw std::runtime_error(fmt::format("a picture can't measure {} x {}", width, height));
  }
  return pixels;
}

Pixels Draw(const std::string& svg) {
  GError* error = nullptr;
  // The stream doesn't copy the text, so `svg` must outlive it. Nothing is to be freed, hence the
  // null.
  const std::unique_ptr<GInputStream, With<g_object_unref>> stream(
      g_memory_input_stream_new_from_data(svg.data(), svg.size(), nullptr));
  const std::unique_ptr<RsvgHandle, With<g_object_unref>> drawing(
      rsvg_handle_new_from_stream_sync(stream.get(), nullptr, RSVG_HANDLE_FLAG_UNLIMITED, nullptr, &error));
  if (!drawing) Throw(error);
  // Must precede the question for the size, which depends on it for physical units.
  rsvg_handle_set_dpi(drawing.get(), kPixelsPerInch);

  double width, height;
  if (!rsvg_handle_get_intrinsic_size_in_pixels(drawing.get(), &width, &height)) {
    throw std::runtime_error("the drawing lacks its width and height");
  }
  // Rounded up so that no part is cut off: a width of 20.5 gives 21 pixels. The drawing itself
  // still gets exactly 20.5, so it isn't stretched.
  Pixels pixels = Blank(std::ceil(width), std::ceil(height));
  const std::unique_ptr<cairo_t, With<cairo_destroy>> canvas(cairo_create(pixels.get()));
  const RsvgRectangle whole{0, 0, width, height};
  if (!rsvg_handle_render_document(drawing.get(), canvas.get(), &whole, &error)) Throw(error);
  return pixels;
}

// The stride counts bytes and may exceed four times the width, so rows are found by bytes before
// the cast to pixels.
uint32_t* RowOf(const Pixels& pixels, int y) {
  const int stride = cairo_image_surface_get_stride(pixels.get());
  return reinterpret_cast<uint32_t*>(cairo_image_surface_get_data(pixels.get()) + y * stride);
}

// An ARGB32 pixel is one 32-bit number with the opacity in its top eight bits, whatever the byte
// order of the machine.
unsigned OpacityOf(uint32_t pixel) { return pixel >> 24; }

bool IsOpaque(const Pixels& pixels) {
  for (int y = 0; y < HeightOf(pixels); ++y) {
    const std::span row(RowOf(pixels, y), WidthOf(pixels));
    if (!std::ranges::all_of(row, [](uint32_t pixel) { return OpacityOf(pixel) == 255; })) return false;
  }
  return true;
}

// Red, green, blue and opacity. Cairo's colours are multiplied by their opacity, and those of a PNG aren't.
std::array<uint8_t, 4> PngColourOf(uint32_t pixel) {
  const unsigned opacity = OpacityOf(pixel);
  // Avoids a division by zero, and gives all invisible pixels the same bytes.
  if (opacity == 0) return {};
  // Half the opacity is added to round to the nearest. With opacity 128, a stored 64 gives (64 *
  // 255 + 64) / 128 = 128. A stored part is at most the opacity, so the result is at most 255.
  const auto part = [&](int shift) -> uint8_t { return ((pixel >> shift & 255) * 255 + opacity / 2) / opacity; };
  return {part(16), part(8), part(0), static_cast<uint8_t>(opacity)};
}

// Cairo's own writer filters each row, which takes more than twice as long and makes drawings hardly any smaller.
std::string ToPng(const Pixels& pixels) {
  const int width = WidthOf(pixels), height = HeightOf(pixels);
  // A picture without any transparency is written without an opacity channel.
  const bool opaque = IsOpaque(pixels);
  std::string bytes;
  const auto append = [](png_structp png, png_bytep data, size_t size) {
    static_cast<std::string*>(png_get_io_ptr(png))->append(reinterpret_cast<const char*>(data), size);
  };
  png_structp png = png_create_write_struct(PNG_LIBPNG_VER_STRING, nullptr, nullptr, nullptr);
  png_infop info = png_create_info_struct(png);
  png_set_write_fn(png, &bytes, append, nullptr);
  png_set_IHDR(png, info, width, height, 8, opaque ? PNG_COLOR_TYPE_RGB : PNG_COLOR_TYPE_RGBA, PNG_INTERLACE_NONE,
               PNG_COMPRESSION_TYPE_DEFAULT, PNG_FILTER_TYPE_DEFAULT);
  png_set_filter(png, PNG_FILTER_TYPE_DEFAULT, PNG_FILTER_NONE);
  png_write_info(png, info);
  // The rows below have four bytes per pixel in either case; this makes libpng drop the fourth
  // when the file has only three.
  if (opaque) png_set_filler(png, 0, PNG_FILLER_AFTER);
  std::vector<std::array<uint8_t, 4>> row(width);
  for (int y = 0; y < height; ++y) {
    std::transform(RowOf(pixels, y), RowOf(pixels, y) + width, row.begin(), PngColourOf);
    png_write_row(png, row.data()->data());
  }
  png_write_end(png, info);
  png_destroy_write_struct(&png, &info);
  return bytes;
}

// The nine-slice border: left, top, right, bottom.
std::array<int, 4> BorderOf(std::string_view svg) {
  // Starts at the root element, past any XML declaration. Without one, the view is empty and the
  // border all zeros.
  const std::string_view root = svg.substr(std::min(svg.find("<svg"), svg.size()));
  // Ends with the root's own tag, so a data-border on an inner element has no effect.
  const std::string_view attributes = root.substr(0, root.find('>'));
  const size_t start = attributes.find("data-border=");
  if (start == attributes.npos) return {};

  const std::string_view value = attributes.substr(start + std::string_view("data-border=").size());
  // The first character is the quote, single or double, and the value ends at its next occurrence.
  // In "8 12 8 12" the closing quote is at 10, so 9 characters from 1 on are split at the spaces.
  const std::vector<std::string> sides = str::SplitSkippingEmpty(value.substr(1, value.find(value[0], 1) - 1), ' ');
  if (sides.size() != 4) throw std::runtime_error("data-border takes four whole numbers");
  std::array<int, 4> border;
  std::ranges::transform(sides, border.begin(), str::Parse<uint16_t>);
  return border;
}

// `x` and `y` are the corner of the picture itself, inside its margin, and hold only after Shelve
// has run.
struct Sprite {
  std::string name;
  Pixels pixels;
  std::array<int, 4> border;
  int x = 0, y = 0;  // on the sheet
};

// Lays the sprites out in rows on a sheet of this width, and gives the height that they take.
int Shelve(std::vector<Sprite>& sprites, int sheetWidth) {
  // `bottom` starts at 1 so that a sheet without sprites still has a height that Blank accepts.
  int x = 0, top = 0, bottom = 1;
  for (Sprite& sprite : sprites) {
    const int width = WidthOf(sprite.pixels) + 2 * kMargin;
    // On a width of 128, sprites of 60 x 40 take 62 each with their margins. Two fit; the third
    // would reach 186, so it starts a row at 42 and lies at (1, 43).
    if (x + width > sheetWidth) x = 0, top = bottom;
    sprite.x = x + kMargin;
    sprite.y = top + kMargin;
    x += width;
    bottom = std::max(bottom, top + HeightOf(sprite.pixels) + 2 * kMargin);
  }
  return bottom;
}

void Copy(const Sprite& sprite, const Pixels& sheet) {
  const int width = WidthOf(sprite.pixels), height = HeightOf(sprite.pixels);
  // Runs one margin beyond the picture on each side, and clamping repeats the edge there: for a
  // width of 3, x = -1 reads pixel 0 and x = 3 reads pixel 2. Shelve has left room for this, so
  // `to[-1]` is still on the sheet.
  for (int y = -kMargin; y < height + kMargin; ++y) {
    const uint32_t* from = RowOf(sprite.pixels, std::clamp(y, 0, height - 1));
    uint32_t* to = RowOf(sheet, sprite.y + y) + sprite.x;
    for (int x = -kMargin; x < width + kMargin; ++x) to[x] = from[std::clamp(x, 0, width - 1)];
  }
}

Pixels OnOneSheet(std::vector<Sprite>& sprites) {
  int widest = 0;
  for (const Sprite& sprite : sprites) widest = std::max(widest, WidthOf(sprite.pixels) + 2 * kMargin);
  for (const int width : kSheetWidths) {
    // Each attempt overwrites the places of the one before, so those that remain belong to the
    // width that is taken.
    const int height = Shelve(sprites, width);
    // Shelve doesn't notice a sprite wider than the sheet, so `widest` is checked here along with
    // the height.
    if (std::max(widest, height) > width) continue;
    Pixels sheet = Blank(width, height);
    for (const Sprite& sprite : sprites) Copy(sprite, sheet);
    // The pixels were written directly, without cairo's knowledge, so it has to be told.
    cairo_surface_mark_dirty(sheet.get());
    return sheet;
  }
  throw std::runtime_error(fmt::format("the pictures don't fit on a sheet of {0} x {0}", std::end(kSheetWidths)[-1]));
}

}  // namespace

// Asks the libraries in use at run time, so an update of either changes the text, and with it the
// keys of remembered pictures.
std::string Version() {
  return fmt::format("librsvg {}.{}.{}, cairo {}", rsvg_major_version, rsvg_minor_version, rsvg_micro_version,
                     cairo_version_string());
}

std::string Render(const std::string& svg) { return ToPng(Draw(svg)); }

Sheet Pack(const std::map<std::string, std::string>& drawings) {
  std::vector<Sprite> sprites;
  for (const auto& [name, svg] : drawings) {
    try {
      sprites.push_back({name, Draw(svg), BorderOf(svg)});
    } catch (const std::exception& failure) {
      // Adds the sprite's name, as the error of a single drawing doesn't tell which of many
      // failed.
      throw std::runtime_error(fmt::format("{}: {}", name, failure.what()));
    }
  }
  // Tall ones first, so that sprites in a row have similar heights and waste little room. The sort
  // is stable and the map is ordered by name, so the same drawings give the same sheet.
  std::ranges::stable_sort(sprites, std::greater(), [](const Sprite& sprite) { return HeightOf(sprite.pixels); });

  // Must come before the loop, since packing is what sets each sprite's place.
  Sheet sheet{ToPng(OnOneSheet(sprites)), Json::object()};
  for (const Sprite& sprite : sprites) {
    sheet.sprites[sprite.name] = {{"x", sprite.x},
                                  {"y", sprite.y},
                                  {"width", WidthOf(sprite.pixels)},
                                  {"height", HeightOf(sprite.pixels)},
                                  {"border", sprite.border}};
  }
  return sheet;
}

}  // namespace pictures
