/*
 * Plays the fight that follows the monkey king's death and feeds its score to the shared score
 * panel. BeginCount hands the kill to the panel, HideFishObj schedules banner, music and timeline,
 * and LoadTimeLine picks an ending from the total bet, which fixes the sections, the muted tracks
 * and the bet of each round. While the timeline runs, its custom events take the score forward
 * through GetAddBet. At the end the score goes to the winner's seat, unless the awakening has
 * taken that over.
 */
#include "room/bosses/monkeyking/ZQ_SunWuKongTimeLine.h"

#include "app/TimerManager.h"
#include "app/sound/PlaySound.h"
#include "app/sound/SoundManager.h"
#include "data/FishMetaInfo.h"
#include "engine/core/Strings.h"
#include "engine/reflect/Replaceable.h"
#include "room/bosses/monkeyking/ZQ_SunWuKongScorePanel.h"
#include "room/fish/SpecialFishInfo.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/shows/timeline/TimeLineJumpHandler.h"
#include "room/shows/timeline/TimeLineUtil.h"

using namespace EventTypes;

namespace {

const FishMetaInfo kFishTypes(std::type_identity<ZQ_SunWuKongTimeLine>(), {190});

constexpr float kLeastSteps = 100;  // that it must still live
constexpr int kCallingStandby = 1;
constexpr float kBeforeCall = 2;  // seconds

constexpr int kSpecialPanel = 1;
constexpr float kMusicBeforeShow = 2;
constexpr int kLoudWeight = 10;
constexpr int kShowWeight = 1;
constexpr float kEndMusicSeconds = 7;

enum Round { kCombo, kSuperCombo, kAddition, kAwakening };
// Score steps in each round, indexed by Round. The sixth step of the super combo is the critical
// hit and not an ordinary count.
constexpr std::array<int, 4> kStepsOfRound{16, 6, 2, 1};
constexpr float kUsualStep = 0.8f;
constexpr float kCriticalRoll = 0.7f;

struct Section {
  const char* name;
  int repeats = 0;
};
struct Course {
  std::vector<Section> sections;  // after the opening
  std::vector<std::string> mutedTracks;
};

// What follows the common opening for each ending, and the tracks that must be silent for it. A
// draw, for instance, goes from the second round straight to swk_end with B1, B2 and CG muted,
// while the smallest win skips the second round too.
Course CourseOf(ZQ_SunWuKongTimeLine::ENDING ending) {
  const std::vector<Section> second{{"swk_zc"}, {"swk_b"}, {"swk_b_loop", 2}, {"swk_b_end"}};
  const auto secondAnd = [&](std::vector<Section> sections) {
    sections.insert(sections.begin(), second.begin(), second.end());
    return sections;
  };
  switch (ending) {
    case ZQ_SunWuKongTimeLine::WU_KONG_WIN:
      return {secondAnd({{"swk_b2"}, {"swk_end"}}), {"B1", "CG"}};
    case ZQ_SunWuKongTimeLine::NIU_MO_WANG_WIN:
      return {secondAnd({{"swk_b1"}, {"swk_end"}}), {"B2", "CG"}};
    case ZQ_SunWuKongTimeLine::DRAW_GAME:
      return {secondAnd({{"swk_end"}}), {"B2", "B1", "CG"}};
    case ZQ_SunWuKongTimeLine::CG_WIN:
      return {secondAnd({{"swk_b1"}, {"swk_cg"}, {"swk_end"}}), {"B2"}};
    default:
      return {{{"swk_end"}}, {"UI", "B", "B2", "B1", "CG"}};
  }
}

// The first number of a xorshift generator with that seed.
int FirstDraw(uint32_t seed) {
  uint32_t x = seed, y = 842502087, z = 3579807591, w = 273326509;
  while (true) {
    const uint32_t t = x ^ (x << 11);
    x = y;
    y = z;
    z = w;
    w = w ^ (w >> 19) ^ t ^ (t >> 8);
    const uint32_t draw = w & 0x7FFFFFFF;
    // The largest value is thrown away and the generator turned again, so the result lies between
    // 0 and 0x7FFFFFFE. Seed 0 gives 273327012.
    if (draw != 0x7FFFFFFF) return static_cast<int>(draw);
  }
}

}  // namespace

