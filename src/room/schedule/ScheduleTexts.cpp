// The two older text forms of the tables and the tracks.

#include <optional>

#include "data/fishdata/Packing.h"
#include "data/fishdata/ZQ_AesOperation.h"
#include "engine/core/Files.h"
#include "engine/core/Strings.h"
#include "room/schedule/FishTrackUtil.h"

namespace {

// The scrambled track text gives two coordinates and no height, so each of its points gets this
// one; the plain text brings its own.
constexpr float kFlatHeight = -98;
// 100001, one above the bound for swatch fish, so that a main id alone tells the fish of a lineup
// from those of a swatch.
constexpr int kFirstLineupMainId = FishLineupUtil::g_iMaxSwatchFishID + 1;

// "(1,2,3)" or "{4-5}" of a scrambled text.
struct Item {
  char bracket = 0;
  std::vector<std::string> fields;
  bool endsRun = false;  // an "@" follows

  template <class T = int>
  T Number(size_t index) const {
    // `at` throws std::out_of_range when the item has too few fields, which stops the whole
    // reading; entries stored before that stay in the map.
    return str::Parse<T>(fields.at(index));
  }
};

// "[id]" and the items up to the next.
struct Entry {
  int id = 0;
  // Kept whole because a script has a second number there: "[3,7]" is script 3 of type 7.
  Item head;  // the "[...]" itself
  std::vector<Item> items;
  // True just for the entry that the end of the text closes, not the next "[".
  bool isLast = false;
};

// The two lengths count the characters between the brackets, without the brackets themselves.
struct ScrambledFormat {
  size_t longestId = 0;
  size_t longestItem = 0;
  const char* whenEmpty = "";
  const char* whenTwice = "";
  bool everyAtRestarts = true;  // else only one behind a ")"
};

// Hands each entry to `store` as soon as the next one begins, so that those before a malformed item are kept. `store`
// ends the reading by answering false. A text that doesn't begin with an id has a first entry without one.
template <class Store>
void ReadEntries(const std::string& path, const ScrambledFormat& format, Store store) {
  const std::optional<std::string> bytes = files::Read(path);
  // An unreadable file throws, whereas the plain reader logs it and answers false.
  if (!bytes) throw std::runtime_error("can't read " + path);
  if (bytes->empty()) Log::Error("{}", format.whenEmpty);
  const std::string text = ZQ_AesOperation::gXorTable().Unscramble(*bytes, format.everyAtRestarts);
  Entry entry;
  for (size_t open = 0; (open = text.find_first_of("[{(", open)) != text.npos; ++open) {
    const char bracket = text[open];
    // A "[" completes the entry before it. At position 0 there is none yet; with anything in front
    // of the first "[", an entry with id 0 is handed over, and the stores below refuse it, which
    // ends the reading.
    if (bracket == '[' && open > 0 && !store(entry)) return;
    const size_t close = text.find(bracket == '[' ? ']' : bracket == '{' ? '}' : ')', open);
    // A bracket that is never closed counts as too long. The throw loses the entry being gathered,
    // including its items that were fine.
    if (close == text.npos || close - open - 1 > (bracket == '[' ? format.longestId : format.longestItem)) {
      throw std::length_error("an item is too long in " + path);
    }
    // Ranges split at "-", so "{10-20}" gives 10 and 20, and a minus sign can't be used in them.
    // When the bracket is the last character, `text[close + 1]` is the terminating null, which
    // std::string allows to be read.
    const Item item{bracket, str::Split(text.substr(open + 1, close - open - 1), bracket == '{' ? '-' : ','),
                    text[close + 1] == '@'};
    if (bracket == '[') {
      entry = {.id = item.Number(0), .head = item};
    } else {
      entry.items.push_back(item);
    }
    // The loop's increment then steps past the closing bracket, so an opening bracket inside an
    // item is never taken for a new one.
    open = close;
  }
  entry.isLast = true;
  // No "[" follows the last entry, so it has to be handed over here.
  store(entry);
}

// An entry without an id or without content ends the reading.
template <class Record>
void ParseScrambled(const std::string& path, const ScrambledFormat& format, OrderedMap<int, std::vector<Record>>& table,
                    std::vector<Record> (*read)(const std::vector<Item>&)) {
  ReadEntries(path, format, [&](const Entry& entry) {
    std::vector<Record> records = read(entry.items);
    // This also cuts off what follows: in "[1](…)[0](…)[2](…)" entry 2 is never read.
    if (entry.id < 1 || records.empty()) return false;
    if (table.contains(entry.id)) Log::Error("{}{}", format.whenTwice, entry.id);
    packing::AddEntry(table, entry.id, std::move(records));
    return true;
  });
}

// Goes through the items with at most one window open. "{0-500}(1,1)@{10-20}(2,3)(5,6)@" gives a
// single window, 10 to 20, with main ids 100001 and 100002. A window enters the result when an "@"
// or the next "{" closes it, so one still open at the end of the text is dropped.
std::vector<LineupInfoDef> ReadWindows(const std::vector<Item>& items) {
  std::vector<LineupInfoDef> windows;
  std::optional<LineupInfoDef> open;
  // Runs on through the windows of a lineup, so that no two of its groups share an id. Groups of a
  // dropped range don't use one up.
  int mainId = kFirstLineupMainId;
  const auto close = [&] {
    // The exchange leaves `open` empty, so closing twice adds nothing.
    if (open) windows.push_back(*std::exchange(open, std::nullopt));
  };
  for (const Item& item : items) {
    if (item.bracket == '{') {
      close();
      const int first = item.Number(0), last = item.Number(1);
      // A range that starts below 1 or runs backwards opens no window, and the items behind it are
      // passed over until the next valid range.
      if (first > 0 && last >= first) open = {first, last};
    } else if (open) {
      open->vcFishLineup.push_back({item.Number(0), item.Number(1), mainId++});
      if (item.endsRun) close();
    }
  }
  return windows;
}

std::vector<FishInSwatchDef> ReadSwatch(const std::vector<Item>& items) {
  std::vector<FishInSwatchDef> swatch;
  for (const Item& item : items) {
    // Counted from what is kept, so a skipped entry leaves no gap: in "(12,5,0,0)@(100,6,0,9)" the
    // second one gets main id 1.
    const int mainId = swatch.size() + 1;
    const int type = item.Number(0), frame = item.Number(1), track = item.Number(2), extra = item.Number(3);
    // A single fish can't swim without a track. A formation is kept even with 0 here.
    if (type != FishInSwatchDef::kFormationType && track == 0) continue;
    // Or-ing the five numbers lets one mask find any that doesn't fit into 16 bits; a negative one
    // has high bits set too. The entry is logged but still added.
    if ((mainId | type | frame | track | extra) & ~UINT16_MAX) {
      Log::Error(
          "RandSwatch Load Error Info "
          "iMainID[{0}],iFishType[{1}],iActFrame[{2}],iTrackOrScriptID[{3}],iExistFramesOrTrack[{4}]",
          mainId, type, frame, track, extra);
    }
    using packing::Low;
    swatch.push_back({Low(mainId), Low(type), Low(frame), Low(track), Low(extra)});
  }
  return swatch;
}

// The text has big or not, type, frame, track, x and z, in this order; the frame and track stand
// behind the type, unlike in the record. The offsets are signed and scaled like the track points.
std::vector<ScriptFrameDef> ReadMembers(const std::vector<Item>& items) {
  std::vector<ScriptFrameDef> members;
  for (const Item& item : items) {
    members.push_back({.bBigFish = item.Number(0) != 0,
                       .iActFrameIndex = item.Number<uint16_t>(2),
                       .iTrackID = item.Number<uint16_t>(3),
                       .iFishType = item.Number<uint16_t>(1),
                       .fX = item.Number<int16_t>(4) * FishTrackUtil::CHANGE_SCALE,
                       .fZ = item.Number<int16_t>(5) * FishTrackUtil::CHANGE_SCALE});
  }
  return members;
}

// One line of a plain text, "id_(1,2(3,4" or "id_n_(1,2(3,4": the numbers of each item.
using Rows = std::vector<std::vector<int>>;

struct PlainFormat {
  const char* whenMissing = "";
  size_t partOfItems = 1;
  size_t fields = 0;
  bool secondIsNumber = false;
  bool firstFieldMayFail = false;  // it is 0 then
};

// Items whose fields don't read are skipped.
Rows ReadRows(const std::string& items, const PlainFormat& format) {
  Rows rows;
  for (const std::string& item : str::SplitSkippingEmpty(items, '(')) {
    std::vector<int> row;
    for (const std::string& field : str::Split(item, ',')) {
      const std::optional<int> number = str::TryParse<int>(field);
      // The first unreadable field ends the row, and what was read before it must suffice. With
      // six fields wanted, "5,y,2,0,0,0" has one and is dropped, while "x,1,2,150,0,-50" becomes
      // 0,1,2,… if the first field may fail.
      if (!number && !(row.empty() && format.firstFieldMayFail)) break;
      row.push_back(number.value_or(0));
    }
    if (row.size() >= format.fields) rows.push_back(std::move(row));
  }
  return rows;
}

template <class Content, class Read>
bool ParsePlain(const std::string& path, const PlainFormat& format, OrderedMap<int, Content>& table, Read read) {
  const std::optional<std::string> text = files::Read(path);
  if (!text) {
    Log::Error("{}{}", format.whenMissing, path);
    return false;
  }
  for (const std::string& line : str::Split(*text, '\n')) {
    const std::vector<std::string> parts = str::Split(line, '_');
    const std::optional<int> id = str::TryParse<int>(parts[0]);
    // Such a line is skipped and the reading goes on. A line that passes is added even if none of
    // its items could be read.
    if (!id || parts.size() <= format.partOfItems || (format.secondIsNumber && !str::TryParse<int>(parts[1]))) continue;
    packing::AddEntry<Content>(table, *id, read(ReadRows(parts[format.partOfItems], format)));
  }
  return true;
}

// Plain texts hold whole numbers: 150 stands for 1.5 and -50 for -0.5.
float Hundredths(int number) { return number / 100.f; }

}  // namespace

