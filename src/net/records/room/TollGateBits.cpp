/*
 * Translates between tollgate values and the packed fields of the tollgate notice, the login reply
 * and the reply's fish list. Notice and reply share one layout for id, change, swatch and lineup,
 * so the reply is built from a packed notice and both are read by the same helper.
 */
#include "net/records/room/TollGateBits.h"

#include "net/records/BitField.h"

namespace {

// The change takes the low two bits and the id the six above: id 5 with change 1 packs to 21.
constexpr BitField kChange{0, 2}, kId{2, 6};
constexpr BitField kSwatch{0, 8}, kLineup{8, 8};
constexpr BitField kFishCount{0, 6}, kMessageLength{6, 10};
constexpr BitField kIsFormation{0, 1}, kMainId{1, 31};
constexpr BitField kCreateFrame{0, 15}, kTrack{15, 16}, kCycles{31, 1};
constexpr BitField kType{0, 16}, kScript{16, 16};

TollGateBits Unpack(uint8_t idAndChange, uint16_t swatchAndLineup) {
  // Positional, so the values must stay in the order in which `TollGateBits` declares its members.
  return {kId.In(idAndChange), kSwatch.In(swatchAndLineup), kLineup.In(swatchAndLineup), kChange.In(idAndChange)};
}

}  // namespace

UdpTollGateNoticeDef TollGateBits::ToNotice() const {
  return {.cShowEffect = static_cast<uint8_t>(kId.With(id) | kChange.With(change)),
          .cTGSwatchAndLineup = static_cast<uint16_t>(kSwatch.With(swatch) | kLineup.With(lineup))};
}

UdpLoginResDef TollGateBits::ToLoginReply(int frame, int fishCount) const {
  const UdpTollGateNoticeDef packed = ToNotice();
  // Counts the reply's head plus one record for each fish. The field has ten bits, so the total
  // must not exceed 1023 bytes, just as the count must not exceed 63.
  const int length = sizeof(UdpLoginResDef) + fishCount * sizeof(UdpFishInTollGateDef);
  return {.cResutAndTGID = packed.cShowEffect,
          .cFishNumDataLen = static_cast<uint16_t>(kMessageLength.With(length) | kFishCount.With(fishCount)),
          .cTGSwatchAndLineup = packed.cTGSwatchAndLineup,
          .iTGNowFrameIndex = static_cast<uint16_t>(frame)};
}

TollGateBits TollGateBits::Of(const UdpTollGateNoticeDef& notice) {
  return Unpack(notice.cShowEffect, notice.cTGSwatchAndLineup);
}

TollGateBits TollGateBits::Of(const UdpLoginResDef& reply) {
  return Unpack(reply.cResutAndTGID, reply.cTGSwatchAndLineup);
}

FishListSize FishListSize::Of(const UdpLoginResDef& reply) {
  return {kFishCount.In(reply.cFishNumDataLen), kMessageLength.In(reply.cFishNumDataLen)};
}

UdpFishInTollGateDef ListedFishBits::Pack() const {
  // The formation flag is the lowest bit, below the main id: formation 100 is stored as 201.
  return {.iMainIDAndFishKind = kMainId.With(mainId) | kIsFormation.With(isFormation),
          .iMultiFishFlag = members,
          .iTrackAndExtra = kCreateFrame.With(createFrame) | kTrack.With(track) | kCycles.With(cycles),
          .iScriptAndFishType = kType.With(type) | kScript.With(script)};
}

ListedFishBits ListedFishBits::Unpack(const UdpFishInTollGateDef& record) {
  return {.mainId = kMainId.In(record.iMainIDAndFishKind),
          .type = kType.In(record.iScriptAndFishType),
          .isFormation = kIsFormation.In(record.iMainIDAndFishKind) != 0,
          .members = record.iMultiFishFlag,
          .script = kScript.In(record.iScriptAndFishType),
          .createFrame = kCreateFrame.In(record.iTrackAndExtra),
          .track = kTrack.In(record.iTrackAndExtra),
          .cycles = kCycles.In(record.iTrackAndExtra) != 0};
}
