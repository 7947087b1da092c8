/*
 * Rewrites the server's broadcasts for display. ReplaceBull takes the first rule whose plain
 * pattern matches, and Apply fills that rule's wording in two passes: fmt puts in group numbers
 * and formatted amounts, then the regular expression replaces "$" and a number with the captured
 * text. commonNumFormatProcess works out the amounts from CLIENT_BET, and needMaskNickName decides
 * whether a masked wording is used. Text outside the match stays as it was sent, and a broadcast
 * without a rule is shown unchanged.
 */
#include <fmt/args.h>

#include "data/config/Stringutil.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/text/ZQ_GlobalMethod.h"
#include "engine/core/Regex.h"
#include "engine/core/Strings.h"
#include "engine/reflect/Replaceable.h"

namespace {

constexpr float kWheelDelay = 13;
constexpr float kSpecialFishDelay = 25;
// Looked for anywhere in the shown text, so these names set the delay even when no rule matches.
constexpr std::string_view kSpecialFish[] = {"火焰领主", "神龙转盘", "神龙熊猫", "雷霆之神"};

// What fills a place in a wording: the number of a group, which the "$" before it turns into the group's text, or the
// formatted gold of a group of the plain pattern.
struct Argument {
  // Not explicit, so that the rules can list a plain group number such as 1 beside Amount(2).
  Argument(int group, bool isAmount = false) : group(group), isAmount(isAmount) {}

