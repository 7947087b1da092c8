// The eight guides, in the order in which a newcomer meets them. Each begins at step 1.
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_PropManage.h"
#include "data/profiles/pets/ZQ_AquariumInfoProfiles.h"
#include "data/profiles/pets/ZQ_FishPetProfiles.h"
#include "engine/draw/Camera.h"
#include "engine/draw/Screen.h"
#include "engine/widgets/UISprite.h"
#include "pets/guide/ZQ_FPNewGuiderPanel.h"
#include "pets/hud/HarvestItem.h"
#include "pets/hud/PanelFrame.h"
#include "pets/hud/ZQ_FPAquariumPanel.h"
#include "pets/hud/ZQ_FPFishInfoPanel.h"
#include "pets/hud/ZQ_FPOperationPanel.h"
#include "pets/kit/PetWidgets.h"
#include "pets/model/PetRules.h"
#include "pets/model/ZQ_FPPlayerNode.h"
#include "pets/scene/ZQ_FPMainMediator.h"
#include "pets/ship/ZQ_FPShipTaskEntryPanel.h"
#include "pets/shop/ZQ_FPShopPanel.h"
#include "pets/tank/ZQ_FishPetContain.h"
#include "pets/tank/ZQ_PetBase.h"

using pets::GuideMessage;
using pets::Me;
using pets::SendGuideMessage;

namespace {

using Panel = ZQ_FPNewGuiderPanel;

// RunHarvestStep counts up through the first five, so their values must follow one another. The
// last is set only by ResumeHarvest.
enum HarvestStep { kWelcome = 1, kPresent, kTheyAreRipe, kChooseFirstPet, kTapFirstPet, kTapOtherPets = 7 };
constexpr int kFeeding = 4;  // the feed guide's step once the button has been pressed

constexpr int kGuidedKind = 154;
constexpr int kUntouchedFood = 10;
// With half a second for each wait, the guide gives up on the gem after ten seconds.
constexpr int kMostWaitsForTheGem = 20;
constexpr double kWaitForTheGem = 0.5;
constexpr double kFeedingSeconds = 2;

// Where the templates have what the guide points at. The x of those at an edge counts from that edge.
constexpr Vec2 kReturnButton{-57, 304};
constexpr Vec2 kBackpackButton{-57, -142};
constexpr Vec2 kShopButton{-57, 187};
constexpr Vec2 kExchangeButton{-57, -33};
constexpr Vec2 kFoodButton{-136, -248};
constexpr Vec2 kBowl{83, 301};
constexpr Vec2 kShipButton{58, 146};
constexpr Vec2 kExchangeInBackpack{-200, -185};
constexpr Vec2 kGoldOffer{242, -30};
constexpr Vec2 kGoldOfferSize{220, 340};
constexpr Vec2 kGoldOfferButton{242, -230};
constexpr Vec2 kExpandButton{95, -210};
constexpr Vec2 kGuidedKindInShop{-30, 30};
constexpr Vec2 kBuyButton{0, -150};

// g_iScreenW counts as half the panel's width, see PlaceOf. If it is 640, an x of -57 becomes 583
// here, and 58 becomes -582 at the left edge.
Vec2 AtRightEdge(Vec2 place) { return place + Vec2(ZQ_GlobalData::g_iScreenW(), 0); }
Vec2 AtLeftEdge(Vec2 place) { return place - Vec2(ZQ_GlobalData::g_iScreenW(), 0); }

// Turns the pet's pixel into a share of the screen, measures that from the middle and stretches it
// to the panel. With g_iScreenW at 640, a pet at three quarters of the width and half the height
// is at (320, 0). The place isn't followed afterwards, so the pet has to stand still.
Vec2 PlaceOf(const ZQ_PetBase& pet) {
  const Vec2 pixel = Camera::Main()->WorldToScreenPoint(pet.GetCenterPoint()->Position());
  return (pixel / Screen::Size() - 0.5f) * Vec2(2 * ZQ_GlobalData::g_iScreenW(), pets::kPanelFrame.y);
}

// Takes the first match in the container's order, or null if there is none. With withGem only a
// pet whose first extra drop is the moonstone will do.
Ref<ZQ_PetBase> FirstRipePet(bool withGem) {
  for (const auto& [id, pet] : ZQ_FishPetContain::Instance()->GetAllCurPet()) {
    if (pet->GetCurPetStatus() != HARVEST_STATUS) continue;
    if (!withGem || pet->m_petInfo->iExtraDropId1 == pets::kMoonstone) return pet.get();
  }
  return nullptr;
}

// As the offer beside the text has it.
std::string OfferedGold() {
  const auto offer = ZQ_AquariumExchangeProfiles::getExchangeInfoByGainId(pets::kGold);
  return ZQ_PropManage::getItemNumText(pets::kGold, FieldOr(offer, &AquariumExchangeInfo::iGainPropNum));
}

// Once what the pets have dropped has landed. A friend's harvest may have brought the experience before, but the level
// comes with the next drop.
bool ReachesTheSecondLevel() {
  int dropped = 0;
  for (const auto& item : ZQ_FPMainMediator::Instance()->m_pFPFishInfoPanel->m_listHarvestItems) {
    if (item->m_propInfo.iPropId == pets::kExperience) dropped += item->m_propInfo.iPropNum;
  }
  // With 80 of 100 points and two drops of 10 under way, 80 + 20 reaches the level. With 100 of
  // 100 and nothing dropped it doesn't, as no drop is left to bring the level.
  return Me().m_iAquariumLevel > 1 || (dropped > 0 && Me().m_iAquariumExp + dropped >= Me().m_iAquariumTotalExp);
}

}  // namespace

