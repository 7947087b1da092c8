// The whale opera of the party: the whale makes its entrance, is hunted for the length of its track, and leaves the
// stage. Its killer wins cells of the opera's board.

#include "data/fishdata/ZQ_KunOperaData.h"
#include "engine/content/TextAsset.h"
#include "localserver/Chance.h"
#include "localserver/room/bosses/Bosses.h"
#include "localserver/room/bosses/GameNotices.h"
#include "localserver/room/session/Player.h"
#include "localserver/room/session/RoomHandlers.h"
#include "localserver/room/session/Table.h"
#include "models/room/RoomClock.h"
#include "net/records/room/WaitingKillRecords.h"
#include "net/records/room/ZQ_GameUdpMsgType.h"
#include "room/schedule/ZQ_FishTollGate.h"

namespace localserver {

namespace {

using Msg = ZQ_GameUdpMsgType;

constexpr int kWhale = 890;
constexpr int kFramesOfExit = 40;  // before the end of its track

// Tells the table how the hunt of its whale stands, so that the clients can stage it.
class OperaHunt : public State {
 public:
  explicit OperaHunt(Table& table) : table_(table), sea_(table.Get<Sea>()) {}

  void Begin() {
    const Sea::Fish* whale = table_.Get<Bosses>().Send(kWhale);
    if (!whale) return;
    mainId_ = whale->mainId;
    table_.SendFish(Msg::UDP_KUN_OPERA_NOTICE, Notice(Msg::KUN_OPERA_TYPE_START));
  }

  void Tick() override {
    if (!mainId_ || FramesLeft() > 0) return;
    if (const Sea::Fish* whale = Whale()) sea_.Remove(*whale);
    End(Msg::KUN_OPERA_TYPE_TIME_OVER);
  }

  void CountKill() {
    if (mainId_ && !Whale()) End(Msg::KUN_OPERA_TYPE_BOSS_DIE);
  }

  void Describe(Player& newcomer) const {
    if (mainId_) newcomer.SendFish(Msg::UDP_KUN_OPERA_NOTICE, Notice(Msg::KUN_OPERA_TYPE_RECOVE));
  }

 private:
  const Sea::Fish* Whale() const {
    const std::vector<const Sea::Fish*> living = sea_.Living();
    const auto whale = std::ranges::find(living, mainId_, &Sea::Fish::mainId);
    return whale == living.end() ? nullptr : *whale;
  }

  // None without a whale: the tide may have taken it.
  int FramesLeft() const {
    const Sea::Fish* whale = Whale();
    return whale ? whale->LeavesAt() - kFramesOfExit - sea_.Frame() : 0;
  }

  UdpKunOperaTaskNotice Notice(int type) const {
    return {.cNoticeType = static_cast<uint8_t>(type), .iLastTime = FramesLeft() / kRoomStepsASecond};
  }

  void End(int type) {
    table_.SendFish(Msg::UDP_KUN_OPERA_NOTICE, Notice(type));
    mainId_ = 0;
  }

  Table& table_;
  Sea& sea_;
  int mainId_ = 0;  // the whale's; 0 while none is hunted
};

void BeginHunt(Table& table) { table.Get<OperaHunt>().Begin(); }

void CountWhale(Player& killer, const Kill& kill) {
  if (kill.fishType == kWhale && killer.table) killer.table->Get<OperaHunt>().CountKill();
}

void DescribeHunt(Player& newcomer) { newcomer.table->Get<OperaHunt>().Describe(newcomer); }

const RoomHooks kHooks({.joinedGame = DescribeHunt, .fishKilled = CountWhale});

// Clients take some seven seconds for each cell, in which there is nothing to do.
constexpr size_t kFewestCells = 2;
constexpr size_t kMostCells = 5;
constexpr double kChanceOfAnother = 0.7;

// The cells that clients show, without the one that ends the game.
const std::vector<int>& Multiples() {
  static const std::vector<int> multiples = [] {
    ZQ_KunOperaData board;
    board.LoadData(LoadAsset<TextAsset>("kun_opera_bytes")->text);
    std::vector<int> all;
    for (const auto& cell : board.m_dicBets) {
      if (cell.second > 0) all.push_back(cell.second);
    }
    return all;
  }();
  return multiples;
}

Prize WinCells(const Draw& draw) {
  Prize prize;
  for (size_t won = 0; won < kMostCells && (won < kFewestCells || draw.chance.Happens(kChanceOfAnother)); ++won) {
    prize.total += prize.values1.emplace_back(draw.OneOf(Multiples()));
  }
  return prize;
}

const FishRules kKunOpera(
    {.type = kWhale, .family = Family::Game, .draw = WinCells, .notices = KunOperaNotices, .announce = BeginHunt});

}  // namespace

}  // namespace localserver
