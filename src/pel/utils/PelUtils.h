#pragma once
#include "pel/utils/ArrayUtils.h"
#include "pel/utils/DisplayUtils.h"
#include "pel/utils/NumberUtils.h"
#include "pel/utils/RecordUtils.h"
#include "pel/utils/TextUtils.h"

/// All small helpers of the library under one name.
class PelUtils : public ArrayUtils, public DisplayUtils, public NumberUtils, public RecordUtils, public TextUtils {};
