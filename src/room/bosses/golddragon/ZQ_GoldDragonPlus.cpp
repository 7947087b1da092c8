/*
 * Sends a dragon across the room in passes of one clip each, and plays its death on an overlay of
 * the UI. SetFishInfo finds or builds the overlay and joins the pass that is under way;
 * NormalUpdate counts the passes and has SetSide turn the dragon for each new one. At the death
 * SetTimeFrame lays out the bombs, ToCenter takes a dragon's head from the pool, and the PlayEff
 * methods light up more groups of effects from stage to stage. HideFishPanel at last sends the
 * head to the killer's seat, and ReturnHead puts it back into the pool.
 */
#include "room/bosses/golddragon/ZQ_GoldDragonPlus.h"

#include "app/sound/PlaySound.h"
#include "assets/AssetsUtil.h"
#include "assets/OldGameObjectPool.h"
#include "data/FishMetaInfo.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/draw/LineRenderer.h"
#include "engine/motion/Tweens.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/reflect/Replaceable.h"
#include "engine/scene/Scene.h"
#include "models/room/RoomClock.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "room/bosses/BossHabits.h"
#include "room/fish/FishPrefabInfo.h"
#include "room/fish/ZQ_FishAnimManage.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/scores/FishScorePanel.h"
#include "room/hud/scores/ZQ_BombFishPanel.h"
#include "room/hud/scores/ZQ_ZhuanpanPanel.h"

namespace {

const FishMetaInfo kFishTypes(std::type_identity<ZQ_GoldDragonPlus>(), {186});

const std::string kOverlay = "ZQ_ui_jinlong";
const std::string kHead = "eff_longtou";
const std::string kGroups[] = {"ZQ_ui_jinlong_2/186_show_group1", "ZQ_ui_jinlong_2/186_show_group2",
                               "ZQ_ui_jinlong_2/186_show_group3"};

// Steps of the script
constexpr int kTitle = 40;
constexpr int kHeadAppears = 80;
constexpr int kFirstBomb = 100;
constexpr int kBetweenBombs = 80;
constexpr int kBlastAfterBomb = 45;
constexpr int kEndAfterBlast = 70;

// Seconds
constexpr float kHeadPerforms = 1.65f;
constexpr float kHeadPerformsLast = 0.75f;
constexpr float kRaysRestart = 0.5f;
constexpr float kExtraRays = 1;
constexpr float kHeadRidesPanel = 4;
constexpr float kHeadWaits = 2;
constexpr float kHeadFlies = 1.28f;
constexpr float kHeadShrinks = 0.75f;
constexpr float kFrameLingers = 1;
constexpr float kTrailRestarts = 1;

constexpr Vec3 kHeadPlace{0, 0, 333};
constexpr float kAboveWheel = 105;
constexpr int kLastSeatBelow = 1;

}  // namespace

bool ZQ_GoldDragonPlus::SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) {
  REPLACEABLE(this, fishGeneralInfo, parentObj);
  if (!PacedClips::SetFishInfo(fishGeneralInfo, parentObj)) return false;
  if (m_pAnimation) {
    loopTime = m_pAnimation->Length("swim0") / kClipSpeed;
    loopFrame = loopTime * kRoomStepsASecond;
  }
  // The zero test comes first because IsOnLastPass divides by loopFrame. A dragon already in its
  // last, incomplete pass is refused too.
  if (loopFrame <= 0 || IsOnLastPass()) return Refuse();
  FindOverlay();
  InitUIEff();
  if (!eff_jinlong_kong) eff_jinlong_kong = Part("eff_186_show/eff_fenwei");
  ShowEffect(eff_jinlong_kong, true);
  loopCount = ToInt(m_fNormalUpdateCountNum / loopFrame);
  passesOfEarlierRounds_ = 0;
  SetSide();  // starts the clip anew
  // Joins in the middle of a pass: 23 seconds in, with passes of 10, means 3 seconds into this
  // one, times kClipSpeed for the clip's own time. Before SetSide it would be lost.
  SetTime(std::fmod(m_fNormalUpdateCountNum / kRoomStepsASecond, loopTime) * kClipSpeed);
  return true;
}

void ZQ_GoldDragonPlus::FindOverlay() {
  // Looked up by name first, so that a later dragon reuses the overlay. A new one is renamed below
  // for this search to find it.
  UIEff = Scene::Find(kOverlay);
  if (UIEff) return;
  UIEff = AssetsUtil::Instantiate(kOverlay + "_prefab", ZQ_UIMediator::Instance()->m_centerAnchor);
  if (!UIEff) return;
  UIEff->name = kOverlay;
  if (const Ref<GameObject> head = Part(kHead)) OldGameObjectPool::AddPrefab(*head);
}

