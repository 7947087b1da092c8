/*
 * Moves gold and props between the player's bag and the safe box. ShowPanel makes sure that the
 * list of props is there; then both grids are filled from the player's model, with safeItems and
 * playerItems giving the ids in the order of the cells. A press goes through OnClick either to the
 * gold dialog, whose direction stays in m_bIsin until MoveGold reads it, or to PressCell, which
 * picks Withdraw or Deposit by the side of the cell. The code here alters no held amount itself:
 * it sends requests, and new figures show when a refill reads the model again.
 */
#include "lobby/safe/ZQ_LbSafePanel.h"

#include "app/sound/PlaySound.h"
#include "data/global/GlobalHelpers.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/PropCodes.h"
#include "data/profiles/ZQ_PropManage.h"
#include "engine/content/Template.h"
#include "engine/core/Strings.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UIEventRouter.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/controls/UIButton.h"
#include "engine/widgets/controls/UIInput.h"
#include "engine/widgets/controls/UIScrollView.h"
#include "lobby/backpack/ZQ_LbBackPackPanel.h"
#include "lobby/backpack/ZQ_LbPresentPanel.h"
#include "lobby/home/ZQ_LbChooseScenePanel.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/safe/SafeObjPropInfo.h"
#include "lobby/scene/Lobby.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "net/records/lobby/InventoryKinds.h"
#include "requests/ZQ_LbHttpMsgReq.h"
#include "ui/dialogs/ShowAlert.h"
#include "ui/kit/PanelSounds.h"

using global_data::BetDivisor;
using namespace lobby;

namespace {

using Props = ZQ_PropManage;

constexpr int kColumns = 3;
constexpr int kCellsOfAPage = 12;
constexpr double kSecondsAfterList = 0.1;
constexpr int64_t kMostAtOnce = 2'000'000'000;  // the request has room for 32 bits

// What a player reads when an amount of gold is refused.
struct GoldTexts {
  const char* prompt;
  const char* negative;
  const char* tooMuch;
  // A format with one {} in it, which MoveGold fills with the unit that an amount must be a
  // multiple of.
  const char* end;
};
constexpr GoldTexts kDepositTexts{"请输入您要存的金币数量......", "金币存入数量不能为负数",
                                  "存太多啦，您背包内可没有这么多金币哟！", "金币存入数量只能为{}的整数倍"};
constexpr GoldTexts kWithdrawTexts{"请输入您要取的金币数量......", "金币取出数量不能为负数",
                                   "取太多啦，您保险箱内可没有这么多金币哟！", "金币取出数量只能为{}的整数倍！"};

}  // namespace

void ZQ_LbSafePanel::Start() {
  REPLACEABLE(this);
  // When StartOnce answers false nothing below runs, so no second set of cells is made.
  if (!StartOnce(Grow{0.2f, kLinear, 0.01f}, Fade{0.2f})) return;
  inandout_panel = gameObject->FindDeep("inandout_panel");
  input = inandout_panel->FindDeep("input_bg")->Get<UIInput>();
  input_lab = input->label;
  leftScrollView = gameObject->FindDeep("left_scrollView")->Get<UIScrollView>();
  rightScrollView = gameObject->FindDeep("right_scrollView")->Get<UIScrollView>();
  inandout_panel->SetActive(false);
  right_item->SetVisible(false);
  left_item->SetVisible(false);
  CreateOnePageGoodsInfo();
  Hide();
}

void ZQ_LbSafePanel::CreateOnePageGoodsInfo() {
  REPLACEABLE(this);
  for (int i = 0; i < kCellsOfAPage; ++i) createBagObj();
  for (int i = 0; i < kCellsOfAPage; ++i) createSafeObj();
}

void ZQ_LbSafePanel::createBagObj() {
  REPLACEABLE(this);
  AddCell(bagList, SafeObjPropInfo::kBag, *right_item, *rightScrollView, {129, -125}, -119);
}

void ZQ_LbSafePanel::createSafeObj() {
  REPLACEABLE(this);
  AddCell(safeList, SafeObjPropInfo::kSafe, *left_item, *leftScrollView, {126, -125}, -116);
}