void ZQ_FPNewGuiderPanel::Init() {
  leave_area->gameObject->SetLocalPosition({AtRightEdge(kReturnButton), 0});
  if (CheckHarvestGuide()) Log::Info("show harvest guide");
}

// One guide may cut another short, which must leave no timer running and no pet paused.
void ZQ_FPNewGuiderPanel::Begin(Guide guide, Vec2 spot, Line line) {
  CancelLater(&Panel::ExchangeGuide);
  CancelLater(&Panel::AquariumInfoGuide);
  // The rare prop interrupts the harvest, which goes on afterwards with pets that must still be
  // standing under their spotlight.
  if (guide != kRareProp) SendGuideMessage(GuideMessage::PausePets, 0);
  m_iCurGuideType = guide;
  m_iCurStep = 1;
  // Has to come before ShowMaskObj and Say, since it hides what they show.
  ClearScreen();
  ShowMaskObj(spot);
  Say(line);
  EnterScene();
}

void ZQ_FPNewGuiderPanel::Finish() {
  EndGuiderMusic();
  pets::HideAtOnce(*this);
}

// Turns the page where no particular spot has to be pressed. At other steps a click here does
// nothing, and the player has to use the spotlight.
void ZQ_FPNewGuiderPanel::OnBlockerClick() {
  if (m_iCurGuideType == kHarvest && m_iCurStep <= kChooseFirstPet) {
    RunHarvestStep();
  } else if (IsAt(kRareProp, 3)) {
    // Takes the square spotlight away, which ResumeHarvest wouldn't do if it finds another ripe
    // pet.
    ClearScreen();
    SendGuideMessage(GuideMessage::RareProp, 3);
    ResumeHarvest();
  } else if (IsAt(kInfo, 2)) {
    SendGuideMessage(GuideMessage::CloseInfo);
    Finish();
  } else if (IsAt(kShip, 2)) {
    Finish();
  }
}

// The tap on the first pet starts the guide of the rare prop, and counts for that one too.
void ZQ_FPNewGuiderPanel::OnSpotlightClick() {
  if (IsAt(kHarvest, kTapFirstPet)) {
    SendGuideMessage(GuideMessage::TapPet, m_iCurPetSeqId);
    // Each first tap gets the full number of waits.
    m_iCheckExchangeGuideTime = 0;
    ExchangeGuide();
  } else if (IsAt(kHarvest, kTapOtherPets)) {
    // The tap goes out before the search, which looks through the pets' present states for the
    // next ripe one.
    SendGuideMessage(GuideMessage::TapPet, m_iCurPetSeqId);
    GuideHarvset();
  }
  // Still off if ExchangeGuide has to wait for the gem, or if no ripe pet was left. If the gem was
  // there already, Begin has put the spotlight on the backpack, and this same click goes on to
  // OnRarePropClick.
  if (!mask_obj->ActiveSelf()) return;

  if (m_iCurGuideType == kRareProp) {
    OnRarePropClick();
  } else if (IsAt(kExpand, 1)) {
    SendGuideMessage(GuideMessage::Expand);
    // Not Finish: volumes that the harvest guide has lowered stay low until a guide ends through
    // Finish.
    pets::HideAtOnce(*this);
  } else if (m_iCurGuideType == kBuyPet) {
    OnBuyPetClick();
  } else if (IsAt(kFeed, 1)) {
    OnFeedClick();
  } else if (IsAt(kInfo, 1) || IsAt(kShip, 1)) {
    mask_obj->SetActive(false);
    // From here a click on the blocker ends the guide, see OnBlockerClick.
    m_iCurStep = 2;
    InsideMsgUtil::SendInsideMsg(m_iCurGuideType == kInfo ? ZQ_FPAquariumPanel::CALL_AQUARIUM_INFO_PANEL
                                                          : ZQ_FPShipTaskEntryPanel::CALL_AQUARIUM_SHIP_TASK_PANEL,
                                 0);
  } else if (m_iCurGuideType == kExchange) {
    OnExchangeClick();
  }
}

