/*
 * Files the tracking events of this feature under one common category.
 */
#pragma once

#include "Core/Tracking/GoogleAnalyticsHelper.h"

inline void trackSecureResvanaEvent(const QString &action, std::optional<double> value = {})
{
    GoogleAnalyticsHelper::trackEvent(action, "secure_resvanas", {}, value);
}
