-- A plain sound needs no entry here: the sound manager makes an item for any key that names one. List an item only to
-- give it several sub-items or a volume of its own; it also needs its rows in the table "audioKeyValue".
return node {
  component "AudioController" {
    mixer = "KelvoAudioMixer_mixer",
    musicCrossFade = 0.4,
    categories = { { name = "BGM" }, { name = "ShowFishBGM" }, { name = "SFX" } },
  },
}
