/*
 * Moves the bull demon through his walk and supplies the poses, effects and step numbers of his
 * death script. In rooms that are neither 3D nor energy rooms he follows his own legs from
 * NormalUpdate; elsewhere UpdateTransform is hooked to the room's update. For the death,
 * SetTimeFrame lays out the steps and ToCenter picks his place in showPos, which
 * CheckPosCanExplosion then uses to limit where blasts may go. The Play methods show the attacks,
 * and FinishEff hides their effects and lets go of them.
 */
#include "room/bosses/bull/MagicCattleNew.h"

#include "app/sound/MusicManage.h"
#include "data/FishMetaInfo.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/reflect/Replaceable.h"
#include "room/ZQ_GameContain.h"
#include "room/bosses/BossHabits.h"
#include "room/fish/ZQ_FishAnimManage.h"
#include "room/fish/ZQ_FishEffFollow.h"

namespace {

const FishMetaInfo kFishTypes(std::type_identity<MagicCattleNew>(), {164});

// The legs of his walk
const std::vector<Vec3> kStarts = {{-13, -100, 4}, {11, -100, -8}};
// The three lists are matched by index: the second leg sets out at (11, -100, -8), where the first
// ends, and its heading is turned by 180 degrees.
const std::vector<Vec3> kEnds = {{11, -100, -8}, {-10, -100, 4}};
const std::vector<Vec3> kHeadings = {{-10, 130, 15}, {-10, -50, 15}};
constexpr float kStepsOfLeg = 480;
constexpr float kStride = 0.05f;

// Steps of the script
constexpr int kTitle = 40;
constexpr int kTakesPlace = 84;
constexpr int kFirstAttack = 85;
constexpr int kBetweenAttacks = 60;
constexpr int kBlastAfterAttack = 30;
constexpr int kLastBlastAfterBlast = 80;
constexpr int kEndAfterBlast = 70;

constexpr float kHitAfter = 1.5f;  // seconds
constexpr float kLastHitAfter = 2;

constexpr float kAside = 5;
constexpr float kAsideDepthInEnergyRoom = 7;

// Decides between the two ways of moving. SetFishInfo, RegisterUpdateEvent and NormalUpdate must
// agree on it, or he would be moved twice or not at all.
bool WalksByHimself() { return !ZQ_GlobalData::Is3DRoom() && !ZQ_GlobalData::IsEnergyRoom(); }

void Resize(const Ref<GameObject>& effect, float size) {
  if (effect) effect->SetLocalScale(Vec3(size));
}

void ShowTrail(const Ref<ZQ_FishEffFollowManager>& trail, bool shown) {
  if (trail) shown ? trail->Show() : trail->Hide();
}

void PlayHit(float delay) {
  MusicManage::Play2DEffMusic("niumowang_2", delay);
  MusicManage::Play2DEffMusic("niumowang_OS", delay);
}

}  // namespace

bool MagicCattleNew::SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) {
  REPLACEABLE(this, fishGeneralInfo, parentObj);
  if (!ZQ_DeathEffectFish::SetFishInfo(fishGeneralInfo, parentObj)) return false;
  // SetCenter enlarges the body to 1.2, so the size is set back for a new life.
  m_pFishBodyInfo->SetLocalScale(Vec3(1));
  if (WalksByHimself()) {
    arrStartPos = kStarts;
    arrEndPos = kEnds;
    arrRot = kHeadings;
    m_fOneTrackFrame = kStepsOfLeg;
    // The legs must be laid out before the walk begins. If it can't begin, the fish is refused
    // before any effect is looked up.
    if (!BeginWay(*this, kStride)) return Refuse();
  }
  FindEffects();
  ScaleEffects();
  return true;
}

void MagicCattleNew::FindEffects() {
  const GameObject& body = *m_pFishBodyInfo;
  FirstEff = body.Find("eff_dead2");
  effLoop = body.Find("eff_dead3");
  effFinal = body.Find("eff_dead4");
  eff_swim = body.Find<ZQ_FishEffFollowManager>("164/eff_swim");
  // This trail hangs below effFinal, so without that effect there is none to find.
  eff_swim_end = effFinal ? effFinal->Find<ZQ_FishEffFollowManager>("eff_swim_end") : nullptr;
  eff_standby = body.Find("eff_standy0");
  m_fishRender_1 = body.Find("164/164");
  m_fishRender_2 = body.Find("164/164_wuqi");
  ShowTrail(eff_swim, true);
  ShowEffects({eff_standby, FirstEff, effLoop, effFinal}, false);
  ShowEffects({m_fishRender_1, m_fishRender_2}, true);
}

