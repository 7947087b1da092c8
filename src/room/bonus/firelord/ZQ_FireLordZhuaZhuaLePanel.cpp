/*
 * Plays the own seat's claw game, and shows a banner for another seat's. The notice fixes the
 * total, which is split into three pieces before the first swing, so the moment of a press decides
 * the stone but not the prize. Timers and a tween lead each grab from `Aim` through `Capture`,
 * `SetStoneBeGrab` and `MoveOver` to `StartNextCapture`, with `capture_index` naming its piece.
 * After the last one `StartHide` pays and sends the claw away. `unpaid_` tells whether a game that
 * is cut short still has to be paid.
 */
#include "room/bonus/firelord/ZQ_FireLordZhuaZhuaLePanel.h"

#include "app/sound/MusicManage.h"
#include "app/sound/PlaySound.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/prizes/ZQ_GrabAwardProfiles.h"
#include "engine/core/Clock.h"
#include "engine/core/Random.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/motion/Tweens.h"
#include "engine/motion/WidgetTween.h"
#include "engine/motion/clips/TimelinePlayer.h"
#include "engine/reflect/Replaceable.h"
#include "engine/scene/Scene.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/UIWindow.h"
#include "models/room/FishSocket.h"
#include "models/room/FishTypes.h"
#include "models/room/ZQ_GameTableItem.h"
#include "room/bonus/BonusEndings.h"
#include "room/bosses/PhaseEffects.h"
#include "room/guns/ZQ_GunMediator.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/shows/timeline/TimeLineUtil.h"

namespace {

using Panel = ZQ_FireLordZhuaZhuaLePanel;

// The claw's timelines.
enum ClawMove { kSwings, kDrops, kLeaves, kReturns, kAppears };

constexpr Vec3 kClawPlace{-0.3f, -92.46f, 20};
constexpr Vec3 kStoneInClaw{0, -8, 0};
constexpr Vec3 kClawUp{0, -1.17f, 0};
constexpr float kBannerHeight = 175;

// Seconds
constexpr double kSwingStep = 0.01;
constexpr double kFirstGrabByItself = 5;
constexpr double kLaterGrabByItself = 10;
constexpr double kDrop = 1;
constexpr double kBurst = 1;
constexpr double kUntilNextGrab = 2;
constexpr double kUntilLeaving = 1;
constexpr double kLeaving = 1.5;
constexpr double kCountStep = 0.05;

constexpr int kCountSteps = 20;
constexpr int kRoundStep = 10;
constexpr const char* kPulling = "zhuazi_back";
constexpr const char* kCounting = "num_add";

void StartLoop(const char* key) { MusicManage::PlayWithAudioSource(key, key, MusicManage::Get2DEffMusicVolum(), true); }

}  // namespace

void ZQ_FireLordZhuaZhuaLePanel::Start() {
  REPLACEABLE(this);
  if (mBaseStarted) return;
  BasePanelNew::Start();
  Hide();
  collider_obj->SetVisible(false);
  banner = std::make_shared<SeatResult>();
  banner->m_obj = fishBanner = gameObject->Find("fishBanner");
  banner->waitingSign = text->gameObject;
  banner->amount = score;
  banner->Reset();
  FindClaw();
  // 25 degrees in 1.5 seconds, about 16.7 a second: that is from the middle to one side, so a full
  // sweep takes 3 seconds.
  rotateSpeed = rotateRange / rotateTime;
  minScore = ZQ_GrabAwardProfiles::GetMinScore();
  maxScore = ZQ_GrabAwardProfiles::GetMaxScore();
}

void ZQ_FireLordZhuaZhuaLePanel::FindClaw() {
  m_objGrabContain = Scene::Find("GrabContain");
  m_objZhuaZi = m_objGrabContain ? m_objGrabContain->Find("eff_zhuazi") : nullptr;
  // In a room without the claw its references stay null, and `StartGame` pays without a show.
  if (!m_objZhuaZi) return;
  m_objZhuaZi->SetActive(false);
  m_objZhuaZi->Find("zzl_zhuazi")->SetLocalPosition(kClawPlace);
  player = m_objZhuaZi->Get<TimelinePlayer>();
  timelines = m_objZhuaZi->Get<PlayableAssetList>();
  rotateBody = m_objZhuaZi->Find("zzl_zhuazi/zhuazi/Dummy002");
  moveBody = rotateBody->Find("Dummy001");
  const auto effects = moveBody->Find("eff_bd")->Children();
  effCommon = effects.at(0);
  effDiamond = effects.at(1);
  kuangBody = m_objZhuaZi->Find("zzl_zhuazi/zhuazi/zhuazi_kuang");
  kuangMesh = kuangBody->GetBelow<Renderer>();
  FindCounter();
}

