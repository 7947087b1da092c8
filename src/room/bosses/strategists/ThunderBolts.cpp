/*
 * Maps the number of multiples to timeline sections, clip names and the music change.
 */
#include "room/bosses/strategists/ThunderBolts.h"

#include <fmt/format.h>

namespace thunder_bolts {

namespace {

constexpr int kMultiplesOfLongShow = 5;
constexpr int kPieceThatChangesMusic = 5;

}  // namespace

std::vector<int> SectionsFor(int multiples) {
  const bool isLong = multiples >= kMultiplesOfLongShow;
  // Four multiples give 0, 0, 0, 1 and five give 0, 0, 0, 1, 2. The size needs at least one
  // multiple.
  std::vector<int> sections(multiples - 1 - isLong, 0);
  sections.push_back(1);
  if (isLong) sections.push_back(2);
  return sections;
}

std::string ClipOf(int section) { return fmt::format("dead{}", section + 1); }

bool ChangesMusic(int piece, int multiples) {
  return piece == kPieceThatChangesMusic && multiples >= kMultiplesOfLongShow;
}

}  // namespace thunder_bolts
