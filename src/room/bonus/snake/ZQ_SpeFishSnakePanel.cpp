/*
 * Plays one board game for each queued kill, with rolls that come to the server's sum. PlayChess
 * starts MoveOnce, which polls every 0.05 s and begins a roll when both the reel and the piece are
 * done. The roll goes from DelayMove through UpdateBet, while the reel spins, to DelayMoveByCell,
 * whose hops end in Land; there the piece stays, or a ladder or snake carries it on.
 * m_iCurTotalStep is the cell the piece is bound for, pieceCell the one its latest hop goes to,
 * and m_iCurCellIndex the one whose landing clip plays next.
 */
#include "room/bonus/snake/ZQ_SpeFishSnakePanel.h"

#include "app/sound/PlaySound.h"
#include "engine/draw/ParticleSystem.h"
#include "engine/motion/WidgetTween.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/motion/clips/SkeletonPlayer.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/controls/UIButton.h"
#include "room/bosses/PhaseEffects.h"
#include "room/hud/LabaMechine.h"
#include "ui/widgets/BezierMove.h"

namespace {

using Panel = ZQ_SpeFishSnakePanel;
using snake_board::kNearTheEnd;
using snake_board::kRolls;
using snake_board::MAX_INDEX;
using snake_board::steps;

constexpr Vec3 kOverCell{0, 13, 0};
constexpr float kTick = 0.05f;

// Seconds
constexpr double kUntilSmoke = 0.5;
constexpr double kUntilReel = 0.1;
constexpr double kUntilItBegins = 10;  // without a press
constexpr double kUntilDisplayBegins = 2;
constexpr double kSnakeFire = 2.5;
constexpr double kAfterBox = 2;
constexpr double kEyes = 0.2;
constexpr double kRoll = 1.45;
constexpr double kRollAfterBox = 3.35;
constexpr double kHeadOpens = 0.8;
constexpr double kSparks = 0.2;
constexpr double kAtTheEnd = 1;
constexpr float kFirstFlash = 0.21f;
constexpr float kFlashesShorten = 0.035f;
constexpr float kBetweenHops = 0.5f;
constexpr double kTouchesDown = 0.25;
constexpr float kInsideSnake = 2.5f;
constexpr double kUntilBoxOpens = 0.1;

// How long the game stays after its last roll
constexpr double kAfterGreatestAdvanceBox = 6.5;
constexpr double kAfterGreatBox = 4.5;
constexpr double kAfterLastRoll = 3;
constexpr int kGreatestAdvanceBox = 10;
constexpr int kGreatBoxes[] = {19, 22, 26, 30, 33, 35, 39};

// A hop
constexpr float durationMin = 0.3f;
constexpr float durationMax = 0.6f;
constexpr float distanceMin = 100;
constexpr float distanceMax = 800;
constexpr float controlRate = 0.45f;
constexpr float controlOffsetY = 100;

// A cell that sends the piece elsewhere. Seconds above zero mark a ladder, zero a snake; the goal
// itself is in steps.
struct Jump {
  int cell;
  const char* effect;
  float seconds = 0;  // up a ladder
  float tilt = 0;     // of the piece at its foot
};
constexpr Jump kJumps[] = {{5, "ladder_obj/eff_ladder_obj1", 0.6f, -30},
                           {9, "ladder_obj/eff_ladder_obj2", 0.8f, -50},
                           {18, "ladder_obj/eff_ladder_obj3", 1.1f, -20},
                           {34, "snake_obj1/snake_spr1/eff_snake_obj1"},
                           {24, "snake_obj2/snake_spr1/eff_snake_obj2"}};

// The cell must be in kJumps, since the result of the search is dereferenced unchecked. Its
// entries match the negative cells of steps, and must go on doing so.
const Jump& JumpOn(int cell) { return *std::ranges::find(kJumps, cell, &Jump::cell); }

std::string NameOf(int cell) {
  // Empty cells and jumps are named by their place from 1, so cell 5 is "6". Boxes are counted
  // among themselves, so cell 10, the second box, is "treasure2".
  if (steps[cell] <= 0) return std::to_string(cell + 1);
  const auto isBox = [](int worth) { return worth > 0; };
  return fmt::format("treasure{}", std::ranges::count_if(steps.begin(), steps.begin() + cell + 1, isBox));
}

}  // namespace

