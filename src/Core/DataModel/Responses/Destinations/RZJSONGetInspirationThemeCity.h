#pragma once

#include "Core/DataModel/Responses/RZJSONWrapper.h"

struct RZJSONGetInspirationThemeCity : RZJSONWrapper
{
    QString name;
    QString ufi;

    const Fields &fields() const override;
};
