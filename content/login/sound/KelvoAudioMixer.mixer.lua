-- Gains by group. The sound manager puts every category into "music" or "effects", unless it names a group itself.
return {
  snapshots = {
    { name = "Default", gains = { music = 1, effects = 1 } },
    { name = "Game_UI", gains = { music = 0.5, effects = 1 } },
    { name = "Cut_BGM", gains = { music = 0, effects = 1 } },
  },
}
