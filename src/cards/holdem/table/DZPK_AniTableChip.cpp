/*
 * Keeps the piles of chips at each position and moves them through a hand. Bets are first queued
 * as chip values and then turned into pooled chips that fly or jump to their pile. At the end of
 * the hand the three result steps run in order through timers, sharing the win amounts that the
 * first one stores for each pile. Chips that have flown off and faded still belong to their pile
 * until `CleanTableChips` gives them back to the pool.
 */
#include "cards/holdem/table/DZPK_AniTableChip.h"

#include "cards/holdem/DZPK_GameUIMediator.h"
#include "cards/holdem/model/DZPK_GameTableItem.h"
#include "cards/holdem/support/DZPK_TimerSys.h"
#include "cards/holdem/table/DZPK_ChipItemPanel.h"
#include "cards/holdem/table/DZPK_MainGamePanel.h"
#include "cards/holdem/table/DZPK_PoolManager.h"
#include "cards/holdem/table/Motions.h"
#include "engine/widgets/UISprite.h"

namespace {

using Chip = Ref<DZPK_ChipItemPanel>;
using Def = DZPK_ComDef;

constexpr float kChipScale = 1.5f;
constexpr size_t kFullPile = 15;
constexpr Vec2 kBetStep = {0, 4};  // from one chip of a pile to the next
constexpr Vec2 kPaidStep = {0, 2};
constexpr float kSweptZ = -200;

constexpr float kBetSeconds = 0.2f;
constexpr float kBetDelay = 0.1f;
constexpr float kSettleSeconds = 0.3f;
// Pile 0 takes 0.3 s to reach the banker, pile 1 takes 0.2 s and pile 2 takes 0.1 s. A fourth pile
// would bring the time to zero.
constexpr float kLeadPerPile = 0.1f;  // each further pile is lost so much faster
constexpr float kFadeSeconds = 0.1f;
constexpr int kPayPauseMs = 1000;
constexpr int kIdleStepMs = 10;  // after a step that had nothing to move

// The order of the three tables is the pile numbering, so it must match the `iType` of `PutChip`.
Vec2 PlaceOf(int pos, int kind) { return std::array{Def::g_ptChipCaiJin, Def::g_ptChipB, Def::g_ptChipA}[kind][pos]; }

Chip TakeChip(const std::string& poolName, int value) {
  const DZPK_GameUIMediator& mediator = dzpk::Mediator();
  const Chip chip = DZPK_PoolManager::GetInstance()
                        .Place(*mediator.m_chipPanel, poolName, *mediator.m_mainPanel->m_tableChipLayer, kChipScale)
                        ->Get<DZPK_ChipItemPanel>();
  chip->GameInit();
  chip->iValue = value;
  chip->m_imgChipValue->SetSpriteName(fmt::format("kxdz_point_chip_{}", value));
  return chip;
}

// The chip's old end becomes its new start, so `ptStart` and `ptEnd` describe the latest flight.
// The fade is held back until the slide is over.
void FlyAway(DZPK_ChipItemPanel& chip, Vec3 from, Vec3 to, float seconds) {
  chip.ptStart = std::exchange(chip.ptEnd, Vec2(to));
  dzpk::Slide(*chip.gameObject, from, to, seconds);
  dzpk::FadeOut(*chip.gameObject, kFadeSeconds, seconds);
}

}  // namespace

// An unknown pile is ignored, but a position out of range throws from `at`. An amount that splits
// into no chips is logged and queues nothing.
void DZPK_AniTableChip::PutChip(int iTablePos, int iChipValue, int iType) {
  if (iType < 0 || iType >= kPiles) return;
  std::vector<int> values;
  dzpk::Table().SplitChipValue(iTablePos, iChipValue, values);
  if (values.empty()) Log::Info("KXDZ_TableChipAnim::PutChip error iChipValue[{}]", iChipValue);
  std::ranges::copy(values, std::back_inserter(m_lstPutChips.at(iTablePos)[iType]));
}

void DZPK_AniTableChip::RunPutChipAnim(int iTablePos, bool bMoveAnim) {
  for (int kind = 0; kind < kPiles; ++kind) PutQueued(iTablePos, kind, bMoveAnim);
}

void DZPK_AniTableChip::PutQueued(int pos, int kind, bool fly) {
  Pile& pile = m_lstChips.at(pos)[kind];
  // The exchange empties the queue before any chip is placed, so a value is not put twice. It also
  // means that values left over when the pile fills up are dropped, not kept for the next run.
  for (const int value : std::exchange(m_lstPutChips[pos][kind], {})) {
    if (!DZPK_GameTableItem::IsChipValueEnable(value)) {
      Log::Info("RunPutChipAnim error ChipValue iValue = {} ", value);
      continue;
    }
    const Chip chip = TakeChip("PutChipItem", value);
    // The height comes from the chips already there: the third chip of a pile lies 2 * 4 = 8 above
    // the first.
    const Vec2 height = kBetStep * float(pile.size());
    chip->ptStart = Def::g_ptChipMoveStart[pos] + height;
    chip->ptEnd = PlaceOf(pos, kind) + height;
    if (fly) {
      dzpk::Slide(*chip->gameObject, {chip->ptStart, 0}, {chip->ptEnd, 0}, kBetSeconds, kBetDelay);
    } else {
      chip->gameObject->SetLocalPosition({chip->ptEnd, 0});
    }
    pile.push_back(chip);
    if (pile.size() >= kFullPile) return;
  }
}

