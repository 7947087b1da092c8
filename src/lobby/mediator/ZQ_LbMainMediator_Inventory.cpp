/*
 * Handles the replies that change what the player owns: inventory, sales, purchases, skills,
 * merges, icons and artifacts. The route table ties message types to mediator methods, which read
 * the record, stop if there is none to use, and then bring the panels up to date. Panels that
 * asked for the inventory before opening leave a flag behind; an inventory reply opens one of
 * them, and a refused or unanswered request clears the flags. Returning from a game goes through
 * the same inventory handler with an empty message.
 */
#include "app/sound/PlaySound.h"
#include "data/global/GlobalHelpers.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/rules/UsedProps.h"
#include "engine/reflect/Json.h"
#include "engine/reflect/Replaceable.h"
#include "lobby/account/ZQ_LbChooseImagePanel.h"
#include "lobby/backpack/ZQ_LbBackPackPanel.h"
#include "lobby/home/ZQ_LbChooseScenePanel.h"
#include "lobby/home/ZQ_LbLeftMenuPanel.h"
#include "lobby/home/ZQ_LbPlayMainPanel.h"
#include "lobby/mediator/LobbyRoutes.h"
#include "lobby/mediator/MA_ExchangeInfo.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/merging/ZQ_LbMergePanel.h"
#include "lobby/safe/ZQ_LbSafePanel.h"
#include "lobby/scene/Lobby.h"
#include "lobby/welfare/ZQ_LbPiggyYinhPanel.h"
#include "lobby/welfare/lb_fuliCenterPanel.h"
#include "models/lobby/BlockReader.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "net/records/lobby/AccountRecords.h"
#include "net/records/lobby/InventoryKinds.h"
#include "net/records/lobby/PropRecords.h"
#include "net/records/lobby/ShopRecords.h"
#include "net/records/lobby/TaskRecords.h"
#include "net/records/lobby/ZQ_LbMsgType.h"
#include "requests/ZQ_LbHttpMsgReq.h"
#include "trade/awards/ZQ_GetAwardPanel.h"
#include "trade/guns/ZQ_GunSystemPanel.h"
#include "trade/shop/ZQ_ShopPanel.h"
#include "ui/dialogs/ShowAlert.h"

using namespace lobby;

