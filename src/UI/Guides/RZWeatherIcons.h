#pragma once

#include "Platform/Controls/UIImage.h"

class RZWeatherIcons
{
public:
    // The icon of a condition, such as "lightrain", in its colour. An unknown condition gives a grey sun.
    static UIImage imageForWeatherType(const QString &condition, double size);
};