void ZQ_SpeFishSnakePanel::Start() {
  REPLACEABLE(this);
  if (std::exchange(m_bStart, true)) return;
  StartOnce(Grow{.from = 0.01f}, Fade{});
  chess = Part("panel_obj/chess");
  chess_spr = chess->Find("chess_spr");
  scale_obj = Part("panel_obj/resultObj/scaleObj");
  snakeHead = Part("lott_obj/eff_lott/eff_snack_head")->Get<SkeletonPlayer>();
  for (int type = 0; type < kBoxTypes; ++type) {
    const auto box = Part(fmt::format("panel_obj/resultObj/anim_obj/eff_box00{}", type + 1));
    resultBoxes[type] = box->Get<SkeletonPlayer>();
  }
  m_laba = std::make_shared<LabaMechine>();
  m_laba->Init(*Part("lott_obj/lott_panel"));
  FindCells();
  times_num_lab->SetText("00000");
  Hide();
}

void ZQ_SpeFishSnakePanel::FindCells() {
  for (int i = 0; i < snake_board::kCells; ++i) {
    const Ref<GameObject> place = Part("panel_obj/cell_obj/" + NameOf(i));
    const Ref<GameObject> body = place->Find("cell");
    cells.push_back(
        {place, body->Get<ClipPlayer>(), body->Find("eff_num_lab_glow"), body->Find<UISprite>("treasure_spr")});
  }
}

Ref<GameObject> ZQ_SpeFishSnakePanel::Part(const std::string& path) const { return gameObject->Find(path); }

void ZQ_SpeFishSnakePanel::AddNotice(const FlySnakeNoticeDef& notice, int64_t shotBet, int64_t iTotalBet) {
  REPLACEABLE(this, notice, shotBet, iTotalBet);
  mShowPanelList.push_back({notice, shotBet, iTotalBet});
}

void ZQ_SpeFishSnakePanel::StartGame(const FlySnakeKill& next) {
  // PlayChess reads the sum from kill, so it is set before the panel shows.
  kill = next;
  ShowPanel();
}

void ZQ_SpeFishSnakePanel::ShowPanel() {
  REPLACEABLE(this);
  EnterScene();
  // Timers and routines left from the game before must go before the new ones are set below, or
  // they would move this game's piece.
  CancelAllLater();
  StopAllRoutines();
  ResetGame();
  ResetViews();
  Later(&Panel::InitSmokeTail, kUntilSmoke);
  Later(&Panel::RefreshLottPanel, kUntilReel);
  Later(&Panel::DelayPlayChess, kUntilItBegins);
}

void ZQ_SpeFishSnakePanel::Display() {
  REPLACEABLE(this);
  if (!gameObject->ActiveSelf() && !CheckShowPanel()) return;
  // Shortens the wait for a press to two seconds. The ten-second timer stays as it is, and
  // m_bIsPress lets only the first of them through.
  if (!m_bIsPress) Later(&Panel::DelayPlayChess, kUntilDisplayBegins);
}

void ZQ_SpeFishSnakePanel::ResetGame() {
  m_bIsPress = m_bSlide = m_bDisplayBox = m_bSnakeFire = false;
  m_iJumpIndex = m_iCurCellIndex = m_iCurTotalStep = pieceCell = 0;
  m_iLastTotalPoints = m_iCurTotalPoints = m_iGetBoxCnt = 0;
  m_iMaxCount = kRolls;
  // Both gates must be open, or MoveOnce would never begin the first roll.
  m_bAllowLaba = m_bMoveEnd = true;
  m_cellsFlickObj.clear();
}

void ZQ_SpeFishSnakePanel::ResetViews() {
  times_num_lab->SetText("00000");
  for (const char* part :
       {"panel_obj/resultObj/eff_halo", "panel_obj/decorate_obj/eff_qp_snake_bg",
        "panel_obj/decorate_obj/eff_qp_snake_bg01", "lott_obj/eff_lott/snake_head_fire01",
        "lott_obj/lott_panel/selected_spr/eff_selected_grow", "lott_obj/lott_panel/selected_spr/eff_selected_stop",
        "lott_obj/decorate_spr3/eff_eye_r", "lott_obj/decorate_spr4/eff_eye_l", "lott_obj/start_btn/eff_start/start_L",
        "lott_obj/start_btn/eff_start/start_r"}) {
    ShowEffect(Part(part), false);
  }
  ShowScrollFires(false);
  scale_obj->Get<ScaleTween>()->SetEnabled(false);
  HideJumps();
  for (int cell = 0; cell < std::ssize(cells); ++cell) {
    cells[cell].landing->Stop();
    GlowOf(cell, cell == 0);
    ShowEffect(cells[cell].glow, cell == 0);
  }
  chess_spr->Get<ClipPlayer>()->Stop();
  // A fall through a snake hides the piece, so a game broken off there leaves it inactive.
  chess->SetActive(true);
  chess->SetLocalPosition(StandingOn(0));
  chess->SetLocalScale(Vec3(1));
  chess->SetLocalEuler(Vec3(0));
  snakeHead->ClearTracks();
  snakeHead->SetToSetupPose();
  ShowHeadLights(true);
  SetBtnEnable(true);
  ShowRemaining();
  ResetBoxSkeletonState();
  ResetBoxSpr();
}

