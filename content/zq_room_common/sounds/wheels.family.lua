-- What every big wheel sounds like: its start, each peg that passes the pointer, and its stop.
return {
  ["com_wheel_star_M.ogg.sound"] = { length = 1.2, notes = {
    { 0, "synth 1.1 triangle 140/620 tremolo 18 60 fade h 0.1 1.1 0.4", 0.22 }, { 0, "synth 1.1 pinknoise bandpass 900 400 fade h 0.5 1.1 0.5", 0.2 } } },
  ["com_wheel_roll_M.ogg.sound"] = { length = 0.06, notes = { { 0, "synth 0.04 square 1100/600 lowpass 3000 fade l 0.001 0.04 0.035", 0.14 } } },
  ["com_wheel_stop_ST.ogg.sound"] = { length = 1.3, effects = "reverb 35", notes = {
    { 0, "synth 0.2 sine 220/70 fade q 0.002 0.2 0.18", 0.4 }, { 0.05, "synth 1 sine G5 fade l 0.003 1 0.99", 0.2 }, { 0.05, "synth 1 sine D6 fade l 0.003 1 0.99", 0.14 } } },
}