Ref<GameObject> ZQ_GoldDragonPlus::Part(const std::string& path) const { return UIEff ? UIEff->Find(path) : nullptr; }

void ZQ_GoldDragonPlus::InitUIEff() {
  REPLACEABLE(this);
  for (const std::string& group : kGroups) ShowEffect(Part(group), false);
}

void ZQ_GoldDragonPlus::SetTime(float time) {
  REPLACEABLE(this, time);
  if (m_pAnimation && m_pAnimation->Has("swim0")) m_pAnimation->State("swim0")->time = time;
}

void ZQ_GoldDragonPlus::SetSide() {
  REPLACEABLE(this);
  // Odd passes go the other way, and a player on the opposite side sees each pass turned round:
  // pass 1 is mirrored for an ordinary seat and not for an opposite one.
  const bool mirrored = (loopCount % 2 != 0) != myPlay->IsOppositePosition();
  if (!mirrored) m_pFishBodyInfo->SetLocalScale(Vec3(1));
  if (const Ref<GameObject> root = m_pFishBodyInfo->Find("root")) root->SetLocalEuler({0, mirrored ? 180 : 0, 0});
  m_pFishBodyInfo->SetLocalPosition(Vec3(0));
  Animations().Stop(*this, false);
  Animations().Play(*this, "swim0");
}

bool ZQ_GoldDragonPlus::IsOnLastPass() const {
  // The last pass is what the whole ones leave over. With 1000 steps of life and 300 a pass it is
  // 100 long, so this turns true when fewer than 100 steps remain, after three full passes.
  return m_iExistFrames - m_fNormalUpdateCountNum < std::fmod(static_cast<float>(m_iExistFrames), loopFrame);
}

void ZQ_GoldDragonPlus::NormalUpdate() {
  REPLACEABLE(this);
  ZQ_DeathEffectFish::NormalUpdate();
  if (IsDeadOrLeaving()) return;
  if (IsOnLastPass()) {
    if (!ZQ_GlobalData::s_bNeedNewerGuide) return HandleOutBoard();
    m_fNormalUpdateCountNum = 0;
  }
  // The step at which the present pass began, counted within this round. With 300 a pass and
  // loopCount 2 it is 600, and the next pass starts after step 900. A count below 600 means that
  // it was set back, which begins a new round.
  const float beginning = loopFrame * static_cast<float>(loopCount - passesOfEarlierRounds_);
  const bool beginsTrackAnew = m_fNormalUpdateCountNum < beginning;
  if (!beginsTrackAnew && m_fNormalUpdateCountNum - beginning <= loopFrame) return;
  if (!beginsTrackAnew && SpeedRate >= 2) {
    // At double speed or more no further pass begins: the clip plays out, then the dragon leaves.
    if (Animations().isPlay(*this, "swim0")) return;
    HandleOutBoard();
    return m_pFishBodyInfo->SetActive(false);
  }
  ++loopCount;
  // Makes the beginning 0 for the new round, while loopCount runs on so that the sides keep
  // alternating.
  if (beginsTrackAnew) passesOfEarlierRounds_ = loopCount;
  SetSide();
}

void ZQ_GoldDragonPlus::SetFishTransform() {
  REPLACEABLE(this);
  ZQ_DeathEffectFish::SetFishTransform();
  m_pFishBodyInfo->SetLocalPosition(pos);
}

bool ZQ_GoldDragonPlus::NeedRound() {
  REPLACEABLE(this);
  return false;
}

void ZQ_GoldDragonPlus::InitCollsion3dPoint() {
  REPLACEABLE(this);
  ZQ_DeathEffectFish::InitCollsion3dPoint();
  const auto outline = mPrefabInfo->GetInfo<IFishCollisionInfo>();
  for (int i = 1; i <= 10; ++i) {
    const Ref<GameObject> node = m_pFishBodyInfo->Find(fmt::format("root/Collsion{}_1", i));
    // The first missing number ends the outline, so nodes after a gap aren't added.
    if (!node) return;
    outline->AddCollisionTrans(node);
  }
}

void ZQ_GoldDragonPlus::InitAutoFire() {
  REPLACEABLE(this);
  AimAlong(*this, "root/autofire");
}

bool ZQ_GoldDragonPlus::SetAutoPosAsParent() {
  REPLACEABLE(this);
  return true;
}

void ZQ_GoldDragonPlus::GenDeadPos() {
  REPLACEABLE(this);
  m_lisDeadPosition.clear();
  for (const int i : {1, 3, 5, 7, 9}) {
    const Ref<GameObject> node = m_pFishBodyInfo->Find("root/Collision" + std::to_string(i));
    if (node) m_lisDeadPosition.push_back(node->Position());
  }
}

