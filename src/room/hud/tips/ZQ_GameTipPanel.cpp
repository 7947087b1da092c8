/*
 * Chooses which hint bubble to show and times its coming and going. Init starts repeating checks;
 * CheckTip picks a hint by room and player, shows it, records it in m_iCurTipStatus and books
 * HideTip. HideTip only starts the fade, whose end calls OnTipHide, which frees the status and
 * starts the check anew. The bubbles for the next bet, the fourth bet, the free items and the long
 * press are not recorded in that status. Start must come first, since it finds the labels.
 */
#include "room/hud/tips/ZQ_GameTipPanel.h"

#include "app/sound/MusicManage.h"
#include "data/global/Ticks.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_GlobalInfoProfiles.h"
#include "data/profiles/ZQ_PropManage.h"
#include "data/profiles/ZQ_SkillProfiles.h"
#include "data/profiles/ZQ_VipProfiles.h"
#include "data/profiles/matches/ZQ_FreeMatchProfile.h"
#include "data/profiles/matches/ZQ_MatchProfiles.h"
#include "data/rules/Money.h"
#include "engine/core/Log.h"
#include "engine/host/Preferences.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UIPanel.h"
#include "models/room/Me.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "models/room/ZQ_GameTableItem.h"
#include "net/records/room/MatchRecords.h"
#include "net/session/GDUtil.h"
#include "room/hud/ZQ_LockBetPanel.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/tutorial/GuidanceSystem.h"
#include "ui/kit/Widgets.h"

using Global = ZQ_GlobalData;

namespace {

using Tips = ZQ_GameTipPanel;
using FreeMatch = ZQ_FreeMatchProfile;

constexpr int kDepth = 100;
constexpr float kAuthoredHalfWidth = 600;
constexpr double kSecondsBetweenHints = 15;
constexpr double kSecondsBetweenChecks = 5;
constexpr double kSecondsShown = 5;
constexpr int kLastBeginnerLevel = 5;
constexpr int kPointsForGems = ZQ_GameGlobalParam::m_iMatchGemAwardPoint;
constexpr const char* kVoiceSource = "UI_Guide";

struct DailyHint {
  int hint;
  const char* key;  // of the preference that holds the day of its last showing
  bool Tips::*shown;
};
constexpr DailyHint kDailyHints[] = {
    {Tips::kMatch, "matchTipDate_", &Tips::m_bAlreadyTipMatch},
    {Tips::kFuryInMatch, "matchViolentTip_", &Tips::m_bAlreadyTipViolent},
    {Tips::kMatchGems, "matchRedGemAwardTip_", &Tips::m_bAlreadyTipMatchGemAward},
    {Tips::kFreeMatchGems, "freeMatchRedGemAwardTip_", &Tips::m_bAlreadyTipFreeMatchGemAward},
    {Tips::kFreeMatchSkill, "freeMatchSkillTip_", &Tips::m_bAlreadyTipFreeMatchSkill},
};

// Its room closes before the player could use what a bubble points at.
bool IsInTutorial() { return Kelvaro::Common::GuidanceSystem::GuidanceHost::current != nullptr; }

const ZQ_GameGlobalParam& Room() { return *GDUtil::GameGlobalParam(); }
int VipLevel() { return ZQ_VipProfiles::GetVipLevel(Global::g_iTotalInfullNum / rules::kHundredths); }
// The user's number is part of the key, so accounts on one device each have their own day; user 7
// gets matchTipDate_7 for the match.
std::string KeyOf(const DailyHint& daily) { return fmt::format("{}{}", daily.key, room::Me().m_iUserID); }
bool IsHint(int index) { return index >= Tips::kMatch && index <= Tips::kFreeMatchSkill; }
void MoveX(const UILabel& label, float by) { SetX(*label.gameObject, label.gameObject->LocalPosition().x + by); }
std::string GemsForPoints(int points, int gems) { return fmt::format("积分达到{}即可获得{}钻石", points, gems); }

bool CanBuyFury() {
  if (room::Me().GetViolent() == 0) return false;
  const auto skill = ZQ_SkillProfiles::GetActiveSkillAttri(room::Me().GetViolent());
  return skill && room::Me().m_iIntegral() >= skill->m_lisPrice.at(0);
}

}  // namespace

