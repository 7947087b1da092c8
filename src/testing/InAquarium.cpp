/*
 * Brings a test into the aquarium's scene through the lobby's fixture, acts there by presses and
 * taps, and compares the result with the server's record. That record can be edited directly,
 * which is why `Stock`, `RipenAll` and `SetLevel` belong before the scene is loaded. Most helpers
 * wait in simulated time and throw when a wait runs out, so that a test stops where it went wrong.
 */
#include "testing/InAquarium.h"

#include "data/global/ZQ_GlobalData.h"
#include "engine/draw/Camera.h"
#include "engine/input/Input.h"
#include "engine/scene/Scene.h"
#include "localserver/Calendar.h"
#include "net/InsideMsgUtil.h"
#include "pets/hud/ZQ_FPOperationPanel.h"
#include "pets/model/ZQ_FPGlobalParam.h"
#include "pets/protocol/ZQ_FPMsgType.h"
#include "pets/scene/ZQ_FPMainMediator.h"
#include "pets/scene/ZQ_FPSendingMsgPanel.h"
#include "pets/tank/ZQ_FishPetContain.h"
#include "pets/tank/ZQ_PetBase.h"

using pets::Me;

// The day's first entry is made on the server before the scene loads, so the client's own is no
// longer the first. The flag is 1 only while the scene comes up and then gets its former value
// back.
void BeforeAquarium::EnterAquarium() {
  BeginTheDay();
  const int usual = std::exchange(ZQ_GlobalData::IosCloseFunc, 1);
  EnterAsANewcomer();
  ZQ_GlobalData::IosCloseFunc = usual;
}

void BeforeAquarium::EnterAsANewcomer() {
  Scene::Load("ZQ_Fish_Pet");
  RunFrames(2);
  if (!RunUntil([] {
        // The panel may not exist yet in the first frames, hence the null check before its status
        // is read.
        const auto bar = Panels().m_pFPOperationPanel;
        return bar && bar->m_status == BasePanel::ALREADY_ENTER_SCREEN;
      })) {
    throw std::runtime_error("the aquarium takes no input");
  }
}

void BeforeAquarium::LeaveAquarium() {
  Press("return_btn");
  if (!RunUntil([] { return !AlertText().empty(); })) throw std::runtime_error("the aquarium doesn't ask");
  AnswerAlert();
  if (!RunUntil(LobbyTakesInput)) throw std::runtime_error("the aquarium doesn't lead to the lobby");
}

// Resetting `lastPetId` is what makes the new ids start at 1. The capacity only ever grows: five
// kinds raise a capacity of 3 to 5, while two leave it at 3.
void BeforeAquarium::Stock(const std::vector<int>& kinds) {
  localserver::Aquarium& aquarium = Kept();
  aquarium.kept.clear();
  aquarium.lastPetId = 0;
  aquarium.capacity = std::max<int>(aquarium.capacity, kinds.size());
  for (const int kind : kinds) aquarium.Adopt(kind);
}

void BeforeAquarium::RipenAll() {
  for (localserver::KeptPet& pet : Kept().kept) {
    pet.EatItsFill();
    pet.ripeAt = localserver::calendar::Now();
  }
}

// Asks the server directly in the user's name, past the client, whose model learns nothing of it.
void BeforeAquarium::BeginTheDay() {
  server.Ask(ZQ_FPMsgType::GET_AQUARIUM_INFO, XConvert::ToByte(GetAquariumReqDef{}), user.account.id, user.token);
}

void BeforeAquarium::SetLevel(int level) {
  BeginTheDay();
  Kept().level = level;
}

ZQ_FPMainMediator& BeforeAquarium::Panels() { return *ZQ_FPMainMediator::Instance(); }

ZQ_PetBase& BeforeAquarium::Pet(int id) { return *ZQ_FishPetContain::Instance()->GetPetBySeqId(id); }

void BeforeAquarium::Tap(int petId) {
  const Vec2 pixel = Camera::Main()->WorldToScreenPoint(Pet(petId).GetCenterPoint()->Position());
  // Press and release are both queued at one pixel before the input is delivered, which makes them
  // a tap.
  Input::FeedPointer(pixel, true);
  Input::FeedPointer(pixel, false);
  DeliverInput();
}

void BeforeAquarium::Receive(int type, const Bytes& reply) {
  InsideMsgUtil::SendNetMsg(type, reply, pets::Params().m_strKey);
}

void BeforeAquarium::PressAndWait(std::string_view name) {
  constexpr double kLongestEntrance = 0.45;
  if (!RunUntil([=] { return CanPress(name); })) throw std::runtime_error(fmt::format("{} can't be pressed", name));
  Press(name);
  RunSeconds(kLongestEntrance);
}

// Gives an empty text when no alert comes in time, rather than throwing. The text is read before
// the answer, since the alert closes with it.
std::string BeforeAquarium::TakeAlert(std::string_view button) {
  if (!RunUntil([] { return !AlertText().empty(); })) return "";
  const std::string text = AlertText();
  AnswerAlert(button);
  return text;
}

void BeforeAquarium::Settle() {
  constexpr double kLongestSeconds = 60;
  RunSeconds(0.7);  // for a queued request to leave, and a tipped bag to drop its pellets
  if (!RunUntil([] { return Panels().IsSettled(); }, kLongestSeconds))
    throw std::runtime_error("the aquarium doesn't settle");
}

// Settling comes first, as the server's record and the client's model may differ while requests or
// drops are under way.
void BeforeAquarium::ExpectAgreement() {
  Settle();
  const localserver::Aquarium& kept = Kept();
  const ZQ_FPPlayerNode& me = Me();
  EXPECT_EQ(me.m_iFishMoney, kept.money);
  EXPECT_EQ(me.m_iAquariumLevel, kept.level);
  EXPECT_EQ(me.m_iAquariumExp, kept.experience);
  EXPECT_EQ(me.m_iAquariumCapacity, kept.capacity);
  if (!me.IsVisiting()) {
    EXPECT_EQ(TextOf("fish_money_lab"), std::to_string(kept.money));
    EXPECT_EQ(TextOf("self_info_part/level_lab"), std::to_string(kept.level));
    EXPECT_EQ(ZQ_FishPetContain::Instance()->GetAllCurPet().size(), kept.KindsInBowl().size());
  }

  // The maps are compared whole, so entries with a count of 0 are left out: 5 with 0 and 6 with 2
  // become just 6 with 2.
  std::map<int, int> props;
  for (const auto [id, count] : me.m_lisFishPetProp) {
    if (count != 0) props[id] = count;
  }
  EXPECT_EQ(props, kept.props);

  EXPECT_EQ(me.GetAllFishPetNum(), std::ssize(kept.kept));
  // Of the state only being hungry or not is compared, along with the kind, growth, harvest time
  // and energy.
  const auto lasting = [](const FishPetSimpleInfoDef& pet) {
    return std::tuple(pet.iFishId, pet.iFishGrowPeriod, pet.iHarvestTime, pet.iEnergy, pet.iFishState == HUNGRY_STATUS);
  };
  for (const localserver::KeptPet& pet : kept.kept) {
    // The server's record decides which of the two maps is searched, so a pet that the client
    // keeps in the wrong place counts as unknown. That ends the comparison at once.
    const auto known = FindRecord(pet.IsInBowl() ? me.m_dicFishPetInBowl : me.m_dicFishPetInWarehouse, pet.record.iUId);
    ASSERT_TRUE(known) << "pet " << pet.record.iUId;
    EXPECT_EQ(lasting(*known), lasting(pet.record)) << "pet " << pet.record.iUId;
  }
}
