#pragma once

#include "Core/DataModel/Responses/RZJSONWrapper.h"

struct RZJSONThemeSortDescriptorDescriptionParagraph : RZJSONWrapper
{
    QString icon;
    QString text;

    const Fields &fields() const override;
};
