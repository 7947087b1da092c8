/*
 * Checks the wire formats from the inside out: record layouts, the frames around messages, and the
 * cipher. Fixed byte strings pin down what peers expect, while random input from fixed seeds
 * covers short, split and malformed data in a way that repeats on each run.
 */
#include <random>

#include "net/DefaultStages.h"
#include "net/GroupSocketStages.h"
#include "net/Samples_test.h"
#include "net/XConvert.h"
#include "net/cards/AesCrypt.h"
#include "net/cards/CardStages.h"
#include "net/socket/SocketStages.h"
#include "testing/EngineTest.h"
#include "testing/ScriptedServer.h"

namespace {

using net_samples::Mixed;
using net_samples::Prop;
using testing::ElementsAre;
using testing::SizeIs;

// `gold` needs no alignment and starts at 4, so `level` lies at 12 and the size rounds up to 16,
// with three bytes of padding at the end.
struct PackedReply {
  int32_t result = 0;
  Unaligned<int64_t> gold;
  uint8_t level = 0;
};

// The 48 bytes of the Mixed that the first test fills. The seat -2 has its low byte first, the
// user 0x102 its high byte first. The level at 12 is followed by three bytes of padding, gold
// covers 16 to 24, two props of eight bytes follow, and the angle 1.0 at 40 has four bytes of
// padding after it.
const Bytes kMixed = FromHex(
    "01 00 FEFF 616263 00 00000102 07 000000 0807060504030201 "
    "05000000 06 000000 07000000 08 000000 0000803F 00000000");

Bytes RandomBytes(std::mt19937& chance, size_t count) {
  Bytes bytes(count);
  for (uint8_t& byte : bytes) byte = chance();
  return bytes;
}

using Records = EngineTest;

TEST_F(Records, GoOutInTheirLayoutWithZeroPaddingWhateverTheMemoryHeld) {
  Mixed record;
  // Padding copied straight from memory would show up as EE in the output.
  std::memset(static_cast<void*>(&record), 0xEE, sizeof record);
  record.flag = 1;
  record.seat = -2;
  record.name = "abcdef";
  record.user = 0x102;
  record.level = 7;
  record.gold = 0x0102030405060708;
  for (int i = 0; i < 2; ++i) std::tie(record.props[i].id, record.props[i].count) = std::pair(5 + 2 * i, 6 + 2 * i);
  record.angle = 1;
  EXPECT_EQ(XConvert::ToByte(record), kMixed);
  // A text is cut at its size even inside a character: the six bytes of the two characters leave
  // E9B1BC and a lone E9, with no NUL.
  EXPECT_EQ(XConvert::ToByte(uint8_t{9}, std::vector<PackedReply>{{1, 2, 3}}, Text<4>("鱼鱼"), Text<2>("a")),
            FromHex("09 01000000 0200000000000000 03 000000 E9B1BCE9 6100"));
}

TEST_F(Records, ComeInAtARunningOffset) {
  // One byte to step over, 48 of the Mixed and 13 of the PackedReply, so the offset goes from 1 to
  // 49 and the last record lacks its three bytes of padding.
  const Bytes message = XConvert::ToByte(uint8_t{0}, kMixed, FromHex("01000000 0200000000000000 03"));
  int offset = 1;
  const auto mixed = XConvert::ToObject<Mixed>(message, offset);
  EXPECT_EQ(fmt::format("{} {} {} {}", mixed.seat, mixed.name.View(), mixed.user, mixed.props[1].id), "-2 abc 258 7");
  EXPECT_EQ(Value(mixed.user).As<int>(), 258);
  EXPECT_EQ(offset, 49);
  EXPECT_EQ(XConvert::ToObject<PackedReply>(message, offset).level, 3) << "the last padding may be missing";
}

TEST_F(Records, OfScriptsHaveTheSameLayout) {
  const auto record = std::make_shared<Mixed>();
  std::memset(static_cast<void*>(record.get()), 0xEE, sizeof *record);
  EXPECT_EQ(XConvert::ParseObject(Value(record), XConvert::ToByte(uint8_t{0}, kMixed), 1), 49);
  EXPECT_EQ(XConvert::ToByte(Value::ListOf(record, record)), XConvert::ToByte(kMixed, kMixed));
  // Forty bytes end just where the angle begins, so the last field is missing.
  EXPECT_THROW(XConvert::ParseObject(Value(record), Bytes(40)), std::out_of_range);
  EXPECT_THAT([] { XConvert::ToByte(Value(net_samples::Order())); },
              testing::ThrowsMessage<std::invalid_argument>(testing::HasSubstr("Order::note not support typeof ")));
}

TEST_F(Records, KeepOnlyWholeFieldsOfAShortMessage) {
  // The cut falls inside gold, which keeps its zero, while the level at 12 is still whole.
  const ByteView cut = ByteView(kMixed).first(20);
  Mixed record = XConvert::ToObject<Mixed>(cut);
  EXPECT_EQ(record.level, 7);
  EXPECT_EQ(record.gold, 0);
  EXPECT_THAT(TakeErrors(), SizeIs(1));
  // The same bytes that ToObject logs and accepts in part make ParseObject throw.
  EXPECT_THROW(XConvert::ParseObject(record, cut), std::out_of_range);

  XConvert::ParseObject(record, Bytes(sizeof record));
  EXPECT_EQ(record.level, 0);
  EXPECT_EQ(record.name, "abc") << "an empty text leaves the old one";
}

TEST_F(Records, ListsAndTextsStopWhereTheBytesDo) {
  // Two props of eight bytes and three bytes over, which don't make a third.
  const Bytes props = FromHex("01000000 01000000 02000000 02000000 030000");
  RecordReader reader(props);
  EXPECT_THAT(reader.ReadList<Prop>(-1), SizeIs(0));
  // The list grows record by record, so a huge count costs no more than the records that are
  // there.
  EXPECT_THAT(reader.ReadList<Prop>(UINT32_MAX), SizeIs(2));
  EXPECT_TRUE(reader.Failed());
  EXPECT_THAT(TakeErrors(), SizeIs(1));

  // The length 3 takes in the NUL, at which the text ends, and leaves out the FF.
  EXPECT_EQ(XConvert::ToObject<HandleMsgJsonRes>(FromHex("00000000 03000000 7B7D00 FF")).jsonStr, "{}");
  // The first claims three bytes where two follow, the second has every bit of its length set.
  for (const char* lying : {"00000000 03000000 7B7D", "00000000 FFFFFFFF 7B7D"}) {
    EXPECT_EQ(XConvert::ToObject<HandleMsgJsonRes>(FromHex(lying)).jsonStr, "");
    EXPECT_THAT(TakeErrors(), SizeIs(1));
  }
  int offset = 1;
  // Takes the text from three bytes but advances by four, from 1 to 5, which is past the end of
  // these four bytes. The next read from there must throw.
  EXPECT_EQ(XConvert::ParseStrFromByte(FromHex("00 610062"), offset, 3, 4), "a");
  EXPECT_EQ(offset, 5);
  EXPECT_THROW(XConvert::ParseStrFromByte(FromHex("00 610062"), offset, 1, 1), std::out_of_range);
  // Each half has its bytes reversed, to 0x81020304 and 1, and the second becomes the upper half.
  // The lower one has its top bit set, which must not spread upwards as a sign.
  EXPECT_EQ(XConvert::ChangeHighAndLow(0x04030281, 0x01000000, true), 0x181020304);
}

TEST_F(Records, FuzzedReadsStayInsideTheMessage) {
  std::mt19937 chance(1);
  for (int round = 0; round < 20'000; ++round) {
    const Bytes message = RandomBytes(chance, chance() % 120);
    RecordReader reader = RecordReader::Quiet(message);
    // The remainder keeps the sign of the byte, so lengths from -7 to 7 are tried here and counts
    // from -2 to 2 below.
    reader.Skip(reader.Read<int8_t>() % 8);
    const size_t count = reader.ReadList<Mixed>(reader.Read<int8_t>() % 3).size();
    reader.ReadText(reader.Read<PackedReply>().result % 16);
    reader.Read<Mixed>();
    ASSERT_LE(reader.Offset(), message.size());
    // A record counts only when its fields are there, so each one accounts for at least the 40
    // bytes before the angle.
    ASSERT_LE(count * offsetof(Mixed, angle), message.size());
  }
}

using Frames = EngineTest;

TEST_F(Frames, AreWrittenAsTheServersExpect) {
  SocketStages room{std::make_shared<DefaultAesDec>(), std::make_shared<DefaultDataPack>(),
                    std::make_shared<DefaultLogicPacker>()};
  // The length 000D is the four bytes of the frame's head plus the nine of the message. Sealing
  // sets the version and the type, 65026 or 0xFE02 with its low byte first, and keeps the 05 and
  // the 09.
  EXPECT_EQ(room.Frame(room.Seal(FromHex("00 05 0000 09000000 AA"), 65026)),
            FromHex("03 01 000D 03 05 02FE 09000000 AA"));
  // One byte less than the head that Seal has to fill in.
  EXPECT_THROW(room.Seal(Bytes(7), 1), std::out_of_range);
  // With four bytes of head this makes 32767, or 7FFF, the longest frame; one byte more is
  // refused.
  EXPECT_THAT(CopyOf(ByteView(room.Frame(Bytes(32763))).first(4)), ElementsAre(3, 1, 0x7F, 0xFF));
  EXPECT_THROW(room.Frame(Bytes(32764)), std::length_error);

  SocketStages cards =
      SocketStages{std::make_shared<KXAesDec>(), std::make_shared<KXDataPack>(), std::make_shared<KXLogicDataPack>()}
          .Fresh();
  const Bytes frame = cards.Frame(cards.Seal(XConvert::ToByte(KXMsgHeadDef{.iUserID = 7}), 0xFFA0));
  EXPECT_EQ(frame, FromHex("03 00 0010 03000000 A0FF 0000 07000000"));
  std::vector<Decompression> messages;
  cards.Unpack(frame, frame.size(), messages);
  // Read as a signed number, the type would come back as -96.
  EXPECT_EQ(messages.at(0).iMsgType, 65440);
}

TEST_F(Frames, TheGroupSocketsHeadChangesOnlyItsType) {
  Bytes message = {0, 7, 8, 9, 10};
  // Only the low byte of the type fits into the head, so 0x1234 comes back as 0x34, which is 52.
  ZQ_GroupLogicDataPack().Pack(message, 0x1234);
  EXPECT_THAT(message, ElementsAre(0x34, 7, 8, 9, 10));
  EXPECT_EQ(ZQ_GroupLogicDataPack().UnPack(message), 52);
}

TEST_F(Frames, FuzzedStreamsGiveWhatWasWholeHoweverTheyAreSplit) {
  // A wrong first byte, a length of 3 that is less than the head itself, and two lengths above
  // 7FFF.
  const std::array badEndings = {FromHex("04010008"), FromHex("03010003"), FromHex("03018000"), FromHex("0301FFFF")};
  std::mt19937 chance(2);
  for (int round = 0; round < 2000; ++round) {
    DefaultDataPack cutter;
    std::vector<Bytes> sent, received;
    Bytes stream;
    for (int i = chance() % 6; i > 0; --i) {
      Append(stream, cutter.Pack(sent.emplace_back(RandomBytes(chance, chance() % 20)), false));
    }
    const bool bad = round % 2;
    // The good ending claims nine bytes and has five: an unfinished frame, which must give neither
    // a payload nor an error.
    Append(stream, bad ? XConvert::ToByte(badEndings[chance() % 4], RandomBytes(chance, 30)) : FromHex("0301000900"));

    int result = 0;
    for (ByteView rest = stream; !rest.empty();) {
      // Two rounds in three push at most five bytes, which splits heads; the third kind pushes up
      // to 200, which may hold several frames.
      const size_t count = 1 + chance() % std::min<size_t>(rest.size(), round % 3 ? 5 : 200);
      // Only the last result is checked, so a stream that went bad must still be refused at its
      // final push.
      result = cutter.PushData(CopyOf(rest), count);
      rest = rest.subspan(count);
      while (const auto payload = cutter.GetData()) received.push_back(*payload);
    }
    ASSERT_EQ(received, sent);
    ASSERT_EQ(result < 0, bad);
  }
}

TEST_F(Frames, HexTextIsCapitalsAndReadsOnlyDigits) {
  DefaultHttpDataPack text;
  EXPECT_EQ(text.Pack({0x00, 0x0F, 0xA0, 0xFF}), "000FA0FF");
  // The last digit has no partner and is dropped.
  EXPECT_THAT(text.unPack("0fA0c"), ElementsAre(0x0F, 0xA0));
  EXPECT_THAT(text.unPack("<html>Sign in first</html>"), SizeIs(0));
}

using MessageCipher = EngineTest;

TEST_F(MessageCipher, BlocksAreThoseOfTheStandard) {
  const std::string key(AsText(FromHex("000102030405060708090a0b0c0d0e0f")));
  Bytes block = FromHex("00112233445566778899aabbccddeeff");
  // Input and output are the same block, and the seven letters added to the key must change
  // nothing.
  AesCrypt::EncryptBlk(block, block, AesCrypt::EncryptKey(key + "ignored"));
  EXPECT_EQ(block, FromHex("69c4e0d86a7b0430d8cdb78070b4c55a"));  // FIPS-197, C.1
  AesCrypt::DecryptBlk(block, block, AesCrypt::DecryptKey(key));
  EXPECT_EQ(block, FromHex("00112233445566778899aabbccddeeff"));
}

TEST_F(MessageCipher, ChainsAndStealsAsPeersDo) {
  // The calls below pass only the twelve bytes, so they must fill up the key with these four
  // themselves.
  const auto key = AesCrypt::EncryptKey("twelve bytes\x12\x12\x12\x12");
  const auto encipher = [&](Bytes block) { return AesCrypt::EncryptBlk(block, block, key), block; };
  std::mt19937 chance(3);
  for (const size_t length : {16, 17, 31, 32, 100}) {
    const Bytes plain = RandomBytes(chance, length);
    const Bytes sealed = *AesCrypt::Encrypt(plain, "twelve bytes");
    Bytes previous;
    // The sealed bytes begin with a random start block, enciphered. Deciphering it gives the value
    // from which the chain is worked out again here.
    AesCrypt::DecryptBlk(sealed, previous, AesCrypt::DecryptKey("twelve bytes"));
    Bytes expected = encipher(previous);
    for (size_t start = 0; start + 16 <= length; start += 16) {
      for (int i = 0; i < 16; ++i) previous[i] ^= plain[start + i];
      Append(expected, previous = encipher(previous));
    }
    const size_t rest = length % 16;
    // The final block joins the tail of the last chained block to the plain bytes left over. For a
    // length of 17 that is 15 bytes and one plain byte, XORed with the chained block's first.
    Bytes last(previous.begin() + rest, previous.end());
    for (size_t i = 0; i < rest; ++i) last.push_back(plain[length - rest + i] ^ previous[i]);
    // Cuts off what the final block carries: 32 bytes become 17, and 16 more make 33. With nothing
    // left over, the whole last block goes and comes back enciphered twice.
    expected.resize(length);
    EXPECT_EQ(sealed, XConvert::ToByte(expected, encipher(last))) << length;
  }
}

TEST_F(MessageCipher, EveryLengthComesBackThroughAFreshStage) {
  AesDecDefault stage("own key");
  std::mt19937 chance(4);
  for (size_t length = 0; length < 50; ++length) {
    const Bytes plain = RandomBytes(chance, length);
    const Bytes sealed = stage.Encrypt(plain);
    EXPECT_THAT(sealed, SizeIs(length + 16));
    // The random start block makes two sealings of the same bytes differ, even of none.
    EXPECT_NE(sealed, stage.Encrypt(plain));
    // A fresh stage must take over the key and need nothing else from the one that sealed.
    EXPECT_EQ(stage.Fresh()->Decrypt(sealed), plain);
  }
  // Sealed bytes have at least the 16 of the start block.
  EXPECT_THROW(stage.Decrypt(Bytes(15)), std::runtime_error);
  EXPECT_TRUE(Logged("AESCrypt.Decrypt, exp: "));
}

}  // namespace
