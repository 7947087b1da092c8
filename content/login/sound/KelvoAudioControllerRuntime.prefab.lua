return node {
  component "AudioController" { mixer = "KelvoAudioMixer_mixer", musicCrossFade = 0.4, categories = require "listed_sounds" },
}
