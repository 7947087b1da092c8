#include <set>

#include "data/config/ConfigManager.h"
#include "data/profiles/ZQ_RoomProfiles.h"
#include "data/tables/TbFishBaseConfig.h"
#include "engine/core/Clock.h"
#include "localserver/room/bosses/Bosses.h"
#include "localserver/room/bosses/FishRules.h"
#include "localserver/room/play/Gunner.h"
#include "localserver/room/play/StandIn.h"
#include "room/fish/shoal/ZQ_FishContain.h"
#include "testing/InRoom.h"

namespace {

using localserver::Bosses;
using localserver::Sea;

// What no drive script sees of a room's fish: who comes late finds them all, and whose shows are cut short by leaving
// has their prizes.
class EveryFish : public BeforeRoom, public testing::WithParamInterface<int> {
 protected:
  static constexpr int kRichEnough = 5'000'000;

  EveryFish() {
    // The beginners' room is played with a smaller bet than the others.
    user.account.gunBet = GetParam() == ROOM_XINSHOU ? 50 : 2000;
    user.account.gold = user.account.energy = kRichEnough;
  }

  // RoomBosses_test.cpp has those that come alone. One that has a show but no rules isn't sent yet.
  static std::set<int> TypesOf(int roomType) {
    const RoomAttribute& room = *ZQ_RoomProfiles::GetRoomAttri(roomType);
    std::set<int> types;
    for (const auto* list :
         {&room.m_listNormalFishId, &room.m_listAwardFishID, &room.m_listSpeFishId, &room.m_listFloatFishId}) {
      types.insert(list->begin(), list->end());
    }
    // Removes types that come alone, and among those without rules the ones that the table marks
    // as UI fish.
    std::erase_if(types, [](int type) {
      const bool hasRules = localserver::FishRules::All().contains(type);
      return hasRules ? localserver::FishRules::Of(type).alone : TbFishBaseConfig::Instance->IsUIFish(type);
    });
    return types;
  }

  // A stand-in that has the table to itself.
  localserver::Player& SeatEarlyBird() {
    return localserver::StandIn::Seat(*server.FindRoom(GetParam()), server.NewUser("bird").account);
  }

  static Ref<IFishEntity> OnScreen(const Sea::Fish& fish) {
    return Driver().m_fishContain->GetFishByMainIDAndType(fish.mainId, fish.type);
  }
  static bool IsDying(const IFishEntity& fish) {
    return fish.Status() == SPASTICITY_FISH_STATUS || fish.Status() == DEAD_FISH_STATUS;
  }
};

TEST_P(EveryFish, IsFoundByWhoComesLateAndPaysWhoLeavesInMidShow) {
  EnterLobby();
  ConfigManager::Instance()->m_mapFishLobbyInfo.Find(GetParam())->resize(1);  // the pavilion has a second server
  localserver::Player& bird = SeatEarlyBird();
  Sea& sea = bird.table->Get<Sea>();
  std::vector<int> sent;
  for (const int type : TypesOf(GetParam())) {
    const Sea::Fish* fish = bird.table->Get<Bosses>().SendIntoView(type);
    ASSERT_TRUE(fish) << type;
    sent.push_back(fish->mainId);
  }
  EnterRoom(GetParam());
  // Without a shared table none of the fish sent above would be in the player's room.
  ASSERT_EQ(MeOnServer().table, bird.table);
  RunSeconds(1);

  std::vector<Ref<IFishEntity>> found;
  for (const Sea::Fish* fish : sea.Living()) {
    // Leaves out fish that the sea sent by itself, and those whose time was up before they could
    // be looked for.
    if (!std::ranges::count(sent, fish->mainId) || sea.Frame() >= fish->LeavesAt()) continue;
    found.push_back(OnScreen(*fish));
    EXPECT_TRUE(found.back()) << fish->type;
  }
  SavePicture(fmt::format("late_{}", GetParam()));
  // Some may have left by now, but a test that found only a few would prove little.
  EXPECT_GT(found.size(), sent.size() / 2);

  for (size_t i = 0; i < found.size(); ++i) {
    // A fish that wasn't found has failed above without ending the test, so its empty reference is
    // passed over here.
    if (!found[i] || IsDying(*found[i])) continue;  // an eel's lightning catches others
    i % 4 == 0 ? Kill(found[i], bird) : Kill(found[i]);
  }
  // Long enough for shows to begin; whatever still runs is broken off by leaving.
  RunSeconds(5);
  LeaveRoom();
  EXPECT_EQ(Player().m_iMoney.gold, user.account.gold);
  // A show that changes the speed of time has to restore it even when it doesn't reach its end.
  EXPECT_EQ(Clock::TimeScale(), 1);
  EnterRoom(GetParam());
  ExpectAgreement(1);
}

INSTANTIATE_TEST_SUITE_P(Rooms, EveryFish,
                         testing::Values(ROOM_XINSHOU, ROOM_CHUJI, ROOM_ZHONGJI, ROOM_GAOJI, ROOM_ZHONGJI_CHOOSE,
                                         ROOM_WATER_MARGIN, ROOM_PANDA, ROOM_YAOCHI, ROOM_XINGYUN, ROOM_CHIBI,
                                         ROOM_CAISHEN, ROOM_PLANE, ROOM_RONGYAN, ROOM_FOREST, ROOM_RUIN_PALACE,
                                         ROOM_PARTY, ROOM_MACHINE),
                         testing::PrintToStringParamName());

}  // namespace