void FishLineupUtil::ParseFishLineUpFile(const std::string& srcDir, LineupTable& dicData, int needSpe) {
  REPLACEABLE(srcDir, dicData, needSpe);
  ParseScrambled(srcDir, {16, 256, "读取鱼阵失败，请退出", "Error LineupID:"}, dicData, ReadWindows);
}

void FishRandSwatchUtil::ParseFishRandSwatchFile(const std::string& srcDir, SwatchTable& dicData, int needSpe) {
  REPLACEABLE(srcDir, dicData, needSpe);
  ParseScrambled(srcDir, {8, 30, "读取自由鱼失败，请退出", "Error SwatchID:", false}, dicData, ReadSwatch);
}

void FishScriptUtil::ParseFishScriptFile(const std::string& theSrcPath, OrderedMap<int, ScriptInfoDef>& dicData,
                                         int needSpe) {
  REPLACEABLE(theSrcPath, dicData, needSpe);
  // Uses ReadEntries directly since the type in the head belongs to the record as well, and
  // ParseScrambled passes on just the items.
  ReadEntries(theSrcPath, {20, 30, "读取脚本失败，请退出"}, [&](const Entry& entry) {
    if (entry.id < 1 || entry.items.empty()) return false;
    packing::AddEntry(dicData, entry.id, {entry.head.Number(1), ReadMembers(entry.items)});
    return true;
  });
}

