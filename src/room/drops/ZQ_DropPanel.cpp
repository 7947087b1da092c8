/*
 * Shows rising amounts over the fish and keeps a marker on the fish that each gun of the player
 * has locked. Amounts come from pools sorted by kind: Start fills them, AddGoldNum and AddGold
 * take one out, and OnNumPlayOver puts it back when it has played. Update compares the locks in
 * the player node with the ones followed last, and hides, moves or glides each marker accordingly.
 * The markers need Start to have filled their list, and StepAside needs playerNode to have been
 * fetched by its caller.
 */
#include "room/drops/ZQ_DropPanel.h"

#include <algorithm>

#include "app/util/GlobalMethod.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/core/Clock.h"
#include "engine/core/Strings.h"
#include "engine/draw/Camera.h"
#include "engine/motion/WidgetTween.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "models/room/FishTypes.h"
#include "models/room/ShownMoney.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "net/session/GDUtil.h"
#include "room/ZQ_GameContain.h"
#include "room/fish/FishPrefabInfo.h"
#include "room/fish/shoal/ZQ_FishContain.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/bar/ZQ_OperationPanel.h"
#include "room/shots/Sights.h"

namespace {

constexpr double kLongestGlideGap = 0.5;  // seconds; a marker that was away for longer snaps onto its fish
constexpr float kGlideShare = 0.25f;      // of the way that is left, in each frame

// How an amount steps aside for others
constexpr float kLineHeight = 42;
// Half a line height, so two steps up or down just clear an amount that has not risen yet.
constexpr float kStepAside = 21;
constexpr float kLetterWidth = 22;
constexpr float kFarthestAside = 90;
constexpr float kFarthestInHeap = 400;  // of a special fish's victims
constexpr float kHighestNumber = 280;   // from the middle of the screen
constexpr float kButtonsAtSides = 98;

// The player's own gun, which no amount is to cover
constexpr float kTopOfGun = 205;  // below the middle of the screen
constexpr float kGunWidth = 130;

// Measuring each would cost memory, also where nothing is drawn.
float AboutAsWideAs(const UILabel& amount) { return kLetterWidth * str::Length(amount.Text()); }

// Where an amount of that width shows as a whole, as near to `place` as it can.
Vec3 Inside(Vec3 place, float width) {
  // The middle of the amount is clamped, hence half its width comes off. On a screen 1280 wide, an
  // amount of 132 may be centred up to (1280 - 132) / 2 - 98 = 476 to either side.
  const Vec2 reach((ZQ_GlobalData::GetScreenWidth() - width) / 2 - kButtonsAtSides, kHighestNumber);
  return {glm::clamp(Vec2(place), -reach, reach), place.z};
}

// For these fish PlaceMarkerIn3D asks for a point by gun number; for the others all guns share the
// main point.
bool HasAimPointForEachGun(int fishType) {
  using Types = FishTypes;
  return fishType == Types::g_iRuinKingKong || fishType == Types::g_iMachineRobotFish ||
         fishType == Types::g_iRongYanKun;
}

}  // namespace

void ZQ_DropPanel::Start() {
  REPLACEABLE(this);
  if (std::exchange(bStarted, true)) return;
  BasePanel::Start();
  m_iNeedHideAimIcon = 0;
  m_aimFishs = {aimFish0, aimFish1, aimFish2};
  for (const Ref<UISprite>& marker : m_aimFishs) {
    marker->gameObject->SetActive(false);
    m_arrAimFishTweens.push_back(marker->gameObject->GetAll<WidgetTween>());
  }
  // Decides which pools PreloadGoldNum fills, so it has to be set before that call.
  m_bEnergyRoom = getGlobalParam()->IsPowerRoom();
  PreloadGoldNum();
}

Ref<GameObject> ZQ_DropPanel::propContainTrans() {
  REPLACEABLE(this);
  if (!m_propContainTrans) m_propContainTrans = gameObject->Find("mask_tex_Panel");
  return m_propContainTrans;
}

