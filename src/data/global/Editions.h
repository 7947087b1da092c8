#pragma once

// The edition of the client.
enum class PACKAGE_TYPE { ORVANE = 1, TESSIK, MARVIC, SOLTRA, KORRIN, VENTIL, DASKER, PRUVON };

// The firm that operates an edition.
enum class ENTITY_TYPE { GALBRO = 1, TORVEL, MIRSKA, QUIB, ZELLIN, OBRANT, FERRIK, TALVENO };
