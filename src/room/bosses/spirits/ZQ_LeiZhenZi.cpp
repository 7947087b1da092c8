/*
 * Performs the death with the fish's own body, which is moved to the middle, set upright and
 * outlined. SetTimeFrame lays down the steps; PlayDead, PlayFirstEff, ToCenter, PlayLoopEff and
 * PlayFinalEff carry them out, and FinishEff undoes the effects, the outline and the dissolving.
 * SetFishInfo puts the same parts into their resting state, since a body can be used for more than
 * one life.
 */
#include "room/bosses/spirits/ZQ_LeiZhenZi.h"

#include "app/sound/PlaySound.h"
#include "data/FishMetaInfo.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/input/Input.h"
#include "engine/reflect/Replaceable.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "room/fish/ZQ_FishAnimManage.h"

namespace {

const FishMetaInfo kFishTypes(std::type_identity<ZQ_LeiZhenZi>(), {1525});

constexpr Vec3 kMiddle{0, -100, 0};
constexpr Vec3 kStandsUpright{300, 180, 0};

// Steps
constexpr int kTitle = 40;
constexpr int kToMiddle = 80;
constexpr int kEntrance = 82;
constexpr int kBeforeSkills = 122;
constexpr int kDissolvesAfterBlast = 40;
constexpr int kEndAfterBlast = 60;

constexpr float kNameAfter = 0.5f;  // seconds
constexpr float kShareOfDissolving = 0.1f;

}  // namespace

bool ZQ_LeiZhenZi::SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) {
  REPLACEABLE(this, fishGeneralInfo, parentObj);
  if (!SkillBoss::SetFishInfo(fishGeneralInfo, parentObj)) return false;
  const GameObject& body = *m_pFishBodyInfo;
  Skill1Eff = body.Find("root/eff_tx/eff_1525_type1");
  Skill2Eff = body.Find("root/eff_tx/eff_1525_type2");
  Skill3Eff = body.Find("root/eff_tx/eff_1525_type3");
  FirstEff = body.Find("root/eff_tx/eff_1525_appear");
  m_normalModel = body.Find("root/1525/1525");
  m_goRongjieModel = body.Find("root/1525/1525_rongjie");
  outline_ = body.Find("root/1525/outline");
  eff_cloud = body.Find("root/1525/Bip001/Bip001 Footsteps/eff_cloud");
  eff_thunder = body.Find("root/1525/Bip001/Bip001 Prop2/eff_loop");
  ShowEffects({eff_cloud, eff_thunder}, false);
  HideEff();
  SetDiss(false);
  SetOutlineMaterial(false);
  return true;
}

void ZQ_LeiZhenZi::NormalUpdate() {
  REPLACEABLE(this);
  SkillBoss::NormalUpdate();
  // Off by default. The key is read as held, not as pressed, so it can act on more than one
  // update.
  if (simulationDead && Input::KeyHeld(Key::A)) AutoPerform();
}

void ZQ_LeiZhenZi::AutoPerform() {
  REPLACEABLE(this);
  // Starts the death count from 0 and credits the kill to the local player's seat, with no extra
  // money and no delay.
  m_iCurDeadTime = 0;
  m_iDeadPos = myPlay->m_iTableNumExtra;
  Dead(false, 0, 0);
}

// With false it also restores the full presence of the copy, so that the next dissolving does not
// start from a faded one. With true the copy takes the model's place and fades in ten turns of
// 0.05 s, about half a second.
void ZQ_LeiZhenZi::SetDiss(bool flag) {
  REPLACEABLE(this, flag);
  ShowEffect(m_normalModel, !flag);
  ShowEffect(m_goRongjieModel, flag);
  if (!m_goRongjieModel) return;
  if (!flag) return SetPresence(*m_goRongjieModel, 1);
  life.Start(Dissolve(m_goRongjieModel, kShareOfDissolving));
}

void ZQ_LeiZhenZi::SetOutlineMaterial(bool flag) {
  REPLACEABLE(this, flag);
  ShowEffect(outline_, flag);
}

void ZQ_LeiZhenZi::SetTimeFrame() {
  REPLACEABLE(this);
  ShowPanelFrame = kTitle;
  ShowModelFrame = kToMiddle;
  EnterSkills(kEntrance, m_iApeareTime1 + kBeforeSkills, m_iWaitTime,
              {{{m_iDurationTime1, m_iBombTimeDelay1},
                {m_iDurationTime2, m_iBombTimeDelay2},
                {m_iDurationTime3, m_iBombTimeDelay3}}});
  // Counted from the last blast and not from the end of the last skill, because skill 3 blasts 75
  // steps after its start but lasts only 51. With five bombs and the default values it starts at
  // 554, is over at 605 and blasts at 629, so the dissolving starts at 669 and the panel goes at
  // 689. There must be at least one bomb, or back() has nothing to read.
  finalBombFrame = m_arrFishDeadTempFrameIndex.back() + kDissolvesAfterBlast;
  HidePanelFram = m_arrFishDeadTempFrameIndex.back() + kEndAfterBlast;
}

void ZQ_LeiZhenZi::PlayDead() {
  REPLACEABLE(this);
  if (!ZQ_GlobalData::Is3DRoom()) m_pFishBodyInfo->SetPosition(Vec3(0));
  RiseToPerformLayer();
  // This sound goes on behind the whole show until FinishEff stops it.
  PlaySound("1525_background");
  PlaySound("1525_dead");
}

void ZQ_LeiZhenZi::ToCenter() {
  REPLACEABLE(this);
  GameObject& body = *m_pFishBodyInfo;
  body.SetActive(true);
  body.SetLocalPosition(kMiddle);
  // Clears the turn that the body had while swimming, so that only the root's own angles decide
  // how he stands.
  body.SetLocalEuler(Vec3(0));
  if (const Ref<GameObject> root = body.Find("root")) {
    root->SetLocalEuler(kStandsUpright);
    root->SetLocalPosition(Vec3(0));
  }
  SetOutlineMaterial(true);
}

void ZQ_LeiZhenZi::PlayFirstEff() {
  REPLACEABLE(this);
  Animations().Play(*this, "appear", "swim0");
  PlaySound("1525_appear");
  life.AfterUnscaled(kNameAfter, [] { PlaySound("1525_appear_word"); });
  ShowEffects({FirstEff, eff_cloud, eff_thunder}, true);
}

void ZQ_LeiZhenZi::PlayLoopEff(int index) {
  REPLACEABLE(this, index);
  // index counts from 1. One skill number picks sound, clip and effect alike: skill 3 gives
  // 1525_3, type3 and Skill3Eff.
  const int skill = m_arrSkills.at(index - 1);
  HideEff();
  PlaySound("1525_" + std::to_string(skill));
  Animations().Play(*this, "type" + std::to_string(skill), "swim0");
  const Ref<GameObject> effects[] = {Skill1Eff, Skill2Eff, Skill3Eff};
  ShowEffect(effects[skill - 1], true);
}

void ZQ_LeiZhenZi::PlayFinalEff() {
  REPLACEABLE(this);
  HideEff();
  // The cloud and the thunder belong to the normal model's look, so they go before the copy starts
  // to fade.
  ShowEffects({eff_cloud, eff_thunder}, false);
  Animations().Play(*this, "swim0");
  SetDiss(true);
}

void ZQ_LeiZhenZi::FinishEff() {
  REPLACEABLE(this);
  ShowEffects({effLoop, effFinal, eff_cloud, eff_thunder}, false);
  HideEff();
  SetDiss(false);
  SetOutlineMaterial(false);
  StopSound("1525_background");
}
