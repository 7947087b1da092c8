-- A plain sound needs no entry here: the sound manager makes an item for any key that names one. List an item only to
-- give it several sub-items or a volume of its own; it also needs its rows in the table "audioKeyValue".

-- What is heard several times a second would tire if it were always the same.
local function varied(name) return { name = name, subItems = { { pitch = 0.94 }, { pitch = 1 }, { pitch = 1.06 } } } end

return node {
  component "AudioController" {
    mixer = "KelvoAudioMixer_mixer",
    musicCrossFade = 0.4,
    categories = {
      { name = "BGM" }, { name = "ShowFishBGM" },
      { name = "SFX", items = { varied "game_com_gun", varied "game_com_fishdead_M", varied "game_coin" } },
    },
  },
}
