/*
 * Copies the loaded rows into static tables and answers a query by finding a fitting path, then
 * looking up its point ids in order. Both tables must have loaded first, or the query finds no
 * path or only null points.
 */
#include "data/profiles/prizes/ZQ_MusselPathProfiles.h"

#include "engine/reflect/Replaceable.h"

void ZQ_MusselPathProfiles::LoadContentEnd() {
  REPLACEABLE(this);
  mPathInfos = mValues;
}

std::optional<Records<ZQ_ConfigMusselPointItem>> ZQ_MusselPathProfiles::GetPathPointInfoList(
    int launchIndex, int shellIndex, const std::vector<int>& pearlTouchNum) {
  REPLACEABLE(launchIndex, shellIndex, pearlTouchNum);
  const auto path = FindRecordIf(mPathInfos, [&](const ZQ_ConfigMusselPathItem& row) {
    // The row's counts must be a prefix: {2, 1} fits {2, 1, 3} but not {2}, and an empty list fits
    // everything.
    const bool countsFit = std::ranges::mismatch(row.pearlBigNum, pearlTouchNum).in1 == row.pearlBigNum.end();
    return row.launchIndex == launchIndex && row.shellIndex == shellIndex && countsFit;
  });
  if (!path) return std::nullopt;
  Records<ZQ_ConfigMusselPointItem> points;
  for (const int id : path->pathIds) points.push_back(ZQ_MusselPointProfiles::GetItem(id));
  return points;
}

void ZQ_MusselPointProfiles::LoadContentEnd() {
  REPLACEABLE(this);
  for (const auto& point : mValues) mPointInfoDic.Add(point->id, point);
}

std::shared_ptr<ZQ_ConfigMusselPointItem> ZQ_MusselPointProfiles::GetItem(int id) {
  REPLACEABLE(id);
  return FindRecord(mPointInfoDic, id);
}
