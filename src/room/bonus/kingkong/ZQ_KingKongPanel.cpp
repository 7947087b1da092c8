/*
 * Plays a prize as an auction that ends at its total. `AddNotice` only queues; `StartGame` begins
 * a chain of timed steps. Bids go round from `AwaitNextBid` through `ShowItemText` and `SpeakItem`
 * back to `AwaitNextBid`, with `m_indexNow` as the bid on show. Beside them `FillBar` fills a bar
 * that each bid empties; once it is full the count begins, and if no bid interrupts it, `Close`
 * leads by way of the winner and the losers to `ReadyHidePanel` and `Pay`.
 */
#include "room/bonus/kingkong/ZQ_KingKongPanel.h"

#include "app/sound/PlaySound.h"
#include "engine/core/Random.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/motion/clips/SkeletonPlayer.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "models/room/FishSocket.h"
#include "models/room/FishTypes.h"
#include "models/room/Me.h"
#include "net/records/room/BonusGameRecords.h"
#include "net/records/room/ZQ_GameUdpMsgType.h"
#include "room/bonus/BonusEndings.h"
#include "room/bosses/PhaseEffects.h"
#include "room/hud/ZQ_UIMediator.h"
#include "ui/widgets/UILabelNumberAni.h"

namespace {

using Panel = ZQ_KingKongPanel;

constexpr const char* kOpeningClip = "eff_kingkong_ui_cx_1";
constexpr const char* kStrikingClip = "eff_kingkong_ui_pm_2";
constexpr const char* kClosingClip = "eff_kingkong_ui_xs_1";

// Seconds
constexpr double kBeforeOpening = 0.3;
constexpr double kBeforeBids = 0.8;
constexpr float kBetweenBids = 1.2f;
constexpr float kBetweenBidsOfGold = 0.7f;
constexpr float kMostHesitation = 0.5f;
constexpr double kLongPause = 1.5;
constexpr double kSurprise = 2;
constexpr double kLineLasts = 3;
constexpr double kClosingLineLasts = 5;
constexpr double kStep = 1;
constexpr float kBeforePopUp = 1;

constexpr float kEmptyBar = 0.02f;
constexpr int kChanceOfBargain = 20;
constexpr int kMostLosersWhoSpeak = 2;
constexpr int kGlowingPrice = 499;  // above these two the background changes
constexpr int kBlazingPrice = 1999;
constexpr int kPriceThatShakesTheHammer = 2500;
constexpr const char* kCounts[] = {"一次,", "二次,", "三次,成交!"};

const std::string& AnyOf(const std::vector<std::string>& lines) {
  return lines.at(Random::Range(0, static_cast<int>(lines.size())));
}

}  // namespace

void ZQ_KingKongPanel::Start() {
  REPLACEABLE(this);
  // A second call must not look up the views or add the listener again.
  if (std::exchange(m_bStart, true)) return;
  BasePanel::Start();
  Hide();
  FindViews();
  FindBidders();
  ReadTables();
}

void ZQ_KingKongPanel::FindViews() {
  panelAnim = gameObject->Get<ClipPlayer>();
  hammer = gameObject->Find<ClipPlayer>("daoju");
  auctioneerBubble = gameObject->Find("qp_pm_pmz/auctioneer");
  auctioneerBubble->SetActive(false);
  calling = gameObject->Find<SkeletonPlayer>("qp_pm_pmz/pm_pmz");
  striking = gameObject->Find<SkeletonPlayer>("qp_pm_pmz/pm_pmz2");
  calling->completed.Add({this, &Panel::RestAgain});
  eff_pmtx = gameObject->Find("qp_pm_pmz/eff_pmtx");
}

void ZQ_KingKongPanel::FindBidders() {
  // The keys are the auction's bidder numbers, so `MAX_ITEM_NUM` must not be less than
  // `KingKongAuction::kBidders`.
  for (int bidder = 1; bidder <= MAX_ITEM_NUM; ++bidder) {
    const Ref<GameObject> place = gameObject->Find(fmt::format("ui/parts/item_{}", bidder));
    const Ref<GameObject> bubble = place->Find("qp_pm_text");
    auctionsDic[bidder] = {.itemAnim = place->Get<ClipPlayer>(),
                           .textAnim = bubble,
                           .textLabel = bubble->Find<UILabel>("qp_pm_text_bg/text"),
                           .price_textLabel = bubble->Find<UILabel>("qp_pm_text_bg/price_text"),
                           .eff_select = place->Find("eff_select")};
  }
}

