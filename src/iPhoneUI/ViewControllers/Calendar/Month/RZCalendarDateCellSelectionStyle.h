#pragma once

// A day's appearance. "Left" means leading, the side where the stay starts.
enum class RZCalendarDateCellSelectionStyle {
    Default,
    LeftSelected,
    RightSelected,
    Between,
    LeftSelectedImage,
    RightSelectedImage,
    LeftDragging,
    RightDragging,
    Today,
    Disabled,
    Weekend,
};