// In flat rooms just the loop effect is resized. With depth it gets twice that size, 2.36 for
// 1.18, and the other two are doubled as well. The trail inside effFinal is halved to make up for
// its parent: 2 * 0.5 = 1.
void MagicCattleNew::ScaleEffects() {
  if (!ZQ_GlobalData::Is3DRoom()) return Resize(effLoop, 1.18f);
  Resize(FirstEff, 2);
  Resize(effLoop, 2.36f);
  Resize(effFinal, 2);
  Resize(eff_swim_end ? eff_swim_end->gameObject : nullptr, 0.5f);
}

void MagicCattleNew::RegisterUpdateEvent() {
  REPLACEABLE(this);
  if (!WalksByHimself()) ZQ_GameContain::Instance()->OnUpdate.AddOnce({this, &MagicCattleNew::UpdateTransform});
}

void MagicCattleNew::NormalUpdate() {
  REPLACEABLE(this);
  ZQ_DeathEffectFish::NormalUpdate();
  // Once he is dying or leaving the walk stops, so that it doesn't pull him from the place the
  // script gives him.
  if (WalksByHimself() && !IsDeadOrLeaving()) UpdateLocalTrack();
}

void MagicCattleNew::PlayDeadAni() {
  REPLACEABLE(this);
  ZQ_DeathEffectFish::PlayDeadAni();
  if (!ZQ_GlobalData::Is3DRoom()) SetFishSceneLayer(GetPerformSceneLayer());
}

void MagicCattleNew::HandleAddFreezeStatus() {
  REPLACEABLE(this);
  ZQ_DeathEffectFish::HandleAddFreezeStatus();
  ShowEffect(eff_standby, false);
}

void MagicCattleNew::OnPlaySwimAnim() {
  REPLACEABLE(this);
  ZQ_DeathEffectFish::OnPlaySwimAnim();
  // The standby effect belongs to the standing pose alone, so swimming and freezing both switch it
  // off.
  ShowEffect(eff_standby, false);
}

void MagicCattleNew::OnPlayStandbyAnim() {
  REPLACEABLE(this);
  ZQ_DeathEffectFish::OnPlayStandbyAnim();
  ShowEffect(eff_standby, true);
}

bool MagicCattleNew::ShowSpecialUI() {
  REPLACEABLE(this);
  return true;
}

// For four blasts the attacks come at 85, 145 and 205 and their blasts at 115, 175 and 235. The
// final attack follows at 265, its blast at 315 and the end at 385. The count must be at least 2,
// which LeastBombs asks for: with 1 the loop adds nothing, and back() would be called on an empty
// list.
void MagicCattleNew::SetTimeFrame() {
  REPLACEABLE(this);
  ShowPanelFrame = kTitle;
  ShowModelFrame = kTakesPlace;
  m_arrBombTempFrameIndex.clear();
  m_arrFishDeadTempFrameIndex.clear();
  for (int i = 0; i < m_iRandomBombCount - 1; ++i) {
    m_arrBombTempFrameIndex.push_back(kFirstAttack + kBetweenAttacks * i);
    m_arrFishDeadTempFrameIndex.push_back(m_arrBombTempFrameIndex.back() + kBlastAfterAttack);
  }
  // The last blast is counted from the blast before it, not from its own attack, and so comes 50
  // steps after finalBombFrame instead of the usual 30.
  m_arrFishDeadTempFrameIndex.push_back(m_arrFishDeadTempFrameIndex.back() + kLastBlastAfterBlast);
  finalBombFrame = m_arrBombTempFrameIndex.back() + kBetweenAttacks;
  HidePanelFram = m_arrFishDeadTempFrameIndex.back() + kEndAfterBlast;
}

