/*
 * Keeps the list of pool wins and draws it, newest on top. ShowRecord either opens the rows as
 * they are or asks the server again; in the second case the panel opens only when CreateRecordInfo
 * receives the records. From there ShowPanel cuts and sorts the list, fills the rows and, where
 * required, masks the names. recordInfoList holds the data from oldest to newest after the sort,
 * while recordList holds the row objects, which are reused.
 */
#include "room/jackpot/ZQ_JackpotRecordPanel.h"

#include "app/util/GlobalMethod.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/content/Template.h"
#include "engine/core/Clock.h"
#include "engine/core/MergeSort.h"
#include "engine/core/Strings.h"
#include "engine/lua/LuaTable.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/layout/UIGrid.h"
#include "models/room/FishSocket.h"
#include "models/room/Me.h"
#include "models/room/RoomClock.h"
#include "net/records/room/ZQ_GameUdpMsgType.h"
#include "script/LuaManager.h"
#include "ui/kit/Widgets.h"

using Global = ZQ_GlobalData;

namespace {

constexpr int kSecondsOfNews = 4;  // for which the last answer serves
constexpr size_t kMostShown = 100;
constexpr size_t kMostKept = 128;
constexpr int kRowHeight = 65;

// Month, day, hour and minute, as the record names them; empty where it doesn't.
std::array<std::string, 4> PiecesOf(const std::string& date) {
  std::array<std::string, 4> pieces;
  const auto take = [&](const std::string& text, char separator, size_t first) {
    const std::vector<std::string> parts = str::Split(text, separator);
    // Takes two parts at most, so that a date with more separators can't spill into the next pair
    // or past the array.
    for (size_t i = 0; i < std::min<size_t>(parts.size(), 2); ++i) pieces[first + i] = parts[i];
  };
  const std::vector<std::string> halves = str::Split(str::Trim(date), ' ');
  if (!halves.empty()) take(halves[0], '/', 0);
  // "3/15 9:05" gives "3", "15", "9" and "05"; a date without a time leaves the last two empty.
  if (halves.size() > 1) take(halves[1], ':', 2);
  return pieces;
}

}  // namespace

void ZQ_JackpotRecordPanel::RecordItem::Init(GameObject& object) {
  REPLACEABLE(this, object);
  go = &object;
  time = object.Find<UILabel>("time");
  vipIcon = object.Find<UISprite>("vip");
  name = object.Find<UILabel>("name");
  awardBg = object.Find<UISprite>("award/awardBg");
  awardSprite = object.Find<UISprite>("award/awardBg/awardSprite");
  awardNum = object.Find<UILabel>("award/awardBg/awardNum");
}

void ZQ_JackpotRecordPanel::RecordItem::InitData(const ServerJPRecordItem& record) {
  REPLACEABLE(this, record);
  awardNum->SetText(GlobalMethod::GetGoldNumString(record.lJackPotMoney * Global::CLIENT_BET, ","));
  ShowPicture(*vipIcon, fmt::format("lw_com_VIPicon{}", record.iVipType));
  name->SetText(std::string(str::Trim(record.szNickName.Get())));
  const auto [month, day, hour, minute] = PiecesOf(record.szRecordDate);
  time->SetText(fmt::format("{}/{} {}:{}", month, day, hour, minute));
  // Types other than 2 and 3 take the pictures of pool 1, so an unknown type still names pictures
  // of the usual pattern.
  const int pool = record.iJackPotType == 2 || record.iJackPotType == 3 ? record.iJackPotType : 1;
  awardBg->SetSpriteName(fmt::format("text_bg_{}", pool));
  ShowPicture(*awardSprite, fmt::format("text_spr_{}", pool));
}

void ZQ_JackpotRecordPanel::Start() {
  REPLACEABLE(this);
  if (mBaseStarted) return;
  BasePanel::Start();
  recordPrefab = gameObject->Find("root/record_panel/grid/record_0");
  // The first row is only the pattern for the clones, so it stays hidden itself.
  recordPrefab->SetActive(false);
  grid = recordPrefab->Parent()->Get<UIGrid>();
  Hide();
}

void ZQ_JackpotRecordPanel::ShowRecord() {
  REPLACEABLE(this);
  // An answer up to 4 seconds old is shown again without asking.
  RoomNowSeconds() - lastRecordTick > kSecondsOfNews ? SendRecordReq() : Show();
}

