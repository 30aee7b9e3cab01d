#pragma once

// How a day looks in a calendar. Left is where reading begins, and so does the stay.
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
