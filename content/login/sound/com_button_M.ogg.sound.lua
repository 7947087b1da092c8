-- A bubble that pops, with a glint on top.
return {
  notes = {
    { 0, "synth 0.10 sine 420/1050 fade l 0.003 0.10 0.09", 0.6 },
    { 0, "synth 0.05 sine 260/180 fade t 0.002 0.05 0.045", 0.25 },
    { 0.03, "synth 0.16 sine E6 fade l 0.002 0.16 0.155", 0.22 },
  },
}
