/*
 * Draws the special tracks as copied markers, so that their points can be checked by eye. Enabling
 * it loads the track data for the chosen room type, reads the lists of ids, clears the old markers
 * and then marks the special tracks if they are to be shown.
 */
#include "room/fish/shoal/FishCreater.h"

#include "data/global/ZQ_GlobalData.h"
#include "engine/content/Template.h"
#include "engine/core/Files.h"
#include "engine/core/Log.h"
#include "engine/core/Strings.h"
#include "room/schedule/FishTrackUtil.h"

void FishCreater::OnEnable() {
  ZQ_GlobalData::m_serverRoomType = ServerRoomType;
  FishTrackUtil::LoadTrackData(ServerRoomType);
  ReadTrackLists();
  for (const Ref<GameObject>& marker : std::exchange(goList, {})) {
    if (marker) marker->Destroy();
  }
  if (!bShowSpe) return;
  for (const int id : speTrackIDList) MarkTrack(id);
}

void FishCreater::ReadTrackLists() {
  const std::string text = files::Read(files::DataFolder().string() + "/../../track.txt").value_or("");
  std::vector<std::string> lines = str::Split(text, '\n');
  const std::array lists{&speTrackIDList, &bigTrackIDList, &middleTrackIDList, &smallTrackIDList};
  // Makes up missing lines, so a short or absent file gives empty lists; lines past the fourth are
  // dropped.
  lines.resize(lists.size());
  for (size_t i = 0; i < lists.size(); ++i) {
    lists[i]->clear();
    for (const std::string& id : str::SplitSkippingEmpty(str::Trim(lines[i]), '|')) {
      lists[i]->push_back(str::Parse<int>(id));
    }
  }
}

void FishCreater::MarkTrack(int id) {
  ZQ_FishTrack track;
  track.Reset(id, true);
  int repeats = 0;
  Vec4 point{0};
  for (int i = 0; track.GetIndexTrackPoint(i, point.x, point.y, point.z, point.w); ++i) {
    // The first point is never compared, as lastV4 still holds the end of the track before.
    if (i == 0 || i == track.GetTrackPointSize() - 1) {
      Mark(p0Go, point);
      repeats = 0;
    } else if (point == lastV4) {
      Mark(p1Go, point);
      ++repeats;
    } else {
      // A run of repeats is reported at the next point that differs: B, B, B, C in mid-track logs
      // a count of 2 at C.
      if (repeats > 0) Log::Error("TrackID = {}, iCount = {}", id, std::exchange(repeats, 0));
      Mark(p2Go, point);
    }
    lastV4 = point;
  }
}

void FishCreater::Mark(GameObject* marker, Vec3 at) {
  // A kind of point whose marker isn't set is left out.
  if (!marker) return;
  goList.push_back(Clone(*marker));
  goList.back()->SetPosition(at);
}
