/*
 * Packs into a few small types the shapes that class descriptions and script calls have to deal
 * with: containers, packed and big-endian numbers, overloads, reference parameters, spans, events
 * and coroutines. `Dealer` joins them, being a component and a `Scorer` at once. Its `secret_` is
 * what `Hear` and `Shuffle` change and `Score` gives back, and its `REPLACEABLE` methods end in
 * plain values when nothing replaces them.
 */
#pragma once

#include <array>
#include <deque>
#include <map>
#include <mutex>
#include <optional>
#include <set>
#include <span>

#include "engine/content/TextAsset.h"
#include "engine/core/ListenerList.h"
#include "engine/core/OrderedMap.h"
#include "engine/core/Value.h"
#include "engine/lua/LuaTable.h"
#include "engine/reflect/Replaceable.h"
#include "engine/scene/GameObject.h"
#include "net/Wire.h"

// Classes for the tests of the class information and of the scripts.
namespace samples {

// Signed and with gaps: `None` is the byte 0xFF and has to be read as -1, not as 255.
enum class Suit : int8_t { None = -1, Hearts = 1, Spades = 4 };

struct Named {
  std::string name;
};

struct Card : Named {
  Suit suit = Suit::None;
  int rank = 0;
};

struct Seat {
  Text<4> nick;
  Unaligned<int64_t> gold;
  BigEndian<int16_t> table;
  std::array<uint8_t, 3> key{};
  int grid[2][2] = {};
};

struct Deal {
  Card best;
  std::vector<Card> hand;
  std::map<int, std::string> titles;
  OrderedMap<std::string, float> odds;
  std::set<int> seen;
  std::deque<std::pair<int, bool>> turns;
  std::vector<bool> flags;
  std::optional<int> limit;
  std::shared_ptr<Card> trump;
  Vec3 place;
  Color color;
  Value loose;
};

class Scorer {
 public:
  virtual ~Scorer() = default;
  virtual int Score() const = 0;
};

template <class T>
class Counted : public Component {
 public:
  // One counter for each `T`. `Croupier` inherits the one of `Dealer`, so `Croupier::Make` makes a
  // `Dealer` and counts it there.
  static inline int made = 0;

  static Ref<T> Make(const std::string& name) {
    ++made;
    return GameObject::Create(name)->Add<T>();
  }
};

// `Scorer` is the second base, so a `Scorer*` to a dealer holds another address than a `Dealer*`
// and has to be converted, not reinterpreted.
class Dealer : public Counted<Dealer>, public Scorer {
 public:
  static constexpr int kSeats = 4;
  static inline Card top;

  Deal deal;
  Seat seat;
  Ref<GameObject> cloth;
  std::vector<Ref<Scorer>> rivals;
  std::shared_ptr<TextAsset> rules;
  LuaTable notes;
  Callback<int(int, const std::string&)> judge;
  Event<const Card&> dealt;

  int Score() const override { return secret_; }
  static int ScoreOf(const Scorer& scorer) { return scorer.Score(); }
  std::string Which(int) { return "integer"; }
  std::string Which(double) { return "number"; }
  std::string Which(std::string_view) { return "text"; }
  std::string Which(const Card&) { return "card"; }
  std::string Which(GameObject*, bool flag = true) { return flag ? "object" : "object, false"; }
  // `start` doubles as the running total: 1, 2 and 3 give 106 by default, and an empty span gives
  // `start` itself.
  static int Sum(std::span<const int> numbers, int start = 100) {
    for (const int number : numbers) start += number;
    return start;
  }
  static Bytes Reversed(ByteView bytes) { return {bytes.rbegin(), bytes.rend()}; }
  // 7 sets `half` to 3 and returns false, as 3 * 2 isn't 7; 8 sets it to 4 and returns true.
  static bool Halve(int whole, int& half) { return (half = whole / 2) * 2 == whole; }
  void Fail() { throw std::runtime_error("no cards left"); }
  // Waits before it counts a round: 3 rounds take `secret_` from 7 to 10, and 0 or fewer end
  // without a wait.
  Routine Shuffle(int rounds) {
    for (; rounds > 0; --rounds, ++secret_) co_await Wait::NextFrame();
  }

  int Bonus(int step) const {
    REPLACEABLE(this, step);
    return step;
  }
  int Bonus(const std::string& text) const {
    REPLACEABLE(this, text);
    return -1;
  }
  static void Draw(Card& card, int& left, int skipped) {
    REPLACEABLE(card, left, skipped);
    left = -1;
  }
  const std::string& Title() const {
    REPLACEABLE(this);
    return Name();
  }
  std::optional<int> Limit() {
    REPLACEABLE(this);
    return 1;
  }

 private:
  void Hear(const std::string& text) { secret_ = text.size(); }

  int secret_ = 7;
};

class Croupier : public Dealer {};

struct Chip {
  int worth;

  // The member is set before the body runs; inside the body `worth` means the parameter.
  explicit Chip(int worth) : worth(worth) { REPLACEABLE(this, worth); }
};

// Nothing here can be copied, called or even named in the usual way; its table must compile all the same.
class Unfinished;
class Awkward {
 public:
  struct Card {
    unsigned low : 3;
    union {
      int whole;
      float part;
    };
  };
  // Type traits call a `Tree` copyable, because `vector` declares its copy whatever it holds; only
  // compiling that copy fails.
  struct Tree {
    std::vector<Tree> branches;
    std::vector<std::unique_ptr<Named>> leaves;
  };
  enum { kUnnamed };
  static const int kNoStorage = 3;
  static inline thread_local int perThread = 0;

  Awkward(Awkward&&) = delete;
  explicit Awkward(int& outside) : outside(outside) {}

  int& outside;
  const int fixed = 1;
  std::mutex mutex;
  std::vector<Tree> trees;
  std::map<std::pair<int, int>, std::unique_ptr<Named>> owned;
  std::shared_ptr<Unfinished> unfinished;
  Ref<Unfinished> watched;
  int (*function)(int) = nullptr;
  int Named::*member = nullptr;
  std::tuple<int, float> tuple;

  void Take(std::unique_ptr<Named>, Tree) {}
  void Take(double) = delete;
  Tree Grow() { return {}; }
  Unfinished Finish(Unfinished);
  void Twice(int) {}
  void Twice(int, int = 0) {}
  void Either(int) {}
  void Either(int&) {}
  void Last() && {}
  auto Deduced() { return fixed; }
  static consteval int Early(int number) { return number; }
  void Any(auto) {}
};

}  // namespace samples
