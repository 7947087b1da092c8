/*
 * Shows the aquarium's notices from the copy kept on the device, or fetches them when that copy is
 * out of date or can't be read. SetVisible makes the choice, StartWWW sends the request and
 * OnFetched stores what SetContent has accepted. Both ways end in SetContent, which fits the
 * number of entries to the notices and fills them in. bInit keeps a second opening from loading
 * again and falls back to false when a fetch fails.
 */
#include "pets/hud/ZQ_FPNoticePanel.h"

#include "app/CenterServerManage.h"
#include "engine/content/Template.h"
#include "engine/host/Preferences.h"
#include "engine/host/WebRequest.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UIPanel.h"
#include "engine/widgets/controls/UIButton.h"
#include "engine/widgets/controls/UISpring.h"
#include "engine/widgets/layout/UITable.h"
#include "lobby/home/GameNotice.h"
#include "pets/kit/PetWidgets.h"
#include "pets/model/ZQ_FPPlayerNode.h"
#include "ui/framework/BindWidgets.h"

using pets::Me;

namespace {

constexpr Vec3 kListTop{0, -3, 0};
constexpr float kSpringStrength = 100;

}  // namespace

void FPShowNoticeInfo::Init(GameObject& go, int iIndex) {
  ObjNoticeInfo = &go;
  BindWidgets(*this, go);
}

void FPShowNoticeInfo::SetNoticeInfo(const std::string& szTitle, const std::string& szContent,
                                     const std::string& szTime) {
  title_lab->SetText(szTitle);
  content_lab->SetText(szContent);
  // Read after SetText, since the title's height depends on its text. A title at y = -10 that is
  // 60 high puts the content at y = -70.
  const float belowTitle = title_lab->gameObject->LocalPosition().y - title_lab->Height();
  content_lab->gameObject->SetLocalPosition({content_lab->gameObject->LocalPosition().x, belowTitle, 0});
}

void ZQ_FPNoticePanel::Start() {
  if (!StartOnce(Grow{0.1f, kLinear, 0.1f}, Fade{0.1f})) return;
  noticeInfo = noticeTable->gameObject->Find("noticeInfo");
  // The entry that serves as the pattern is hidden, so that it doesn't stand in the list as a
  // notice itself.
  noticeInfo->SetActive(false);
  Hide();
}

// It doesn't wait for slow notices: by then another panel may be open, and it would come in over that.
void ZQ_FPNoticePanel::SetVisible(bool bVisible) {
  if (!bVisible) return LeaveScene();
  Me().m_bNewNotice = false;
  EnterScene();
  if (std::exchange(bInit, true)) return;
  const bool current = Preferences::GetString(kTimeKey) == Me().m_szNoticeTime;
  // The kept text is tried only if its time is current; if it then fails to parse, the page is
  // fetched after all.
  if (!current || !SetContent(Preferences::GetString(kTextKey))) StartWWW();
}

void ZQ_FPNoticePanel::StartWWW() {
  WebRequest::Get(CenterServerManage::GetWebMainUrl() + "/notice/aquariumNotice.html",
                  {this, &ZQ_FPNoticePanel::OnFetched});
}

void ZQ_FPNoticePanel::OnFetched(WebRequest& page) {
  // After a failure bInit is false again, so the next opening makes another attempt.
  bInit = page.Succeeded() && SetContent(page.Body());
  if (!bInit) return pets::HideAtOnce(*this);
  // Time and text are stored together, and only after the text was accepted, so a bad page can't
  // replace a good copy.
  Preferences::SetString(kTimeKey, Me().m_szNoticeTime);
  Preferences::SetString(kTextKey, page.Body());
  Preferences::Save();
}

bool ZQ_FPNoticePanel::SetContent(const std::string& szNotice) {
  const auto notices = GameNotice::ParseList(szNotice);
  if (szNotice.empty() || !notices) return false;
  while (m_listShowNoticeInfo.size() < notices->size()) CreateObjNoticeInfo(m_listShowNoticeInfo.size());
  while (m_listShowNoticeInfo.size() > notices->size()) DestoryObjNoticeInfo();
  // The two loops above have made both lists equally long, so i stays in range.
  for (size_t i = 0; const auto& [head, body] : *notices) {
    m_listShowNoticeInfo[i++]->SetNoticeInfo(head.szTitle, GameNotice::Reformat(body), head.szContentDate);
  }
  noticeTable->RepositionLater();
  // Brings the list back to its top, wherever it was scrolled to before.
  UISpring::Begin(*noticeShowPanel->gameObject, kListTop, kSpringStrength);
  return true;
}

void ZQ_FPNoticePanel::CreateObjNoticeInfo(int iIndex) {
  const Ref<GameObject> copy = Clone(*noticeInfo, noticeTable->gameObject);
  copy->name = fmt::format("noticeInfo_{}", iIndex);
  copy->SetActive(true);
  m_listShowNoticeInfo.emplace_back(std::make_shared<FPShowNoticeInfo>())->Init(*copy, iIndex);
}

void ZQ_FPNoticePanel::DestoryObjNoticeInfo() {
  // The game object is destroyed while back() still leads to it; removing the entry comes second.
  m_listShowNoticeInfo.back()->RealeaseAllObjInfo();
  m_listShowNoticeInfo.pop_back();
}

void ZQ_FPNoticePanel::OnClick(GameObject& pressed) {
  if (pressed.Is(close_btn)) LeaveScene();
}