// The index is the length of the list before the new cell joins it, so place in the list and place
// in the grid agree. In the bag, index 4 is column 1 of row 1: x = 1 * 129 - 119 = 10 and y = 1 *
// -125 = -125.
void ZQ_LbSafePanel::AddCell(Cells& cells, int side, const UISprite& original, UIScrollView& view, Vec2 step,
                             float left) {
  const int index = cells.size();
  const Ref<GameObject> object = Clone(*original.gameObject, view.gameObject);
  object->SetActive(true);
  object->SetLocalScale(Vec3(1));
  object->SetLocalPosition({index % kColumns * step.x + left, index / kColumns * step.y, 0});
  const auto cell = std::make_shared<SafeObjPropInfo>(this);
  // PressCell reads this side later to tell a withdrawal from a deposit.
  cell->SafeOrSelf = side;
  cell->InitPropInfo(*object, index);
  AddClick(object);
  cells.push_back(cell);
}

// A hadGetItems of -1 means that the props must be fetched first. That call just leaves autoOpen
// set and sends the request; the panel opens when ShowPanel is called again with the list at hand.
void ZQ_LbSafePanel::ShowPanel() {
  REPLACEABLE(this);
  if (Player().hadGetItems == -1) {
    autoOpen = true;
    return ZQ_LbHttpMsgReq::SendGetPropAndEquipmentReq(inventory::kAll);
  }
  // The exchange reads and clears the flag in one step, so the short delay applies to the opening
  // that had to wait for the list and not to later visits.
  std::exchange(autoOpen, false) ? Later(&ZQ_LbSafePanel::AutoShowPanel, kSecondsAfterList) : AutoShowPanel();
}

void ZQ_LbSafePanel::AutoShowPanel() {
  REPLACEABLE(this);
  // Dropped before the refill, because Fill updates the cells and would otherwise draw the mark of
  // the last visit again.
  selectItemId = -1;
  reFlashUI();
  EnterScene();
  leftScrollView->ResetPosition();
  rightScrollView->ResetPosition();
  PlaySound("forge_show");
}

void ZQ_LbSafePanel::HidePanel() {
  REPLACEABLE(this);
  LeaveScene();
  PlayPanelCloseSound();
}

void ZQ_LbSafePanel::reFlashUI() {
  REPLACEABLE(this);
  reFlashSafe();
  reFlashBag();
}

void ZQ_LbSafePanel::reFlashSafe() {
  REPLACEABLE(this);
  safeItems.clear();
  for (const auto& [id, held] : Player().m_dicUserYinhProp) {
    // Gold goes in and out under g_iVoskPoint, as MoveGold shows, and has money_lab for its
    // amount, so it gets no cell.
    if (id != Props::g_iVoskPoint && held.iYinhNum > 0) safeItems.push_back(id);
  }
  Fill(safeList, safeItems, {this, &ZQ_LbSafePanel::createSafeObj});
  money_lab->SetText(std::to_string(Player().m_iYinhMoney * ZQ_GlobalData::CLIENT_BET));
}

void ZQ_LbSafePanel::reFlashBag() {
  REPLACEABLE(this);
  playerItems.clear();
  for (const auto& [id, held] : Player().m_dicUserProp) {
    const auto prop = Props::GetPropDes(id);
    // The null check has to stand first, since the operations are read from the description just
    // below. A prop that can be neither mailed nor presented stays out of the grid even if the
    // player holds it.
    if (!prop || held.iPropNum < 1 || !Props::CheckPropIfInPack(id)) continue;
    const auto& operations = prop->lisOperations;
    if (operations[catalogue::kMail] == 1 || operations[catalogue::kPresent] == 1) playerItems.push_back(id);
  }
  Fill(bagList, playerItems, {this, &ZQ_LbSafePanel::createBagObj});
}