void ZQ_GameTipPanel::Start() {
  REPLACEABLE(this);
  if (std::exchange(bStarted, true)) return;
  BasePanel::Start();
  // The number in an object's name is its Hint value, so the enum's order has to match the names.
  for (size_t hint = 0; hint < tip_labs.size(); ++hint) {
    GameObject& bubble = *gameObject->FindDeep(fmt::format("tip_lab_{}", hint));
    tip_labs[hint] = bubble.Get<UILabel>();
    tip_tweens[hint] = bubble.Get<AlphaTween>();
    bubble.SetActive(false);
  }
  m_autoUsePropTween = tip_lab_12->gameObject->Get<AlphaTween>();

  // Both bubbles get a fixed place before ResetTipPos moves them, since that shift is relative.
  if (!Global::IsSuperRoom()) {
    const float x = VipLevel() > 1 || Global::IsFreeMatchRoom() ? 49 : 146;
    for (const int hint : {kFuryInMatch, kFreeMatchSkill}) tip_labs[hint]->gameObject->SetLocalPosition({x, 171, 0});
  }
  if (Global::IsEnergyRoom()) SetX(*tip_labs[kFirstStep]->gameObject, 332);

  gameObject->Get<UIPanel>()->depth = kDepth;
  SetVisible(false);
  for (const Ref<UILabel>& bubble : {tip_lab_10, tip_lab_11, tip_lab_12}) bubble->SetVisible(false);
  tip_changePosLabs = {
      tip_labs[kFuryInMatch], tip_labs[kLockCard], tip_labs[kFreeMatchSkill], tip_lab_10, tip_lab_11, tip_lab_12};
  ResetTipPos();
}

// With g_iScreenW() at 700, the listed bubbles move 100 to the right, and the match bubble 100 to
// the left less the notch width. The shift starts from the present position, so a further call
// adds to it.
void ZQ_GameTipPanel::ResetTipPos() {
  REPLACEABLE(this);
  if (Global::IsDoubleSideRoom()) return;
  const float wider = Global::g_iScreenW() - kAuthoredHalfWidth;
  for (const Ref<UILabel>& bubble : tip_changePosLabs) MoveX(*bubble, wider);
  MoveX(*tip_labs[kMatch], NotchWidth() - wider);
}

void ZQ_GameTipPanel::Init() {
  REPLACEABLE(this);
  // A preference that was never written reads as -1, which counts as not today. The flag is only
  // raised here, so a hint already given in this room stays given.
  for (const DailyHint& daily : kDailyHints)
    this->*daily.shown |= Preferences::GetInt(KeyOf(daily), -1) == ticks::Today();
  Restart(&Tips::CheckTip, kSecondsBetweenHints);
  Restart(&Tips::CheckGunBetTip, kSecondsBetweenChecks);
  if (!Global::s_bNeedNewerGuide) Restart(&Tips::CheckViolentAndAvatarTip, kSecondsBetweenChecks);
  SetVisible(true);
}

// Cancelling first keeps one timer for each check when Init or OnTipHide comes again, and the wait
// starts from zero.
void ZQ_GameTipPanel::Restart(void (ZQ_GameTipPanel::*check)(), double interval) {
  CancelLater(check);
  Repeat(check, interval, interval);
}

void ZQ_GameTipPanel::CheckTip() {
  REPLACEABLE(this);
  if (IsInTutorial() || m_iCurTipStatus == kFirstStep || m_iCurTipStatus == kSecondStep || ShowsAutoUseTip()) return;
  const int hint = ChooseHint();
  // The lock card may be chosen before canShowLock has allowed it; until then the check tries
  // again at its next turn.
  if (hint == kNoHint || hint == m_iCurTipStatus || (hint == kLockCard && !m_bCanshowLock)) return;
  HideTip();
  WriteText(hint);
  ShowTip(hint);
  if (hint == kLockCard) {
    m_bAlreadyTipLock = true;
  } else {
    MarkShownToday(hint);
    // A daily hint halts the polling until OnTipHide restarts it; the lock card leaves it running.
    CancelLater(&Tips::CheckTip);
  }
  Reschedule(&Tips::HideTip, kSecondsShown);
  // Set last, because HideTip above reads the status to find the bubble that is leaving.
  m_iCurTipStatus = hint;
}