bool ZQ_SunWuKongTimeLine::SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) {
  REPLACEABLE(this, fishGeneralInfo, parentObj);
  mHaveOutBoardAnim = mHaveEnterAnim = bNeedHideAimIcon = true;
  mutesRoomMusic = false;
  if (!CountedShowFish::SetFishInfo(fishGeneralInfo, parentObj)) return false;
  // Refuses a king with fewer than 100 steps left. With 1000 frames to exist, a count of 900 still
  // passes and 901 doesn't.
  if (m_fNormalUpdateCountNum > static_cast<float>(m_iExistFrames) - kLeastSteps) return Refuse();
  m_pFishBodyInfo->SetActive(true);
  mTimeLineName = "190All_prefab";
  // Off and on again, so that the effect starts afresh if it was already showing.
  SetAppearEffShow(false);
  SetAppearEffShow(true);
  PlaySound("swk_appear");
  return true;
}

void ZQ_SunWuKongTimeLine::OnPlayStandbyAnim() {
  REPLACEABLE(this);
  if (m_iCurAnimIndex != kCallingStandby) return;
  CountedShowFish::OnPlayStandbyAnim();
  life.After(kBeforeCall, [] { PlaySound("swk_standby0"); });
}

void ZQ_SunWuKongTimeLine::BeginCount() {
  _addBetTimes = 0;
  awakens_ = false;
  // GiveWay is what the panel calls if another kill is owed while this fight still runs. Owe also
  // settles the fight before this one.
  ScorePanel().Owe(_specialFishInfo, {this, &ZQ_SunWuKongTimeLine::GiveWay});
}

ZQ_SunWuKongScorePanel& ZQ_SunWuKongTimeLine::ScorePanel() const {
  return *ZQ_UIMediator::Instance()->SunWuKongScorePanel();
}

void ZQ_SunWuKongTimeLine::HideFishObj() {
  REPLACEABLE(this);
  show.AfterRealTime(mHideModelDelay, {this, &ZQ_SunWuKongTimeLine::ShowBanner});
  show.AfterRealTime(mPlayTimeLineDelay, {this, &ZQ_SunWuKongTimeLine::PlayTimeLine});
  // The music starts 2 seconds ahead of the timeline.
  show.AfterRealTime(mPlayTimeLineDelay - kMusicBeforeShow, {this, &ZQ_SunWuKongTimeLine::PlayPerformBgm});
}

void ZQ_SunWuKongTimeLine::ShowBanner() {
  HideBody();
  EventUtils::Dispatch(
      ShowFishUIPanelEvent{.fishType = m_iFishType, .uiType = kSpecialPanel, .panelName = "ZQ_190VsPanel"});
  PlaySound("swk_a");
}

void ZQ_SunWuKongTimeLine::LoadTimeLine() {
  REPLACEABLE(this);
  // The base must come first, as ChooseEnding gives up without a jump handler and a playable.
  CountedShowFish::LoadTimeLine();
  SetJumpHandler(mTotalBet);
}

void ZQ_SunWuKongTimeLine::SetJumpHandler(int totalBet) {
  REPLACEABLE(this, totalBet);
  _sunWuKongConfig = ZQ_GameExtraConfig::Instance()->SunWuKongConfig;
  const bool sunWuKongWins = ShouldSunWuKongWin();
  mCriticalHit = totalBet >= _sunWuKongConfig.criticalHitThreshold;
  mSuperCombo = totalBet >= _sunWuKongConfig.superComboThreshold;
  mRoundBet.clear();
  _currentScore = 0;
  _endingType = GenerateJumpSequence(totalBet, _sunWuKongConfig, sunWuKongWins);
  // A section holds its repeats, so the configured loop times go in less one: 5 becomes 4.
  ChooseEnding(_endingType, _sunWuKongConfig.loopTimes - 1);
  SetRoundBetIncreasingTimes();
  ScorePanel().Init(mTimeLineJumpHandler);
}

