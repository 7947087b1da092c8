return panel { depth = 199 }
