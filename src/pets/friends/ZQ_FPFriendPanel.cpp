/*
 * Shows whose aquarium is being visited and moves the visit along the list it came from. A ranked
 * visit reads its entry from the ranking by index, while a friend visit looks the friend up by
 * user id. Both pass through `ShowOwner`, which also sets the upper bound that `StepBy` checks.
 * The visit's type, index and user id are shared through `Me()`, so they must be set before
 * `DisplayFriend` runs.
 */
#include "pets/friends/ZQ_FPFriendPanel.h"

#include "data/global/GlobalRecords.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/UITexture.h"
#include "engine/widgets/controls/UIButton.h"
#include "net/InsideMsgUtil.h"
#include "pets/friends/PortraitLoader.h"
#include "pets/friends/ShowRankInfo.h"
#include "pets/kit/PetWidgets.h"
#include "pets/model/ZQ_FPGlobalParam.h"
#include "pets/model/ZQ_FPPlayerNode.h"
#include "ui/dialogs/ShowAlert.h"
#include "ui/kit/PanelSounds.h"

using pets::Me;

namespace {

// Null on any other visit.
std::shared_ptr<FriendInfoDetail> VisitedFriend() {
  if (Me().m_iVisitType != pets::kVisitFriend) return nullptr;
  return FindRecord(ZQ_GlobalData::m_mapFriendInfoDetail, Me().m_iCurVisitUserId);
}

}  // namespace

void ZQ_FPFriendPanel::Start() {
  if (mBaseStarted) return;
  BasePanel::Start();
  Hide();
}

void ZQ_FPFriendPanel::DisplayFriend() {
  Show();
  // The old portrait goes first, so it can't stand beside the new owner's name until the next one
  // is there.
  portrait_tex->SetMainTexture(nullptr);
  const bool ranked = Me().m_iVisitType == pets::kVisitRanked;
  message_btn->SetVisible(!ranked);
  help_spr->SetVisible(!ranked);
  rank_spr->SetVisible(ranked);
  rank_lab->SetText("");
  // On a ranked visit `VisitedFriend` is null, and this blanks the number.
  RefreshHelp();
  if (ranked) {
    const std::vector<AquariumRank>& ranking = pets::Params().m_listAquariumRank;
    const AquariumRank entry = ItemAt(ranking, Me().m_iCurVisitIndex);
    ShowOwner(AquariumOwner::Of(entry), ranking.size());
    rank_lab->SetText(entry.iRankNum);
  } else if (const auto known = VisitedFriend()) {
    ShowOwner(AquariumOwner::Of(*known), ZQ_GlobalData::m_listFriendAquariumInfoDetail.size());
  }
}

void ZQ_FPFriendPanel::ShowOwner(const AquariumOwner& owner, int listLength) {
  // With five entries this is 4: at index 0 only the right arrow works, at index 4 only the left.
  m_iMaxVisitNum = listLength - 1;
  left_btn->SetInteractable(Me().m_iCurVisitIndex > 0);
  right_btn->SetInteractable(Me().m_iCurVisitIndex < m_iMaxVisitNum);
  lv_lab->SetText(owner.level);
  charm_lab->SetText(owner.charm);
  name_lab->SetText(owner.shortName);
  PortraitLoader::Load(*portrait_tex, owner.userId, owner.portraitUrl);
}

void ZQ_FPFriendPanel::RefreshHelp() {
  const auto known = VisitedFriend();
  help_lab->SetText(known ? std::to_string(AquariumOwner::HelpsLeftFor(*known)) : "");
}

void ZQ_FPFriendPanel::OnClick(GameObject& pressed) {
  if (pressed.Is(return_btn)) GoHome();
  if (pressed.Is(left_btn)) StepBy(-1);
  if (pressed.Is(right_btn)) StepBy(1);
  if (pressed.Is(message_btn)) ShowAlert("暂未开放");
}

void ZQ_FPFriendPanel::StepBy(int step) {
  const int index = Me().m_iCurVisitIndex + step;
  // The index is shared, so it is checked before it is stored.
  if (index < 0 || index > m_iMaxVisitNum) return;
  Me().m_iCurVisitIndex = index;
  Me().VisitOthers();
}

void ZQ_FPFriendPanel::GoHome() {
  PlayButtonSound();
  Hide();
  // The visit ends before the message tells of the return.
  Me().EndVisit();
  InsideMsgUtil::SendInsideMsg(FP_RETURN_SELF);
}
