/*
 * Lets component tests wait until an update has ended and count the errors tracked meanwhile.
 * While there is no facade, the update counts as unfinished.
 */
#pragma once

#include "Core/Tracking/EventsSoFar.h"
#include "ServerDrivenViews/SSVFacade.h"
#include "UI/ServerDrivenViews/ServerSideViews.h"

#include <QJsonDocument>

inline const QString loginBannerComponent = QStringLiteral("RZHotelResultsLoginBannerCell");

inline bool hasUpdatedComponents()
{
    return serverSideViewsFacade() && !serverSideViewsFacade()->isUpdating();
}

// Since the last call.
inline qsizetype numberOfSSVErrors()
{
    return QJsonDocument::fromVariant(eventsSoFar()).toJson().count("\"ssv_error\"");
}
