/*
 * Lists what the player holds in a scrolling grid and shows the details of the chosen entry.
 * SetVisible first has missing props or weapons fetched, and otherwise opens the panel and calls
 * RefrushPropInfo, which rebuilds the id list, fills the squares and schedules the details for a
 * moment later. Update then keeps counts, scroll bar and selection in step with the player's data.
 * The selection is a prop id together with a uuid, which is 0 for plain props.
 */
#include "lobby/backpack/ZQ_LbBackPackPanel.h"

#include "app/sound/MusicManage.h"
#include "app/sound/PlaySound.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_PropManage.h"
#include "engine/content/Template.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/controls/UIButton.h"
#include "engine/widgets/controls/UIScrollView.h"
#include "engine/widgets/controls/UISlider.h"
#include "engine/widgets/layout/UIGrid.h"
#include "lobby/backpack/ObjPropInfo.h"
#include "lobby/boxes/ZQ_LbPropBox.h"
#include "lobby/home/ZQ_LbPlayMainPanel.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/scene/Lobby.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "net/records/lobby/InventoryKinds.h"
#include "requests/ZQ_LbHttpMsgReq.h"
#include "ui/kit/PanelSounds.h"

using namespace lobby;

namespace {

using Props = ZQ_PropManage;

// Leaves the grid a moment to settle before the details appear and an entry is selected.
constexpr double kSecondsToShowDetail = 0.1;
constexpr int kBackpack = 1;  // these two name the event to the home panel's script
constexpr int kClosed = 0;

// A coupon, and whatever else lasts a while, is listed until it has run out.
bool BelongsInBag(const PropInfoDef& held) {
  if (held.iPropNum < 1 || !Props::CheckPropIfInPack(held.iPropID)) return false;
  const auto entry = Props::GetPropDes(held.iPropID);
  // A prop without a catalogue entry can run out only as a coupon.
  const bool runsOut = Props::IsCouponsProp(held.iPropID) || (entry && entry->bHasLimitPeriod);
  return !runsOut || !Props::IsPropOverdue(held.iPropID);
}

}  // namespace

void ZQ_LbBackPackPanel::Start() {
  REPLACEABLE(this);
  // Ends a repeated call here, as it would add a second page of squares and another listener to
  // the bar.
  if (!StartOnce(Fade{0.1f})) return;
  singleGoods = goodsTable->gameObject->Find("singleGoods");
  // Serves only as the pattern for AddCell, which has to switch each copy on again.
  singleGoods->SetActive(false);
  show_detail = gameObject->FindDeep("show_detail");
  m_vecBtnPos = {BtnSell->gameObject->LocalPosition(), BtnMerge->gameObject->LocalPosition(),
                 BtnPresent->gameObject->LocalPosition()};
  BtnPresent_Spri = BtnPresent->gameObject->Find<UISprite>("lab");
  BtnMail_Spri = BtnMail->gameObject->Find<UISprite>("lab");
  btnUse_redPoint = BtnUse->gameObject->Find("hong_spr");
  btnUse_redPoint->SetActive(false);
  HideChoosePropShowInfo();
  scrollBar->onChange.Add({this, &ZQ_LbBackPackPanel::ScrollByBar});
  // One page is made in advance; RefrushPropInfo adds squares when the list outgrows it.
  for (int i = 0; i < GetOnePagePropNum(); ++i) AddCell();
  Hide();
}

UIScrollView& ZQ_LbBackPackPanel::View() const { return *goodsShowPanel->gameObject->Get<UIScrollView>(); }

// The bar also follows the view, which must not be stopped by that.
void ZQ_LbBackPackPanel::ScrollByBar() {
  constexpr float kSamePlace = 0.001f;
  const float place = scrollBar->GetValue();
  // Update copies the view's place to the bar, which reports the change back here. A difference of
  // 0.0005 is taken for that echo and ignored, while 0.01 is a real move of the bar.
  if (std::abs(View().DragAmount().y - place) > kSamePlace) View().SetDragAmount(0, place);
}

void ZQ_LbBackPackPanel::AddCell() {
  const Ref<GameObject> object = Clone(*singleGoods, goodsTable->gameObject);
  object->SetActive(true);
  const auto cell = std::make_shared<ObjPropInfo>(this);
  // Read before the square is added, so the first gets index 0 and the index is its place in the
  // list.
  cell->InitPropInfo(*object, m_listObjPropInfo.size());
  AddClick(object);
  m_listObjPropInfo.push_back(cell);
}