void ZQ_GoldDragonPlus::Destory() {
  REPLACEABLE(this);
  ZQ_DeathEffectFish::Destory();
  // The frame belongs to the overlay and not to the body, so it has to be hidden on its own, a
  // second later.
  if (eff_jinlong_kong) life.After(kFrameLingers, {this, &ZQ_GoldDragonPlus::HideJinLongKuang});
}

void ZQ_GoldDragonPlus::HideJinLongKuang() {
  REPLACEABLE(this);
  ShowEffect(eff_jinlong_kong, false);
}

void ZQ_GoldDragonPlus::SetTimeFrame() {
  REPLACEABLE(this);
  m_arrBombTempFrameIndex.clear();
  m_arrFishDeadTempFrameIndex.clear();
  // With three bombs the list gets steps 100 and 180, finalBombFrame is 260, the blasts come at
  // 145, 225 and 305, and the panel goes at 375. At least two bombs are needed, because back()
  // must not be called on an empty list.
  for (int i = 0; i < m_iRandomBombCount; ++i) {
    const int bomb = kFirstBomb + kBetweenBombs * i;
    m_arrFishDeadTempFrameIndex.push_back(bomb + kBlastAfterBomb);
    if (i < m_iRandomBombCount - 1) m_arrBombTempFrameIndex.push_back(bomb);
  }
  finalBombFrame = m_arrBombTempFrameIndex.back() + kBetweenBombs;
  HidePanelFram = m_arrFishDeadTempFrameIndex.back() + kEndAfterBlast;
  ShowPanelFrame = kTitle;
  ShowModelFrame = kHeadAppears;
}

void ZQ_GoldDragonPlus::ToCenter() {
  REPLACEABLE(this);
  // FindOverlay gave the pool this head when it built the overlay.
  longtou = OldGameObjectPool::GetGameObject(kHead);
  if (longtou) {
    longtou->SetActive(true);
    if (const Ref<ClipPlayer> entrance = longtou->Get<ClipPlayer>()) entrance->Play("eff_longtou_cx");
    longtou->SetParent(UIEff, Keep::Local);
    longtou->SetLocalPosition(kHeadPlace);
    longtou->SetLocalScale(Vec3(1));
    longtou_ani = longtou->Find<ClipPlayer>("longtou/longtou");
    if (longtou_ani) longtou_ani->Play("idle");
  }
  effLoop = Part("eff_186_show/eff_bd_1");
  eff_final_extra = Part("eff_186_show/eff_bd_2");
  eff_appear = Part("eff_186_show/eff_cx");
  for (const Ref<GameObject>& effect : {effLoop, eff_final_extra, eff_appear}) ShowEffect(effect, false);
}

void ZQ_GoldDragonPlus::PlayFirstEff() {
  REPLACEABLE(this);
  FirstEff = Part(kGroups[0]);
  SecondEff = Part(kGroups[1]);
  effFinal = Part(kGroups[2]);
  if (FirstEff) FirstEff->SetLocalPosition(Vec3(0));
  if (SecondEff) SecondEff->SetLocalPosition(Vec3(1));
  if (effFinal) effFinal->SetLocalPosition(Vec3(1));
  PlayLoopEff(0);
}

void ZQ_GoldDragonPlus::PlayLoopEff(int i) {
  REPLACEABLE(this, i);
  life.After(kHeadPerforms, {this, &ZQ_GoldDragonPlus::PlayBiaoYan1});
  // The first half of the bombs, rounded down, lights one group and the later ones two. Of five,
  // bombs 0 and 1 use PlayEff1, 2 and 3 use PlayEff2, and the final one lights all three through
  // PlayFinalEff.
  i < m_iRandomBombCount / 2 ? PlayEff1() : PlayEff2();
}

void ZQ_GoldDragonPlus::PlayFinalEff() {
  REPLACEABLE(this);
  PlayEff3();
  life.After(kHeadPerformsLast, {this, &ZQ_GoldDragonPlus::PlayBiaoYan2});
}

void ZQ_GoldDragonPlus::PlayEff1() {
  REPLACEABLE(this);
  RestartEffect(FirstEff);
  PlaySound("goldDragon_OS_11");
}

void ZQ_GoldDragonPlus::PlayEff2() {
  REPLACEABLE(this);
  RestartEffects({FirstEff, SecondEff});
  PlaySound("goldDragon_OS_22");
}

void ZQ_GoldDragonPlus::PlayEff3() {
  REPLACEABLE(this);
  RestartEffects({FirstEff, SecondEff, effFinal});
  PlaySound("goldDragon_OS_33");
}

