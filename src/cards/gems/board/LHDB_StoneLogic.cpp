/*
 * Runs a play on the gem board as a state machine. `StartPlay` takes the stones, and `Step` fills
 * the board, uses up the kill stones on the ore, clears groups one at a time and lets the rest
 * fall, again and again until no group is left. The play then stops or, if the level has no ore
 * left, passes the level. A step that has to wait sets a lock and a timer, whose end releases the
 * lock and steps on. The board and ore objects change what is shown, and the listener hears of
 * clears, kills and the end.
 */
#include "cards/gems/board/LHDB_StoneLogic.h"

#include "cards/gems/LHDB_Define.h"
#include "cards/gems/LHDB_GameGlobalParams.h"
#include "cards/gems/LHDB_GamePlayerNode.h"
#include "cards/gems/LHDB_Sound.h"
#include "cards/gems/LHDB_Tools.h"
#include "cards/gems/board/LHDB_WdtOre.h"
#include "engine/core/Log.h"

namespace {

constexpr float kMoment = 0.01f;

}  // namespace

void LHDB_StoneLogic::Start() {
  // Called again, this keeps the first timer instead of adding a second one that reports here as
  // well.
  if (m_GCTimer) return;
  m_GCTimer = gameObject->Add<GCTimer>();
  m_GCTimer->AddListen(*this);
}

void LHDB_StoneLogic::Init(LHDB_WdtStone* scriptStone, LHDB_WdtOre* scriptwdtOre) {
  m_pStoneLable = scriptStone;
  m_pOreLable = scriptwdtOre;
  m_iState = ST_STOP;
  m_vcDispeLines.clear();
  m_bLockStep = false;
  m_iDispeiLineWinTimes = 0;
  m_iCurLevel = 1;
  m_iCurDispeCnt = 0;
}

void LHDB_StoneLogic::StartNewLv(int iNewLevel, int iOreLastNum, int iDispelMinNum) {
  Log::Info("StartNewLv  ===  iNewLevel[ {} ]===", iNewLevel);
  m_iCurLevel = iNewLevel;
  m_pStoneLable->CleanStone();
  m_pStoneLable->ResetLevel(iNewLevel, iDispelMinNum);
  m_pOreLable->ResetLevel(iNewLevel, iOreLastNum);
  GetEffKillBombPrefab(iNewLevel);  // loads it ahead of its first use
  m_effectCache.clear();
}

void LHDB_StoneLogic::StartPlay(const std::vector<uint8_t>& vcStone) {
  // Stones that arrive while a play is still running are dropped, not queued.
  if (m_iState != ST_STOP) return;
  m_iCurDispeCnt = 0;
  SetStones(vcStone);
  m_vcDispeLines.clear();
  // Stones still on the board from the play before are thrown off first; an empty board is filled
  // directly. Either way the state has left `ST_STOP`, so another `StartPlay` during the short
  // wait below is refused.
  m_iState = m_pStoneLable->GetStoneNum(true) == 0 ? ST_FILL : ST_CLEAN_ANIM;
  LHDB_Tools::m_instance->WaitForSec(kMoment, {this, &LHDB_StoneLogic::Step});
}

void LHDB_StoneLogic::LockUntil(TIME timer, float seconds) {
  m_GCTimer->SetTimer(timer, seconds, 1);
  m_bLockStep = true;
}

void LHDB_StoneLogic::GoOn(STATE next, float seconds) {
  // The state changes now, but its step runs only when the wait is over.
  m_iState = next;
  LockWaitAnim(seconds);
}

void LHDB_StoneLogic::OnTimer(int iTimerID) {
  switch (iTimerID) {
    case TM_WAIT_ANIM_END:
      // Of the cases here, this one unlocks and steps on. The bomb and ore callbacks set a new
      // short wait when they are done, so the play continues through this case after them too.
      m_bLockStep = false;
      Step();
      return;
    case TM_BOMB_ANIM_END:
      return CallBackBombAnimEnd();
    case TM_ORE_DISPE_ANIM_END:
      return CallBackDispeOreAnimEnd();
    case TM_DispeLineAnim2_sche_1:
      return CallDispeLineAnim2_sche_1();
  }
}

