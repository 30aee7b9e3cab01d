/*
 * Holds the name and ufi of a city, read from JSON.
 */
#pragma once

#include "Core/DataModel/Answers/RZJSONWrapper.h"

struct RZJSONGetInspirationThemeCity : RZJSONWrapper
{
    QString name;
    QString ufi;

    const Fields &fields() const override;
};
