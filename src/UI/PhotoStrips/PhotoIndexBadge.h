#pragma once

#include "Platform/Controls/UILabel.h"

// "3 / 12" on a dark background, to lie over photos.
class PhotoIndexBadge : public UILabel
{
public:
    static constexpr QSizeF defaultSize{110, 30};

    PhotoIndexBadge();

    // `number` starts at 1. Without photos the badge is empty.
    void showPosition(qsizetype number, qsizetype count);
};
