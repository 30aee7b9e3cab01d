#pragma once

#include "Platform/Text/ParagraphStyle.h"
#include "Platform/Views/UIView.h"

// For a text at the trailing edge: right, or left in a right-to-left view.
inline TextAlignment trailingAlignment(const UIView &view)
{
    return view.isRightToLeft() ? TextAlignment::Left : TextAlignment::Right;
}
