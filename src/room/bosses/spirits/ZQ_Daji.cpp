/*
 * Performs the death with a second model, borrowed for each life and kept hidden until
 * PlayFirstEff. SetTimeFrame lays down the steps of the show; the entrance, the skills, the
 * dissolving and FinishEff then follow one another. The shot body is hidden in ToCenter and shown
 * again in FinishEff, which also gives the borrowed model back.
 */
#include "room/bosses/spirits/ZQ_Daji.h"

#include "app/sound/PlaySound.h"
#include "data/FishMetaInfo.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/reflect/Replaceable.h"
#include "room/fish/ZQ_FishAnimManage.h"

namespace {

const FishMetaInfo kFishTypes(std::type_identity<ZQ_Daji>(), {1526});

// Steps
constexpr int kTitle = 20;
constexpr int kEntrance = 65;
// Later than the entrance at 65, so the performing model is already there when the body goes and
// no gap shows.
constexpr int kBodyHides = 70;
constexpr int kBeforeSkills = 75;
constexpr int kDissolvesAfterSkill = 30;
constexpr int kEndAfterSkill = 60;

// Seconds
constexpr float kVoiceAfterTitle = 0.1f;
constexpr float kThirdSkillAfterSound = 0.5f;
constexpr float kSoundAfterFirstSkill = 0.3f;
constexpr float kShareOfDissolving = 0.05f;

}  // namespace

bool ZQ_Daji::SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) {
  REPLACEABLE(this, fishGeneralInfo, parentObj);
  if (!SkillBoss::SetFishInfo(fishGeneralInfo, parentObj)) return false;
  m_goEffPrefab = life.Borrow("eff_1526_dead_prefab");
  if (!m_goEffPrefab) return Refuse();
  const GameObject& model = *m_goEffPrefab;
  m_aniEffFishDead = model.Find<ClipPlayer>("1526");
  // Beside the body and not below it, because ToCenter switches the body off and would take a
  // child with it.
  m_goEffPrefab->SetParent(m_pFishBodyInfo->Parent(), Keep::Local);
  FirstEff = model.Find("eff_tx/eff_1526_appear");
  Skill1Eff = model.Find("eff_tx/eff_1526_type1");
  Skill2Eff = model.Find("eff_tx/eff_1526_type2");
  Skill3Eff = model.Find("eff_tx/eff_1526_type3");
  m_goRongjieModel = model.Find("1526/1526_Rongjie");
  m_goNormalModel = model.Find("1526/1526");
  m_goMeimaoModel = model.Find("1526/daji_meimao");
  m_goDajiEff = model.Find("1526/daji_eff");
  ShowEffect(m_goRongjieModel, false);
  HideEff();
  m_goEffPrefab->SetActive(false);
  return true;
}

// The body keeps its clip.
void ZQ_Daji::PlayDeadAni() {
  REPLACEABLE(this);
  StopFollowingTrack();
  m_iCurDeadTime = 0;
}

void ZQ_Daji::SetTimeFrame() {
  REPLACEABLE(this);
  ShowPanelFrame = kTitle;
  ShowModelFrame = kBodyHides;
  // The table is ordered by skill number: skill 2 takes the values numbered 3, and skill 3 those
  // numbered 2. With two bombs and the default values the skills start at 95 and 186, their blasts
  // fall at 150 and 246, and the last skill is over at 271. The dissolving then starts at 301 and
  // the panel goes at 331.
  const int over = EnterSkills(kEntrance, m_iApeareTime1 + kBeforeSkills, m_iWaitTime,
                               {{{m_iDurationTime1, m_iBombTimeDelay1},
                                 {m_iDurationTime3, m_iBombTimeDelay3},
                                 {m_iDurationTime2, m_iBombTimeDelay2}}});
  finalBombFrame = over + kDissolvesAfterSkill;
  HidePanelFram = over + kEndAfterSkill;
}

void ZQ_Daji::OnSpecialBossComePanelShow() {
  REPLACEABLE(this);
  life.After(kVoiceAfterTitle, {this, &ZQ_Daji::PlayDeadAudio});
}

void ZQ_Daji::PlayDeadAudio() {
  REPLACEABLE(this);
  PlaySound("1526_dead");
}

void ZQ_Daji::PlayType1Audio() {
  REPLACEABLE(this);
  PlaySound("1526_type1");
}

// An empty nextAnim queues nothing, so the clip is not followed by another.
void ZQ_Daji::PlayAnim(const std::string& animName, const std::string& nextAnim) {
  REPLACEABLE(this, animName, nextAnim);
  if (!m_aniEffFishDead) return;
  m_aniEffFishDead->Play(animName);
  if (!nextAnim.empty()) m_aniEffFishDead->PlayQueued(nextAnim);
}

void ZQ_Daji::PlayFirstEff() {
  REPLACEABLE(this);
  ShowEffects({m_goNormalModel, m_goMeimaoModel, m_goEffPrefab}, true);
  PlayAnim("appear", "idle2");
  ShowEffect(FirstEff, true);
  PlaySound("1526_appear");
}

void ZQ_Daji::ToCenter() {
  REPLACEABLE(this);
  m_pFishBodyInfo->SetActive(false);
}

// The clips have other numbers than the skills.
void ZQ_Daji::PlayLoopEff(int i) {
  REPLACEABLE(this, i);
  HideEff();
  // i counts from 1, since entry 0 of the bomb steps is the entrance. Skill 1 plays type3, skill 2
  // plays type1 and skill 3 plays type2.
  switch (m_arrSkills.at(i - 1)) {
    case 1:
      // The sound starts at once, and the clip and its effect follow half a second later.
      life.After(kThirdSkillAfterSound, {this, &ZQ_Daji::PlaySkill3Eff});
      return PlaySound("1526_type3");
    case 2:
      PlayAnim("type1", "idle2");
      ShowEffect(Skill1Eff, true);
      life.After(kSoundAfterFirstSkill, {this, &ZQ_Daji::PlayType1Audio});
      return;
    default:
      PlayAnim("type2", "idle2");
      ShowEffect(Skill2Eff, true);
      PlaySound("1526_type2");
  }
}

void ZQ_Daji::PlaySkill3Eff() {
  REPLACEABLE(this);
  PlayAnim("type3", "idle2");
  ShowEffect(Skill3Eff, true);
}

void ZQ_Daji::PlayFinalEff() {
  REPLACEABLE(this);
  HideEff();
  Animations().Play(*this, "idle2");
  ShowRongjie(true);
  // A share of 0.05 takes 19 turns, from 0.1 gone to 1, so the copy fades in about a second.
  if (m_goRongjieModel) life.Start(Dissolve(m_goRongjieModel, kShareOfDissolving));
}

void ZQ_Daji::ShowRongjie(bool show) {
  REPLACEABLE(this, show);
  ShowEffect(m_goRongjieModel, show);
  ShowEffects({m_goDajiEff, m_goNormalModel, m_goMeimaoModel}, !show);
}

void ZQ_Daji::FinishEff() {
  REPLACEABLE(this);
  ShowRongjie(false);
  // The model goes back for reuse, so the copy must be whole again before it is freed, or the next
  // show would start with a faded one.
  if (m_goRongjieModel) SetPresence(*m_goRongjieModel, 1);
  m_pFishBodyInfo->SetActive(true);
  // The exchange clears the reference, so this fish does not keep hold of a model it has given
  // back.
  life.Free(std::exchange(m_goEffPrefab, nullptr));
}
