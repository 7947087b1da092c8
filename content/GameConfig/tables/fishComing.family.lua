-- The fish whose arrival is announced, with the highest multiple that the notice shows.
return require "binary_table" ("fishconfig", "tbfishcomingconfig", "FishComingConfig", {
  { ID = 50, MaxBet = 300 },
  { ID = 51, MaxBet = 500 },
})