void ZQ_KingKongPanel::AddNotice(const KillKingKongNoticeDef& notice) {
  REPLACEABLE(this, notice);
  Log::Info("[ZQ_KingKongPanel AddNotice]bet: {}", notice.iTotalBet);
  mShowPanelList.push_back(notice);
}

void ZQ_KingKongPanel::StartGame(const KillKingKongNoticeDef& notice) {
  m_iTotalBet = notice.iTotalBet;
  m_iShotBet = notice.usShotBet;
  m_iMainId = notice.iMianId;
  ShowPanel();
}

void ZQ_KingKongPanel::ShowPanel() {
  REPLACEABLE(this);
  mIsPanelRunning = m_iTotalBet > 0;
  if (!mIsPanelRunning) return;
  // Too small to be divided into bids: the prize is paid at once, without the panel.
  if (m_iTotalBet < KingKongAuction::kLeastTotal) return ReadyHidePanel();
  auction = KingKongAuction::Of(m_iTotalBet);
  ResetViews();
  // After `ResetViews`, which hides the bubble.
  Say(NextBargain(), kLineLasts);
  Later(&Panel::Enter, kBeforeOpening);
}

void ZQ_KingKongPanel::ResetViews() {
  m_indexNow = -1;
  showItemTime = kBetweenBids;
  // The share that one tick adds to go from 0.02 to full in `loadingTime`, rounded to thousandths.
  // With 2 seconds and ticks of 0.1 it would be 0.98 / 2 x 0.1 = 0.049; a share below 0.0005 would
  // round to 0 and never fill the bar.
  loadingSpeed = std::round((1 - kEmptyBar) / loadingTime * loadingDiffTime * 1000) / 1000;
  StopCounting();
  totalBet->SetText(KingKongAuction::kFirstPrice);
  for (const auto& [bidder, place] : auctionsDic) ShowEffects({place.textAnim, place.eff_select}, false);
  ShowEffects({auctioneerBubble, eff_pmtx}, false);
  hammer->Replay("eff_bramwe_change1");
  loading_spr->SetFillAmount(kEmptyBar);
  for (const int level : {1, 2}) gameObject->Find(fmt::format("ui/eff_bg/{}", level))->SetActive(false);
  striking->SetVisible(false);
  calling->SetVisible(true);
  calling->SetToSetupPose();
  calling->SetAnimation(0, "idle", true);
}

void ZQ_KingKongPanel::Enter() {
  Show();
  panelAnim->Replay(kOpeningClip);
  Later(&Panel::StartBids, kBeforeBids);
}

void ZQ_KingKongPanel::StartBids() {
  AwaitNextBid();
  StartBar();
}

// Bids

void ZQ_KingKongPanel::AwaitNextBid() {
  const bool hasBid = m_indexNow >= 0;
  const bool falseStop = hasBid && m_indexNow == auction.m_falseStopIndex;
  // A false stop outlasts the bar by about 0.5 or 1.5 seconds, as the integer `Range` gives 0 or
  // 1, so one or two of the three counts are heard before the next bid. Otherwise the wait is
  // `showItemTime` plus up to half a second.
  const double seconds = falseStop ? loadingTime + Random::Range(0, 2) + kMostHesitation
                                   : Random::Range(showItemTime, showItemTime + kMostHesitation);
  Reschedule(&Panel::ShowItemText, seconds);
  // Only the longest ordinary waits, 1.5 to 1.7 seconds, leave room for a line; at the faster pace
  // after the surprise, at most 1.2, there is none.
  if (hasBid && !falseStop && seconds > kLongPause && Random::Range(0, 100) < kChanceOfBargain) {
    Say(NextBargain(), kLineLasts);
  }
}

void ZQ_KingKongPanel::SpeakItem() {
  REPLACEABLE(this);
  if (++m_indexNow >= std::ssize(auction.m_callList)) return;
  ShowBid();
  loading_spr->SetFillAmount(kEmptyBar);
  // Also after the last bid: `ShowItemText` then finds no next one and leaves the bar to fill.
  AwaitNextBid();
}