void ZQ_JackpotRecordPanel::SendRecordReq() {
  REPLACEABLE(this);
  room::Send(ZQ_GameUdpMsgType::UDP_SERVER_JACKPOT_RECORD_REQ, ServerJackpotRecordReq{.cPos = room::OwnSeat()});
}

void ZQ_JackpotRecordPanel::CreateRecordInfo(const std::vector<ServerJPRecordItem>& records) {
  REPLACEABLE(this, records);
  lastRecordTick = RoomNowSeconds();
  recordInfoList = records;
  ShowPanel();
}

void ZQ_JackpotRecordPanel::AddRecord(const ServerJPRecordItem& record) {
  REPLACEABLE(this, record);
  constexpr int kDropped = 28;
  // Only the data grows here; the rows change when ShowPanel fills them.
  recordInfoList.push_back(record);
  if (recordInfoList.size() < kMostKept) return;
  // At 128 records the 28 at the front go, which leaves 100. Cutting in bulk spares an erase for
  // each later record.
  recordInfoList.erase(recordInfoList.begin(), recordInfoList.begin() + kDropped);
  Log::Error("{}条记录", recordInfoList.size());
}

void ZQ_JackpotRecordPanel::ShowPanel() {
  REPLACEABLE(this);
  if (recordInfoList.size() >= kMostShown) {
    // The cut comes before the sort and keeps the end of the list, so it counts on later records
    // standing there.
    recordInfoList.erase(recordInfoList.begin(), recordInfoList.end() - kMostShown);
  }
  MergeSort(recordInfoList, [](const auto& a, const auto& b) { return CompareDate(a, b); });
  FillRows();
  // The mask works on the labels' text, so the rows must have been filled before.
  if (Global::needMaskNickName) MaskNames();
  Show();
}

void ZQ_JackpotRecordPanel::FillRows() {
  // Rows are added but not removed: after a longer list, the surplus ones are switched off below
  // and wait for reuse.
  while (recordList.size() < recordInfoList.size()) {
    const Ref<GameObject> row = Clone(*recordPrefab, grid->gameObject);
    recordList.emplace_back().Init(*row);
  }
  const int count = recordInfoList.size();
  for (int i = 0; i < std::ssize(recordList); ++i) {
    recordList[i].go->SetActive(i < count);
    if (i >= count) continue;
    // The list runs from oldest to newest, so it is read from its end: with 3 records, row 0 shows
    // record 2.
    recordList[i].InitData(recordInfoList[count - 1 - i]);
    recordList[i].go->SetLocalPosition({0, kRowHeight * i, 0});
  }
  grid->Reposition();
}

void ZQ_JackpotRecordPanel::MaskNames() {
  const LuaFunction mask = LuaManager::GetInstance().TryGetLuaTable("PublicFunc").GetFunction("StringMiddleWordMask");
  if (!mask) return;
  for (const RecordItem& row : recordList) row.name->SetText(mask(row.name->Text()).As<std::string>());
}

// The dates name no year, so one that is still to come was last year's. The server may be a little ahead.
int ZQ_JackpotRecordPanel::CompareDate(const ServerJPRecordItem& a, const ServerJPRecordItem& b) {
  REPLACEABLE(a, b);
  const DateTime now = Clock::LocalNow();
  // Two days are added to today, so the whole of tomorrow still counts as this year. On 3/10 the
  // limit is 3/12 0:00, or 151200: 3/11 23:59 gives 151199 and stays, while 3/12 0:00 is taken for
  // last year's.
  const int toCome = GetValue(fmt::format("{}/{}", now.month, now.day + 2));
  const auto valueOf = [&](const ServerJPRecordItem& record) {
    const int value = GetValue(record.szRecordDate);
    // Taking off twelve months puts last year right before this one: 12/31 23:59 is 581759 -
    // 535680 = 46079, and 1/1 0:00 is 46080.
    return value < toCome ? value : value - GetValue("12/0");
  };
  return valueOf(a) - valueOf(b);
}

int ZQ_JackpotRecordPanel::GetValue(const std::string& date) {
  REPLACEABLE(date);
  // 44640 is 31 days of 1440 minutes. Equal months make the values wrong as a calendar but right
  // for ordering.
  constexpr int kMinutesOf[] = {44640, 1440, 60, 1};
  int value = 0;
  for (int i = 0; const std::string& piece : PiecesOf(date))
    value += str::TryParse<int>(piece).value_or(0) * kMinutesOf[i++];
  return value;
}

void ZQ_JackpotRecordPanel::OnClick(GameObject& go) {
  REPLACEABLE(this, go);
  if (go.Is(btn_close)) Hide();
}