void ZQ_SpeFishSnakePanel::ShowRemaining() const { remain_times_lab->SetText(fmt::format("剩余次数:{}", m_iMaxCount)); }

void ZQ_SpeFishSnakePanel::InitSmokeTail() {
  REPLACEABLE(this);
  RestartEffects({Part("lott_obj/start_btn/eff_start/start_L"), Part("lott_obj/start_btn/eff_start/start_r")});
}

void ZQ_SpeFishSnakePanel::RefreshLottPanel() {
  REPLACEABLE(this);
  m_laba->m_obj->Restart();
  m_laba->ReadyShow();
}

void ZQ_SpeFishSnakePanel::SetBtnEnable(bool enabled) {
  REPLACEABLE(this, enabled);
  start_btn->SetInteractable(enabled);
  ShowEffect(start_btn->gameObject->Find("eff_start"), enabled);
}

// The rolls

void ZQ_SpeFishSnakePanel::OnClick(GameObject& pressed) {
  REPLACEABLE(this, pressed);
  if (pressed.Is(start_btn)) DelayPlayChess();
}

void ZQ_SpeFishSnakePanel::DelayPlayChess() {
  REPLACEABLE(this);
  // The button and the timers all come here. A second start would pick another path in the middle
  // of the game.
  if (!std::exchange(m_bIsPress, true)) PlayChess();
}

void ZQ_SpeFishSnakePanel::PlayChess() {
  REPLACEABLE(this);
  CancelLater(&Panel::DelayPlayChess);
  SetBtnEnable(false);
  const auto fitting = snake_board::AllRolls().find(kill.notice.iBaseCoin);
  // The sum must match exactly: 10000 has paths, such as 5, 6, 6, but a sum that no path makes
  // ends the game without a roll.
  if (fitting == snake_board::AllRolls().end()) {
    Log::Error("no rolls come to {}", kill.notice.iBaseCoin);
    return HidePanel();
  }
  m_randomPaths = fitting->second[Random::Range(0, fitting->second.size())];
  m_upDownBets = GetUpdownCoinList(GetBoxCnt());
  Repeat(&Panel::MoveOnce, kTick, kTick);
}

void ZQ_SpeFishSnakePanel::MoveOnce() {
  REPLACEABLE(this);
  // m_bAllowLaba opens again when the reel stops, m_bMoveEnd when the last hop has had its time.
  // Both are shut below, so the ticks during a roll schedule nothing.
  if (m_laba->bMoving || !m_bAllowLaba || !m_bMoveEnd) return;
  if (m_iMaxCount <= 0) return CancelLater(&Panel::MoveOnce);
  const double fire = std::exchange(m_bSnakeFire, false) ? kSnakeFire : 0;
  if (m_iCurTotalStep > kNearTheEnd) Later(&Panel::SnakeHeadEff, snake_board::kSecondsToWake);
  const bool box = std::exchange(m_bDisplayBox, false);
  // With both flags set the eyes light at 2.5 + 0.2 + 2 = 4.7 s and the roll starts at 2.5 + 3.35
  // = 5.85 s; with neither, at 0.2 s and 1.45 s.
  Later(&Panel::SnakeEyeEff, fire + kEyes + (box ? kAfterBox : 0));
  Later(&Panel::DelayMove, fire + (box ? kRollAfterBox : kRoll));
  m_bAllowLaba = m_bMoveEnd = false;
}