void FishTrackUtil::ParseFishTrackFile(const std::string& theSrcPath, TrackTable& dicData, int needSpe) {
  REPLACEABLE(theSrcPath, dicData, needSpe);
  const bool special = needSpe == 1;
  ReadEntries(theSrcPath, {16, 30, "读取轨迹失败，请退出"}, [&](const Entry& entry) {
    if (entry.id < 1 || entry.items.empty()) return false;
    const auto track = std::make_shared<VectorTrackInfo>();
    for (const Item& item : entry.items) {
      // `special` counts as 0 or 1, so the shift applies only when `needSpe` is 1. It comes before
      // the scaling and is thus in the units of the text.
      track->vTrackPoint.push_back({(item.Number<float>(0) + special * EDITER_WIDTH) * CHANGE_SCALE, kFlatHeight,
                                    (item.Number<float>(1) + special * EDITER_HIGHT) * CHANGE_SCALE,
                                    item.Number<float>(2)});
    }
    // Stored under its other id, 7754 as -7754. AddSpeFishCreateInfo swaps the id in the same way,
    // so both must change together.
    const bool isWhale = special && entry.id == ZQ_FishTrack::KUN_PATH;
    if (isWhale) Log::Info("add kun 3d");
    const int id = isWhale ? ZQ_FishTrack::KUN_PATH_3D : entry.id;
    Log::Info("{}", id);
    // A repeat is looked for on the last entry alone; there the track already in the map stays.
    if (entry.isLast && dicData.contains(id)) {
      Log::Error("重复的轨迹：{}", id);
    } else {
      packing::AddEntry(dicData, id, track);
    }
    return true;
  });
}

