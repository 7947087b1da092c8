/*
 * Lets the members of one formation appear, frame by frame, as its script tells. Reset must come
 * first and find the script; each Update then takes one script frame and queues its fish in
 * `m_queFishGenerals`, which the caller empties. Once the last member is through, updates do
 * nothing until the next Reset.
 */
#include "room/schedule/ZQ_FishGroup.h"

#include "engine/core/Log.h"
#include "engine/reflect/Replaceable.h"

bool ZQ_FishGroup::Reset(int iGroupMainID, int iScriptID, int iTarckID, int iMultiFishFlag, FishSource generalType,
                         bool bCycle) {
  REPLACEABLE(this, iGroupMainID, iScriptID, iTarckID, iMultiFishFlag, generalType, bCycle);
  m_iGroupMainID = iGroupMainID;
  m_iFishScriptID = iScriptID;
  m_iTrackID = iTarckID;
  m_generalType = generalType;
  m_bCycle = bCycle;
  m_iNowSubFishID = 0;
  m_bAllFishCreate = false;
  m_queFishGenerals.clear();
  if (!m_fishScript.Reset(iScriptID, 0)) {
    Log::Error("FishGroup set not have this scriptID[{0}]", iScriptID);
    return false;
  }
  m_iFishNumInScript = m_fishScript.m_lisScriptFrame.size();
  // With 0b10101, members 2 and 4 are marked as if they had appeared and never will. A flag of 0
  // marks nobody.
  for (int i = 0; i < MAX_SUB_NUM; ++i) m_cSubLiveFlag[i] = iMultiFishFlag > 0 && !(iMultiFishFlag >> i & 1);
  return true;
}

void ZQ_FishGroup::Update(int iFrameVal) {
  REPLACEABLE(this, iFrameVal);
  if (m_bAllFishCreate || !m_fishScript.GetNextFrame(vcScriptTemp)) return;
  for (const ScriptFrameDef& member : vcScriptTemp) {
    const int subId = ++m_iNowSubFishID;
    // A dead member still uses up its sub id, so the others keep theirs.
    if (!std::exchange(m_cSubLiveFlag.at(subId - 1), 1)) {
      // When catching up to frame 70, a member due at 10 starts at age 60.
      m_queFishGenerals.push_back({.iFishType = member.iFishType,
                                   .bBigFish = member.bBigFish,
                                   .iMainID = m_iGroupMainID,
                                   .iSubID = subId,
                                   .iTrackID = m_iTrackID != 0 ? m_iTrackID : member.iTrackID,
                                   .fXMov = member.fX,
                                   .fYMov = member.fY,
                                   .fZMov = member.fZ,
                                   .iNowFrameIndex = iFrameVal >= 1 ? iFrameVal - member.iActFrameIndex : 0,
                                   .bCycle = m_bCycle});
    }
    // Stops at 31 members, before the flags run out.
    m_bAllFishCreate = subId >= std::min(m_iFishNumInScript, MAX_SUB_NUM);
    if (m_bAllFishCreate) return;
  }
}
