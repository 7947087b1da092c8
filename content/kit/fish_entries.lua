-- What follows from a file "X.fish.lua" for the game's tables and lists. docs/fish.md says what such a file may hold.

local entries = { LEAST_AWARD_SCORE = 50 }

local LEAST_SPECIAL_SCORE = 300
local GOLDEN, FLOAT, PERFORM, UI, NORMAL = 1, 2, 3, 4, 5

local function set(words)
  local members = {}
  for word in words:gmatch("%S+") do members[word] = true end
  return members
end

local MEMBERS = set [[id name about score maxScore row  rooms listed comes often shoals tracks title announced
  picture length height hit wave beat frames spins glitters template sheet files  module]]
local CHOICES = { comes = set "sent never", announced = set "banner own common class" }

-- A misspelt member would otherwise go unnoticed.
function entries.check(fish)
  assert(fish.id and fish.name and fish.about and fish.score, "a fish needs id, name, about and score")
  assert(not fish.picture or fish.length and fish.height, "a picture needs length and height")
  for member, value in pairs(fish) do
    assert(MEMBERS[member], ("a fish has no '%s'"):format(member))
    assert(not CHOICES[member] or CHOICES[member][value], ("'%s' can't be %s"):format(member, value))
  end
end

function entries.mostPay(fish) return fish.maxScore or fish.score end

local function usualList(fish)
  if fish.maxScore then return "boss" end
  return fish.score >= LEAST_SPECIAL_SCORE and "special" or fish.score >= entries.LEAST_AWARD_SCORE and "award" or "normal"
end

-- `list` is one of a room's pay table: "normal", "award", "special" or "boss".
function entries.isListed(fish, list) return set(fish.listed or usualList(fish))[list] or false end

local function kindOf(fish)
  local flags = fish.row or {}
  return flags.IsUIFish and UI or flags.IsPerformFish and PERFORM or fish.maxScore and FLOAT
    or fish.score >= entries.LEAST_AWARD_SCORE and GOLDEN or NORMAL
end

-- Its row of the fish catalogue. Dearer fish swim above cheaper ones.
function entries.row(fish)
  local pay = entries.mostPay(fish)
  return merge({
    ID = fish.id, Name = fish.name, Describe = fish.about, Score = fish.score, MaxScore = fish.maxScore,
    LockScore = pay, OrderLayer = pay, FishKind = kindOf(fish), DeadMusicRate = pay >= entries.LEAST_AWARD_SCORE and 100 or 30,
  }, fish.row)
end

return entries
