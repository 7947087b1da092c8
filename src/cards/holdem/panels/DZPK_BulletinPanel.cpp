/*
 * Runs bulletins one at a time through a clipped window, from right to left, for as many passes as
 * each asks. Delayed calls drive it: the panel slides in, then `StartShowTxt` and
 * `CallBackShowEnd` alternate until the passes are used up. After that the next waiting bulletin
 * starts, or the panel slides out and shuts. `GameInit` has to come first, since it finds the
 * label.
 */
#include "cards/holdem/panels/DZPK_BulletinPanel.h"

#include "cards/holdem/table/Motions.h"
#include "engine/draw/Screen.h"
#include "engine/widgets/UILabel.h"

namespace {

constexpr size_t kMostWaiting = 5;
constexpr float kLeastSpeed = 70;
constexpr float kSlideSeconds = 0.5f;
constexpr double kPauseSeconds = 0.5;
constexpr Vec3 kShownPlace = {0, 343, -1000};
// The edges of the window that the text is seen through.
constexpr int kLeftEdge = 50;
constexpr int kRightEdge = 292;

Vec3 HiddenPlace() { return {0, Screen::Height() / 2, kShownPlace.z}; }

}  // namespace

void DZPK_BulletinPanel::GameInit() {
  m_bShowing = false;
  m_lstNoticeCache.clear();
  Shut();
  OnInit();
}

void DZPK_BulletinPanel::OnInit() { m_pTxtShow = gameObject->Find<UILabel>("ClipPanel/LabContent"); }

void DZPK_BulletinPanel::HandleNoticeMsg(const KXDZBullNoticeSeverDef& notice) {
  if (!m_bShowing) return ShowNotice(notice);
  // A bulletin that arrives while five are waiting is dropped.
  if (m_lstNoticeCache.size() < kMostWaiting) m_lstNoticeCache.push_back(notice);
}

void DZPK_BulletinPanel::ShowNotice(const KXDZBullNoticeSeverDef& notice) {
  const auto [red, green, blue] = notice.cRBG;
  ShowNotice(notice.szTxtNotice.Get(), Color::Rgb(red << 16 | green << 8 | blue), notice.cShowTimes, notice.cMoveSpeed);
}

void DZPK_BulletinPanel::ShowNotice(const std::string& text, Color color, int iShowTimes, float fMoveSpeed) {
  if (iShowTimes <= 0 || !m_pTxtShow || m_bShowing) return;
  m_bShowing = true;
  m_iLastShowTime = iShowTimes;
  // The floor also keeps a speed of 0 or less out of the division that gives a pass its duration.
  m_fMoveSpeed = std::max(fMoveSpeed, kLeastSpeed);
  m_pTxtShow->SetText(text);
  m_pTxtShow->SetColor(color);
  m_pTxtShow->SetVisible(false);
  if (!gameObject->ActiveSelf()) return SlideIn();

  // The panel is still sliding out. Unless the pending `Shut` is cancelled, it would close over
  // the new text; the slide back starts from wherever the panel is now.
  if (IsPending(&DZPK_BulletinPanel::Shut)) {
    CancelLater(&DZPK_BulletinPanel::Shut);
    dzpk::Slide(*gameObject, gameObject->LocalPosition(), kShownPlace, kSlideSeconds);
  }
  StartShowTxt();
}

void DZPK_BulletinPanel::SlideIn() {
  SetVisible(true);
  dzpk::Slide(*gameObject, HiddenPlace(), kShownPlace, kSlideSeconds);
  Later(&DZPK_BulletinPanel::StartShowTxt, kSlideSeconds);
}

void DZPK_BulletinPanel::SlideOut() {
  dzpk::Slide(*gameObject, kShownPlace, HiddenPlace(), kSlideSeconds);
  Later(&DZPK_BulletinPanel::Shut, kSlideSeconds);
}

void DZPK_BulletinPanel::StartShowTxt() {
  if (m_iLastShowTime <= 0) return;
  --m_iLastShowTime;
  // Half the width is added because the label is placed by its centre. A text 200 wide goes from
  // 392 to -50, which takes about 6.3 seconds at speed 70.
  const int from = kRightEdge + m_pTxtShow->Width() / 2;
  const int to = kLeftEdge - m_pTxtShow->Width() / 2;
  const float seconds = (from - to) / m_fMoveSpeed;
  m_pTxtShow->SetVisible(true);
  dzpk::Slide(*m_pTxtShow->gameObject, {from, 0, 0}, {to, 0, 0}, seconds);
  Later(&DZPK_BulletinPanel::CallBackShowEnd, seconds);
}

void DZPK_BulletinPanel::CallBackShowEnd() {
  if (m_iLastShowTime > 0) return Later(&DZPK_BulletinPanel::StartShowTxt, kPauseSeconds);
  // Cleared before the queue is tried, because `ShowNotice` refuses while it is set.
  m_bShowing = false;
  m_pTxtShow->SetText("");
  // One that asks for no pass doesn't start.
  while (!m_bShowing && !m_lstNoticeCache.empty()) {
    ShowNotice(m_lstNoticeCache.front());
    // Popped only after the call, which still reads the entry by reference.
    m_lstNoticeCache.pop_front();
  }
  if (!m_bShowing) SlideOut();
}