bool ZQ_FPNewGuiderPanel::CheckHarvestGuide() {
  if (Me().m_iAquariumLevel != 1 || ZQ_GlobalData::IosCloseFunc == 1) return false;
  m_iCurGuideType = kHarvest;
  // Whoever has experience has harvested before and skips the welcome and the present.
  m_iCurStep = Me().m_iAquariumExp != 0 ? kTheyAreRipe : kWelcome;
  BeginGuiderMusic();
  EnterScene();
  RunHarvestStep();
  return true;
}

// Runs one step and then counts on, so between two clicks m_iCurStep names the step that the next
// click will run. While the third line is on the screen it is already kChooseFirstPet.
void ZQ_FPNewGuiderPanel::RunHarvestStep() {
  if (m_iCurStep == kWelcome) {
    Say({"欢迎来到水族箱，在这里你可以打造属于你自己的梦幻海底世界！", "FP_NPC_OS_01"});
    SendGuideMessage(GuideMessage::ShowPetSigns, 0);
  } else if (m_iCurStep == kPresent) {
    Say({"现在送你2只小丑鱼，之后要记得在商店里购买和兑换新鱼苗哦！", "FP_NPC_OS_02"});
  } else if (m_iCurStep == kTheyAreRipe) {
    Say({"快看！小丑鱼已经进入收获状态了！可以对小丑鱼进行收获了！", "FP_NPC_OS_03"});
    SendGuideMessage(GuideMessage::ShowPetSigns, 1);
  } else {
    bg_spr->SetVisible(false);
    // The pets must stop before GuideHarvset measures where one of them is.
    SendGuideMessage(GuideMessage::PausePets, 1);
    GuideHarvset();
  }
  // Only after GuideHarvset, which still has to see kChooseFirstPet. If no pet was ripe, the count
  // also passes the last step that a click on the blocker runs, so a blocker that stays up ignores
  // clicks.
  ++m_iCurStep;
}

void ZQ_FPNewGuiderPanel::GuideHarvset() {
  // The first tap leads to the guide of the rare prop, so a pet that drops the moonstone is
  // preferred. Later taps take any ripe pet.
  Ref<ZQ_PetBase> pet = FirstRipePet(m_iCurStep == kChooseFirstPet);
  if (!pet) pet = FirstRipePet(false);
  if (pet) {
    m_iCurPetSeqId = pet->m_iPetSeqID;
    return ShowMaskObj(PlaceOf(*pet));
  }
  ClearScreen();
  SendGuideMessage(GuideMessage::PausePets, 0);
  if (!ReachesTheSecondLevel()) Finish();  // or else the blocker stays until the level-up leads to the next guide
}

// At kTapOtherPets a tap leads straight to the next pet and not to ExchangeGuide again.
void ZQ_FPNewGuiderPanel::ResumeHarvest() {
  m_iCurGuideType = kHarvest;
  m_iCurStep = kTapOtherPets;
  GuideHarvset();
}

// Calls itself by timer until the moonstone is in the player model. The first call and 19 later
// ones each start a wait, and the one after the twentieth wait gives up and resumes the harvest. A
// player who already owns a moonstone doesn't wait at all.
void ZQ_FPNewGuiderPanel::ExchangeGuide() {
  if (Me().PropCount(pets::kMoonstone) > 0) {
    return Begin(kRareProp, AtRightEdge(kBackpackButton),
                 {"运气太好了，你获得了一个稀有道具月光石，快去看一下它有什么作用吧！", "FP_NPC_OS_04"});
  }
  if (m_iCheckExchangeGuideTime >= kMostWaitsForTheGem) return ResumeHarvest();
  ++m_iCheckExchangeGuideTime;
  // While it waits, the type and step already belong to the rare prop, so a click on the blocker
  // can't run a harvest step.
  m_iCurGuideType = kRareProp;
  m_iCurStep = 1;
  ClearScreen();
  Later(&Panel::ExchangeGuide, kWaitForTheGem);
}