int ZQ_GameTipPanel::ChooseHint() const {
  const int hint = Room().m_bIsMatchRoom       ? HintOfMatch()
                   : Room().m_bIsFreeMatchRoom ? HintOfFreeMatch()
                   : ShouldJoinMatch()         ? kMatch
                                               : kNoHint;
  // The lock card only fills in when the match hints have nothing to say and it was not yet
  // pointed at.
  if (hint != kNoHint || m_bAlreadyTipLock) return hint;
  return room::Me().GetPropNum(ZQ_PropManage::m_sc_iLockFishCardID) >= 1 ? kLockCard : kNoHint;
}

int ZQ_GameTipPanel::HintOfMatch() const {
  const ZQ_GamePlayerNode& me = room::Me();
  if (me.m_iMatchLeftShotNum < 1) return kNoHint;
  // With 2400 points needed, this holds from 1200 to 2399; a best score that already reached 2400
  // rules the hint out.
  const bool nearGems = me.m_iMatchCurPoint >= kPointsForGems / 2 && me.m_iMatchCurPoint < kPointsForGems;
  if (!m_bAlreadyTipMatchGemAward && nearGems && me.m_iMatchHighestPoint < kPointsForGems) return kMatchGems;
  return !m_bAlreadyTipViolent && me.m_iMatchSignUpCount == 1 && CanBuyFury() ? kFuryInMatch : kNoHint;
}

int ZQ_GameTipPanel::HintOfFreeMatch() const {
  const ZQ_GamePlayerNode& me = room::Me();
  if (me.m_iFreeMatchLeftShotNum < 1) return kNoHint;
  // Here the skill goes before the gems, the reverse of HintOfMatch, where fury comes second.
  if (!m_bAlreadyTipFreeMatchSkill && me.m_iFreeMatchSignUpNum == 1) return kFreeMatchSkill;
  const int points = me.m_iFreeMatchCurPoint;
  const bool nearGems = points >= FreeMatch::AWARD_GEM_TIP_POINT && points < FreeMatch::AWARD_GEM_POINT;
  const bool neverWonThem = me.m_iFreeMatchRankPoint < FreeMatch::AWARD_GEM_POINT;
  return !m_bAlreadyTipFreeMatchGemAward && nearGems && neverWonThem ? kFreeMatchGems : kNoHint;
}

bool ZQ_GameTipPanel::ShouldJoinMatch() const {
  constexpr std::array kRoomsThatAdvertise{5, 6, 10};
  if (m_bAlreadyTipMatch || !Global::checkIsOpen(FUNC_TYPE_OPEN::MATCH)) return false;
  if (GDUtil::GameTableItem()->m_iCurMatchStatus != MatchStatusNotice::kIsOpen || room::Me().IfShowNewerTask())
    return false;
  const auto match = ZQ_MatchProfiles::GetMatchConf();
  return match && int64_t{room::Me().m_iCurMaxBetValue_Sever} >= match->m_iMinBet &&
         std::ranges::count(kRoomsThatAdvertise, Room().m_iRoomType) > 0;
}

void ZQ_GameTipPanel::WriteText(int hint) {
  UILabel& bubble = *tip_labs[hint];
  if (hint == kFuryInMatch) {
    bubble.SetText(room::Me().GetViolent() == ZQ_SkillProfiles::SKILL_VIOLENT_ONE ? "击杀鱼概率x2" : "击杀鱼概率x3");
  } else if (hint == kMatchGems) {
    bubble.SetText(GemsForPoints(kPointsForGems, ZQ_MatchProfiles::GetMatchConf()->m_iRedGemAward));
  } else if (hint == kFreeMatchGems) {
    bubble.SetText(GemsForPoints(FreeMatch::AWARD_GEM_POINT, FreeMatch::AWARD_GEM_NUM));
  }
}

// The flag stops the hint for this panel, the preference for later visits on the same day. The
// hint must have a row in kDailyHints, which is why CheckTip keeps the lock card away from here.
void ZQ_GameTipPanel::MarkShownToday(int hint) {
  const DailyHint& daily = *std::ranges::find(kDailyHints, hint, &DailyHint::hint);
  this->*daily.shown = true;
  Preferences::SetInt(KeyOf(daily), ticks::Today());
  Preferences::Save();
}

