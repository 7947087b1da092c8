/*
 * Lists those who fed or harvested in the player's aquarium and lets the player visit them in
 * turn. Each row keeps a fixed index into the shared records, and a refresh adds rows as needed,
 * fills them and hides the spare ones. The layout follows in two delayed steps, first the grid and
 * then the spring back to the top. A press goes from row to record to user id, and from there to a
 * place in the friend list.
 */
#include "pets/friends/ZQ_FPFriendVisitPanel.h"

#include "data/global/GlobalRecords.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/content/Template.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UIPanel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/UITexture.h"
#include "engine/widgets/controls/UIButton.h"
#include "engine/widgets/controls/UISpring.h"
#include "engine/widgets/layout/UIGrid.h"
#include "pets/friends/PortraitLoader.h"
#include "pets/model/ZQ_FPPlayerNode.h"
#include "ui/framework/BindWidgets.h"

using pets::Me;

namespace {

using Panel = ZQ_FPFriendVisitPanel;

constexpr double kUntilLayout = 0.25;
// Counted from the layout, so the list springs back 0.25 + 0.35 = 0.6 after a refresh.
constexpr double kUntilRewind = 0.35;
constexpr Vec3 kListTop{0, -2, 0};
constexpr float kSpringStrength = 100;

}  // namespace

void ShowRecordInfo::Init(GameObject& go, int iIndex) {
  ObjRecordInfo = &go;
  m_iIndex = iIndex;
  BindWidgets(*this, go);
}

void ShowRecordInfo::SetRecordInfo(const AquariumFriendRecordDef* friendRecord) {
  ObjRecordInfo->SetActive(friendRecord != nullptr);
  if (!friendRecord) return;
  const AquariumFriendRecordDef& visit = *friendRecord;
  // What is known of a friend goes before the name and portrait in the record, which serve for
  // visitors who aren't friends.
  const auto known = FindRecord(ZQ_GlobalData::m_mapFriendInfoDetail, visit.iOpUserId);
  nickname_lab->SetText(known ? known->szNickName : visit.szOpNickname.Get());
  lv_lab->SetText(visit.iOpLevel);
  if (visit.iOpType == pets::kHelpFeed) op_lab->SetText("拜访了您的水族箱,帮您喂食了一些鱼儿!");
  if (visit.iOpType == pets::kHelpHarvest) op_lab->SetText("拜访了您的水族箱,帮您收获了一些宝贝!");
  portrait_tex->SetMainTexture(nullptr);
  PortraitLoader::Load(*portrait_tex, visit.iOpUserId, known ? known->szIconUrl : visit.szOpIconUrl.Get());
}

void ZQ_FPFriendVisitPanel::Start() {
  if (!StartOnce(Grow{0.2f}, Fade{0.2f, kLinear})) return;
  none_tex = gameObject->Find<UITexture>("Texture");
  single_record->SetVisible(false);
  Hide();
}

void ZQ_FPFriendVisitPanel::Display() {
  // An empty list builds no rows, so the next opening tries again until there are records.
  if (m_listShowRecordInfo.empty()) RefreshFriendInfo();
  EnterScene();
}

void ZQ_FPFriendVisitPanel::RefreshFriendInfo() {
  const std::vector<AquariumFriendRecordDef>& visits = Me().m_lisAquariumFriendRecord;
  while (m_listShowRecordInfo.size() < visits.size()) CreateObjFriendInfo(m_listShowRecordInfo.size());
  // With five rows and three visits, rows 3 and 4 get null and hide, ready for a longer list.
  for (const auto& row : m_listShowRecordInfo) {
    row->SetRecordInfo(row->m_iIndex < std::ssize(visits) ? &visits[row->m_iIndex] : nullptr);
  }
  none_lab->SetVisible(visits.empty());
  none_tex->SetVisible(visits.empty());
  Reschedule(&Panel::RepositRecord, kUntilLayout);
}

// The index is the row count before the row is added, so the indices run from 0 without gaps.
void ZQ_FPFriendVisitPanel::CreateObjFriendInfo(int iIndex) {
  const Ref<GameObject> copy = Clone(*single_record->gameObject, record_grid->gameObject);
  copy->name = fmt::format("single_record_{}", iIndex);
  ShowRecordInfo& row = *m_listShowRecordInfo.emplace_back(std::make_shared<ShowRecordInfo>());
  row.Init(*copy, iIndex);
  AddClick(row.visit_btn->gameObject);
}

void ZQ_FPFriendVisitPanel::RepositRecord() {
  record_grid->Reposition();
  Reschedule(&Panel::ResetRecord, kUntilRewind);
}

void ZQ_FPFriendVisitPanel::ResetRecord() { UISpring::Begin(*visitRecordPanel->gameObject, kListTop, kSpringStrength); }

void ZQ_FPFriendVisitPanel::OnClick(GameObject& pressed) {
  Log::Info("click{}", pressed.name);
  if (pressed.Is(close_btn)) return LeaveScene();
  for (const auto& row : m_listShowRecordInfo) {
    if (pressed.Is(row->visit_btn)) ReturnVisitOf(ItemAt(Me().m_lisAquariumFriendRecord, row->m_iIndex).iOpUserId);
  }
}

// The visit needs the friend's place in the friend list, not the row's, since the arrows step
// through that list. For someone who isn't in it nothing happens and the panel stays open.
void ZQ_FPFriendVisitPanel::ReturnVisitOf(int userId) {
  if (userId == Me().m_iCurVisitUserId) return LeaveScene();
  const Records<FriendInfoDetail>& friends = ZQ_GlobalData::m_listFriendAquariumInfoDetail;
  const auto known = std::ranges::find(friends, userId, &FriendInfoDetail::iUserId);
  if (known == friends.end()) return;
  Me().BeginVisit(pets::kVisitFriend, known - friends.begin(), userId);
  LeaveScene();
}
