/*
 * Shows the prizes of the reward pool's tiers and how far the player is from a draw, and sends
 * clicks on to the draw. What it shows comes from the player's node: the pool's money decides the
 * current tier, and the tier decides the tab, the prizes and the bar. `InitBase` builds the slots
 * that `RefreshPanel` later fills. The tier being looked at and the tier the player has reached
 * are separate things, and drawing goes by the latter.
 */
#include "cards/doudizhu/draw/KXDDZ_RewardPoolPanel.h"

#include "app/sound/MusicManage.h"
#include "app/sound/PlaySound.h"
#include "cards/doudizhu/KXDDZ_GameAssetPath.h"
#include "cards/doudizhu/Panels.h"
#include "cards/doudizhu/Widgets.h"
#include "cards/doudizhu/model/KXDDZ_GamePlayerNode.h"
#include "cards/doudizhu/rules/Terms.h"
#include "cards/doudizhu/start/KXDDZ_GameStartPanel.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/motion/clips/StateAnimator.h"
#include "engine/widgets/UITexture.h"
#include "engine/widgets/controls/UISlider.h"
#include "net/session/Gold.h"

using namespace KXDDZ;

namespace {

constexpr int kTopTier = static_cast<int>(LottPool::白金抽奖);
// Indexed by tier, so the order must match that of `Tabs` and of the player's `m_lsitLottInfo`.
constexpr const char* kTierNames[] = {"普通抽奖", "青铜抽奖", "白银抽奖", "黄金抽奖", "白金抽奖"};

// Finds a slot's widget by its numbered name: "pool" and 3 give "pool3".
std::shared_ptr<PropPool> ItemOf(GameObject& view, std::string_view name, int slot) {
  return std::make_shared<PropPool>(*view.FindDeep(fmt::format("{}{}", name, slot)), slot);
}

}  // namespace

void KXDDZ_RewardPoolPanel::InitBase() {
  REPLACEABLE(this);
  SingletonPanel::InitBase();
  bSecondTimer = false;
  tips_panel = tips_text->gameObject->Parent();
  main_panel = gameObject->FindDeep("main_panel");
  second_panel = gameObject->FindDeep("second_panel");
  eff_choujiang_choupai = second_panel->FindDeep("eff_choujiang_choupai");
  for (int slot = 0; slot < kCards; ++slot) {
    propList.push_back(ItemOf(*main_panel, "pool", slot));
    PropPool& card = *propGirdList.emplace_back(ItemOf(*second_panel, "grid", slot));
    card.PrepareAsCard();
    // Cards without an animator are left out, so an index into `grid_Animators` need not be the
    // card's slot.
    if (const auto animator = card.propGo->Get<StateAnimator>()) grid_Animators.push_back(animator);
  }
  timeLab->SetText("");
  for (const Ref<GameObject>& part : {tips_panel, second_panel, eff_choujiang_choupai}) part->SetActive(false);
  coinflag->SetVisible(false);
  zhezhaoSpr->SetVisible(false);
}

void KXDDZ_RewardPoolPanel::SetVisible(bool bVisible) {
  REPLACEABLE(this, bVisible);
  gameObject->SetActive(bVisible);
  // Hiding puts the mark back on the tier reached, whichever tab was looked at last. The prizes
  // stay until the next `RefreshPanel`.
  if (!bVisible) return MarkTab(JudgeCurrentRewardPool());
  main_panel->SetActive(true);
  zhezhaoSpr->SetVisible(true);
}

void KXDDZ_RewardPoolPanel::OnClick(GameObject& go) {
  REPLACEABLE(this, go);
  for (int tier = 0; tier < kTiers; ++tier) {
    if (go.Is(Tabs()[tier])) return RefreshPanel(tier);
  }
  // Below the top tier the player is asked first, since waiting could bring a better tier. This
  // has to stand before the next line, which would start the draw for the same button.
  if (go.Is(choujiangbtn) && JudgeCurrentRewardPool() != kTopTier) return tips_panel->SetActive(true);
  if (go.Is(choujiangbtn) || go.Is(tips_ok)) return StartDraw();
  if (go.Is(nowbtn)) return StartShuffle();
  if (go.Is(closebtn)) return Close();
  if (go.Is(tips_cancel)) {
    tips_panel->SetActive(false);
    PlaySound(KXDDZ_GameAssetPath::s_music_btn_normal);
  }
}

