/*
 * Runs the boss of fish type 790 from its entrance to its death or departure. SetFishInfo decides
 * by the age of the fish whether it makes an entrance, stands there already or is refused.
 * EnterScreenUpdate, NormalUpdate, FishOutBoardUpdate and DeadUpdate then each move their own
 * phase on by a step, and Tell reports the stages of coming and going as KingKongComing.
 * ShowEffectsOf keeps the effects in line with the phase, and clip lengths in steps set most of
 * the timing.
 */
#include "room/bosses/kingkong/ZQ_KingKong.h"

#include "app/sound/MusicManage.h"
#include "app/sound/PlaySound.h"
#include "data/FishMetaInfo.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/reflect/Replaceable.h"
#include "room/fish/ZQ_FishAnimManage.h"
#include "room/fish/ZQ_FishEffControl.h"
#include "room/fish/render/FishRenderer.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/banners/BossBanners.h"
#include "room/net/ZQ_MusicMediator.h"

namespace {

const FishMetaInfo kFishTypes(std::type_identity<ZQ_KingKong>(), {790});

constexpr Vec3 kPlace{3, -17.6f, 71.2f};
constexpr Vec3 kPlaceOfLeaving{3, -17.7f, 71.2f};
constexpr Vec3 kTowardTheEye{0, 180, 0};

// Steps
constexpr int kLatestFreshArrival = 20;
constexpr int kStay = 5000;
constexpr int kWithoutClipsAtTheEnd = 200;
constexpr int kSwimmingUnit = 20;
constexpr int kFromCamerasToClearing = 20;

// Steps of its death
constexpr int kAfterDeathClip = 110;
constexpr int kSlowUntil = 70;
constexpr int kFalls = 80;
constexpr int kHammerFalls = 88;
constexpr int kBeforeEndHammerFlies = 50;
constexpr int kBeforeEndHammerIsGone = 40;

}  // namespace

bool ZQ_KingKong::SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) {
  REPLACEABLE(this, fishGeneralInfo, parentObj);
  if (!RoomBoss::SetFishInfo(fishGeneralInfo, parentObj)) return false;
  ReplaceOthers();
  FindParts();
  Animations().ChangeSpeed(*this, 1);
  RedrawPeriod(kSwimmingUnit);
  // The length of the leaving clip, which FishOutBoardUpdate counts down.
  m_iOutBoardTimes = StepsOf("lichang");
  m_iAppearTimes = StepsOf("appear0");
  AddShorterClips();

  // A fish younger than 20 steps gets the full entrance. Its count is moved ahead by the whole
  // length of that, because EnterScreenUpdate doesn't advance it: an age of 10 with an entrance of
  // 300 steps becomes 310.
  if (m_fNormalUpdateCountNum < kLatestFreshArrival) {
    m_fishStatus = ENTER_SCREEN_STATUS;
    m_fNormalUpdateCountNum += m_iAppearTimes + m_iLoadScreenTimes + m_iBossEnterTimes;
    Tell(KingKongComing, kIsAnnounced);
  } else if (m_fNormalUpdateCountNum <= m_iExistFrames) {
    // Whoever meets it later in its life sees it in place and swimming, without the entrance.
    Stand(kPlace, kTowardTheEye);
    Tell(KingKongComing, kIsThereAlready);
    PlayAfresh("swim0");
    ShowEffectsOf(Phase::Swimming);
  } else {
    // Older than its track allows. This returns before the music starts and the room is occupied.
    return Refuse();
  }
  life.PlayMusic(ZQ_MusicMediator::SPECIAL_BOSS, 1);
  OccupyRoom();
  // Set last, since the age has to be compared with the length that came with the fish.
  m_iExistFrames = kStay;
  return true;
}

void ZQ_KingKong::FindParts() {
  boss_weapon = Part("790/790_weapon");
  ShowEffect(boss_weapon, true);
  m_hit_body = Part("790/790_2");
  m_hit_weapon = Part("790/790_weapon_2");
  m_hit_armor = Part("790/790_armor_2");
  m_hit_strap = Part("790/790_strap_2");
  HitFlashObj(false);
  eff_cz_xs = Part("eff_cz_xs");
  ShowEffect(eff_cz_xs, false);
  weaponSelfAnim = m_pFishBodyInfo->Get<ClipPlayer>();
  if (!m_effControl) m_effAppear = m_effSwim = m_effStandby = m_effDead = nullptr;
}

// They follow those of the base, whose lengths are reckoned in smaller counts.
void ZQ_KingKong::AddShorterClips() {
  // The numbers must run without a gap from 0: with standby0, standby1 and standby3, the last
  // isn't added. Without an animation nothing is.
  for (int i = 0; m_pAnimation && m_pAnimation->Has(fmt::format("standby{}", i)); ++i) {
    const std::string clip = fmt::format("standby{}", i);
    AddStandbyClip(clip, StepsOf(clip));
  }
}

