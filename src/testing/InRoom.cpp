/*
 * Takes the client from the lobby into a room of the local server, and lets a test act on both
 * ends of that connection. `EnterRoom` builds on `BeginToEnterRoom`, and the helpers that go
 * through `MeOnServer` need the seat that it gives, or they throw. Fish, companions and catches
 * are made on the server's objects directly; frames then run until the client has had time to hear
 * of them. `ExpectAgreement` closes the circle by comparing the server's ledger with what the
 * client's model and counters hold.
 */
#include "testing/InRoom.h"

#include "data/global/ZQ_GlobalData.h"
#include "engine/scene/Scene.h"
#include "localserver/drive/BusyHabits.h"
#include "localserver/room/bosses/Bosses.h"
#include "localserver/room/play/Catch.h"
#include "localserver/room/session/RoomRules.h"
#include "net/session/GDUtil.h"
#include "room/fish/shoal/ZQ_FishContain.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/seat/PlayMainSubContain.h"
#include "room/hud/seat/ZQ_PlayMainPanel.h"

namespace {

constexpr double kSecondsOfATide = 60;  // during which the server sends no fish

// Empty when all agree.
std::string Disagreement(const localserver::Player& player) {
  // The server's seat number finds the model, but the counters are arranged by display position,
  // which the model supplies.
  const Ref<ZQ_GamePlayerNode> seat = GDUtil::GameTableItem()->PlayerAt(player.seat);
  if (!seat || seat->m_iUserID != player.account.id) return "the client has nobody of that name on the seat";
  const PlayMainSubContain& counters = *ZQ_UIMediator::Instance()->PlayMainPanel()->contains.at(seat->m_iDisplayPos);
  // Both of the client's figures are held against the ledger's. With 500 owned, 500 modelled and
  // 400 shown, the text is "gold: ledger 500, model 500, counter 400. ".
  const auto compare = [](const char* what, int64_t owned, int64_t modelled, int64_t shown) {
    const bool agree = modelled == owned && shown == owned;
    return agree ? "" : fmt::format("{}: ledger {}, model {}, counter {}. ", what, owned, modelled, shown);
  };
  return compare("gold", BalanceOf(player), seat->getMoney(), counters.m_iGoldNum) +
         compare("gems", player.account.gems, seat->m_iIntegral(), counters.m_iGemNum);
}

}  // namespace

void BeforeRoom::BeginToEnterRoom(int roomType) {
  // A test that already stands in the lobby keeps what it has set up there, since the scene isn't
  // loaded again.
  if (Scene::ActiveName() != kLobbyScene) EnterLobby();
  ZQ_GlobalData::LBSetGlobalDate(&Player());
  ZQ_GlobalData::SwitchRoom(roomType);
  if (!RunUntil([] { return bool(ZQ_GameMain::GetInstance()); })) throw std::runtime_error("the room isn't open");
}

void BeforeRoom::EnterRoom(int roomType) {
  BeginToEnterRoom(roomType);
  if (!RunUntil([] { return ZQ_GlobalData::canChangeScence == 1; })) throw std::runtime_error("the loading never ends");
  // The loading can also end without a seat. An alert's text then goes into the exception, before
  // anything below relies on the room.
  if (!Me().m_bUdpLoginSuccess) throw std::runtime_error("the player isn't seated: " + AlertText());
  // `UiTest` had filled these three from a standard root. From here on they point into the room's
  // own interface.
  anchor = ZQ_UIMediator::Instance()->m_anchor;
  centerAnchor = ZQ_UIMediator::Instance()->m_centerAnchor;
  uiRoot = anchor->Root();
}

void BeforeRoom::LeaveRoom() {
  Main().ReturnLobby();
  EnterLobby();
}

localserver::Player& BeforeRoom::MeOnServer() {
  // Looked up anew on each call, so a test that leaves and enters again gets the present player.
  // One who is known but sits at no table counts as missing.
  localserver::Player* player = server.FindPlayer(user.account.id);
  if (!player || !player->table) throw std::runtime_error("the player has no seat");
  return *player;
}

localserver::Player& BeforeRoom::SeatCompanion(const std::string& name) {
  localserver::Player& companion = localserver::StandIn::Seat(MeOnServer().room, server.NewUser(name).account);
  companion.Get<localserver::BusyHabits>().plays = false;
  RunSeconds(1);
  return companion;
}

Ref<IFishEntity> BeforeRoom::Spawn(int fishType) {
  // 0 stands for "nothing sent yet". It stops `send` from being repeated once a fish is on its
  // way.
  int mainId = 0;
  const auto send = [&] {
    if (const auto* fish = MeOnServer().table->Get<localserver::Bosses>().SendIntoView(fishType)) mainId = fish->mainId;
    return mainId != 0;
  };
  const auto made = [&] { return Driver().m_fishContain->GetFishByMainIDAndType(mainId, fishType); };
  // `SendIntoView` may give nothing, so it is tried again for up to 60 seconds, long enough to
  // outlast a tide. Only after a success does the second wait look for the client's fish by main
  // id and type.
  if (!RunUntil([&] { return mainId != 0 || send(); }, kSecondsOfATide) || !RunUntil([&] { return bool(made()); })) {
    throw std::runtime_error(fmt::format("fish {} doesn't come", fishType));
  }
  RunFrames(2);
  return made();
}

void BeforeRoom::Kill(Ref<IFishEntity> fish, localserver::Luck luck) {
  ++Me().m_iCurExistsShot;  // the result ends a bullet
  Kill(fish, MeOnServer(), luck);
}

void BeforeRoom::Kill(Ref<IFishEntity> fish, localserver::Player& killer, localserver::Luck luck) {
  const FishEntityData data = fish->GetFishEntityData();
  // The client's fish and the server's are separate objects. Type, sub id and main id together
  // lead from one to the other.
  const auto found = killer.table->Get<localserver::Sea>().Find({{.sFishType = static_cast<uint16_t>(data.FishID),
                                                                  .cFishSubID = static_cast<uint8_t>(data.SubID),
                                                                  .iFishMainID = static_cast<uint32_t>(data.MainID)}});
  if (found.empty()) throw std::runtime_error(fmt::format("the server has no fish {}", data.FishID));
  // The catch takes the bet that the gunner has now, so a test that wants another must change it
  // beforehand. `Settle` follows `Slay`, since it concludes what was slain.
  auto caught = localserver::Catch::OfBullet(killer, killer.Get<localserver::Gunner>().bet);
  caught.Slay(*found.front(), luck);
  caught.Settle();
  RunFrames(2);
}

void BeforeRoom::ExpectAgreement(double withinSeconds) { ExpectAgreement(MeOnServer(), withinSeconds); }

void BeforeRoom::ExpectAgreement(const localserver::Player& player, double withinSeconds) {
  // With 0 seconds no frame runs and the figures are compared once as they stand. Otherwise a
  // timeout falls through to the expectation, whose failure prints the figures that still differ.
  if (withinSeconds > 0 && RunUntil([&] { return Disagreement(player).empty(); }, withinSeconds)) return;
  EXPECT_EQ(Disagreement(player), "") << player.account.name;
}

ZQ_GamePlayerNode& BeforeRoom::Me() { return *GDUtil::GamePlayerNode(); }
ZQ_GameTableItem& BeforeRoom::Table() { return *GDUtil::GameTableItem(); }
ZQ_GameGlobalParam& BeforeRoom::Params() { return *GDUtil::GameGlobalParam(); }
