/*
 * Keeps the points beside the seats of a match and delays what missions add to the own ones.
 * StartBoards places and hides the boards, then AdjustPostion fits them to the own seat, after
 * which the arrays lead to the right board for each position. Mission points gather in
 * m_TaskAddPoint through OnTaskSuccess, and ShowPoints holds them back until OnTaskPointReach
 * hands them over.
 */
#include "room/matches/MatchBoards.h"

#include "assets/AssetsUtil.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "models/room/Me.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "models/room/ZQ_GameTableItem.h"

using Global = ZQ_GlobalData;

namespace {

constexpr double kSecondsOfBonus = 2;

}  // namespace

int MatchBoards::OwnPosition() { return room::Me().m_iDisplayPos; }

bool MatchBoards::StartBoards(float notchWidth) {
  if (!StartOnce(Grow{}, Fade{})) return false;
  // With a screen width of 960 and a notch of 30, left is 100 - 960 + 30 = -830 and right is 960 -
  // 85 - 30 = 845.
  const float left = 100 - Global::g_iScreenW() + notchWidth, right = Global::g_iScreenW() - 85 - notchWidth;
  const float near = -234, far = 258;
  const std::array<Vec3, kSeats> places{Vec3(left, near, 0), {right, near, 0}, {right, far, 0}, {left, far, 0}};
  for (int i = 0; i < kSeats; ++i) {
    match_boards[i] = gameObject->FindDeep(fmt::format("match_board_{}", i));
    match_points[i] = match_boards[i]->FindDeep(fmt::format("point_lab_{}", i))->Get<UILabel>();
    match_boards[i]->SetLocalPosition(places[i]);
    match_boards[i]->SetActive(false);
  }
  match_board = gameObject->FindDeep("match_board");
  m_tweenScalePoint = point_lab->gameObject->Get<ScaleTween>();
  m_tweenScalePoint->SetEnabled(false);
  point_lab->gameObject->SetLocalScale(Vec3(1));
  match_board->SetActive(false);
  Hide();
  return true;
}

// A player on the far side sees the table turned round.
void MatchBoards::AdjustPostion() {
  REPLACEABLE(this);
  const int own = OwnPosition();
  if (!ZQ_GameTableItem::IsRoomSeat(own)) return;
  // Swapping 0 with 2 and 1 with 3 exchanges opposite corners, so an own seat on the far side
  // comes to the near one. A second call would swap them again.
  if (own >= 2) {
    for (const int near : {0, 1}) {
      const Vec3 place = match_boards[near]->LocalPosition();
      match_boards[near]->SetLocalPosition(match_boards[near + 2]->LocalPosition());
      match_boards[near + 2]->SetLocalPosition(place);
    }
  }
  match_boards[own]->SetActive(false);
  // From here on the own slot means the large board, so the other methods need no special case for
  // it.
  match_boards[own] = match_board;
  match_points[own] = point_lab;
}

void MatchBoards::RemovePlayer(int iDisPlayPos) {
  REPLACEABLE(this, iDisPlayPos);
  if (ZQ_GameTableItem::IsRoomSeat(iDisPlayPos)) match_boards[iDisPlayPos]->SetActive(false);
}

void MatchBoards::ShowBoard(int position, int points) {
  match_boards.at(position)->SetActive(true);
  match_points[position]->SetVisible(true);
  match_points[position]->SetText(points);
  // Stored without the animation, so a later ShowPoints with the same number changes nothing.
  m_iMatchPoints[position] = points;
}

void MatchBoards::ShowPoints(int points, int position) {
  const bool isOwn = position == OwnPosition();
  // With 120 points of which 20 are still on their way, the own board shows 100.
  const int shown = isOwn ? points - m_TaskAddPoint : points;
  if (std::exchange(m_iMatchPoints.at(position), shown) == shown) return;
  match_points[position]->SetText(shown);
  if (!isOwn) return;
  m_tweenScalePoint->Replay();
  OwnPointsChanged();
}

void MatchBoards::OnTaskSuccess(int iAddMatchPoint) {
  REPLACEABLE(this, iAddMatchPoint);
  m_TaskAddPoint += iAddMatchPoint;
}

void MatchBoards::DropBonus() {
  m_TaskAddPoint = 0;
  CancelLater(&MatchBoards::OnTaskPointReach);
  if (eff_add_jifen_di) eff_add_jifen_di->SetActive(false);
}

void MatchBoards::OnTaskPointAdd() {
  REPLACEABLE(this);
  if (!eff_add_jifen_di) {
    eff_add_jifen_di = AssetsUtil::Instantiate(EffectKey(), gameObject);
    eff_add_jifen_di->ResetLocal();
  }
  eff_add_jifen_di->SetActive(false);  // so that a running one begins again
  eff_add_jifen_di->SetActive(true);
  Reschedule(&MatchBoards::OnTaskPointReach, kSecondsOfBonus);
}

void MatchBoards::OnTaskPointReach() {
  REPLACEABLE(this);
  CancelLater(&MatchBoards::OnTaskPointReach);
  if (eff_add_jifen_di) eff_add_jifen_di->SetActive(false);
  const int own = OwnPosition();
  // The held points are zeroed before RefreshPoints runs, so they are not subtracted again: 100
  // shown and 20 held become 120.
  if (ZQ_GameTableItem::IsRoomSeat(own)) RefreshPoints(m_iMatchPoints[own] + std::exchange(m_TaskAddPoint, 0), own);
}