// Adds cells until the ids fit and the last row is full, then empties the ones left over; cells
// are not removed. With 12 cells and 14 ids it grows to 15: cells 0 to 13 show a prop and cell 14
// is reset. addCell must append to this same list, or the loop would not end.
void ZQ_LbSafePanel::Fill(Cells& cells, const std::vector<int>& ids, const Action& addCell) {
  while (cells.size() < ids.size() || cells.size() % kColumns != 0) addCell();
  for (size_t i = 0; i < cells.size(); ++i) {
    i < ids.size() ? cells[i]->SetShowPropInfo(ids[i]) : cells[i]->ResetPropInfo();
    cells[i]->Update();
  }
}

void ZQ_LbSafePanel::OnClick(GameObject& pressed) {
  REPLACEABLE(this, pressed);
  if (pressed.Is(close_btn)) {
    // Cleared on this path and not in HidePanel, so code that calls HidePanel directly leaves the
    // flag as it was.
    ZQ_LbChooseScenePanel::m_bWaitYinhMoneyEnterRoom = false;
    return HidePanel();
  }
  if (pressed.Is(in_btn)) return OpenGoldDialog(true);
  if (pressed.Is(out_btn)) return OpenGoldDialog(false);
  if (pressed.Is(close_btn2)) {
    PlayPanelCloseSound();
    return inandout_panel->SetActive(false);
  }
  if (pressed.Is(ok_btn)) return MoveGold();
  for (const Cells* cells : {&safeList, &bagList}) {
    for (const auto& cell : *cells) {
      // An id of 0 stands for an empty cell, which does not answer a press.
      if (cell->m_iShowGoodsID != 0 && pressed.Is(cell->singleObjGoods)) return PressCell(*cell);
    }
  }
}

void ZQ_LbSafePanel::OpenGoldDialog(bool isDeposit) {
  PlayPanelOpenSound();
  m_bIsin = isDeposit;
  inandout_panel->SetActive(true);
  title_spr->SetVisible(isDeposit);
  title_spr_2->SetVisible(!isDeposit);
  // The old amount has to go, both for a new entry and to let the prompt set below appear in the
  // field.
  input->SetValue("");
  input->SetPlaceholder((isDeposit ? kDepositTexts : kWithdrawTexts).prompt);
  input->SetSelected(true);
}

// Checks the typed amount in the figures the player sees, then sends it divided by the unit. With
// a unit of 100, 250 is refused for its remainder of 50, while 300 goes out as 3. A refusal
// returns before the dialog is closed, so the player can correct the text.
void ZQ_LbSafePanel::MoveGold() {
  PlayButtonSound();
  const GoldTexts& texts = m_bIsin ? kDepositTexts : kWithdrawTexts;
  const auto amount = str::TryParse<int64_t>(input->GetValue());
  // The safe's figure is multiplied as in reFlashSafe, so the limit matches the amount shown in
  // money_lab.
  const int64_t available =
      m_bIsin ? Player().m_iMoney.GetClientGold() : Player().m_iYinhMoney * ZQ_GlobalData::CLIENT_BET;
  if (!amount) return ShowAlert("请输入数字！");
  if (*amount < 0) return ShowAlert(texts.negative);
  if (*amount == 0) return ShowAlert("请输入大于0的数量");
  const int64_t unit = BetDivisor();
  if (*amount > available) return ShowAlert(texts.tooMuch);
  // Must stand before the narrowing to int below: a quotient of at most 2,000,000,000 fits under
  // the 2,147,483,647 that 32 bits can hold.
  if (*amount / unit > kMostAtOnce) return ShowAlert("金币一次最多存取20亿！");
  if (*amount % unit != 0) return ShowAlert(fmt::format(fmt::runtime(texts.end), unit));
  const int gold = *amount / unit;
  m_bIsin ? ZQ_LbHttpMsgReq::SaveYinhPropReq(Props::g_iVoskPoint, gold)
          : ZQ_LbHttpMsgReq::GetYinhPropReq(Props::g_iVoskPoint, gold);
  inandout_panel->SetActive(false);
}

