/*
 * Gives two bosses their deaths on top of ZQ_DeathEffectFish: a table of steps in SetTimeFrame,
 * and what is seen and heard at each stage. The fire giant borrows four effects in PlayDead, shows
 * them one after another, and gives them back in FinishEff, so PlayDead has to run before his
 * attacks. The hammer borrows a single effect in PlayFirstEff and starts its sounds there with
 * delays.
 */
#include "room/bosses/giants/Giants.h"

#include "app/sound/MusicManage.h"
#include "data/FishMetaInfo.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/draw/Renderer.h"
#include "engine/reflect/Replaceable.h"
#include "room/fish/ZQ_FishAnimManage.h"

namespace {

const FishMetaInfo kFireGiant(std::type_identity<ZQ_FireGiant>(), {1516});
const FishMetaInfo kHammer(std::type_identity<ZQ_Mjollnir>(), {1515});

constexpr float kFromMiddle = 3;
constexpr float kDepth = -100;

// Seconds
constexpr float kFirstRoar = 1.5f;
constexpr float kVanishes = 2.5f;

// The hammer's sounds, from its first bomb on.
constexpr std::pair<float, const char*> kHammerSounds[] = {
    {0, "showfish_1515_a0_1"},    {1.8f, "showfish_1515_a0_2"}, {3.5f, "showfish_1515_a1_1"}, {5, "showfish_1515_a1_2"},
    {5.4f, "showfish_1515_a1_1"}, {6.3f, "showfish_1515_a1_2"}, {6.6f, "showfish_1515_a1_1"}, {7, "showfish_1515_a1_2"},
    {7.4f, "showfish_1515_a1_1"}, {7.8f, "showfish_1515_a1_2"}, {9, "showfish_1515_end"}};

}  // namespace

bool ZQ_FireGiant::SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) {
  REPLACEABLE(this, fishGeneralInfo, parentObj);
  if (!ZQ_DeathEffectFish::SetFishInfo(fishGeneralInfo, parentObj)) return false;
  const Ref<GameObject> model = m_fishRender ? m_fishRender->gameObject->Parent() : nullptr;
  // The fallen picture is looked for beside the usual one, as 1516_dead under the same parent.
  // Without a renderer there is nowhere to search and it stays null.
  m_fishDeadRender = model ? model->Find(fmt::format("{}_dead", m_iFishType)) : nullptr;
  ShowStanding(true);
  return true;
}

void ZQ_FireGiant::ShowStanding(bool shown) {
  ShowRenderer(m_fishRender, shown);
  ShowEffect(m_fishDeadRender, !shown);
}

void ZQ_FireGiant::SetTimeFrame() {
  REPLACEABLE(this);
  ShowPanelFrame = 50;
  ShowModelFrame = 74;
  // The bombs at 85 and 145 and the final one at 210 are each followed by a step for the deaths:
  // 115, 175 and 260. The second list therefore holds one entry more than the first.
  m_arrBombTempFrameIndex = {85, 145};
  m_arrFishDeadTempFrameIndex = {115, 175, 260};
  finalBombFrame = 210;
  HidePanelFram = 310;
}

void ZQ_FireGiant::PlayDead() {
  REPLACEABLE(this);
  deadEff = life.Borrow(FISH_DEAD_EFFECT_KEY0);
  FirstEff = life.Borrow(FISH_DEAD_EFFECT_KEY1);
  effLoop = life.Borrow(FISH_DEAD_EFFECT_KEY2);
  effFinal = life.Borrow(FISH_DEAD_EFFECT_KEY3);
  for (const Ref<GameObject>& effect : {deadEff, FirstEff, effLoop, effFinal}) SetEffInfo(effect);
  ShowStanding(false);
  Animations().Play(*this, "eff_1516_dead0");
  ShowEffect(deadEff, true);
  RiseToPerformLayer();
}

