/*
 * Declares the reply's message and its suggested places.
 */
#pragma once

#include "Core/DataModel/Responses/RZJSONWrapper.h"

struct RZJSONCitySecret : RZJSONWrapper
{
    QString id;
    QString b_author;
    QString b_author_about;
    // Holds a single address despite the plural name, and is empty if the address is rejected.
    QUrl b_photos;
    QUrl city_secret_photo;
    double latitude = 0;
    double longitude = 0;
    QString name;
    QString tip;

    const Fields &fields() const override;
};

// The response to a rating given during the stay.
struct RZJSONReviewsOnTheGo : RZJSONWrapper
{
    RZJSONList<RZJSONCitySecret> city_secrets;
    QString message;

    const Fields &fields() const override;
};