void ZQ_KingKongPanel::ShowBid() {
  const int price = auction.m_priceList[m_indexNow];
  // Up to 499 neither background shows, from 500 to 1999 the first, from 2000 the second.
  gameObject->Find("ui/eff_bg/1")->SetActive(price > kGlowingPrice && price <= kBlazingPrice);
  gameObject->Find("ui/eff_bg/2")->SetActive(price > kBlazingPrice);
  const Auction& place = auctionsDic.at(auction.m_callList[m_indexNow]);
  place.price_textLabel->SetText(price);
  place.price_textLabel->SetVisible(true);
  place.textLabel->SetVisible(false);
  RestartEffects({place.textAnim, place.eff_select});
  place.itemAnim->Replay(place.itemAnim->DefaultClipName());
  PlaySound("panel_jiaojia");
  // Done 0.2 seconds before the next bid can come, so the label holds the full price when the
  // auctioneer reads it out.
  Common::UITool::UILabelNumberAni::Add(*totalBet, price, showItemTime - 0.2f);
}

void ZQ_KingKongPanel::HideBid() {
  const Auction& place = auctionsDic.at(auction.m_callList[m_indexNow]);
  ShowEffects({place.textAnim, place.eff_select}, false);
}

void ZQ_KingKongPanel::ShowItemText() {
  REPLACEABLE(this);
  const int next = m_indexNow + 1;
  if (next >= std::ssize(auction.m_callList)) return;  // sold, once the bar is full
  // A new bid ends a count that a false stop has let begin.
  if (m_indexNow >= 0) {
    HideBid();
    StopCounting();
  }
  auction.b_haveSpecial&& next == auction.m_specialIndex ? ShowSurprise() : SpeakItem();
}

void ZQ_KingKongPanel::ShowSurprise() {
  // The bar could otherwise fill up during the 2 seconds of surprise and start the count.
  // `m_indexNow` stays as it is until `SpeakItem` moves it on.
  CancelLater(&Panel::FillBar);
  calling->SetAnimation(0, "jingya", false);
  Say(AnyOf(auctioneerSpeakInfo.specialAfterList), kLineLasts);
  hammer->Replay("eff_bramwe_change2");
  showItemTime = kBetweenBidsOfGold;
  Later(&Panel::CallAfterSurprise, kSurprise);
}

void ZQ_KingKongPanel::CallAfterSurprise() {
  StartBar();
  SpeakItem();
}

// The bar and the count

void ZQ_KingKongPanel::StartBar() {
  CancelLater(&Panel::FillBar);
  Repeat(&Panel::FillBar, loadingDiffTime, loadingDiffTime);
}

void ZQ_KingKongPanel::FillBar() {
  loading_spr->SetFillAmount(loading_spr->FillAmount() + loadingSpeed);
  // `FillBar` goes on while the auctioneer counts; the pending check keeps each tick from starting
  // the count anew.
  if (loading_spr->FillAmount() < 1 || IsPending(&Panel::AuctioneerSpeakResult)) return;
  Repeat(&Panel::AuctioneerSpeakResult, 0, kStep);
}

void ZQ_KingKongPanel::StopCounting() {
  CancelLater(&Panel::AuctioneerSpeakResult);
  pmzLastIndex = 0;
}

void ZQ_KingKongPanel::AuctioneerSpeakResult() {
  REPLACEABLE(this);
  // The fourth call, a second after the third count. The bar is stopped too, since a full bar
  // without a pending count would start another.
  if (pmzLastIndex == std::ssize(kCounts)) {
    CancelLater(&Panel::FillBar);
    StopCounting();
    return Later(&Panel::Close, kStep);
  }
  calling->SetAnimation(0, "count", false);
  // Settled before the next statement moves `pmzLastIndex` on.
  const bool sold = pmzLastIndex == std::ssize(kCounts) - 1;
  Say(totalBet->Text() + "第" + kCounts[pmzLastIndex++] + (sold ? "" : AnyOf(auctioneerSpeakInfo.otherStrList)),
      kLineLasts);
}

// The auctioneer

