#pragma once
// All that the C++ beside a fighter's file needs: see movies/README.md.
#include "fighter/cues/Records.h"
#include "fighter/cues/bindCue.h"
#include "fighter/script/AttackerScript.h"
#include "fighter/script/FormScript.h"
