/*
 * Leads the fire lord through arrival, normal life, departure and death, counting each phase in
 * steps. SetFishInfo either starts the arrival from its beginning or joins it at the step already
 * reached; EnterScreenUpdate then carries it on until ShowHimself makes him a normal fish. Each
 * turning point is announced through FIRELORD_COMING, and his animations are accompanied by
 * timelines from the body's list. A kill ends in HandleRealDead, which may open the grabbing game.
 */
#include "room/bosses/firelord/ZQ_FireLord.h"

#include "app/sound/PlaySound.h"
#include "assets/AssetsUtil.h"
#include "data/FishMetaInfo.h"
#include "engine/core/Random.h"
#include "engine/draw/ParticleSystem.h"
#include "engine/motion/clips/TimelinePlayer.h"
#include "engine/reflect/Replaceable.h"
#include "engine/scene/Scene.h"
#include "models/room/ZQ_GameTableItem.h"
#include "room/bonus/firelord/ZQ_FireLordZhuaZhuaLePanel.h"
#include "room/bosses/BossHabits.h"
#include "room/fish/ZQ_FishAnimManage.h"
#include "room/hud/HudMessages.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/banners/BossBanners.h"
#include "room/net/ZQ_MusicMediator.h"
#include "room/shows/timeline/TimeLineUtil.h"

namespace {

const FishMetaInfo kFishTypes(std::type_identity<ZQ_FireLord>(), {1090});

// The timelines of his body.
enum Effects { kAppearing, kDying, kLeaving, kFirstStandby };

constexpr const char* kStones = "eff_ry_sj_ruchang";
constexpr const char* kEmbers = "eff/eff_ry_ct_fire";
constexpr int kLatestFreshArrival = 20;
constexpr int kMostStepsToClearing = 20;
constexpr int kArrivalVoices = 3;
constexpr int kStandbyVoices = 3;
constexpr int kDeathVoices = 2;

}  // namespace

bool ZQ_FireLord::SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) {
  REPLACEABLE(this, fishGeneralInfo, parentObj);
  if (!RoomBoss::SetFishInfo(fishGeneralInfo, parentObj)) return false;
  m_iHitCounter = 0;
  FindParts();
  m_iOutBoardTimes = StepsOf("lichang");
  m_iAppearTimes = StepsOf("appear0");
  m_iDeadTimes = StepsOf("dead0");
  // The sea is cleared after 20 steps at most, or at the end of "appear0" when that clip is
  // shorter.
  m_iClearFishTimes = std::min(m_iAppearTimes, kMostStepsToClearing);

  // Under 20 steps counts as fresh: the count goes back to 0 and the whole arrival is played.
  // Later he joins midway, and once his lifetime is used up he is refused.
  if (m_fNormalUpdateCountNum < kLatestFreshArrival) {
    m_bShowAppearEff = true;
    m_pFishBodyInfo->SetActive(false);
    StartRainOfStones();
    m_fNormalUpdateCountNum = 0;
  } else if (m_fNormalUpdateCountNum < m_iExistFrames) {
    JoinArrival();
  } else {
    return Refuse();
  }
  life.PlayMusic(ZQ_MusicMediator::RONG_YAN_BOSS, 1);
  Tell(FIRELORD_COMING, kComes);
  ReplaceOthers();
  m_fishStatus = ENTER_SCREEN_STATUS;
  Animations().ChangeSpeed(*this, 1);
  Stand(mV3Pos, Vec3(0));
  OccupyRoom();
  return true;
}

void ZQ_FireLord::FindParts() {
  for (const char* part : {"1090/1090", "1090/1090_baoshi", "1090/1090_rongyan01", "1090/1090_rongyan02"}) {
    ShowEffect(Part(part), true);
  }
  ShowEffect(Part(kEmbers), false);
  mPlayable = m_pFishBodyInfo->Get<TimelinePlayer>();
  mPlayAbleList = m_pFishBodyInfo->Get<PlayableAssetList>();
}

void ZQ_FireLord::StartRainOfStones() {
  PlayFireLordMusic("diamond_fly");
  if (!eff_ry_sj_ruchang) eff_ry_sj_ruchang = Scene::Find(kStones);
  // Looks for stones already in the scene before making new ones, and names new ones so that a
  // later search finds them. Without the prefab the arrival goes on with no stones.
  if (!eff_ry_sj_ruchang) {
    eff_ry_sj_ruchang = AssetsUtil::Instantiate("eff_ry_sj_ruchang_prefab");
    if (!eff_ry_sj_ruchang) return;
    eff_ry_sj_ruchang->name = kStones;
  }
  eff_ry_sj_ruchang->Restart();
}

// At step 45 the stones, which take 60, are still flying, so the body stays hidden and
// EnterScreenUpdate does the rest. From step 60 on its step 0 has been missed, so the same
// announcement and cry are made here.
void ZQ_FireLord::JoinArrival() {
  m_iCurAppearTime = ToInt(m_fNormalUpdateCountNum);
  m_bShowAppearEff = m_iCurAppearTime < m_iStoneFlyTimes;
  if (m_bShowAppearEff) return m_pFishBodyInfo->SetActive(false);
  // With a clearing time of 20, joining at step 80 announces the clearing here, as the next update
  // is already at 21. Joining at 79 leaves it to that update.
  if (m_iCurAppearTime >= m_iStoneFlyTimes + m_iClearFishTimes) Tell(FIRELORD_COMING, kClearsTheSea);
  Animations().Play(*this, "swim0");
  ShowEffect(Part(kEmbers), true);
  Tell(FIRELORD_COMING, kBreaksFree);
  Cry("fishappear_1090", kArrivalVoices);
}

