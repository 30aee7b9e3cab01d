#pragma once

#include "Core/DataModel/Responses/RZJSONWrapper.h"

struct RZJSONDestinationDescription : RZJSONWrapper
{
    QString title;
    QString tagline;
    QString description;

    const Fields &fields() const override;
};

struct RZJSONDestinationWeather : RZJSONWrapper
{
    QString icon;
    std::optional<double> temp_c;

    const Fields &fields() const override;
};

struct RZJSONDestinationWhenToVisitDataPoint : RZJSONWrapper
{
    QString month_abbr;
    QString month_name;
    QString weather_description;
    qint64 price = 0;
    qint64 busy = 0;
    std::optional<double> temp;
    std::optional<double> prec_month;
    bool is_best_month = false;

    const Fields &fields() const override;
};

struct RZJSONDestinationReview : RZJSONWrapper
{
    QString review_text;
    QString guest_name;
    QString guest_country_name;
    QUrl guest_avatar_url;

    const Fields &fields() const override;
};

struct RZJSONDestinationAttraction : RZJSONWrapper
{
    QString id;
    QVariantMap photos;
    QString name;
    double rating = 0;
    QString type_name;
    double latitude = 0;
    double longitude = 0;
    QString description;
    QString address;
    qint64 number_of_reviews = 0;
    QVariantMap opening_hours;
    QUrl url;

    const Fields &fields() const override;
};

// A city's description page.
struct RZJSONDestinationDetails : RZJSONWrapper
{
    QVariantMap dest_info;
    std::shared_ptr<const RZJSONDestinationDescription> description;
    QString timezone;
    std::shared_ptr<const RZJSONDestinationWeather> weather;
    QUrl photo_main;
    QUrl photo_night;
    RZJSONList<RZJSONDestinationWhenToVisitDataPoint> when_to_go;
    RZJSONList<RZJSONDestinationReview> reviews;
    RZJSONList<RZJSONDestinationAttraction> attractions;

    const Fields &fields() const override;
};