namespace {

bool BringsMoney(int packageType) {
  using namespace inventory;
  return global_data::IsOneOf(packageType, {kPropsAndMoney, kAllAndMoney, kOfThanksgiving});
}

// Copies the totals from Player() to the main panel, so Player() must already hold the new values.
void ShowMeans(ZQ_LbMainMediator& lobby) {
  lobby.PlayMainPanel()->SetMoney(Player().m_iMoney.gold);
  lobby.PlayMainPanel()->SetGem(Player().m_iIntegral());
}

void RebuildBackpack(ZQ_LbMainMediator& lobby) { lobby.BackPackPanel()->RefrushPropInfo(false); }

// At most one of the panels that wait for the inventory opens.
void OpenWaitingPanel(ZQ_LbMainMediator& lobby) {
  // The fields are read here instead of the getters, so that looking for a waiting panel does not
  // itself ask PanelRecipe for one.
  const Ref<ZQ_LbBackPackPanel> backpack = lobby.m_pLbBackPackPanel;
  // The backpack goes first, and its return also skips the refreshes at the end of this function.
  if (backpack && backpack->needAutoOpen) return backpack->SetVisible(true);
  if (ZQ_ShopPanel::autoOpen) {
    ZQ_ShopPanel::GetInstance()->DisplayChooseGun(0);
  } else if (lobby.m_pLbPiggyYinhPanel && lobby.m_pLbPiggyYinhPanel->needAutoOpen) {
    lobby.m_pLbPiggyYinhPanel->ShowPanel();
  } else if (lobby.m_LbSafePanel && lobby.m_LbSafePanel->autoOpen) {
    lobby.m_LbSafePanel->ShowPanel();
  }
  // Reached whether or not one of the panels above was opened. The backpack, safe and gun panels
  // are refreshed only if they exist already.
  if (backpack) RebuildBackpack(lobby);
  if (lobby.m_LbSafePanel) lobby.m_LbSafePanel->reFlashUI();
  if (ZQ_GunSystemPanel::IsInit()) ZQ_GunSystemPanel::GetInstance()->ShowProperty();
  lobby.fuliCenterPanel()->Refresh();
}

// Their request has come to nothing, and a later inventory must not open them.
void ForgetWaitingPanels(int type) {
  const Ref<ZQ_LbMainMediator> lobby = ZQ_LbMainMediator::Instance();
  // Refusals of other message types arrive here too and must leave the flags alone.
  if (type != ZQ_LbMsgType::GET_PROP_AND_EQUIPMENT || !lobby) return;
  ZQ_ShopPanel::autoOpen = false;
  if (lobby->m_pLbBackPackPanel) lobby->m_pLbBackPackPanel->needAutoOpen = false;
  if (lobby->m_pLbPiggyYinhPanel) lobby->m_pLbPiggyYinhPanel->needAutoOpen = false;
  // The exchange clears the flag and yields its old value, so the wait to enter a room is
  // cancelled only if the safe really was waiting.
  if (lobby->m_LbSafePanel && std::exchange(lobby->m_LbSafePanel->autoOpen, false)) {
    ZQ_LbChooseScenePanel::m_bWaitYinhMoneyEnterRoom = false;
  }
}
// The constant exists for its initializer: the comma expression adds the function to both events
// during static initialization, and its value is just the final true.
const bool kForgetsWaitingPanels =
    (ZQ_LbHttpMsgReq::OnRefused.Add(ForgetWaitingPanels), ZQ_LbHttpMsgReq::OnUnanswered.Add(ForgetWaitingPanels), true);

// The record in the reply's JSON. Bad JSON is logged, and gives nothing.
template <class Record>
std::optional<Record> JsonOf(const HandleNewArtifactRes& reply) {
  std::optional<Record> record;
  // The assignment happens only once the parse has returned, so a parse that throws leaves the
  // record empty.
  Guarded("an artifact reply", [&] { record = ParseJson<Record>(reply.json.View()); });
  return record;
}

// Takes the paid cards away and adds the received ones. The backpack is rebuilt last so that it
// shows both changes.
void ExchangeCards(ZQ_LbMainMediator& lobby, const MA_ExchangeInfo& exchange) {
  lobby.GetAwardPanel()->Display(
      {.type = GetAwardStruct::kGift, .awardId = {exchange.addCardId}, .awardNum = {exchange.addCardNum}});
  Player().UseProp(exchange.decrCardId, exchange.decrCardNum);
  Player().AddProp(exchange.addCardId, exchange.addCardNum, 0, 0);
  RebuildBackpack(lobby);
}

void TakeElixir(ZQ_LbMainMediator& lobby, const ZQ_LbMainMediator::ElixirData& elixir) {
  GetAwardStruct awards{.type = GetAwardStruct::kGift};
  // Ids and amounts are paired by position and the longer list is cut. With ids 0, 310, 1 and
  // amounts 9, 4 the player gets 9 of id 0 and 4 of id 310, and id 1 is dropped.
  for (size_t i = 0; i < std::min(elixir.addIds.size(), elixir.addNums.size()); ++i) {
    awards.awardId.push_back(elixir.addIds[i]);
    awards.awardNum.push_back(elixir.addNums[i]);
    Player().Grant(elixir.addIds[i], elixir.addNums[i]);
  }
  lobby.GetAwardPanel()->Display(awards);
  RebuildBackpack(lobby);
}

// A handler takes either the bytes of the reply or nothing, as the last two do.
const LobbyMediatorRoutes kRoutes = {
    {ZQ_LbMsgType::GET_PROP_AND_EQUIPMENT, &ZQ_LbMainMediator::HandleGetPropAndEquipmentRes},
    {ZQ_LbMsgType::PROP_OPEN, &ZQ_LbMainMediator::HandlePropOpenRes},
    {ZQ_LbMsgType::DAILY_GET, &ZQ_LbMainMediator::HandleDailyGet},
    {ZQ_LbMsgType::BUY_ITEM, &ZQ_LbMainMediator::HandleBuyItemRes},
    {ZQ_LbMsgType::HANDLE_LEARN_FISH_SKILL, &ZQ_LbMainMediator::HandleLearnFishSkillRes},
    {ZQ_LbMsgType::HANDLE_MERGE_SKILL_BOOK, &ZQ_LbMainMediator::HandleMergeRes},
    {ZQ_LbMsgType::CHANGE_ICON, &ZQ_LbMainMediator::HandleOnChangeIcon},
    {ZQ_LbMsgType::HANDLE_NEW_ARTIFACT, &ZQ_LbMainMediator::HandleUseElixir},
    {ZQ_LbMsgType::ON_QUIT_GAME, &ZQ_LbMainMediator::OnQuitGame},
    {ZQ_LbMsgType::ON_BACK_GAME, &ZQ_LbMainMediator::HandleOnBackGame},
};

}  // namespace

