/*
 * Turns reward records into flying coins and items and recycles the finished ones. Update drains
 * the driver's records through AddProp, which picks AddGold or AddItem; these find the seat's
 * point and call Launch. Launch takes an idle drop of the right flight type or makes one, sets it
 * up and puts it in the live list. From then on Update steps it until its status is DESTROY and
 * moves it back to the idle lists. Clicks, delays and early endings go straight to the live drops.
 */
#include "room/drops/ZQ_PropContain.h"

#include "assets/AssetsUtil.h"
#include "data/profiles/PropCodes.h"
#include "data/profiles/ZQ_PropManage.h"
#include "data/profiles/collecting/ZQ_ArtifactProfiles.h"
#include "data/tables/ZQ_AchievementProfiles.h"
#include "engine/reflect/Replaceable.h"
#include "engine/scene/Scene.h"
#include "engine/widgets/UIAtlas.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "models/room/ZQ_GameTableItem.h"
#include "room/ZQ_GameContain.h"
#include "room/drops/CollectedItems.h"
#include "room/drops/ZQ_DropPanel.h"
#include "room/drops/ZQ_Gold.h"
#include "room/drops/ZQ_MultiItem.h"
#include "room/fish/shoal/ZQ_FishContain.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/scores/FishScorePanel.h"
#include "room/hud/scores/ZQ_BombFishPanel.h"
#include "room/hud/seat/ZQ_PlaneInfoPanel.h"
#include "ui/kit/ZQ_AtlasManager.h"

namespace {

using Param = ZQ_GameGlobalParam;
using Props = ZQ_PropManage;

constexpr int kGoldDropsAtStart = 45;
constexpr int kCoinsAtStart = 5;  // of each kind
constexpr const char* kIcons = "Atlas_ZQ_A_PropIcons";

// The order decides: a gift from the gods flies like a gem even if a later test would match it
// too.
Param::PropFlayClassType FlightOf(int propId) {
  if (Props::IsGodsGift(propId)) return Param::RED_GEM_FLAY;
  if (ZQ_AchievementProfiles::IsAchievementId(propId)) return Param::ACHIEVEMENT_FLY;
  if (ZQ_ArtifactProfiles::IsIllustrated(propId)) return Param::ILLUSTRATED_FLAY;
  return catalogue::IsWarhead(propId) ? Param::GUN_BASE_FLAY : Param::RED_GEM_FLAY;
}

// Must agree with the type that the class sets on itself, since finished drops are filed by that
// type. Flight types without a branch of their own become ZQ_RedGem.
std::shared_ptr<ZQ_PropBase> NewDrop(Param::PropFlayClassType flight) {
  if (flight == Param::GLOD_FLAY) return std::make_shared<ZQ_Gold>();
  if (flight == Param::ACHIEVEMENT_FLY) return std::make_shared<ZQ_AchievementItem>();
  if (flight == Param::ILLUSTRATED_FLAY) return std::make_shared<ZQ_IllstratedItem>();
  if (flight == Param::GUN_BASE_FLAY) return std::make_shared<ZQ_Porp_GunBase>();
  return std::make_shared<ZQ_RedGem>();
}

}  // namespace

ZQ_PropContain::ZQ_PropContain()
    : DropPanel(ZQ_UIMediator::Instance()->DropPanel()),
      m_propContain(DropPanel->gameObject),
      mDropParentTrans(DropPanel->propContainTrans()),
      m_propInUIContain(Scene::Find("ZQ_DropInUIPanel")) {
  // An object already in the scene is used as it stands; only a new one is placed and scaled here.
  if (!m_propInUIContain) {
    m_propInUIContain = AssetsUtil::Instantiate("ZQ_DropInUIPanel_prefab", m_propContain);
    m_propInUIContain->SetLocalPosition({0, 0, -20});
    m_propInUIContain->SetLocalScale(Vec3(1));
  }
  DropPanel->m_mouseClickCallBack = {this, &ZQ_PropContain::PropClick};
  REPLACEABLE(this);
}

// Fills the idle list with coin drops and the pool with coins, so that the first kills needn't
// create them all during play.
void ZQ_PropContain::Init() {
  REPLACEABLE(this);
  for (int i = 0; i < kGoldDropsAtStart; ++i) m_dicIdlePropBases.Add(Param::GLOD_FLAY, NewDrop(Param::GLOD_FLAY));
  WarmUp("gold_2_prefab");
  WarmUp("gold_3_prefab");
}

