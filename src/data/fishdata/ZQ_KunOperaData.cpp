#include "data/fishdata/ZQ_KunOperaData.h"

#include "data/fishdata/ZQ_AesOperation.h"
#include "engine/core/Log.h"
#include "engine/core/Strings.h"

void ZQ_KunOperaData::LoadData(const std::string& bytes) {
  std::optional<std::string> number;  // what has been read since a "[" or ","
  std::optional<int> index;
  for (const char c : ZQ_AesOperation::gXorTable().Unscramble(bytes)) {
    if (c == '[') {
      number = "";
    } else if (c == ',') {
      if (index || !number) return;
      index = str::Parse<int>(*std::exchange(number, ""));
    } else if (c == ']') {
      if (!index || !number) return;
      AddBet(*index, str::Parse<int>(*number));
      index.reset();
      number.reset();
    } else if (number) {
      *number += c;
    }
  }
}

void ZQ_KunOperaData::AddBet(int index, int bet) {
  if (!m_dicBets.Add(index, bet)) Log::Error("kun opera has ready index {} {}", index, bet);
}