void ZQ_KingKongPanel::Say(const std::string& line, double seconds) {
  auctioneer_text->SetText(line);
  auctioneerBubble->SetActive(true);
  // A new line gets its full time, whatever was left of the one before.
  Reschedule(&Panel::FallSilent, seconds);
}

void ZQ_KingKongPanel::FallSilent() { auctioneerBubble->SetActive(false); }

std::string ZQ_KingKongPanel::NextBargain() {
  std::vector<int>& unused = auctioneerSpeakInfo.bargainBeforeIndex;
  for (int line = 0; unused.empty() && line < std::ssize(auctioneerSpeakInfo.bargainBeforeList); ++line) {
    unused.insert(unused.begin() + Random::Range(0, line + 1), line);
  }
  const int line = unused.back();
  unused.pop_back();
  return auctioneerSpeakInfo.bargainBeforeList.at(line);
}

void ZQ_KingKongPanel::RestAgain(const std::string& finished) {
  // One-shot animations fall back to the idle loop; idle itself is left alone to go on looping.
  if (finished != "idle") calling->SetAnimation(0, "idle", true);
}

// The end

void ZQ_KingKongPanel::Close() {
  calling->SetVisible(false);
  striking->SetVisible(true);
  striking->SetAnimation(0, "idle", false);
  panelAnim->Replay(kStrikingClip);
  RestartEffect(eff_pmtx);
  // The lines are format strings for the winner's name and the total, so a malformed one throws
  // here.
  Say(fmt::format(fmt::runtime(AnyOf(auctioneerSpeakInfo.closingAfterList)), Winner().name, m_iTotalBet),
      kClosingLineLasts);
  PlaySound("panel_end");
  // The golden hammer comes only with totals above 3,000, so it always passes this test.
  if (m_iTotalBet > kPriceThatShakesTheHammer) {
    hammer->Replay(auction.b_haveSpecial ? "eff_bramwe_change3" : "eff_bramwe_change4");
    if (!auction.b_haveSpecial) PlaySound("panel_sui");
  }
  Later(&Panel::ShowWinner, kStep);
}

void ZQ_KingKongPanel::ShowLine(int bidder, const std::string& line) {
  const Auction& place = auctionsDic.at(bidder);
  place.textLabel->SetText(line);
  place.textLabel->SetVisible(true);
  place.price_textLabel->SetVisible(false);
  RestartEffect(place.textAnim);
}

void ZQ_KingKongPanel::ShowWinner() {
  ShowLine(Winner().id, Winner().winStr);
  Later(&Panel::ShowLosers, kStep);
}

void ZQ_KingKongPanel::ShowLosers() {
  int left = kMostLosersWhoSpeak;
  for (const int bidder : auction.m_callPriceList) {
    // The winner is tested first and so doesn't use up one of the two places. Those who do speak
    // are the earliest bidders among the rest.
    if (bidder == Winner().id || left-- <= 0) continue;
    ShowLine(bidder, configInfoDic.at(bidder).loseStr);
  }
  Later(&Panel::ReadyHidePanel, kStep);
}

void ZQ_KingKongPanel::ReadyHidePanel() {
  REPLACEABLE(this);
  TellTable();
  // A panel that was never shown has no closing clip to wait for.
  if (!gameObject->ActiveSelf()) return Pay();
  panelAnim->Replay(kClosingClip);
  Later(&Panel::Pay, panelAnim->Length(kClosingClip));
}

void ZQ_KingKongPanel::TellTable() const {
  constexpr int kType = ZQ_GameUdpMsgType::UDP_KING_KONG_SHOW_PANEL_REQ;
  const KingKongShowPanelReqDef result{.cMsgType = kType,
                                       .cPos = room::OwnSeat(),
                                       .iTotalBet = m_iTotalBet,
                                       .iMianId = m_iMainId,
                                       .usShotBet = m_iShotBet};
  room::Send(kType, result);
}

void ZQ_KingKongPanel::Pay() {
  Hide();
  bonus_endings::PayInCoins(m_iTotalBet, m_iShotBet, kBeforePopUp);
  bonus_endings::TellNews(m_iTotalBet, m_iShotBet, FishTypes::g_iRuinKingKong);
  // Last, so that the panel counts as running until the prize is paid and told.
  mIsPanelRunning = false;
}
