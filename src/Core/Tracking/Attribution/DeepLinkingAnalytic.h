#pragma once

#include <QVariantMap>

class DeepLinkingAnalytic
{
public:
    // Adds the parameters that attribute an event to a device and a campaign. Main thread only.
    static QVariantMap dictionaryByAppendingParameters(QVariantMap data);
};