Ref<ZQ_GameGlobalParam> ZQ_DropPanel::getGlobalParam() {
  REPLACEABLE(this);
  if (!globalParam) globalParam = GDUtil::GameGlobalParam();
  return globalParam;
}

// Asks again as long as the pointer is null, so an early caller may get null and must check, as
// Update does.
Ref<ZQ_GamePlayerNode> ZQ_DropPanel::getPlayerNode() {
  REPLACEABLE(this);
  if (!playerNode) playerNode = GDUtil::GamePlayerNode();
  return playerNode;
}

void ZQ_DropPanel::AddGoldNum(int64_t iGoldVal, int64_t iBetValue, Vec3 position, int iPos, bool bSpeKill) {
  REPLACEABLE(this, iGoldVal, iBetValue, position, iPos, bSpeKill);
  // The amount is the multiple times the bet: a multiple of 20 at a bet of 100 hands 2000 to
  // AsShown.
  const std::string text = "+" + GlobalMethod::GetGoldNumString(AsShown(iGoldVal * iBetValue), "，");
  const bool isOwn = iPos == getPlayerNode()->m_iTableNumExtra;
  using enum SingleNumType;
  const Ref<ZQ_SingleNum> number = GetSingleNum(m_bEnergyRoom ? NUM_ENERGY : isOwn ? NUM_GOLD : NUM_SILVER);
  number->Show(*gameObject, iGoldVal, text, position + vY20, bSpeKill);
  // Measures the text and the start of the rise, so it has to follow Show.
  StepAside(*number, bSpeKill ? kFarthestInHeap : kFarthestAside);
}

// Fish that die together may lie in a heap, and each amount is to be read. All rise alike, so an older one is ahead,
// and comes back to where it began as the new one catches up.
void ZQ_DropPanel::StepAside(const ZQ_SingleNum& number, float farthest) const {
  const float width = AboutAsWideAs(*number.m_lab);
  const Vec3 wanted = Inside(number.m_tweenPos->from, width);
  const Vec3 gun = ZQ_GlobalData::GetPanelPos(kTopOfGun).at(playerNode->m_iTableNumExtra);
  // An older amount blocks the whole strip from where it began to where it is now, plus a line at
  // both ends. One that began at y 100 and has risen to 130 blocks places between 58 and 172.
  const auto isFree = [&](Vec3 place) {
    const bool coversOwnGun = place.y < gun.y && std::abs(place.x - gun.x) < (kGunWidth + width) / 2;
    return !coversOwnGun && std::ranges::none_of(numbers_, [&](const std::shared_ptr<ZQ_SingleNum>& other) {
      if (other.get() == &number || !other->_numGo || !other->_numGo->ActiveSelf()) return false;
      const Vec3 began = other->m_tweenPos->from, now = other->_numGo->LocalPosition();
      return place.y - now.y < kLineHeight && began.y - place.y < kLineHeight &&
             std::abs(began.x - place.x) < (AboutAsWideAs(*other->m_lab) + width) / 2;
    });
  };
  // The text starts with a plus sign, so the width is at least one letter and never zero here. For
  // three letters (66) and a reach of 90, this gives 4 rows and 1 column to either side.
  const int rows = ToInt(farthest / kStepAside), columns = ToInt(farthest / width);
  Vec3 nearest = wanted;
  // Zero makes the loop reject everything, so a free place is kept. If nothing free is found
  // within reach, the amount also stays where it was wanted and overlaps.
  float shortest = isFree(wanted) ? 0 : farthest;
  for (int row = -rows; row <= rows; ++row) {
    for (int column = -columns; column <= columns; ++column) {
      const Vec3 aside(width * column, kStepAside * row, 0), place = wanted + aside;
      // Comparing with >= keeps the first of equally near places; as rows run upwards from below,
      // the lower one wins a tie.
      if (glm::length(aside) >= shortest || place != Inside(place, width) || !isFree(place)) continue;
      nearest = place;
      shortest = glm::length(aside);
    }
  }
  // Both ends shift by the same way, so the length of the rise is unchanged. The replay makes the
  // tween start from the new place.
  const Vec3 moved = nearest - number.m_tweenPos->from;
  if (moved == Vec3(0)) return;
  number.m_tweenPos->from += moved;
  number.m_tweenPos->to += moved;
  number.m_tweenPos->Replay();
}