void ZQ_FireGiant::SetEffInfo(Ref<GameObject> effect) {
  REPLACEABLE(this, effect);
  if (!effect) return;
  // Hidden before it is hung on the body, so that it isn't seen until its own stage shows it.
  effect->SetActive(false);
  effect->SetParent(m_pFishBodyInfo, Keep::Local);
  effect->SetLocalPosition(Vec3(0));
  effect->SetLocalEuler(Vec3(0));
}

void ZQ_FireGiant::ToCenter() {
  REPLACEABLE(this);
  GameObject& body = *m_pFishBodyInfo;
  body.SetActive(true);
  // The side comes from the fish's id and not from chance, so clients that share the id agree on
  // it: odd stands right at 3, even left at -3.
  m_showPos = m_iMainID & 1;
  const bool right = m_showPos == 1;
  const float y = ZQ_GlobalData::Is3DRoom() ? body.LocalPosition().y : kDepth;
  body.SetLocalPosition({right ? kFromMiddle : -kFromMiddle, y, 0});
  body.SetLocalEuler({-10, right ? -90 : 90, 0});
  if (const Ref<GameObject> model = body.Find("1516")) model->SetLocalEuler({10, 0, 0});
}

bool ZQ_FireGiant::ShowSpecialUI() {
  REPLACEABLE(this);
  return true;
}

bool ZQ_FireGiant::CheckPosCanExplosion(Vec3 pos) {
  REPLACEABLE(this, pos);
  // Rests on m_showPos, so ToCenter must have run for this death.
  return m_showPos == 1 ? CheckIsLeftPos(pos) : CheckIsRightPos(pos);
}

void ZQ_FireGiant::PlayFirstEff() {
  REPLACEABLE(this);
  ShowStanding(true);
  Animations().Play(*this, "dead_1");
  ShowEffect(FirstEff, true);
  MusicManage::Play2DEffMusic("fish/1516_attack1", kFirstRoar);
}

void ZQ_FireGiant::PlayLoopEff(int index) {
  REPLACEABLE(this, index);
  Animations().Play(*this, "dead_2");
  ShowEffect(effLoop, true);
  MusicManage::Play2DEffMusic("fish/1516_attack2");
}

void ZQ_FireGiant::PlayFinalEff() {
  REPLACEABLE(this);
  Animations().Play(*this, "dead_3");
  ShowEffect(effFinal, true);
  MusicManage::Play2DEffMusic("fish/1516_attack3");
  // Once hidden, the renderer stays off until SetFishInfo calls ShowStanding(true) for the next
  // life.
  life.After(kVanishes, {this, &ZQ_FireGiant::HideDie});
}

void ZQ_FireGiant::HideDie() {
  REPLACEABLE(this);
  ShowRenderer(m_fishRender, false);
}

void ZQ_FireGiant::FinishEff() {
  REPLACEABLE(this);
  for (Ref<GameObject>* effect : {&deadEff, &FirstEff, &effLoop, &effFinal}) {
    life.Free(std::exchange(*effect, nullptr));
  }
}

void ZQ_Mjollnir::SetTimeFrame() {
  REPLACEABLE(this);
  ShowPanelFrame = 40;
  ShowModelFrame = 74;
  // Paired like the giant's, with waits that shrink: 80 to 110, 180 to 195, and the final 280 to
  // 285.
  m_arrBombTempFrameIndex = {80, 180};
  m_arrFishDeadTempFrameIndex = {110, 195, 285};
  finalBombFrame = 280;
  HidePanelFram = 350;
}

bool ZQ_Mjollnir::ShowSpecialUI() {
  REPLACEABLE(this);
  return true;
}

void ZQ_Mjollnir::PlayFirstEff() {
  REPLACEABLE(this);
  deadEff = life.Borrow("eff_1515_dead_prefab");
  // The delays all count from this call, so the last sound comes 9 seconds after it.
  for (const auto& [delay, sound] : kHammerSounds) MusicManage::Play2DEffMusicAbsolute(sound, delay);
  ShowEffect(deadEff, true);
}

void ZQ_Mjollnir::FinishEff() {
  REPLACEABLE(this);
  life.Free(std::exchange(deadEff, nullptr));
}
