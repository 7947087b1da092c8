/*
 * Plays the result of one bought shell and books it at the end. ShowPanel keeps the notice, clears
 * the last show and lets SetEvaluationResult choose between the multiple and the empty pearl. From
 * there timers lead on: a win goes through ShowPrice and GetBet, an empty pearl waits, and both
 * come to ClosePanel and RealClosePanel. The steps share m_notice, so it has to stay unchanged
 * until RealClosePanel has paid and let the queue go on.
 */
#include "room/bonus/mermaids/ZQ_MermaidsTreasurePanel.h"

#include "app/sound/MusicManage.h"
#include "assets/AssetsUtil.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/draw/Renderer.h"
#include "engine/draw/Texture.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "models/room/Me.h"
#include "room/ZQ_GameContain.h"
#include "room/bonus/mermaids/MermaidMessages.h"
#include "room/bonus/mermaids/ZQ_MakoMermaidsSmallPanel.h"
#include "room/bosses/PhaseEffects.h"
#include "ui/kit/RollSounds.h"
#include "ui/widgets/UILabelNumberAni.h"

namespace {

using Panel = ZQ_MermaidsTreasurePanel;

constexpr const char* kClosingClip = "eff_ZQ_MermaidsTreasurePanel_xs_new";

// Seconds
constexpr float kRoll = 1;
constexpr float kBeforeVerdict = 0.8f;
constexpr double kBeforePrice = 1.25;
constexpr double kFirstPearl = 1.3;
constexpr float kBeforeFlight = 3.8f;
constexpr double kBeforeMultiple = 4;
constexpr double kBeforeGold = 1;
constexpr double kMultipleShown = 2;
constexpr double kEmptyShown = 3;

}  // namespace

void ZQ_MermaidsTreasurePanel::Start() {
  REPLACEABLE(this);
  if (mBaseStarted) return;
  BasePanel::Start();
  anim_panel = gameObject->Get<ClipPlayer>();
  ratioNode = gameObject->Find("ratioNode");
  eff_Gold = ratioNode->Find("eff_ratioNode");
  SprNum0 = gameObject->Find("SprNum0");
  sprBetNums = SprNum0->Find("SprNum1")->Children();
  // Not the node of line-alike name above: SprNum0 holds the digits, sprNum0 the second pearl, and
  // they differ in the case of one letter.
  sprNum0 = gameObject->Find("sprNum0");
  eff_Dissipate = sprNum0->Find("eff_betNum0");
  pearl2Par = sprNum0->Find("eff_zt");
  pearlPar = eff_zt = gameObject->Find("leftNode/eff_zt");
  pearl = pearlPar->Find<Renderer>("zz")->OwnMaterial();
  pearl2 = pearl2Par->Find<Renderer>("zz")->OwnMaterial();
  Hide();
}

void ZQ_MermaidsTreasurePanel::ShowPanel(const MermaidGameResultNotice& notice, int index) {
  REPLACEABLE(this, notice, index);
  // A copy, because the timers read it seconds after this call has returned.
  m_notice = notice;
  for (const char* half : {"back", "front"}) {
    gameObject->Find<UISprite>(half)->SetSpriteName(fmt::format("shell_{}_{}", half, index));
  }
  // The reset hides what the evaluation then shows, so it has to come first.
  ResetPanel();
  SetEvaluationResult();
}

void ZQ_MermaidsTreasurePanel::ResetPanel() {
  REPLACEABLE(this);
  ShowEffects(sprBetNums, false);
  labMoney->SetText("0");
  ratioNode->SetLocalEuler(Vec3(1));
  eff_zt->SetActive(true);
  ShowEffects({eff_Dissipate, eff_Gold, pearl2Par, SprNum0, sprNum0}, false);
}

// An award that isn't one of the three closes like an empty one, and is paid.
void ZQ_MermaidsTreasurePanel::SetEvaluationResult() {
  REPLACEABLE(this);
  // The award is in hundredths: 200 gives 2, the second entry of betConfig, so iBetIndex becomes 1
  // and the title rymj_font_2.
  nowBet = m_notice.usAwardBet / 100;
  nowBet == 0 ? MusicManage::Play2DEffMusic("mermaids/BetLevel_0")
              : MusicManage::Play2DEffMusic(fmt::format("mermaids/BetLevel_{}", nowBet), kBeforeVerdict);
  const auto level = std::ranges::find(betConfig, nowBet);
  const bool isKnown = level != betConfig.end();
  if (isKnown) {
    iBetIndex = level - betConfig.begin();
    sprTittle->SetSpriteName(fmt::format("rymj_font_{}", iBetIndex + 1));
    DressPearls();
    ShowEffects({SprNum0, sprNum0}, true);
  }
  // Both conditions matter to ShowMultiple, which uses iBetIndex - 1: a multiple of 0 would give
  // -1, and an unknown one would leave the index of an earlier game.
  const bool wins = isKnown && nowBet != 0;
  ShowEffects({pearl2Par, ratioNode}, wins);
  ShowEffect(eff_Dissipate, !wins);
  wins ? ShowMultiple() : Later(&Panel::ClosePanel, kEmptyShown);
  Show();
  anim_panel->Replay("eff_ZQ_MermaidsTreasurePanel_cx_new");
}

