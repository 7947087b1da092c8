/*
 * Turns one kill of a special fish into up to two messages: an opening, which Shows::Begin sends
 * at once, and a closing, which it keeps until the end is reported. The family of the fish's row
 * decides how they are built, and an empty message means that there is nothing to tell. Numbers of
 * a prize that don't fit a record's lists are dropped.
 */
#include "localserver/room/bosses/GameNotices.h"

#include "net/XConvert.h"
#include "net/records/room/BonusGameRecords.h"
#include "net/records/room/ZQ_GameUdpMsgType.h"

namespace localserver {

namespace {

using FishMsg = ZQ_GameUdpMsgType;

enum DetailKind : uint32_t { kShownDetail = 1, kPerformedDetail = 5 };

// Copies as many as fit, and gives the rest.
template <class Number, size_t kSize>
std::vector<int> Fill(std::array<Number, kSize>& field, const std::vector<int>& values) {
  // A short list leaves the other slots as they are, and a long one gives its surplus back for a
  // further field.
  const size_t count = std::min(kSize, values.size());
  std::copy_n(values.begin(), count, field.begin());
  return {values.begin() + count, values.end()};
}

std::vector<int> FirstTwoLists(const Prize& prize) {
  std::vector<int> values = prize.values1;
  values.insert(values.end(), prize.values2.begin(), prize.values2.end());
  return values;
}

template <class Record>
Bytes Typed(int type, Record record) {
  // The record is taken by value, so a caller can send one notice under two types.
  record.cMsgType = type;
  return XConvert::ToByte(record);
}

// The total is a parameter because BlastDetail tells 0 instead of the prize's own. A total of 300
// at a bet of 50 gives 15,000 gold.
KillSpecialFishDetailhNoticeDef DetailOf(const Win& win, DetailKind kind, int total) {
  return {.cPos = win.seat,
          .cSubID = static_cast<uint8_t>(win.subId),
          .iTotalBet = static_cast<uint32_t>(total),
          .iMainID = static_cast<uint32_t>(win.mainId),
          .iFishKind = kind,
          .iFishGold = static_cast<uint32_t>(total * win.bet),
          .iShotBet = static_cast<uint32_t>(win.bet)};
}

Bytes ShowDetail(const Win& win) {
  auto detail = DetailOf(win, kShownDetail, win.prize.total);
  Fill(detail.iFishValues1, win.prize.values1);
  Fill(detail.iFishValues2, win.prize.values2);
  Fill(detail.iFishValues3, win.prize.values3);
  return XConvert::ToByte(detail);
}

Bytes StagedDetail(const Win& win) {
  auto detail = DetailOf(win, kPerformedDetail, win.prize.total);
  // The first list holds just the number of bursts, and their worths run on from the second into
  // the third: eleven bursts in fields of eight are put down as eight and three.
  detail.iFishValues1[0] = win.prize.bursts.size();
  Fill(detail.iFishValues3, Fill(detail.iFishValues2, win.prize.bursts));
  return XConvert::ToByte(detail);
}

// Clients take the result of a blast only from a fish whose detail they have. Its gold of 0 leaves the paying to the
// victims.
Bytes BlastDetail(const Win& win) {
  auto detail = DetailOf(win, kPerformedDetail, 0);
  // Says one burst, as StagedDetail would, but its worth is left out.
  detail.iFishValues1[0] = 1;
  return XConvert::ToByte(detail);
}

Bytes KillBroadcast(const Win& win) {
  // The main id and the fish type are what Shows::End looks the show up by when a client sends
  // this record back.
  return XConvert::ToByte(KillSpecialFishBroadCast{.cPos = win.seat,
                                                   .cSubId = static_cast<uint8_t>(win.subId),
                                                   .iMainId = win.mainId,
                                                   .iTotaBet = win.prize.total,
                                                   .iShotBet = win.bet,
                                                   .iFishType = win.fishType});
}

}  // namespace

Notices NoticesOf(const FishRules::Row& rules, const Win& win) {
  const Bytes closing = rules.killerReportsEnd ? KillBroadcast(win) : Bytes();
  switch (rules.family) {
    case Family::Plain:
    case Family::Variable:
      return {{}, closing};
    case Family::Show:
      return {ShowDetail(win), closing};
    case Family::Game:
      // Both messages come from the row's own function, so killerReportsEnd has no effect on this
      // family.
      return rules.notices(win);
    case Family::Blast:
      return {BlastDetail(win), closing};
    case Family::Staged:
      return {StagedDetail(win), closing};
  }
}

Notices MechWarriorNotices(const Win& win) {
  // Needs two numbers in values3, since at() throws on a shorter list.
  MechWarriorNoticeDef notice{.cPos = win.seat,
                              .cSubId = static_cast<uint8_t>(win.subId),
                              .cPowCoin = static_cast<uint8_t>(win.prize.values3.at(0)),
                              .iRollBet = win.prize.values3.at(1),
                              .iTotalBet = win.prize.total,
                              .iMainId = win.mainId};
  Fill(notice.cData, FirstTwoLists(win.prize));
  // The second type is the one under which Shows.cpp takes the client's report of the end, and
  // Shows::End finds the show by it.
  return {Typed(FishMsg::UDP_MECH_WARRIOR_NOTICE, notice), Typed(FishMsg::UDP_MECH_WARRIOR_SHOW_PANEL_REQ, notice)};
}

Notices FlySnakeNotices(const Win& win) {
  const FlySnakeNoticeDef notice{.cPos = win.seat,
                                 .cSubId = static_cast<uint8_t>(win.subId),
                                 .cUpDownCoin = static_cast<uint8_t>(win.prize.values1.at(1)),
                                 .iBaseCoin = win.prize.values1.at(0),
                                 .iTotalBet = win.prize.total,
                                 .iMainId = win.mainId};
  return {Typed(FishMsg::UDP_FLY_SNAKE_NOTICE, notice), Typed(FishMsg::UDP_FLY_SNAKE_SHOW_PANEL_REQ, notice)};
}

// Its closing message has the layout of its notice.
Notices KingKongNotices(const Win& win) {
  const KillKingKongNoticeDef notice{.cPos = win.seat,
                                     .cSubID = static_cast<uint8_t>(win.subId),
                                     .iTotalBet = win.prize.total,
                                     .iMianId = win.mainId,
                                     .usShotBet = win.bet};
  return {Typed(FishMsg::UDP_KILL_KING_KONG_NOTICE, notice), Typed(FishMsg::UDP_KING_KONG_SHOW_PANEL_REQ, notice)};
}

Notices KunOperaNotices(const Win& win) {
  KillKunOperaNoticeDef notice{
      .cPos = win.seat, .usShotBet = win.bet, .iMianId = win.mainId, .iTotalBet = win.prize.total};
  Fill(notice.usFishBets, FirstTwoLists(win.prize));
  // The closing stays empty, so without bursts the show is over as soon as it begins.
  return {Typed(FishMsg::UDP_KILL_KUN_OPREA_NOTICE, notice)};
}

Notices RobotNotices(const Win& win) {
  const auto subId = static_cast<uint8_t>(win.subId);
  const RobotFishNoticeDef notice{
      .cPos = win.seat, .cSubID = subId, .iMainId = win.mainId, .iBet = win.prize.total, .iShotBet = win.bet};
  // The end has a layout of its own, by which Shows.cpp also reads the client's report.
  const RobotFishShowSmallPanelReqDef end{
      .cPos = win.seat, .cSubID = subId, .iTotalBet = win.prize.total, .iMainId = win.mainId, .iShotBet = win.bet};
  return {Typed(FishMsg::UDP_ROBOT_FISH_NOTICE, notice), Typed(FishMsg::UDP_ROBOT_FISH_SHOW_PANEL_REQ, end)};
}

}  // namespace localserver