void ZQ_FireLordZhuaZhuaLePanel::FindCounter() {
  numBody = kuangBody->Find("num");
  for (int i = 0; i < kDigits; ++i) {
    nums[i] = numBody->Find<SpriteRenderer>(fmt::format("num{}", i));
    // Only logged, since `SetNum` passes over a missing digit.
    if (!nums[i]) Log::Error("num{}=null", i);
  }
}

bool ZQ_FireLordZhuaZhuaLePanel::IsClawShown() const { return m_objZhuaZi && m_objZhuaZi->ActiveSelf(); }
bool ZQ_FireLordZhuaZhuaLePanel::IsBannerShown() const { return banner && banner->state != IDLE; }

// The results of the other seats come with their closing message.
void ZQ_FireLordZhuaZhuaLePanel::AddFishNoticeInfo(const RobotFishNoticeDef& msg) {
  REPLACEABLE(this, msg);
  if (!ZQ_UIMediator::Instance()->IsOwnSeat(msg.cPos)) return;
  // Kept until `ShowPanel` starts the game, so the notice has to come first. A later one replaces
  // it.
  fishNoticeInfo = msg;
  hasNotice = true;
}

void ZQ_FireLordZhuaZhuaLePanel::ShowPanel(int pos) {
  REPLACEABLE(this, pos);
  Show();
  if (ZQ_UIMediator::Instance()->IsOwnSeat(pos)) return StartGame();
  // `at` would fail for a seat outside the room.
  if (ZQ_GameTableItem::IsRoomSeat(pos))
    fishBanner->SetLocalPosition(ZQ_GlobalData::GetPanelPos(kBannerHeight).at(pos));
  banner->Wait(pos);
}

void ZQ_FireLordZhuaZhuaLePanel::ShowScore(int64_t shotBet, int goldBet) {
  REPLACEABLE(this, shotBet, goldBet);
  if (!IsBannerShown()) return;  // it would go to the seat of the last game
  // The banner pays from the bet and the multiple; the product is only what it shows. `shotBet`
  // stands first so that the multiple is applied in 64 bits.
  banner->Roll(shotBet, goldBet, shotBet * goldBet * ZQ_GlobalData::CLIENT_BET);
}

void ZQ_FireLordZhuaZhuaLePanel::RemovePlayer(int iPos) {
  REPLACEABLE(this, iPos);
  if (banner->m_iPos == iPos) banner->Reset();
}

// The own game

void ZQ_FireLordZhuaZhuaLePanel::StartGame() {
  UIGivesWay::CloseAll();
  // Has to come before the fields are overwritten: the old game is paid from `m_iTotalBet` and
  // `m_iShowBet`.
  if (IsClawShown()) EndAtOnce();
  if (!hasNotice) return Log::Error("");
  m_iFireLordId = fishNoticeInfo.iMainId;
  m_iTotalBet = fishNoticeInfo.iBet;
  m_iShowBet = fishNoticeInfo.iShotBet;
  // Set before the check for the claw, so that `EndAtOnce` pays a game that can't be shown.
  unpaid_ = true;
  collider_obj->SetVisible(false);
  if (!m_objZhuaZi) return EndAtOnce();

  capture_index = 0;
  m_objZhuaZi->SetActive(true);
  ShowEffects({effCommon, effDiamond}, false);
  SetNum(0);
  m_iNowShowBet = nowRotate = 0;
  rotateBody->SetLocalEuler(Vec3(0));
  moveBody->SetLocalPosition(kClawUp);
  if (kuangMesh) kuangMesh->OwnMaterial()->SetFloat("dissolve", 1);
  FindStone();
  randomScore = RandomScore(m_iTotalBet);
  Appear();
}