void ZQ_LbBackPackPanel::SetVisible(bool bVisible) {
  REPLACEABLE(this, bVisible);
  const ZQ_LbPlayerNode& player = Player();
  // -1 means that this part of the inventory hasn't been fetched. Closing never waits for it.
  if (bVisible && (player.hadGetItems == -1 || player.hadGetWeapon == -1)) {
    Log::Info("{}->{}", player.hadGetWeapon, player.hadGetItems);
    // Nothing opens in this call; the flag keeps the wish to open until the next call that gets
    // past here.
    needAutoOpen = true;
    // At least one of the two is -1 here, so equal values mean that both are missing. Otherwise
    // only the missing part is asked for.
    return ZQ_LbHttpMsgReq::SendGetPropAndEquipmentReq(player.hadGetItems == player.hadGetWeapon ? inventory::kAll
                                                       : player.hadGetItems == -1                ? inventory::kProps
                                                                                                 : inventory::kWeapons);
  }
  needAutoOpen = false;
  HideChoosePropShowInfo();
  if (ZQ_GlobalData::bMailOrPresentSend) {
    for (const Ref<UISprite>& caption : {BtnPresent_Spri, BtnMail_Spri}) caption->SetSpriteName("lw_backpack_btn_mail");
  }
  if (bVisible) {
    // Has to come before the refresh, which fills no squares while the panel is inactive.
    EnterScene();
    Player().m_bNewPack = false;
    RefrushPropInfo(true);
    View().ResetPosition();
    PlaySound("package_show");
  } else {
    LeaveScene();
    MusicManage::Stop2DEffMusicLoop();
    PlayPanelCloseSound();
    Lobby().PlayMainPanel()->HandlePanelOperation(kBackpack, kClosed);
  }
}

void ZQ_LbBackPackPanel::ListProps() {
  m_listPropID.clear();
  ZQ_LbPropBox& boxes = ZQ_LbPropBox::GetInstance();
  // The boxes are counted anew below; without this, each refresh would add them to the last total.
  boxes.ClearPropBoxCount();
  for (const auto& [id, held] : Player().m_dicUserVirtualProp) {
    if (BelongsInBag(held)) m_listPropID.push_back(id);
  }
  for (const auto& [id, held] : Player().m_dicUserProp) {
    // Read before this prop is added to the total. If the first kind brings the total to 3, the
    // second finds it above 0 and adds no further entry.
    const bool hadBoxes = boxes.PropBoxCount() > 0;
    if (boxes.InitPropBoxCount(id, held.iPropNum)) {
      // Stands for the boxes in place of their own ids, and CountOf answers it with their total.
      if (!hadBoxes) m_listPropID.push_back(Props::m_sc_iPropBox);  // all kinds are one entry
    } else if (BelongsInBag(held)) {
      m_listPropID.push_back(id);
    }
  }
}

void ZQ_LbBackPackPanel::RefrushPropInfo(bool bIntiPosition) {
  REPLACEABLE(this, bIntiPosition);
  Log::Info("reflash package");
  ListProps();
  Player().m_iGunSeatGuideId = 0;
  if (!gameObject->ActiveSelf()) return;  // it lists everything again when it opens, and only then are marks seen
  const auto isShort = [&] { return m_listObjPropInfo.size() < m_listPropID.size(); };
  // Completes the last row: with 4 columns, 21 props get 24 squares.
  const auto endsWithinRow = [&] { return m_listObjPropInfo.size() % m_iPropNormalCol != 0; };
  while (isShort() || endsWithinRow()) AddCell();

  for (size_t i = 0; i < m_listObjPropInfo.size(); ++i) {
    ObjPropInfo& cell = *m_listObjPropInfo[i];
    // Squares beyond the list are emptied but kept for later. The uuid is 0 because the list holds
    // only counted props.
    i < m_listPropID.size() ? cell.SetShowPropInfo(m_listPropID[i], 0) : cell.ResetPropInfo();
    // Brings the counts up at once instead of waiting for a frame, which would refresh them only
    // while needUpdateFrame is set.
    cell.Update();
  }
  goodsTable->Reposition();
  scrollBar->SetVisible(std::ssize(m_listObjPropInfo) > GetOnePagePropNum());
  show_detail->SetActive(false);
  gameObject->Find("dialog/nothing")->SetActive(m_listPropID.empty());
  // Leaves the details hidden, as there is nothing to select.
  if (m_listPropID.empty()) return;

  // Both are cancelled, so of several refreshes in quick succession only the last decides what is
  // shown.
  CancelLater(&ZQ_LbBackPackPanel::jumpToStart);
  CancelLater(&ZQ_LbBackPackPanel::laterShow);
  Later(bIntiPosition ? &ZQ_LbBackPackPanel::jumpToStart : &ZQ_LbBackPackPanel::laterShow, kSecondsToShowDetail);
  // Done now and not after the delay, since laterShow would otherwise select an entry that is no
  // longer held.
  if (SelectionIsGone()) ChooseFisrtGoods();
}

