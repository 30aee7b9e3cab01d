#pragma once

#include "Platform/Controls/UIImage.h"
#include "Platform/Maps/MapGeometry.h"

#include <QUrl>

struct RZJSONCitySecret;

// A local's tip for the guest of a property nearby. It is never stored.
struct RZRCitySecret
{
    QString resvanaID; // of the stay that it was given for
    QString name;
    QString author, authorInfo;
    QString tip;
    CLLocationCoordinate2D coordinate;
    QUrl photoURL;

    // Unset until the tip is prepared for showing.
    UIImage photoImage;
    double expectedTravelTime = 0; // on foot from the property, in seconds

    static RZRCitySecret withJSON(const RZJSONCitySecret &response, const QString &resvanaID);
};