bool ZQ_SunWuKongTimeLine::ShouldSunWuKongWin() const {
  REPLACEABLE(this);
  // An even draw lets him win. This matters only for a critical hit without awakening; the other
  // endings ignore it.
  return GetRandomInt() % 2 == 0;
}

int ZQ_SunWuKongTimeLine::GetRandomInt() const {
  REPLACEABLE(this);
  // The sum is unsigned, so large ids wrap round instead of overflowing. The same three ids lead
  // to the same winner.
  return FirstDraw(static_cast<uint32_t>(m_iMainID) + static_cast<uint32_t>(m_iSubID) +
                   static_cast<uint32_t>(m_iShotID));
}

// The first two rounds bring half of what the additions leave, and the critical hit doubles it.
ZQ_SunWuKongTimeLine::ENDING ZQ_SunWuKongTimeLine::GenerateJumpSequence(int totalBet, const SunWuKongConfig& config,
                                                                        bool sunWuKongWin) {
  // Thresholds are tested from the awakening down, so a total that passes several gets the
  // greatest ending. With a base of 100, additions of 60 and 200 and a total of 1000, the critical
  // score is 740 and the rounds are 100, 270, 60 and 200. The first two make 370, the critical hit
  // turns that into 740, and the additions bring it to 800 and 1000.
  REPLACEABLE(this, totalBet, config, sunWuKongWin);
  const int base = config.maxBaseBet;
  mCriticalHitScore = 0;
  if (totalBet >= config.awakeningThreshold) {
    mCriticalHitScore = totalBet - config.awakeningAdd - config.criticalHitAdd;
    mRoundBet = {base, mCriticalHitScore / 2 - base, config.criticalHitAdd, config.awakeningAdd};
    return CG_WIN;
  }
  if (totalBet >= config.criticalHitThreshold) {
    mCriticalHitScore = totalBet - config.criticalHitAdd;
    // An odd critical score loses one in the halving. OnCriticalHitShown makes up for it by
    // setting the score itself rather than doubling the count.
    mRoundBet = {base, mCriticalHitScore / 2 - base, config.criticalHitAdd};
    return sunWuKongWin ? WU_KONG_WIN : NIU_MO_WANG_WIN;
  }
  if (totalBet >= config.superComboThreshold) {
    mRoundBet = {base, totalBet - base};
    return DRAW_GAME;
  }
  mRoundBet = {totalBet};
  return LOOP_FIGHT_THEN_OUT;
}

void ZQ_SunWuKongTimeLine::ChooseEnding(ENDING ending, int loopTimes) {
  REPLACEABLE(this, ending, loopTimes);
  if (!mTimeLineJumpHandler || !mTimeLinePlayable) return;
  const Course course = CourseOf(ending);
  // Jumps left from an earlier choice would be added to, and tracks it muted would stay silent, so
  // both are cleared before the new course is set.
  mTimeLineJumpHandler->ClearJumpData();
  for (const Section& section : {Section{"swk_start_1"}, {"swk_loop", loopTimes}, {"swk_start_2"}, {"A_End"}}) {
    mTimeLineJumpHandler->AddJumpCount(section.name, section.repeats);
  }
  TimeLineUtil::UnmuteAllTrack(*mTimeLinePlayable);
  for (const Section& section : course.sections) mTimeLineJumpHandler->AddJumpCount(section.name, section.repeats);
  TimeLineUtil::SetTrackState(*mTimeLinePlayable, true, course.mutedTracks);
}

void ZQ_SunWuKongTimeLine::SetRoundBetIncreasingTimes() {
  REPLACEABLE(this);
  mIncreasingTimesOfEachRound = kStepsOfRound;
}