void ZQ_SpeFishSnakePanel::DelayMove() {
  REPLACEABLE(this);
  // A path can reach the last cell with rolls to spare, as 5, 6, 6 does. It holds no further roll
  // then, and reading one would throw.
  if (m_iCurTotalStep == MAX_INDEX) return Later(&Panel::HidePanel, kAtTheEnd);
  --m_iMaxCount;
  ShowRemaining();
  m_laba->Reset();
  // The count has just gone down, so the first roll reads index 4 - 1 - 3 = 0 and the fourth index
  // 3.
  m_laba->ShowBet(m_randomPaths.at(kRolls - 1 - m_iMaxCount));
  HideJumps();
  ShowScrollFires(true);
  // ShowScrollFires puts the sparks out, so they can only be lit after it.
  if (m_iCurTotalStep >= kNearTheEnd) Later(&Panel::ShowSparks, kSparks);
  ShowEffect(Part("lott_obj/lott_panel/selected_spr/eff_selected_stop"), false);
  ResetBoxSkeletonState();
  Repeat(&Panel::UpdateBet, kTick, kTick);
}

void ZQ_SpeFishSnakePanel::UpdateBet() {
  REPLACEABLE(this);
  if (m_laba->Update() != LabaMechine::JUST_STOPPED) return;
  m_bAllowLaba = true;
  m_laba->SetFinalVal();
  ShowScrollFires(false);
  RestartEffect(Part("lott_obj/lott_panel/selected_spr/eff_selected_stop"));
  PlaySound("Roller_bet_result_show");
  CancelLater(&Panel::UpdateBet);
  ShowEffects({Part("lott_obj/eff_lott/snake_head_fire01"), Part("lott_obj/lott_panel/selected_spr/eff_selected_grow")},
              false);
  StartRoutine(&Panel::DelayMoveByCell);
}

// The cells ahead flash, and the piece follows them.
Routine ZQ_SpeFishSnakePanel::DelayMoveByCell() {
  const int roll = m_randomPaths.at(kRolls - 1 - m_iMaxCount);
  // ResetViews lights cell 0 without queueing its glow, so PutOutOldestGlow can't reach it.
  ShowEffect(cells[0].glow, false);
  PutOutOldestGlow();
  for (int i = 0; i < roll; ++i) {
    // AllRolls leaves out paths that pass cell 39, so this index stays within cells.
    const int cell = m_iCurTotalStep + i + 1;
    GlowOf(cell, i == roll - 1);
    RestartEffect(cells[cell].glow);
    // The waits shrink from 0.21 s to 0.035 s over a roll of 6, 0.735 s in all; a seventh would be
    // zero.
    co_await Wait::Seconds(kFirstFlash - kFlashesShorten * i);
  }
  // The goal is set before the first hop, because Land compares each cell with it to find the last
  // one.
  m_iCurTotalStep += roll;
  for (int hop = 0; hop < roll; ++hop) {
    MoveByCell();
    co_await Wait::Seconds(kBetweenHops);
  }
  m_bMoveEnd = true;
  if (m_iMaxCount > 0) co_return;
  // No rolls are left, and the cell decides how long the panel stays: 6.5 s on cell 10, 4.5 s on
  // the great boxes, 3 s elsewhere.
  if (m_iCurTotalStep == kGreatestAdvanceBox) {
    Later(&Panel::HidePanel, kAfterGreatestAdvanceBox);
  } else if (std::ranges::count(kGreatBoxes, m_iCurTotalStep) > 0) {
    Later(&Panel::HidePanel, kAfterGreatBox);
  } else {
    BetTxtScaleEff();
    Later(&Panel::HidePanel, kAfterLastRoll);
  }
}

Vec3 ZQ_SpeFishSnakePanel::StandingOn(int cell) const { return cells[cell].place->LocalPosition() + kOverCell; }