void ZQ_GameTipPanel::CheckGunBetTip() {
  REPLACEABLE(this);
  constexpr uint32_t kLastBetWithHint = 2;
  // Past a bet of 2, or in a small-bet room, the check ends itself until Init starts it again.
  if (Global::IsSmallBetRoom(Global::m_serverRoomType) || room::Me().m_iCurMaxBetValue_Sever > kLastBetWithHint) {
    return CancelLater(&Tips::CheckGunBetTip);
  }
  const bool canUnlock = int64_t{room::Me().m_iIntegral()} >= room::Me().m_iNextBetRedGemValue && !IsInTutorial();
  const bool isOffered = canUnlock && ZQ_UIMediator::Instance()->LockBetPanel()->GetIsExtend();
  // Decided anew at each check: once the gems fall short or the lock-bet panel folds, the bubble
  // goes.
  isOffered ? ShowTip(kNextBet) : tip_labs[kNextBet]->SetVisible(false);
}

void ZQ_GameTipPanel::CheckViolentAndAvatarTip() {
  REPLACEABLE(this);
  if (ShowsAutoUseTip() || VipLevel() > 1 || !Room().isFirstThreeRoom()) return;
  if (room::Me().m_iCurExpLevel > kLastBeginnerLevel) return;
  // The flag is raised only when the bubble appears, so an offer refused because the lock card or
  // the rival stands there is tried again five seconds later. The flags passed in are static, so
  // an offer made in one room is not repeated in the next.
  const auto offer = [this](bool& shown, bool isFree, UILabel& bubble, const UILabel& rival) {
    if (shown || !isFree || IsShown(*tip_labs[kLockCard]) || IsShown(rival)) return;
    shown = true;
    bubble.SetVisible(true);
    Later(&Tips::TipsAniEnd, kSecondsShown);
  };
  offer(m_bAtiplab10, room::Me().IsHasFreeViolent(), *tip_lab_10, *tip_lab_11);
  const bool maySplit =
      std::cmp_greater_equal(room::Me().m_iCurMaxBetValue_Sever, ZQ_GlobalInfoProfiles::m_iFreeCardSplitMinGunBet);
  // The fury goes first; if it has just appeared, it is the rival that makes this offer wait.
  offer(m_bAtiplab11, maySplit && room::Me().IfHasFreeAvatar(), *tip_lab_11, *tip_lab_10);
}

void ZQ_GameTipPanel::TipsAniEnd() {
  REPLACEABLE(this);
  tip_lab_10->SetVisible(false);
  tip_lab_11->SetVisible(false);
  if (m_bAtiplab10 && m_bAtiplab11) CancelLater(&Tips::CheckViolentAndAvatarTip);
}

void ZQ_GameTipPanel::ShowTip(int iIndex) {
  REPLACEABLE(this, iIndex);
  if (!IsHint(iIndex)) return;
  tip_labs[iIndex]->SetVisible(true);
  tip_tweens[iIndex]->Replay();
  // An earlier HideTip may have left OnTipHide here, which would hide the bubble as soon as it had
  // faded in.
  tip_tweens[iIndex]->finished.Clear();
}

// The status stays set during the fade, because OnTipHide needs it to know which label to hide.
void ZQ_GameTipPanel::HideTip() {
  REPLACEABLE(this);
  Log::Info("HideTip {}", m_iCurTipStatus);
  if (!IsHint(m_iCurTipStatus) || !IsShown(*tip_labs[m_iCurTipStatus])) return;
  tip_tweens[m_iCurTipStatus]->finished.Set({this, &Tips::OnTipHide});
  tip_tweens[m_iCurTipStatus]->PlayReverse();
}

void ZQ_GameTipPanel::OnTipHide() {
  REPLACEABLE(this);
  if (IsHint(m_iCurTipStatus)) tip_labs[m_iCurTipStatus]->SetVisible(false);
  m_iCurTipStatus = kNoHint;
  Restart(&Tips::CheckTip, kSecondsBetweenHints);
}

// Ends a hint early, but only the current one. Both timers go, so the old hide cannot cut a later
// hint short and CheckTip brings up no new one during the fade.
void ZQ_GameTipPanel::StopTip(int iIndex) {
  REPLACEABLE(this, iIndex);
  if (iIndex != m_iCurTipStatus) return;
  CancelLater(&Tips::HideTip);
  CancelLater(&Tips::CheckTip);
  HideTip();
}