bool ZQ_LbBackPackPanel::SelectionIsGone() const {
  // A gun or wing is looked up by its uuid, as its id alone wouldn't tell one piece from another.
  if (m_iSelectUUID != 0) return !Player().m_dicEquipment.Find(m_iSelectUUID);
  return Player().GetPropNum(m_iSelectPropID) < 1;
}

void ZQ_LbBackPackPanel::jumpToStart() {
  REPLACEABLE(this);
  show_detail->SetActive(true);
  ChooseFisrtGoods();
  // Happens only the first time; later openings rely on the reset in SetVisible.
  if (openTime++ == 0) View().ResetPosition();
}

void ZQ_LbBackPackPanel::laterShow() {
  REPLACEABLE(this);
  show_detail->SetActive(true);
  // Selects the same entry again, so that its details reflect the refreshed data.
  SelectProp(m_iSelectPropID, m_iSelectUUID, true);
}

void ZQ_LbBackPackPanel::ChooseFisrtGoods() {
  REPLACEABLE(this);
  // Takes the first square that still has something in it; when none has, the selection stays as
  // it was.
  for (const auto& cell : m_listObjPropInfo) {
    if (CountOf(cell->m_iShowGoodsID) < 1) continue;  // a cell may still show what has just been used up
    m_iSelectIndex = cell->m_iIndex;
    return SelectProp(cell->m_iShowGoodsID, cell->m_iShowUUID, true);
  }
}

void ZQ_LbBackPackPanel::OnPress(GameObject& object, bool down) {
  REPLACEABLE(this, object, down);
  // Selects as soon as the finger goes down; the release does nothing.
  if (!down) return;
  const auto cell =
      std::ranges::find_if(m_listObjPropInfo, [&](const auto& c) { return object.Is(c->singleObjGoods); });
  // Presses on anything but a square end here.
  if (cell == m_listObjPropInfo.end()) return;
  m_iSelectIndex = (*cell)->m_iIndex;
  SelectProp((*cell)->m_iShowGoodsID, (*cell)->m_iShowUUID, false);
}

void ZQ_LbBackPackPanel::Update() {
  REPLACEABLE(this);
  scrollBar->SetValue(View().DragAmount().y);
  if (needUpdateFrame) {
    for (const auto& cell : m_listObjPropInfo) cell->Update();
  }
  // A piece with a uuid counts as held while its equipment id is 0 or more, a prop while any are
  // left.
  const bool isHeld = m_iSelectUUID != 0 ? Player().GetEquipmentID(m_iSelectUUID) >= 0 : CountOf(m_iSelectPropID) > 0;
  // With nothing selected there is nothing to clear, so the clearing below runs once and not in
  // every frame.
  if (m_iSelectPropID < 1 || isHeld) return;
  HideChoosePropShowInfo();
  select_prop_spr->SetVisible(false);
  m_iSelectPropID = 0;
  m_iSelectUUID = 0;
}

int ZQ_LbBackPackPanel::CountOf(int propId) {
  // All kinds of boxes share one entry, so its count is their total and not that of a single id.
  return Props::isPropBox(propId) ? ZQ_LbPropBox::GetInstance().PropBoxCount() : Player().GetPropNum(propId);
}

int ZQ_LbBackPackPanel::GetSendCount(int propId) {
  REPLACEABLE(propId);
  // The number depends on the id alone and not on how many the player holds.
  if (propId == Props::m_sc_iLockScreenCardID) return 40;
  return propId == Props::m_sc_iLockFishCardID || propId == Props::m_sc_iGourdID ? 100 : 1;
}