// The rest of a draw waits until the panel is opened again, but the purse shows at once what has been won.
void KXDDZ_RewardPoolPanel::Close() {
  // The sound loop isn't ended by switching the panel off, so it is stopped here.
  if (anim_state == kShuffling) MusicManage::Stop2DEffMusicLoop();
  gameObject->SetActive(false);
  StartPanel().RefreshUserInfo(true);
}

std::array<Ref<UISprite>, KXDDZ_RewardPoolPanel::kTiers> KXDDZ_RewardPoolPanel::Tabs() const {
  return {putongSpr, qingtongSpr, baiyinSpr, huangjinSpr, baijinSpr};
}

void KXDDZ_RewardPoolPanel::MarkTab(int tier) {
  // The mark becomes a child of the tab, and a local position of zero then puts it at the tab's
  // own origin.
  clickflag->gameObject->SetParent(Tabs().at(tier)->gameObject, Keep::Local);
  clickflag->gameObject->SetLocalPosition(Vec3(0));
}

void KXDDZ_RewardPoolPanel::RefreshPanel(int iPoolIndex) {
  REPLACEABLE(this, iPoolIndex);
  if (iPoolIndex > kTopTier) return;
  const KXDDZ_GamePlayerNode& me = Player();
  // `kCurrentTier` stands for the tier reached; other values name a tab.
  const int tier = iPoolIndex == kCurrentTier ? JudgeCurrentRewardPool() : iPoolIndex;
  poolNumLab->SetText(Gold(me.iRewardPoolMoney).ToString());
  MarkTab(tier);
  // Until the tiers are known, only the pool's amount and the tab can be shown. `SetSlider` is
  // skipped too, because it looks up a tier's threshold.
  if (me.m_lsitLottInfo.empty()) return;
  for (const auto& item : propList) {
    const KXDDZLottInfo& prize = me.m_lsitLottInfo.at(tier).lottInfoArr[item->prop_index];
    item->ShowHeading(prize.iPropID);
    item->Show(PropPool::Prize::Of(prize.iPropID, prize.iPropNum));
  }
  // Goes by the tier reached, so choosing another tab changes the prizes but not the bar.
  SetSlider();
}

// The bar counts the wins until there are enough, and then the gold that the next tier takes.
void KXDDZ_RewardPoolPanel::SetSlider() {
  REPLACEABLE(this);
  const KXDDZ_GamePlayerNode& me = Player();
  // `unit` scales only the text, since it would cancel out in the share. With 2 of 5 and a unit of
  // 10, the bar stands at 0.4 and the label reads "20/50".
  const auto showProgress = [this](int64_t now, int64_t needed, int64_t unit) {
    sliderbg->SetValue(Share(now, needed));
    sliderlab->SetText(fmt::format("{}/{}", now * unit, needed * unit));
  };
  const bool mayDraw = me.iCurIntoTimes >= me.iNeedIntoTimes;
  choujiangbtn->SetInteractable(mayDraw);
  coinflag->SetVisible(mayDraw);
  tipsLab->SetText(mayDraw ? "地主获胜可继续累积奖池" : "地主获胜次数不足呦");
  if (!mayDraw) return showProgress(me.iCurIntoTimes, me.iNeedIntoTimes, 1);

  const int tier = JudgeCurrentRewardPool();
  // At the top tier there is no next one, so the bar measures against the top tier's own
  // threshold.
  const int next = std::min(tier + 1, kTopTier);
  const int64_t threshold = me.m_lsitLottInfo.at(next).iNeedMoney;
  showProgress(me.iRewardPoolMoney, threshold, ZQ_GlobalData::CLIENT_BET);
  // Sprites are numbered from 1 and tiers from 0, so tier 0 takes the one ending in "_1".
  pageFlagSpr->SetSpriteName(fmt::format("zvddz_choujiang_btn_word_{}", tier + 1));
  // Written ahead for the question that `OnClick` opens. With a threshold of 1000 and 700 in the
  // pool, 300 is the amount still lacking.
  tips_text->SetText(fmt::format("距离{}仅剩{}金币了!\n\n\t确定继续抽奖吗?", kTierNames[next],
                                 Gold(threshold - me.iRewardPoolMoney).ToString()));
}

// Worked out afresh at each call, so it follows the pool's money without a stored tier to keep in
// step. The thresholds are passed in the order of the tiers.
int KXDDZ_RewardPoolPanel::JudgeCurrentRewardPool() {
  REPLACEABLE(this);
  std::vector<int64_t> thresholds;
  for (const KXDDZLottryInfoSet& tier : Player().m_lsitLottInfo) thresholds.push_back(tier.iNeedMoney);
  return TierOfPool(Player().iRewardPoolMoney, thresholds);
}
