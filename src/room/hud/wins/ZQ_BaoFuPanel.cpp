/*
 * Holds a win back for a given delay and then shows it for five seconds. ShowPanel drops small
 * sums, stores the rest in m_iRealMoneyNum and schedules ShowPanelDelay, which opens the panel,
 * rolls the label up to the stored sum and sets the time to hide.
 */
#include "room/hud/wins/ZQ_BaoFuPanel.h"

#include "app/sound/PlaySound.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "models/room/ShownMoney.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "ui/widgets/UILabelNumberAni.h"

constexpr float kRollSeconds = 2.7f;
constexpr double kShownSeconds = 5;

void ZQ_BaoFuPanel::Start() {
  REPLACEABLE(this);
  if (mBaseStarted) return;
  BasePanel::Start();
  m_GoldEff = gameObject->Find("eff_baofu_cx/eff_jinbi/jinbi");
  m_PowerEff = gameObject->Find("eff_baofu_cx/eff_jinbi/nlb");
  m_GoldEff->SetActive(!ZQ_GlobalData::IsEnergyRoom());
  m_PowerEff->SetActive(ZQ_GlobalData::IsEnergyRoom());
  money_num_lab->SetText("0");
  SetVisible(false);
}

void ZQ_BaoFuPanel::Show() {
  REPLACEABLE(this);
  // A banner that is still open is closed first, so that a second win opens it anew.
  if (gameObject->ActiveSelf()) Hide();
  BasePanel::Show();
}

void ZQ_BaoFuPanel::ShowPanel(int64_t iMoneyNum, float iDelay) {
  REPLACEABLE(this, iMoneyNum, iDelay);
  if (iMoneyNum < ZQ_GameGlobalParam::g_iBaofuMinGoldNum) return;
  money_num_lab->SetText("0");
  m_iRealMoneyNum = iMoneyNum;
  Reschedule(&ZQ_BaoFuPanel::ShowPanelDelay, iDelay);
}

void ZQ_BaoFuPanel::ShowPanelDelay() {
  REPLACEABLE(this);
  Show();
  PlaySound("zq_manygold");
  Common::UITool::UILabelNumberAni::Add(*money_num_lab, AsShown(m_iRealMoneyNum), kRollSeconds, true);
  // The roll takes 2.7 of these seconds, which leaves 2.3 to read the full sum.
  HideAfter(kShownSeconds);
}
