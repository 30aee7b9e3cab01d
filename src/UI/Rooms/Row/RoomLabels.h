#pragma once

#include "Platform/Controls/UILabel.h"

inline std::shared_ptr<UILabel> makeRoomLabel()
{
    auto label = std::make_shared<UILabel>();
    label->setNumberOfLines(0);
    return label;
}

// An empty label is hidden, so that it takes no space.
inline void showRoomText(UILabel &label, const AttributedString &text)
{
    label.setAttributedText(text);
    label.setHidden(text.isEmpty());
}