void ZQ_PropContain::WarmUp(const std::string& coinKey) {
  ZQ_GameContain& driver = *ZQ_GameContain::Instance();
  // All five are taken before any goes back. Returning each at once would let the pool hand out
  // the same coin again, and fewer would be made.
  std::array<Ref<GameObject>, kCoinsAtStart> coins;
  for (Ref<GameObject>& coin : coins) {
    coin = driver.GetGameObject(coinKey);
    coin->SetParent(mDropParentTrans, Keep::Local);
    coin->SetLocalScale(Vec3(1));
  }
  for (const Ref<GameObject>& coin : coins) driver.ReturnGameObject(coinKey, coin);
}

// Records come first, so a drop launched now also gets its first step in this call.
void ZQ_PropContain::Update() {
  REPLACEABLE(this);
  while (std::shared_ptr<PropGeneralInfo> record = ZQ_GameContain::Instance()->GetPropGeneralInfo()) AddProp(record);
  m_dicIdlePropBases.StepAndCollect(m_lisPropBases, [](ZQ_PropBase& drop) {
    drop.Update();
    // Read after the step, so a drop that ends in it is collected at once. The type names the idle
    // list it goes to.
    return drop.m_iDropPropStatus == ZQ_PropBase::DESTROY ? std::optional(drop.m_propFlayType) : std::nullopt;
  });
}

void ZQ_PropContain::AddProp(std::shared_ptr<PropGeneralInfo> generalInfo) {
  REPLACEABLE(this, generalInfo);
  if (!generalInfo) return;
  if (generalInfo->iPropId == Props::g_iVoskPoint) {
    AddGold(*generalInfo);
  } else if (Props::canBeInPhone(generalInfo->iPropId)) {
    AddItem(*generalInfo);
  }
  // The record goes back even if nothing was launched. It may then be filled anew, so a drop has
  // to copy what it needs during setup.
  ZQ_GameContain::Instance()->ReturnPropGeneral(generalInfo);
}

void ZQ_PropContain::AddItem(const PropGeneralInfo& generalInfo) {
  REPLACEABLE(this, generalInfo);
  const int propId = generalInfo.iPropId;
  // AddProp has sorted coins out already; this covers direct calls.
  if (propId == Props::g_iVoskPoint) return;
  // Illustrated props and achievements pass without an icon in the prop atlases; any other id
  // needs one.
  const bool hasLook = IsPropSpriExist(propId) || ZQ_ArtifactProfiles::IsIllustrated(propId) ||
                       ZQ_AchievementProfiles::IsAchievementId(propId);
  if (!hasLook) return;

  if (!tableItem()->IsSeat(generalInfo.iPos)) {
    return Log::Error("ZQ_PropContain.AddItem generalInfo.iPos --> {}", generalInfo.iPos);
  }
  const Ref<ZQ_GamePlayerNode> player = ShownPlayerAt(generalInfo.iPos);
  if (!player) return;
  // The display position, not the seat number, indexes the table of seat points below, so it is
  // checked separately.
  if (!ZQ_GameTableItem::IsRoomSeat(player->m_iDisplayPos)) {
    return Log::Error("ZQ_PropContain.AddItem tempPlayerNode.m_iDisplayPos --> {}", player->m_iDisplayPos);
  }
  // The body can be registered only after Launch, because setup clears the one from the drop's
  // last use.
  DropPanel->AddClick(
      Launch(FlightOf(propId), generalInfo, ZQ_PlaneInfoPanel::m_arrChangeGunPos[player->m_iDisplayPos]).GetBody());
}

void ZQ_PropContain::AddGold(const PropGeneralInfo& generalInfo) {
  REPLACEABLE(this, generalInfo);
  if (!tableItem()->IsSeat(generalInfo.iPos)) {
    return Log::Error("ZQ_PropContain.AddGold generalInfo.iPos ---> {}", generalInfo.iPos);
  }
  const Ref<ZQ_GamePlayerNode> player = ShownPlayerAt(generalInfo.iPos);
  // A false prop flies even without a player at the seat; the seat number then serves as the
  // display position.
  if (!player && !generalInfo.bIsFalseProp) return;
  const int displayPos = player ? player->m_iDisplayPos : generalInfo.iPos;
  if (!ZQ_GameTableItem::IsRoomSeat(displayPos))
    return Log::Error("ZQ_PropContain.AddGold displayPos ---> {}", displayPos);

  const Vec3 target =
      FliesToScorePanel(generalInfo) ? FishScorePanel::startPos : ZQ_PlaneInfoPanel::m_arrChangeGunPos[displayPos];
  Launch(Param::GLOD_FLAY, generalInfo, target);
}

