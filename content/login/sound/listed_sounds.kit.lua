-- The sounds that are more than their key: those with several sub-items, or with a volume or a number of instances of their
-- own. For any other, the sound manager makes an item when it is first played.

-- What is heard several times a second would tire if it were always the same.
local function varied(name) return { name = name, subItems = { { pitch = 0.94 }, { pitch = 1 }, { pitch = 1.06 } } } end

-- What lasts until it is stopped would pile up while one number after the other rolls.
local function single(name) return { name = name, maxInstances = 1, subItems = { { pitch = 1 } } } end

return {
  { name = "BGM" }, { name = "ShowFishBGM" },
  { name = "SFX", items = { varied "game_com_gun", varied "game_com_fishdead_M", varied "game_coin",
    single "com_number_roll_a_M", single "com_number_roll_b_M", single "game_playercount_wheel_a_loop_ST" } },
}
