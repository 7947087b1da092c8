return { bloom = { intensity = 0.4, threshold = 0.9 } }
