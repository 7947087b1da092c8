#pragma once

#include <array>
#include <string>
#include <vector>

// How the thunder strategist shows a win, whether as `LeiZhuGe` or as `ZQ_LeiZhuGeTimeLine`: each multiple of the
// kill's record is a section of his timeline, and each bolt of that section brings a piece of the multiple.
namespace thunder_bolts {

// Those of the sections "dead1", "dead2" and "dead3".
constexpr std::array<int, 3> kBoltsOfSections{2, 3, 2};

// The section, counted from 0, for each of so many multiples. Only a long show has the third.
std::vector<int> SectionsFor(int multiples);
std::string ClipOf(int section);

// Whether the music grows with the piece of that number, counted from 0.
bool ChangesMusic(int piece, int multiples);

}  // namespace thunder_bolts