LHDB_StoneLogic::StepResult LHDB_StoneLogic::Step() {
  if (m_bLockStep) return kLocked;
  switch (m_iState) {
    case ST_STOP:
    case ST_DISPE_ANIM:
      break;
    case ST_FILL:
      return FillBoard();
    case ST_CLEAN_ANIM:
      Log::Info("Step  ===  ST_CLEAN_ANIM ===");
      ThrowStonesOff(ST_CLEAN);
      break;
    case ST_CLEAN:
      m_pStoneLable->CleanStone();
      GoOn(ST_FILL);
      break;
    case ST_MARK_DISPE:
      Log::Info("Step  ===  ST_MARK_DISPE ===");
      FindGroups();
      break;
    case ST_DISPE_KILL:
      Log::Info("Step  ===  ST_DISPE_KILL ===");
      // With no kill stones or no ore waiting there is nothing to fly, so the callback that the
      // flight would lead to is called directly and the play can't get stuck.
      !m_dispeKill.vcStones.empty() && m_pOreLable->GetWaitKillOre() ? FlyKillStone() : CallBackDispeOreAnimEnd();
      break;
    case ST_DISPE:
      Log::Info("Step  ===  ST_DISPE ===");
      ClearNextGroup();
      break;
    case ST_RESET_POS:
      Log::Info("Step  ===  ST_RESET_POS ===");
      m_pStoneLable->ResetPosAfterDispe();
      m_pStoneLable->ResetStoneUIPos(true);
      GoOn(ST_FILL);
      break;
    case ST_LV_END1:
      Log::Info("Step  ===  ST_LV_END1 ===");
      ThrowStonesOff(ST_LV_END2);
      break;
    case ST_LV_END2:
      Log::Info("Step  ===  ST_LV_END2 ===");
      m_pStoneLable->CleanStone();
      m_iState = ST_STOP;
      OnPassLevel();
      break;
  }
  return kStepped;
}

LHDB_StoneLogic::StepResult LHDB_StoneLogic::FillBoard() {
  LHDB_WdtStone& board = *m_pStoneLable;
  m_vcDispeLines.clear();
  const int used = board.FillStone(m_vcStones);
  // A negative count means that the stones ran out before the board was full, and the game is
  // left.
  if (used < 0) {
    LHDB_GameGlobalParams::SmallGameQuit();
    return kOutOfStones;
  }
  // Used stones leave the front, and the rest wait for the next refill: with 60 in the list and 15
  // used, 45 remain.
  m_vcStones.erase(m_vcStones.begin(), m_vcStones.begin() + used);
  Log::Info("Step  ===  ST_FILL ===m_vcStones.size()[{}]", m_vcStones.size());
  const float untilAllHaveLanded = board.ResetTopStoneUIPos(true, board.ResetStoneUIPos(true));
  // Kill stones come before groups. After a kill the board falls and is filled again, so groups
  // are looked for only on a board where no kill stone was found.
  GoOn(board.FindKillStone(m_dispeKill) > 0 ? ST_DISPE_KILL : ST_MARK_DISPE, untilAllHaveLanded);
  return kStepped;
}

void LHDB_StoneLogic::ThrowStonesOff(STATE next) {
  // `CleanStoneAnim` returns the time to wait, so the stones are not removed until the next state,
  // after they have been thrown off.
  GoOn(next, m_pStoneLable->CleanStoneAnim());
  LHDB_Sound::PlayEffect(LHDB_Sound::EFT_CLEAN_TABLE);
}

void LHDB_StoneLogic::FindGroups() {
  m_pStoneLable->FindDispeLineAll(m_vcDispeLines);
  if (!m_vcDispeLines.empty()) return GoOn(ST_DISPE);
  // Checked only when no group is left, so a level whose last ore is gone still plays out its
  // remaining clears.
  if (m_pOreLable->GetCurLvOreNum() == 0) return GoOn(ST_LV_END1);
  // Set before the listener is told, since `StartPlay` refuses a new play in any other state.
  m_iState = ST_STOP;
  OnStop();
}