bool FishLineupUtil::ParseFishLineUp3dFile(const std::string& srcDir, LineupTable& dicData) {
  REPLACEABLE(srcDir, dicData);
  return ParsePlain(srcDir, {"ParseFishLineUp3dFile failed!path: ", 1, 2}, dicData, [](const Rows& rows) {
    constexpr int kFramesAfterTheLast = 100;
    LineupInfoDef window{0, kFramesAfterTheLast};
    int mainId = kFirstLineupMainId;
    for (const auto& row : rows) {
      window.vcFishLineup.push_back({row[0], row[1], mainId++});
      // The window ends 100 frames after its latest group, and never before frame 100: groups at
      // 30 and 10 give 130.
      window.iEndFrame = std::max(window.iEndFrame, row[1] + kFramesAfterTheLast);
    }
    return std::vector{window};
  });
}

bool FishRandSwatchUtil::ParseFishRandSwatch3dFile(const std::string& srcDir, SwatchTable& dicData) {
  REPLACEABLE(srcDir, dicData);
  // The items are the third part here; the second must be a number but isn't used.
  return ParsePlain(srcDir, {"ParseFishRandSwatch3dFile failed!path: ", 2, 3, true}, dicData, [](const Rows& rows) {
    using packing::Low;
    std::vector<FishInSwatchDef> swatch;
    // The text has frame, type and track, the record type, frame and track, hence the swapped
    // indices.
    for (const auto& row : rows) swatch.push_back({Low(swatch.size() + 1), Low(row[1]), Low(row[0]), Low(row[2])});
    return swatch;
  });
}

bool FishScriptUtil::ParseFishScript3dFile(const std::string& theSrcPath, ScriptTable& dicData) {
  REPLACEABLE(theSrcPath, dicData);
  const PlainFormat format{
      .whenMissing = "ParseFishScript3dFile failed!path: ", .fields = 6, .firstFieldMayFail = true};
  return ParsePlain(theSrcPath, format, dicData, [](const Rows& rows) {
    using packing::Low;
    std::vector<ScriptFrameDef> members;
    for (const auto& row : rows) {
      // The text has type, frame, track, x, y and z. It can't mark a big fish, so the flag stays
      // false.
      members.push_back(
          {false, Low(row[1]), Low(row[2]), Low(row[0]), Hundredths(row[3]), Hundredths(row[4]), Hundredths(row[5])});
    }
    return members;
  });
}

bool FishTrackUtil::ParseFish3dTrackFile(const std::string& theSrcPath, TrackTable& dicData) {
  REPLACEABLE(theSrcPath, dicData);
  return ParsePlain(theSrcPath, {"ParseFish3dTrackFile failed!path: ", 2, 4}, dicData, [](const Rows& rows) {
    const auto track = std::make_shared<VectorTrackInfo>();
    for (const auto& row : rows) {
      // Here the height is the second number, and the fourth is in hundredths too, whereas the
      // scrambled text has its third number stored as it is.
      track->vTrackPoint.push_back({Hundredths(row[0]), Hundredths(row[1]), Hundredths(row[2]), Hundredths(row[3])});
    }
    return track;
  });
}