// "resetTrans", "interval_<round>", or "<round>_<any text>_<seconds>" for a step of the score.
void ZQ_SunWuKongTimeLine::OnCustomEvent(const TimeLineFishCustomEvent& data) {
  REPLACEABLE(this, data);
  if (data.content == "resetTrans") return ScorePanel().ResetScoreItemTransform();
  const std::vector<std::string> parts = str::Split(data.content, '_');
  if (parts.front() == "interval") return HandleIntervalPhase(parts);
  const int round = GetRoundIndex(parts.front());
  if (round < 0) return;
  // "B_x_0.5" is a super combo step that rolls for 0.5 seconds, and "B" alone takes the usual 0.8.
  // A third part that isn't a number gives 0.
  GetAddBet(round, parts.size() > 2 ? str::TryParse<float>(parts[2]).value_or(0) : kUsualStep);
}

void ZQ_SunWuKongTimeLine::HandleIntervalPhase(const std::vector<std::string>& parts) {
  REPLACEABLE(this, parts);
  if (parts.size() < 2) return;
  const std::string& round = parts[1];
  const bool addition = round == "B1" || round == "B2";
  if (round == "A" || addition) ScorePanel().MoveToCenter(_currentScore, 0, false, false);
  if (addition || (round == "B" && _endingType == DRAW_GAME)) ScorePanel().ShowBgItem(true);
  if (round != "CG") return;
  SoundManager::GetInstance().PauseMusic();
  // ChangeAwakeningScore resumes the music itself. This covers a fight that ends before getting
  // there, and the sound manager may already be gone by then.
  life.AtEnd([] {
    if (SoundManager::CheckInstance()) SoundManager::GetInstance().ResumeMusic();
  });
}

int ZQ_SunWuKongTimeLine::GetRoundIndex(const std::string& name) {
  REPLACEABLE(name);
  if (name == "A") return kCombo;
  if (name == "B") return kSuperCombo;
  if (name == "B1" || name == "B2") return kAddition;
  return name == "CG" ? kAwakening : -1;
}

// Adds one step of the round's bet and shows the new score. A combo bet of 100 in 16 steps brings
// 6 each time, and the last step adds the remainder of 4 as well: 15 times 6 and then 10.
void ZQ_SunWuKongTimeLine::GetAddBet(int roundIndex, float duration) {
  REPLACEABLE(this, roundIndex, duration);
  // A smaller win has fewer rounds than the timeline may announce, and steps of the others are
  // ignored.
  if (roundIndex >= std::ssize(mRoundBet)) return;
  const int steps = mIncreasingTimesOfEachRound[roundIndex];
  const int bet = mRoundBet[roundIndex];
  const bool last = ++_addBetTimes == steps;
  if (last) {
    // The next round counts its steps from 0 again, so the rounds must not overlap.
    _addBetTimes = 0;
    _currentScore += bet % steps;
    if (roundIndex == kSuperCombo) {
      // This step's share isn't added: OnCriticalHitShown puts a final figure in its place, the
      // critical score or the whole bet.
      return ScorePanel().ShowCriticalHitEff(mCriticalHit, {this, &ZQ_SunWuKongTimeLine::OnCriticalHitShown});
    }
  }
  _currentScore += bet / steps;
  if (roundIndex == kAwakening) return OnShowAwakeningScore();
  // The last combo step goes to the super combo counter instead once the total reaches maxBaseBet.
  if (roundIndex == kCombo && (!last || mTotalBet < _sunWuKongConfig.maxBaseBet)) {
    return ScorePanel().ChangeScore(_currentScore, duration);
  }
  // True on the fifth of six steps, so the number fades just before the critical hit.
  const bool fades = roundIndex == kSuperCombo && _addBetTimes == steps - 1;
  ScorePanel().ChangeSuperScore(_currentScore, duration, fades, {});
}

void ZQ_SunWuKongTimeLine::OnCriticalHitShown() {
  ScorePanel().CenterDisplayScoreItem();
  // Without a critical hit there are no further rounds, so the whole bet appears at once.
  if (!mCriticalHit) return ScorePanel().ChangeSuperScore(mTotalBet, 0, false, {});
  _currentScore = mCriticalHitScore;
  ScorePanel().ChangeSuperScore(_currentScore, kCriticalRoll, false,
                                {this, &ZQ_SunWuKongTimeLine::OnCriticalScoreShown});
}

