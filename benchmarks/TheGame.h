#pragma once
#include "match/Fight.h"

/// The game that all figures are taken from: there can be only one in a program. It stands wherever the last one left it.
Fight& theGame();