void ZQ_FireLordZhuaZhuaLePanel::EndAtOnce() {
  // Pending steps go first, or they would carry on with a claw that is hidden.
  CancelAllLater();
  HideClaw();
  // False from `StartHide` on, so a game cut off while the claw is leaving isn't paid again.
  if (!unpaid_) return;
  GetAward();
  SendShowScoreMsg();
}

void ZQ_FireLordZhuaZhuaLePanel::FindStone() {
  REPLACEABLE(this);
  constexpr int kFields = 2;
  const Ref<GameObject> field = m_objGrabContain->Find(fmt::format("stone_contain_{}", Random::Range(0, kFields)));
  field->SetActive(true);
  tweenPosition = field->Get<PositionTween>();
  tweenPosition->Replay();
  stones.Fill(*field, rotateRange);
}

void ZQ_FireLordZhuaZhuaLePanel::Appear() {
  // Without a timeline there is no `stopped` to wait for, so the game goes straight on to the
  // first grab.
  if (!timelines->Play(*player, kAppears)) return OnAppearComplete(*player);
  player->stopped.Set({this, &Panel::OnAppearComplete});
}

void ZQ_FireLordZhuaZhuaLePanel::OnAppearComplete(TimelinePlayer& ended) {
  REPLACEABLE(this, ended);
  // The same player runs the later timelines; a handler left here would aim again when one of them
  // stops.
  player->stopped.Clear();
  Aim(kFirstGrabByItself);
}

// What a total lacks of the least pieces, or has above the greatest, is spread as evenly as it goes.
ZQ_FireLordZhuaZhuaLePanel::Scores ZQ_FireLordZhuaZhuaLePanel::RandomScore(int total) const {
  REPLACEABLE(this, total);
  Scores pieces;
  const int rest = total - minScore * capture_number;
  if (rest < 0) {
    Log::Warning("分值错误{}", total);
    // Adding `i` before the division spreads the remainder: 100 becomes 33, 33 and 34.
    for (int i = 0; i < capture_number; ++i) pieces[i] = (total + i) / capture_number;
    return pieces;
  }
  // A rest that divides by 10 is dealt in tens, which keeps the pieces round if `minScore` is.
  // Otherwise it is dealt in ones, so that nothing gets lost.
  const int unit = rest % kRoundStep == 0 ? kRoundStep : 1;
  std::array<int, capture_number + 1> cuts{0, rest / unit};
  for (int i = 2; i <= capture_number; ++i) cuts[i] = Random::Range(0, rest / unit);
  // Sorting puts the fixed ends, 0 and rest / unit, outermost, so the gaps between neighbours are
  // never negative and add up to the rest. With a least piece of 50, a total of 1000 leaves 850,
  // or 85 tens; cuts at 20 and 60 give 250, 450 and 300.
  std::ranges::sort(cuts);
  for (int i = 0; i < capture_number; ++i) pieces[i] = minScore + unit * (cuts[i + 1] - cuts[i]);

  int excess = 0;
  for (int& piece : pieces) {
    excess += std::max(piece - maxScore, 0);
    piece = std::min(piece, maxScore);
  }
  // What was cut off goes to the first pieces with room: 4300, 200 and 100 with a limit of 4000
  // become 4000, 500 and 100.
  for (int& piece : pieces) {
    const int taken = std::min(excess, maxScore - piece);
    piece += taken;
    excess -= taken;
  }
  // Left over only when the total exceeds three greatest pieces. The counter then ends below the
  // total, but the payment still uses `m_iTotalBet`.
  if (excess > 0) Log::Error("数值错误{}", excess);
  return pieces;
}

// A grab

void ZQ_FireLordZhuaZhuaLePanel::Aim(double secondsUntilGrab) {
  collider_obj->SetVisible(true);
  room::Raise(ZQ_GunMediator::STOP_MOUSE_DOWN);  // what is held since before would fire on behind the claw
  timelines->Play(*player, kSwings, true);
  Repeat(&Panel::Rotate, kSwingStep, kSwingStep, Pace::OnceAFrame);
  // The grab that comes by itself if nobody presses; `PlayCapture` cancels it after a press.
  Later(&Panel::Capture, secondsUntilGrab);
}