void ZQ_DropPanel::AddGold(GameObject& parent, int goldNum, Vec3 position, int ScaleLevel) {
  REPLACEABLE(this, parent, goldNum, position, ScaleLevel);
  const Ref<ZQ_SingleNum> number = GetSingleNum(m_bEnergyRoom ? SingleNumType::NUM_ENERGY : SingleNumType::NUM_GOLD);
  // Shows the bare multiple, such as +20倍, without multiplying by a bet or stepping aside for
  // others.
  number->Show(parent, goldNum, fmt::format("+{}倍", goldNum), position + vY20, false);
  number->SetScale(ScaleLevel);
}

void ZQ_DropPanel::AddSP(int64_t iAddSP, Vec3 vPos) {
  REPLACEABLE(this, iAddSP, vPos);
  ZQ_UIMediator::Instance()->OperationPanel()->OnAddSP(iAddSP);
}

void ZQ_DropPanel::PreloadGoldNum() {
  REPLACEABLE(this);
  using enum SingleNumType;
  for (const SingleNumType kind : m_bEnergyRoom ? std::vector{NUM_ENERGY} : std::vector{NUM_GOLD, NUM_SILVER}) {
    for (int i = 0; i < PRELOAD_SINGLENUM_COUNT; ++i) _singleNumsByType[kind].push_back(NewNumber(kind));
  }
}

Ref<ZQ_SingleNum> ZQ_DropPanel::NewNumber(SingleNumType kind) {
  // numbers_ owns the number for good, idle or not, and StepAside searches it for those on show.
  // The pools hold mere references.
  ZQ_SingleNum& number = *numbers_.emplace_back(std::make_shared<ZQ_SingleNum>(kind));
  number.Preload();
  number.OnPlayOver.Add({this, &ZQ_DropPanel::OnNumPlayOver});
  return &number;
}

Ref<ZQ_SingleNum> ZQ_DropPanel::GetSingleNum(SingleNumType numType) {
  REPLACEABLE(this, numType);
  std::vector<Ref<ZQ_SingleNum>>& idle = _singleNumsByType[numType];
  // A number made here joins the pool after its first showing, so the pool grows to the most that
  // were ever needed at once.
  if (idle.empty()) return NewNumber(numType);
  const Ref<ZQ_SingleNum> number = idle.back();
  idle.pop_back();
  return number;
}

void ZQ_DropPanel::OnNumPlayOver(ZQ_SingleNum& singleNum) {
  REPLACEABLE(this, singleNum);
  _singleNumsByType[singleNum.m_eNumType].push_back(&singleNum);
}

void ZQ_DropPanel::SetAimIconShowState(bool bState) {
  REPLACEABLE(this, bState);
  // A count rather than a flag: if two callers hide the markers and one shows them again, it
  // stands at 1 and they stay hidden.
  m_iNeedHideAimIcon += bState ? -1 : 1;
}

void ZQ_DropPanel::Update() {
  REPLACEABLE(this);
  if (!getPlayerNode()) return;
  for (int gun = 0; gun < ZQ_GamePlayerNode::kGuns; ++gun) FollowLock(gun);
}

void ZQ_DropPanel::FollowLock(int gun) {
  const int mainId = playerNode->m_iLockFishMainId[gun];
  const int subId = playerNode->m_iLockFishSubId[gun];
  if (mainId == 0 && subId == 0) return HideMarker(gun);
  if (mainId != m_iLastLockMainId[gun] || subId != m_iLastLockSubId[gun]) return MoveMarkerTo(gun, mainId, subId);
  m_aimFishs[gun]->gameObject->SetActive(m_iNeedHideAimIcon < 1);
  UpdateAim(gun, false);
}