void ZQ_KingKong::InitAutoFire() {
  REPLACEABLE(this);
  AimAt({0, 1, 2});
}

// With 40 steps of loading, 100 of entering and 80 of appearing, the cameras fly at step 40, the
// sea is cleared at 60, the boss stands up at 140 and swims from 220. At most one branch runs in a
// step, so m_iBossEnterTimes must be neither 0 nor 20, or an earlier branch would take the step in
// which the boss should appear.
void ZQ_KingKong::EnterScreenUpdate() {
  REPLACEABLE(this);
  const int step = ++m_iCurAppearTime;
  // The step is counted even when the default entrance isn't used.
  if (!m_bUseDefault) return;
  const int appears = m_iLoadScreenTimes + m_iBossEnterTimes;
  if (step == m_iLoadScreenTimes) {
    Tell(KingKongComing, kCamerasFly);
    PlaySound("fishappear_790");
  } else if (step == m_iLoadScreenTimes + kFromCamerasToClearing) {
    Tell(KingKongComing, kClearsTheSea);
  } else if (step == appears) {
    Stand(kPlace, kTowardTheEye);
    PlayAfresh("appear0");
    PlaySound("kingkong_chuchang");
    ShowEffectsOf(Phase::Appearing);
  } else if (step == appears + m_iAppearTimes) {
    m_fishStatus = NORMAL_FISH_STATUS;
    PlayAfresh("swim0");
    m_bSwim = true;
    ShowEffectsOf(Phase::Swimming);
  }
}

void ZQ_KingKong::NormalUpdate() {
  REPLACEABLE(this);
  ++m_fNormalUpdateCountNum;
  // The count starts again before the range is tested, so a cycling fish doesn't leave by age.
  if (m_bCycle && m_fNormalUpdateCountNum >= m_iExistFrames) m_fNormalUpdateCountNum = 0;
  if (m_fNormalUpdateCountNum < 0 || m_fNormalUpdateCountNum >= m_iExistFrames) return HandleOutBoard();
  // Stops at the interval, where HandleHit accepts a hit again.
  if (m_iLastHitTime < m_iHitIntervalTimes) ++m_iLastHitTime;
  animationUpdate();
}

void ZQ_KingKong::animationUpdate() {
  REPLACEABLE(this);
  const Turn turn = CountStandby(Odds::Always);
  if (turn == Turn::ToSwimming) {
    StartSwimming();
    ShowEffectsOf(Phase::Swimming);
  } else if (turn == Turn::ToStandby) {
    PlayAnim(TakeStandbyClip(m_iCurAnimNum));
    RedrawPeriod(kSwimmingUnit);
    m_bSwim = false;
  }
}

void ZQ_KingKong::PlayAnim(const std::string& clip) {
  REPLACEABLE(this, clip);
  // No new clip starts in the last 200 steps, so that none is running when it leaves. With a stay
  // of 5000, a count of 4800 still plays and 4801 doesn't.
  if (m_iExistFrames - m_fNormalUpdateCountNum < kWithoutClipsAtTheEnd) return;
  PlayAfresh(clip);
  static constexpr std::pair<const char*, const char*> kSounds[] = {{"standby0", "kingkong_chuidi"},
                                                                    {"standby1", "kingkong_suiping"}};
  // The place in the table is also the index of the effect in lisStandbyEff, so the two orders
  // must agree. Clips that aren't in the table play without a sound and leave the effects alone.
  for (int index = 0; const auto& [name, sound] : kSounds) {
    if (clip == name) {
      ShowEffectsOf(Phase::StandingBy);
      SetStandbyEffShowByIndex(index, true);
      PlaySound(sound);
    }
    ++index;
  }
}

void ZQ_KingKong::HandleHit() {
  REPLACEABLE(this);
  // Hits that follow too soon don't restart the flash. An accepted one sets both counters to 0.
  if (m_iLastHitTime < m_iHitIntervalTimes) return;
  HitFlashObj(true);
  m_iLastHitTime = m_iCurHitTime = 0;
}

void ZQ_KingKong::HitUpdate() {
  REPLACEABLE(this);
  if (++m_iCurHitTime < m_iHitShowTimes) return;
  m_iCurHitTime = 0;
  ChangeFishStatus(NORMAL_FISH_STATUS);
  ShowState(FishRendererStates::Normal);
}