void ZQ_SpeFishSnakePanel::MoveByCell() {
  REPLACEABLE(this);
  if (pieceCell >= MAX_INDEX) return;
  using Common::UITool::BezierMove;
  const int next = ++pieceCell;
  const Vec3 from = chess->LocalPosition(), to = StandingOn(next);
  Vec3 control = from + (to - from) * controlRate;
  control = {control.x, control.y + controlOffsetY, 0};
  // The distance is clamped to 100..800 and mapped to 0..1: 450 gives 0.5, and so a hop of 0.3 +
  // 0.5 * 0.3 = 0.45 s.
  const float far =
      (glm::clamp(glm::distance(from, to), distanceMin, distanceMax) - distanceMin) / (distanceMax - distanceMin);
  const auto ease = to.y < from.y ? BezierMove::Ease::InSine : BezierMove::Ease::OutSine;
  BezierMove::AddBezierMove(*chess, from, control, to, true, durationMin + far * (durationMax - durationMin), ease,
                            {this, [this, next] { Land(next); }});
  m_iCurCellIndex = next;
  // 0.25 s is less than the shortest hop, 0.3 s, so the clip plays on this cell before Land can
  // set m_iCurCellIndex to the goal of a jump.
  Later(&Panel::PlayCellAnim, kTouchesDown);
  const Ref<ClipPlayer> hop = chess_spr->Get<ClipPlayer>();
  hop->Replay(hop->DefaultClipName());
}

void ZQ_SpeFishSnakePanel::PlayCellAnim() {
  REPLACEABLE(this);
  const Ref<ClipPlayer> landing = cells[m_iCurCellIndex].landing;
  landing->Replay(landing->DefaultClipName());
}

void ZQ_SpeFishSnakePanel::Land(int cell) {
  chess_spr->Get<ClipPlayer>()->Stop();
  chess_spr->SetLocalScale(Vec3(1));
  chess_spr->SetLocalEuler(Vec3(0));
  SetChessRotate(cell, false);
  // Cells that are merely passed neither glow nor open, and their ladders and snakes are ignored.
  if (cell != m_iCurTotalStep) return;
  GlowOf(cell, true);
  RestartEffect(cells[cell].glow);
  m_cellsFlickObj.push_back(cells[cell].glow);
  if (steps[cell] < 0) return AniMoveToTarget(cell);
  OpenBox(cell - 1);
}

// Ladders and snakes

void ZQ_SpeFishSnakePanel::AniMoveToTarget(int jump) {
  REPLACEABLE(this, jump);
  m_bSlide = true;
  m_iJumpIndex = jump;
  // All three take the goal at once, before the piece is seen there, so that ShowChess and
  // GlowAtGoal, which run later, find it in pieceCell: from 18 that is 33.
  m_iCurTotalStep = m_iCurCellIndex = pieceCell = -steps[jump];
  const Jump& way = JumpOn(jump);
  if (way.seconds > 0) {
    SetChessRotate(jump, true, way.tilt);
    ClimbTo(m_iCurTotalStep, way.seconds);
  } else {
    FallTo(m_iCurTotalStep);
  }
  // Takes away the glow that Land queued for the foot; GlowAtGoal queues the goal's later.
  PutOutOldestGlow();
  RestartEffect(Part(std::string("panel_obj/") + way.effect));
  // Of the jumps, just the ladder from 18 leads to 33. If a roll remains, MoveOnce then waits 2.5
  // s longer.
  if (m_iCurTotalStep == kNearTheEnd && m_iMaxCount > 0) m_bSnakeFire = true;
}

void ZQ_SpeFishSnakePanel::ClimbTo(int goal, float seconds) {
  PlaySound("ladder_up");
  const Ref<PositionTween> slide = chess->GetOrAdd<PositionTween>();
  slide->from = chess->LocalPosition();
  slide->to = StandingOn(goal);
  slide->duration = seconds;
  slide->method = TweenMethod::EaseIn;
  slide->finished.Set({this, &Panel::ReachGoal});
  slide->Replay();
  // For the ladder of 0.6 s this is 0.55 s, just before the piece arrives; the glow follows at 1.1
  // s.
  Later(&Panel::PlayCellAnim, seconds - 0.3 + kTouchesDown);
  Later(&Panel::GlowAtGoal, seconds + 0.5);
}

void ZQ_SpeFishSnakePanel::FallTo(int goal) {
  PlaySound("ladder_down");
  chess->SetActive(false);
  Later(&Panel::ShowChess, kInsideSnake);
  // The goal's clip plays at 2.15 s and its glow starts at 2.4 s, both before the piece comes out
  // at 2.5 s.
  Later(&Panel::PlayCellAnim, 1.9 + kTouchesDown);
  Later(&Panel::GlowAtGoal, 2.4);
}

void ZQ_SpeFishSnakePanel::ShowChess() {
  REPLACEABLE(this);
  // No tween moved the piece while it was hidden, so it is put on the goal before it shows.
  chess->SetLocalPosition(StandingOn(pieceCell));
  chess->SetActive(true);
  ReachGoal();
}