void ZQ_DropPanel::HideMarker(int gun) {
  // Leaves the time alone while the marker is already hidden. If it were renewed in every frame
  // without a lock, the gap would never grow long enough to snap.
  if (!m_aimFishs[gun]->gameObject->ActiveSelf()) return;
  m_aimFishs[gun]->gameObject->SetActive(false);
  m_iLastLockMainId[gun] = 0;
  m_iLastLockSubId[gun] = 0;
  m_iLastLockFish[gun] = nullptr;
  m_fLastDisappearTime[gun] = Clock::RealNow();
}

void ZQ_DropPanel::MoveMarkerTo(int gun, int mainId, int subId) {
  const Ref<IFishEntity> fish = ZQ_FishContain::m_instance->GetFish(mainId, subId);
  // The new ids are not stored yet, so the next frame looks for the fish again.
  if (!fish) return;
  if (m_iNeedHideAimIcon < 1) m_aimFishs[gun]->gameObject->SetActive(true);
  // Has to be worked out before the last fish is overwritten below. A lock regained after 0.3
  // seconds glides, one after 0.6 snaps, and a direct change from fish to fish always glides.
  const bool snaps = !m_iLastLockFish[gun] && Clock::RealNow() - m_fLastDisappearTime[gun] >= kLongestGlideGap;
  m_iLastLockMainId[gun] = mainId;
  m_iLastLockSubId[gun] = subId;
  m_iLastLockFish[gun] = fish;
  if (snaps) {
    for (const Ref<WidgetTween>& tween : m_arrAimFishTweens[gun]) tween->Replay();
  }
  UpdateAim(gun, snaps);
}

void ZQ_DropPanel::UpdateAim(int iIndex, bool bDirectMove) {
  REPLACEABLE(this, iIndex, bDirectMove);
  const Ref<IFishEntity> fish = m_iLastLockFish.at(iIndex);
  const Ref<IFishAutoFireInfo> points = fish ? Sights::AimPointsOf(*fish) : nullptr;
  if (!points) return;
  if (ZQ_GlobalData::Is3DRoom()) return PlaceMarkerIn3D(iIndex, *points);

  Vec3 aim = points->GetAutoFirePos(getPlayerNode()->m_iLockFishTarget[iIndex]);
  // A zero vector stands for no point: first the locked part of the fish is tried, then its
  // general point, and failing both the marker stays put.
  if (aim == Vec3(0)) aim = points->GetAutoFirePos();
  if (aim == Vec3(0)) return;
  const ZQ_GameContain& driver = *ZQ_GameContain::Instance();
  const Vec3 place(Vec2(Sights::Carry(aim, *driver.m_fishCamera, *driver.m_uiCamera)), 0);
  GameObject& marker = *m_aimFishs[iIndex]->gameObject;
  // Gliding covers a quarter of the rest in each frame: a gap of 100 shrinks to 75, then to about
  // 56.
  marker.SetPosition(bDirectMove ? place : Lerp(marker.Position(), place, kGlideShare));
}

void ZQ_DropPanel::PlaceMarkerIn3D(int gun, const IFishAutoFireInfo& points) {
  const ZQ_GameContain& driver = *ZQ_GameContain::Instance();
  const Ref<GameObject> mainPoint = points.GetAutoFireTrans();
  if (!driver.m_mainCamera || !mainPoint) return;
  // UpdateAim has already made sure that this gun's last fish is not null.
  const bool hasOwnPoint = HasAimPointForEachGun(m_iLastLockFish[gun]->GetFishEntityData().FishID);
  const Vec3 aim = hasOwnPoint ? points.GetAutoFirePos(gun) : mainPoint->Position();
  GameObject& marker = *m_aimFishs[gun]->gameObject;
  marker.SetPosition(Sights::Carry(aim, *driver.m_mainCamera, *driver.m_uiCamera));
  // Carrying the point between cameras can leave a depth, so the marker is laid flat in its
  // parent.
  marker.SetLocalPosition({Vec2(marker.LocalPosition()), 0});
}