void ZQ_LbSafePanel::PressCell(const SafeObjPropInfo& cell) {
  // The first half of a double click may have taken the last of another prop out, and this one has moved up.
  if (UIEventRouter::IsHasty() && cell.m_iShowGoodsID != selectItemId) return;
  // Both fields are set before the cells update, and both grids are gone through, so that the
  // former mark disappears even if it was on the other side.
  selectItemId = cell.m_iShowGoodsID;
  selectType = cell.SafeOrSelf;
  for (const Cells* cells : {&safeList, &bagList}) {
    for (const auto& any : *cells) any->Update();
  }
  PlayButtonSound();
  const auto prop = Props::GetPropDes(selectItemId);
  if (!prop) return;
  selectType == SafeObjPropInfo::kSafe ? Withdraw(*prop) : Deposit(*prop);
}

// Takes out one batch, or what is left. With a batch of 10 and 4 in the safe the count is 4; if
// the bag holds 96 and iMaxNum is 99, the sum of 100 is refused. The sum is made in 64 bits so
// that it cannot overflow.
void ZQ_LbSafePanel::Withdraw(const PropDescription& prop) {
  const int64_t unit = ZQ_LbPresentPanel::getSingleTime(prop.iPropID);
  const int count = std::min(unit, Player().GetYinhProp(prop.iPropID));  // the last ones may be fewer
  const int64_t after = int64_t{Player().GetPropNum(prop.iPropID)} + count;
  if (after > prop.iMaxNum) return ShowAlert("背包道具已满！");
  ZQ_LbHttpMsgReq::GetYinhPropReq(prop.iPropID, count);
}

// Writes the chosen prop into the player's model, then checks the room in the safe and the stock
// in the bag. It sends no deposit itself: it opens the present panel, or first asks about the
// second password.
void ZQ_LbSafePanel::Deposit(const PropDescription& prop) {
  const int id = prop.iPropID;
  ZQ_LbPlayerNode& player = Player();
  player.m_iPresentType = ZQ_LbPresentPanel::kDeposit;
  player.m_iPresentPropID = id;
  player.m_iPresentUUID = 0;

  // A full batch is counted here, unlike in Withdraw: 95 in the safe and a batch of 10 exceed a
  // limit of 99.
  if (player.GetYinhProp(id) + ZQ_LbPresentPanel::getSingleTime(id) > prop.iMaxNum)
    return ShowAlert("保险箱道具已满！");
  // A result other than 0 is the size of the batch that the bag cannot supply, and it goes into
  // the message.
  if (const int batch = ZQ_LbPresentPanel::MissingBatch(prop, player.GetPropNum(id))) {
    return ShowAlert(fmt::format("{}个{}才可以存入，已有背包道具数量不足！", batch, prop.GetPropName()));
  }
  if (!player.m_bNeedPresentPwd) return Lobby().PresentPanel()->DisplayType(ZQ_LbPresentPanel::kDeposit);
  // Both flags go up before the request leaves, so that they are in place whenever its reply is
  // handled.
  player.m_bWaitPresent = waitForOpen = true;
  ZQ_LbHttpMsgReq::SendBindCodeReq();
}

// Works with month and day. For 20240315 to 20240510, 20 March passes because 20 >= 15, 10 April
// because month 4 lies between 3 and 5, and 11 May fails because 11 > 10.
bool ZQ_LbSafePanel::IsShowJigsawByTime() {
  REPLACEABLE(this);
  const DateTime now = DateTime::Local(Clock::WallMs() - Player().m_iDeltaTime * int64_t{1000});
  const MonsterGameInfo& activity = Player().m_monsterGameInfo;  // its dates are numbers of the form yyyymmdd
  const auto monthOf = [](int date) { return date / 100 % 100; };
  const bool hasBegun = now.day >= activity.iBeginTime % 100;
  const bool isNotOver = now.day <= activity.iEndTime % 100;
  const bool beginsNow = now.month == monthOf(activity.iBeginTime);
  const bool endsNow = now.month == monthOf(activity.iEndTime);
  // A bound counts just in its own month. If the activity begins and ends in the same month, both
  // days are checked.
  if (beginsNow || endsNow) return (!beginsNow || hasBegun) && (!endsNow || isNotOver);
  return now.month > monthOf(activity.iBeginTime) && now.month < monthOf(activity.iEndTime);
}
