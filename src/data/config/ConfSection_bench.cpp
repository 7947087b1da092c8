/*
 * Measures how the cost of reading a configuration text grows with its length, by timing the same
 * load, walk and indexing over 3,300 sections and over 330. The text is built before the timed
 * loop, so each pass covers the reading alone.
 */
#include "data/config/ConfSection.h"
#include "data/config/ConfigManager.h"
#include "data/config/ZQ_ConfGameData.h"
#include "data/profiles/ZQ_RoomProfiles.h"
#include "testing/bench/Comparison.h"

namespace {

// Goes the way of every profile, without a profile's own bound on its sections.
void ReadIntoProfile(const std::string& text, int sections) {
  BeginConfigText(text);
  Records<RoomAttribute> rooms;
  ForSections("room_{0}", {1, sections}, StopBelow("id", 1), [&](const ConfSection& section) {
    RoomAttribute& room = *rooms.emplace_back(std::make_shared<RoomAttribute>());
    section.Read({{"id", room.m_iRoomID}, {"name", room.m_strRoomName}, {"fish", room.m_listNormalFishId}});
  });
  // The ids are the section numbers and so differ from each other. An index with fewer entries
  // than sections shows that records were skipped or merged.
  if (std::ssize(IndexBy(rooms, &RoomAttribute::m_iRoomID, "rooms")) != sections)
    throw std::logic_error("rows are lost");
}

Comparison::Measurement ReadingOf(int sections) {
  return Timed([sections](benchmark::State& state) {
    ConfigManager manager;
    // BeginConfigText throws unless a manager with a container exists.
    manager.confData = std::make_shared<ZQ_ConfGameData>();
    std::string text;
    for (int n = 1; n <= sections; ++n) text += fmt::format("[room_{0}]\nid={0}\nname=海湾{0}\nfish=1|8|10|{0}\n", n);
    for (auto _ : state) ReadIntoProfile(text, sections);
  });
}

const Comparison kLongText("an INI text of 3,300 sections read into its profile, against 330", 12, ReadingOf(3300),
                           ReadingOf(330));

}  // namespace