void MagicCattleNew::ToCenter() {
  REPLACEABLE(this);
  m_pFishBodyInfo->SetActive(true);
  Animations().Play(*this, "standy3");
  // In flat rooms the side follows from the fish's id, even for left and odd for right, so the
  // same id gives the same side wherever the script runs.
  showPos = ZQ_GlobalData::Is3DRoom() ? 2 : m_iMainID % 2;
  SetPos();
}

void MagicCattleNew::SetPos() {
  REPLACEABLE(this);
  if (showPos == 2) return SetCenter();
  showPos == 0 ? SetLeft() : SetRight();
}

// Keeps the body's height and changes the rest. Left is x -5 with heading 90, right is x 5 with
// heading -90, so he is turned the opposite way on the other side.
void MagicCattleNew::StandAside(float x, float heading) {
  const float z = ZQ_GlobalData::IsEnergyRoom() ? kAsideDepthInEnergyRoom : 0;
  m_pFishBodyInfo->SetLocalPosition({x, m_pFishBodyInfo->LocalPosition().y, z});
  m_pFishBodyInfo->SetLocalEuler({-10, heading, 15});
}

void MagicCattleNew::SetLeft() {
  REPLACEABLE(this);
  StandAside(-kAside, 90);
}

void MagicCattleNew::SetRight() {
  REPLACEABLE(this);
  StandAside(kAside, -90);
}

void MagicCattleNew::SetCenter() {
  REPLACEABLE(this);
  GameObject& body = *m_pFishBodyInfo;
  if (const Ref<GameObject> model = body.Find("164")) model->SetLocalEuler({30, 0, 0});
  const bool lava = ZQ_GlobalData::IsRongYanRoom();
  const bool machine = ZQ_GlobalData::IsEnergyRoomNewUI();
  // The second number is a depth: it goes into z, while the height stays as it was for now.
  const Vec2 place = lava ? Vec2{0, 45} : machine ? Vec2{1, 12} : Vec2{0, 40};
  body.SetLocalScale(Vec3(1.2f));
  body.SetLocalPosition({place.x, body.LocalPosition().y, place.y});
  // Height is set in world space, whatever the parent's position. The world position must be read
  // after the local one is set, because x and z are taken over from it.
  const Vec3 world = body.Position();
  body.SetPosition({world.x, lava ? -98 : -90, world.z});
  body.SetLocalEuler({0, 180, 0});
}

// Blasts stay on the side he attacks: the right half when he stands left, the left half when he
// stands right, and smaller z than his own when he stands in the middle.
bool MagicCattleNew::CheckPosCanExplosion(Vec3 pos) {
  REPLACEABLE(this, pos);
  if (showPos == 2) return pos.z < m_pFishBodyInfo->Position().z;
  return showPos == 0 ? CheckIsRightPos(pos) : CheckIsLeftPos(pos);
}

void MagicCattleNew::PlayFirstEff() {
  REPLACEABLE(this);
  Animations().Play(*this, "dead2", "standy3");
  ShowEffect(FirstEff, true);
  PlayHit(kHitAfter);
}

void MagicCattleNew::PlayLoopEff(int i) {
  REPLACEABLE(this, i);
  Animations().Play(*this, "dead3", "standy3");
  RestartEffect(effLoop);
  PlayHit(kHitAfter);
}

void MagicCattleNew::PlayFinalEff() {
  REPLACEABLE(this);
  ShowTrail(eff_swim_end, true);
  ShowEffect(effFinal, true);
  Animations().Play(*this, "dead4");
  MusicManage::Play2DEffMusic("niumowang_1");
  PlayHit(kLastHitAfter);
  ShowTrail(eff_swim, false);
  // The body stays until the clip has run its full length; the effects live on until FinishEff.
  if (m_pAnimation) life.After(m_pAnimation->Length("dead4"), {this, &MagicCattleNew::HideFishBody});
}

void MagicCattleNew::HideFishBody() {
  REPLACEABLE(this);
  ShowEffects({m_fishRender_1, m_fishRender_2}, false);
}

void MagicCattleNew::FinishEff() {
  REPLACEABLE(this);
  ShowTrail(std::exchange(eff_swim_end, nullptr), false);
  // Each field is emptied as its effect is hidden. FindEffects fills them again at the next
  // SetFishInfo.
  for (Ref<GameObject>* effect : {&effLoop, &FirstEff, &effFinal}) ShowEffect(std::exchange(*effect, nullptr), false);
}