void ZQ_GoldDragonPlus::PlayBiaoYan1() {
  REPLACEABLE(this);
  if (effLoop) {
    ShowEffect(effLoop, false);
    life.AfterUnscaled(kRaysRestart, {this, [this] { ShowEffect(effLoop, true); }});
  }
  if (!longtou_ani) return;
  longtou_ani->Play("biaoyan");
  longtou_ani->PlayQueued("idle");
}

void ZQ_GoldDragonPlus::PlayBiaoYan2() {
  REPLACEABLE(this);
  if (eff_final_extra) life.AfterUnscaled(kExtraRays, {this, [this] { ShowEffect(eff_final_extra, true); }});
  if (!longtou_ani) return;
  longtou_ani->Play("biaoyan2");
  longtou_ani->PlayQueued("idle");
}

void ZQ_GoldDragonPlus::HideFishPanel() {
  REPLACEABLE(this);
  ZQ_DeathEffectFish::HideFishPanel();
  if (longtou) FlyHeadAway();
}

// It travels to the killer's seat, with the score panel if that is still there.
void ZQ_GoldDragonPlus::FlyHeadAway() {
  // Paired with the Release in ReturnHead, so both ways below have to end there.
  life.Hold();
  const Ref<ZQ_UIMediator> ui = ZQ_UIMediator::Instance();
  if (const Ref<FishScorePanel> panel = ui->BombFishPanel()->GetFishPanel(m_iMainID)) {
    longtou->SetParent(panel->gameObject, Keep::World);
    life.AfterUnscaled(kHeadRidesPanel, {this, &ZQ_GoldDragonPlus::ReturnHead});
    return;
  }
  longtou->SetParent(UIEff, Keep::Local);
  // Seats 0 and 1 get the head 105 above their wheel, the others 105 below.
  const float above = m_iDeadPos <= kLastSeatBelow ? kAboveWheel : -kAboveWheel;
  const Vec3 seat = ui->ZhuanpanPanel()->getPostion(m_iDeadPos) + Vec3(0, above, 0);
  const Tween flight = Tweens::Sequence();
  // Two seconds of waiting, 1.28 of flight and 0.75 of shrinking make about 4, as long as the ride
  // on the panel.
  flight.AppendInterval(kHeadWaits);
  flight.Append(Tweens::LocalMove(*longtou, seat, kHeadFlies));
  flight.Append(Tweens::Scale(*longtou, Vec3(0.8f), kHeadShrinks).SetEase(Ease::OutBack));
  flight.OnComplete({this, &ZQ_GoldDragonPlus::ReturnHead});
  life.Keep(flight);
}

void ZQ_GoldDragonPlus::ReturnHead() {
  // Emptied first, so that a second call can't hand the same head back twice. The head moves under
  // the overlay again, or it would still hang on the score panel.
  if (const Ref<GameObject> head = std::exchange(longtou, nullptr)) {
    if (UIEff) head->SetParent(UIEff, Keep::Local);
    OldGameObjectPool::ReturnGameObject(*head);
  }
  longtou_ani = nullptr;
  life.Release();
}

void ZQ_GoldDragonPlus::FinishEff() {
  REPLACEABLE(this);
  ZQ_DeathEffectFish::FinishEff();
  for (Ref<GameObject>* effect : {&FirstEff, &SecondEff, &effFinal, &effLoop, &eff_final_extra, &eff_appear}) {
    // Hidden and not freed, since these are parts of the overlay, which stays for the next dragon.
    ShowEffect(std::exchange(*effect, nullptr), false);
  }
  InitUIEff();
}

bool ZQ_GoldDragonPlus::ShowSpecialUI() {
  REPLACEABLE(this);
  return true;
}

void ZQ_GoldDragonPlus::PlayAni(GameObject& obj, bool isplay) {
  REPLACEABLE(this, obj, isplay);
  for (const Ref<ClipPlayer>& player : obj.GetAllBelow<ClipPlayer>(Search::All)) {
    if (!isplay) {
      player->Stop();
      continue;
    }
    if (const Ref<ClipState> state = player->State("show")) {
      state->time = 0;
      state->speed = 1;
    }
    player->Play("show");
    for (const Ref<TrailRenderer>& trail : player->gameObject->GetAllBelow<TrailRenderer>(Search::All)) {
      // Off for a second while the clip jumps back to its start, so that the trail draws no streak
      // from its old place.
      ShowEffect(trail->gameObject, false);
      life.AfterUnscaled(kTrailRestarts, {trail, [trail] { ShowEffect(trail->gameObject, true); }});
    }
  }
}