void ZQ_SpeFishSnakePanel::ReachGoal() {
  SetChessRotate(pieceCell, true);
  chess->SetLocalScale(Vec3(1));
  Later(&Panel::OpenJumpBox, kUntilBoxOpens);
}

void ZQ_SpeFishSnakePanel::GlowAtGoal() {
  GlowOf(pieceCell, true);
  RestartEffect(cells[pieceCell].glow);
  m_cellsFlickObj.push_back(cells[pieceCell].glow);
}

// The piece looks along its row, and at the end of a row or of a move up to the next.
void ZQ_SpeFishSnakePanel::SetChessRotate(int iTotalStep, bool bReachTarget, float iZ) {
  REPLACEABLE(this, iTotalStep, bReachTarget, iZ);
  constexpr int kRow = 10;
  // Rows of ten alternate: cells 0 to 9 are unturned, 10 to 19 turned by 180 degrees.
  bool turned = iTotalStep / kRow % 2 == 1;
  // Before it climbs from 9 or 18 the piece faces against its row: turned on 9, unturned on 18.
  if (bReachTarget && (iTotalStep == 9 || iTotalStep == 18)) turned = !turned;
  chess->SetLocalEuler({0, turned ? 180.f : 0.f, iZ});
}

// What glows, burns and moves

void ZQ_SpeFishSnakePanel::GlowOf(int cell, bool loops) const {
  for (const char* emitter : {"glow02", "glow03"}) cells[cell].glow->Find<ParticleSystem>(emitter)->loop = loops;
}

void ZQ_SpeFishSnakePanel::PutOutOldestGlow() {
  if (m_cellsFlickObj.empty()) return;
  ShowEffect(m_cellsFlickObj.front(), false);
  m_cellsFlickObj.pop_front();
}

void ZQ_SpeFishSnakePanel::HideJumps() const {
  for (const Jump& jump : kJumps) ShowEffect(Part(std::string("panel_obj/") + jump.effect), false);
}

void ZQ_SpeFishSnakePanel::ShowScrollFires(bool shown) const {
  for (const auto& [fire, side] : {std::pair{"lott_obj/decorate_spr3/eff_decorate_spr_r", "r"},
                                   std::pair{"lott_obj/decorate_spr4/eff_decorate_spr_l", "l"}}) {
    const Ref<GameObject> scroll = Part(fire);
    ShowEffect(scroll->Find(fmt::format("wenli_{}", side)), shown);
    // The sparks go out whatever is asked for; ShowSparks alone lights them.
    ShowEffects({scroll->Find(fmt::format("mars_{}", side)), scroll->Find(fmt::format("mars_{}00", side))}, false);
  }
}

void ZQ_SpeFishSnakePanel::ShowSparks() {
  const Ref<GameObject> right = Part("lott_obj/decorate_spr3/eff_decorate_spr_r");
  const Ref<GameObject> left = Part("lott_obj/decorate_spr4/eff_decorate_spr_l");
  ShowEffects({right->Find("mars_r"), right->Find("mars_r00"), left->Find("mars_l"), left->Find("mars_l00")}, true);
}

void ZQ_SpeFishSnakePanel::ShowHeadLights(bool shown) const {
  for (const char* light : {"L01", "L02", "R01", "R02"}) {
    ShowEffect(Part(fmt::format("lott_obj/eff_lott/snake_head_{}", light)), shown);
  }
}

void ZQ_SpeFishSnakePanel::SnakeHeadEff() {
  REPLACEABLE(this);
  snakeHead->SetAnimation(0, "animation", false);
  ShowHeadLights(false);
  // The head's lights stay out for 0.8 s and return with the fire, 2.8 s after the tick of
  // MoveOnce that woke it.
  Later(&Panel::SnakeFireEff, kHeadOpens);
}

void ZQ_SpeFishSnakePanel::SnakeFireEff() {
  REPLACEABLE(this);
  RestartEffects(
      {Part("lott_obj/eff_lott/snake_head_fire01"), Part("lott_obj/lott_panel/selected_spr/eff_selected_grow")});
  ShowHeadLights(true);
}

void ZQ_SpeFishSnakePanel::SnakeEyeEff() {
  REPLACEABLE(this);
  RestartEffects({Part("lott_obj/decorate_spr3/eff_eye_r"), Part("lott_obj/decorate_spr4/eff_eye_l")});
}