void ZQ_MermaidsTreasurePanel::DressPearls() {
  const auto picture = AssetsUtil::GetAsset<Texture>(fmt::format("eff_zhenzhu_bet_{}_png", nowBet));
  for (const auto& material : {pearl, pearl2}) material->SetTexture("_MainTex", picture);
}

// Counted from here, the price starts to roll at 1.25 seconds, the first pearl goes at 1.3 and the
// flight sounds at 3.8. GetBet follows at 4, its roll and the gold effect meet at 5, and the panel
// begins to close at 6.
void ZQ_MermaidsTreasurePanel::ShowMultiple() {
  Later(&Panel::HideEffZt, kFirstPearl);
  // The multiple 0 has no digit, so the digits lie one place before betConfig: 2 has index 1 and
  // digit 0.
  sprBetNums.at(iBetIndex - 1)->SetActive(true);
  MusicManage::Play2DEffMusic("mermaids/betFly", kBeforeFlight);
  Later(&Panel::ShowPrice, kBeforePrice);
  Later(&Panel::GetBet, kBeforeMultiple);
}

void ZQ_MermaidsTreasurePanel::HideEffZt() {
  REPLACEABLE(this);
  eff_zt->SetActive(false);
}

void ZQ_MermaidsTreasurePanel::ShowPrice() { RollTo(m_notice.uiPrice); }

void ZQ_MermaidsTreasurePanel::RollTo(int64_t gold) {
  // CLIENT_BET scales just the label; RealClosePanel books the unscaled gold.
  Common::UITool::UILabelNumberAni::Add(*labMoney, gold * ZQ_GlobalData::CLIENT_BET, kRoll, true);
  GoldJumpAudio(kRoll);
}

void ZQ_MermaidsTreasurePanel::GoldJumpAudio(float duration) {
  REPLACEABLE(this, duration);
  BeginRollSound();
  Later(&EndRollSound, duration);
}

void ZQ_MermaidsTreasurePanel::GetBet() {
  REPLACEABLE(this);
  MusicManage::Play2DEffMusic("mermaids/getBet");
  // The second roll goes to the multiplied price: 5000 with an award of 200 gives 5000 * 200 / 100
  // = 10000.
  RollTo(Win());
  Later(&Panel::ShowEffGold, kBeforeGold);
  Later(&Panel::ClosePanel, kMultipleShown);
}

void ZQ_MermaidsTreasurePanel::ShowEffGold() {
  REPLACEABLE(this);
  MusicManage::Play2DEffMusic("mermaids/judge_result2");
  RestartEffect(eff_Gold);
}

void ZQ_MermaidsTreasurePanel::PlayEffMusic() {
  REPLACEABLE(this);
  MusicManage::Play2DEffMusic("mermaids/judge_uiOpen");
}

void ZQ_MermaidsTreasurePanel::ClosePanel() {
  REPLACEABLE(this);
  anim_panel->Replay(kClosingClip);
  MusicManage::Play2DEffMusic("mermaids/ry_uiClose");
  // Waits for the clip's own length, so a longer closing clip also delays the booking.
  Later(&Panel::RealClosePanel, anim_panel->Length(kClosingClip));
}

// The one place that pays. An empty pearl comes through here too: it adds 0 and skips the reward
// and the seat's gold, but still sends the broadcast, pauses the fire and frees the queue.
void ZQ_MermaidsTreasurePanel::RealClosePanel() {
  REPLACEABLE(this);
  const int64_t win = Win();
  room::Me().AddMoney(win);
  Hide();
  if (win > 0) {
    ZQ_GameContain::Instance()->AddReward(0, win, 0, 0, 0);
    ZQ_UIMediator::Instance()->MakoMermaidsSmallPanel()->GetGold(win, m_notice.cPos);
  }
  mermaids::Broadcast(MermaidGameEndBroadcast{.uiPrice = m_notice.uiPrice, .usAwardBet = m_notice.usAwardBet});
  mermaids::PauseFire(mermaids::kFireBreakAfterGame);
  // Comes last, after the final use of m_notice.
  mermaids::LetQueueGoOn();
}
