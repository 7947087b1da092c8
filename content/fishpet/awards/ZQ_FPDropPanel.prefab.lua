return panel { depth = 140 }
