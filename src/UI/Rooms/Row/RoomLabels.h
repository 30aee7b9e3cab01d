/*
 * Makes labels that wrap without a limit on their lines.
 */
#pragma once

#include "Platform/Controls/UILabel.h"

inline std::shared_ptr<UILabel> makeRoomLabel()
{
    auto label = std::make_shared<UILabel>();
    label->setNumberOfLines(0);
    return label;
}
