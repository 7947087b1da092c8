#include "localserver/room/matches/Ranking.h"

#include "localserver/Chance.h"
#include "localserver/Ledger.h"

namespace localserver {

namespace {

// A name is one of each.
constexpr const char* kNameHeads[] = {"深海", "蓝鲸", "飞鱼", "珊瑚", "海风", "金枪", "浪里", "月光", "独眼", "老船",
                                      "彩虹", "南海", "北极", "火山", "珍珠", "闪电", "逍遥", "铁锚", "灯塔", "椰子"};
constexpr const char* kNameTails[] = {"船长", "猎手", "阿强", "小妹",   "渔夫", "大叔", "海盗", "水手",
                                      "公主", "炮王", "老王", "不空军", "哥哥", "先生", "同学", "掌柜"};
constexpr int kRivals = std::size(kNameHeads) * std::size(kNameTails);

// What a rival of average luck reaches.
int UsualPoints(MatchKind kind) { return kind == MatchKind::Prize ? 2150 : 1600; }

std::string NameOfRival(int rival) {
  return std::string(kNameHeads[rival % std::size(kNameHeads)]) + kNameTails[rival / std::size(kNameHeads)];
}

// The share of the day that has passed.
double ProgressOf(int day) { return double(calendar::Now() - calendar::StartOf(day)) / kSecondsADay; }

struct Rival {
  int points;
  double playsAt;  // after that share of the day
};

std::vector<Rival> DrawRivals(MatchKind kind, int day) {
  constexpr int kDraws = 4;  // whose sum makes far results rare
  constexpr double kLeast = 0.6, kSpread = 0.8;
  Chance chance;
  chance.Seed(2 * day + static_cast<int>(kind));
  std::vector<Rival> rivals;
  for (int rival = 0; rival < kRivals; ++rival) {
    double luck = 0;
    for (int i = 0; i < kDraws; ++i) luck += chance.Fraction() / kDraws;
    const double playsAt = rival % 2 == 0 ? 0 : chance.Fraction();  // half of them stay up for the new day
    rivals.push_back({static_cast<int>(UsualPoints(kind) * (kLeast + kSpread * luck)), playsAt});
  }
  return rivals;
}

// Anyone may ask for a ranking as often as he likes, so the days that it is made of are drawn once.
const std::vector<Rival>& RivalsOf(MatchKind kind, int day) {
  constexpr size_t kKept = 50;
  static std::map<std::pair<MatchKind, int>, std::vector<Rival>> drawn;
  if (drawn.size() > kKept) drawn.clear();
  const auto [entry, isNew] = drawn.try_emplace({kind, day});
  if (isNew) entry->second = DrawRivals(kind, day);
  return entry->second;
}

// By rival, as they stand now; 0 for those who have yet to play.
std::vector<int> ResultsOfRivals(MatchKind kind, int day) {
  const double progress = ProgressOf(day);
  std::vector<int> results;
  for (const Rival& rival : RivalsOf(kind, day)) results.push_back(rival.playsAt <= progress ? rival.points : 0);
  return results;
}

std::string NameOf(const Account& account) { return account.nickName.empty() ? "无名船长" : account.nickName; }

}  // namespace

Ranking::Ranking(std::vector<Place> places) : places_(std::move(places)) {
  std::erase_if(places_, [](const Place& place) { return place.points < 1; });
  std::ranges::stable_sort(places_, std::greater(), &Place::points);
}

Ranking Ranking::OfDay(Ledger& ledger, MatchKind kind, int day) {
  std::vector<Place> places;
  for (const Account* each : ledger.All()) places.push_back({NameOf(*each), ContestOf(*each, kind).Best(day)});
  const std::vector<int> results = ResultsOfRivals(kind, day);
  for (int rival = 0; rival < kRivals; ++rival) places.push_back({NameOfRival(rival), results[rival]});
  return Ranking(std::move(places));
}

Ranking Ranking::OfWeek(Ledger& ledger, MatchKind kind, int day) {
  std::vector<Place> places;
  for (const Account* each : ledger.All()) places.push_back({NameOf(*each), ContestOf(*each, kind).WeekTotal(day)});
  std::vector<int> totals(kRivals);
  for (int each = calendar::MondayOf(day); each <= day; ++each) {
    std::ranges::transform(totals, ResultsOfRivals(kind, each), totals.begin(), std::plus());
  }
  for (int rival = 0; rival < kRivals; ++rival) places.push_back({NameOfRival(rival), totals[rival]});
  return Ranking(std::move(places));
}

int Ranking::RankOf(int points) const {
  if (points < 1) return 0;
  return 1 + std::ranges::count_if(places_, [=](const Place& place) { return place.points > points; });
}

Ranking::Place Ranking::At(int rank) const {
  return rank >= 1 && rank <= std::ssize(places_) ? places_[rank - 1] : Place{};
}

}  // namespace localserver
