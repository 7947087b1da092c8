/*
 * Builds the window of big wins out of the player node's m_listBigWin. Show puts the prefab on the
 * screen, Start makes one row for an entry and leaves a long list scrolled to its end, and
 * OnBtnClose destroys the window. The rows are a copy made in Start, so a win added while the
 * window is open appears at the next opening.
 */
#include "cards/gems/view/LHDB_DlgBigWin.h"

#include "assets/AssetsUtil.h"
#include "cards/gems/LHDB_GamePlayerNode.h"
#include "cards/gems/LHDB_Sound.h"
#include "engine/content/Template.h"
#include "engine/core/Clock.h"
#include "engine/core/Log.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/controls/UIButton.h"
#include "engine/widgets/controls/UIScrollView.h"
#include "engine/widgets/layout/UIGrid.h"

namespace {

// Up to this many rows the list stays where ResetPosition puts it.
constexpr int kRowsThatFit = 8;
constexpr float kSpringStrength = 10;

// Where the list stands when the last of so many rows is at its foot.
Vec3 EndOfList(int rows) { return {2, rows * 40 - 265, 0}; }

}  // namespace

// iTime is in seconds. It is widened before the multiplication, since 1,700,000,000 * 1000 doesn't
// fit into 32 bits.
void LHDB_DlgBigWinIterm::Init(int iTime, int iCaromNum, int iLineNum, int64_t iWinMoney, bool iBgType) {
  const DateTime time = DateTime::Local(iTime * int64_t{1000});
  m_lbTime->SetText(
      fmt::format("{:02}/{:02} {:02}:{:02}:{:02}", time.month, time.day, time.hour, time.minute, time.second));
  m_lbCaromNum->SetText(iCaromNum);
  m_lbLineNum->SetText(iLineNum);
  m_lbWinMoney->SetText(Gold(iWinMoney).ToString());
  if (iBgType) m_spriteBg->SetColor({.a = 0});
}

// A second press while the window is open gets the same window. OnBtnClose leaves g_dlgBigWin set,
// so reopening relies on a Ref testing false once its object is destroyed.
Ref<LHDB_DlgBigWin> LHDB_DlgBigWin::Show(GameObject* parent) {
  if (g_dlgBigWin) return g_dlgBigWin;
  g_dlgBigWin = AssetsUtil::Instantiate("LHDB_DlgBigWin_prefab", parent)->Get<LHDB_DlgBigWin>();
  g_dlgBigWin->SetVisible(true);
  return g_dlgBigWin;
}

void LHDB_DlgBigWin::Start() {
  closeButton->onClick.Set({this, &LHDB_DlgBigWin::OnBtnClose});
  info_iterm = AssetsUtil::GetAsset<Template>("big_win_info_iterm_prefab");
  int rows = 0;
  for (const LHDBBigWinInfoDef& win : LHDB_GamePlayerNode::GetInstance()->m_listBigWin) {
    const Ref<LHDB_DlgBigWinIterm> row = Instantiate(info_iterm, infos_grid)->Get<LHDB_DlgBigWinIterm>();
    row->SetVisible(true);
    // Rows 0, 2, 4 keep their background and rows 1, 3, 5 lose it, which gives the stripes.
    row->Init(win.iTime, win.iCarom, win.iMaxLineNum, win.iAllWinMoney, rows++ % 2 == 1);
  }
  emptyNote->SetActive(rows == 0);
  infos_grid->Get<UIGrid>()->Reposition();
  scroll_view->ResetPosition();
  // Needs the rows in place and the scroll reset first. Twelve rows spring to y = 12 * 40 - 265 =
  // 215.
  if (rows > kRowsThatFit) scroll_view->SpringTo(EndOfList(rows), kSpringStrength);
}

void LHDB_DlgBigWin::OnBtnClose() {
  Log::Info("LHDB_DlgBigWin.OnBtnClose --- ");
  LHDB_Sound::PlayEffect(LHDB_Sound::EFT_BTN);
  gameObject->Destroy();
}
