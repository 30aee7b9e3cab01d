#pragma once

#include "Core/Localization/TranslationTag.h"
#include "Platform/Controls/UISwitch.h"

// A switch with yes and no labels on its track.
class YesNoSwitch : public UISwitch
{
public:
    static constexpr QSizeF size{89, 27};

    explicit YesNoSwitch(const QPointF &origin = {});

private:
    void addText(TranslationTag text, const QColor &color, double left);
};
