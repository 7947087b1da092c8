// The page behind the gem game's help button. Its figures are those that the server plays by.

#include "localserver/cards/gems/GemOdds.h"
#include "localserver/pages/Web.h"

namespace localserver::gems {

namespace {

// How a kind of stone is called and coloured on the page; the client's pictures aren't used here.
struct StoneName {
  const char* name;
  const char* colour;
};
// Ordered by type number: type 1 is the first entry, so a lookup takes one off.
constexpr std::array<StoneName, lhdb::kStoneKinds> kStones{{{"翡翠", "#58c832"},
                                                            {"蓝宝石", "#2690f5"},
                                                            {"黄玉", "#ffb41f"},
                                                            {"红宝石", "#f23d43"},
                                                            {"紫晶", "#b648f7"},
                                                            {"白钻", "#d6f3ff"}}};

constexpr char kHead[] = R"(<!doctype html><meta charset="utf-8"><title>游戏规则</title>
<style>
  body { max-width: 52em; margin: 2em auto; padding: 0 1em; background: #04122e; color: #d9f5ff; font: 17px/1.7 sans-serif }
  h1, h2 { color: #ffd24a } table { width: 100%; border-collapse: collapse; text-align: center }
  th { background: #12479a } td, th { padding: .2em; border: 1px solid #2aa6ee55 }
</style><h1>游戏规则</h1>)";

// The ores, the percentage and the number of levels come from the constants in play. The box's
// range of 0.5 to 1.6 is plain text, and has to be changed by hand along with the shares in
// PrizesFor.
std::string Rules() {
  return fmt::format(
      "<ol><li>选好押注，按“开始”。上下左右相连的同色宝石够数就会消除，按下表得奖；空位由上方的宝石补上，直到不能再消。"
      "<li>落进棋盘的矿镐先于宝石生效，每把敲碎一块矿石。每关有 {} 块矿石，敲完即过关，多出的矿镐不带到下一关。"
      "<li>每次押注的 {}% 存入你的宝盒。通过全部 {} 关后，从五张宝牌中抽一张，再回到第一关。"
      "宝牌的价值是宝盒存额的 0.5 到 1.6 倍，不足一件奖品的零头留给下一个宝盒。"
      "<li>关卡、矿石和宝盒都会保存，随时可以回来继续。</ol>",
      lhdb::kOresOfALevel, kPotPercent, lhdb::kLevels);
}

// One row for each kind and one column for each size of group. The cells and rows aren't closed,
// which HTML permits.
std::string Table(int level) {
  const lhdb::LineWinTimeDef& table = PayTable(level);
  std::string html =
      fmt::format("<h2>第 {} 关：{} 颗起消（押注的倍数）</h2><table><tr><th>颗数", level, table.cLineMin);
  for (int size = table.cLineMin; size <= table.cLineMax; ++size) {
    // The plus marks the largest size in the table as standing for bigger groups too.
    html += fmt::format("<th>{}{}", size, size == table.cLineMax ? "+" : "");
  }
  for (int type = 1; type <= lhdb::kStoneKinds; ++type) {
    html += fmt::format(R"(<tr><td style="color: {}">◆ {})", kStones[type - 1].colour, kStones[type - 1].name);
    for (int size = table.cLineMin; size <= table.cLineMax; ++size) {
      // Dividing by a double keeps the fraction: a pay of 12 hundredths appears as 0.12, where
      // whole numbers would give 0.
      html += fmt::format("<td>{}", table.PayOf(type, size) / double{lhdb::kPayOfTheBet});
    }
  }
  return html + "</table>";
}

// Built afresh for each request from the same PayTable that Deal pays by, so the two can't drift
// apart. Neither argument matters, as the page is the same for everybody.
HttpAnswer RulesPage(LocalServer&, const HttpRequest&) {
  std::string html = kHead + Rules();
  for (int level = 1; level <= lhdb::kLevels; ++level) html += Table(level);
  return {.body = html, .contentType = "text/html; charset=utf-8"};
}

// Ties the page to its path; the object does so by being constructed.
const Pages kPages = {{"/rules/velmora_keep.html", RulesPage}};

}  // namespace

}  // namespace localserver::gems