void ZQ_FireLordZhuaZhuaLePanel::Rotate() {
  REPLACEABLE(this);
  nowRotate += Clock::Delta() * rotateSpeed;
  rotateBody->SetLocalEuler({0, 0, nowRotate});
  // Turns back only while it still moves outwards. At 25.3 degrees the speed flips; if the next
  // frame is still at 25.1, the second condition keeps it from flipping again and sticking at the
  // edge.
  if (std::abs(nowRotate) > rotateRange && nowRotate * rotateSpeed > 0) rotateSpeed = -rotateSpeed;
}

void ZQ_FireLordZhuaZhuaLePanel::OnClick(GameObject& pressed) {
  REPLACEABLE(this, pressed);
  if (pressed.Is(collider_obj)) Capture();
}

void ZQ_FireLordZhuaZhuaLePanel::Capture() {
  REPLACEABLE(this);
  // A pending `Rotate` means that the claw is aiming. `PlayCapture` cancels it, so a second press,
  // or a press along with the timer, can't grab twice.
  if (!IsPending(&Panel::Rotate)) return;
  captureType = ZQ_GrabAwardProfiles::GetAwardIndex(randomScore[capture_index]);
  // The piece gives the kind of prize, and that row's `type` gives the kind of object to look for,
  // which is another numbering.
  const auto row = ItemAt(ZQ_GrabAwardProfiles::m_listGrabAwardAttribute, captureType);
  grabStone = row ? stones.Choose(row->type, captureType, nowRotate, rotateRange) : nullptr;
  PlayCapture();
}

void ZQ_FireLordZhuaZhuaLePanel::PlayCapture() {
  REPLACEABLE(this);
  CancelLater(&Panel::Rotate);
  CancelLater(&Panel::Capture);
  timelines->Play(*player, kDrops);
  PlaySound("zhuazi_star");
  collider_obj->SetVisible(false);
  Later(&Panel::SetStoneBeGrab, kDrop);
}

void ZQ_FireLordZhuaZhuaLePanel::SetStoneBeGrab() {
  REPLACEABLE(this);
  StartLoop(kPulling);
  // Without a stone the claw comes back empty-handed, but the piece still counts.
  if (!grabStone) return MoveOver();
  grabStone->stoneObj->SetParent(moveBody, Keep::World);
  grabStone->stoneObj->SetLocalPosition(kStoneInClaw);
  grabStone->isGrab = true;
  // A diamond inside a plain stone keeps its plain look and rises with the `speed` of row 0, so
  // the pull doesn't give it away. `MakeDiamond` reveals it at the top.
  const bool hidden = grabStone->m_iType == diamond && grabStone->m_iShowType != diamond;
  if (!hidden) grabStone->ChangeType();
  const auto row = ItemAt(ZQ_GrabAwardProfiles::m_listGrabAwardAttribute, hidden ? 0 : grabStone->m_iType);
  Tweens::LocalMove(*moveBody, kClawUp, row ? row->speed : 1)
      .OnComplete({this, hidden ? &Panel::MakeDiamond : &Panel::MoveOver});
}

void ZQ_FireLordZhuaZhuaLePanel::MakeDiamond() {
  REPLACEABLE(this);
  MusicManage::StopAudioSource(kPulling);
  PlaySound("bomb_stone");
  RestartEffect(grabStone->eff_bomb);
  grabStone->ChangeType();
  Later(&Panel::MoveOver, kBurst);
}

void ZQ_FireLordZhuaZhuaLePanel::MoveOver() {
  REPLACEABLE(this);
  MusicManage::StopAudioSource(kPulling);
  Later(&Panel::StartNextCapture, kUntilNextGrab);
  HideGrabStone();
  m_iMaxBet = 0;
  // The counter shows the sum so far: pieces of 250, 450 and 300 take it to 250, 700 and 1000.
  for (int i = 0; i <= capture_index; ++i) m_iMaxBet += randomScore[i];
  PlayAddBetAni();
}