  // For an amount, this counts the groups of the plain pattern even inside a masked rewrite, whose
  // own groups are shifted by one because the name takes up two of them.
  int group;
  bool isAmount;
};

Argument Amount(int group) { return {group, true}; }

struct Rewrite {
  const char* pattern;
  // The number in braces is a place in `arguments`, not a group: "${0}" with first argument 1
  // becomes "$1". Doubled braces pass through fmt, so "${{3}}" becomes "${3}" and names group 3
  // directly, without an argument.
  const char* wording;
  std::vector<Argument> arguments;
  // Has to stay below `pattern`, since members are initialised in the order of their declaration.
  // It is compiled when the list of rules is first built and then reused.
  Regex regex{pattern};
};

struct Rule {
  Rewrite plain;
  // When empty, the plain rewrite is used even if masking is asked for.
  std::optional<Rewrite> masked;  // keeps only the first and the last character of the name
  // When empty, the caller's delay stays as it is.
  std::optional<float> delay;
};

// The first that matches is used.
const std::vector<Rule>& Rules() {
  // clang-format off
  static const std::vector<Rule> rules = {
      {.plain = {R"~(恭喜:\((.*?)\)用\((.*?)\)倍捕获(.*?)，获得\((.*?)\)金币!)~",
                 "恭喜:[7ce5ff](${0})[-]用[8aff7c]{1}倍[-]捕获[fdc368]${{3}}[-]，获得{2}金币!",
                 {1, Amount(2), Amount(4)}}},
      {.plain = {R"~(恭喜:\((.*?)\)用\((.*?)\)倍捕获(.*?),获得\((.*?)\)金币!)~",
                 "恭喜:[7ce5ff](${0})[-]用[8aff7c]{1}倍[-]捕获[fdc368]${2}[-]，获得{3}金币!",
                 {1, Amount(2), 3, Amount(4)}}},
      {.plain = {R"~(恭喜:\((.*?)\)用(.*?)击杀(.*?)，获得\((.*?)\)金币!)~",
                 "恭喜:[7ce5ff](${0})[-]用[8aff7c]${1}[-]击败[fdc368]${2}[-]，获得({3})金币!",
                 {1, 2, 3, Amount(4)}}},
      {.plain = {R"~(恭喜:\((.*?)\)用(.*?)捕获(.*?)，获得\((.*?)\)金币!)~",
                 "恭喜:[7ce5ff](${0})[-]用[8aff7c]${1}[-]捕获[fdc368]${2}[-]，获得{3}金币!",
                 {1, 2, 3, Amount(4)}}},
      {.plain = {R"~(恭喜:\((.*?)\)转到了(.*?)，获得了\((.*?)\)金币，真是太厉害了)~",
                 "恭喜:[7ce5ff](${0})[-]转到了[fdc368]${1}[-]，获得了{2}金币，真是太厉害了!",
                 {1, 2, Amount(3)}},
       .delay = kWheelDelay},
      {.plain = {R"~(恭喜:\((.*?)\)转到了(.*?)，获得了\((.*?)\)金币，今天的幸运星就是TA)~",
                 "恭喜:[7ce5ff](${0})[-]转到了[fdc368]${1}[-]，获得了{2}金币，今天的幸运星就是TA!",
                 {1, 2, Amount(3)}},
       .delay = kWheelDelay},
      {.plain = {R"~(恭喜:\((.*?)\)转到了(.*?)，获得了\((.*?)\)金币，运气简直逆天了)~",
                 "恭喜:[7ce5ff](${0})[-]转到了[fdc368]${1}[-]，获得了{2}金币，运气简直逆天了!",
                 {1, 2, Amount(3)}},
       .delay = kWheelDelay},
      {.plain = {R"~(恭喜:\((.*?)\)用\((.*?)\)倍捕获(.*?)，获得\((.*?)\)能量!)~",
                 "恭喜:[7ce5ff](${0})[-]用[8aff7c]{1}倍[-]捕获[fdc368]${2}[-]，获得{3}能量!",
                 {1, Amount(2), 3, Amount(4)}}},
      {.plain = {R"~(恭喜:\((.*?)\)用(.*?)击杀(.*?)，获得\((.*?)\)能量!)~",
                 "恭喜:[7ce5ff](${0})[-]用[8aff7c]${1}[-]击败[fdc368]${2}[-]，获得{3}能量!",
                 {1, 2, 3, Amount(4)}}},
      {.plain = {R"~(恭喜:\((.*?)\)用(.*?)捕获(.*?)，获得\((.*?)\)能量!)~",
                 "恭喜:[7ce5ff](${0})[-]用[8aff7c]${1}[-]捕获[fdc368]${2}[-]，获得{3}能量!",
                 {1, 2, 3, Amount(4)}}},
      {.plain = {R"~(恭喜:\((.*?)\)用\((.*?)\)倍捕获(.*?)，获得\((.*?)\)魔法石!)~",
                 "恭喜:[7ce5ff](${0})[-]用[8aff7c]{1}倍[-]捕获[fdc368]${2}[-]，获得{3}魔法石!",
                 {1, Amount(2), 3, Amount(4)}}},
      {.plain = {R"~(恭喜:\((.*?)\)用(.*?)击杀(.*?)，获得\((.*?)\)魔法石!)~",
                 "恭喜:[7ce5ff](${0})[-]用[8aff7c]${1}[-]击败[fdc368]${2}[-]，获得{3}魔法石!",
                 {1, 2, 3, Amount(4)}}},
      {.plain = {R"~(恭喜:\((.*?)\)用(.*?)捕获(.*?)，获得\((.*?)\)魔法石!)~",
                 "恭喜:[7ce5ff](${0})[-]用[8aff7c]${1}[-]捕获[fdc368]${2}[-]，获得{3}魔法石!",
                 {1, 2, 3, Amount(4)}}},
      {.plain = {R"~(恭喜: \((.*?)\) 解锁(.*?)倍炮台!开启炮台锻造,踏上万炮的征程!)~",
                 "恭喜:[7ce5ff](${0})[-] 解锁[8aff7c]{1}倍[-]炮台!开启炮台锻造,踏上五千万炮的征程!",
                 {1, Amount(2)}}},
      {.plain = {"恭喜(.*?)在Brastel中打出(.*?)获胜,赢得(.*?)金币",
                 "恭喜${0}在Brastel中打出${1}获胜,赢得{2}金币",
                 {1, 2, Amount(3)}},
       .masked = Rewrite{"恭喜(.).*(.)在Brastel中打出(.*?)获胜,赢得(.*?)金币",
                         "恭喜${0}****${1}在Brastel中打出${2}获胜,赢得{3}金币",
                         {1, 2, 3, Amount(3)}}},
      {.plain = {"恭喜(.*?)在 熔岩战纪 中击败炎魔BOSS,获得(.*?)玉石",
                 "恭喜${0}在 熔岩战纪 中击败炎魔BOSS,获得{1}玉石",
                 {1, Amount(2)}},
       .masked = Rewrite{"恭喜(.).*(.)在 熔岩战纪 中击败炎魔BOSS,获得(.*?)玉石",
                         "恭喜${0}***${1}在 熔岩战纪 中击败炎魔BOSS,获得{2}玉石",
                         {1, 2, Amount(2)}}},
      {.plain = {"恭喜(.*?)在 熔岩战纪 中击败炎魔BOSS,获得(.*?)金币",
                 "恭喜${0}在 熔岩战纪 中击败炎魔BOSS,获得{1}金币",
                 {1, Amount(2)}},
       .masked = Rewrite{"恭喜(.).*(.)在 熔岩战纪 中击败炎魔BOSS,获得(.*?)金币",
                         "恭喜${0}***${1}在 熔岩战纪 中击败炎魔BOSS,获得{2}金币",
                         {1, 2, Amount(2)}}},
      {.plain = {"恭喜(.*?)在 熔岩战纪 中打出(.*?)连击,获得(.*?)玉石",
                 "恭喜${0}在 熔岩战纪 中打出${1}连击,获得{2}玉石",
                 {1, 2, Amount(3)}},
       .masked = Rewrite{"恭喜(.).*(.)在 熔岩战纪 中打出(.*?)连击,获得(.*?)玉石",
                         "恭喜${0}***${1}在 熔岩战纪 中打出${2}连击,获得{3}玉石",
                         {1, 2, 3, Amount(3)}}},
      {.plain = {"恭喜(.*?)在 熔岩战纪 中打出(.*?)连击,获得(.*?)金币",
                 "恭喜${0}在 熔岩战纪 中打出${1}连击,获得{2}金币",
                 {1, 2, Amount(3)}},
       .masked = Rewrite{"恭喜(.).*(.)在 熔岩战纪 中打出(.*?)连击,获得(.*?)金币",
                         "恭喜${0}***${1}在 熔岩战纪 中打出${2}连击,获得{3}金币",
                         {1, 2, 3, Amount(3)}}},
      {.plain = {"恭喜(.*?)在(.*?)中达成(.*?)连击,最大(.*?)连消,赢得(.*?)金币",
                 "恭喜${0}在${1}中达成${2}连击,最大${3}连消,赢得{4}金币",
                 {1, 2, 3, 4, Amount(5)}},
       .masked = Rewrite{"恭喜(.).*(.)在(.*?)中达成(.*?)连击,最大(.*?)连消,赢得(.*?)金币",
                         "恭喜${0}***${1}在${2}中达成${3}连击,最大${4}连消,赢得{5}金币",
                         {1, 2, 3, 4, 5, Amount(5)}}},
      {.plain = {"恭喜(.*?)在(.*?)中赢得(.*?)金币",
                 "恭喜${0}在${1}中赢得{2}金币",
                 {1, 2, Amount(3)}},
       .masked = Rewrite{"恭喜(.).*(.)在(.*?)中赢得(.*?)金币",
                         "恭喜${0}***${1}在${2}中赢得{3}金币",
                         {1, 2, 3, Amount(3)}}},
      {.plain = {"在(.*?)倍获胜赢(.*?)金币",
                 "在${0}倍获胜赢{1}金币",
                 {1, Amount(2)}},
       .masked = Rewrite{"在(.).*(.)倍获胜赢(.*?)金币",
                         "在${0}***${1}倍获胜赢{2}金币",
                         {1, 2, Amount(2)}}},
  };
  // clang-format on
  return rules;
}

std::string Apply(const Rule& rule, const std::string& content) {
  // The rule was chosen by its plain pattern; the masked one only does the replacing.
  const Rewrite& rewrite = rule.masked && ZQ_GlobalData::needMaskNickName ? *rule.masked : rule.plain;
  fmt::dynamic_format_arg_store<fmt::format_context> texts;
  for (const auto [group, isAmount] : rewrite.arguments) {
    // Amounts are read with the plain pattern in both cases. In "恭喜(.*?)在(.*?)中赢得(.*?)金币" the gold
    // is group 3, while the masked pattern has it in group 4, so both rewrites say Amount(3). The
    // store keeps its own copy of each string, so these temporaries may go.
    texts.push_back(isAmount ? ZQ_GlobalMethod::commonNumFormatProcess(group, content, rule.plain.pattern)
                             : std::to_string(group));
  }
  // With CLIENT_BET at 100, "恭喜:(阿海)用(5)倍捕获金鲨，获得(12)金币!" gives the arguments "1", "500" and
  // "1200". After fmt the wording holds "($1)", "500倍", "${3}" and "1200金币", and Replace then
  // fills in 阿海 and 金鲨. Names enter only in this last pass, so braces or "$" in them aren't taken
  // for places to fill.
  return rewrite.regex.Replace(content, fmt::vformat(rewrite.wording, texts));
}

}  // namespace

