/*
 * Runs small chunks against a sample `Dealer` and checks the outcome, inside the script with
 * `assert` and afterwards from C++. `Run` turns a `LuaError` into its text, so an empty string
 * means that the chunk went through. Chunks of one test share a state, so globals, hooks and
 * replacements made by one are met by the next. Some tests destroy the state halfway to see what
 * becomes of the callbacks, tables and replacements it gave out.
 */
#include "engine/lua/LuaState.h"

#include "engine/core/Files.h"
#include "engine/lua/Interrupt.h"
#include "engine/reflect/Samples_test.h"
#include "testing/EngineTest.h"

namespace {

using namespace samples;
using testing::AllOf;
using testing::HasSubstr;

class Scripts : public EngineTest {
 protected:
  Scripts() { lua->Globals().Set("dealer", dealer); }

  // The failure of the chunk, or nothing.
  std::string Run(const std::string& chunk) {
    try {
      lua->DoString(chunk);
      return "";
    } catch (const LuaError& failure) {
      return failure.what();
    }
  }

  Ref<Dealer> dealer = Dealer::Make("dealer");
  // Optional, so that a test can destroy the state early. Being declared after `dealer`, it also
  // goes first when the fixture ends.
  std::optional<LuaState> lua{std::in_place};
};

TEST_F(Scripts, ReachClassesByTheirShortNames) {
  // Each entry must be a single expression, since it is wrapped in `assert(...)`. `Dealer.Sum` and
  // `Dealer:Sum` both appear because a static method accepts either; with the colon, the class's
  // table at index 1 is skipped.
  for (const char* truth : {
           "dealer:Score() == 7 and dealer:Name() == 'dealer' and Dealer.ScoreOf(dealer) == 7",
           "dealer:Which(1) == 'integer' and dealer:Which(1.5) == 'number' and dealer:Which('1') == 'text'",
           "dealer:Which(samples.Card()) == 'card' and dealer:Which(dealer.gameObject, false) == 'object, false'",
           "Dealer.Sum{1, 2} == 103 and Dealer:Sum({}, 5) == 5 and Dealer.Reversed('a\\0b') == 'b\\0a'",
           "select(2, Dealer.Halve(9)) == 4",
           "dealer:Which(nil) == 'object' and dealer:Bonus(nil) == -1",
           "Dealer.kSeats == 4 and Dealer.Make('other'):Name() == 'other' and Dealer.made == 2",
           "samples.Suit.Spades == 4 and Log.Level.Error == 2",
           "Chip(5).worth == 5 and Vec3(1, 2).y == 2 and Color{g = 0.5}.g == 0.5",
           "rawequal(dealer.gameObject:GetComponent('Scorer'), dealer)",
           "dealer.gameObject:AddComponent(Croupier) ~= dealer",
           "dealer.secret_ == nil and dealer.Hear == nil and Nothing == nil",
       }) {
    EXPECT_EQ(Run(std::string("assert(") + truth + ")"), "") << truth;
  }
}

TEST_F(Scripts, LoadNeitherAFileThatLiesAroundNorACompiledChunk) {
  ASSERT_TRUE(files::Write(files::DataFolder() / "Stranger.lua", "return {}"));
  // Lua's usual search path includes the working directory, so the file has to lie there for "not
  // found" to prove anything.
  std::filesystem::current_path(files::DataFolder());
  EXPECT_THAT(Run("require 'Stranger'"), HasSubstr("not found"));

  // The dump holds zero bytes, so it must travel as a string with a length. Both ways in are tried
  // with one: the native `DoString` and the script's own `load`.
  const std::string compiled = lua->DoString("return string.dump(function() end)").at(0).ToString();
  EXPECT_THAT(Run(compiled), HasSubstr("binary chunk"));
  EXPECT_THAT(Run("assert(load(string.dump(function() end)))"), HasSubstr("binary chunk"));
  // Source text still loads, with an environment of its own or, without one, with the globals of
  // the state.
  EXPECT_EQ(Run("assert(load('return x', 'sum', 't', {x = 2})() == 2 and load('return Vec3')() == Vec3)"), "");
}

TEST_F(Scripts, WriteFieldsOfEveryKind) {
  // An enum is written by name and reads back as its number, so "Hearts" returns as 1. `Doubled`
  // is added to the class's table and gives 2 * 7 = 14.
  EXPECT_EQ(Run(R"(
    local deal = dealer.deal
    deal.best.suit = "Hearts"
    deal.hand = {{name = "two", rank = 2}, deal.best}
    deal.titles = {[3] = "third"}
    deal.limit, deal.trump, deal.place, deal.loose = 9, {rank = 5}, {1, 2, 3}, {1, "a"}
    dealer.seat.gold, dealer.seat.key, dealer.rivals, dealer.notes = 1 << 40, "abc", {dealer}, {seen = true}
    Dealer.top.rank = 13
    function Dealer:Doubled() return 2 * self:Score() end
    assert(deal.hand[2].suit == 1 and deal.titles[3] == "third" and dealer.notes.seen and dealer:Doubled() == 14))"),
            "");
  EXPECT_EQ(dealer->deal.hand.at(0).name, "two");
  EXPECT_EQ(dealer->deal.limit, 9);
  EXPECT_EQ(dealer->deal.trump->rank, 5);
  EXPECT_EQ(dealer->deal.place, Vec3(1, 2, 3));
  EXPECT_EQ(dealer->deal.loose, Value::ListOf(1, "a"));
  // 2 to the power of 40 needs more than 32 bits, so a narrowing on the way would show here.
  EXPECT_EQ(dealer->seat.gold.Get(), int64_t{1} << 40);
  EXPECT_EQ(dealer->seat.key[2], 'c');
  EXPECT_EQ(dealer->rivals.at(0)->Score(), 7);
  EXPECT_EQ(Dealer::top.rank, 13);
}

TEST_F(Scripts, MisuseIsAnErrorThatNamesTheMember) {
  // The order matters at the end: the chunk that sets the global `best` destroys the game object,
  // and the two after it use the dead `dealer` and `best`. The table that contains itself has no
  // finite copy, so reading it has to stop at some depth. 3000000000 is above the largest 32-bit
  // int, 2147483647.
  for (const auto& [chunk, complaint] : {
           std::pair{"Dealer.Sum('a')", "Dealer.Sum: argument 1:"},
           {"Dealer.Sum{1.5}", "Dealer.Sum: argument 1: int expected"},
           {"Dealer.ScoreOf(nil)", "Dealer.ScoreOf: argument 1:"},
           {"Dealer.ScoreOf(io.stdout)", "Dealer.ScoreOf: argument 1:"},
           {"dealer.Score()", "Dealer.Score: must be called on"},
           {"dealer.Score(dealer.gameObject)", "Dealer.Score: must be called on"},
           {"dealer:Score(1)", "Dealer.Score: too many"},
           {"dealer:Which(true)", "Dealer.Which: no overload"},
           {"dealer.deal.limit = 3000000000", "Deal.limit: int expected, got 3000000000"},
           {"dealer:Fail()", "Dealer.Fail: no cards left"},
           {"dealer.cloth = dealer", "Dealer.cloth: GameObject expected"},
           {"local loop = {}; loop[1] = loop; dealer.deal.loose = loop", "nested too deeply"},
           {"dealer.gameObject = nil", "can only be read"},
           {"dealer.nothing = 1", "has no field nothing"},
           {"Dealer.kSeats = 1", "constant"},
           {"Dealer()", "AddComponent"},
           {"ReplaceMethod('Dealer', 'Sing', print)", "has no method Sing"},
           {"best = dealer.deal.best; dealer.gameObject:DestroyNow(); dealer:Score()", "Dealer.Score: the samples::"},
           {"assert(not IsAlive(dealer)); best.rank = 1", "Card.rank: the samples::Card is destroyed"},
           {"Dealer.ScoreOf(dealer)", "destroyed"},
       }) {
    EXPECT_THAT(Run(chunk), HasSubstr(complaint)) << chunk;
  }
}

TEST_F(Scripts, FunctionsAreCallbacksThatDieWithTheirState) {
  EXPECT_EQ(Run(R"(
    dealer.judge = function(number, text) return number + #text end
    function note(card) ranks = (ranks or 0) + card.rank end
    dealer.dealt:Add(note)
    dealer.notes = {})"),
            "");
  // The number plus the length of the text: 1 + 3.
  EXPECT_EQ(dealer->judge(1, "abc"), 4);
  dealer->dealt(Card{.rank = 3});
  // Removing works only if the same script function, passed a second time, compares equal to the
  // one added. Otherwise the next call would bring `ranks` to 6 instead of leaving it at 3.
  EXPECT_EQ(Run("dealer.dealt:Remove(note)"), "");
  dealer->dealt(Card{.rank = 3});
  EXPECT_EQ(lua->Globals().Get("ranks"), Value(3));

  // The second state reaches the first one's function through the native callback, and gets 2 + 1.
  LuaState other;
  other.Globals().Set("dealer", dealer);
  EXPECT_EQ(other.DoString("return dealer.judge(2, 'a')").at(0), Value(3));

  lua.reset();
  EXPECT_FALSE(dealer->judge);
  EXPECT_FALSE(dealer->notes);
}

TEST_F(Scripts, AnEndlessLoopCanBeInterruptedAndIsNamed) {
  lua->Globals().Set("interrupt", lua->NewFunction([](const Value::List&) { return InterruptScript(), Value(); }));
  for (const char* chunk : {
           "interrupt()\nwhile true do\n end",
           "coroutine.wrap(function() interrupt()\nwhile true do\n end end)()",
           "coroutine.resume(coroutine.create(function() interrupt() while true do end end))\nwhile true do\n end",
       }) {
    EXPECT_THAT(Run(chunk), AllOf(HasSubstr("interrupted"), HasSubstr("chunk:2:"))) << chunk;
  }
  // An interruption with nothing left to run is no failure, and it must not linger until the next
  // chunk, whose long loop would then be cut short.
  EXPECT_EQ(Run("interrupt()"), "");
  EXPECT_EQ(Run("for i = 1, 3000000 do end"), "") << "an interruption only meets what runs at that time";
}

TEST_F(Scripts, MayWatchEachOtherWithAHook) {
  EXPECT_EQ(Run("calls = 0 debug.sethook(function() calls = calls + 1 end, 'c')"), "");
  // The hook set by the previous chunk is still in place, and `tostring` is a call that it counts.
  EXPECT_EQ(Run("local before = calls\ntostring(1)\nassert(calls > before)"), "");
  // With the script's hook still set, a coroutine and a long loop must run through undisturbed.
  EXPECT_EQ(Run("coroutine.wrap(function() end)()\nfor i = 1, 3000000 do end"), "");
}

TEST_F(Scripts, StartRoutines) {
  EXPECT_EQ(Run("dealer:StartRoutine(dealer:Shuffle(2))"), "");
  // The routine moves on with the frames; after four of them the score has gone from 7 to 9.
  RunFrames(4);
  EXPECT_EQ(dealer->Score(), 9);
}

TEST_F(Scripts, AStateMayBeDestroyedByItsOwnScript) {
  // The state goes while its own chunk is on the stack. The rest of the chunk still runs, as the
  // limit of 1 shows, so what it runs on must outlast the `LuaState`.
  lua->Globals().Set("quit", lua->NewFunction([&](const Value::List&) { return lua.reset(), Value(); }));
  EXPECT_EQ(Run("quit(); dealer.deal.limit = 1"), "");
  EXPECT_EQ(dealer->deal.limit, 1);
}

TEST_F(Scripts, AReplacementThatWouldNeverRunIsLogged) {
  // The script sees no error; the complaint goes to the log, from which `TakeErrors` fetches it.
  EXPECT_EQ(Run("ReplaceMethod(GameObject, 'Path', print)"), "");
  EXPECT_THAT(TakeErrors(), testing::ElementsAre(testing::HasSubstr("GameObject::Path isn't REPLACEABLE")));
}

TEST_F(Scripts, ReplaceMethodsAndGiveThemBack) {
  EXPECT_EQ(Run(R"(
    ReplaceMethod("Dealer", "Bonus", function(self, what) return self:Score() + (tonumber(what) or #what) end)
    ReplaceMethod(Dealer, "Title", function() return "replaced" end)
    ReplaceMethod(Dealer, "Limit", function() end)
    ReplaceMethod(Dealer, "Draw", function(card, left, skipped) card.rank, lent = 10, card; return left - skipped end)
    ReplaceMethod(Chip, "Chip", function(self, worth) self.worth = self.worth + worth end))"),
            "");
  // With a score of 7, the number 1 gives 7 + 1, and "abc", which `tonumber` turns into nil, gives
  // 7 + 3.
  EXPECT_EQ(dealer->Bonus(1), 8);
  EXPECT_EQ(dealer->Bonus("abc"), 10);
  EXPECT_EQ(dealer->Title(), "replaced");
  // A replacement that returns nothing yields an empty optional.
  EXPECT_EQ(dealer->Limit(), std::nullopt);
  // `worth` is already 2 when the replacement of the constructor runs, and it adds the argument
  // once more.
  EXPECT_EQ(Chip(2).worth, 4);
  Card card;
  int left = 52;
  // The card is changed in place, while the number taken by reference gets the script's result, 52
  // - 2.
  Dealer::Draw(card, left, 2);
  EXPECT_EQ(card.rank, 10);
  EXPECT_EQ(left, 50);
  // The script kept the card beyond the call that lent it, so its proxy is dead although the C++
  // card still exists.
  EXPECT_THAT(Run("lent.rank = 1"), HasSubstr("destroyed"));

  EXPECT_EQ(Run("ReplaceMethod('Dealer', 'Bonus', nil)"), "");
  EXPECT_EQ(dealer->Bonus(1), 1);
  // Destroying the state gives back what is still replaced, without a `ReplaceMethod` with nil.
  lua.reset();
  EXPECT_EQ(dealer->Title(), "dealer");
}

TEST_F(Scripts, AReplacementMayCallWhatItReplaces) {
  // The replacement takes itself off before it calls `Title`, or it would call itself without end,
  // and then puts itself back. `local function` lets the body see `title` as its own local.
  EXPECT_EQ(Run(R"(
    local function title(dealer)
      ReplaceMethod(Dealer, "Title", nil)
      local own = dealer:Title()
      ReplaceMethod(Dealer, "Title", title)
      return own .. "!"
    end
    ReplaceMethod(Dealer, "Title", title))"),
            "");
  // The second call shows that the replacement was put back.
  for (int call = 0; call < 2; ++call) EXPECT_EQ(dealer->Title(), "dealer!");
}

TEST_F(Scripts, AnInheritedMethodIsReplacedForTheNamedClassOnly) {
  EXPECT_EQ(Run("ReplaceMethod('Croupier', 'Bonus', function() error('no bonus') end)"), "");
  EXPECT_EQ(dealer->Bonus(1), 1);
  // The replacement's `error` reaches the C++ caller as a `LuaError`.
  EXPECT_THROW(dealer->gameObject->Add<Croupier>()->Bonus(1), LuaError);
}

}  // namespace