void ZQ_FireLord::EnterScreenUpdate() {
  REPLACEABLE(this);
  // Negative while the stones fly, and 0 when he breaks free.
  const int step = ++m_iCurAppearTime - m_iStoneFlyTimes;
  if (step == 0) {
    m_pFishBodyInfo->SetActive(true);
    Animations().Play(*this, "appear0");
    Tell(FIRELORD_COMING, kBreaksFree);
    Cry("fishappear_1090", kArrivalVoices);
  }
  if (step == m_iClearFishTimes) Tell(FIRELORD_COMING, kClearsTheSea);
  // Not an equality, because someone who joins late may already be past the last step.
  if (step >= m_iAppearTimes) ShowHimself();
}

void ZQ_FireLord::ShowHimself() {
  m_fishStatus = NORMAL_FISH_STATUS;
  // A latecomer is already swimming, so the entrance clip and its timeline are left out.
  if (!m_bShowAppearEff) return;
  Animations().Play(*this, "appear1", "swim0");
  PlayEffects(kAppearing);
  PlayFireLordMusic("fishappear_fireLord");
}

void ZQ_FireLord::NormalUpdate() {
  REPLACEABLE(this);
  if (++m_fNormalUpdateCountNum >= m_iExistFrames) return HandleOutBoard();
  animationUpdate();
}

void ZQ_FireLord::OnPlayStandbyAnim() {
  REPLACEABLE(this);
  // The clip is one below m_iCurAnimNum, and 0 wraps round to the last. With three standby times,
  // 1 gives clip 0 and timeline 3, while 0 gives clip 2 and timeline 5.
  const int clip = (m_iCurAnimNum > 0 ? m_iCurAnimNum : std::ssize(m_lisStandByAniTime)) - 1;
  if (clip == 0) Tell(FIRELORD_COMING, kStandsBy);
  if (!PlayEffects(kFirstStandby + clip)) return Log::Error("index:{}no exit", kFirstStandby + clip);
  PlayFireLordMusic(fmt::format("fishstandby{}", clip));
}

void ZQ_FireLord::HandleHit() {
  REPLACEABLE(this);
  RoomBoss::HandleHit();
  if (CriesOut(*this, m_iHitCounter)) Cry("fishstandby_1090", kStandbyVoices);
}

void ZQ_FireLord::LetEmbersDie() {
  for (const Ref<ParticleSystem>& embers : Part(kEmbers)->GetAllBelow<ParticleSystem>()) embers->Stop();
}

void ZQ_FireLord::StartToLeave() {
  LetEmbersDie();
  PlayAfresh("lichang");
  PlayEffects(kLeaving);
  PlayFireLordMusic("fishleave");
}

void ZQ_FireLord::FishOutBoardUpdate() {
  REPLACEABLE(this);
  StartToLeaveOnce();
  // Holds back the base's departure until the steps of "lichang" have run out, so he is not
  // removed in the middle of the clip.
  if (--m_iOutBoardTimes > 0) return;
  RoomBoss::FishOutBoardUpdate();
  Tell(FIRELORD_COMING, kHasGone);
}

void ZQ_FireLord::HandleDead(bool bMan, int64_t iExtraMoney) {
  REPLACEABLE(this, bMan, iExtraMoney);
  RoomBoss::HandleDead(bMan, iExtraMoney);
  LetEmbersDie();
  PlayEffects(kDying);
  PlayFireLordMusic("fishdead");
  Cry("fishdead_1090", kDeathVoices);
  if (IsKilledByMe()) ZQ_UIMediator::Instance()->FireLordBossComingPanel()->BossKill();
}

// He is gone when his clip ends, or sooner when his type's death is shorter.
void ZQ_FireLord::DeadUpdate() {
  REPLACEABLE(this);
  RoomBoss::DeadUpdate();
  // The status is looked at after the base's update, which may have ended the death already;
  // FinishDeath then must not follow.
  if (m_fishStatus == DEAD_FISH_STATUS && --m_iDeadTimes <= 0) FinishDeath();
}

void ZQ_FireLord::HandleRealDead() {
  REPLACEABLE(this);
  RoomBoss::HandleRealDead();
  const auto kill =
      hud_messages::TakeNotice(tableItem->m_lisRobotFishNotices, &RobotFishNoticeDef::iMainId, m_iMainID, nullptr);
  const auto game = ZQ_UIMediator::Instance()->FireLordZhuaZhuaLePanel();
  if (kill && game) game->ShowPanel(kill->cPos);
  Tell(FIRELORD_COMING, kHasGone);
}

void ZQ_FireLord::PlayFireLordMusic(const std::string& key) {
  REPLACEABLE(this, key);
  PlaySound(key);
}

void ZQ_FireLord::Cry(const std::string& key, int voices) {
  // The upper bound is exclusive, so three voices give numbers 1 to 3, as in
  // "fishstandby_1090_2.mp3".
  PlayFireLordMusic(fmt::format("{}_{}.mp3", key, Random::Range(1, voices + 1)));
}

bool ZQ_FireLord::PlayEffects(int index) {
  // Also false when the body lacks the player or the list, so callers need not check for them.
  return mPlayable && mPlayAbleList && mPlayAbleList->Play(*mPlayable, index);
}