std::string ZQ_GlobalMethod::ReplaceBull(const std::string& content, float& delay) {
  REPLACEABLE(content, delay);
  std::string shown = content;
  // The order of the rules matters. "用(5)倍捕获" also fits the later, wider pattern "用(.*?)捕获", which
  // would take "(5)倍" as the weapon and leave the 5 unmultiplied, so the narrower pattern has to
  // come first.
  const auto rule = std::ranges::find_if(Rules(), [&](const Rule& rule) { return rule.plain.regex.IsMatch(content); });
  if (rule != Rules().end()) {
    shown = Apply(*rule, content);
    // Only the wheel rules carry a delay; the others leave the caller's value.
    delay = rule->delay.value_or(delay);
  }
  // Comes after the rule, so that it overrides the wheel's delay: a wheel broadcast naming 神龙转盘
  // ends with 25, not 13.
  if (std::ranges::any_of(kSpecialFish, [&](std::string_view fish) { return str::Contains(shown, fish); }))
    delay = kSpecialFishDelay;
  return shown;
}

std::string ZQ_GlobalMethod::commonNumFormatProcess(int replacementNum, const std::string& content,
                                                    const std::string& patten) {
  REPLACEABLE(replacementNum, content, patten);
  // Searches the content again with a pattern given as text, so it can be called without a rule.
  const std::optional<Regex::Match> match = Regex(patten).Find(content);
  // Group 0 is the whole match. A negative number or one beyond the last group counts as not
  // captured.
  const bool captured = match && replacementNum >= 0 && replacementNum < std::ssize(match->groups);
  const int64_t gold = captured ? str::TryParse<int64_t>(match->groups[replacementNum]).value_or(0) : 0;
  // The multiplication comes before the formatting, so a captured 12 is formatted as 1200 when
  // CLIENT_BET is 100.
  return Stringutil::GetNumText(gold * ZQ_GlobalData::CLIENT_BET, true);
}
