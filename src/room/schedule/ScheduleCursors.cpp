/*
 * Steps through lineups, swatches and scripts by frame number and hands out what is due. Each step
 * advances the clock before it compares, so after a reset to frame 0 the first step looks at frame
 * 1. The tables are looked up again at each step, except that a script keeps its own copy of its
 * members.
 */
#include "room/schedule/ScheduleCursors.h"

#include "engine/reflect/Replaceable.h"
#include "room/schedule/FishTrackUtil.h"

bool ZQ_FishLineup::Covers(const LineupInfoDef& window) const {
  // Both ends belong to the window.
  return window.iStartFrame <= m_iNowFrmameIndex && m_iNowFrmameIndex <= window.iEndFrame;
}

void ZQ_FishLineup::Reset(int iLineupID, int iNowActFrame) {
  REPLACEABLE(this, iLineupID, iNowActFrame);
  m_iNowLineupID = iLineupID;
  m_iNowFrmameIndex = iNowActFrame;
  const auto& windows = FishLineupUtil::GetLineUp(iLineupID, roomType);
  const auto current = std::ranges::find_if(windows, [&](const LineupInfoDef& window) { return Covers(window); });
  // Between windows the earlier start frame is kept.
  if (current != windows.end()) m_iNowStartFrame = current->iStartFrame;
}

void ZQ_FishLineup::Update(bool& bInLineupFrame, std::vector<FishInLineupDef>& vcNeedCreateScript) {
  REPLACEABLE(this, bInLineupFrame, vcNeedCreateScript);
  ++m_iNowFrmameIndex;
  bInLineupFrame = false;
  const auto& windows = FishLineupUtil::GetLineUp(m_iNowLineupID, roomType);
  for (const LineupInfoDef& window : windows) {
    if (!Covers(window)) continue;
    bInLineupFrame = true;
    m_iNowStartFrame = window.iStartFrame;
    for (const FishInLineupDef& group : window.vcFishLineup) {
      // Frames of formations count from the start of their window: 5 in a window from 100 is due
      // at 105.
      if (group.iActFrame == m_iNowFrmameIndex - window.iStartFrame) vcNeedCreateScript.push_back(group);
    }
  }
}

void ZQ_FishRandSwatch::Reset(int iSwatchID, int iNowActFrame) {
  REPLACEABLE(this, iSwatchID, iNowActFrame);
  m_iNowSwatchID = iSwatchID;
  m_iNowFrmameIndex = iNowActFrame;
  m_ivcIndexInSwatch = 0;
}

void ZQ_FishRandSwatch::update(bool bNeedCraeteFish, std::vector<FishInSwatchDef>& vcNeedCreateFish) {
  REPLACEABLE(this, bNeedCraeteFish, vcNeedCreateFish);
  ++m_iNowFrmameIndex;
  const auto& entries = FishRandSwatchUtil::GetRandSwatch(m_iNowSwatchID, roomType);
  // The clock has moved on but the index waits. When creation resumes at frame 12, an entry of
  // frame 10 is dropped and one of frame 12 is given.
  if (!bNeedCraeteFish) return;
  for (; m_ivcIndexInSwatch < std::ssize(entries); ++m_ivcIndexInSwatch) {
    const FishInSwatchDef& entry = entries.at(m_ivcIndexInSwatch);
    // Stopping here relies on entries sorted by frame.
    if (entry.iActFrame > m_iNowFrmameIndex) return;
    if (entry.iActFrame == m_iNowFrmameIndex) vcNeedCreateFish.push_back(entry);
  }
}

bool ZQ_FishScript::Reset(int iScriptID, int iNowFrameIndex) {
  REPLACEABLE(this, iScriptID, iNowFrameIndex);
  m_iScriptID = iScriptID;
  m_iNowFrameIndex = iNowFrameIndex;
  m_lisScriptFrame.clear();
  const auto& members = FishScriptUtil::GetScriptInfoByID(iScriptID, roomType);
  if (!members.empty()) m_lisScriptFrame = members;
  return !members.empty();
}

bool ZQ_FishScript::GetNextFrame(std::vector<ScriptFrameDef>& vecScript) {
  REPLACEABLE(this, vecScript);
  vecScript.clear();
  if (m_lisScriptFrame.empty()) return false;
  ++m_iNowFrameIndex;
  for (const ScriptFrameDef& member : m_lisScriptFrame) {
    if (member.iActFrameIndex == m_iNowFrameIndex) vecScript.push_back(member);
  }
  // False may just mean a gap between members; `IfScriptOver` tells the end.
  return !vecScript.empty();
}

int ZQ_FishScript::GetLastFrame() const {
  REPLACEABLE(this);
  int last = 0;
  for (const ScriptFrameDef& member : m_lisScriptFrame) {
    const int length = FishTrackUtil::LengthOf(member.iTrackID, member.bBigFish, roomType);
    // Members without a known track do not count. One that appears at 31 with 100 points ends at
    // 131.
    if (length > 0) last = std::max(last, member.iActFrameIndex + length);
  }
  return last;
}

bool ZQ_FishScript::IfScriptOver() const {
  REPLACEABLE(this);
  return m_iNowFrameIndex >= GetLastFrame();
}
