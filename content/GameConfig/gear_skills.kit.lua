-- The skills of guns and wings, as their configuration lists them side by side.

local skills = {}

-- The kinds of bonus that the game counts up over all that a player owns.
local BOUGHT_GOLD, SIGN_IN = 1, 4
local DOUBLED_BET = 1000 -- no bonus: the game knows the gun by its id

-- By how many percent, from no star to five.
local function bonus(title, kind, text)
  return function(percents)
    return { title = title, kind = kind, text = text, values = percents, stars = each(percents, function(percent, i)
      return i == 1 and ("初始：%s+%d%%"):format(title, percent) or ("%d星：%s+%d%%"):format(i - 1, title, percent)
    end) }
  end
end
skills.signIn = bonus("签到加成", SIGN_IN, "每日签到的金币更多。")
skills.boughtGold = bonus("购币加成", BOUGHT_GOLD, "购买的金币更多。")

-- One that is cast in a room. `value` is the energy that it takes for each unit of the bet, if it has its own.
function skills.active(title, kind, text, value) return { title = title, kind = kind, text = text, values = { value or 0 }, casts = true } end
function skills.switched(title, text) return { title = title, kind = DOUBLED_BET, text = text, values = { 0 }, hasSwitch = true } end

-- The members of an INI section whose keys begin with `head`.
function skills.keys(head, ...)
  local list = { ... }
  if #list == 0 then return {} end
  local keys = { [head] = 1 }
  local function column(ending, member) keys[head .. ending] = each(list, member) end
  column("_TITLES", function(skill) return skill.title end)
  column("_TYPE", function(skill) return skill.kind end)
  column("_DESCRIBES", function(skill) return skill.text end)
  column("_UPGRADE", function(skill) return skill.stars and 1 or 0 end)
  for i, skill in ipairs(list) do
    keys[("%s_%d_VALUES"):format(head, i)] = skill.values
    keys[("%s_%d_UPGEADE_DESCRIBES"):format(head, i)] = skill.stars
    if skill.hasSwitch then keys[head] = 2 end
    if skill.casts and head == "GUN_SKILL" then keys.GUN_ACTIVE_SKILL, keys.GUN_ACTIVE_SKILL_LEVEL = skill.kind, 1 end
  end
  return keys
end

return skills
