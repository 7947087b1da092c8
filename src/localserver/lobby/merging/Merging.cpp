// Merges items by the game's own recipes. What a failure costs is the gold and the gems.
#include "data/profiles/collecting/ZQ_MergeProfiles.h"
#include "localserver/GameData.h"
#include "localserver/economy/Grants.h"
#include "localserver/lobby/Lobby.h"
#include "net/records/lobby/PropRecords.h"

namespace localserver {

namespace {

constexpr double kMergingChance = 0.8;

// One of each listed id; an id that the recipe lists twice gives two entries.
Items MaterialsOf(const MergeAttribute& recipe) {
  Items materials;
  for (const int id : recipe.needItemId) materials.push_back({id, 1});
  return materials;
}

// What the merge may have changed, as the account has it now.
std::vector<MergeSingleResDef> CountsAfter(const Account& account, const MergeAttribute& recipe) {
  // The set keeps an id from being reported twice, such as a target that is also a material.
  std::set<int> ids{kGold, kGems, recipe.targetItemId};
  ids.insert(recipe.needItemId.begin(), recipe.needItemId.end());
  std::vector<MergeSingleResDef> counts;
  for (const int id : ids) {
    // The reply's counts have 32 bits, so a larger holding is shown as INT32_MAX.
    const int64_t held = std::min<int64_t>(Held(account, id), INT32_MAX);
    counts.push_back({.iItemId = id, .iItemNum = static_cast<int32_t>(held)});
  }
  return counts;
}

// Takes the whole cost, draws, and then grants either the target or the materials again. A Refusal
// from a later Take leaves here with the gold already taken, so undoing that falls to the code
// that catches it.
Bytes Merge(Caller& caller, const MergeReqDef& request) {
  NeedGameData();
  Account& account = caller.account;
  const auto recipe = ZQ_MergeProfiles::getMergeAttriByTargetId(request.targetItem);
  if (!recipe || request.targetNum != 1) throw Refusal("该道具不能用于合成！");
  // Asked before the draw, so that a success can't find the account without room.
  if (!HasRoomFor(account, {{recipe->targetItemId, 1}})) throw Refusal("该道具已达携带上限");
  const Items materials = MaterialsOf(*recipe);
  if (!Take(account, kGold, recipe->needGold)) throw Refusal(ExplainLackOfGold(account));
  if (!Take(account, kGems, recipe->needGem)) throw Refusal("钻石不足");
  if (!Take(account, materials)) throw Refusal("合成材料不足");
  const bool succeeded = caller.server.chance.Of("merge").Happens(kMergingChance);
  Grant(account, succeeded ? Items{{recipe->targetItemId, 1}} : materials);
  // Read after the grant, so that the counts include the target or the returned materials.
  const auto counts = CountsAfter(account, *recipe);
  // One of the first two numbers is 1 and the other 0; iNeedUpdateNum is the number of count
  // records behind this one.
  return XConvert::ToByte(MergeResDef{.iSuccessNum = succeeded,
                                      .iFaildNum = !succeeded,
                                      .iTargetItem = recipe->targetItemId,
                                      .iNeedUpdateNum = static_cast<int32_t>(counts.size())},
                          counts);
}

const LobbyHandlers kHandlers = {{ZQ_LbMsgType::HANDLE_MERGE_SKILL_BOOK, Merge}};

}  // namespace

}  // namespace localserver
