/*
 * Hands out short codes as noisy PNG pictures and checks what players read in them. Issue picks
 * the digits, remembers them under a new session id and draws them stroke by stroke. IsRight only
 * compares, and a code stays open until Spend removes it or newer ones push it out, so a caller
 * has to spend it after use.
 */
#include "localserver/pages/PictureCodes.h"

#include <algorithm>

#include "engine/draw/Texture.h"
#include "engine/host/Settings.h"
#include "localserver/Chance.h"
#include "localserver/Secrets.h"

namespace localserver {

namespace {

constexpr int kDigits = 4;
// Pictures that nobody answers would pile up otherwise. The 65th drops the oldest, whose session
// id is then no longer right.
constexpr size_t kMostOpen = 64;

// Each digit is one stroke through the points of a grid that is 3 wide and 5 high: x and y of each in turn.
constexpr std::array<std::string_view, 10> kStrokes = {
    "10212314030110", "011014",           "0110210424", "01102112231403",     "24200333",
    "20000212231404", "2010010314231202", "002014",     "120110211203142312", "2212011021231404"};
constexpr std::array kInks = {0x12479a, 0xc21f2a, 0x23901c, 0x6f2fc9, 0xb4560a};

void DrawLine(Texture& picture, Vec2 from, Vec2 to, float radius, Color ink) {
  const Vec2 along = to - from;
  for (int y = 0; y < picture.Height(); ++y) {
    for (int x = 0; x < picture.Width(); ++x) {
      const Vec2 point = Vec2(x, y) - from;
      // The distance to the nearest point of the stroke, whose position along it is held between
      // the two ends. The ends must differ, or this divides by zero.
      const float distance = glm::length(point - along * Clamp01(glm::dot(point, along) / glm::dot(along, along)));
      // The edge is softened over one pixel: with a radius of 2.4, a distance of 1 takes the full
      // ink and a distance of 2 blends in 0.4 of it.
      if (distance < radius) picture.SetPixel(x, y, Lerp(picture.Pixel(x, y), ink, Clamp01(radius - distance)));
    }
  }
}

void DrawDigit(Texture& picture, int digit, Vec2 corner, Chance& chance) {
  const Color ink = Color::Rgb(kInks[chance.Range(0, kInks.size())]);
  const float slant = chance.Range(-15, 16) / 10.f;
  const std::string_view stroke = kStrokes.at(digit);
  // Grid steps are 8 pixels wide and 7 high. The slant moves each row by its distance from row 2:
  // at 1.5, the bottom row goes 3 pixels to the right and the top row 3 to the left.
  const auto point = [&](size_t i) {
    const Vec2 grid(stroke[i] - '0', stroke[i + 1] - '0');
    return corner + Vec2(grid.x * 8 + (grid.y - 2) * slant, grid.y * 7);
  };
  for (size_t i = 2; i < stroke.size(); i += 2) DrawLine(picture, point(i - 2), point(i), 2.4f, ink);
}

// Paints from back to front: speckled ground, three lines across the whole width, then the digits,
// which therefore stay readable over the lines.
std::string Draw(const std::string& digits, Chance& chance) {
  Texture picture(PictureCodes::kWidth, PictureCodes::kHeight);
  for (int y = 0; y < picture.Height(); ++y) {
    for (int x = 0; x < picture.Width(); ++x)
      picture.SetPixel(x, y, Color::Rgb(chance.Happens(0.06) ? 0x9fc8e8 : 0xeaf8ff));
  }
  const auto anyHeight = [&] { return chance.Range(0, picture.Height()); };
  for (int i = 0; i < 3; ++i)
    DrawLine(picture, {0, anyHeight()}, {picture.Width(), anyHeight()}, 1, Color::Rgb(0x6f9fd0));
  // Four digits begin at x = 16, 49, 82 and 115. The last reaches about 134 with its slant, within
  // the width of 150.
  for (size_t i = 0; i < digits.size(); ++i)
    DrawDigit(picture, digits[i] - '0', {16 + 33 * i, chance.Range(5, 15)}, chance);
  return picture.EncodePng();
}

}  // namespace

PictureCodes::Picture PictureCodes::Issue(Chance& chance) {
  // The setting comes first and chance adds what is missing: "12" gets two random digits more. It
  // may hold digits only, since kStrokes.at throws for anything else.
  std::string digits = Settings::Get("picture_code");
  while (digits.size() < kDigits) digits += std::to_string(chance.Range(0, 10));
  if (open_.size() == kMostOpen) open_.pop_front();
  open_.push_back({secrets::NewToken(), digits});
  return {open_.back().sessionId, Draw(digits, chance)};
}

// Session and digits must belong to the same entry. Asking changes nothing.
bool PictureCodes::IsRight(std::string_view sessionId, std::string_view digits) const {
  return std::ranges::any_of(open_,
                             [&](const Code& code) { return code.sessionId == sessionId && code.digits == digits; });
}

void PictureCodes::Spend(std::string_view sessionId) {
  std::erase_if(open_, [&](const Code& code) { return code.sessionId == sessionId; });
}

}  // namespace localserver