void ZQ_GameTipPanel::OnTipOperation(int iOperateType) {
  REPLACEABLE(this, iOperateType);
  switch (iOperateType) {
    case kUsedLock:
    case kUsedClone:
      // Raised even when the bubble is not up, so a feature the player has found is not pointed at
      // later.
      m_bAlreadyTipLock = true;
      return StopTip(kLockCard);
    case kUsedFury:
      m_bAlreadyTipLock = m_bAlreadyTipViolent = true;
      StopTip(kLockCard);
      return StopTip(kFuryInMatch);
    case kOpenedMatch:
      m_bAlreadyTipMatch = true;
      return StopTip(kMatch);
    case kUnlockedBet:
      // This bubble is not in m_iCurTipStatus, so StopTip would pass it over; it is hidden
      // directly, as is the fourth bet's.
      return tip_labs[kNextBet]->SetVisible(false);
    case kSawFourthBet:
      return tip_labs[kFourthBet]->SetVisible(false);
  }
}

void ZQ_GameTipPanel::canShowLock() {
  REPLACEABLE(this);
  if (room::Me().m_iCurExpLevel <= kLastBeginnerLevel) m_bCanshowLock = true;
}

// It lies where the other hints of the operation bar do.
void ZQ_GameTipPanel::ShowAutoUseTip() {
  REPLACEABLE(this);
  for (const int hint : {kFuryInMatch, kLockCard, kFreeMatchSkill}) StopTip(hint);
  TipsAniEnd();
  tip_lab_12->SetVisible(true);
  m_autoUsePropTween->PlayForward();
  // The pending hide is what ShowsAutoUseTip tests, so CheckTip and CheckViolentAndAvatarTip stand
  // back while it runs. A second call after 3 seconds moves the end from 5 to 8.
  Reschedule(&Tips::HideAutoUseTip, kSecondsShown);
  MusicManage::PlayWithAudioSource(kVoiceSource, "Main/Engineer/sound/UISound/chang_an_ji_neng", Global::g_f2DEffVolum,
                                   false);
}

void ZQ_GameTipPanel::HideAutoUseTip() {
  REPLACEABLE(this);
  m_autoUsePropTween->PlayReverse();
  MusicManage::StopAudioSource(kVoiceSource);
}

// Moves through the steps by timer: the first at once, the second after 5 seconds, and from 9
// seconds on a look each second until the player has fired. If another hint is current, the guide
// ends.
void ZQ_GameTipPanel::NewerGuide() {
  REPLACEABLE(this);
  if (m_iCurTipStatus == kNoHint) return ShowStep(kFirstStep, 5);
  if (m_iCurTipStatus == kFirstStep) {
    tip_tweens[kFirstStep]->PlayReverse();
    return ShowStep(kSecondStep, 4);
  }
  if (m_iCurTipStatus != kSecondStep) return;
  if (room::Me().iTotalShotNum < 1) return Later(&Tips::NewerGuide, 1);
  tip_labs[kFirstStep]->SetVisible(false);
  HideTip();
}

void ZQ_GameTipPanel::ShowStep(int hint, double secondsUntilNext) {
  m_iCurTipStatus = hint;
  GameObject& bubble = *tip_labs[hint]->gameObject;
  // A seat on the right gets the bubble mirrored about the middle: an x of 332 becomes -332.
  if (ZQ_GameTableItem::IsRightSlot(room::Me().m_iDisplayPos)) SetX(bubble, -bubble.LocalPosition().x);
  ShowTip(hint);
  Later(&Tips::NewerGuide, secondsUntilNext);
}

void ZQ_GameTipPanel::showFourBetTip() {
  REPLACEABLE(this);
  if (room::Me().m_iCurMaxBetValue_Sever != 4) return;
  ShowTip(kFourthBet);
  // The hide that CheckTip books does not reach this bubble, so it has a timer of its own.
  Later(&Tips::hideFourBet, 6);
}

void ZQ_GameTipPanel::hideFourBet() {
  REPLACEABLE(this);
  OnTipOperation(kSawFourthBet);
}