void LHDB_StoneLogic::ClearNextGroup() {
  // The state stays `ST_DISPE` while groups remain, so each wait leads back here for the next one.
  // Only when all are gone does the board fall.
  if (m_vcDispeLines.empty()) return GoOn(ST_RESET_POS);
  const auto& stones = m_vcDispeLines.front().vcStones;
  // Kept in a field because `IsBigClear` reads it twice: here for the animation, and in
  // `OnDispeLine` for the sound.
  m_iDispeiLineWinTimes = LHDB_GamePlayerNode::GetInstance()->GetLinWinTimes(stones.front()->m_typeID, stones.size());
  IsBigClear() ? DispeLineAnim2() : DispeLineAnim1();
}

bool LHDB_StoneLogic::IsBigClear() const { return m_iDispeiLineWinTimes >= LHDB_Define::WIN_TIME_LV2; }

void LHDB_StoneLogic::CallBackBombAnimEnd() {
  // Comes before the removal, as it reads the front group and its first stone for the sound and
  // the listener.
  OnDispeLine();
  m_pStoneLable->RemoveAllHighStoneBg();
  m_pStoneLable->DispeLine(m_vcDispeLines.at(0));
  m_vcDispeLines.erase(m_vcDispeLines.begin());
  LockWaitAnim(kMoment);
}

void LHDB_StoneLogic::CallBackDispeOreAnimEnd() {
  // Also reached without a flight. Without kill stones the ore stays as it is and the play just
  // goes on.
  if (const int kills = m_dispeKill.vcStones.size(); kills > 0) {
    m_pStoneLable->DispeLine(m_dispeKill);
    m_pOreLable->KillOre(kills);
    OnDispeKill(kills);
  }
  GoOn(ST_RESET_POS, kMoment);
}

void LHDB_StoneLogic::OnDispeLine() {
  Log::Info("===  OnDispeLine  === ");
  // The sound climbs with the groups cleared in this play: the first gives `EFT_BOMB_1`, the fifth
  // and later ones `EFT_BOMB_5`. A big clear has its own sound but still counts as a step.
  const int rising = std::min<int>(LHDB_Sound::EFT_BOMB_1 + m_iCurDispeCnt, LHDB_Sound::EFT_BOMB_5);
  LHDB_Sound::PlayEffect(IsBigClear() ? LHDB_Sound::EFT_BOMB_100 : LHDB_Sound::SOUND_ID(rising));
  ++m_iCurDispeCnt;
  const auto& stones = m_vcDispeLines.at(0).vcStones;
  if (m_listener) m_listener->CallBackDispeLine(stones.front()->m_typeID, stones.size(), m_iCurDispeCnt);
}

void LHDB_StoneLogic::OnDispeKill(int iNum) {
  Log::Info("===  OnDispeKill  === ");
  if (m_listener) m_listener->CallBackDispeKill(iNum);
}

void LHDB_StoneLogic::OnStop() {
  Log::Info("===  OnStop  === m_vcStones.size():{}", m_vcStones.size());
  if (m_listener) m_listener->CallBackPlayEnd();
}

void LHDB_StoneLogic::OnPassLevel() {
  Log::Info("===  OnPassLevel  === m_vcStones.size():{}", m_vcStones.size());
  if (m_listener) m_listener->CallBackPassLevel();
  m_pStoneLable->DeleteStoneCache();
}

Vec3 LHDB_StoneLogic::GetCurDispeLinePosWork() const {
  if (m_vcDispeLines.empty() || m_vcDispeLines.front().vcStones.empty()) return Vec3(0);
  const auto& stones = m_vcDispeLines.front().vcStones;
  const auto neighboursInGroup = [&](const Ref<LHDB_Stone>& stone) {
    return std::ranges::count_if(stones, [&](const Ref<LHDB_Stone>& other) {
      return std::abs(other->m_iRow - stone->m_iRow) + std::abs(other->m_iCol - stone->m_iCol) == 1;
    });
  };
  // Takes the stone with the most neighbours in its group directly above, below or beside it, so
  // the place lies on a stone and not in a gap. In a row of three the middle one has two and wins;
  // on a tie it is the first in the list.
  return (*std::ranges::max_element(stones, {}, neighboursInGroup))->gameObject->Position();
}
