/*
 * One city in a continent's list, identified by its ufi alone.
 */
#pragma once

#include "Core/DataModel/Locations/City.h"
#include "Core/DataModel/Responses/RZJSONWrapper.h"

// A city that has secret deals.
struct RZContinentCity : RZJSONWrapper
{
    qint64 ufi = 0;
    QString name;
    QString name_trans;
    QString city_image_url;
    QString city_image_url_square100;
    QString country_name_trans;
    // Matches RZContinent::continent_id; a search for deals finds the continent's abbreviation
    // through it.
    qint64 continent_id = 0;
    double latitude = 0;
    double longitude = 0;

    const Fields &fields() const override;

    QUrl imageURL() const;
    QUrl imageURL100() const;
    CLLocationCoordinate2D coordinate() const { return {latitude, longitude}; }
    // For searches and the destination history.
    std::shared_ptr<const City> locationCity() const;

    // Records with the same ufi are equal even if their names differ, for example after a change
    // of language.
    friend bool operator==(const RZContinentCity &a, const RZContinentCity &b) { return a.ufi == b.ufi; }
};
