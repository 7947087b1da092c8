#include "localserver/lobby/Arrival.h"

#include "data/LoginParameters.h"
#include "net/records/lobby/ShopRecords.h"

namespace localserver {

namespace {

std::map<Block, Blocks::Writer>& AllWriters() {
  static std::map<Block, Blocks::Writer> all;
  return all;
}

// The client reads the blocks one after the other, so each must be there even when it has nothing to say.
Bytes EmptyForm(Block block) {
  constexpr int32_t kNoSevenDayCeremony = 8;  // the day after its last
  switch (block) {
    case Block::kPlayTimeLimit:  // the client reads it only when it has been told that there is one
      return {};
    case Block::kLotteryAwards:  // two lists
    case Block::kCarnivalDates:  // from and to
      return Zeros(2);
    case Block::kPropMatchServers:  // two numbers and a list
    case Block::kGunActivity:
      return Zeros(3);
    case Block::kSevenDayCeremony:
      return XConvert::ToByte(kNoSevenDayCeremony);
    case Block::kPrivilegeGifts:  // which are bought, and what each holds
      return XConvert::ToByte(Zeros(1), std::vector<PrivilegeGiftDef>(PrivilegeGiftDef::kLevels));
    default:  // a count or a flag
      return Zeros(1);
  }
}

}  // namespace

Blocks::Blocks(std::initializer_list<std::pair<Block, Writer>> writers) {
  for (const auto& [block, writer] : writers) {
    if (!AllWriters().emplace(block, writer).second) {
      throw std::logic_error(fmt::format("block {} has two authors", static_cast<int>(block)));
    }
  }
}

Bytes Blocks::Write(Caller& caller, const std::vector<Block>& blocks) {
  Bytes bytes;
  for (const Block block : blocks) {
    const auto writer = AllWriters().find(block);
    Append(bytes, writer == AllWriters().end() ? EmptyForm(block) : writer->second(caller));
  }
  return bytes;
}

void Parameters::Set(int key, int32_t value) {
  if (key >= std::ssize(values)) values.resize(key + 1);
  values.at(key) = value;
}

void Parameters::SetSwitch(int key, int bit, bool on) {
  const uint32_t word = key < std::ssize(values) ? values.at(key) : 0;
  Set(key, on ? word | 1u << bit : word & ~(1u << bit));
}

void Parameters::Tell(const std::string& name, int32_t value) {
  const int32_t key = LoginParameters::KeyOf(name);
  values.resize(std::max<size_t>(values.size(), LoginParameters::kFirstPosition));
  for (size_t i = LoginParameters::kFirstPosition; i < values.size(); i += 2) {
    if (values[i] == key) throw std::logic_error(fmt::format("two features tell \"{}\" at the login", name));
  }
  values.insert(values.end(), {key, value});
}

std::vector<ArrivalHooks::Row>& ArrivalHooks::All() {
  static std::vector<Row> all;
  return all;
}

}  // namespace localserver
