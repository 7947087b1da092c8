#include "room/ZQ_GameContain.h"

#include <chrono>

#include "engine/core/Random.h"
#include "engine/core/Strings.h"
#include "engine/draw/Sdl.h"
#include "engine/input/Input.h"
#include "engine/scene/Frame.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "models/room/ZQ_GameTableItem.h"
#include "net/DispatcherUtil.h"
#include "net/records/room/HitRecords.h"
#include "net/records/room/ZQ_GameUdpMsgType.h"
#include "net/session/GDUtil.h"
#include "room/ZQ_GameMain.h"
#include "room/fish/shoal/ZQ_FishContain.h"
#include "room/guns/ZQ_GunBase.h"
#include "room/schedule/FishGeneralInfo.h"
#include "room/shots/GeneralInfos.h"
#include "room/shots/ZQ_ShotContain.h"
#include "testing/bench/Allocations.h"
#include "testing/bench/HostedGame.h"

namespace {

constexpr double kStepSeconds = 0.05;
constexpr size_t kFish = 150;
constexpr int kBullets = 80;
constexpr int kSeats = 4;
constexpr int kBulletsOfASeat = 20;
constexpr int kFishTypes[] = {1, 4, 5, 6, 7, 9, 38, 39, 40, 41, 43, 44, 46, 47};
constexpr int kTracks = 80;
constexpr int kFirstSpareId = 40'000;  // beyond those that the schedule and the guns give out meanwhile

// A rich player sits down and holds the trigger, with so many others at the table.
std::string Firing(int company) {
  return str::Format(R"lua(
    local steps = require "steps"
    steps.register("angler01", "secret99")
    steps.backToLogin()
    server.set_gold("angler01", 5000000)
    steps.login("angler01", "secret99")
    steps.enter_room(5)
    for other = 1, {} do
      server.seat("other" .. other, 5)
      server.set_gold("other" .. other, 5000000)
    end
    drive.wait(3)
    drive.pointer(640, 330, true)
  )lua",
                     company);
}

ZQ_GameContain& Driver() { return *ZQ_GameContain::Instance(); }

void TopUpFish() {
  static int id = kFirstSpareId;
  for (size_t count = Driver().GetFishs().size(); count < kFish; ++count, ++id) {
    const auto record = Driver().GetIdleFishGeneral();
    *record = {.iFishType = kFishTypes[id % std::size(kFishTypes)], .iMainID = id, .iTrackID = 1 + id % kTracks};
    Driver().m_fishContain->CreateLocalFish(record);
  }
}

void Fire(int seat, int type, int gun, float turn = 0) {
  static int id = kFirstSpareId;
  const auto record = Driver().GetIdleShotGeneral();
  *record = {.shotType = type,
             .iShotID = ++id,
             .iPos = seat,
             .iBetValue = 10,
             .iVirtualPos = 1,
             .iShotLevel = 1,
             .iGunID = gun};
  Driver().GetGunFirePointInfo(seat, record->fAngle, record->position);
  record->fAngle += turn;
  Driver().AddShotGeneral(record);
}

// The others' guns make up the number. The own one fires by itself, and hits almost at once in so full a sea.
void TopUpBullets() {
  int flying = 0;
  for (int seat = 0; seat < kSeats; ++seat) flying += Driver().m_shotContain->GetPlayerShotNum(seat);
  for (int seat = 0; flying < kBullets; seat = (seat + 1) % kSeats) {
    if (seat == GDUtil::GamePlayerNode()->m_iTableNumExtra) continue;
    Fire(seat, ZQ_GameGlobalParam::SHOT_NORMAL, 1000, Random::Range(-60, 60));
    ++flying;
  }
}

// Two lasers and two lightnings at a gun's own pace, and a whirlwind of each seat at all times.
void FireSkills() {
  constexpr int kStepsBetweenShots = 4, kStepsOfAWhirlwind = 50;
  using Param = ZQ_GameGlobalParam;
  static int step = 0;
  ++step;
  for (int seat = 0; seat < kSeats; ++seat) {
    if (step % kStepsOfAWhirlwind == 0) Fire(seat, Param::SHOT_STORM_SKILL, 628);
    if (step % kStepsBetweenShots != 0) continue;
    const bool isLaser = (seat + step / kStepsOfAWhirlwind) % 2 == 0;
    Fire(seat, isLaser ? Param::SHOT_LASER_SKILL : Param::SHOT_LIGHTING_SKILL, isLaser ? 1302 : 1301);
    if (seat != GDUtil::GamePlayerNode()->m_iTableNumExtra)
      GDUtil::GameTableItem()->PlayerAt(seat)->m_iLaserShotStatus = isLaser;
  }
}

// Every frame here has a logic step.
double MeanCrowdedFrame(int frames, bool drawn, void (*fire)()) {
  std::chrono::duration<double> spent{};
  for (int i = 0; i < frames; ++i) {
    TopUpFish();
    fire();
    HostedGame::PrepareFrame(kStepSeconds);
    const auto start = std::chrono::steady_clock::now();
    Frame::Run();
    if (drawn) HostedGame::Draw();
    spent += std::chrono::steady_clock::now() - start;
  }
  return spent.count() / frames;
}