void ZQ_KingKong::StartToLeave() {
  Stand(kPlaceOfLeaving, kTowardTheEye);
  PlayAfresh("lichang");
  PlaySound("kingkong_lichang");
  ShowEffectsOf(Phase::Leaving);
  HitFlashObj(false);
  life.StopMusic(ZQ_MusicMediator::SPECIAL_BOSS);
}

void ZQ_KingKong::FishOutBoardUpdate() {
  REPLACEABLE(this);
  StartToLeaveOnce();
  // Steps are counted down, so with 3 left two calls return here and the third lets the base
  // finish.
  if (--m_iOutBoardTimes > 0) return;
  SetLiChangEffShow(false);
  RoomBoss::FishOutBoardUpdate();
  Tell(KingKongComing, kHasGone);
}

void ZQ_KingKong::HandleDead(bool bMan, int64_t iExtraMoney) {
  REPLACEABLE(this, bMan, iExtraMoney);
  ShowState(FishRendererStates::Normal);
  HitFlashObj(false);
  // Stored once for each fish type: the first death fills in the length and later ones keep it. A
  // dead0 of 300 steps gives 410.
  m_iTotalDeadTimes.try_emplace(m_iFishType, StepsOf("dead0") + kAfterDeathClip);
  m_iCurDeadTime = 0;
  m_fishStatus = DEAD_FISH_STATUS;
  MusicManage::Stop2DEffMusicLoop();
  if (IsKilledByMe()) ZQ_UIMediator::Instance()->BossComingPanel()->BossKill();
  PlayAfresh("dead0");
  ShowEffectsOf(Phase::Dead);
  life.StopMusic(ZQ_MusicMediator::SPECIAL_BOSS);
}

void ZQ_KingKong::DeadUpdate() {
  REPLACEABLE(this);
  RoomBoss::DeadUpdate();
  // The base may have ended the death in this very step; then nothing below may run.
  if (m_fishStatus != DEAD_FISH_STATUS) return;
  const int step = m_iCurDeadTime;
  SlowDeath(step, kSlowUntil);
  if (step == kFalls) PlaySound("kingkong_dead_daodi");
  if (step == kHammerFalls) PlaySound("kingkong_chuizi_ld");
  // The last steps are counted from the end: in a death of 410 the hammer flies at 360 and is gone
  // at 370.
  if (step == DeathSteps() - kBeforeEndHammerFlies) {
    ShowEffect(eff_cz_xs, true);
    if (weaponSelfAnim) weaponSelfAnim->Play();
  }
  if (step == DeathSteps() - kBeforeEndHammerIsGone) ShowEffect(boss_weapon, false);
}

void ZQ_KingKong::HandleRealDead() {
  REPLACEABLE(this);
  RoomBoss::HandleRealDead();
  ShowEffect(eff_cz_xs, false);
  Tell(SHOW_KING_KONG_PANEL, Value::ListOf(m_iMainID, m_iDeadPos));
  // While another of its kind remains, the room isn't told that the boss has gone.
  if (OthersOfItsKind().empty()) Tell(KingKongComing, kHasGone);
}

void ZQ_KingKong::Destory() {
  REPLACEABLE(this);
  HideAllEff();
  RoomBoss::Destory();
}

void ZQ_KingKong::HitFlashObj(bool bShow) {
  REPLACEABLE(this, bShow);
  ShowEffects({m_hit_body, m_hit_weapon, m_hit_armor, m_hit_strap}, bShow);
}

void ZQ_KingKong::SetLiChangEffShow(bool bShow) {
  REPLACEABLE(this, bShow);
  if (m_effControl) ShowEffects(m_effControl->lisOtherEff, bShow);
}

void ZQ_KingKong::SetStandbyEffShowByIndex(int index, bool bShow) {
  REPLACEABLE(this, index, bShow);
  if (!m_effControl) return;
  for (int i = 0; const Ref<GameObject>& effect : m_effControl->lisStandbyEff) {
    // With bShow true, the effect at the index is shown and the others are hidden. With false it
    // is the reverse: for index 1 of two, effect 0 is shown and 1 hidden.
    ShowEffect(effect, (i++ == index) == bShow);
  }
}

void ZQ_KingKong::HideAllEff() {
  REPLACEABLE(this);
  ShowEffectsOf(Phase::None);
}

// Turns on the effects of one phase and off those of the others; None turns all of them off.
// StandingBy leaves the standby effects as they are, because PlayAnim picks one of them by index
// right afterwards.
void ZQ_KingKong::ShowEffectsOf(Phase phase) {
  SetAppearEffShow(phase == Phase::Appearing);
  SetSwimEffShow(phase == Phase::Swimming);
  if (phase != Phase::StandingBy) SetStandbyEffShow(false);
  SetLiChangEffShow(phase == Phase::Leaving);
  SetDeadEffShow(phase == Phase::Dead);
}
