local ini = require "ini"

local FISH_MONEY, EXPERIENCE = 431, 432
local SOLD, EXCHANGED = 1, 2
local ENERGY_OF_A_PELLET = 5
local HARVESTS_TO_GROW = 2

return table.concat(each(require "pet_kinds", function(kind, number)
  return ini.section("fish_pet_" .. number, {
    fish_id = kind.id, fish_name = kind.name, fish_des = kind.description, quality = kind.quality, charm = kind.charm,
    source_type = kind.level and SOLD or EXCHANGED, unlock_level = kind.level or 1,
    buy_price = kind.price, sell_price = { kind.price * 3 // 10, kind.price * 6 // 10 },
    need_energy = kind.meal * ENERGY_OF_A_PELLET, output_time = kind.minutes, grow_need_harvest = { HARVESTS_TO_GROW, 0 },
    output_prop_id = { FISH_MONEY, EXPERIENCE, kind.material or nil },
    output_prop_num = { kind.coins, kind.experience, kind.material and 1 or nil },
    size = kind.size, normal_speed = kind.speed,
    hungry_speak = { kind.hungry, "肚子咕咕叫了……", "主人，开饭了吗？" },
    normal_speak = { kind.content, "今天的水真舒服", "吃饱了，散散步" },
    harvest_speak = { kind.ripe, "有礼物送给你！", "快点我，快点我！" },
  })
end))