// The best of some rounds, as the other timed rows have it.
Comparison::Measurement CrowdedFrame(bool drawn, void (*fire)() = TopUpBullets) {
  return [=] {
    constexpr int kFramesToFillTheScreen = 600;
    constexpr int kRounds = 5;
    static HostedGame game;
    game.Play(Firing(kSeats - 1));
    MeanCrowdedFrame(kFramesToFillTheScreen, false, fire);
    double best = INFINITY;
    for (int round = 0; round < kRounds; ++round)
      best = std::min(best, MeanCrowdedFrame(drawn ? 40 : 200, drawn, fire));
    return Measure{best};
  };
}

constexpr int kShots = 1000;
constexpr int kFramesOfARound = 7500;  // enough for the shots and their last coins

int ShotsSoFar() { return GDUtil::GamePlayerNode()->m_iRequestShotNum; }

// A trigger that is held in vain is logged in every frame.
bool MayFire(const ZQ_GunBase& gun) {
  return !gun.m_bPauseFire && Driver().m_shotContain->m_playerShotNumArr[gun.m_iPos] < kBulletsOfASeat;
}

// As many messages as a shot and its hit take, of a kind that the server passes over.
void SendInVain() {
  const std::string& socket = GDUtil::GameGlobalParam()->m_strFishChildKey;
  static const std::vector<UdpShotDeadFishInfoDef> netted(1);
  const UdpShotNetReqDef report;
  DispatcherUtil::SendMsg(ZQ_GameUdpMsgType::UDP_SHOT_NET_REQ_MSG, report, socket);
  DispatcherUtil::SendMsg(ZQ_GameUdpMsgType::UDP_SHOT_NET_REQ_MSG, XConvert::ToByte(report, netted), socket);
}

int64_t AllocationsInARound(bool firing) {
  const int lastShot = ShotsSoFar() + kShots;
  const Ref<ZQ_GunBase> gun = Driver().GetGun(GDUtil::GamePlayerNode()->m_iTableNumExtra);
  int64_t allocations = 0;
  for (int frame = 0; frame < kFramesOfARound; ++frame) {
    gun->m_bDown = firing && ShotsSoFar() < lastShot && MayFire(*gun);
    HostedGame::PrepareFrame(Frame::kSimulatedLength);
    const int64_t before = AllocationCount();
    if (!firing && frame < kShots) SendInVain();
    Frame::Run();
    allocations += AllocationCount() - before;
  }
  if (firing && ShotsSoFar() < lastShot) throw std::runtime_error("the gun has stopped firing");
  return allocations;
}

// Its first death loads its game, which is no cost of a shot.
constexpr const char* kCatchTheBoss = R"lua(
  drive.pointer(640, 330, false)
  require("room").catch(178)
  drive.pointer(640, 330, true)
)lua";

// Without firing, this is what the network and the arriving fish need in the same minutes.
Comparison::Measurement AllocationsOnceWarm(bool firing) {
  return [firing] {
    constexpr int kRoundsToWarmUp = 13;  // twice through each tollgate with and without firing, which fill other pools
    static HostedGame game;
    game.Play(Firing(0) + kCatchTheBoss);
    for (int round = 0; round < kRoundsToWarmUp; ++round) AllocationsInARound(round % 2 == 0);
    return Measure{static_cast<double>(AllocationsInARound(firing)), "times"};
  };
}

// A frame is drawn every few seconds, so that the driver holds the picture of all that has passed.
Comparison::Measurement MemoryAfterMinutes(int minutes) {
  return [minutes] {
    constexpr int kSecondsBetweenDrawings = 3;
    static HostedGame game;
    game.Play(Firing(kSeats - 1));
    for (int second = 0; second < 60 * minutes; ++second) {
      Input::FeedPointer({640 + 400 * std::sin(second), 390}, true);
      for (int frame = 0; frame * Frame::kSimulatedLength < 1; ++frame) Frame::RunSimulated();
      if (second % kSecondsBetweenDrawings == 0) HostedGame::Draw();
      if (!ZQ_GameMain::GetInstance()) throw std::runtime_error(fmt::format("sent away after {} s", second));
    }
    if (ShotsSoFar() < 60 * minutes) throw std::runtime_error(fmt::format("only {} shots were fired", ShotsSoFar()));
    if (Log::ErrorCount() > 0) throw std::runtime_error("errors were logged");
    return HostedGame::Memory();
  };
}

const Comparison kStep("a room's step and frame, 150 fish and 80 bullets, not drawn", 1, CrowdedFrame(false),
                       Budget(1e-3));
const Comparison kDrawn("a room's step and frame, 150 fish and 80 bullets, drawn", 0.5, CrowdedFrame(true),
                        Budget(33e-3));
const Comparison kSkills("a room's step and frame, 150 fish and four seats with laser, lightning and storm, not drawn",
                         1.5, CrowdedFrame(false, FireSkills), Budget(1e-3));
const Comparison kAllocations("heap allocations in 1,000 own shots that hit", 1,
                              Difference(AllocationsOnceWarm(true), AllocationsOnceWarm(false)),
                              Budget(kShots, "times"));
const Comparison kMemory("memory after an hour at a full table, against five minutes", 1.1, MemoryAfterMinutes(60),
                         MemoryAfterMinutes(5));

}  // namespace
