/*
 * Fills the friend list with aquariums that the server runs itself, held in the ledger as ordinary
 * accounts so that lists, ranks and visits treat them like a player's. Both lookups,
 * AquariumOwners and FindAquariumOwner, first go through NeighbourIds, which moves in whoever is
 * lacking and, on the first call of a day, sets their pets hungry or ripe. The friend pages are
 * plain text made from AquariumOwners, with commas between fields and bars between friends.
 * LetANeighbourVisit turns the help around: a neighbour sees to one of the player's pets through
 * HelpPet, as a visiting player would.
 */
#include "localserver/pets/Neighbours.h"

#include "engine/core/Strings.h"
#include "engine/draw/Texture.h"
#include "localserver/Secrets.h"
#include "localserver/pages/Web.h"
#include "localserver/pets/Friendship.h"

namespace localserver {

namespace {

// A player of exactly this level is already visited.
constexpr int kFirstVisitedLevel = 4;
constexpr int kPortraits = 8;  // "fp_portrait_0" and so on
constexpr int kNotFound = 404;

struct Neighbour {
  const char* nickName;
  int level;
  // One entry for each pet, so a kind may come twice; their number is also the aquarium's
  // capacity.
  std::vector<int> kinds;
};

// Matched by position with AquariumNeighbourhood::userIds, so a new neighbour belongs at the end.
// Changes to an entry don't reach a neighbour who has already moved in.
const Neighbour kNeighbours[] = {
    {"深海船长", 12, {165, 162, 164, 163, 181, 171, 160, 161, 159, 158, 157, 156}},
    {"珊瑚姑娘", 10, {181, 171, 161, 156, 159, 157, 155, 152, 154, 150}},
    {"海螺爷爷", 8, {160, 158, 159, 156, 156, 155, 153, 151, 150}},
    {"小浪花", 6, {158, 157, 155, 152, 154, 150, 151}},
    {"泡泡", 5, {157, 156, 153, 153, 151, 150}},
    {"贝贝", 3, {155, 154, 150, 150}},
};

// Kept in the ledger, so the same accounts are found again and not registered anew.
struct AquariumNeighbourhood {
  std::vector<int> userIds;
  int tendedDay = 0;
};

// Nobody can register such a name, or knows the password.
int MoveIn(Ledger& ledger, const Neighbour& neighbour) {
  Account& account = *ledger.Register(secrets::NewToken(), secrets::NewToken());
  account.nickName = neighbour.nickName;
  Aquarium& aquarium = Aquarium::Of(account);
  aquarium.level = neighbour.level;
  aquarium.capacity = neighbour.kinds.size();
  // The bowl has to be empty here, since the next line counts the pets from 0.
  aquarium.kept.clear();
  // The right side is worked out first, so the size is the one before this pet is added. Sizes 0,
  // 4 and 8 give growth period 0, and the others give 1: the first, fifth and ninth pets are the
  // young ones.
  for (const int kind : neighbour.kinds) aquarium.Adopt(kind).record.iFishGrowPeriod = aquarium.kept.size() % 4 != 0;
  return account.id;
}

// Each morning every other pet is hungry, and the rest are ripe.
void Tend(Aquarium& aquarium) {
  for (KeptPet& pet : aquarium.kept) {
    // Adding the day makes each pet change over daily: pet 3 is ripe on day 100, as 103 is odd,
    // and hungry on day 101.
    const bool hungry = (pet.record.iUId + calendar::Today()) % 2 == 0;
    pet.record.iFishState = hungry ? HUNGRY_STATUS : PRODUCE_STATUS;
    pet.ripeAt = calendar::Now();
  }
}

const std::vector<int>& NeighbourIds(LocalServer& server) {
  AquariumNeighbourhood& street = server.ledger.Get<AquariumNeighbourhood>();
  // Takes up where the list ends: with four moved in, the next is kNeighbours[4]. Once all are
  // there, the loop does nothing.
  while (street.userIds.size() < std::size(kNeighbours)) {
    street.userIds.push_back(MoveIn(server.ledger, kNeighbours[street.userIds.size()]));
  }
  // The exchange stores today and hands back the day before it, so the pets are tended once a day
  // however often this is called. Pets that were helped today therefore stay as they are until
  // tomorrow.
  if (std::exchange(street.tendedDay, calendar::Today()) != calendar::Today()) {
    for (const int id : street.userIds) Tend(Aquarium::Of(*server.ledger.Find(id)));
  }
  return street.userIds;
}

// Level 0 means that the account has no aquarium yet. Null is allowed, so the result of Find can
// be passed straight in.
bool HasAquarium(const Account* account) { return account && account->Get<Aquarium>().level > 0; }

// The three pages of the friend list: a line for each friend of the user who asks.
HttpAnswer ListFriends(LocalServer& server, const HttpRequest& request,
                       const std::function<std::string(const Account& user, Account& other)>& line) {
  const Account* user = OwnerOf(server, request);
  if (!user) return {.status = kForbidden};
  std::vector<std::string> lines;
  for (Account* other : AquariumOwners(server)) {
    if (other != user) lines.push_back(line(*user, *other));
  }
  return {str::Join(lines, "|")};
}

HttpAnswer ListNames(LocalServer& server, const HttpRequest& request) {
  return ListFriends(server, request, [&](const Account&, Account& other) {
    // Commas and bars would break the client's splitting, so a name such as "A,B|C" is sent as "A
    // B C".
    const std::string name = str::Replace(str::Replace(other.nickName, ",", " "), "|", " ");
    // The id stands at both ends of the line, as in "7,name,address,7".
    return fmt::format("{0},{1},{2},{0}", other.id, name, PortraitUrl(server, other));
  });
}

HttpAnswer ListLevels(LocalServer& server, const HttpRequest& request) {
  return ListFriends(server, request, [](const Account&, Account& other) {
    const Aquarium& aquarium = Aquarium::Of(other);
    return fmt::format("{},{},{}", other.id, aquarium.level, aquarium.Charm());
  });
}

HttpAnswer ListHelps(LocalServer& server, const HttpRequest& request) {
  return ListFriends(server, request, [](const Account& user, Account& other) {
    // Counts the pets of this friend that the asking user has helped today, not help received.
    return fmt::format("{},{}", other.id, user.Get<AquariumFriendship>().HelpedToday(other.id).size());
  });
}

HttpAnswer ServePortrait(LocalServer&, const HttpRequest& request) {
  // A parameter that is lacking or isn't a number becomes -1 and is answered as not found.
  const int number = str::TryParse<int>(request.Parameter("number")).value_or(-1);
  if (number < 0 || number >= kPortraits) return {.status = kNotFound};
  return {.body = LoadAsset<Texture>(fmt::format("fp_portrait_{}_png", number))->EncodePng(),
          .contentType = "image/png"};
}

const Pages kPages = {
    {"/friend/getFriendInfoBase.do", ListNames},
    {"/friend/getAquariumInfo.do", ListLevels},
    {"/friend/getAquariumOperationInfo.do", ListHelps},
    {"/friend/portrait.png", ServePortrait},
};

}  // namespace

std::vector<Account*> AquariumOwners(LocalServer& server) {
  NeighbourIds(server);
  std::vector<Account*> owners;
  // All gives const accounts, so each is looked up again by id to get one that may be changed.
  for (const Account* each : server.ledger.All()) {
    if (HasAquarium(each)) owners.push_back(server.ledger.Find(each->id));
  }
  return owners;
}

Account* FindAquariumOwner(LocalServer& server, int userId) {
  NeighbourIds(server);
  Account* const account = server.ledger.Find(userId);
  return HasAquarium(account) ? account : nullptr;
}

std::string PortraitUrl(LocalServer& server, const Account& owner) {
  // The remainder keeps the number within what ServePortrait accepts, and an account keeps its
  // portrait: id 13 gets 5.
  return fmt::format("{}/friend/portrait.png?number={}", server.Url(), owner.id % kPortraits);
}

void LetANeighbourVisit(Caller& caller) {
  Aquarium& aquarium = Aquarium::Of(caller.account);
  if (aquarium.level < kFirstVisitedLevel) return;
  // These point into the kept pets, so none may be added or removed before HelpPet has run.
  std::vector<KeptPet*> wanting;
  for (KeptPet& pet : aquarium.kept) {
    if (pet.IsInBowl() && (pet.IsHungry() || pet.IsRipe())) wanting.push_back(&pet);
  }
  // With nothing to do there is no visit and no record, and OneOf is never asked to choose from an
  // empty list.
  if (wanting.empty()) return;
  Chance& chance = AquariumChance(caller);
  const Account& visitor = *caller.server.ledger.Find(chance.OneOf(NeighbourIds(caller.server)));
  HelpPet(caller.account, *chance.OneOf(wanting), visitor, chance);
}

}  // namespace localserver