void ZQ_LbMainMediator::HandleGetPropAndEquipmentRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  // An empty message comes from the two game handlers below and refreshes the money whatever the
  // last package type was. Otherwise only the package types that bring money do.
  if (needUpdateMoney && (pMsg.empty() || BringsMoney(Player().m_iGetPackageType))) ShowMeans(*this);
  OpenWaitingPanel(*this);
  RefreshPropAndEquipmentResp();
  // Setting needUpdateMoney to false therefore holds back the money for one pass only.
  needUpdateMoney = true;
}

void ZQ_LbMainMediator::OnQuitGame() {
  REPLACEABLE(this);
  // Set before the inventory pass, whereas HandleOnBackGame sets its 1 after the pass.
  Player().hadGetItems = Player().hadGetWeapon = -1;
  HandleGetPropAndEquipmentRes({});
  if (m_pLbPiggyYinhPanel) m_pLbPiggyYinhPanel->Refresh();
  LeftMenuPanel()->OnGetPigYinhInfo();
  PlayMainPanel()->markLetter(ZQ_GlobalData::ifHasUnReadMail);
}

void ZQ_LbMainMediator::HandleOnBackGame() {
  REPLACEABLE(this);
  HandleGetPropAndEquipmentRes({});
  PlayMainPanel()->OnInfullSuccess();
  if (Player().m_iTotalInfullNum > 0) LeftMenuPanel()->OnInfullSuccess();
  Player().hadGetItems = Player().hadGetWeapon = 1;
}

void ZQ_LbMainMediator::HandlePropOpenRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  const auto sale = SuccessOf<PropOpenResDef>(pMsg);
  if (!sale) return;
  PlayMainPanel()->AddMoney(sale->iAwardValue);
  // The panel above takes the plain value, while the text shows it times CLIENT_BET. Widening to
  // 64 bits comes before the multiplication: if CLIENT_BET were 1,000, a value of 3,000,000 would
  // give 3,000,000,000, more than a 32-bit int can hold.
  ShowAlert(fmt::format("出售成功，获得{}金币", int64_t{sale->iAwardValue} * ZQ_GlobalData::CLIENT_BET));
  RebuildBackpack(*this);
}

void ZQ_LbMainMediator::HandleDailyGet(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  const auto relief = SuccessOf<DailyGetResDef>(pMsg);
  if (relief) LeftMenuPanel()->MoveMoney(relief->iReceiveGoldMoney);
}

void ZQ_LbMainMediator::HandleBuyItemRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  const auto purchase = SuccessOf<BuyItemResDef>(pMsg);
  if (!purchase) return;
  // The reply supplies only the item and its count; gold and gems are taken from Player().
  ShowMeans(*this);
  ZQ_ShopPanel::GetInstance()->OnBuyPropSuccess(purchase->iItemId, purchase->iItemNum);
}

void ZQ_LbMainMediator::HandleLearnFishSkillRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  // Nothing in the record is used beyond the fact that it reports success.
  if (!SuccessOf<LearnFishSkillResDef>(pMsg)) return;
  ShowAlert("学习成功！");
  RebuildBackpack(*this);
  PlaySound("learn_success");
}

void ZQ_LbMainMediator::HandleMergeRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  const auto merge = SuccessOf<MergeResDef>(pMsg);
  if (merge) MergePanel()->reflash(merge->iSuccessNum);
}

void ZQ_LbMainMediator::HandleOnChangeIcon(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  const auto change = SuccessOf<ChangeIconRes>(pMsg);
  if (!change) return;
  // Must be stored before the two redraws, which are not told the new icon.
  Player().m_iGender = change->iconType;
  PlayMainPanel()->updatePlayerSpr();
  ChooseImagePanel()->reflashIcons();
}

void ZQ_LbMainMediator::HandleUseElixir(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  const auto reply = RecordReader(pMsg).Read<HandleNewArtifactRes>();
  // The result type decides which record the JSON is parsed as. Any other type is ignored without
  // a log entry.
  if (reply.iResType == rules::kExchangeForCards) {
    if (const auto exchange = JsonOf<MA_ExchangeInfo>(reply)) ExchangeCards(*this, *exchange);
  } else if (reply.iResType == rules::kDrinkElixir) {
    if (const auto elixir = JsonOf<ElixirData>(reply)) TakeElixir(*this, *elixir);
  }
}
