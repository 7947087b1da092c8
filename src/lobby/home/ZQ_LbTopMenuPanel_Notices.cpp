/*
 * Fetches the notices and scrolls their titles through the bar. The text is static, so a panel
 * created later shows it without another request. Both outcomes of FetchNotices go through
 * SetContent, which marks the fetch as done and then has DisplayNotice start the scrolling or hide
 * the bar.
 */
#include "engine/host/Preferences.h"
#include "engine/host/WebRequest.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UIPanel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/controls/UIButton.h"
#include "lobby/home/GameNotice.h"
#include "lobby/home/ZQ_LbTopMenuPanel.h"
#include "lobby/scene/Lobby.h"
#include "models/lobby/ZQ_LBGlobalParam.h"
#include "models/lobby/ZQ_LbPlayerNode.h"

using namespace lobby;

void ZQ_LbTopMenuPanel::InitNoticeBar() {
  if (s_bGetNotice) return DisplayNotice();
  StartRoutine(&ZQ_LbTopMenuPanel::FetchNotices);
}

Routine ZQ_LbTopMenuPanel::FetchNotices() {
  const auto request = WebRequest::Get(GameNotice::ListUrl());
  co_await request->Done();
  const std::string& reply = request->Body();
  // A failed request or unreadable reply also counts as fetched, because SetContent sets
  // s_bGetNotice. It is not tried again in this process, and the saved notices stay untouched.
  if (!request->Succeeded() || !GameNotice::ParseList(reply)) co_return SetContent("");
  Preferences::SetString("ZQ_noticeTime3", Player().m_szNoticeTime);  // another time is marked as news
  Preferences::SetString("ZQ_notice3", reply);
  Preferences::Save();
  SetContent(reply);
}

void ZQ_LbTopMenuPanel::SetContent(const std::string& text) {
  REPLACEABLE(this, text);
  constexpr size_t kLongestWithoutNotices = 10;
  constexpr size_t kSpacesBetweenTitles = 12;
  s_bGetNotice = true;
  // A text of ten characters or fewer is taken to hold no notices and is not parsed.
  const auto notices = text.size() > kLongestWithoutNotices ? GameNotice::ParseList(text) : std::nullopt;
  if (notices) {
    std::string titles;
    ZQ_LBGlobalParam::m_listNoticeContent.clear();
    for (const GameNotice& notice : *notices) {
      titles += notice.head.szTitle.Get() + std::string(kSpacesBetweenTitles, ' ');
      ZQ_LBGlobalParam::m_listNoticeContent.push_back(notice.head);
    }
    if (!notices->empty()) s_noticeContent = titles;
  }
  DisplayNotice();
}

void ZQ_LbTopMenuPanel::DisplayNotice() {
  REPLACEABLE(this);
  constexpr float kRunOut = 500;
  constexpr float kSecondsPerUnit = 0.02f;
  if (s_noticeContent.empty()) {
    BtnNotice->SetVisible(false);
    notice_bg_spr->SetVisible(false);
    notice_mark_spr->SetVisible(false);
    Player().m_bNewNotice = false;
    return;
  }
  notice_lab->SetText(s_noticeContent);
  // The duration grows with the distance, so long and short texts scroll at the same speed. A
  // label 800 wide travels 1300 units in 26 seconds.
  const float way = notice_lab->Width() + kRunOut;
  m_tweenPosNotice->to = m_tweenPosNotice->from - Vec3(way, 0, 0);
  m_tweenPosNotice->duration = way * kSecondsPerUnit;
  m_tweenPosNotice->Replay();
}

void ZQ_LbTopMenuPanel::setNoticePos(bool up) {
  REPLACEABLE(this, up);
  const float y = up ? 255 : 190;
  noticeScrollPanel->gameObject->SetLocalPosition({18, y, 0});
  notice_bg_spr->gameObject->SetLocalPosition({0, y, 0});
  BtnNotice->gameObject->SetLocalPosition({-205, y, 0});
}

// Hiding records in m_iTipLabEable whether the bar was visible, and showing restores it if that
// was 1. A bar already hidden for lack of notices thus stays hidden.
void ZQ_LbTopMenuPanel::SetNoticeShow(bool show) {
  REPLACEABLE(this, show);
  const bool restores = show && m_iTipLabEable == 1;
  if (!restores) m_iTipLabEable = notice_bg_spr->gameObject->ActiveSelf();
  if (m_iTipLabEable == 0) return;
  BtnNotice->SetVisible(restores);
  notice_bg_spr->SetVisible(restores);
  noticeScrollPanel->SetVisible(restores);
}