void ZQ_FireLordZhuaZhuaLePanel::HideGrabStone() {
  REPLACEABLE(this);
  timelines->Play(*player, kReturns);
  const bool isDiamond = captureType == diamond;
  // The effect of the grab before may still be on, and it may be the other one.
  ShowEffect(isDiamond ? effCommon : effDiamond, false);
  RestartEffect(isDiamond ? effDiamond : effCommon);
  PlaySound(isDiamond ? "bomb_diamond" : "bomb_common");
  if (grabStone) grabStone->HideAndReturn();
}

// The counter

void ZQ_FireLordZhuaZhuaLePanel::PlayAddBetAni() {
  REPLACEABLE(this);
  // At least 1, or a gain below 20 would never be counted. Rounding down adds steps: a gain of 39
  // takes 39 steps, about 1.9 seconds, which still fits into the 2 before the next grab.
  m_iAddBetOnce = std::max((m_iMaxBet - m_iNowShowBet) / kCountSteps, 1);
  CancelLater(&Panel::AddWinNum);
  Repeat(&Panel::AddWinNum, 0, kCountStep);
  StartLoop(kCounting);
}

void ZQ_FireLordZhuaZhuaLePanel::AddWinNum() {
  REPLACEABLE(this);
  // The last step is clipped: from 250 to 700 it goes by 22, and the 21st step would reach 712.
  m_iNowShowBet = std::min(m_iNowShowBet + m_iAddBetOnce, m_iMaxBet);
  if (m_iNowShowBet == m_iMaxBet) {
    CancelLater(&Panel::AddWinNum);
    MusicManage::StopAudioSource(kCounting);
  }
  SetNum(m_iNowShowBet);
}

// The material's strip shows the last decimal digit of what it is given.
void ZQ_FireLordZhuaZhuaLePanel::SetNum(int num) {
  REPLACEABLE(this, num);
  int first = kDigits - 1;
  // Filled from the right. For 407 the quotients are 407, 40, 4, 0 and 0: the test is on the
  // quotient, not the digit, so the inner zero shows and the leading ones don't. The last place
  // always shows, so 0 reads as "0".
  for (int i = kDigits - 1, quotient = num; i >= 0; --i, quotient /= 10) {
    const bool shown = quotient > 0 || i == kDigits - 1;
    if (shown) first = i;
    if (!nums[i]) continue;
    nums[i]->SetVisible(shown);
    nums[i]->OwnMaterial()->SetFloat("_start_frame", quotient);
    nums[i]->frame = quotient % 10;
  }
  Vec3 place = numBody->LocalPosition();
  // For 407 the first digit shown is at index 2, so the row shifts by -0.0075 * 2 = -0.015.
  place.x = -perNumwidth * first;
  numBody->SetLocalPosition(place);
}

// The end

void ZQ_FireLordZhuaZhuaLePanel::StartNextCapture() {
  REPLACEABLE(this);
  if (++capture_index == capture_number) return Later(&Panel::StartHide, kUntilLeaving);
  Aim(kLaterGrabByItself);
}

void ZQ_FireLordZhuaZhuaLePanel::StartHide() {
  REPLACEABLE(this);
  // Paid before the claw leaves, so a new game that cuts the leaving short finds nothing owed.
  GetAward();
  SendShowScoreMsg();
  timelines->Play(*player, kLeaves);
  tweenPosition->PlayReverse();
  tweenPosition->ResetToBeginning();
  Later(&Panel::HideClaw, kLeaving);
}

void ZQ_FireLordZhuaZhuaLePanel::HideClaw() {
  // `EndAtOnce` may come in the middle of a pull or a count, when a loop is still playing.
  for (const char* loop : {kPulling, kCounting}) MusicManage::StopAudioSource(loop);
  ShowEffects({m_objZhuaZi, stones.m_objStoneContain}, false);
}

void ZQ_FireLordZhuaZhuaLePanel::GetAward() {
  REPLACEABLE(this);
  unpaid_ = false;
  bonus_endings::PayInCoins(m_iTotalBet, m_iShowBet, 0);
  bonus_endings::TellNews(m_iTotalBet, m_iShowBet, FishTypes::g_iFireLord);
}

void ZQ_FireLordZhuaZhuaLePanel::SendShowScoreMsg() const {
  REPLACEABLE(this);
  bonus_endings::TellOfRobotGame(m_iTotalBet, m_iShowBet, m_iFireLordId);
}