template <class Step>
bool DZPK_AniTableChip::ForEachPile(Step step) {
  bool any = false;
  for (int pos = 0; pos < dzpk::kSeats; ++pos) {
    // `|=` does not short-circuit, so `step` runs for every pile even after one has returned true.
    for (int kind = 0; kind < kPiles; ++kind) any |= step(pos, kind);
  }
  return any;
}

void DZPK_AniTableChip::ShowChipResultAnim(const dzpk::PerSeat<int>& iWinValue,
                                           const dzpk::PerSeat<int>& iCaiJinWinValue) {
  m_bHasGetChips = {};
  const bool lost = ForEachPile([&](int pos, int kind) {
    // Pile 0 has its own result, while piles 1 and 2 both read `iWinValue`. The amounts are stored
    // for the two later steps.
    m_iChipWinValue[pos][kind] = kind == 0 ? iCaiJinWinValue[pos] : iWinValue[pos];
    if (m_iChipWinValue[pos][kind] >= 0) return false;
    for (const Chip& chip : m_lstChips[pos][kind])
      FlyAway(*chip, {chip->ptEnd, 0}, {Def::g_ptYinherChips, 0}, kSettleSeconds - kind * kLeadPerPile);
    return true;
  });
  Schedule(TIME_ID_CHIP_RESULT_2, lost ? 0 : kIdleStepMs);
}

void DZPK_AniTableChip::ShowChipResultAnim2() {
  const bool won = ForEachPile([this](int pos, int kind) {
    // A pile with a result of zero is neither taken nor paid. It waits here and goes back to its
    // player in the next step.
    if (m_iChipWinValue[pos][kind] <= 0) return false;
    PayPile(pos, kind);
    return true;
  });
  // The pause leaves the paid chips, which slide for 0.3 s, lying in view before the players take
  // them.
  Schedule(TIME_ID_CHIP_RESULT_3, won ? kPayPauseMs : kIdleStepMs);
}

void DZPK_AniTableChip::PayPile(int pos, int kind) {
  std::vector<int> values;
  dzpk::Table().SplitChipValue(pos, m_iChipWinValue[pos][kind], values);
  Pile& pile = m_lstChips[pos][kind];
  for (size_t i = 0; i < values.size(); ++i) {
    const Chip chip = TakeChip("ResultChipItem", values[i]);
    chip->ptStart = Def::g_ptYinherChips + kPaidStep * float(i);
    // `pile.size()` grows along with `i`, so the paid chips end 4 apart: on a pile of three they
    // lie at 6, 10 and 14.
    chip->ptEnd = PlaceOf(pos, kind) + kPaidStep * float(pile.size() + i);
    pile.push_back(chip);
    dzpk::Slide(*chip->gameObject, {chip->ptStart, 0}, {chip->ptEnd, 0}, kSettleSeconds);
  }
}

void DZPK_AniTableChip::ShowChipResultAnim3() {
  const bool swept = ForEachPile([this](int pos, int kind) {
    // Lost piles still hold their faded chips, so the sign of the result has to keep them out of
    // this sweep.
    if (m_iChipWinValue[pos][kind] < 0 || m_lstChips[pos][kind].empty()) return false;
    for (const Chip& chip : m_lstChips[pos][kind])
      FlyAway(*chip, chip->gameObject->LocalPosition(), {Def::g_ptChipMoveStart[pos], kSweptZ}, kSettleSeconds);
    m_bHasGetChips[pos] = true;
    return true;
  });
  Schedule(TIME_ID_CHIP_RESULT_END, swept ? 0 : kIdleStepMs);
}

void DZPK_AniTableChip::Schedule(TIME_ID_CHIP_TYPE next, int milliseconds) {
  dzpk::Timers().CreateTimer(next, milliseconds, {this, &DZPK_AniTableChip::OnTimer});
}

void DZPK_AniTableChip::OnTimer(uint32_t iTimerID) {
  if (iTimerID > TIME_ID_CHIP_RESULT_END) return;
  // The timer that fired is destroyed before its step creates the next one. The last id starts no
  // step but reports the positions that got chips back.
  dzpk::Timers().DestroyTimer(iTimerID, {this, &DZPK_AniTableChip::OnTimer});
  if (iTimerID == TIME_ID_CHIP_RESULT_2) return ShowChipResultAnim2();
  if (iTimerID == TIME_ID_CHIP_RESULT_3) return ShowChipResultAnim3();
  if (m_animEventListenr) m_animEventListenr->CallBackChipResultAnimEnd(m_bHasGetChips);
}

void DZPK_AniTableChip::CleanTableChips(int iTablePos) {
  for (Pile& pile : m_lstChips.at(iTablePos)) RemoveVectorChips(pile);
}

void DZPK_AniTableChip::SetChipItemVisible(int iTablePos, bool bVisible) {
  for (const Pile& pile : m_lstChips.at(iTablePos)) {
    for (const Chip& chip : pile) chip->SetVisible(bVisible);
  }
}

void DZPK_AniTableChip::CopyChips(const Pile& lstChipSrc, std::vector<int>& lstNewChipValue, int iTimes) {
  // With fewer than one repeat the target keeps its old content. Otherwise it is replaced: chips 5
  // and 10 with `iTimes` 2 give 5, 5, 10, 10.
  if (iTimes < 1) return;
  lstNewChipValue.clear();
  for (const Chip& chip : lstChipSrc) lstNewChipValue.insert(lstNewChipValue.end(), iTimes, chip->iValue);
}

void DZPK_AniTableChip::RemoveVectorChips(Pile& lstChips) { DZPK_PoolManager::GetInstance().RestoreAll(lstChips); }
