/*
 * Performs the death of fish 172 as a row of attacks whose number varies. SetTimeFrame turns
 * m_iRandomBombCount into the steps of the attacks and blasts. PlayFirstEff swaps the normal
 * pictures for those of the death, PlayLoopEff repeats the attack effect, and PlayFinalEff and
 * FinishEff bring the normal look back. The two lists of pictures are filled in SetFishInfo and
 * switched as groups.
 */
#include "room/bosses/heroes/ZQ_PandaMan.h"

#include "app/sound/MusicManage.h"
#include "data/FishMetaInfo.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/reflect/Replaceable.h"
#include "room/fish/ZQ_FishAnimManage.h"

namespace {

const FishMetaInfo kFishTypes(std::type_identity<ZQ_PandaMan>(), {172});

constexpr int kDeadPictures = 4;  // the last children of the model
constexpr Vec3 kShowPlace{0, -103, 0};
constexpr Vec3 kShowPose{300, 200, 345};
constexpr float kFirstHit = 3;  // seconds

// Steps
constexpr int kTitle = 50;
constexpr int kToPlace = 80;
constexpr int kFirstAttack = 85;
constexpr int kSecondAttackLater = 125;
constexpr int kFirstBlast = 185;
constexpr int kBetween = 65;
constexpr int kEndAfterBlast = 75;

}  // namespace

bool ZQ_PandaMan::SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) {
  REPLACEABLE(this, fishGeneralInfo, parentObj);
  if (!ZQ_DeathEffectFish::SetFishInfo(fishGeneralInfo, parentObj)) return false;
  // Emptied first, so that a second call doesn't append to the old pictures and a missing model
  // leaves none behind.
  m_fishNormalBodyRender.clear();
  m_fishDeadBodyRender.clear();
  const std::string name = std::to_string(m_iFishType);
  if (const Ref<GameObject> model = m_pFishBodyInfo->Find(name)) {
    m_fishNormalBodyRender = {model->Find(name), model->Find(name + "_wuqi_1"), model->Find(name + "_wuqi_2")};
    // Counts back from the end: of nine children it takes 8, 7, 6 and 5. A model with fewer than
    // four gives all it has.
    for (int i = 1; i <= std::min(kDeadPictures, model->ChildCount()); ++i) {
      m_fishDeadBodyRender.push_back(model->Child(model->ChildCount() - i));
    }
  }
  deadEff = m_pFishBodyInfo->Find("eff_dead");
  effLoop = m_pFishBodyInfo->Find("eff_tx");
  ShowEffects({deadEff, effLoop}, false);
  ShowNormalBody(true);
  ShowDeadBody(false);
  return true;
}

void ZQ_PandaMan::ShowNormalBody(bool show) {
  REPLACEABLE(this, show);
  ShowEffects(m_fishNormalBodyRender, show);
}

void ZQ_PandaMan::ShowDeadBody(bool show) {
  REPLACEABLE(this, show);
  ShowEffects(m_fishDeadBodyRender, show);
}

// With three bombs the attacks fall on 85, 210 and 275 and the blasts on 185, 250 and 315. The
// final bomb follows at 275 + 65 = 340, and the panel hides at 315 + 75 = 390. The first attack
// has 100 steps until its blast, the later ones 40.
void ZQ_PandaMan::SetTimeFrame() {
  REPLACEABLE(this);
  ShowPanelFrame = kTitle;
  ShowModelFrame = kToPlace;
  m_arrBombTempFrameIndex.clear();
  m_arrFishDeadTempFrameIndex.clear();
  for (int i = 0; i < m_iRandomBombCount; ++i) {
    m_arrBombTempFrameIndex.push_back(i == 0 ? kFirstAttack : kFirstAttack + kSecondAttackLater + kBetween * (i - 1));
    m_arrFishDeadTempFrameIndex.push_back(kFirstBlast + kBetween * i);
  }
  // back() needs a filled list, so m_iRandomBombCount must be at least 1 here.
  finalBombFrame = m_arrBombTempFrameIndex.back() + kBetween;
  HidePanelFram = m_arrFishDeadTempFrameIndex.back() + kEndAfterBlast;
}

void ZQ_PandaMan::PlayDead() {
  REPLACEABLE(this);
  Animations().Play(*this, "dead0");
  ShowEffect(deadEff, true);
}

void ZQ_PandaMan::ToCenter() {
  REPLACEABLE(this);
  GameObject& body = *m_pFishBodyInfo;
  body.SetActive(true);
  body.SetLocalPosition(kShowPlace);
  body.SetLocalEuler(kShowPose);
  if (body.ChildCount() == 0) return;
  // The first child loses its own offset and turn, so that the pose set on the body alone decides
  // how it stands.
  body.Child(0)->SetLocalPosition(Vec3(0));
  body.Child(0)->SetLocalEuler(Vec3(0));
}

void ZQ_PandaMan::PlayFirstEff() {
  REPLACEABLE(this);
  if (const Ref<ClipPlayer> player = m_pFishBodyInfo->Get<ClipPlayer>()) player->Play("eff_m_172_dead1_103");
  ShowDeadBody(true);
  ShowNormalBody(false);
  Animations().Play(*this, "dead1");
  // The first hit comes late in the clip, so its effect waits; PlayLoopEff shows the later ones at
  // once.
  life.After(kFirstHit, {this, &ZQ_PandaMan::ShowEff});
}

void ZQ_PandaMan::PlayLoopEff(int i) {
  REPLACEABLE(this, i);
  // The change of clip is made for index 1 alone; higher indexes just repeat the effect while
  // dead2 goes on.
  if (i == 1) {
    Animations().Play(*this, "dead2");
    ShowEffect(deadEff, false);
  }
  ShowEff();
}

void ZQ_PandaMan::ShowEff() {
  REPLACEABLE(this);
  RestartEffect(effLoop);
  MusicManage::Play2DEffMusic("fish/172_attack");
}

void ZQ_PandaMan::PlayFinalEff() {
  REPLACEABLE(this);
  Animations().Play(*this, "swim0");
  RestartEffect(deadEff);
  ShowDeadBody(false);
}

void ZQ_PandaMan::FinishEff() {
  REPLACEABLE(this);
  // The fields are emptied as the effects are hidden; SetFishInfo looks them up again.
  ShowEffect(std::exchange(deadEff, nullptr), false);
  ShowEffect(std::exchange(effLoop, nullptr), false);
  ShowNormalBody(true);
  ShowDeadBody(false);
}
