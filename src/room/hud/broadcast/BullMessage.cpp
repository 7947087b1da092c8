/*
 * Prepares a text for the bar in a fixed order: the winner's name is masked first, then
 * ReplaceBull is applied if asked for, and the delay of a rolling wheel is set last.
 */
#include "room/hud/broadcast/BullMessage.h"

#include "data/text/ZQ_GlobalMethod.h"
#include "engine/core/Strings.h"
#include "engine/lua/LuaTable.h"
#include "script/LuaManager.h"

namespace {

constexpr float kSecondsOfARollingWheel = 6;

}  // namespace

BullMessage::BullMessage(int iType, int iVipType, const std::string& content, bool bReplace, bool floatDelay)
    : m_iMsgType(iType), m_iVipLev(iVipType), m_szContent(WithWinnerMasked(content)) {
  if (bReplace) m_szContent = ZQ_GlobalMethod::ReplaceBull(m_szContent, bullDelay);
  // This comes after ReplaceBull, which is handed the same field, so the wheel's delay wins.
  if (floatDelay) bullDelay = kSecondsOfARollingWheel;
}

std::string BullMessage::MaskedName(const std::string& name) {
  const LuaTable functions = LuaManager::GetInstance().TryGetLuaTable("PublicFunc");
  const LuaFunction mask = functions ? functions.GetFunction("StringMiddleWordMask") : LuaFunction();
  return mask ? mask(name).ToString() : name;
}

// Brackets that close only in the text's second half are taken for something other than a name.
std::string BullMessage::WithWinnerMasked(const std::string& content) {
  if (!content.starts_with("恭喜")) return content;
  const std::u32string text = str::Decode(content);
  const size_t open = text.find('(');
  const size_t close = text.find(')');
  if (open == text.npos || close == text.npos || close <= open + 2 || close >= text.size() - close) return content;
  // Counted in characters, `恭喜:("海底捞月")` has its brackets at 3 and 10, so the name starts at 5 and
  // is 10 - 3 - 3 = 4 long.
  const std::string name = str::Encode(text.substr(open + 2, close - open - 3));
  return fmt::format("恭喜:(\"{}\"){}", MaskedName(name), str::Encode(text.substr(close + 1)));
}
