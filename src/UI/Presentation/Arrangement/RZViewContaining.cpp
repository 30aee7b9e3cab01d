/*
 * Collects the margins and offsets into a table of named values, built afresh on each call.
 */
#include "UI/Presentation/Arrangement/RZViewContaining.h"

LayoutMetrics RZViewContaining::metrics() const
{
    // Format strings refer to these names, so renaming one breaks the formats that use it.
    return {{"marginTop", margins_.top},
            {"marginLeft", margins_.left},
            {"marginBottom", margins_.bottom},
            {"marginRight", margins_.right},
            {"innerOffsetHorizontal", innerOffsets_.width()},
            {"innerOffsetVertical", innerOffsets_.height()},
            {"outerOffsetHorizontal", outerOffsets_.width()},
            {"outerOffsetVertical", outerOffsets_.height()}};
}