// The coins of a kill without a killing fish, such as a storm's, have no panel to fly to.
bool ZQ_PropContain::FliesToScorePanel(const PropGeneralInfo& record) const {
  // The panel is a target only for a special fish's kill with a known killer, and only if none of
  // the tests below sends the coins to the seat.
  if (!record.bIsKilledBySpeFish || record.iKillerID < 0) return false;
  if (ZQ_UIMediator::Instance()->BombFishPanel()->SpecialBombFishCheck(record.iKillerID)) return false;
  const Ref<IFishEntity> killer = ZQ_FishContain::m_instance->GetFishByMainIDAndType(record.iKillerID, -1);
  // Both the type in the record and that of the killer found in the room must allow it. A killer
  // that is already gone counts as type 0.
  return !Param::IsUsingDefaultGoldEffectPos(record.m_iFishtype) &&
         !Param::IsUsingDefaultGoldEffectPos(killer ? killer->GetFishEntityData().FishID : 0);
}

ZQ_PropBase& ZQ_PropContain::Launch(Flight flight, const PropGeneralInfo& record, Vec3 seatPoint) {
  std::shared_ptr<ZQ_PropBase> drop = m_dicIdlePropBases.Take(flight);
  if (!drop) drop = NewDrop(flight);
  // The offset applies to each target: with its default, (100, -300, 0) becomes (100, -280, 0).
  drop->SetDropPropInfo(record, seatPoint + m_offsetPos, record.m_bIsShowInUI ? *m_propInUIContain : *mDropParentTrans);
  return *m_lisPropBases.emplace_back(drop);
}

// Leaves the list alone: Update removes a drop once its status is DESTROY, which for a
// ZQ_MultiItem comes only after its fade.
void ZQ_PropContain::AllDestroy() {
  REPLACEABLE(this);
  for (const auto& drop : m_lisPropBases) {
    if (drop->m_iDropPropStatus != ZQ_PropBase::DESTROY && dynamic_cast<ZQ_Item*>(drop.get())) drop->Destroy();
  }
}

void ZQ_PropContain::DelayAllItemDisappearTime(int seconds) {
  REPLACEABLE(this, seconds);
  for (const auto& drop : m_lisPropBases) drop->AddWaitClickTime(seconds);
}

void ZQ_PropContain::PickUpOwnItems() {
  for (const auto& drop : m_lisPropBases) {
    if (auto* item = dynamic_cast<ZQ_Item*>(drop.get()); item && item->m_bSelf) item->PickUpAtOnce();
  }
}

// There is no search for the clicked drop. Each one is offered the object, and the base class
// ignores it.
void ZQ_PropContain::PropClick(GameObject& go) {
  REPLACEABLE(this, go);
  for (const auto& drop : m_lisPropBases) drop->PickUp(&go);
}

// The answer is kept by icon id, whether yes or no, so a free card shares its entry with the
// ordinary one. The downloaded atlas is asked only if the local one lacks the icon.
bool ZQ_PropContain::IsPropSpriExist(int propId) {
  REPLACEABLE(this, propId);
  const int iconId = GetPropSpriId(propId);
  if (const auto known = m_bPropSprExistDic.find(iconId); known != m_bPropSprExistDic.end()) return known->second;
  const auto hasIcon = [&](const std::shared_ptr<UIAtlas>& atlas) {
    return atlas && !atlas->SpriteNames(fmt::format("prop_{}", iconId)).empty();
  };
  ZQ_AtlasManager& atlases = ZQ_AtlasManager::GetInstance();
  return m_bPropSprExistDic[iconId] =
             hasIcon(atlases.GetLocalAtlas(kIcons)) || hasIcon(atlases.GetDownloadAtlas(kIcons));
}

// The two free cards borrow the icons of their ordinary kinds; any other id is its own icon id.
int ZQ_PropContain::GetPropSpriId(int propId) const {
  REPLACEABLE(this, propId);
  if (propId == Props::m_sc_iFreeViolentCard) return Props::m_sc_iViolentCard;
  return propId == Props::m_sc_iFreeAvatarCard ? Props::m_sc_iAvatarCard : propId;
}