void ZQ_SunWuKongTimeLine::OnCriticalScoreShown() {
  if (_endingType == WU_KONG_WIN || _endingType == NIU_MO_WANG_WIN || _endingType == CG_WIN) {
    // The additions are still to come, so the group goes back to its start place after
    // MoveToBottom's wait, which leaves the critical score in view.
    ScorePanel().MoveToBottom();
  }
  PlaySecondBgm();
}

// It outlasts the timeline, and the fish.
void ZQ_SunWuKongTimeLine::OnShowAwakeningScore() {
  REPLACEABLE(this);
  // Set before the timeline can end, so that OnTimeLineEnd leaves the move to the seat to the
  // callbacks below. These hold copies of the panel and the seat and nothing of the fish.
  awakens_ = true;
  const Ref<ZQ_SunWuKongScorePanel> panel = &ScorePanel();
  const int seat = _specialFishInfo->notice.cPos;
  panel->ChangeAwakeningScore(mTotalBet, {panel, [=] {
                                            panel->MoveToPlayer(seat, {panel, &ZQ_SunWuKongScorePanel::Pay});
                                          }});
}

void ZQ_SunWuKongTimeLine::OnTimeLineEnd(const TimeLineFishPerformEndEvent& data) {
  REPLACEABLE(this, data);
  PlayEndBGM();
  const Ref<ZQ_SunWuKongScorePanel> panel = &ScorePanel();
  // The show is ending by itself, so a later Settle must pay without calling GiveWay, which would
  // end it a second time.
  panel->ForgetShow();
  // Read before the base ends the show. The callback below then needs only the panel and this
  // number.
  const int seat = _specialFishInfo->notice.cPos;
  CountedShowFish::OnTimeLineEnd(data);
  if (awakens_) return;
  panel->MoveToPlayer(seat, {panel, [=] {
                               panel->Pay();
                               panel->Hide();
                             }});
  if (_endingType != LOOP_FIGHT_THEN_OUT) panel->ShowBgItem(false);
}

// Another monkey king has been killed.
void ZQ_SunWuKongTimeLine::GiveWay() { CountedShowFish::OnTimeLineEnd(show.EndEvent()); }

void ZQ_SunWuKongTimeLine::CutShort() {
  // Asks only for a panel that is already there, as there is nothing to settle without one. The
  // show is forgotten first, so Settle pays without calling back into GiveWay.
  const Ref<ZQ_SunWuKongScorePanel> panel = ZQ_UIMediator::Instance()->Existing<ZQ_SunWuKongScorePanel>();
  if (!panel) return;
  panel->ForgetShow();
  panel->Settle();
}

void ZQ_SunWuKongTimeLine::SwitchMusic(const std::string& name, int weight) {
  // At most one piece of the fight's music is held at a time. An empty name stops it and starts
  // nothing.
  if (!_performerFishShowMusic.empty()) life.StopMusic(_performerFishShowMusic);
  _performerFishShowMusic = name;
  if (!name.empty()) life.PlayMusic(name, weight);
}

void ZQ_SunWuKongTimeLine::PlayPerformBgm() {
  REPLACEABLE(this);
  SwitchMusic("swk_bgm_start", kLoudWeight);
}

void ZQ_SunWuKongTimeLine::PlaySecondBgm() {
  REPLACEABLE(this);
  SwitchMusic(TimelineShow::kMiddleMusic, kShowWeight);
}

void ZQ_SunWuKongTimeLine::PlayEndBGM() {
  REPLACEABLE(this);
  SwitchMusic("", 0);
  const Ref<SoundManager> sound = &SoundManager::GetInstance();
  // Played by the sound manager and not through life, so that it can outlast the fish. The timer
  // stops it after 7 seconds.
  sound->PlayMusic("swk_bgm_end", kLoudWeight);
  TimerManager::GetInstance().AddEvent({sound, [=] { sound->StopMusic("swk_bgm_end"); }}, kEndMusicSeconds);
}