void ZQ_FPNewGuiderPanel::OnRarePropClick() {
  // Without a shell the click is dropped and the spotlight stays, so it can be pressed again
  // later.
  if (m_iCurStep == 1 && Me().PropCount(pets::kShell) > 0) {
    SendGuideMessage(GuideMessage::RareProp, 1);
    bg_spr->SetVisible(false);
    ShowMaskObj(kExchangeInBackpack);
    m_iCurStep = 2;
  } else if (m_iCurStep == 2) {
    // Hides the round spotlight too, so step 3 ends by a click on the blocker.
    ShowSquareMask(kGoldOffer, kGoldOfferSize);
    Say({fmt::format("集齐以下道具就可以兑换{}金币，多多养鱼就能获得更多金币哦！", OfferedGold())});
    SendGuideMessage(GuideMessage::RareProp, 2);
    m_iCurStep = 3;
  }
}

void ZQ_FPNewGuiderPanel::ExpandGuide() {
  Begin(kExpand, kExpandButton, {"恭喜你，你的鱼缸升级啦！现在快给你的水族箱扩容吧！", "FP_NPC_OS_06"});
}

void ZQ_FPNewGuiderPanel::BuyPetGuide() {
  Begin(kBuyPet, AtRightEdge(kShopButton),
        {"你的水族箱太单调啦，快去购买一些鱼苗来丰富你的水族箱吧！", "FP_NPC_OS_07"});
}

void ZQ_FPNewGuiderPanel::OnBuyPetClick() {
  const auto kind = ZQ_FishPetProfiles::GetFishPetAttri(kGuidedKind);
  // Checked at each of the three clicks, as the second hands the kind to the shop.
  if (!kind) return Finish();
  // The old step chooses the branch, while the member already stands at the next one.
  const int step = m_iCurStep++;
  if (step == 1) {
    InsideMsgUtil::SendInsideMsg(ZQ_FPOperationPanel::FP_CALL_FISH_SEED_SHOP_PANEL, 0);
    ShowMaskObj(kGuidedKindInShop);
  } else if (step == 2) {
    InsideMsgUtil::SendInsideMsg(ZQ_FPShopPanel::FP_CALL_BUY_FISH_PANEL, kind);
    ShowMaskObj(kBuyButton);
  } else {
    SendGuideMessage(GuideMessage::ConfirmPurchase);
    pets::HideAtOnce(*this);
  }
}

// The food must be exactly at 10, so the guide is no longer due once the amount has changed. When
// it returns false, a running guide is left untouched.
bool ZQ_FPNewGuiderPanel::CheckFeedGuide() {
  if (!Me().IsGuidedNewcomerWith(pets::kGuidedCapacity) || Me().GetFishFoodNum() != kUntouchedFood) return false;
  Begin(kFeed, AtRightEdge(kFoodButton), {"你的鱼儿已经饿了，快去给它们喂食吧！", "FP_NPC_OS_08"});
  return true;
}

void ZQ_FPNewGuiderPanel::OnFeedClick() {
  SendGuideMessage(GuideMessage::PressFood);
  ClearScreen();
  // Tells OnCancelFeedGuide that the feeding has begun; before this step it ignores the call.
  m_iCurStep = kFeeding;
  Later(&Panel::AquariumInfoGuide, kFeedingSeconds);
}

// Goes on to the next guide without waiting out the two seconds. Begin cancels the timer and
// changes the type, so neither the timer nor a second call here starts that guide again.
void ZQ_FPNewGuiderPanel::OnCancelFeedGuide() {
  if (m_iCurGuideType == kFeed && m_iCurStep >= kFeeding) AquariumInfoGuide();
}

void ZQ_FPNewGuiderPanel::AquariumInfoGuide() {
  Begin(kInfo, AtLeftEdge(kBowl), {"在这里就可以查看鱼儿当前的状态哦！", "FP_NPC_OS_12"});
}

void ZQ_FPNewGuiderPanel::ShipTaskGuide() {
  Begin(kShip, AtLeftEdge(kShipButton), {"这里可以完成任务获取丰厚奖励，赶快去准备货物吧！"});
}

void ZQ_FPNewGuiderPanel::CanExchangeGuide() {
  Begin(kExchange, AtRightEdge(kExchangeButton), {"恭喜您获得了足够的材料，现在就去兑换金币吧！"});
}

void ZQ_FPNewGuiderPanel::OnExchangeClick() {
  // Counts first: the first click sends 2 and moves the spotlight to the offer's button, the
  // second sends 3 and ends the guide.
  SendGuideMessage(GuideMessage::ExchangeGuide, ++m_iCurStep);
  m_iCurStep == 2 ? ShowMaskObj(kGoldOfferButton) : Finish();
}
